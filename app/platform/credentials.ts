import * as SecureStore from 'expo-secure-store';

/** Stores secrets. Never put them into the key-value store. */
export const credentials = {
  read: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  write: (key: string, secret: string): Promise<void> => SecureStore.setItemAsync(key, secret),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
