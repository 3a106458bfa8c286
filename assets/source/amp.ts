import { cream, ink, orange, pink, sun } from './palette';

type Point = [x: number, y: number];

interface AmpLook {
  eyes?: 'open' | 'happy' | 'asleep' | 'side' | 'sad' | 'wink';
  mouth?: 'smile' | 'laugh' | 'flat' | 'frown' | 'oh';
  /**
   * The positions of the elbow and the hand of each arm. Without positions, the arm isn't drawn. The shoulders are at (34, 156)
   * and (206, 156).
   */
  left?: [Point, Point];
  right?: [Point, Point];
  /** The two colours of the body's gradient. */
  shell?: [string, string];
  /** The rotation of the three knobs, in degrees. */
  knobs?: [number, number, number];
  legs?: boolean;
}

const eye = (kind: NonNullable<AmpLook['eyes']>, x: number, isLeft: boolean) => {
  const y = 142;
  const line = `fill="none" stroke="${ink}" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"`;
  if (kind === 'happy' || (kind === 'wink' && !isLeft)) return `<path d="M${x - 11} ${y + 4}q11 -15 22 0" ${line}/>`;
  if (kind === 'asleep') return `<path d="M${x - 11} ${y}q11 11 22 0" ${line}/>`;
  const look = kind === 'side' ? 4 : 0;
  const brow =
    kind === 'sad' ? `<path d="M${x - 11} ${y - (isLeft ? 17 : 25)}l20 ${isLeft ? -7 : 7}" ${line} stroke-width="5"/>` : '';
  return (
    `<ellipse cx="${x}" cy="${y}" rx="10" ry="12" fill="${ink}"/>` +
    `<circle cx="${x + 3 + look}" cy="${y - 4}" r="3.6" fill="#fff"/>${brow}`
  );
};

const mouths = {
  smile: `<path d="M106 164q14 13 28 0" fill="none" stroke="${ink}" stroke-width="6" stroke-linecap="round"/>`,
  laugh: `<path d="M101 160h38q-2 23 -19 23t-19 -23z" fill="${ink}"/><path d="M109 177q11 -9 22 0q-4 6 -11 6t-11 -6z" fill="${pink}"/>`,
  flat: `<path d="M108 169h24" fill="none" stroke="${ink}" stroke-width="6" stroke-linecap="round"/>`,
  frown: `<path d="M106 174q14 -13 28 0" fill="none" stroke="${ink}" stroke-width="6" stroke-linecap="round"/>`,
  oh: `<ellipse cx="120" cy="171" rx="8" ry="10" fill="${ink}"/>`,
};

const arm = (from: Point, [elbow, hand]: [Point, Point]) =>
  `<path d="M${from}Q${elbow} ${hand}" fill="none" stroke="${ink}" stroke-width="11" stroke-linecap="round"/>` +
  `<circle cx="${hand[0]}" cy="${hand[1]}" r="13" fill="${ink}"/>` +
  `<circle cx="${hand[0]}" cy="${hand[1]}" r="8" fill="#fff" opacity=".14"/>`;

/** Draws the small amplifier with a face that the app shows on empty screens. Size: 240 × 260 units. */
export const amp = (look: AmpLook = {}) => {
  const { eyes = 'open', mouth = 'smile', left, right, shell = [pink, orange], knobs = [-40, 0, 40], legs = true } = look;
  const id = `s${shell.join('').replace(/\W/g, '')}`;
  const dots = Array.from({ length: 8 }, (_, row) =>
    Array.from({ length: 11 }, (__, column) => {
      const x = 54 + column * 13.2;
      return `<circle cx="${x.toFixed(1)}" cy="${114 + row * 13}" r="2.6"/>`;
    }).join(''),
  ).join('');
  return (
    `<defs><linearGradient id="${id}" x2="1" y2="1"><stop stop-color="${shell[0]}"/><stop offset="1" stop-color="${shell[1]}"/></linearGradient></defs>` +
    (legs ? `<path d="M72 228v20M168 228v20" stroke="${ink}" stroke-width="15" stroke-linecap="round"/>` : '') +
    `<path d="M86 46q0 -24 22 -24h24q22 0 22 24" fill="none" stroke="${ink}" stroke-width="11" stroke-linecap="round"/>` +
    (left ? arm([34, 156], left) : '') +
    (right ? arm([206, 156], right) : '') +
    `<rect x="28" y="42" width="184" height="196" rx="30" fill="url(#${id})"/>` +
    `<path d="M180 42h2q30 0 30 30v136q0 30 -30 30h-60q58 -10 58 -60z" fill="${ink}" opacity=".1"/>` +
    `<rect x="42" y="98" width="156" height="126" rx="20" fill="${cream}"/>` +
    `<g fill="#eccdbb">${dots}</g>` +
    `<rect x="70" y="118" width="100" height="72" rx="34" fill="${cream}"/>` +
    `<ellipse cx="78" cy="166" rx="11" ry="7" fill="${pink}" opacity=".28"/><ellipse cx="162" cy="166" rx="11" ry="7" fill="${pink}" opacity=".28"/>` +
    eye(eyes, 95, true) +
    eye(eyes, 145, false) +
    mouths[mouth] +
    knobs
      .map(
        (turn, index) =>
          `<g transform="translate(${80 + index * 34} 71) rotate(${turn})"><circle r="11" fill="${ink}"/>` +
          `<path d="M0 -2v-5" stroke="${cream}" stroke-width="3.6" stroke-linecap="round"/></g>`,
      )
      .join('') +
    `<circle cx="184" cy="71" r="5.5" fill="${sun}"/><circle cx="54" cy="71" r="4" fill="${ink}" opacity=".35"/>`
  );
};
