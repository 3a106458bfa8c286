/** The browser's own storage, under the same keys and with the same texts as on phones. */
export const keyValue = {
  get: async (key: string): Promise<string | null> => window.localStorage.getItem(key),
  set: async (key: string, value: string): Promise<void> => window.localStorage.setItem(key, value),
  remove: async (keys: readonly string[]): Promise<void> => {
    for (const key of keys) window.localStorage.removeItem(key);
  },
  keys: async (): Promise<readonly string[]> => Object.keys(window.localStorage),
  clear: async (): Promise<void> => window.localStorage.clear(),
};
