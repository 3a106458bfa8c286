import { readConfig } from './readConfig';

const SIZES = { medium: 'mqdefault', large: 'hqdefault' } as const;

export function youtubeThumbnail(id: string, size: keyof typeof SIZES): string {
  const host = readConfig().localService ?? 'https://i.ytimg.com/';
  return `${host}vi/${id}/${SIZES[size]}.jpg`;
}
