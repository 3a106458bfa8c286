import AsyncStorage from '@react-native-async-storage/async-storage';

/** The phone's key-value store. All values are strings. Calls are processed in the order in which they are made. */
export const keyValue = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),
  remove: (keys: readonly string[]): Promise<void> => AsyncStorage.multiRemove([...keys]),
  keys: async (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
};
