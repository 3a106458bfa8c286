import type { PictureSource } from '@/core/platform/picture';
import { isPrivateUrl } from '@/core/platform/privateNetwork';

/** A remote picture without an address, or with one that a phone doesn't ask on its own. */
export const isEmptySource = (source: PictureSource): boolean =>
  typeof source === 'object' && (!source.uri || isPrivateUrl(source.uri));
