/** Holds the values that the browser can't store, because its storage is forbidden or full. */
const memory = new Map<string, string>();

/** A local storage that never throws. Values that can't be stored are kept in memory until the page is left. */
export const deviceStorage: Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> = {
  getItem(name) {
    try {
      return memory.get(name) ?? localStorage.getItem(name);
    } catch {
      return null;
    }
  },
  setItem(name, text) {
    try {
      localStorage.setItem(name, text);
      memory.delete(name);
    } catch {
      deviceStorage.removeItem(name); // otherwise the next visit would read the old value
      memory.set(name, text);
    }
  },
  removeItem(name) {
    memory.delete(name);
    try {
      localStorage.removeItem(name);
    } catch {}
  },
};
