import type { PickedPicture } from '@/core/platform/pictures';
import { stringBase64ToContent } from '@/core/util/base64';
import { fileNameOf } from '@/core/util/fileNameOf';
import { bytesToSize } from '@/core/util/formatBytes';
import { prefetchImage } from '@/core/util/prefetchImage';

/** One photo of an experience: address and content stay together, whatever is added or removed beside it. */
export interface ExperiencePhoto {
  uri: string;
  /** Only of a photo that was just picked, as are its name and size. */
  base64?: string;
  name?: string;
  size?: string;
  /** Only of a photo that the service holds and wants back as Base64 text. */
  download?: () => Promise<string>;
}

export const pickedPhoto = ({ uri, base64 }: PickedPicture): ExperiencePhoto => ({
  uri,
  base64,
  name: fileNameOf(uri),
  size: bytesToSize(base64.length),
});

export const storedPhoto = (uri: string): ExperiencePhoto => ({ uri, download: prefetchImage(uri) });

/** Every photo as Base64 text, in order. It rejects while one of them can't be had, and leaves out what no longer exists. */
export async function contentsOf(photos: readonly ExperiencePhoto[]): Promise<string[]> {
  const texts = await Promise.all(photos.map(({ base64, download }) => base64 ?? download?.() ?? ''));
  return texts.map(stringBase64ToContent).filter(Boolean);
}
