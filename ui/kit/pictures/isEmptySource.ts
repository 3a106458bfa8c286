import type { PictureSource } from '@/core/platform/picture';
import { isPrivateUrl } from '@/core/platform/privateNetwork';

/**
 * Returns true for a remote picture that has no URL or whose URL is in a private network. Pictures of other members must not
 * make the phone send requests to its local network.
 */
export const isEmptySource = (source: PictureSource): boolean =>
  typeof source === 'object' && (!source.uri || isPrivateUrl(source.uri));
