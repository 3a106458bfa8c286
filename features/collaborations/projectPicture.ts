import type { PictureSource } from '@/core/platform/picture';

const NONE: PictureSource = require('@/assets/images/bgCollaboration.png');

/** Returns the picture of a project, or a default picture if it has none. */
export const projectPicture = (url: string | undefined): PictureSource => (url ? { uri: url } : NONE);
