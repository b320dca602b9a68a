/** If the browser stores nothing for pages, the values last until this page is closed. */
function room(name: 'sessionStorage' | 'localStorage') {
  try {
    return window[name];
  } catch {
    const kept = new Map<string, string>();
    return {
      getItem: (key: string) => kept.get(key) ?? null,
      setItem: (key: string, text: string) => void kept.set(key, text),
      removeItem: (key: string) => void kept.delete(key),
    };
  }
}
const [own, everybodys] = [room('sessionStorage'), room('localStorage')];

/**
 * Each tab reads what it wrote itself, so that two accounts may be signed in side by side. A new tab
 * starts with what was written last.
 */
export const keyValueStore = {
  getItem: async (key: string) => own.getItem(key) ?? everybodys.getItem(key),
  async setItem(key: string, text: string) {
    own.setItem(key, text);
    everybodys.setItem(key, text);
  },
  async removeItem(key: string) {
    own.removeItem(key);
    everybodys.removeItem(key);
  },
};
