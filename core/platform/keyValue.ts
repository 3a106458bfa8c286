import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts kept on this device under text keys. Requests are carried out in the order in which they were made. */
export const keyValue = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (keys: readonly string[]): Promise<void> => AsyncStorage.multiRemove([...keys]),
  keys: (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
  clear: (): Promise<void> => AsyncStorage.clear(),
};
