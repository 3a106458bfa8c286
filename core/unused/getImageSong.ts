import type { Journey } from '@/core/api/records/journey';
import { youtubeThumbnail } from '@/core/api/youtubeThumbnail';
import type { PictureSource } from '@/core/platform/picture';

const PLACEHOLDERS: Readonly<Record<string, PictureSource | undefined>> = {
  song: require('@/assets/icons/songCircle.png'),
  video: require('@/assets/icons/videoRegistration.png'),
};

/**
 * Returns the picture of a song or video. Uses the first of these that exists: the cover, the icon of its site, the YouTube
 * thumbnail, a default picture.
 */
export function getImageSong({ type, additional_data: data }: Journey): PictureSource | undefined {
  const url = data.cover_image || data.icon || youtubeThumbnail(data.url_video, 'large');
  return url ? { uri: url } : PLACEHOLDERS[type];
}
