import { saveAs } from './saveAs';

export const viewer = {
  open: async (uri: string, name: string) => saveAs(uri, name),
};
