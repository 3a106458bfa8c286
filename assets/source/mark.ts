/** The five bars of the logo: a level meter whose bars form a V. The logo has a size of 100 × 100 units. */
export const restingBars: [y: number, height: number][] = [
  [12, 34],
  [29, 40],
  [46, 46],
  [29, 40],
  [12, 34],
];

export const mark = (fill: string, bars = restingBars) =>
  bars
    .map(([y, height], index) => `<rect x="${5 + index * 19}" y="${y}" width="14" height="${height}" rx="7" fill="${fill}"/>`)
    .join('');
