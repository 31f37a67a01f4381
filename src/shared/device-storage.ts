/** What the browser doesn't keep, since its storage is forbidden or full. */
const memory = new Map<string, string>();

/** Local storage that never fails: a value that can't be kept between visits is kept until the page is left. */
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
      deviceStorage.removeItem(name); // an older value must not come back at the next visit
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
