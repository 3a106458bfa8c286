import { ErrorReporter } from '@/core/platform/errorReporter';
import { saveToAlbum } from '@/core/platform/pictures';

/** Keeps a picture in the app's own album of the phone's gallery. */
export async function saveToCameraRoll(url: string, fileName?: string): Promise<void> {
  try {
    await saveToAlbum(url, 'Velumo', fileName);
  } catch (failure) {
    ErrorReporter.notify(failure);
  }
}
