/** Splits the items of a grid into rows, for a list component that can only render rows. */
export const inRows = <T>(tiles: readonly T[], perRow: number): (readonly T[])[] =>
  Array.from({ length: Math.ceil(tiles.length / perRow) }, (_, row) => tiles.slice(row * perRow, (row + 1) * perRow));
