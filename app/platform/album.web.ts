import { saveAs } from './saveAs';

export const album = {
  save: async (uri: string, name: string) => saveAs(uri, name),
};
