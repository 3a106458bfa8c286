/*
 * Builds the list of pictures that a renderer can turn into PNG files, with the drawing of each
 * one given as a function that returns SVG markup. Small helpers return fragments of markup around
 * a local origin, and the scenes join these fragments with `+`. Later fragments are painted over
 * earlier ones, so the order in a sum decides what covers what. The fragments share gradients and
 * clip paths by id, so a definition has to be in the same picture as the shapes that refer to it.
 * The last statement turns the table of scenes into the exported list, without drawing anything
 * yet.
 */
import { amp } from './amp';
import { backdrop, sparks } from './backdrops';
import { mark } from './mark';
import {
  apricot,
  blush,
  brand,
  cream,
  ice,
  ink,
  lilac,
  mint,
  mist,
  orange,
  pink,
  plum,
  sky,
  slate,
  sun,
  teal,
  violet,
} from './palette';
import { person, type Look } from './people';
import type { Picture } from './renderer';
import { at, confetti, note, patch, quaver, record } from './shapes';

/**
 * This value serves the places where a colour is passed as an argument or put into a template,
 * such as `sparks(white, …)`, `mark(white)` or the paper of `letter`. Many markup strings below
 * contain `#fff` directly, for example the text in `bubbleText` and the disc in `playButton`. So a
 * different value here would change the envelope and the white logo, but not those parts. To give
 * all the pictures another white, change both forms together.
 */
const white = '#fff';

/** The people that appear in the pictures below. */
const cast = {
  singer: {
    skin: 2,
    hair: 'waves',
    wear: 'jacket',
    color: pink,
    mouth: 'sing',
    eyes: 'closed',
    gear: ['mic'],
    earrings: sun,
  },
  guitarist: {
    skin: 3,
    hair: 'curls',
    wear: 'shirt',
    color: teal,
    pattern: 'parang',
    mouth: 'grin',
    gear: ['guitar'],
    gearColor: '#d9772b',
  },
  drummer: {
    skin: 1,
    cover: 'pashmina',
    coverColor: plum,
    wear: 'tee',
    color: sun,
    eyes: 'smiling',
    mouth: 'laugh',
    gear: ['sticks'],
  },
  producer: {
    skin: 4,
    hair: 'afro',
    wear: 'hoodie',
    color: violet,
    glasses: 'round',
    mouth: 'smile',
    gear: ['headphones'],
    gearColor: orange,
  },
  sax: {
    skin: 3,
    cover: 'fedora',
    coverColor: ink,
    hair: 'crop',
    wear: 'blazer',
    color: '#2f6fd0',
    eyes: 'closed',
    mouth: 'soft',
  },
  violinist: {
    skin: 1,
    hair: 'topBun',
    wear: 'turtleneck',
    color: '#e0455a',
    eyes: 'closed',
    mouth: 'soft',
    gear: ['violin'],
    gearColor: '#b5602a',
  },
  listener: {
    skin: 2,
    cover: 'draped',
    coverColor: '#f08a5d',
    wear: 'tee',
    color: cream,
    eyes: 'closed',
    mouth: 'smile',
    gear: ['headphones'],
    gearColor: pink,
  },
  rocker: {
    skin: 2,
    hair: 'rocker',
    wear: 'jacket',
    color: ink,
    inner: pink,
    beard: 'goatee',
    mouth: 'grin',
    gear: ['guitarBack'],
    gearColor: pink,
  },
  teacher: {
    skin: 3,
    hair: 'sidePart',
    hairColor: '#8a8f99',
    wear: 'shirt',
    color: '#a8572b',
    pattern: 'kawung',
    glasses: 'square',
    beard: 'moustache',
    aged: true,
    eyes: 'smiling',
  },
} satisfies Record<string, Look>;

/** Draws the upper part of a person from `cast`. The body is cut off, so hide its lower edge behind an object. */
const who = (look: Look, x: number, y: number, scale: number) =>
  `<svg x="${x - 80 * scale}" y="${y - 60 * scale}" width="${560 * scale}" height="${460 * scale}" viewBox="-80 -60 560 460">${person(look)}</svg>`;
/**
 * The shadow on the ground is an ellipse around (x, y). `width` goes into `rx`, so it is half of
 * the visible width, and the height follows from it with the factor 0.09. For example, `floor(170,
 * 286, 96)` reaches from x = 74 to x = 266 and is about 17 units high, because `ry` is 8.64. Put
 * it before the figure in the sum, as the scenes do, or the shadow lies over the feet. The low
 * opacity lets the patch of colour behind it show through, so the same `ink` works on every
 * ground.
 */
const floor = (x: number, y: number, width: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${width}" ry="${width * 0.09}" fill="${ink}" opacity=".12"/>`;
/**
 * These definitions belong in front of any drawing that fills with `url(#b)` or `url(#flat)`,
 * including each scene with a `shieldMark`. Without them, such a fill refers to an id that does
 * not exist in the picture, and the shape loses its gradient. Both gradients come together, so
 * `congratulation` also carries `flat`, although it fills with `b`, and `bgConnect` also carries
 * `b`. The string is built once when the module loads and is then shared by the scenes, so a
 * change here affects all of them. Do not use these two ids for anything else within a picture.
 */
const brandDefs = `<defs>${brand('b', 1, 1)}${brand('flat')}</defs>`;

/**
 * The origin is the centre of the glass, not the middle of the whole object, because the handle
 * goes down to (62, 62). With `magnifier(270, 108, 0.95)`, the glass is centred on (270, 108) and
 * the handle ends near (329, 167), so leave space at the lower right. The handle comes first, so
 * that the orange ring covers the place where it starts. The ring is 11 units thick around a
 * radius of 36 and thus covers the radii from 30.5 to 41.5. The fill of the glass is half
 * transparent, so objects behind it stay visible.
 */
const magnifier = (x: number, y: number, scale = 1) =>
  at(
    x,
    y,
    `<path d="M26 26L62 62" stroke="${ink}" stroke-width="14" stroke-linecap="round"/><circle r="36" fill="${white}" fill-opacity=".5" stroke="${orange}" stroke-width="11"/><path d="M-19 -8A22 22 0 0 1 0 -22" fill="none" stroke="${white}" stroke-width="7" stroke-linecap="round"/>`,
    scale,
  );
/**
 * The bubble has a fixed size: 80 units wide, from y = -28 to y = 24, with a tail that ends at
 * (-14, 38). It does not grow with `text`, so at a font size of 36 there is space for one or two
 * characters, such as the question marks in `areYouSure`. The characters go into the markup as
 * they are, so a sign like `&` has to be written as an entity. The scale is fixed at 1 because
 * `at` takes it before the turn. The text is part of the turned content and leans together with
 * its bubble.
 */
const bubbleText = (x: number, y: number, text: string, fill: string, turn = 0) =>
  at(
    x,
    y,
    `<path d="M-26 -28H26a14 14 0 0 1 14 14V10a14 14 0 0 1 -14 14H0L-14 38V24H-26A14 14 0 0 1 -40 10V-14A14 14 0 0 1 -26 -28Z" fill="${fill}"/><text y="11" text-anchor="middle" font-family="Jakarta" font-weight="800" font-size="36" fill="#fff">${text}</text>`,
    1,
    turn,
  );
/**
 * The outline is 120 × 64 units, with a half circle of radius 12 cut into the left and right
 * edges. The last flag of both arcs is 0, which bends them inwards; with 1, they would stick out
 * as bumps. Note the order of the last two parameters: here `turn` comes before `scale`, but `at`
 * and `frame` take the scale first. So `ticket(62, 92, pink, -16, 0.62)` means a turn of -16 and a
 * scale of 0.62. Both values are numbers, so the type checker does not notice when they are
 * exchanged.
 */
const ticket = (x: number, y: number, fill: string, turn: number, scale = 1) =>
  at(
    x,
    y,
    `<path d="M-60 -32H60V-12a12 12 0 0 0 0 24V32H-60V12a12 12 0 0 0 0 -24Z" fill="${fill}"/><path d="M24 -26V26" stroke="#fff" stroke-width="4" stroke-dasharray="6 7"/>${at(-18, 1, `<path d="M0 -20l6 13l14 2l-10 10l2.5 14L0 12l-12.5 7L-10 5l-10 -10l14 -2z" fill="#fff"/>`, 0.9)}`,
    scale,
    turn,
  );
/**
 * The envelope has three layers: the paper, the fold lines of the flap and then the border. The
 * border repeats the rectangle of the paper and comes last, so that it covers the ends of the fold
 * lines at the left and right edges. Change both rectangles together. They reach from y = -46 to y
 * = 50, so the middle is 2 units below the origin. In `emailVerification`, a scale of 0.9 at (150,
 * 226) gives a letter from about (87, 185) to (213, 271), and the round tick at (212, 186) sits on
 * its upper right corner.
 */
const letter = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    `<rect x="-70" y="-46" width="140" height="96" rx="14" fill="${white}"/><path d="M-70 -34L0 14L70 -34" fill="none" stroke="${blush}" stroke-width="9" stroke-linejoin="round"/><rect x="-70" y="-46" width="140" height="96" rx="14" fill="none" stroke="${apricot}" stroke-width="5"/>`,
    scale,
  );
