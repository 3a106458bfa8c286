/*
 * Draws portraits as SVG markup, assembled from tables of interchangeable parts. `person` fills in
 * the defaults of a `Look`, picks a part from the tables for each choice and joins the results
 * from back to front, so depth is purely a matter of order. The tables share one coordinate
 * system, in which the face is centred on x = 200 and the eyes lie near y = 172; a part that moves
 * must therefore still match its neighbours. The one piece of shared state is a counter that keeps
 * the ids of clip paths and patterns apart when several portraits are in one document.
 */
import { cream, ink } from './palette';
import { at } from './shapes';

/** The skin tones, from light to dark. Each consists of the colour of the skin and the colour of its shadows. */
const skins = [
  ['#f6cda9', '#e8ae86'],
  ['#eab88d', '#d6996c'],
  ['#d99f70', '#c08153'],
  ['#bd7f52', '#a0653d'],
  ['#9a6140', '#7e4b2f'],
  ['#74452f', '#5a3222'],
] as const;

/**
 * A new name needs an entry in `hairs`, which the compiler enforces. It doesn't enforce the list
 * in `person` of styles whose back part is dropped under a hat: 'afro', 'topBun' and 'manBun'.
 */
type Hair =
  | 'crop'
  | 'quiff'
  | 'curls'
  | 'sidePart'
  | 'rocker'
  | 'manBun'
  | 'buzz'
  | 'afro'
  | 'receding'
  | 'mullet'
  | 'locks'
  | 'long'
  | 'fringeBob'
  | 'waves'
  | 'ponytail'
  | 'braids'
  | 'topBun'
  | 'pixie'
  | 'bigCurls'
  | 'sideSweep'
  | 'sanggul'
  | 'none';
/**
 * There are two kinds. 'draped', 'pashmina' and 'sporty' replace the hair, the ears and the
 * earrings, while the others sit on the head and cut off the hair above them. `person` treats a
 * new name as a hat unless it is added to `isVeiled`.
 */
type Cover = 'draped' | 'pashmina' | 'turban' | 'sporty' | 'peci' | 'udeng' | 'blangkon' | 'bucket' | 'beanie' | 'cap' | 'fedora';
/**
 * The names with a collar above the shoulders, 'turtleneck', 'surjan' and 'hoodie', are listed
 * again in `person`, which draws them a second time without clipping.
 */
type Wear = 'tee' | 'shirt' | 'hoodie' | 'jacket' | 'kebaya' | 'blazer' | 'turtleneck' | 'tank' | 'vest' | 'surjan';
type Pattern = 'plain' | 'stripes' | 'kawung' | 'parang' | 'dots' | 'checks' | 'leaves' | 'ikat';
/**
 * One item can contribute to several layers, for example an instrument on the back and its strap
 * across the chest.
 */
type Gear =
  | 'guitarBack'
  | 'bassBack'
  | 'mic'
  | 'headphones'
  | 'neckphones'
  | 'sticks'
  | 'sax'
  | 'violin'
  | 'keys'
  | 'guitar'
  | 'suling'
  | 'kendang'
  | 'trumpet'
  | 'ukulele'
  | 'record'
  | 'angklung'
  | 'baton'
  | 'cello';

/**
 * Only the skin is required. `person` supplies defaults or leaves the part out. `hairColor`,
 * `coverColor` and `color` must be written as `#rrggbb`, because other shades are calculated from
 * them.
 */
export interface Look {
  /**
   * An index into `skins`. Values above 3 also select a darker default for the lips and fainter
   * cheeks.
   */
  skin: 0 | 1 | 2 | 3 | 4 | 5;
  /**
   * Has no effect together with a cover that replaces the hair.
   */
  hair?: Hair;
  /**
   * Also colours the beard and, slightly darkened, the brows. Under a veil the brows have a fixed
   * colour instead.
   */
  hairColor?: string;
  cover?: Cover;
  coverColor?: string;
  wear?: Wear;
  /**
   * The colour of the garment. Its seams and lapels use a darker shade of it and its pattern a
   * lighter one.
   */
  color?: string;
  /**
   * What shows in the opening of a shirt, jacket, blazer, kebaya or vest. The other garments
   * ignore it.
   */
  inner?: string;
  pattern?: Pattern;
  /**
   * Within a layer, later items are painted over earlier ones.
   */
  gear?: Gear[];
  /**
   * Affects the string instruments, the headphones, the kendang and the record's label. Other
   * items, such as the sax or the keys, have fixed colours.
   */
  gearColor?: string;
  /**
   * `halfWidth` is half the width of the face, in a drawing that is 400 units wide. `jaw` is the width of the jaw as a fraction
   * of the face's width.
   */
  face?: [halfWidth: number, jaw: number];
  eyes?: 'round' | 'almond' | 'smiling' | 'closed' | 'wide';
  mouth?: 'smile' | 'grin' | 'soft' | 'sing' | 'smirk' | 'laugh';
  brows?: 'soft' | 'thick' | 'arched' | 'flat';
  nose?: 'round' | 'straight' | 'small' | 'broad';
  beard?: 'none' | 'stubble' | 'moustache' | 'goatee' | 'full' | 'thin';
  glasses?: 'none' | 'round' | 'square' | 'dark' | 'cat';
  /**
   * The colour of the earrings. Without it there are none, and a veil hides them.
   */
  earrings?: string;
  /**
   * Replaces the default colour of the lips, which depends on the skin.
   */
  lips?: string;
  aged?: boolean;
  /**
   * Degrees around the point (200, 280) at the base of the neck; positive values turn clockwise.
   * The hair, the front and back of a cover and headphones turn with the head. The body, the chest
   * part of a veil and objects held in front don't.
   */
  tilt?: number;
}

/**
 * Sets `fill="none"` because an open curve would otherwise be filled between its ends. `more`
 * takes further attributes as finished markup.
 */
const stroke = (path: string, color: string, width: number, more = '') =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
const fill = (path: string, color: string, more = '') => `<path d="${path}" fill="${color}" ${more}/>`;

/**
 * Returns the content of a tile of 24 × 24 units; `person` wraps it in a pattern element and
 * enlarges it 1.3 times, so it repeats every 31.2 units. 'plain' gives an empty tile, which leaves
 * the garment's own colour visible.
 */
const patternTile = (kind: Pattern, color: string): string => {
  // What crosses the edge of a tile is cut off, so shapes at an edge have to continue on the
  // opposite one. The ikat tile, for instance, has strokes at x = 0 and x = 24: half of each is
  // visible, and neighbouring tiles complete them.
  const tiles: Record<Pattern, string> = {
    plain: '',
    stripes: `<path d="M0 5h24M0 17h24" stroke="${color}" stroke-width="5"/>`,
    kawung: `<g fill="${color}"><ellipse cx="6" cy="6" rx="3" ry="6" transform="rotate(-45 6 6)"/><ellipse cx="18" cy="18" rx="3" ry="6" transform="rotate(-45 18 18)"/><ellipse cx="18" cy="6" rx="3" ry="6" transform="rotate(45 18 6)"/><ellipse cx="6" cy="18" rx="3" ry="6" transform="rotate(45 6 18)"/></g><circle cx="12" cy="12" r="1.6" fill="${color}"/>`,
    parang: `<path d="M-4 20C4 20 2 8 10 8S16 -4 24 -4M-4 32C4 32 2 20 10 20S16 8 24 8S30 -4 36 -4" fill="none" stroke="${color}" stroke-width="3.5"/>`,
    dots: `<circle cx="6" cy="6" r="2.8" fill="${color}"/><circle cx="18" cy="18" r="2.8" fill="${color}"/>`,
    checks: `<path d="M0 0h12v12H0zM12 12h12v12H12z" fill="${color}" opacity=".55"/>`,
    leaves: `<path d="M3 10Q9 0 17 4Q13 13 3 10zM14 22Q17 13 24 15Q23 23 14 22z" fill="${color}"/>`,
    ikat: `<path d="M12 1l7 11l-7 11l-7 -11zM0 9v6M24 9v6" fill="none" stroke="${color}" stroke-width="3"/><path d="M12 8l2.5 4l-2.5 4l-2.5 -4z" fill="${color}"/>`,
  };
  return tiles[kind];
};

