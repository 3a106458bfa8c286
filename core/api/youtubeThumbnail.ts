import { getYoutubeId } from '@/core/util/getYoutubeId';

import { readConfig } from './readConfig';

const SIZES = { medium: 'mqdefault', large: 'hqdefault' } as const;

/** Returns the URL of a video's thumbnail, or `undefined` if `url` isn't a YouTube video. */
export function youtubeThumbnail(url: string | undefined, size: keyof typeof SIZES): string | undefined {
  // `getYoutubeId` ignores shorts and live streams, because the app opens them as web pages. But they also have a thumbnail. So
  // change their URL to an "/embed/" URL, which `getYoutubeId` accepts.
  const id = getYoutubeId(url?.replace(/\/(?:shorts|live)\//i, '/embed/'));
  if (!id) return undefined;
  const host = readConfig().localService ?? 'https://i.ytimg.com/';
  return `${host}vi/${id}/${SIZES[size]}.jpg`;
}
