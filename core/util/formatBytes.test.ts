import { formatBytes } from './formatBytes';

test.each([
  [0, false, 2, '0 Bytes'],
  [1536, false, 2, 1.5],
  [1023, true, 2, '1023 Bytes'],
  [1536, true, 2, '1.5 KB'],
  [1536, true, -1, '2 KB'],
  [10485760, true, 2, '10 MB'],
  // The result is "1024 KB" and not "1 MB", because the unit is chosen before the value is rounded.
  [1024 * 1024 - 1, true, 2, '1024 KB'],
])('%d bytes (with unit: %s, decimals: %d) are formatted as %s', (bytes, withUnit, decimals, text) => {
  expect(formatBytes(bytes, withUnit, decimals)).toBe(text);
});