/**
 * Draws the hair behind the head and in front of it. The hair fits the default width of a face. `person` stretches it for
 * other faces.
 */
const hairs: Record<Hair, (color: string, shine: string) => [back: string, front: string]> = {
  none: () => ['', ''],
  // The front part is one closed shape whose outer edge follows the skull and whose inner edge is
  // the hairline at about y = 130. Below that, the face stays uncovered. The stroke in the second
  // colour is the shine.
  crop: (c, s) => [
    '',
    fill(
      'M135 172C124 104 152 76 204 76C256 76 276 108 265 172C261 154 258 142 247 130C220 138 180 134 158 124C147 138 140 152 135 172Z',
      c,
    ) + stroke('M166 96C184 88 210 88 226 92', s, 5),
  ],
  quiff: (c, s) => [
    '',
    fill(
      'M136 170C130 144 134 124 142 112C138 84 176 58 216 60C246 60 270 76 268 104C272 126 268 150 264 170C260 148 256 136 248 126C218 134 184 126 162 112C148 128 140 146 136 170Z',
      c,
    ) + stroke('M164 90C184 72 220 70 244 82M176 104C192 92 214 90 232 94', s, 5),
  ],
  // Lists x, y and radius. The circles overlap and share one colour, so they merge into a single
  // mass with a bumpy edge.
  curls: (c, s) => [
    '',
    `<g fill="${c}">${[
      [146, 118, 20],
      [158, 94, 22],
      [182, 80, 23],
      [208, 76, 23],
      [234, 84, 22],
      [254, 104, 21],
      [260, 128, 15],
      [140, 140, 13],
      [176, 108, 20],
      [204, 104, 22],
      [230, 110, 18],
    ]
      .map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}"/>`)
      .join('')}</g>` + stroke('M164 92q8 -8 16 -2M202 82q9 -6 16 2M232 98q8 -4 12 4M186 112q8 -6 14 1', s, 4),
  ],
  sidePart: (c, s) => [
    '',
    fill(
      'M135 176C122 108 148 74 200 74C254 74 280 108 265 176C262 152 258 138 250 128C224 128 190 118 172 98C164 120 144 136 135 176Z',
      c,
    ) + stroke('M176 92C198 104 226 108 246 108', s, 5),
  ],
  // The back part falls behind the neck and is covered by the shoulders. The front part is a
  // narrow frame along both sides of the face and is painted over the body.
  rocker: (c, s) => [
    fill(
      'M130 160C120 92 156 66 200 66C246 66 282 92 272 160C272 220 290 260 284 330C262 344 244 330 238 300L162 300C156 330 138 344 116 330C110 260 130 220 130 160Z',
      c,
    ),
    fill(
      'M200 86C168 92 152 128 146 190C142 230 134 250 128 262C118 220 126 190 128 160C122 96 158 70 200 70C244 70 280 96 272 160C274 190 282 220 272 262C266 250 258 230 254 190C248 128 232 92 200 86Z',
      c,
    ) + stroke('M182 88C158 102 146 130 140 176M218 88C242 102 254 130 260 176', s, 4),
  ],
  // The bun is in the back part, reaching up to y = 41. That is above most hats, so `person`
  // leaves the back part out when a hat is worn.
  manBun: (c, s) => [
    `<circle cx="200" cy="62" r="21" fill="${c}"/>`,
    fill('M136 168C126 108 156 80 200 80C246 80 274 108 264 168C258 140 240 112 200 110C160 112 142 140 136 168Z', c) +
      stroke('M190 56q10 -8 20 0M168 108C178 96 188 92 198 90M232 108C222 96 212 92 204 90', s, 4),
  ],
  // The reduced opacity lets the skin show through, which makes the hair look short.
  buzz: (c) => [
    '',
    fill(
      'M138 164C132 104 162 88 200 88C240 88 268 104 262 164C256 140 250 128 242 122C216 130 184 130 158 122C150 128 144 140 138 164Z',
      c,
      'opacity=".82"',
    ),
  ],
  // Eighteen circles stand at steps of 20 degrees on an ellipse around (200, 126); 6.283 is a full
  // turn in radians. The first one is at (272, 126). The large ellipse fills the middle, and a
  // second row of circles in the front part forms the hairline.
  afro: (c, s) => [
    `<g fill="${c}">${Array.from({ length: 18 }, (_, i) => `<circle cx="${(200 + Math.cos((i / 18) * 6.283) * 72).toFixed(0)}" cy="${(126 + Math.sin((i / 18) * 6.283) * 62).toFixed(0)}" r="23"/>`).join('')}<ellipse cx="200" cy="126" rx="74" ry="64"/></g>`,
    `<g fill="${c}">${[
      [146, 122],
      [164, 106],
      [186, 100],
      [210, 99],
      [232, 105],
      [252, 121],
    ]
      .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="16"/>`)
      .join('')}</g>` + stroke('M140 82q8 -8 16 -4M182 62q10 -6 18 0M232 72q10 0 14 8M262 112q6 6 4 14M132 118q-2 8 2 12', s, 4),
  ],
  // Two separate patches at the temples, so the forehead and the crown stay bare.
  receding: (c) => [
    '',
    fill(
      'M137 182C126 150 130 118 148 104C150 122 148 136 146 150C144 160 140 170 137 182ZM263 182C274 150 270 118 252 104C250 122 252 136 254 150C256 160 260 170 263 182Z',
      c,
    ),
  ],
  mullet: (c, s) => [
    fill('M136 150C128 200 124 250 134 296C160 300 170 280 172 250L228 250C230 280 240 300 266 296C276 250 272 200 264 150Z', c),
    fill(
      'M136 176C126 104 156 72 204 74C254 76 276 104 264 176C260 156 258 144 250 134C240 142 232 132 226 124C216 138 206 130 200 122C190 138 180 130 172 122C164 136 154 138 150 134C144 146 140 158 136 176Z',
      c,
    ) + stroke('M166 94C184 84 214 84 232 92', s, 5),
  ],
  // The strands start closer to the middle than they end, and the inner ones are longer. The first
  // goes from x = 200 - 68 × 0.86 ≈ 141.5 to x = 127 and ends at y = 270; the third ends at y =
  // 294. The filled cap covers their upper ends.
  locks: (c, s) => [
    `<g stroke="${c}" stroke-width="17" stroke-linecap="round">${[132, 146, 160, 240, 254, 268].map((x, i) => `<path d="M${200 + (x - 200) * 0.86} 110L${x + (i < 3 ? -5 : 5)} ${300 - Math.abs(i - 2.5) * 12}"/>`).join('')}</g>` +
      fill('M134 140C128 90 160 70 200 70C242 70 274 90 268 140Z', c),
    fill('M136 160C128 104 158 76 200 76C244 76 272 104 264 160C256 128 240 112 200 112C160 112 144 128 136 160Z', c) +
      stroke(
        'M160 112C164 96 172 88 180 84M184 110C186 96 190 88 194 82M216 110C214 96 212 88 208 82M240 112C236 96 230 88 222 84',
        s,
        4,
      ),
  ],
  // The back part reaches down to y = 356, but the body is painted over it, so the lower hair
  // shows only where it is not behind the shoulders.
  long: (c, s) => [
    fill('M126 168C116 88 158 64 200 64C246 64 286 88 274 172C276 240 292 300 284 356L116 356C110 300 126 240 126 168Z', c),
    fill(
      'M204 88C172 92 150 124 143 176C141 196 138 214 134 226C122 190 126 160 130 138C136 92 166 70 204 72C248 72 274 100 272 146C274 176 272 204 268 226C262 210 260 190 258 176C252 130 236 94 204 88Z',
      c,
    ) + stroke('M190 92C166 104 152 132 146 168M222 92C244 106 254 134 258 166', s, 4),
  ],
  // The middle of the fringe reaches y = 156 and thereby covers the brows, which lie between about
  // 145 and 152. This relies on `person` painting the hair after the brows.
  fringeBob: (c, s) => [
    fill(
      'M128 160C118 92 158 66 200 66C246 66 284 92 272 164C274 200 276 232 266 256C240 268 160 268 134 256C124 232 126 200 128 160Z',
      c,
    ),
    fill(
      'M132 190C120 110 154 72 200 72C248 72 280 110 268 190C264 176 260 162 256 150C222 158 178 158 144 150C140 162 136 176 132 190Z',
      c,
    ) + stroke('M164 100C184 90 216 90 236 100', s, 5),
  ],
  waves: (c, s) => [
    fill(
      'M128 150C122 86 162 62 204 64C250 66 286 94 274 156C292 176 270 202 284 226C300 252 276 274 288 300C296 330 262 346 240 334L160 334C134 348 104 328 114 298C126 272 104 250 118 226C130 202 112 178 128 150Z',
      c,
    ),
    fill(
      'M176 86C158 104 148 132 146 170C136 186 140 206 128 220C118 196 134 176 128 152C126 100 160 70 204 70C252 72 278 104 272 154C268 176 284 196 272 220C262 206 266 186 256 170C254 130 222 112 176 86Z',
      c,
    ) + stroke('M188 84C222 96 246 116 256 144M164 96C152 112 146 130 142 150', s, 4),
  ],
  // The tail is a shape of its own on the right side; the front part shows the hair pulled back.
  ponytail: (c, s) => [
    fill('M236 80C286 66 318 110 304 170C296 214 318 240 296 276C276 262 262 236 268 196C272 160 262 128 236 112Z', c),
    fill('M136 172C124 108 152 74 202 74C254 74 278 108 264 172C260 138 240 112 212 104C178 108 146 132 136 172Z', c) +
      stroke('M176 96C196 86 222 86 240 96M288 120C298 146 290 170 288 190', s, 4),
  ],
  // The segments follow one another every 23 units but are 30 high, so they overlap without gaps.
  // Their half width shrinks from 15 to 10 while they drift outwards by 1.5 units a step. The hair
  // ties have a fixed colour.
  braids: (c, s) => [
    `<g fill="${c}">${[0, 1, 2, 3, 4, 5].map((i) => `<ellipse cx="${134 - i * 1.5}" cy="${214 + i * 23}" rx="${15 - i}" ry="15"/><ellipse cx="${266 + i * 1.5}" cy="${214 + i * 23}" rx="${15 - i}" ry="15"/>`).join('')}</g>` +
      fill('M130 170C122 96 160 70 200 70C242 70 280 96 270 170L268 216L132 216Z', c),
    fill('M200 92C168 94 148 126 140 178C128 120 142 74 200 74C258 74 272 120 260 178C252 126 232 94 200 92Z', c) +
      stroke('M186 92C164 102 150 122 144 146M214 92C236 102 250 122 256 146', s, 4) +
      `<g fill="#f70061"><rect x="116" y="328" width="20" height="8" rx="4"/><rect x="264" y="328" width="20" height="8" rx="4"/></g>`,
  ],
  // The two loose strands beside the face use the hair's colour rather than the shine. They belong
  // to the front part, so they remain when a hat removes the bun.
  topBun: (c, s) => [
    `<circle cx="206" cy="52" r="27" fill="${c}"/>`,
    fill('M137 170C126 106 154 76 202 76C252 76 276 106 263 170C258 136 238 112 204 106C172 110 144 134 137 170Z', c) +
      stroke('M190 44q14 -12 30 0M170 104C180 92 192 88 204 86M240 108C230 96 222 90 212 86', s, 4) +
      stroke('M139 168q-4 16 0 30M261 168q4 16 0 30', c, 4),
  ],
  pixie: (c, s) => [
    '',
    fill(
      'M134 196C118 112 148 70 206 72C260 74 282 114 266 190C264 170 260 158 254 146C222 152 186 138 170 112C166 140 148 152 146 176C144 186 138 190 134 196Z',
      c,
    ) + stroke('M178 104C200 124 232 130 252 126', s, 5),
  ],
  // The back circles surround the head and hang down to about y = 290 on both sides. The smaller
  // front ones cover the hairline, which hides the edge between hair and forehead.
  bigCurls: (c, s) => [
    `<g fill="${c}">${[
      [142, 96, 34],
      [178, 72, 34],
      [222, 70, 34],
      [260, 96, 34],
      [282, 136, 32],
      [290, 182, 32],
      [282, 228, 32],
      [262, 262, 28],
      [118, 136, 32],
      [110, 182, 32],
      [118, 228, 32],
      [138, 262, 28],
      [200, 110, 40],
    ]
      .map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}"/>`)
      .join('')}</g>`,
    `<g fill="${c}">${[
      [150, 124, 19],
      [168, 104, 20],
      [192, 94, 20],
      [218, 96, 19],
      [240, 108, 18],
      [254, 128, 16],
      [140, 150, 14],
      [262, 152, 13],
    ]
      .map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}"/>`)
      .join('')}</g>` +
      stroke(
        'M136 84q10 -10 20 -4M206 56q14 -6 22 4M266 92q12 2 14 12M286 168q8 8 4 18M108 172q-4 10 2 18M112 222q0 10 8 14M284 222q2 10 -6 16',
        s,
        4,
      ),
  ],
  // Asymmetric on purpose of the shape: the hair on the right side continues down over the
  // shoulder line, while the left side ends near the jaw.
  sideSweep: (c, s) => [
    fill(
      'M128 164C118 88 160 64 204 64C250 66 284 92 272 168C280 220 304 250 292 320C270 348 226 330 232 286L236 220L150 236C136 220 126 196 128 164Z',
      c,
    ),
    fill('M166 92C150 118 144 142 140 178C120 112 150 70 204 70C256 72 282 112 268 200C262 168 250 128 166 92Z', c) +
      stroke('M180 90C218 104 246 124 258 156M262 230C270 260 278 276 276 304', s, 4),
  ],
  // The knot lies behind the head, whereas the flowers are in the front part so that the hair
  // can't cover them. Their colours are fixed.
  sanggul: (c, s) => [
    `<ellipse cx="200" cy="76" rx="58" ry="40" fill="${c}"/>`,
    fill('M136 176C122 116 150 78 200 78C250 78 278 116 264 176C260 142 238 110 200 110C162 110 140 142 136 176Z', c) +
      stroke('M166 62C184 48 216 48 234 62M168 108C180 94 192 90 200 90', s, 4) +
      `<g fill="#fff"><circle cx="252" cy="84" r="8"/><circle cx="262" cy="98" r="7"/><circle cx="240" cy="72" r="7"/></g><g fill="#f9c74f"><circle cx="252" cy="84" r="3"/><circle cx="262" cy="98" r="2.6"/><circle cx="240" cy="72" r="2.6"/></g>`,
  ],
};

/** Draws a head covering: the part behind the face, the part in front of it, and the part over the chest. */
const covers: Record<Cover, (color: string, shade: string) => { back?: string; front: string; chest?: string }> = {
  // The front has a ring with two outlines, and `evenodd` turns the inner one into a hole through
  // which the face is visible. The ring's outer edge runs from x = 143 to 257; `person` limits
  // veiled faces to this width. The chest part is separate because it has to cover the clothes but
  // must not turn with the head.
  draped: (c, s) => ({
    back: fill('M122 186C108 92 156 58 200 58C246 58 292 92 278 186C284 232 276 270 264 292L136 292C124 270 116 232 122 186Z', c),
    front:
      fill(
        'M200 76C162 78 142 112 143 166C144 214 164 252 200 258C236 252 256 214 257 166C258 112 238 78 200 76ZM200 96C232 96 247 128 246 168C245 208 228 240 200 244C172 240 155 208 154 168C153 128 168 96 200 96Z',
        s,
        'fill-rule="evenodd"',
      ) + fill('M130 150C118 90 158 60 200 60C244 60 284 90 270 150C262 112 240 84 200 84C160 84 138 112 130 150Z', c),
    chest:
      fill(
        'M134 240C112 280 92 304 84 352C130 392 268 394 318 350C308 304 288 280 266 240C250 250 228 248 200 248C172 248 150 250 134 240Z',
        c,
      ) + stroke('M146 256C176 286 226 290 262 262M128 280C170 322 236 322 284 290M116 314C166 352 240 352 298 322', s, 5),
  }),
  // The chest part ends in a loose corner in the darker shade, which has to come after the main
  // cloth to lie on top of it.
  pashmina: (c, s) => ({
    back: fill('M124 186C110 92 156 60 200 60C246 60 290 92 276 186C280 232 274 262 262 286L138 286C126 262 120 232 124 186Z', c),
    front:
      fill('M128 156C116 92 156 62 200 62C246 62 286 92 272 156C264 116 244 92 204 92C168 94 140 118 128 156Z', c) +
      stroke('M146 120C164 92 198 80 232 88M138 138C150 112 170 100 192 96', s, 5),
    chest:
      fill(
        'M138 232C120 262 96 282 82 330C70 372 78 400 78 400L176 400C190 356 220 320 276 296C284 274 274 254 264 234C246 250 226 248 200 248C174 248 152 250 138 232Z',
        c,
      ) +
      fill('M276 296C300 304 316 330 322 360C280 336 236 340 200 372C214 336 240 310 276 296Z', s) +
      stroke('M150 252C178 280 230 282 266 262M122 292C112 326 108 360 110 396M148 300C138 334 134 364 136 396', s, 5),
  }),
  turban: (c, s) => ({
    front:
      fill('M134 150C112 86 156 46 204 46C254 46 290 88 266 150C250 120 226 112 200 116C172 112 150 122 134 150Z', c) +
      stroke('M142 132C150 92 190 62 240 70M260 132C250 100 224 80 190 78M160 118C180 96 212 90 240 104', s, 6) +
      `<ellipse cx="200" cy="92" rx="17" ry="13" fill="${s}"/>`,
  }),
  // Fits more tightly than the other veils: its chest part ends at about y = 330 and leaves more
  // of the garment visible.
  sporty: (c, s) => ({
    back: fill('M126 176C114 94 158 66 200 66C244 66 286 94 274 176C276 220 268 256 252 284L148 284C132 256 124 220 126 176Z', c),
    front:
      fill('M130 164C118 96 158 68 200 68C244 68 282 96 270 164C262 120 240 98 200 98C160 98 138 120 130 164Z', c) +
      stroke('M160 82C184 72 218 72 242 84', s, 5),
    chest:
      fill(
        'M142 236C138 266 128 284 116 306C160 334 242 334 284 306C272 284 262 266 258 236C244 248 224 247 200 247C176 247 156 248 142 236Z',
        c,
      ) + stroke('M146 270C176 292 226 292 256 270', s, 5),
  }),
  // The second shape is the top surface of the cap. It shares its rear edge with the side wall, so
  // the two shapes must be changed together.
  peci: (c, s) => ({
    front:
      fill('M140 120L146 62C168 48 232 48 254 62L260 120C232 106 168 106 140 120Z', c) +
      fill('M146 62C168 48 232 48 254 62C232 74 168 74 146 62Z', s),
  }),
  udeng: (c, s) => ({
    front:
      fill(
        'M132 134C128 112 140 92 164 84L186 72C196 40 222 42 218 74L240 84C262 92 272 112 268 134C232 112 168 112 132 134Z',
        c,
      ) + stroke('M146 116C176 98 226 98 254 116M190 76L200 96L214 76', s, 5),
  }),
  blangkon: (c, s) => ({
    front:
      fill('M132 140C122 84 160 60 200 60C242 60 278 84 268 140C254 120 232 112 200 124C168 112 146 120 132 140Z', c) +
      stroke('M144 118C160 92 186 84 200 106C214 84 240 92 256 118M160 84C178 70 222 70 240 84', s, 5),
  }),
  // The brim begins higher than the crown ends and is painted second, so it hides the crown's
  // lower edge.
  bucket: (c, s) => ({
    front:
      fill('M150 104L160 58C176 48 224 48 240 58L250 104Z', c) +
      fill('M112 142C122 112 146 98 200 98C254 98 278 112 288 142C254 126 146 126 112 142Z', s) +
      stroke('M152 96C176 88 224 88 248 96', s, 5),
  }),
  // The crown ends at y = 122, behind the cuff, which covers y = 108 to 138.
  beanie: (c, s) => ({
    front:
      fill('M136 122C130 70 162 46 200 46C240 46 270 70 264 122Z', c) +
      `<rect x="128" y="108" width="144" height="30" rx="13" fill="${s}"/>` +
      stroke('M160 64L156 102M182 54L180 102M218 54L220 102M240 64L244 102', s, 4),
  }),
  // The visor extends to x = 318 on the right and not on the left, so the cap looks turned to one
  // side.
  cap: (c, s) => ({
    front:
      fill('M138 126C132 76 164 56 202 56C242 56 268 76 262 126Z', c) +
      fill('M138 124C170 104 236 106 262 124C294 128 314 140 318 150C280 146 200 136 142 142Z', s) +
      `<circle cx="200" cy="56" r="6" fill="${s}"/>`,
  }),
  fedora: (c, s) => ({
    front:
      fill('M150 106C152 60 172 46 186 58Q200 66 214 58C228 46 248 60 250 106Z', c) +
      `<rect x="148" y="92" width="104" height="18" fill="${s}"/>` +
      fill('M104 112C130 128 270 128 296 112C284 138 240 134 200 134C160 134 116 138 104 112Z', c),
  }),
};

/**
 * The outline of the shoulders, used both as the visible garment and as the clip path for what is
 * drawn on it. `person` moves it up by 14 units; it extends to y = 436 so that it still passes the
 * lower edge of the picture at 400.
 */
const body = 'M36 436C38 350 84 318 152 300L248 300C316 318 362 350 364 436Z';

/**
 * The garment itself is the filled `body` shape. These functions add what distinguishes it, such
 * as collars, seams and openings, in the same coordinates as `body`.
 */
const wears: Record<Wear, (color: string, shade: string, inner: string) => string> = {
  tee: (_, s) =>
    stroke('M158 298C168 334 232 334 242 298', s, 9) +
    stroke('M104 420C104 392 100 372 96 360M296 420C296 392 300 372 304 360', s, 5),
  tank: (_, s) => stroke('M150 300C152 352 248 352 250 300', s, 8),
  // The collar starts at y = 262, above the top of `body` at 300. The clip path would cut that
  // part off, which is why `person` draws this garment again without it.
  turtleneck: (c, s) =>
    `<path d="M160 262C180 274 220 274 240 262L246 312C220 324 180 324 154 312Z" fill="${c}"/>` +
    stroke('M158 282C180 294 220 294 242 282', s, 4),
  // The order builds the collar: first what is worn underneath, then the two flaps over it, then
  // their outlines. The buttons sit to the right of the centre line, as the front overlaps.
  shirt: (c, s, i) =>
    fill('M164 296L200 344L236 296L222 290L178 290Z', i) +
    fill('M160 284L200 342L172 362L140 306Z', c) +
    fill('M240 284L200 342L228 362L260 306Z', c) +
    stroke('M160 284L200 342L172 362L140 306M240 284L200 342L228 362L260 306M200 346V420', s, 4) +
    `<g fill="${s}"><circle cx="209" cy="374" r="4"/><circle cx="209" cy="400" r="4"/></g>`,
  surjan: (c, s) =>
    fill('M168 270C186 282 214 282 232 270L238 306C214 318 186 318 162 306Z', c) +
    stroke('M164 288C186 300 214 300 236 288M200 310V420', s, 4) +
    `<g fill="#f9c74f"><circle cx="200" cy="328" r="4.5"/><circle cx="200" cy="352" r="4.5"/><circle cx="200" cy="376" r="4.5"/><circle cx="200" cy="400" r="4.5"/></g>`,
  // The hood lies around the neck above the shoulders and therefore needs the second, unclipped
  // drawing. The cords are cream whatever the garment's colour.
  hoodie: (c, s) =>
    fill(
      'M150 268C116 286 116 322 150 338C172 350 228 350 250 338C284 322 284 286 250 268C256 300 232 320 200 320C168 320 144 300 150 268Z',
      c,
    ) +
    stroke('M150 270C120 288 122 320 152 336C174 346 226 346 248 336C278 320 280 288 250 270', s, 5) +
    stroke('M180 340V384M220 340V378', cream, 5),
  // What is worn underneath is painted first, and the two lapels in the darker shade then narrow
  // the opening.
  jacket: (c, s, i) =>
    fill('M162 296L176 420H224L238 296C222 312 178 312 162 296Z', i) +
    stroke('M164 300C180 320 220 320 236 300', 'rgba(0,0,0,.14)', 6) +
    fill('M150 292L132 318L152 340L140 356L178 420H186L166 300Z', s) +
    fill('M250 292L268 318L248 340L260 356L222 420H214L234 300Z', s) +
    stroke('M96 420L92 372M304 420L308 372', c, 0),
  blazer: (c, s, i) =>
    fill('M160 294L200 404L240 294C224 306 176 306 160 294Z', i) +
    fill('M158 288L130 312L148 344L138 354L196 420L200 402L164 300Z', s) +
    fill('M242 288L270 312L252 344L262 354L204 420L200 402L236 300Z', s) +
    stroke('M200 402V420', c, 3),
  kebaya: (_, s, i) =>
    fill('M160 296L200 378L240 296C224 308 176 308 160 296Z', i) +
    stroke('M158 292L200 380L242 292M200 380V420', s, 7, 'stroke-dasharray="1 10"') +
    stroke('M160 294L200 378L240 294', s, 4) +
    `<circle cx="200" cy="384" r="7" fill="#f9c74f"/>`,
  vest: (c, s, i) =>
    fill('M152 296L172 420H228L248 296C226 310 174 310 152 296Z', i) +
    stroke('M152 296L172 420M248 296L228 420', s, 6) +
    stroke('M104 420L96 330M296 420L304 330', c, 0),
};

/**
 * Centred on the origin, so that the items can put a hand wherever they are held. Passing the
 * person's own skin colours keeps the hand and the face alike.
 */
const fist = (skin: string, shade: string) =>
  `<rect x="-19" y="-17" width="38" height="35" rx="14" fill="${skin}"/>` + stroke('M-10 -3h20M-10 7h20', shade, 3);

/** Draws an object that a person carries or wears: the parts behind the body, on the body, in front of it and on the head. */
const gears: Record<
  Gear,
  (wood: string, skin: string, shade: string) => { back?: string; strap?: string; front?: string; head?: string }
> = {
  // The instrument is painted before the body and the strap after the garment, so the person
  // appears to stand between them. The strap consists of a wide dark line and a thin dashed line
  // on the same path, which looks like stitching; both paths must stay the same.
  guitarBack: (w) => ({
    back: at(
      292,
      330,
      `<rect x="-9" y="-240" width="18" height="250" fill="#6b4226"/><g stroke="#e8d5b5" stroke-width="2">${[0, 1, 2, 3, 4, 5].map((i) => `<path d="M-9 ${-210 + i * 28}h18"/>`).join('')}</g><path d="M-13 -240l-4 -52q17 -12 34 0l-4 52z" fill="${w}"/><g fill="#fff"><circle cx="-19" cy="-256" r="5"/><circle cx="-20" cy="-276" r="5"/><circle cx="19" cy="-256" r="5"/><circle cx="20" cy="-276" r="5"/></g>`,
      1,
      17,
    ),
    strap:
      stroke('M118 322C170 350 240 392 262 424', ink, 17) +
      stroke('M118 322C170 350 240 392 262 424', '#f9c74f', 3, 'stroke-dasharray="8 9"'),
  }),
  // The counterpart of `guitarBack` over the other shoulder: it leans the opposite way, and its
  // strap crosses the chest in the other direction.
  bassBack: (w) => ({
    back: at(
      106,
      330,
      `<rect x="-9" y="-250" width="18" height="260" fill="#4c2e1c"/><path d="M-11 -250q-16 -30 2 -60q20 -8 22 14l-2 46z" fill="${w}"/><g fill="#fff"><circle cx="-18" cy="-262" r="5"/><circle cx="-20" cy="-278" r="5"/><circle cx="-16" cy="-294" r="5"/><circle cx="-8" cy="-308" r="5"/></g>`,
      1,
      -15,
    ),
    strap: stroke('M282 322C230 350 160 392 138 424', '#f70061', 17),
  }),
  // The hand and the forearm are part of the item and move with it. The forearm is painted after
  // the hand and joins it in the same skin colour.
  mic: (_, skin, shade) => ({
    front: at(
      262,
      296,
      `<rect x="-8" y="0" width="16" height="96" rx="7" fill="${ink}"/><rect x="-14" y="-8" width="28" height="16" rx="5" fill="#8b93a1"/><circle cy="-26" r="22" fill="#c9d0da"/><path d="M-20 -34h40M-21 -24h42M-18 -14h36M-10 -46v38M2 -48v42M12 -44v34" stroke="#8b93a1" stroke-width="2.5"/>${at(0, 50, fist(skin, shade), 1.3)}<path d="M6 62L34 140H76L26 48Z" fill="${skin}"/>`,
      1,
      -24,
    ),
  }),
  // Uses the layer that turns with the head and comes after hair and hats. The ear cups have fixed
  // positions and don't follow the width of the face.
  headphones: (w) => ({
    head:
      stroke('M132 168C122 54 278 54 268 168', ink, 13) +
      `<rect x="112" y="146" width="32" height="60" rx="15" fill="${w}"/><rect x="256" y="146" width="32" height="60" rx="15" fill="${w}"/><rect x="132" y="150" width="13" height="52" rx="6" fill="${ink}"/><rect x="255" y="150" width="13" height="52" rx="6" fill="${ink}"/>`,
  }),
  // Belongs to the strap layer, which lies over the clothes but under the chest part of a veil and
  // under the head.
  neckphones: (w) => ({
    strap:
      stroke('M150 316C150 354 250 354 250 316', ink, 12) +
      `<rect x="126" y="296" width="36" height="52" rx="15" fill="${w}" transform="rotate(14 144 320)"/><rect x="238" y="296" width="36" height="52" rx="15" fill="${w}" transform="rotate(-14 256 320)"/>`,
  }),
  sticks: (_, skin, shade) => ({
    front: `<g stroke="#e9c08a" stroke-width="10" stroke-linecap="round"><path d="M104 396L60 226"/><path d="M138 400L146 236"/></g><g fill="#e9c08a"><ellipse cx="58" cy="218" rx="8" ry="12"/><ellipse cx="147" cy="228" rx="8" ry="12"/></g>${at(112, 376, fist(skin, shade), 1.5, -6)}`,
  }),
  sax: (_, skin, shade) => ({
    front: `<path d="M226 250C262 250 268 276 262 306L244 384C240 408 268 416 284 396C296 376 296 356 316 346" fill="none" stroke="#f2b632" stroke-width="21" stroke-linecap="round"/><path d="M286 340L344 318L348 380Z" fill="#f2b632"/><ellipse cx="347" cy="349" rx="13" ry="32" fill="#c98a12" transform="rotate(-4 347 349)"/><path d="M210 242h20" stroke="${ink}" stroke-width="10" stroke-linecap="round"/><g fill="#fff3d1"><circle cx="262" cy="300" r="7"/><circle cx="257" cy="322" r="7"/><circle cx="252" cy="344" r="7"/></g>${at(238, 330, fist(skin, shade), 1.2, 10)}`,
  }),
  // The bow stands outside the call of `at`, so its coordinates refer to the whole picture. It is
  // painted after the violin in order to cross its strings. The hand is turned by 90 degrees to
  // grip the neck.
  violin: (w, skin, shade) => ({
    front:
      at(
        272,
        316,
        `<rect x="-6" y="-128" width="12" height="140" fill="${ink}"/><path d="M-6 -128q-12 -6 -6 -18q8 -12 18 -4q8 8 2 22z" fill="${w}"/><path d="M0 -14C40 -16 36 20 26 32C18 42 26 50 34 64C44 100 -44 100 -34 64C-26 50 -18 42 -26 32C-36 20 -40 -16 0 -14Z" fill="${w}"/><path d="M-16 36q-4 10 2 18M16 36q4 10 -2 18" stroke="${ink}" stroke-width="3.5" fill="none"/><rect x="-10" y="50" width="20" height="4" fill="${cream}"/><path d="M-3 -120V60M3 -120V60" stroke="#fff" stroke-opacity=".7" stroke-width="1.4"/>${at(0, -86, fist(skin, shade), 1.2, 90)}`,
        1,
        42,
      ) + stroke('M196 396L352 250', '#7a4a26', 6),
  }),
  // The gaps between the keys spread towards the viewer: the first runs from x = 56 at the back to
  // 44 at the front, the last from about 344 to 356. The skipped numbers 2, 6, 9 and 13 leave the
  // usual groups of two and three black keys.
  keys: () => ({
    front: `<path d="M20 352L380 352L400 400L0 400Z" fill="${ink}"/><path d="M34 362L366 362L380 400L20 400Z" fill="#fff"/><g stroke="#c4cdd5" stroke-width="2">${Array.from({ length: 15 }, (_, i) => `<path d="M${56 + i * 20.6} 362L${44 + i * 22.3} 400"/>`).join('')}</g><g fill="${ink}">${[0, 1, 3, 4, 5, 7, 8, 10, 11, 12, 14].map((i) => `<rect x="${50 + i * 20.6}" y="362" width="11" height="22" rx="2"/>`).join('')}</g>`,
  }),
  // Drawn lying flat with the neck to the left, then turned as a whole. The hand sits at x = -186
  // on the neck, in the instrument's own coordinates, so it stays there if the angle changes.
  guitar: (w, skin, shade) => ({
    front: at(
      246,
      398,
      `<path d="M-22 -66C4 -66 14 -50 34 -52C74 -54 92 -22 92 14C92 54 66 78 30 78C0 78 -14 58 -40 56C-74 54 -86 28 -84 0C-82 -30 -52 -66 -22 -66Z" fill="${w}"/><circle cx="-8" cy="2" r="23" fill="${ink}"/><rect x="-262" y="-9" width="246" height="18" fill="#5a3620"/><g stroke="#e8d5b5" stroke-width="2">${[0, 1, 2, 3, 4, 5, 6].map((i) => `<path d="M${-236 + i * 24} -9v18"/>`).join('')}</g><path d="M-262 -12l-46 -6q-8 18 0 36l46 -6z" fill="${w}"/><path d="M-262 -3H46M-262 3H46" stroke="#fff" stroke-opacity=".75" stroke-width="1.5"/><rect x="42" y="-16" width="9" height="32" rx="3" fill="${ink}"/>${at(-186, 2, fist(skin, shade), 1.3, 8)}`,
      1,
      26,
    ),
  }),
  ukulele: (w, skin, shade) => ({
    front: at(
      236,
      386,
      `<path d="M-16 -44C2 -44 8 -34 22 -35C50 -36 62 -14 62 10C62 38 44 54 20 54C0 54 -10 40 -28 39C-50 38 -58 20 -57 0C-56 -20 -36 -44 -16 -44Z" fill="${w}"/><circle cx="-4" cy="2" r="15" fill="${ink}"/><rect x="-160" y="-7" width="150" height="14" fill="#5a3620"/><path d="M-160 -9l-34 -4q-5 13 0 26l34 -4z" fill="${w}"/><path d="M-160 -2H30M-160 3H30" stroke="#fff" stroke-opacity=".75" stroke-width="1.5"/>${at(-112, 2, fist(skin, shade), 1.2, 8)}`,
      1,
      24,
    ),
  }),
  // The holes advance by 17 and 16.5 units, which matches the slope of the tube (140 / 144 ≈
  // 0.97), so they stay on it. The hands are painted last and rest on the tube.
  suling: (_, skin, shade) => ({
    front: `<path d="M186 232L330 372" stroke="#d9a441" stroke-width="15" stroke-linecap="round"/><g fill="#7a4a26">${[0, 1, 2, 3, 4].map((i) => `<circle cx="${240 + i * 17}" cy="${284 + i * 16.5}" r="3.6"/>`).join('')}</g><path d="M196 242l10 10" stroke="#b23b2e" stroke-width="17"/>${at(246, 300, fist(skin, shade), 1.15, -46)}${at(298, 350, fist(skin, shade), 1.15, -46)}`,
  }),
  kendang: (w) => ({
    front: `<path d="M96 352C150 326 250 326 304 352L290 420H110Z" fill="${w}"/><ellipse cx="100" cy="392" rx="22" ry="46" fill="${cream}"/><ellipse cx="300" cy="392" rx="22" ry="46" fill="${cream}"/><path d="M112 352L150 420L186 340L222 420L256 342L290 410" fill="none" stroke="${cream}" stroke-width="4"/>`,
  }),
  trumpet: (_, skin, shade) => ({
    front: `<path d="M206 240L322 300" stroke="#f2b632" stroke-width="12" stroke-linecap="round"/><path d="M300 274C326 286 344 270 356 256L338 342C330 322 318 306 294 300Z" fill="#f2b632"/><path d="M238 250q-22 34 6 50l40 20q26 6 30 -22" fill="none" stroke="#c98a12" stroke-width="9"/><g stroke="#fff3d1" stroke-width="8" stroke-linecap="round"><path d="M256 244v26M270 250v26M284 258v26"/></g>${at(262, 296, fist(skin, shade), 1.2, 24)}`,
  }),
  // Draws its own disc instead of using a shared shape; `gearColor` becomes the label. The hand
  // comes last, so it holds the record from the front.
  record: (w, skin, shade) => ({
    front: `<g transform="translate(300 352)"><circle r="64" fill="${ink}"/><circle r="53" fill="none" stroke="#fff" stroke-opacity=".16" stroke-width="2.5"/><circle r="42" fill="none" stroke="#fff" stroke-opacity=".16" stroke-width="2.5"/><circle r="23" fill="${w}"/><circle r="5" fill="#fff"/></g>${at(254, 392, fist(skin, shade), 1.4, 30)}`,
  }),
  angklung: (_, skin, shade) => ({
    front: `<g transform="translate(302 326) rotate(8)"><path d="M-46 -76V70M46 -76V70M-52 -64H52M-52 62H52" stroke="#a86b2c" stroke-width="9" stroke-linecap="round"/><rect x="-34" y="-50" width="19" height="108" rx="8" fill="#e2b25c"/><rect x="-9" y="-26" width="19" height="84" rx="8" fill="#e2b25c"/><rect x="16" y="-4" width="19" height="62" rx="8" fill="#e2b25c"/><path d="M-34 -32h19M-9 -8h19M16 14h19" stroke="#a86b2c" stroke-width="4"/></g>${at(250, 388, fist(skin, shade), 1.35, 8)}`,
  }),
  baton: (_, skin, shade) => ({
    front: `<path d="M300 356L356 214" stroke="${cream}" stroke-width="6" stroke-linecap="round"/><circle cx="300" cy="358" r="9" fill="#a86b2c"/>${at(296, 372, fist(skin, shade), 1.45, 20)}`,
  }),
  cello: (w, skin, shade) => ({
    front: at(
      302,
      300,
      `<path d="M0 30C54 28 48 72 36 86C28 98 40 108 48 130H-48C-40 108 -28 98 -36 86C-48 72 -54 28 0 30Z" fill="${w}"/><rect x="-8" y="-120" width="16" height="160" fill="${ink}"/><path d="M-8 -120q-14 -8 -7 -22q10 -14 22 -4q9 10 1 26z" fill="${w}"/><path d="M-20 74q-5 14 2 24M20 74q5 14 -2 24" stroke="${ink}" stroke-width="4" fill="none"/>${at(0, -40, fist(skin, shade), 1.35, 6)}`,
      1,
      6,
    ),
  }),
};

/**
 * The functions receive the horizontal centre of one eye and are called once per eye. The
 * highlight is shifted to the right in both eyes instead of being mirrored, so the light comes
 * from one direction.
 */
const eyeShapes = {
  round: (x: number) =>
    `<ellipse cx="${x}" cy="172" rx="7" ry="8.5" fill="${ink}"/><circle cx="${x + 2.5}" cy="169" r="2.5" fill="#fff"/>`,
  wide: (x: number) =>
    `<ellipse cx="${x}" cy="172" rx="12" ry="10.5" fill="#fff"/><circle cx="${x}" cy="172" r="7.5" fill="${ink}"/><circle cx="${x + 2.5}" cy="169" r="2.5" fill="#fff"/>`,
  // The lid's outer end is 2 units higher than the inner one. `x < 200` recognises the left eye
  // and swaps the two heights: the eye at 174 runs from 168 to 170, the one at 226 from 170 to
  // 168.
  almond: (x: number) =>
    `<ellipse cx="${x}" cy="173" rx="6.8" ry="8" fill="${ink}"/><circle cx="${x + 2.3}" cy="170" r="2.3" fill="#fff"/>` +
    stroke(`M${x - 12} ${x < 200 ? 168 : 170}Q${x} 158 ${x + 12} ${x < 200 ? 170 : 168}`, ink, 4),
  // The control point at y = 162 lies above the ends at 175, which bends the line upwards.
  // 'closed' does the reverse and sags.
  smiling: (x: number) => stroke(`M${x - 11} 175Q${x} 162 ${x + 11} 175`, ink, 5),
  closed: (x: number) => stroke(`M${x - 11} 170Q${x} 181 ${x + 11} 170`, ink, 4.5),
};

/**
 * The argument is the colour of the lips. Open mouths add teeth or a tongue in further layers,
 * from back to front.
 */
const mouthShapes = {
  soft: (lips: string) => stroke('M186 221Q200 231 214 221', lips, 5),
  smile: (lips: string) => stroke('M180 217Q200 237 220 217', lips, 5),
  smirk: (lips: string) => stroke('M186 223Q204 229 217 215', lips, 5),
  grin: (lips: string) =>
    fill('M177 214Q200 219 223 214Q220 240 200 240Q180 240 177 214Z', lips) +
    fill('M182 217Q200 221 218 217Q217 227 200 227Q183 227 182 217Z', '#fff'),
  // The lips' colour is used for the tongue here, while the opening has a fixed dark colour.
  laugh: (lips: string) =>
    fill('M175 211Q200 216 225 211Q222 244 200 244Q178 244 175 211Z', '#6e1f2e') +
    fill('M180 214Q200 218 220 214Q219 223 200 223Q181 223 180 214Z', '#fff') +
    fill('M186 237Q200 226 214 237Q208 244 200 244Q192 244 186 237Z', lips),
  sing: (lips: string) =>
    `<ellipse cx="200" cy="224" rx="12" ry="14" fill="#6e1f2e" stroke="${lips}" stroke-width="4"/><ellipse cx="200" cy="232" rx="7" ry="4" fill="#e8677a"/>`,
};

/**
 * A single path holds both brows, so they share one colour and thickness.
 */
const browShapes = {
  soft: (c: string) => stroke('M163 152Q174 145 186 150M214 150Q226 145 237 152', c, 5),
  thick: (c: string) => stroke('M161 152Q174 143 187 150M213 150Q226 143 239 152', c, 8),
  arched: (c: string) => stroke('M162 153Q172 141 187 148M213 148Q228 141 238 153', c, 4.5),
  flat: (c: string) => stroke('M162 149L187 150M213 150L238 149', c, 6.5),
};

/**
 * Just path data, because `person` strokes the nose in the shade of the skin. 'straight' starts
 * much higher, at y = 176, and thus also shows the bridge.
 */
const noseShapes = {
  round: 'M192 197Q200 205 208 197',
  small: 'M195 196Q200 200 205 196',
  straight: 'M203 176Q194 192 194 196Q198 202 206 199',
  broad: 'M189 195Q192 203 200 200Q208 203 211 195',
};

/**
 * Painted before the mouth, so lips and teeth stay visible on top of a beard. The positions are
 * fixed and don't adapt to the width of the face or the jaw.
 */
const beards = {
  none: () => '',
  // Covers the same area as a beard would, but at 20 % opacity, so the skin remains visible.
  stubble: (c: string) =>
    fill(
      'M142 184C146 232 168 252 200 252C232 252 254 232 258 184C246 206 226 206 200 206C174 206 154 206 142 184Z',
      c,
      'opacity=".2"',
    ),
  thin: (c: string) => stroke('M142 190C148 230 168 249 200 249C232 249 252 230 258 190', c, 6),
  moustache: (c: string) =>
    fill('M200 205C190 200 174 204 170 215C182 217 194 214 200 210C206 214 218 217 230 215C226 204 210 200 200 205Z', c),
  goatee: (c: string) =>
    fill(
      'M200 205C190 201 178 205 174 213C186 215 194 212 200 210C206 212 214 215 226 213C222 205 210 201 200 205ZM186 238Q200 232 214 238Q214 262 200 264Q186 262 186 238Z',
      c,
    ),
  // The second outline is an opening around the mouth, from x = 178 to 222, which `evenodd` leaves
  // unfilled.
  full: (c: string) =>
    fill(
      'M138 176C140 240 168 272 200 272C232 272 260 240 262 176C252 200 238 206 222 204C212 200 206 203 200 206C194 203 188 200 178 204C162 206 148 200 138 176ZM178 216Q200 208 222 216Q220 240 200 240Q180 240 178 216Z',
      c,
      'fill-rule="evenodd"',
    ),
};

/**
 * Finished markup rather than functions, since the colours are fixed. The lenses are centred at
 * about x = 174 and 226, the positions `person` passes to the eyes; moving the eyes means
 * redrawing the glasses.
 */
const glassesShapes = {
  none: '',
  round:
    `<g fill="#fff" fill-opacity=".22" stroke="${ink}" stroke-width="4.5"><circle cx="174" cy="173" r="19"/><circle cx="226" cy="173" r="19"/></g>` +
    stroke('M193 171q7 -5 14 0M155 170l-14 -4M245 170l14 -4', ink, 4.5),
  square:
    `<g fill="#fff" fill-opacity=".22" stroke="${ink}" stroke-width="6"><rect x="153" y="158" width="40" height="31" rx="8"/><rect x="207" y="158" width="40" height="31" rx="8"/></g>` +
    stroke('M193 170h14M153 168l-12 -3M247 168l12 -3', ink, 5),
  dark:
    `<path d="M151 160h42q3 30 -19 31q-21 0 -23 -31zM207 160h42q-2 31 -23 31q-22 -1 -19 -31z" fill="${ink}"/>` +
    stroke('M193 164q7 -3 14 0M151 163l-12 -1M249 163l12 -1', ink, 5) +
    stroke('M160 167l10 12M216 167l10 12', '#fff', 3, 'opacity=".35"'),
  cat:
    `<path d="M150 156q14 4 40 5q5 28 -17 29q-22 0 -23 -34zM250 156q-14 4 -40 5q-5 28 17 29q22 0 23 -34z" fill="#fff" fill-opacity=".25" stroke="#b1124a" stroke-width="5"/>` +
    stroke('M191 166q9 -4 18 0', '#b1124a', 5),
};

/**
 * Multiplies the three channels by `by`, which should lie between 0 and 1. '#f70061' becomes
 * '#c1004c': 247 × 0.78 ≈ 193 (c1), 0 stays 0, and 97 × 0.78 ≈ 76 (4c). `padStart` keeps two
 * digits for values below 16. A short form like '#fff' or a colour name leads to NaN in the
 * result.
 */
const darker = (color: string, by = 0.78) =>
  `#${[1, 3, 5]
    .map((i) =>
      Math.round(parseInt(color.slice(i, i + 2), 16) * by)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
/**
 * Moves the channels towards 255 by the fraction `by`, so 0 changes nothing and 1 gives white.
 * '#2a1c22' with 0.2 becomes '#55494e': 42 + 213 × 0.2 ≈ 85 (55). It needs six digits, just like
 * `darker`.
 */
const lighter = (color: string, by = 0.22) =>
  `#${[1, 3, 5]
    .map((i) => parseInt(color.slice(i, i + 2), 16))
    .map((value) =>
      Math.round(value + (255 - value) * by)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;

/**
 * Lives as long as the module, so the ids depend on how many portraits were drawn before. Drawing
 * the same look twice gives markup that differs in its ids.
 */
let count = 0;

/** Draws the head and shoulders of a person, without a background. Size: 400 × 400 units. */
export const person = (look: Look) => {
  // These defaults apply to fields that are missing or undefined. `cover`, `earrings`, `lips` and
  // `aged` have none, because their absence has a meaning of its own further down.
  const {
    skin,
    hair = 'crop',
    hairColor = '#2a1c22',
    cover,
    coverColor = '#3b2a54',
    wear = 'tee',
    color = '#f70061',
    inner = cream,
    pattern = 'plain',
    gear = [],
    gearColor = '#c9702e',
    face = [62, 0.62],
    eyes = 'round',
    mouth = 'smile',
    brows = 'soft',
    nose = 'round',
    beard = 'none',
    glasses = 'none',
    earrings,
    lips,
    aged,
    tilt = 0,
  } = look;
  // The prefix of four ids: for the first portrait, p0h clips to the face, p0b to the body and p0c
  // to the area below a hat, while p0p is the fabric pattern. If two portraits in one document
  // shared ids, references could resolve to the shapes of the wrong person.
  const id = `p${count++}`;
  const [tone, shade] = skins[skin];
  // `width` is measured from the centre to the side: 62 gives a face from x = 138 to 262.
  const [width, jaw] = face;
  const isVeiled = cover === 'draped' || cover === 'pashmina' || cover === 'sporty';
  // Veils have a fixed opening, so a wider face would stick out at the sides. Narrower faces keep
  // their own width.
  const half = isVeiled ? Math.min(width, 57) : width;
  // Four curve ends describe the face: left temple, chin at y = 252, right temple and back over
  // the skull, whose top is at about y = 105. `jaw` moves the control points near the chin, so a
  // smaller value makes the chin more pointed. The default gives a control point at 200 - 62 ×
  // 0.62 ≈ 161.6.
  const outline =
    `M${200 - half} 162C${200 - half} 208 ${200 - half * jaw} 252 200 252C${200 + half * jaw} 252 ${200 + half} 208 ${200 + half} 162` +
    `C${200 + half} 86 ${200 - half} 86 ${200 - half} 162Z`;
  const dress = darker(color);
  // Stays undefined without a cover, hence the optional access to its parts below.
  const headwear = cover && covers[cover](coverColor, darker(coverColor, 0.8));
  // True for hats. They need the hair cut off at their lower edge, or it would show through above
  // them.
  const hidesTop = cover && !isVeiled;
  const [hairBack, hairFront] = isVeiled ? ['', ''] : hairs[hair](hairColor, lighter(hairColor, 0.2));
  // Creates the parts of the items once; the markup below then collects them layer by layer. That
  // way several items can interleave, with one behind the body and another in front of it.
  const things = gear.map((name) => gears[name](gearColor, tone, shade));
  const mouthColor = lips ?? (skin > 3 ? '#8c3b3b' : '#b8504c');
  // Scales horizontally around x = 200 by moving the centre to 0 and back. The hair is drawn for a
  // half width of 62. For a half width of 68 the factor is 1.097, and a point at x = 135 moves to
  // about 128.7. Hats and glasses are not stretched.
  const stretch = `transform="translate(200 0) scale(${(half / 62).toFixed(3)} 1) translate(-200 0)"`;
  // The order matters here. The ears come first so that the face covers their inner halves. The
  // shadow at the side and the cheeks are clipped to the face. The beard precedes the mouth, the
  // glasses follow the eyes, and the hair falls over them all. With a hat, the clip sits on the
  // outer group, so the stretching of the hair doesn't move its edge at y = 112.
  const head =
    (isVeiled
      ? ''
      : `<g fill="${tone}"><ellipse cx="${200 - half - 2}" cy="180" rx="11" ry="16"/><ellipse cx="${200 + half + 2}" cy="180" rx="11" ry="16"/></g>` +
        stroke(`M${200 - half - 4} 174q-5 6 1 13M${200 + half + 4} 174q5 6 -1 13`, shade, 3.5)) +
    `<path d="${outline}" fill="${tone}"/>` +
    `<g clip-path="url(#${id}h)"><path d="M${200 + half + 8} 90V270H196C236 250 ${200 + half - 14} 210 ${200 + half - 16} 150Z" fill="${shade}" opacity=".55"/>` +
    `<ellipse cx="163" cy="202" rx="13" ry="9" fill="#ef5a5a" opacity="${skin > 3 ? 0.2 : 0.26}"/><ellipse cx="237" cy="202" rx="13" ry="9" fill="#ef5a5a" opacity="${skin > 3 ? 0.2 : 0.26}"/>` +
    (isVeiled
      ? `<path d="M130 150C140 96 260 96 270 150L270 80H130Z" fill="${darker(coverColor, 0.62)}" transform="translate(0 -20)"/>`
      : '') +
    '</g>' +
    beards[beard](hairColor) +
    (aged ? stroke('M152 190q-5 4 -6 9M248 190q5 4 6 9M172 210q-5 6 -5 13M228 210q5 6 5 13M180 130q20 -5 40 0', shade, 3) : '') +
    eyeShapes[eyes](174) +
    eyeShapes[eyes](226) +
    browShapes[brows](isVeiled ? '#3a2a28' : darker(hairColor, 0.9)) +
    stroke(noseShapes[nose], shade, 4.5) +
    mouthShapes[mouth](mouthColor) +
    glassesShapes[glasses] +
    (hidesTop ? `<g clip-path="url(#${id}c)"><g ${stretch}>${hairFront}</g></g>` : `<g ${stretch}>${hairFront}</g>`) +
    (earrings && !isVeiled
      ? `<g fill="${earrings}"><circle cx="${200 - half - 4}" cy="204" r="6"/><circle cx="${200 + half + 4}" cy="204" r="6"/></g>`
      : '');

  // Joins the layers from back to front: items on the back, hair behind the head, body with
  // pattern and neck, clothes, straps, chest part of the veil, head, and items in front. The group
  // of the body is moved up by 14 units, which includes the straps but not the chest part or the
  // front items. Both groups that turn use the same angle and centre, so the hair behind the head
  // stays aligned with the face. High hair is left out behind hats. A missing part becomes an
  // empty string, as undefined would otherwise be printed as text.
  return (
    `<defs><clipPath id="${id}h"><path d="${outline}"/></clipPath><clipPath id="${id}b"><path d="${body}"/></clipPath>` +
    `<clipPath id="${id}c"><rect x="100" y="112" width="200" height="200"/></clipPath>` +
    `<pattern id="${id}p" width="24" height="24" patternUnits="userSpaceOnUse" patternTransform="scale(1.3)">${patternTile(pattern, lighter(color, 0.5))}</pattern></defs>` +
    things.map((thing) => thing.back ?? '').join('') +
    `<g transform="rotate(${tilt} 200 280)">${hidesTop && (hair === 'afro' || hair === 'topBun' || hair === 'manBun') ? '' : `<g ${stretch}>${hairBack}</g>`}${headwear?.back ?? ''}</g>` +
    `<g transform="translate(0 -14)"><path d="${body}" fill="${color}"/>` +
    `<g clip-path="url(#${id}b)"><rect y="290" width="400" height="130" fill="url(#${id}p)"/><path d="M300 290C290 340 270 390 262 420H400V290Z" fill="${ink}" opacity=".1"/></g>` +
    `<path d="M170 222V300C176 326 224 326 230 300V222Z" fill="${tone}"/><path d="M170 246C186 268 216 270 230 250V268C214 288 184 284 170 264Z" fill="${shade}"/>` +
    `<g clip-path="url(#${id}b)"><path d="M158 296C170 328 230 328 242 296L236 280H164Z" fill="${tone}"/>${wears[wear](color, dress, inner)}</g>` +
    (wear === 'turtleneck' || wear === 'surjan' || wear === 'hoodie' ? wears[wear](color, dress, inner) : '') +
    things.map((thing) => thing.strap ?? '').join('') +
    '</g>' +
    (headwear?.chest ?? '') +
    `<g transform="rotate(${tilt} 200 280)">${head}${headwear?.front ?? ''}${things.map((thing) => thing.head ?? '').join('')}</g>` +
    things.map((thing) => thing.front ?? '').join('')
  );
};
