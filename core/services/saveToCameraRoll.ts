import { ErrorReporter } from '@/core/platform/errorReporter';
import { saveToAlbum } from '@/core/platform/pictures';

/** Keeps a picture in the app's own album of the phone's gallery. */
export async function saveToCameraRoll(address: string, fileName?: string): Promise<void> {
  try {
    await saveToAlbum(address, 'Velumo', fileName);
  } catch (failure) {
    ErrorReporter.notify(failure);
  }
}
