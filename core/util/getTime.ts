const twoDigits = (value: number): string => String(value).padStart(2, '0');

/** Formats the length or playback position of a song, for example "01:05", or "01:02:05" from one hour on. */
export function getTime(milliseconds: number): string {
  const seconds = Math.max(0, Math.floor((milliseconds || 0) / 1000));
  const hours = Math.floor(seconds / 3600);
  const parts = [Math.floor(seconds / 60) % 60, seconds % 60];
  return (hours > 0 ? [hours, ...parts] : parts).map(twoDigits).join(':');
}
