const UNITS = ['Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'] as const;

/** "1.5 KB" with the unit, 1.5 without; 0 is always "0 Bytes". */
export function formatBytes(bytes: number, withUnit: true, decimals?: number): string;
export function formatBytes(bytes: number, withUnit?: boolean, decimals?: number): number | string;
export function formatBytes(bytes: number, withUnit = false, decimals = 2): number | string {
  if (!bytes) return '0 Bytes';
  const power = Math.floor(Math.log2(bytes) / 10);
  const value = Number((bytes / 1024 ** power).toFixed(Math.max(0, decimals)));
  return withUnit ? `${value} ${UNITS[power]}` : value;
}
