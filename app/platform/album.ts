import { saveToLibraryAsync } from 'expo-media-library/legacy';

/** Adds a picture or video of this device to the phone's album. */
export const album = {
  save: (uri: string, _name: string): Promise<void> => saveToLibraryAsync(uri),
};
