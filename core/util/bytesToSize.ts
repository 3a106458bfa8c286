const UNITS = ['Bytes', 'kb', 'mb', 'gb', 'tb'] as const;

/** "1.50 kb" */
export function bytesToSize(bytes: number): string {
  if (!(bytes > 0)) return '0 Byte';
  const power = Math.min(Math.max(0, Math.floor(Math.log(bytes) / Math.log(1024))), UNITS.length - 1);
  return `${(bytes / 1024 ** power).toFixed(2)} ${UNITS[power]}`;
}
