import type { PictureSource } from '@/core/platform/picture';

const NONE: PictureSource = require('@/assets/images/bgCollaboration.png');

/** Many projects come without a picture of their own. */
export const projectPicture = (url: string | undefined): PictureSource => (url ? { uri: url } : NONE);
