/** In browsers, the local storage replaces the phone's key-value store. Both use the same keys. */
export const keyValue = {
  get: async (key: string): Promise<string | null> => window.localStorage.getItem(key),
  set: async (key: string, text: string): Promise<void> => window.localStorage.setItem(key, text),
  remove: async (keys: readonly string[]): Promise<void> => keys.forEach((key) => window.localStorage.removeItem(key)),
  keys: async (): Promise<readonly string[]> => Object.keys(window.localStorage),
};
