import { ErrorReporter } from '@/core/platform/errorReporter';
import {
  requestCameraPermission, requestLibraryPermission, pickFromLibrary, resizeToJpeg, takeWithCamera,
} from '@/core/platform/pictures';
import type { PickedPicture, PickOptions } from '@/core/platform/pictures';
import { isAndroid, isBrowser, isIos } from '@/core/util/system';
import { isSheetOpen } from '@/ui/kit/sheets/SheetWindow';

export type PhotoSource = 'library' | 'camera';

export interface PhotoOptions extends PickOptions {
  /** Width and height of the JPEG to make of it; a height of null keeps the proportions. Without one it stays as picked. */
  resize?: readonly [width: number, height: number | null];
}

async function hasPermission(source: PhotoSource): Promise<boolean> {
  const hasCamera = source === 'library' || (await requestCameraPermission());
  return (await requestLibraryPermission()) && hasCamera;
}

/**
 * The one way to a picture of the member's: permission, picker with its crop editor, and the JPEG of the wanted size.
 * Nothing when the member refuses or cancels, or when the picture can't be read.
 */
export async function choosePhoto(source: PhotoSource, { resize, ...options }: PhotoOptions = {}): Promise<PickedPicture | null> {
  try {
    if (!(await hasPermission(source))) return null;
    // Android's crop editor makes three times as much of a photo as it was.
    const isSwollen = isAndroid && !isBrowser && options.allowsEditing;
    const isFileOnly = Boolean(resize || isSwollen);
    const pick = source === 'camera' ? takeWithCamera : pickFromLibrary;
    const picked = await pick({ ...options, isOverSheet: isSheetOpen(), isFileOnly });
    if (!picked || !isFileOnly) return picked;
    const [width, height] = resize ?? [];
    // The crop editor of iOS gives a square whatever it is asked for.
    return await resizeToJpeg(picked.uri, { width, height: isIos ? width : height });
  } catch (error) {
    ErrorReporter.notify(error);
    return null;
  }
}
