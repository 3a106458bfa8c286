import { ErrorReporter } from '@/core/platform/errorReporter';
import { requestCameraPermission, pickFromLibrary, resizeToJpeg, takeWithCamera } from '@/core/platform/photos';
import type { PickedPhoto, PickOptions } from '@/core/platform/photos';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { alertUnreadableFile } from '@/core/services/alerts/alertUnreadableFile';
import { readFields } from '@/core/util/read';
import { isAndroid, isBrowser, isIos } from '@/core/util/system';
import { isSheetOpen } from '@/ui/kit/sheets/SheetWindow';

export type PhotoSource = 'library' | 'camera';

export interface PhotoOptions extends PickOptions {
  /**
   * Width and height of the resulting JPEG, in pixels. If the height is null, the aspect ratio is kept. If `resize` is
   * undefined, the picture isn't resized.
   */
  resize?: readonly [width: number, height: number | null];
}

/**
 * The maximum width and height of a photo in pixels. Some Android phones can't show larger pictures: the picture stays empty, or
 * Android ends the app. Long screenshots can be three times as high.
 */
const MAX_SIDE = 8192;

/**
 * Lets the member choose or take a photo. Every photo in the app comes from this function. It opens the picker with its crop
 * editor, and resizes the photo. Resolves with null if the member cancels or doesn't allow the camera, or if the photo can't
 * be read.
 *
 * Only the camera needs a permission. The system's picker for the library works without one.
 */
export async function choosePhoto(source: PhotoSource, { resize, ...options }: PhotoOptions = {}): Promise<PickedPhoto | null> {
  try {
    if (source === 'camera' && !(await requestCameraPermission())) {
      // After a refusal, phones don't ask again. Without this message, the button would do nothing from then on.
      alertMessage('Kamera', 'Izinkan Velumo memakai kamera di pengaturan ponselmu, lalu coba lagi.');
      return null;
    }
    // Android's crop editor makes the file of a photo about three times as large. Saving the photo again makes it smaller.
    const isOversized = isAndroid && !isBrowser && options.allowsEditing;
    const isFileOnly = Boolean(resize || isOversized);
    const pick = source === 'camera' ? takeWithCamera : pickFromLibrary;
    const picked = await pick({ ...options, isOverSheet: isSheetOpen(), isFileOnly });
    if (!picked) return null;
    const [width, height] = resize ?? [];
    // The crop editor of iOS always returns a square, regardless of `aspect`. So the resized photo must be a square, too.
    const photo = isFileOnly ? await resizeToJpeg(picked.uri, { width, height: isIos ? width : height }) : picked;
    if (Math.max(photo.width, photo.height) <= MAX_SIDE) return photo;
    return await resizeToJpeg(photo.uri, photo.width > photo.height ? { width: MAX_SIDE } : { height: MAX_SIDE });
  } catch (error) {
    if (readFields(error).code === 'ERR_USER_REJECTED_PERMISSIONS') {
      // Up to Android 9, the camera also needs the permission to store files.
      alertMessage('Kamera', 'Izinkan Velumo memakai penyimpanan di pengaturan ponselmu, lalu coba lagi.');
      return null;
    }
    ErrorReporter.notify(error);
    alertUnreadableFile();
    return null;
  }
}
