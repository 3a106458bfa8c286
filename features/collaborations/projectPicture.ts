import type { PictureSource } from '@/core/platform/picture';

const NONE: PictureSource = require('@/assets/images/bgCollaboration.png');

/** Many projects come without a picture of their own. */
export const projectPicture = (address: string | undefined): PictureSource => (address ? { uri: address } : NONE);
