import { Directory, File, Paths } from 'expo-file-system';

import { ErrorReporter } from './errorReporter';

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

/**
 * The folders in which expo-document-picker, expo-image-manipulator and expo-image-picker save a copy of each chosen or resized
 * file. These packages never delete the copies.
 */
const COPY_FOLDERS = ['DocumentPicker', 'ImageManipulator', 'ImagePicker'];

let areOldCopiesDeleted = false;

/**
 * Deletes the copies of all photos and songs that the member chose before this start of the app. Call it before each picker
 * opens. Only the first call deletes anything, because forms and uploads may still need the copies that are made later.
 */
export function deleteOldCopies(): void {
  if (areOldCopiesDeleted) return;
  areOldCopiesDeleted = true;
  try {
    for (const name of COPY_FOLDERS) {
      const folder = new Directory(Paths.cache, name);
      if (folder.exists) folder.delete();
    }
  } catch (error) {
    ErrorReporter.notify(error);
  }
}
