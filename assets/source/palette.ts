/**
 * Holds the hex colours that the drawings share and builds a gradient from two of them. Keep the
 * form `#rrggbb`: `darker` and `lighter` in people.ts cut such strings into pairs of digits, and
 * shorter notations would break them.
 */
export const ink = '#2b1b3d';
export const pink = '#f70061';
export const orange = '#ff5608';
export const apricot = '#ffb37e';
export const blush = '#ffd8cc';
export const cream = '#fff1e7';
export const sun = '#f9c74f';
export const plum = '#71339a';
export const violet = '#6a4be0';
export const lilac = '#e6dbfb';
export const sky = '#3287ec';
export const ice = '#d7e9ff';
export const teal = '#00a896';
export const mint = '#c9efe7';
export const slate = '#919eab';
export const mist = '#eef1f5';

/** Defines the gradient of the brand's colours. Use it with `fill="url(#id)"`. */
export const brand = (id: string, x2 = 1, y2 = 0) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="${x2}" y2="${y2}"><stop stop-color="${pink}"/>` +
  `<stop offset="1" stop-color="${orange}"/></linearGradient>`;
