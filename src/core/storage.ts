const memory = new Map<string, string>();

function page(): Storage | null {
  try {
    // Node.js has the name without the thing, and a browser may forbid it.
    return typeof window === 'undefined' ? null : window.localStorage;
  } catch {
    return null;
  }
}

/** The device's own memory for texts. Where there is none, or it is full, they last as long as the process. */
export const storage = {
  getItem(key: string): string | null {
    return memory.get(key) ?? page()?.getItem(key) ?? null;
  },

  setItem(key: string, value: string): void {
    try {
      const store = page();
      if (!store) throw new Error('No storage');
      store.setItem(key, value);
      memory.delete(key);
    } catch {
      memory.set(key, value);
    }
  },

  removeItem(key: string): void {
    memory.delete(key);
    page()?.removeItem(key);
  },

  clear(): void {
    memory.clear();
    page()?.clear();
  },
};