/**
 * The raised part on top reaches 6 units into the body, and both have the same colour, so no gap
 * shows between them. The circles of the lens have no `cx`, which means 0 in SVG, and they go from
 * large to small because a later one covers an earlier one. With the numbers from `pictureBanner`,
 * (206, 140) at 0.62, the camera takes the space from about x = 177 to x = 235 and from y = 115 to
 * y = 161. It comes last there and overlaps the first frame, while the lower left corner stays
 * free for the title.
 */
const camera = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    `<rect x="-46" y="-28" width="92" height="62" rx="14" fill="${ink}"/><rect x="-18" y="-40" width="36" height="18" rx="6" fill="${ink}"/><circle cy="3" r="21" fill="${sky}"/><circle cy="3" r="12" fill="${ink}"/><circle cx="-5" cy="-3" r="4" fill="#fff"/><circle cx="33" cy="-16" r="5" fill="${sun}"/>`,
    scale,
  );
/**
 * The picture is 102 × 82 units and lies 9 units inside a white card of 120 × 100. The path of the
 * hills starts and ends at x = -51 and x = 51 with its base at y = 41, which are the edges of the
 * inner rectangle. So if you resize that rectangle, change the path too, or the hills leave a gap
 * or run over the card. The sun is painted before the hills and keeps its colour; the caller
 * chooses the ground and the hills. In `pictureBanner`, the second frame is painted over the right
 * side of the first one.
 */
const frame = (x: number, y: number, scale: number, turn: number, ground: string, figure: string) =>
  at(
    x,
    y,
    `<rect x="-60" y="-50" width="120" height="100" rx="10" fill="#fff"/><rect x="-51" y="-41" width="102" height="82" rx="5" fill="${ground}"/><circle cx="-18" cy="-10" r="13" fill="${sun}"/><path d="M-51 41V22L-20 2L8 24L26 10L51 30V41Z" fill="${figure}"/>`,
    scale,
    turn,
  );
/**
 * The triangle reaches from x = -12 to x = 22, which looks too far to the right, but its centre of
 * gravity is at (-12 - 12 + 22) / 3, or about -0.7. This makes it look centred in the disc, so do
 * not move it to the middle of its width. The stroke has the same colour as the fill and serves to
 * round the corners, and it adds 3 units on each side. The disc has a radius of 40 before scaling:
 * 0.72 gives 28.8 units in a tile of 100, and 0.46 gives 18.4 in `bgTabLearnVideo`.
 */
const playButton = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    `<circle r="40" fill="#fff"/><path d="M-12 -19V19L22 0Z" fill="${pink}" stroke="${pink}" stroke-width="6" stroke-linejoin="round"/>`,
    scale,
  );
/** Draws a stage in front of the people. In some pictures, the app shows a title over this stage. */
const stage = (width: number, y: number, color: string) =>
  `<path d="M0 ${y}H${width}V${y + 400}H0Z" fill="${color}"/><path d="M0 ${y}H${width}V${y + 8}H0Z" fill="#fff" opacity=".2"/>`;
/**
 * Each beam is a triangle that starts 10 units above the picture, so its tip is out of view. The
 * base is 0.72 × `height` wide and moves 30 units to the right with each index, so the order of
 * `places` changes how the beams lean. For `spotlights(255, [70, 260])`, the first base goes from
 * -37.1 to 146.5 and the second from 182.9 to 366.5. The opacity is set on the group, so two beams
 * that cross do not become brighter there. The banners put the beams first in their content,
 * behind people, amplifiers and stage.
 */
const spotlights = (height: number, places: number[]) =>
  `<g fill="#fff" opacity=".1">${places.map((x, i) => `<path d="M${x} -10L${x - height * 0.42 + i * 30} ${height}H${x + height * 0.3 + i * 30}Z"/>`).join('')}</g>`;
/**
 * The middle layer is filled with `url(#b)`, so a scene that calls this also needs `brandDefs`.
 * The pale layer on the left half uses the same curve as the left side of the gradient shield;
 * change both paths together, or the light area no longer follows the edge. In
 * `maestroShieldSuccessPayment02`, the scale of 0.95 keeps the shield within about 113 units of
 * its origin. The rays around it start at 118, and 12 of them at steps of 30 degrees fill the
 * circle, so a larger scale would soon cover their inner ends.
 */
const shieldMark = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    `<path d="M0 -110L92 -76V4C92 62 52 98 0 118C-52 98 -92 62 -92 4V-76Z" fill="#ffd0bd"/><path d="M0 -94L78 -65V3C78 52 44 84 0 101C-44 84 -78 52 -78 3V-65Z" fill="url(#b)"/><path d="M0 -94V101C-44 84 -78 52 -78 3V-65Z" fill="#fff" opacity=".15"/>${at(-46, -50, mark(white), 0.92)}`,
    scale,
  );
/**
 * The lid overlaps the box by 12 units, and the thin dark line gives it a shadow on the box. The
 * bow reaches up to about y = -83, while the box ends at y = 40, so the origin is well below the
 * middle of the drawing. That is why `luckyBoxActive` puts the gift at y = 72 in a circle around y
 * = 60: at a scale of 0.68 it then reaches from about y = 16 to y = 99. `luckyBoxInactive` uses
 * the same position and scale with other colours, so keep the two calls equal in these numbers.
 */
const gift = (x: number, y: number, scale: number, color: string, ribbon: string) =>
  at(
    x,
    y,
    `<rect x="-52" y="-40" width="104" height="80" rx="8" fill="${color}"/><rect x="-60" y="-58" width="120" height="30" rx="8" fill="${color}"/><path d="M-60 -34H60" stroke="#000" stroke-opacity=".12" stroke-width="8"/><rect x="-11" y="-58" width="22" height="98" fill="${ribbon}"/><path d="M0 -60C-40 -100 -58 -58 0 -60C40 -100 58 -58 0 -60Z" fill="none" stroke="${ribbon}" stroke-width="12" stroke-linejoin="round"/>`,
    scale,
  );

