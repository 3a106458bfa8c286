import { readConfig } from './readConfig';

const SIZES = { medium: 'mqdefault', large: 'hqdefault' } as const;

/** The preview picture of a YouTube video. */
export function youtubeThumbnail(id: string, size: keyof typeof SIZES): string {
  const host = readConfig().localService ?? 'https://i.ytimg.com/';
  return `${host}vi/${id}/${SIZES[size]}.jpg`;
}
