import type { PictureSource } from '@/core/platform/picture';

const DEFAULT_PICTURE: PictureSource = require('@/assets/images/bgCollaboration.png');

/** Returns the picture of a project, or a default picture if the project has none. */
export const projectPicture = (url: string | undefined): PictureSource => (url ? { uri: url } : DEFAULT_PICTURE);
