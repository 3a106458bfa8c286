import type { PickedPhoto } from '@/core/platform/photos';
import { stringBase64ToContent } from '@/core/util/base64';
import { downloadPicture } from '@/core/util/downloadPicture';
import { fileNameOf } from '@/core/util/fileNameOf';
import { bytesToSize } from '@/core/util/formatBytes';

/** A photo of an experience. Only a photo that the member has just selected has more than a `uri`. */
export interface ExperiencePhoto {
  uri: string;
  /** The photo as Base64 text. */
  base64?: string;
  name?: string;
  size?: string;
}

export const pickedPhoto = ({ uri, base64 }: PickedPhoto): ExperiencePhoto => ({
  uri,
  base64,
  name: fileNameOf(uri),
  size: bytesToSize(base64.length),
});

/**
 * Resolves with all photos as Base64 text, in the same order. Rejects if an existing photo can't be downloaded. Leaves out
 * photos that no longer exist.
 */
export async function contentsOf(photos: readonly ExperiencePhoto[]): Promise<string[]> {
  const texts = await Promise.all(photos.map(({ base64, uri }) => base64 ?? downloadPicture(uri)));
  return texts.map(stringBase64ToContent).filter(Boolean);
}
