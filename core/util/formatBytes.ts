/** 1536 bytes are 1.5 × 1024¹. */
function scale(bytes: number, units: number): { value: number; power: number } {
  const power = Math.min(Math.floor(Math.log2(bytes) / 10), units - 1);
  return { value: bytes / 1024 ** power, power };
}

const UNITS = ['Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'] as const;

/** "1.5 KB" with the unit, 1.5 without; 0 is always "0 Bytes". */
export function formatBytes(bytes: number, withUnit: true, decimals?: number): string;
export function formatBytes(bytes: number, withUnit?: boolean, decimals?: number): number | string;
export function formatBytes(bytes: number, withUnit = false, decimals = 2): number | string {
  if (!bytes) return '0 Bytes';
  const { value, power } = scale(bytes, UNITS.length);
  const rounded = Number(value.toFixed(Math.max(0, decimals)));
  return withUnit ? `${rounded} ${UNITS[power]}` : rounded;
}

const SMALL_UNITS = ['Bytes', 'kb', 'mb', 'gb', 'tb'] as const;

/** "1.50 kb": the older forms write sizes like this. */
export function bytesToSize(bytes: number): string {
  if (!(bytes > 0)) return '0 Byte';
  const { value, power } = scale(bytes, SMALL_UNITS.length);
  return `${value.toFixed(2)} ${SMALL_UNITS[power]}`;
}