/**
 * The light disc is smaller than the dark one and 3 units higher, so a dark edge of 5 units
 * remains at the bottom and makes the coin look thick. In `pointsWon`, the two small coins are 67
 * units to the left and right of the large one at x = 185, the middle of the picture. The large
 * one has a radius of 57 there and comes last, so it covers parts of both. The coins in
 * `bgGamificationButton` are plain circles written in that scene, so changes made here do not
 * reach them.
 */
const coin = (x: number, y: number, scale: number) =>
  at(
    x,
    y,
    `<circle r="30" fill="#f2a516"/><circle cy="-3" r="28" fill="${sun}"/><circle cy="-3" r="20" fill="#f2a516"/>${at(-7, 10, quaver(white), 0.6)}`,
    scale,
  );

/** Draws the amplifier with a face (`amp`) on a patch of colour, with a shadow and other objects. Size: 340 × 300 units. */
const ampScene = (ground: string, look: Parameters<typeof amp>[0], around: string, behind = '') =>
  at(170, 164, patch(ground), 1.56) + behind + floor(170, 286, 96) + at(52, 34, amp(look)) + around;

/** Makes an `ampScene` fit into a square of 300 × 300 units. */
const inSquare = (content: string) => at(7, 20, content, 0.84);
/** Draws the front edge of a stage. The people stand behind it. */
const podium = (x: number, y: number, width: number, color = ink) =>
  `<rect x="${x}" y="${y}" width="${width}" height="14" rx="7" fill="${color}"/><rect x="${x + 10}" y="${y + 3}" width="${width - 20}" height="3" rx="1.5" fill="#fff" opacity=".18"/>`;

/**
 * The backdrop comes first and `content` is painted over it. `width` and `height` must repeat the
 * first two numbers of the scene, because nothing passes them on from there. The order of the
 * arguments differs from `backdrop`, which takes the kind first, and both colours are strings, so
 * the type checker does not notice when they are exchanged. The type of `kind` is taken from
 * `backdrop` and follows it without a change here. `content` is added as it is and may reach past
 * the edges: `stage(320, 89, …)` goes down to y = 489 in a banner that is 130 high.
 */
const banner = (
  width: number,
  height: number,
  ground: string,
  figure: string,
  kind: Parameters<typeof backdrop>[0],
  content: string,
) => backdrop(kind, width, height, ground, figure) + content;

/**
 * The origin is at the upper left, not in the middle as in most helpers above. `color` is for the
 * letters and `fill` is for the mark in front of them. A scene that passes `url(#m)` as the fill
 * must also contain `barGradient`; the white logo passes a plain colour and does without it. The
 * letters are real text, so their width depends on the font that the renderer finds under this
 * name. In `vlHorizontalPrimaryBrandmark`, the scale of 0.39 turns the font size of 27 into about
 * 10.5 units and puts the baseline near y = 10.2.
 */
const wordmark = (color: string, fill: string) =>
  `${at(0, 1, mark(fill), 0.28)}<text x="35" y="23.5" font-family="Jakarta" font-weight="800" font-size="27" letter-spacing="-.6" fill="${color}">velumo</text>`;
/**
 * With `userSpaceOnUse`, the colours run from x = 0 to x = 100 in the coordinates of the shape
 * that uses them, and not from edge to edge of each single shape. So shapes in the same
 * coordinates share one run from pink to orange, and beyond x = 100 the colour stays orange. The
 * run shrinks together with the mark: at the scale of 0.33 in `VLSimple`, it is 33 units wide in a
 * picture of 40. The three logos that fill with `url(#m)` put this string in front of their
 * drawing.
 */
const barGradient = `<defs><linearGradient id="m" gradientUnits="userSpaceOnUse" x2="100"><stop stop-color="${pink}"/><stop offset="1" stop-color="${orange}"/></linearGradient></defs>`;

/**
 * The first two numbers give the size in drawing units, which are also the units of the
 * coordinates that `draw` uses, with the origin at the upper left. The third number goes to the
 * renderer unchanged. All three are plain numbers and the names in the tuple are just labels, so a
 * wrong order passes the type check. `draw` is a function, so the markup is built when somebody
 * calls it and not when the table is created. It returns the shapes alone, without an outer `svg`
 * element around them.
 */
type Scene = [width: number, height: number, pixels: number, draw: () => string];

/**
 * Each key becomes the name of an image file, so keep its spelling and case unless the users of
 * that file change too. People need something in front of their lower edge: in `joinedEmptyState`,
 * `who(cast.guitarist, 44, 66, 0.4)` ends at y = 66 - 24 + 184 = 226, and the podium covers y =
 * 218 to 232. A spread such as `{ ...cast.rocker, gear: [] }` makes a copy, so `cast` keeps its
 * values for other scenes. Several scenes use the clip path id `r`; this works because each
 * picture defines it once for itself.
 */
