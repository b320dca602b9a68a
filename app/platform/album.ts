import { saveToLibraryAsync } from 'expo-media-library/legacy';

/** Saves a local picture or video to the phone's album. */
export const album = {
  save: (uri: string, _name: string): Promise<void> => saveToLibraryAsync(uri),
};
