/*
 * Builds small SVG fragments as strings, which larger drawings combine. The shapes take their main
 * colour from the caller and use coordinates of their own; at then puts a fragment in its place,
 * and confetti uses it to scatter many pieces. Nothing is kept between calls.
 */
import { ink, orange, pink, plum, sun, teal } from './palette';

/**
 * SVG applies the list from right to left: the content is scaled, then turned around its own
 * origin, then moved. So x and y are not scaled, and the origin of the content lands exactly
 * there.
 */
export const at = (x: number, y: number, content: string, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${content}</g>`;

/** Draws two musical notes that are joined at the top, about 45 units high. The lower end of the left note is at (0, 0). */
export const note = (fill: string) =>
  `<path d="M7 -6V-38L30 -43V-11" fill="none" stroke="${fill}" stroke-width="5" stroke-linejoin="round"/>` +
  `<path d="M7 -38L30 -43V-34L7 -29Z" fill="${fill}"/><ellipse cx="0" cy="-5" rx="9" ry="7" transform="rotate(-18 0 -5)" fill="${fill}"/>` +
  `<ellipse cx="23" cy="-10" rx="9" ry="7" transform="rotate(-18 23 -10)" fill="${fill}"/>`;

export const quaver = (fill: string) =>
  `<path d="M7 -6V-42q3 12 15 16q4 8 -2 16" fill="none" stroke="${fill}" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>` +
  `<ellipse cx="0" cy="-5" rx="9" ry="7" transform="rotate(-18 0 -5)" fill="${fill}"/>`;

/**
 * The control points lie 0.16 of r from both axes, which pulls the sides in towards the centre and
 * leaves four sharp tips. With r = 12 that distance is 1.92.
 */
export const spark = (fill: string, r = 12) =>
  `<path d="M0 ${-r}Q${r * 0.16} ${-r * 0.16} ${r} 0Q${r * 0.16} ${r * 0.16} 0 ${r}Q${-r * 0.16} ${r * 0.16} ${-r} 0Q${-r * 0.16} ${-r * 0.16} 0 ${-r}Z" fill="${fill}"/>`;

/** Draws an audio plug that points to the right. Its cable begins at (0, 0). */
export const jack = (shell: string) =>
  `<rect x="-4" y="-7" width="14" height="14" rx="4" fill="${ink}"/><rect x="6" y="-12" width="44" height="24" rx="7" fill="${shell}"/>` +
  `<rect x="14" y="-12" width="5" height="24" fill="#000" opacity=".14"/><rect x="24" y="-12" width="5" height="24" fill="#000" opacity=".14"/>` +
  `<path d="M50 -6h26l3 2h7q6 0 6 4t-6 4h-7l-3 2h-26z" fill="#c7cfda"/><rect x="62" y="-6" width="3" height="12" fill="${ink}"/><rect x="73" y="-6" width="3" height="12" fill="${ink}"/>`;

export const cloud = (fill: string) =>
  `<path d="M22 46q-22 0 -22 -19t21 -19q8 -20 32 -16t28 22q21 0 21 17t-20 15z" fill="${fill}"/>`;

/** Draws an irregular patch of colour around (0, 0), about 200 units wide. Other drawings are placed on it. */
export const patch = (fill: string) =>
  `<path d="M-96 12C-112 -40 -70 -88 -14 -92C34 -96 58 -74 84 -48C118 -12 104 44 66 68C22 96 -12 84 -48 74C-74 66 -88 42 -96 12Z" fill="${fill}"/>`;

export const record = (label: string) =>
  `<circle r="50" fill="${ink}"/><g fill="none" stroke="#fff" stroke-opacity=".13" stroke-width="2"><circle r="43"/><circle r="36"/><circle r="29"/></g>` +
  `<path d="M0 0L-26 -43A50 50 0 0 1 -8 -49Z M0 0L26 43A50 50 0 0 1 8 49Z" fill="#fff" opacity=".16"/><circle r="19" fill="${label}"/><circle r="4" fill="#fff"/>`;

const confettiColors = [pink, orange, sun, teal, plum];

/** Draws confetti. The same `seed` always gives the same picture. */
export const confetti = (width: number, height: number, count: number, seed = 7) => {
  // Must not start at 0 or a multiple of 2147483647, because the state would then stay at 0 and
  // all pieces would land on one spot.
  let state = seed;
  // The products stay far below 2 ** 53, so the remainder is exact. From seed 7 the first state is
  // 117649, a fraction of about 0.00005.
  const next = () => (state = (state * 16807) % 2147483647) / 2147483647;
  return Array.from({ length: count }, (_, index) => {
    const fill = confettiColors[index % confettiColors.length];
    const piece =
      index % 3 === 0 ? `<circle r="5" fill="${fill}"/>` : `<rect x="-4" y="-8" width="8" height="16" rx="2.5" fill="${fill}"/>`;
    // Each piece uses four numbers in the order x, y, scale, turn, so an extra call or another
    // order changes the whole picture. The 12 and 24 keep the centres 12 units away from the
    // edges.
    return at(
      Math.round(12 + next() * (width - 24)),
      Math.round(12 + next() * (height - 24)),
      piece,
      0.7 + next() * 0.6,
      Math.round(next() * 360),
    );
  }).join('');
};
