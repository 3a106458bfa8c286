import { File, Paths } from 'expo-file-system';

// Text files in the app's cache directory. The phone may delete them when its storage is full.

export async function readCacheFile(name: string): Promise<string | null> {
  const file = new File(Paths.cache, name);
  return file.exists ? file.text() : null;
}

export async function writeCacheFile(name: string, text: string): Promise<void> {
  const file = new File(Paths.cache, name);
  if (!file.exists) file.create();
  file.write(text);
}

export async function removeCacheFile(name: string): Promise<void> {
  const file = new File(Paths.cache, name);
  if (file.exists) file.delete();
}
