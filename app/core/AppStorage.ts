import { keyValueStore } from '../platform/storage';

interface Entry {
  value: unknown;
  expires?: number;
}

/** The latest values as texts; empty for missing ones. */
const cache = new Map<string, string>();

async function read(key: string): Promise<string> {
  const cached = cache.get(key);
  if (cached !== undefined) return cached;
  const text = (await keyValueStore.getItem(key)) ?? '';
  // A value that was written in the meantime is newer.
  if (!cache.has(key)) cache.set(key, text);
  return text;
}

export const AppStorage = {
  /** `expires`: milliseconds until the value is deleted. Default: never. */
  async setStore(key: string, value: unknown = '', expires?: number): Promise<void> {
    const entry: Entry = { value, expires: expires && Date.now() + expires };
    const text = JSON.stringify(entry);
    cache.set(key, text);
    await keyValueStore.setItem(key, text);
  },

  /** Returns an empty text if the value is missing, expired or unreadable. */
  async getStore<T = string>(key: string): Promise<T | ''> {
    try {
      const text = await read(key);
      if (!text) return '';
      const { value, expires } = JSON.parse(text) as Entry;
      return expires && expires < Date.now() ? '' : ((value ?? '') as T | '');
    } catch {
      return '';
    }
  },

  async clearStore(key: string): Promise<void> {
    cache.set(key, '');
    await keyValueStore.removeItem(key);
  },
};
