import type { PictureSource } from '@/core/platform/picture';
import { isPrivateUrl } from '@/core/platform/privateNetwork';

/** Returns true for a remote image without a URL, and for a URL in a private network, which phones must not load. */
export const isEmptySource = (source: PictureSource): boolean =>
  typeof source === 'object' && (!source.uri || isPrivateUrl(source.uri));