const scenes: Record<string, Scene> = {
  // Logos
  velumoLogo: [140, 35, 560, () => barGradient + at(3, 3, wordmark(ink, 'url(#m)'))],
  velumoLogoWhite: [140, 35, 560, () => at(3, 3, wordmark(white, white))],
  vlHorizontalPrimaryBrandmark: [62, 13, 620, () => barGradient + at(5, 1, wordmark(ink, 'url(#m)'), 0.39)],
  VLSimple: [40, 40, 160, () => barGradient + at(4, 3.5, mark('url(#m)'), 0.33)],
  homeStartup: [
    40,
    27,
    400,
    () =>
      at(14.5, 1, mark(white), 0.11) +
      `<text x="20" y="19" text-anchor="middle" font-family="Jakarta" font-weight="800" font-size="9.5" fill="#fff">1000</text><text x="20" y="24.5" text-anchor="middle" font-family="Jakarta" font-weight="700" font-size="4.8" letter-spacing=".7" fill="#fff">ZIDAROZ</text>`,
  ],

  // Pictures for dialogs, and for screens and lists without content
  ill1: [
    340,
    279,
    760,
    () =>
      at(
        0,
        -12,
        ampScene(
          '#ffeadf',
          {
            eyes: 'asleep',
            mouth: 'smile',
            left: [
              [4, 190],
              [16, 222],
            ],
            right: [
              [236, 190],
              [224, 222],
            ],
          },
          at(
            244,
            82,
            `<g fill="${slate}" font-family="Jakarta" font-weight="800"><text font-size="34">Z</text><text x="26" y="-22" font-size="24">z</text><text x="44" y="-38" font-size="17">z</text></g>`,
          ) +
            at(38, 120, quaver(apricot), 0.9, -16) +
            sparks(orange, [
              [300, 196, 9],
              [66, 60, 7],
            ]),
        ),
      ),
  ],
  areYouSure: [
    300,
    148,
    640,
    () =>
      at(150, 74, patch('#ffeadf'), 0.74) +
      floor(150, 135, 54) +
      at(
        95,
        16,
        amp({
          eyes: 'side',
          mouth: 'oh',
          left: [
            [0, 130],
            [12, 92],
          ],
          right: [
            [240, 190],
            [226, 216],
          ],
        }),
        0.46,
      ) +
      bubbleText(236, 52, '?', pink, 8) +
      bubbleText(62, 44, '?', sun, -10),
  ],
  notPremiumUser: [
    300,
    300,
    640,
    () =>
      inSquare(
        ampScene(
          lilac,
          {
            eyes: 'sad',
            mouth: 'flat',
            left: [
              [10, 196],
              [64, 206],
            ],
            right: [
              [230, 196],
              [176, 206],
            ],
          },
          at(
            170,
            238,
            `<path d="M-22 -18V-34a22 22 0 0 1 44 0V-18" fill="none" stroke="${ink}" stroke-width="10"/><rect x="-34" y="-20" width="68" height="54" rx="13" fill="${sun}"/><circle cy="3" r="7" fill="${ink}"/><path d="M0 4V18" stroke="${ink}" stroke-width="6" stroke-linecap="round"/>`,
          ),
        ),
      ),
  ],
  emptyMagnifier: [
    300,
    300,
    640,
    () =>
      inSquare(
        ampScene(
          ice,
          {
            eyes: 'side',
            mouth: 'oh',
            right: [
              [250, 170],
              [226, 118],
            ],
            left: [
              [6, 200],
              [14, 226],
            ],
          },
          magnifier(270, 108, 0.95) +
            at(52, 90, quaver(sky), 0.9, -14) +
            sparks(sky, [
              [84, 46, 8],
              [306, 216, 8],
            ]),
        ),
      ),
  ],
  emptyBell: [
    300,
    300,
    640,
    () =>
      inSquare(
        ampScene(
          '#fff3d1',
          {
            eyes: 'happy',
            mouth: 'smile',
            right: [
              [252, 150],
              [232, 92],
            ],
            left: [
              [6, 200],
              [14, 226],
            ],
          },
          at(
            282,
            92,
            `<path d="M0 -46C30 -46 32 -20 34 0Q36 12 44 18H-44Q-36 12 -34 0C-32 -20 -30 -46 0 -46Z" fill="${sun}"/><path d="M-10 24Q0 36 10 24" fill="none" stroke="${orange}" stroke-width="8" stroke-linecap="round"/><circle cy="-50" r="7" fill="${orange}"/>`,
            1,
            14,
          ) +
            sparks(orange, [
              [60, 70, 9],
              [320, 180, 7],
            ]),
        ),
      ),
  ],
  emptyActivity: [
    300,
    300,
    640,
    () =>
      inSquare(
        ampScene(
          mint,
          {
            eyes: 'open',
            mouth: 'smile',
            left: [
              [-6, 150],
              [10, 96],
            ],
            right: [
              [246, 150],
              [230, 96],
            ],
          },
          ticket(62, 92, pink, -16, 0.62) + ticket(282, 92, teal, 14, 0.62) + sparks(teal, [[170, 20, 9]]),
        ),
      ),
  ],
  emptyVoucher: [
    300,
    300,
    640,
    () =>
      inSquare(
        ampScene(
          blush,
          {
            eyes: 'wink',
            mouth: 'smile',
            left: [
              [10, 206],
              [74, 210],
            ],
            right: [
              [230, 206],
              [166, 210],
            ],
          },
          ticket(170, 236, orange, -5, 0.92) +
            sparks(pink, [
              [56, 80, 9],
              [296, 100, 11],
            ]),
        ),
      ),
  ],
  voucherDoesntExists: [
    300,
    300,
    320,
    () =>
      ticket(136, 128, slate, -12, 1.5) +
      at(
        196,
        206,
        `<circle r="54" fill="#fff"/><circle r="44" fill="${pink}"/><path d="M-16 -16L16 16M16 -16L-16 16" stroke="#fff" stroke-width="11" stroke-linecap="round"/>`,
      ),
  ],
  voucherExists: [
    300,
    300,
    320,
    () =>
      ticket(136, 128, orange, -12, 1.5) +
      at(
        196,
        206,
        `<circle r="54" fill="#fff"/><circle r="44" fill="${teal}"/><path d="M-20 2L-5 17L21 -13" stroke="#fff" stroke-width="11" stroke-linecap="round" stroke-linejoin="round" fill="none"/>`,
      ),
  ],
  joinedEmptyState: [
    360,
    240,
    900,
    () =>
      at(180, 130, patch(lilac), 1.28) +
      who(cast.guitarist, 44, 66, 0.4) +
      who(cast.drummer, 156, 66, 0.4) +
      podium(36, 218, 288) +
      at(
        102,
        78,
        `<path d="M0 0q36 -44 72 0" fill="none" stroke="${plum}" stroke-width="5" stroke-dasharray="2 11" stroke-linecap="round"/>`,
        1,
      ) +
      at(52, 52, note(pink), 0.7, -10) +
      at(296, 60, quaver(orange), 0.8, 12),
  ],
  empty_experience: [
    300,
    300,
    640,
    () =>
      inSquare(
        ampScene(
          ice,
          {
            eyes: 'open',
            mouth: 'flat',
            left: [
              [10, 206],
              [76, 214],
            ],
            right: [
              [230, 206],
              [164, 214],
            ],
          },
          at(
            170,
            232,
            `<path d="M-62 -22H-18L-6 -36H62V40H-62Z" fill="${sky}" stroke="${sky}" stroke-width="10" stroke-linejoin="round"/><path d="M-62 -8H62V40H-62Z" fill="#6aa8f5" stroke="#6aa8f5" stroke-width="10" stroke-linejoin="round"/>`,
          ),
        ),
      ),
  ],
  emptyGiftBox: [
    282,
    300,
    640,
    () =>
      at(141, 160, patch(blush), 1.28) +
      floor(141, 272, 92) +
      at(
        141,
        210,
        `<path d="M-78 -34H78V54H-78Z" fill="${pink}"/><path d="M-78 -34L-116 -64L-40 -82L0 -34Z" fill="#c4004d"/><path d="M78 -34L116 -64L40 -82L0 -34Z" fill="#c4004d"/><path d="M-78 -34H78V-20H-78Z" fill="#000" opacity=".15"/><rect x="-12" y="-34" width="24" height="88" fill="${sun}"/>`,
      ) +
      at(84, 96, quaver(orange), 0.9, -14) +
      sparks(orange, [
        [190, 92, 12],
        [142, 60, 8],
        [226, 128, 7],
      ]),
  ],
  noPosts: [
    300,
    300,
    640,
    () =>
      inSquare(
        ampScene(
          mint,
          {
            eyes: 'happy',
            mouth: 'smile',
            right: [
              [246, 160],
              [236, 110],
            ],
            left: [
              [6, 200],
              [14, 226],
            ],
          },
          at(
            288,
            82,
            `<path d="M-38 -30H38a12 12 0 0 1 12 12V14a12 12 0 0 1 -12 12H4L-14 44V26H-38A12 12 0 0 1 -50 14V-18A12 12 0 0 1 -38 -30Z" fill="${teal}"/><path d="M-28 -10H28M-28 6H6" stroke="#fff" stroke-width="7" stroke-linecap="round"/>`,
            0.86,
            6,
          ),
        ),
      ),
  ],

  // Pictures for premium offers, and for the result of an action, such as a booking
  hurray: [
    360,
    202,
    1000,
    () =>
      at(180, 116, patch('#ffeadf'), 1.06) +
      confetti(360, 150, 34, 11) +
      who(cast.singer, 2, 56, 0.32) +
      who(cast.producer, 232, 56, 0.32) +
      at(
        108,
        44,
        amp({
          eyes: 'happy',
          mouth: 'laugh',
          // Keep the amplifier's raised arms between the heads of the singer and the producer.
          left: [
            [2, 84],
            [10, 16],
          ],
          right: [
            [238, 84],
            [230, 16],
          ],
          legs: false,
        }),
        0.6,
      ) +
      podium(4, 184, 352),
  ],
  emailVerification: [
    300,
    300,
    640,
    () =>
      at(150, 156, patch('#ffeadf'), 1.4) +
      floor(150, 272, 92) +
      at(
        64,
        52,
        amp({
          eyes: 'happy',
          mouth: 'smile',
          left: [
            [0, 196],
            [58, 216],
          ],
          right: [
            [240, 196],
            [182, 216],
          ],
        }),
        0.82,
      ) +
      letter(150, 226, 0.9) +
      at(
        212,
        186,
        `<circle r="22" fill="#fff"/><circle r="18" fill="${teal}"/><path d="M-8 0L-2 7L9 -6" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`,
      ),
  ],
  congratulation: [
    300,
    300,
    640,
    () =>
      brandDefs +
      confetti(300, 300, 26, 5) +
      `<circle cx="150" cy="150" r="104" fill="#fff"/><circle cx="150" cy="150" r="98" fill="${blush}"/><circle cx="150" cy="150" r="78" fill="url(#b)"/><path d="M112 152L140 180L190 122" fill="none" stroke="#fff" stroke-width="19" stroke-linecap="round" stroke-linejoin="round"/>`,
  ],
  freeTrialIllustration: [
    300,
    220,
    760,
    () =>
      brandDefs +
      at(150, 118, patch(blush), 1.1) +
      who(cast.singer, 70, 20, 0.46) +
      podium(48, 198, 204) +
      at(
        240,
        70,
        `<circle r="37" fill="#fff"/><circle r="32" fill="url(#b)"/><text y="2" text-anchor="middle" font-family="Jakarta" font-weight="800" font-size="27" fill="#fff">14</text><text y="17" text-anchor="middle" font-family="Jakarta" font-weight="700" font-size="12" fill="#fff">hari</text>`,
        1,
        8,
      ) +
      at(60, 74, note(plum), 0.8, -12) +
      sparks(sun, [
        [50, 130, 11],
        [258, 140, 9],
      ]),
  ],
  premiumBadges: [
    325,
    300,
    900,
    () =>
      brandDefs +
      at(162, 156, patch(blush), 1.5) +
      who({ ...cast.rocker, gear: [] }, -2, 94, 0.45) +
      who({ ...cast.violinist, gear: [] }, 147, 94, 0.45) +
      podium(14, 270, 297) +
      shieldMark(162, 206, 0.66) +
      sparks(sun, [
        [52, 66, 14],
        [272, 60, 16],
        [162, 30, 10],
      ]) +
      confetti(325, 90, 10, 3),
  ],
  premiumComplete: [
    300,
    295,
    800,
    () =>
      brandDefs +
      at(150, 150, patch(lilac), 1.4) +
      confetti(300, 130, 22, 21) +
      floor(150, 276, 100) +
      at(
        54,
        42,
        amp({
          eyes: 'happy',
          mouth: 'laugh',
          left: [
            [-6, 130],
            [10, 70],
          ],
          right: [
            [246, 130],
            [230, 70],
          ],
        }),
        0.8,
      ) +
      shieldMark(150, 234, 0.42),
  ],
  maestroShieldSuccessPayment02: [
    362,
    300,
    800,
    () =>
      brandDefs +
      at(181, 150, patch('#fff3d1'), 1.5) +
      confetti(362, 290, 30, 9) +
      `<g fill="${sun}" opacity=".5">${Array.from({ length: 12 }, (_, i) => at(181, 152, '<path d="M-9 -118L9 -118L0 -146Z"/>', 1, i * 30)).join('')}</g>` +
      shieldMark(181, 152, 0.95),
  ],
  promoteArtistPreview: [
    300,
    144,
    800,
    () =>
      at(150, 84, patch(lilac), 0.78) +
      confetti(300, 90, 20, 13) +
      who(cast.rocker, 36, 26, 0.27) +
      who(cast.drummer, 158, 26, 0.27) +
      who(cast.singer, 94, 20, 0.285) +
      podium(34, 128, 232),
  ],
  promoteArtist: [
    400,
    200,
    1000,
    () =>
      banner(
        400,
        200,
        plum,
        '#80409f',
        'rays',
        who(cast.singer, 110, 28, 0.47) +
          at(60, 90, note(sun), 1, -12) +
          at(330, 90, quaver(orange), 1.2, 12) +
          sparks(white, [
            [90, 44, 10],
            [320, 40, 12],
            [352, 150, 8],
          ]),
      ),
  ],
  bookingSuccess: [
    300,
    300,
    640,
    () =>
      inSquare(
        ampScene(
          mint,
          {
            eyes: 'happy',
            mouth: 'laugh',
            left: [
              [-6, 130],
              [14, 80],
            ],
            right: [
              [10, 206],
              [120, 214],
            ],
          },
          at(
            170,
            256,
            `<rect x="-54" y="-36" width="108" height="78" rx="12" fill="#fff"/><path d="M-54 -22a14 14 0 0 1 14 -14H40a14 14 0 0 1 14 14V-10H-54Z" fill="${teal}"/><path d="M-20 14L-4 28L24 0" fill="none" stroke="${teal}" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>`,
          ),
        ),
      ),
  ],
  bookingFailed: [
    300,
    300,
    640,
    () =>
      inSquare(
        ampScene(
          mist,
          {
            eyes: 'sad',
            mouth: 'frown',
            left: [
              [6, 200],
              [14, 226],
            ],
            right: [
              [234, 200],
              [226, 226],
            ],
          },
          at(
            170,
            256,
            `<rect x="-54" y="-36" width="108" height="78" rx="12" fill="#fff"/><path d="M-54 -22a14 14 0 0 1 14 -14H40a14 14 0 0 1 14 14V-10H-54Z" fill="${slate}"/><path d="M-14 0L14 28M14 0L-14 28" fill="none" stroke="${pink}" stroke-width="9" stroke-linecap="round"/>`,
          ),
        ),
      ),
  ],
  premiumLimit: [
    182,
    108,
    560,
    () =>
      at(91, 54, patch(blush), 0.56) +
      floor(91, 103, 44) +
      at(
        50,
        10,
        amp({
          eyes: 'asleep',
          mouth: 'flat',
          left: [
            [0, 200],
            [12, 226],
          ],
          right: [
            [240, 200],
            [228, 226],
          ],
        }),
        0.35,
      ) +
      at(
        142,
        34,
        `<circle r="18" fill="${sun}"/><path d="M0 -9V0L7 5" fill="none" stroke="${ink}" stroke-width="4" stroke-linecap="round"/>`,
      ),
  ],

  // Registration
  profile_type_personal: [
    200,
    200,
    240,
    () =>
      `<circle cx="100" cy="100" r="100" fill="${blush}"/><clipPath id="r"><circle cx="100" cy="100" r="100"/></clipPath><g clip-path="url(#r)">${who(cast.guitarist, -6, 22, 0.53)}</g>`,
  ],
  profile_type_group: [
    200,
    200,
    240,
    () =>
      `<circle cx="100" cy="100" r="100" fill="${lilac}"/><clipPath id="r"><circle cx="100" cy="100" r="100"/></clipPath><g clip-path="url(#r)">${who({ ...cast.rocker, gear: [] }, -26, 40, 0.37)}${who({ ...cast.producer, gear: [] }, 80, 40, 0.37)}${who({ ...cast.drummer, gear: [] }, 16, 54, 0.42)}</g>`,
  ],
  music_enthusiast: [
    200,
    200,
    240,
    () =>
      `<circle cx="100" cy="100" r="100" fill="${mint}"/><clipPath id="r"><circle cx="100" cy="100" r="100"/></clipPath><g clip-path="url(#r)">${who(cast.listener, -6, 24, 0.53)}</g>${at(166, 64, quaver(pink), 0.9, 10)}`,
  ],
  welcome: [
    360,
    300,
    1000,
    () =>
      at(180, 156, patch('#ffeadf'), 1.5) +
      `<circle cx="180" cy="132" r="86" fill="${apricot}"/>` +
      // The rocker has no guitar on his back here, because its upper end would stick out of the singer's hair.
      who({ ...cast.rocker, gear: [] }, -4, 82, 0.48) +
      who(cast.producer, 172, 82, 0.48) +
      who(cast.singer, 78, 78, 0.5) +
      podium(8, 270, 344) +
      at(52, 72, note(pink), 1, -12) +
      at(304, 78, quaver(plum), 1.1, 12) +
      sparks(sun, [
        [110, 40, 12],
        [262, 34, 10],
      ]),
  ],

  // Topics, works, listings
  illTopics: [
    360,
    208,
    1000,
    () =>
      `<path d="M0 120Q90 60 180 96T360 84V208H0Z" fill="#ffeadf"/><path d="M0 164Q110 120 220 150T360 140V208H0Z" fill="${blush}"/>` +
      who(cast.guitarist, 6, 60, 0.39) +
      who(cast.singer, 102, 54, 0.4) +
      who(cast.producer, 202, 60, 0.39) +
      at(
        50,
        56,
        `<path d="M-30 -20H30a10 10 0 0 1 10 10V8a10 10 0 0 1 -10 10H4L-10 32V18H-30A10 10 0 0 1 -40 8V-10A10 10 0 0 1 -30 -20Z" fill="${pink}"/>${at(-8, 15, note(white), 0.62)}`,
        0.86,
        -6,
      ) +
      at(
        322,
        46,
        `<path d="M-30 -20H30a10 10 0 0 1 10 10V8a10 10 0 0 1 -10 10H10L-4 32V18H-30A10 10 0 0 1 -40 8V-10A10 10 0 0 1 -30 -20Z" fill="${plum}"/><path d="M-22 -6H22M-22 6H8" stroke="#fff" stroke-width="6" stroke-linecap="round"/>`,
        0.86,
        6,
      ),
  ],
  ex_music: [
    300,
    300,
    640,
    () =>
      at(150, 156, patch(lilac), 1.4) +
      at(98, 148, record(pink), 1.3) +
      who(cast.listener, 106, 96, 0.43) +
      podium(36, 258, 236) +
      at(236, 92, note(plum), 1, 10) +
      sparks(sun, [
        [64, 64, 12],
        [180, 58, 9],
      ]),
  ],
  ex_performace: [
    300,
    300,
    640,
    () =>
      at(150, 150, patch('#ffeadf'), 1.4) +
      `<path d="M64 44L120 250H10Z M236 44L290 250H180Z" fill="${sun}" opacity=".35"/><rect x="38" y="250" width="224" height="24" rx="8" fill="${ink}"/>` +
      who(cast.singer, 60, 84, 0.42) +
      `<rect x="52" y="34" width="26" height="20" rx="5" fill="${ink}"/><rect x="222" y="34" width="26" height="20" rx="5" fill="${ink}"/>` +
      sparks(orange, [[150, 50, 12]]),
  ],
  'explore-page-more-venue': [
    300,
    300,
    640,
    () =>
      `<path d="M40 132L150 60L260 132V272H40Z" fill="${cream}"/><path d="M24 140L150 54L276 140" fill="none" stroke="${orange}" stroke-width="22" stroke-linecap="round" stroke-linejoin="round"/><rect x="112" y="186" width="76" height="86" rx="10" fill="${plum}"/><circle cx="174" cy="230" r="5" fill="${sun}"/><rect x="60" y="158" width="180" height="20" rx="10" fill="${pink}"/>${at(140, 146, note(pink), 0.86)}<g fill="${sun}"><circle cx="74" cy="168" r="4"/><circle cx="104" cy="168" r="4"/><circle cx="134" cy="168" r="4"/><circle cx="164" cy="168" r="4"/><circle cx="194" cy="168" r="4"/><circle cx="224" cy="168" r="4"/></g>`,
  ],
  explorePageAuditionSelect: [
    100,
    100,
    200,
    () => brandDefs + `<rect width="100" height="100" rx="22" fill="url(#b)"/>` + at(36, 72, note(white), 1.15),
  ],
  explorePageAuditionSelectVideo: [
    100,
    100,
    200,
    () => `<rect width="100" height="100" rx="22" fill="${plum}"/>` + playButton(50, 50, 0.72),
  ],
  collaboration: [
    385,
    235,
    1000,
    () =>
      at(192, 124, patch(ice), 1.24) +
      who(cast.violinist, 36, 44, 0.44) +
      who(cast.producer, 172, 44, 0.44) +
      podium(40, 212, 305) +
      `<path d="M146 48C168 16 216 16 238 48" fill="none" stroke="${orange}" stroke-width="6" stroke-dasharray="2 12" stroke-linecap="round"/>` +
      at(58, 62, quaver(pink), 1, -14) +
      at(316, 66, note(teal), 0.9, 12),
  ],

  // Banners, and pictures for rewards. If the app shows text over a banner, keep the left side free for this text.
  bannerCollaboration: [
    320,
    130,
    1080,
    () =>
      banner(
        320,
        130,
        '#1d5cb8',
        '#2a6ccb',
        'arches',
        who(cast.guitarist, 182, 25, 0.16) +
          who(cast.producer, 256, 25, 0.16) +
          who(cast.violinist, 219, 25, 0.16) +
          stage(320, 89, '#123f82') +
          sparks(white, [
            [196, 18, 6],
            [302, 16, 7],
          ]),
      ),
  ],
  bannerSubmission: [
    320,
    130,
    1080,
    () =>
      banner(
        320,
        130,
        '#bd3810',
        '#cd4517',
        'rays',
        `<path d="M251 -4L300 92H202Z" fill="#fff" opacity=".2"/>` +
          who(cast.singer, 219, 25, 0.16) +
          // The stage is dark, so that the app's red button is easy to see in front of it.
          stage(320, 89, '#4a1230') +
          sparks(sun, [
            [196, 30, 6],
            [306, 24, 7],
          ]),
      ),
  ],
  bannerArtist: [
    320,
    130,
    1080,
    () =>
      banner(
        320,
        130,
        '#643089',
        '#7a429f',
        'halftone',
        who(cast.rocker, 196, 25, 0.16) +
          who(cast.drummer, 246, 25, 0.16) +
          stage(320, 89, '#3f1a5a') +
          sparks(sun, [
            [192, 18, 6],
            [306, 16, 7],
          ]),
      ),
  ],
  bannerChallenge: [
    270,
    110,
    1080,
    () =>
      banner(
        270,
        110,
        '#00907f',
        '#0ca897',
        'waves',
        at(150, 0, confetti(120, 110, 12, 17)) +
          at(
            162,
            10,
            amp({
              eyes: 'wink',
              mouth: 'laugh',
              left: [
                [-6, 120],
                [4, 66],
              ],
              right: [
                [250, 120],
                [236, 66],
              ],
            }),
            0.4,
          ) +
          `<text x="16" y="44" font-family="Jakarta" font-weight="800" font-size="21" fill="#fff">Tantangan</text><text x="16" y="66" font-family="Jakarta" font-weight="800" font-size="21" fill="#fff">Minggu Ini</text>`,
      ),
  ],
  bgGamificationButton: [
    395,
    100,
    1080,
    () =>
      brandDefs +
      `<clipPath id="r"><rect width="395" height="100" rx="10"/></clipPath><g clip-path="url(#r)"><rect width="395" height="100" fill="url(#flat)"/><circle cx="318" cy="60" r="88" fill="#fff" opacity=".12"/><circle cx="318" cy="60" r="58" fill="#fff" opacity=".12"/>${gift(298, 68, 0.56, sun, pink)}${at(340, 28, `<circle r="12" fill="${sun}"/><circle r="8" fill="#f2a516"/>`)}${at(252, 26, `<circle r="9" fill="${sun}"/><circle r="6" fill="#f2a516"/>`)}${sparks(
        white,
        [
          [270, 80, 6],
          [344, 66, 7],
        ],
      )}</g>`,
  ],
  bannerLuckyTovo: [
    360,
    156,
    1080,
    () =>
      banner(
        360,
        156,
        '#d93a0b',
        '#e9531f',
        'rays',
        gift(298, 96, 0.56, sun, pink) + coin(242, 84, 0.6) + gift(66, 98, 0.5, pink, sun) + coin(118, 88, 0.5),
      ),
  ],
  luckyBoxWon: [
    370,
    230,
    1000,
    () =>
      banner(370, 230, '#5a2f86', '#6f43a0', 'rays', gift(185, 142, 1.25, sun, pink) + coin(74, 86, 0.8) + coin(300, 74, 0.9)) +
      confetti(370, 110, 18),
  ],
  pointsWon: [
    370,
    230,
    1000,
    () =>
      banner(370, 230, '#d93a0b', '#e9531f', 'rays', coin(118, 146, 1.35) + coin(252, 146, 1.35) + coin(185, 112, 1.9)) +
      confetti(370, 90, 16, 11),
  ],
  luckyBoxActive: [120, 120, 240, () => `<circle cx="60" cy="60" r="60" fill="${blush}"/>${gift(60, 72, 0.68, pink, sun)}`],
  luckyBoxInactive: [
    120,
    120,
    240,
    () => `<circle cx="60" cy="60" r="60" fill="${mist}"/>${gift(60, 72, 0.68, '#c4cdd5', white)}`,
  ],
  inviteFriends: [
    490,
    251,
    980,
    () =>
      at(245, 124, patch(blush), 1.26) +
      who(cast.guitarist, 62, 34, 0.5) +
      who(cast.singer, 246, 34, 0.5) +
      gift(245, 203, 0.72, sun, pink) +
      podium(70, 230, 360) +
      sparks(orange, [
        [60, 60, 12],
        [430, 52, 10],
        [245, 34, 9],
      ]),
  ],
  referralTerms: [
    206,
    165,
    600,
    // Use pale colours, because the app shows text over this picture.
    () => at(103, 86, patch('#e3efff'), 0.86) + gift(103, 100, 0.92, '#ffd3de', '#ffe9b0'),
  ],
  bgTrialWave: [
    360,
    69,
    1080,
    () =>
      `<rect width="360" height="69" fill="${ink}"/><path d="M0 44Q60 14 120 38T240 34T360 24V69H0Z" fill="#3d2857"/><path d="M0 58Q70 34 150 54T360 44V69H0Z" fill="#523575"/>${sparks(
        orange,
        [
          [296, 18, 5],
          [322, 34, 4],
          [262, 14, 3],
        ],
      )}`,
  ],

  // Pictures for the top of a screen, such as the main screen of the collaborations
  bgVelumoLearn: [
    360,
    250,
    1080,
    () =>
      banner(
        360,
        250,
        '#3b2a6b',
        '#4a3784',
        'rings',
        // Some screens show the title of their header between the books and the listener, and its buttons at the left and
        // right edges. Other screens show a title over the stage. So keep all these places free.
        who(cast.listener, 236, 50, 0.17) +
          stage(360, 118, '#2a1d52') +
          at(
            86,
            116,
            `<rect x="-64" y="-20" width="128" height="26" rx="6" fill="${orange}"/><rect x="-52" y="-46" width="112" height="26" rx="6" fill="${teal}"/><rect x="-58" y="-70" width="100" height="24" rx="6" fill="${sun}"/><path d="M-46 -8H40M-36 -33H36M-42 -58H20" stroke="#fff" stroke-opacity=".6" stroke-width="4" stroke-linecap="round"/>`,
            0.44,
          ) +
          sparks(sun, [
            [28, 88, 8],
            [332, 92, 7],
          ]),
      ),
  ],
  bgVelumoConnect: [
    360,
    198,
    1080,
    () =>
      banner(
        360,
        198,
        '#0d5c75',
        '#126f8c',
        'arches',
        who(cast.teacher, 182, -2, 0.335) +
          who(cast.drummer, 44, -2, 0.335) +
          stage(360, 132, '#083b4c') +
          sparks(sun, [
            [180, 30, 10],
            [330, 40, 9],
          ]),
      ),
  ],
  bgAboutSubmission: [
    360,
    198,
    1080,
    () =>
      banner(
        360,
        198,
        '#c43a12',
        '#d94e22',
        'rays',
        `<path d="M180 -10L290 198H70Z" fill="#fff" opacity=".16"/>` +
          who(cast.singer, 112, -6, 0.345) +
          stage(360, 132, '#7d220a'),
      ),
  ],
  bgSubmissionSquare: [
    360,
    255,
    1080,
    () =>
      banner(
        360,
        255,
        '#8e1f47',
        '#a22b57',
        'rays',
        spotlights(255, [70, 260]) +
          stage(360, 226, '#5c1230') +
          // Keep the middle of this picture free, because the app shows text and a button there.
          at(6, 178, amp({ eyes: 'happy' }), 0.24) +
          at(302, 178, amp({ eyes: 'open', shell: [violet, plum] }), 0.24) +
          sparks(sun, [
            [22, 100, 9],
            [340, 96, 9],
            [52, 40, 6],
            [312, 38, 6],
          ]),
      ),
  ],
  bgSubmission: [
    300,
    130,
    1080,
    () =>
      banner(
        300,
        130,
        '#d8450f',
        '#ef5d25',
        'bars',
        sparks(sun, [
          [34, 30, 10],
          [262, 26, 11],
          [226, 58, 6],
        ]),
      ),
  ],
  bgSubmissionExpired: [
    300,
    130,
    1080,
    () =>
      banner(
        300,
        130,
        '#7b8794',
        '#8d98a5',
        'bars',
        sparks(white, [
          [34, 30, 10],
          [262, 26, 11],
          [226, 58, 6],
        ]),
      ),
  ],
  bgArtistSpotlight: [
    360,
    255,
    1080,
    () =>
      banner(
        360,
        255,
        '#4b2268',
        '#5a2d7a',
        'halftone',
        spotlights(255, [90, 250]) +
          // Keep the middle of this picture free, because the app shows text and a button there.
          who(cast.rocker, -18, 162, 0.25) +
          who(cast.drummer, 276, 162, 0.25) +
          sparks(sun, [
            [42, 84, 9],
            [318, 84, 9],
          ]),
      ),
  ],
  bgCollaboration: [
    360,
    182,
    1080,
    () =>
      banner(
        360,
        182,
        '#2f6fd0',
        '#4482e0',
        'arches',
        who(cast.guitarist, -8, 38, 0.4) + who(cast.violinist, 104, 38, 0.4) + who(cast.producer, 216, 38, 0.4),
      ),
  ],
  bgCollaborationHome: [
    360,
    182,
    1080,
    () =>
      banner(
        360,
        182,
        '#2f6fd0',
        '#4482e0',
        'arches',
        // Keep the middle of this picture free, because the app shows text and a button there.
        who(cast.guitarist, 4, 118, 0.16) +
          who(cast.producer, 292, 118, 0.16) +
          sparks(white, [
            [36, 44, 9],
            [324, 44, 9],
          ]),
      ),
  ],
  bgCollaborationList: [
    360,
    75,
    1080,
    () =>
      banner(
        360,
        75,
        '#2f6fd0',
        '#4482e0',
        'arches',
        // Keep the left side and the right edge free, because the app shows text and an arrow there.
        who(cast.guitarist, 226, 17, 0.145) + who(cast.violinist, 264, 17, 0.145),
      ),
  ],
  bgConnect: [
    360,
    180,
    1080,
    () =>
      brandDefs +
      `<rect width="360" height="180" fill="url(#flat)"/><g fill="none" stroke="#fff" stroke-opacity=".16" stroke-width="12"><circle cx="320" cy="24" r="50"/><circle cx="320" cy="24" r="86"/><circle cx="320" cy="24" r="122"/></g>${sparks(
        white,
        [
          [48, 46, 9],
          [104, 24, 5],
        ],
      )}`,
  ],
  defaultCover: [
    360,
    140,
    1080,
    () =>
      brandDefs +
      `<rect width="360" height="140" fill="url(#flat)"/><g fill="#fff" opacity=".13">${Array.from({ length: 26 }, (_, i) => {
        const h = 26 + Math.abs(Math.sin(i * 0.9) * 60 + Math.cos(i * 0.37) * 26);
        return `<rect x="${i * 14 + 2}" y="${70 - h / 2}" width="8" height="${h.toFixed(0)}" rx="4"/>`;
      }).join('')}</g>`,
  ],
  bgHeadphone: [
    260,
    144,
    560,
    () =>
      banner(
        260,
        144,
        '#3b2a6b',
        '#4a3784',
        'rings',
        at(
          130,
          80,
          `<path d="M-44 20V-4a44 44 0 0 1 88 0V20" fill="none" stroke="${sun}" stroke-width="11" stroke-linecap="round"/><rect x="-58" y="4" width="28" height="46" rx="12" fill="${orange}"/><rect x="30" y="4" width="28" height="46" rx="12" fill="${orange}"/>`,
        ),
      ),
  ],

  // Tiles in the programme for startups. Keep the top left and the bottom free, because the app shows a title and two lines
  // of text there.
  bgTabLearnVideo: [160, 130, 480, () => banner(160, 130, '#e5394f', '#ea4a5f', 'blobs', playButton(130, 46, 0.46))],
  bgTabLearnPodcast: [
    160,
    130,
    480,
    () =>
      banner(
        160,
        130,
        '#643089',
        '#713d96',
        'blobs',
        at(
          130,
          46,
          `<rect x="-16" y="-38" width="32" height="52" rx="16" fill="${sun}"/><path d="M-26 -4a26 26 0 0 0 52 0M0 22V36M-14 36H14" fill="none" stroke="#fff" stroke-width="7" stroke-linecap="round"/>`,
          0.54,
        ),
      ),
  ],
  bgTabLearnForum: [
    160,
    130,
    480,
    () =>
      banner(
        160,
        130,
        '#00806f',
        '#0a8c7b',
        'blobs',
        at(
          130,
          44,
          `<rect x="-38" y="-30" width="54" height="36" rx="12" fill="#fff"/><path d="M-26 2V18L-10 4Z" fill="#fff"/><rect x="-14" y="-6" width="52" height="32" rx="12" fill="${sun}"/><path d="M26 22V36L12 24Z" fill="${sun}"/>`,
          0.6,
        ),
      ),
  ],
  bgTabLearnKonsultasi: [
    160,
    130,
    480,
    () =>
      banner(
        160,
        130,
        '#2368c9',
        '#2f74d4',
        'blobs',
        // The title of this tile has two lines. So there is only space for a small drawing, beside the shorter second line.
        `<clipPath id="r"><circle cx="134" cy="62" r="16"/></clipPath><circle cx="134" cy="62" r="16" fill="${ice}"/><g clip-path="url(#r)">${who({ ...cast.teacher, gear: [] }, 114, 43, 0.1)}</g>`,
      ),
  ],
  bgTabLearnArtikel: [
    160,
    130,
    480,
    () =>
      banner(
        160,
        130,
        '#cf5a00',
        '#d96810',
        'blobs',
        at(
          130,
          46,
          `<rect x="-28" y="-36" width="56" height="72" rx="8" fill="#fff"/><rect x="-19" y="-27" width="38" height="20" rx="4" fill="${blush}"/><path d="M-18 4H18M-18 15H18M-18 26H4" stroke="${slate}" stroke-width="5" stroke-linecap="round"/>`,
          0.52,
          6,
        ),
      ),
  ],

  // Banners for lists of songs, videos and other works. Keep the lower left corner free, because the app shows a title there.
  songBanner: [
    360,
    180,
    1080,
    () => banner(360, 180, '#d1084f', '#e12463', 'waves', at(268, 104, record(sun), 1.2) + at(196, 70, note('#ffb3c9'), 1, -12)),
  ],
  videoBanner: [
    360,
    180,
    1080,
    () =>
      banner(
        360,
        180,
        '#2f6fd0',
        '#4482e0',
        'halftone',
        at(
          264,
          98,
          `<rect x="-72" y="-46" width="144" height="96" rx="14" fill="${ink}"/><rect x="-62" y="-36" width="124" height="76" rx="7" fill="#fff" opacity=".16"/>`,
        ) + playButton(264, 100, 0.66),
      ),
  ],
  pictureBanner: [
    360,
    180,
    1080,
    () =>
      banner(
        360,
        180,
        '#00907f',
        '#12a695',
        'blobs',
        frame(236, 84, 0.86, -9, ice, teal) + frame(300, 112, 0.8, 8, blush, orange) + camera(206, 140, 0.62),
      ),
  ],
  musicBanner: [360, 180, 1080, () => banner(360, 180, '#643089', '#7a429f', 'arches', who(cast.guitarist, 176, 28, 0.44))],
  performanceBanner: [
    360,
    180,
    1080,
    () => banner(360, 180, '#c43a12', '#d94e22', 'rays', spotlights(180, [250]) + who(cast.singer, 176, 26, 0.44)),
  ],
};

/**
 * The list keeps the order in which the scenes are written above, and a new scene needs no other
 * entry to get into it. For example, `velumoLogo` becomes a picture with the file
 * `assets/images/velumoLogo.png`, a width of 140, a height of 35 and 560 as `pixels`. `draw` is
 * handed over without a call, so an error inside a drawing appears when the picture is rendered,
 * not when this module is imported. The annotation `Picture[]` lets the type checker compare these
 * objects with what the renderer expects.
 */
export const pictures: Picture[] = Object.entries(scenes).map(([name, [width, height, pixels, draw]]) => ({
  file: `assets/images/${name}.png`,
  width,
  height,
  pixels,
  draw,
}));
