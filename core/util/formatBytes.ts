/** Returns 1.5 and the power 1 for 1536 bytes, because they are 1.5 × 1024¹. */
function scale(bytes: number, units: number): { value: number; power: number } {
  const power = Math.min(Math.floor(Math.log2(bytes) / 10), units - 1);
  return { value: bytes / 1024 ** power, power };
}

const UNITS = ['Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'] as const;

/** Returns "1.5 KB" with the unit and 1.5 without it, but always "0 Bytes" for 0. */
export function formatBytes(bytes: number, withUnit: true, decimals?: number): string;
export function formatBytes(bytes: number, withUnit?: boolean, decimals?: number): number | string;
export function formatBytes(bytes: number, withUnit = false, decimals = 2): number | string {
  if (!bytes) return '0 Bytes';
  const { value, power } = scale(bytes, UNITS.length);
  const rounded = Number(value.toFixed(Math.max(0, decimals)));
  return withUnit ? `${rounded} ${UNITS[power]}` : rounded;
}

const SMALL_UNITS = ['Bytes', 'kb', 'mb', 'gb', 'tb'] as const;

/** Returns a size such as "1.50 kb", the format of the older forms. */
export function bytesToSize(bytes: number): string {
  if (!(bytes > 0)) return '0 Byte';
  const { value, power } = scale(bytes, SMALL_UNITS.length);
  return `${value.toFixed(2)} ${SMALL_UNITS[power]}`;
}
