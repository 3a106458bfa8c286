/**
 * Arranges the tiles in two rows, and returns the columns. The first half of the list is the top row, and the second half is
 * the bottom row.
 */
export function _mapResponseCategory<T>(list: readonly T[]): T[][] {
  const half = Math.ceil(list.length / 2);
  return list.slice(0, half).map((upper, column) => [upper, ...list.slice(half + column, half + column + 1)]);
}
