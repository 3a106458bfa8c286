import { ErrorReporter } from '@/core/platform/errorReporter';
import { saveToAlbum } from '@/core/platform/photos';

import { alertMessage } from './alerts/alertMessage';

const NOT_SAVED = 'Foto belum tersimpan';

/**
 * Saves a picture to the app's own album in the phone's gallery. There is no message after a success. So if saving fails, shows
 * an alert, because the member would otherwise believe that they have the picture.
 */
export async function saveToCameraRoll(url: string, fileName?: string): Promise<void> {
  try {
    const isAllowed = await saveToAlbum(url, 'Velumo', fileName);
    if (!isAllowed) alertMessage(NOT_SAVED, 'Izinkan Velumo menyimpan foto di pengaturan ponselmu, lalu coba lagi.');
  } catch (failure) {
    ErrorReporter.notify(failure);
    alertMessage(NOT_SAVED, 'Cek koneksi dan penyimpanan ponselmu, lalu coba lagi.');
  }
}
