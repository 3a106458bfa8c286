/** Columns of two tiles: the list's first half is the upper row, the rest the lower one. */
export function _mapResponseCategory<T>(list: readonly T[]): T[][] {
  const half = Math.ceil(list.length / 2);
  return list.slice(0, half).map((upper, column) => [upper, ...list.slice(half + column, half + column + 1)]);
}
