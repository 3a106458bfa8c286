/** The tiles of a grid, so many a row, for a list that knows only rows. */
export const inRows = <T>(tiles: readonly T[], perRow: number): (readonly T[])[] =>
  Array.from({ length: Math.ceil(tiles.length / perRow) }, (_, row) => tiles.slice(row * perRow, (row + 1) * perRow));
