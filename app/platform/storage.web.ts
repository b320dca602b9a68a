/** The browser's storage; if it is blocked, values are only kept until the page is closed. */
function storageOrMemory(name: 'sessionStorage' | 'localStorage') {
  try {
    return window[name];
  } catch {
    const values = new Map<string, string>();
    return {
      getItem: (key: string) => values.get(key) ?? null,
      setItem: (key: string, text: string) => void values.set(key, text),
      removeItem: (key: string) => void values.delete(key),
    };
  }
}
const [tabStorage, sharedStorage] = [
  storageOrMemory('sessionStorage'),
  storageOrMemory('localStorage'),
];

/**
 * Each tab reads its own values first, so that two accounts can be signed in in two tabs. A new tab starts
 * with the values that were written last.
 */
export const keyValueStore = {
  getItem: async (key: string) => tabStorage.getItem(key) ?? sharedStorage.getItem(key),
  async setItem(key: string, text: string) {
    tabStorage.setItem(key, text);
    sharedStorage.setItem(key, text);
  },
  async removeItem(key: string) {
    tabStorage.removeItem(key);
    sharedStorage.removeItem(key);
  },
};
