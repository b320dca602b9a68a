/**
 * Each tab reads what it wrote itself, so that two accounts may be signed in side by side. A new tab
 * starts with what was written last.
 */
export const keyValueStore = {
  getItem: async (key: string) => sessionStorage.getItem(key) ?? localStorage.getItem(key),
  async setItem(key: string, text: string) {
    sessionStorage.setItem(key, text);
    localStorage.setItem(key, text);
  },
  async removeItem(key: string) {
    sessionStorage.removeItem(key);
    localStorage.removeItem(key);
  },
};
