import { ErrorReporter } from '@/core/platform/errorReporter';
import { saveToAlbum } from '@/core/platform/photos';

/** Saves a picture to the app's own album in the phone's gallery. */
export async function saveToCameraRoll(url: string, fileName?: string): Promise<void> {
  try {
    await saveToAlbum(url, 'Velumo', fileName);
  } catch (failure) {
    ErrorReporter.notify(failure);
  }
}
