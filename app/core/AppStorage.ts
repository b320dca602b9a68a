import { keyValueStore } from '../platform/storage';

interface Entry {
  value: unknown;
  expires?: number;
}

/** The text of what was read or written last, so that a read never overtakes a write. */
const cache = new Map<string, string>();

export const AppStorage = {
  /** `expires`: how many milliseconds the value lives; forever without it. */
  async setStore(key: string, value: unknown = '', expires?: number): Promise<void> {
    const entry: Entry = { value, expires: expires && Date.now() + expires };
    cache.set(key, JSON.stringify(entry));
    await keyValueStore.setItem(key, JSON.stringify(entry));
  },

  /** Empty text for whatever is missing, expired or unreadable. */
  async getStore<T = string>(key: string): Promise<T | ''> {
    try {
      const text = cache.get(key) ?? (await keyValueStore.getItem(key));
      if (!text) return '';
      const { value, expires } = JSON.parse(text) as Entry;
      if (expires && expires < Date.now()) return '';
      cache.set(key, text);
      return (value ?? '') as T | '';
    } catch {
      return '';
    }
  },

  async clearStore(key: string): Promise<void> {
    cache.delete(key);
    await keyValueStore.removeItem(key);
  },
};
