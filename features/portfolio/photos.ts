import type { PickedPhoto } from '@/core/platform/photos';
import { stringBase64ToContent } from '@/core/util/base64';
import { fileNameOf } from '@/core/util/fileNameOf';
import { bytesToSize } from '@/core/util/formatBytes';
import { prefetchImage } from '@/core/util/prefetchImage';

/**
 * A photo of an experience. Its URL and content are kept together, so that they still match after other photos have been
 * added or removed.
 */
export interface ExperiencePhoto {
  uri: string;
  /** The photo as Base64 text. `base64`, `name` and `size` are only set for a photo that the member has just selected. */
  base64?: string;
  name?: string;
  size?: string;
  /**
   * Downloads an existing photo, and resolves with its data URL. Only the older forms set this, because they send all photos
   * again. The newer form sends the URLs of existing photos.
   */
  download?: () => Promise<string>;
}

export const pickedPhoto = ({ uri, base64 }: PickedPhoto): ExperiencePhoto => ({
  uri,
  base64,
  name: fileNameOf(uri),
  size: bytesToSize(base64.length),
});

export const storedPhoto = (uri: string): ExperiencePhoto => ({ uri, download: prefetchImage(uri) });

/**
 * Resolves with all photos as Base64 text, in the same order. An existing photo without `download` stays a URL. Rejects if a
 * photo can't be downloaded. Leaves out photos that no longer exist.
 */
export async function contentsOf(photos: readonly ExperiencePhoto[]): Promise<string[]> {
  const texts = await Promise.all(photos.map(({ base64, download, uri }) => base64 ?? download?.() ?? uri));
  return texts.map(stringBase64ToContent).filter(Boolean);
}
