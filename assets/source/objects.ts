/*
 * Builds the pictures of objects as strings of SVG markup. The functions return bare shapes
 * without an enclosing svg element, so the caller supplies that and puts the object in its place.
 * Later shapes cover earlier ones, which makes the order inside a string part of the drawing.
 * Colours are inserted as given and must be valid fill values. The wide scenery, such as the
 * crowd, the beams and the skyline, takes the size of the picture instead, and it varies its parts
 * with remainders of the index rather than random numbers, so equal arguments give equal scenery.
 */
import { cream, ink, orange, pink, plum, sky, slate, sun, teal } from './palette';
import { at, record } from './shapes';

/**
 * Colours the mixer's faders, the synth's keys, the cassette's reels and the default cup. Other
 * white parts write '#fff' into the markup themselves and don't follow this constant.
 */
const white = '#fff';

// Each of these functions draws an instrument or another object as SVG. Some objects stand on the point (0, 0), others are
// drawn around it. They are between 70 and 300 SVG units high.

export const guitar = (body: string, neck = '#5a3620') =>
  `<rect x="-8" y="-178" width="16" height="150" fill="${neck}"/><path d="M-12 -178l-3 -36q15 -9 30 0l-3 36z" fill="${body}"/>` +
  `<path d="M0 -84C34 -88 42 -60 34 -42C28 -26 54 -16 54 20C54 56 30 68 0 68S-54 56 -54 20C-54 -16 -28 -26 -34 -42C-42 -60 -34 -88 0 -84Z" fill="${body}"/>` +
  `<path d="M0 -84C34 -88 42 -60 34 -42C28 -26 54 -16 54 20C54 56 30 68 0 68Z" fill="#000" opacity=".1"/><circle cy="-8" r="18" fill="${ink}"/><rect x="-20" y="30" width="40" height="7" rx="3" fill="${ink}"/>` +
  `<g stroke="#fff" stroke-opacity=".8" stroke-width="1.5"><path d="M-4.5 -206V34M-1.5 -206V34M1.5 -206V34M4.5 -206V34"/></g>`;

/**
 * The neck ends at y = -30, but the body's upper edge lies at about -42 there, so the body must
 * come after the neck to hide its end. The strings come last, over the pickups. The body reaches
 * about 66 units below the origin.
 */
export const electric = (body: string) =>
  `<rect x="-7" y="-180" width="14" height="150" fill="#e2b877"/><path d="M-9 -178l-6 -44q14 -14 26 4l-2 40z" fill="#e2b877"/>` +
  `<path d="M-12 -44C-22 -74 -50 -70 -46 -40C-44 -20 -58 -8 -56 24C-54 62 -20 70 4 66C38 62 56 44 50 10C46 -10 52 -22 44 -46C38 -62 20 -56 12 -40Z" fill="${body}"/>` +
  `<path d="M-26 -20Q0 -34 28 -16Q34 30 6 44Q-20 40 -26 -20Z" fill="#fff"/><rect x="-14" y="-12" width="28" height="9" rx="3" fill="${ink}"/><rect x="-14" y="12" width="28" height="9" rx="3" fill="${ink}"/><circle cx="24" cy="40" r="5" fill="${ink}"/>` +
  `<g stroke="#8b93a1" stroke-width="1.5"><path d="M-4 -200V30M0 -200V30M4 -200V30"/></g>`;

/**
 * The handle runs up to y = -132 and the head down to -126, so painting the head second hides the
 * joint. The accent colours just the band, which also covers the grille behind it.
 */
export const microphone = (accent = pink) =>
  `<path d="M0 -108V-4M-42 0H42" stroke="${ink}" stroke-width="9" stroke-linecap="round"/><rect x="-11" y="-132" width="22" height="40" rx="8" fill="${ink}"/>` +
  `<rect x="-27" y="-206" width="54" height="80" rx="27" fill="#c9d0da"/><path d="M-27 -186H27M-27 -172H27M-27 -158H27M-10 -206V-128M10 -206V-128" stroke="#8b93a1" stroke-width="3"/><rect x="-29" y="-148" width="58" height="12" rx="5" fill="${accent}"/>`;

/**
 * The circles have no `cx` and therefore sit on x = 0. The pale rings are white at 18 % opacity,
 * so they suit whatever shell colour is passed, and the innermost dot repeats the shell colour.
 */
export const speaker = (shell = ink, cone = sun) =>
  `<rect x="-48" y="-150" width="96" height="150" rx="12" fill="${shell}"/><circle cy="-108" r="19" fill="#fff" opacity=".18"/><circle cy="-108" r="9" fill="${cone}"/><circle cy="-48" r="35" fill="#fff" opacity=".18"/><circle cy="-48" r="24" fill="${cone}"/><circle cy="-48" r="9" fill="${shell}"/>`;

/**
 * The legs are separate two-point segments: a joined V would enclose an area and receive a fill,
 * because this path doesn't set `fill="none"`. The bass drum spans y = -96 to 4 and is painted
 * after the toms, whose lower edges at -86 it overlaps.
 */
export const drums = (shell = pink) =>
  `<path d="M-118 0L-92 -130M-92 -130L-70 0M118 0L96 -130M96 -130L74 0" stroke="${ink}" stroke-width="5"/><ellipse cx="-96" cy="-134" rx="48" ry="9" fill="${sun}" transform="rotate(-8 -96 -134)"/><ellipse cx="98" cy="-138" rx="48" ry="9" fill="${sun}" transform="rotate(9 98 -138)"/>` +
  `<rect x="-62" y="-128" width="52" height="42" rx="8" fill="${shell}"/><ellipse cx="-36" cy="-128" rx="26" ry="8" fill="${cream}"/><rect x="10" y="-128" width="52" height="42" rx="8" fill="${shell}"/><ellipse cx="36" cy="-128" rx="26" ry="8" fill="${cream}"/>` +
  `<circle cy="-46" r="50" fill="${shell}"/><circle cy="-46" r="40" fill="${cream}"/><circle cy="-46" r="14" fill="${ink}"/><rect x="60" y="-72" width="56" height="48" rx="8" fill="${shell}"/><ellipse cx="88" cy="-72" rx="28" ry="8" fill="${cream}"/><path d="M68 -24V0M108 -24V0M-34 -4l-12 6M34 -4l12 6" stroke="${ink}" stroke-width="5" stroke-linecap="round"/>`;

/** Draws a mixing desk that is 260 SVG units wide. */
export const mixer = () =>
  `<path d="M-130 0L-112 -74H112L130 0Z" fill="${ink}"/><g>${Array.from({ length: 8 }, (_, i) => {
    const x = -94 + i * 27;
    return `<circle cx="${x}" cy="-60" r="5" fill="${[pink, orange, sun, teal][i % 4]}"/><circle cx="${x}" cy="-45" r="5" fill="#8b93a1"/><path d="M${x} -34V-10" stroke="#6a5a7d" stroke-width="4" stroke-linecap="round"/><rect x="${x - 7}" y="${-30 + ((i * 7) % 15)}" width="14" height="8" rx="3" fill="${white}"/>`;
  }).join('')}</g>`;

/** Draws a synthesizer that is 240 SVG units wide. */
export const synth = (shell = ink) =>
  `<rect x="-120" y="-66" width="240" height="66" rx="10" fill="${shell}"/><g fill="${sun}"><circle cx="-100" cy="-53" r="5"/><circle cx="-84" cy="-53" r="5"/><circle cx="-68" cy="-53" r="5"/></g><rect x="40" y="-60" width="62" height="13" rx="3" fill="${teal}"/>` +
  `<rect x="-112" y="-40" width="224" height="34" fill="${white}"/><g stroke="${slate}" stroke-width="1.5">${Array.from({ length: 13 }, (_, i) => `<path d="M${-96 + i * 16} -40V-6"/>`).join('')}</g><g fill="${ink}">${[0, 1, 3, 4, 5, 7, 8, 10, 11, 12].map((i) => `<rect x="${-101 + i * 16}" y="-40" width="10" height="20"/>`).join('')}</g>`;

/**
 * Drawn around the origin, with the reels at x = -26 and 26. The trapezoid at the bottom is
 * translucent black, so it appears as a darker tone of the given shell.
 */
export const cassette = (shell = pink, label = cream) =>
  `<rect x="-80" y="-52" width="160" height="104" rx="12" fill="${shell}"/><rect x="-66" y="-40" width="132" height="64" rx="7" fill="${label}"/><path d="M-66 -24H66" stroke="${orange}" stroke-width="7"/><rect x="-44" y="-14" width="88" height="30" rx="15" fill="${ink}"/><circle cx="-26" cy="1" r="10" fill="${white}"/><circle cx="26" cy="1" r="10" fill="${white}"/><circle cx="-26" cy="1" r="4" fill="${ink}"/><circle cx="26" cy="1" r="4" fill="${ink}"/><path d="M-44 52L-36 32H36L44 52Z" fill="#000" opacity=".2"/>`;

/**
 * The arm follows the record in the markup so that it lies on top of it. Its path bends, so
 * without `fill="none"` the corner would be filled in.
 */
export const turntable = (shell = cream, label = pink) =>
  `<rect x="-100" y="-76" width="200" height="152" rx="16" fill="${shell}"/>${at(-18, 0, record(label), 1.3)}<path d="M74 -52V20L44 40" fill="none" stroke="#8b93a1" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/><circle cx="74" cy="-52" r="13" fill="${ink}"/><circle cx="76" cy="54" r="8" fill="${orange}"/>`;

/**
 * The cords end at the rims: 12 units beside the centre of the large gong, the rim is at -92 -
 * √(50² - 12²) ≈ -140.5, and the cord stops at -140. Moving or resizing a gong means changing its
 * cords too.
 */
export const gongs = () =>
  `<path d="M-110 0V-170H110V0M-126 -170H126" fill="none" stroke="#8a4b26" stroke-width="13" stroke-linecap="round" stroke-linejoin="round"/><path d="M-126 -170q-10 -20 8 -24M126 -170q10 -20 -8 -24" fill="none" stroke="#8a4b26" stroke-width="8" stroke-linecap="round"/>` +
  `<path d="M-46 -166V-140M-22 -166V-140M48 -166V-120M72 -166V-120" stroke="#f3e7d8" stroke-width="3"/><circle cx="-34" cy="-92" r="50" fill="#d99b2b"/><circle cx="-34" cy="-92" r="38" fill="#eeb64a"/><circle cx="-34" cy="-92" r="13" fill="#d99b2b"/><circle cx="60" cy="-90" r="34" fill="#d99b2b"/><circle cx="60" cy="-90" r="25" fill="#eeb64a"/><circle cx="60" cy="-90" r="9" fill="#d99b2b"/>`;

/**
 * The band is a half circle with a radius of 60, whose top is at y = -68. Its ends run down to y =
 * 30, behind the ear cups, which start at y = 4 and are painted later.
 */
export const headphones = (color = orange) =>
  `<path d="M-60 30V-8a60 60 0 0 1 120 0V30" fill="none" stroke="${ink}" stroke-width="13" stroke-linecap="round"/><rect x="-80" y="4" width="38" height="66" rx="17" fill="${color}"/><rect x="42" y="4" width="38" height="66" rx="17" fill="${color}"/>`;

/**
 * One colour serves for the cup, the handle and the saucer, and the saucer's lower opacity sets it
 * apart. The steam is translucent white and needs a darker background to be visible. In its path,
 * `t` mirrors the previous bend, which gives the S shape.
 */
export const cup = (color = white) =>
  `<path d="M-38 -56H38V-24a38 34 0 0 1 -76 0Z" fill="${color}"/><path d="M38 -46q26 0 20 22q-5 14 -24 12" fill="none" stroke="${color}" stroke-width="8"/><ellipse cy="-56" rx="38" ry="8" fill="#5a3620"/><ellipse cy="12" rx="52" ry="8" fill="${color}" opacity=".8"/><path d="M-12 -74q-8 -12 0 -22t0 -22M12 -74q-8 -12 0 -22t0 -22" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="5" stroke-linecap="round"/>`;

/**
 * The pendulum leans 30 units over a height of 104, which is about 16 degrees. The weight is
 * turned by the same 16 degrees, so both must change together.
 */
export const metronome = () =>
  `<path d="M-30 -150H30L56 0H-56Z" fill="#a8572b"/><path d="M-20 -134H20L38 -34H-38Z" fill="${cream}"/><path d="M0 -36L30 -140" stroke="${ink}" stroke-width="6" stroke-linecap="round"/><rect x="12" y="-112" width="20" height="15" rx="4" fill="${pink}" transform="rotate(16 22 -104)"/>`;

/**
 * `screen` goes into a fill attribute, so a gradient reference such as `url(#id)` works too,
 * provided that the picture defines that gradient.
 */
export const phone = (screen: string) =>
  `<rect x="-44" y="-160" width="88" height="160" rx="14" fill="${ink}"/><rect x="-37" y="-150" width="74" height="140" rx="7" fill="${screen}"/><rect x="-26" y="-134" width="52" height="52" rx="8" fill="#fff" opacity=".85"/><path d="M-8 -120V-96L14 -108Z" fill="${pink}"/><path d="M-26 -66H26M-26 -52H8" stroke="#fff" stroke-width="6" stroke-linecap="round"/><path d="M-26 -30H26" stroke="#fff" stroke-opacity=".5" stroke-width="5" stroke-linecap="round"/><circle cx="-6" cy="-30" r="6" fill="#fff"/>`;

/**
 * The zeros and the 1 are neutral values that are needed to reach the last parameter of `at`,
 * which receives `turn`. The lower edge of the paper is at y = 0 before it is turned.
 */
export const sheet = (turn = -6) =>
  at(
    0,
    0,
    `<rect x="-52" y="-140" width="104" height="140" rx="7" fill="#fff"/><path d="M-36 -116H36M-36 -98H36M-36 -80H20M-36 -62H36" stroke="#c4cdd5" stroke-width="6" stroke-linecap="round"/><path d="M-34 -26q10 -18 18 -2t16 -8t20 4" fill="none" stroke="${sky}" stroke-width="5" stroke-linecap="round"/>`,
    1,
    turn,
  );

/**
 * The luggage is drawn with its base at y = 0 and then placed at y = -104, which is the height of
 * the roof (-86 - 18). A change of the roof's height has to be repeated there. The wheels reach 5
 * units below the origin.
 */
export const van = (color = orange) =>
  `<path d="M-120 -28V-86q0 -18 18 -18H52q12 0 20 12l22 34q26 4 26 22v18H-120Z" fill="${color}"/><path d="M-106 -90H-52V-58H-106ZM-42 -90H12V-58H-42ZM22 -90H48q6 0 10 6l16 26H22Z" fill="#d7e9ff"/><path d="M-120 -44H120" stroke="#fff" stroke-opacity=".6" stroke-width="7"/><circle cx="-70" cy="-16" r="21" fill="${ink}"/><circle cx="-70" cy="-16" r="9" fill="#c9d0da"/><circle cx="74" cy="-16" r="21" fill="${ink}"/><circle cx="74" cy="-16" r="9" fill="#c9d0da"/>` +
  at(
    -60,
    -104,
    `<rect x="-44" y="-26" width="50" height="26" rx="5" fill="#8a4b26"/><rect x="10" y="-20" width="64" height="20" rx="8" fill="${ink}"/>`,
  );

/**
 * The antenna starts at y = -98, 6 units inside the case, and is painted first so that the case
 * hides its foot.
 */
export const radio = () =>
  `<path d="M60 -98L96 -160" stroke="#8b93a1" stroke-width="5" stroke-linecap="round"/><rect x="-96" y="-104" width="192" height="104" rx="18" fill="${teal}"/><circle cx="-44" cy="-50" r="36" fill="${cream}"/><circle cx="-44" cy="-50" r="24" fill="${ink}" opacity=".8"/><rect x="12" y="-84" width="68" height="30" rx="6" fill="${cream}"/><path d="M34 -80V-58" stroke="${pink}" stroke-width="4"/><circle cx="28" cy="-26" r="11" fill="${sun}"/><circle cx="64" cy="-26" r="11" fill="${orange}"/>`;

/**
 * The lens consists of concentric circles that must go from the largest to the smallest, or the
 * larger ones would cover the others. The bump on top overlaps the case by 10 units in the same
 * colour, so no seam shows.
 */
export const cameraPhoto = () =>
  `<rect x="-76" y="-92" width="152" height="100" rx="18" fill="${ink}"/><rect x="-30" y="-110" width="60" height="28" rx="8" fill="${ink}"/><circle cy="-40" r="38" fill="#8b93a1"/><circle cy="-40" r="28" fill="${sky}"/><circle cy="-40" r="14" fill="${ink}"/><circle cx="-9" cy="-50" r="6" fill="#fff"/><circle cx="56" cy="-74" r="7" fill="${sun}"/>`;

/**
 * The books rest exactly on one another: their lower edges are at 0, -26 and -52, which are the
 * upper edges of the books beneath. A new height for one book shifts those above it.
 */
export const books = () =>
  `<rect x="-64" y="-26" width="128" height="26" rx="5" fill="${orange}"/><rect x="-52" y="-52" width="112" height="26" rx="5" fill="${teal}"/><rect x="-60" y="-76" width="100" height="24" rx="5" fill="${sun}"/><path d="M-46 -13H40M-36 -39H36M-44 -64H18" stroke="#fff" stroke-opacity=".6" stroke-width="4" stroke-linecap="round"/>`;

/** Draws an audience with raised hands along the lower edge of a picture. */
export const crowd = (width: number, height: number, color: string, size = 1) =>
  `<g fill="${color}">${Array.from({ length: Math.ceil(width / (34 * size)) + 1 }, (_, i) => {
    const x = i * 34 * size;
    const y = height - (26 + ((i * 37) % 17)) * size;
    const hand =
      i % 3 === 1
        ? `<path d="M${x + 12 * size} ${y + 20 * size}L${x + (18 + (i % 2) * 6) * size} ${y - 34 * size}" stroke="${color}" stroke-width="${9 * size}" stroke-linecap="round"/>`
        : '';
    return `<circle cx="${x}" cy="${y}" r="${15 * size}"/><path d="M${x - 24 * size} ${height}q0 ${-24 * size} ${24 * size} ${-24 * size}t${24 * size} ${24 * size}z"/>${hand}`;
  }).join('')}</g>`;

/**
 * `xs` holds fractions of the width. A beam is 12 units wide at the top and 32 % of the picture at
 * the bottom, where its centre has moved 90 % of the way to the middle. With a width of 400 and x
 * = 0.2, it goes from 74–86 at the top to 124–252 at the bottom. The opacity belongs to the group,
 * so overlapping beams don't add up to a brighter patch.
 */
export const beams = (width: number, height: number, color: string, xs: number[]) =>
  `<g fill="${color}" opacity=".28">${xs.map((x) => `<path d="M${x * width - 6} 0L${(x + (0.5 - x) * 0.9) * width - width * 0.16} ${height}H${(x + (0.5 - x) * 0.9) * width + width * 0.16}L${x * width + 6} 0Z"/>`).join('')}</g>`;

/** Draws a string of light bulbs from the left edge of a picture to the right edge. */
export const bulbs = (width: number, y: number, color = sun) =>
  `<path d="M0 ${y}Q${width / 4} ${y + 34} ${width / 2} ${y}T${width} ${y}" fill="none" stroke="${ink}" stroke-opacity=".5" stroke-width="3"/>` +
  Array.from({ length: 11 }, (_, i) => {
    // The half step centres the bulbs in eleven equal parts, so the first and the last stay half a
    // gap away from the edges, at about 0.045 and 0.955 of the width.
    const t = (i + 0.5) / 11;
    // Approximates the cable, which hangs 17 units low in its first half and, because `T` mirrors
    // the curve, rises 17 units in its second half. The control point's offset of 34 yields a
    // curve half as deep, hence 17. The third bulb (t ≈ 0.227) gets about 16.8, the ninth about
    // -16.8.
    const sag = Math.abs(Math.sin(t * 2 * Math.PI)) * 17 * (t < 0.5 ? 1 : -1);
    // The extra 8 units hang the bulb, with its radius of 7, just below the cable.
    return `<circle cx="${(t * width).toFixed(0)}" cy="${(y + sag + 8).toFixed(0)}" r="7" fill="${color}"/>`;
  }).join('');

/**
 * The remainders give heights between 0.45 and 1.02 times `base`. Walls are one unit too wide to
 * close the gaps between neighbours. The windows repeat the height formula for their column, so
 * both copies must stay equal or windows would leave their buildings. For example, light 5 falls
 * in column 25 % 12 = 1, whose height is 0.98 times `base`. `Math.max(12, …)` keeps the divisor
 * positive for low buildings.
 */
export const skyline = (width: number, height: number, base: number, color: string, lights: string) =>
  `<g fill="${color}">${Array.from({ length: 12 }, (_, i) => {
    const w = width / 12;
    const h = base * (0.45 + ((i * 53) % 60) / 100);
    return `<rect x="${i * w}" y="${height - h}" width="${w + 1}" height="${h}"/>`;
  }).join('')}</g><g fill="${lights}">${Array.from({ length: 34 }, (_, i) => {
    const w = width / 12;
    const column = (i * 5) % 12;
    const h = base * (0.45 + ((column * 53) % 60) / 100);
    return `<rect x="${column * w + w * (i % 2 ? 0.2 : 0.6)}" y="${height - h + 10 + ((i * 29) % Math.max(12, h - 26))}" width="${w * 0.18}" height="${w * 0.24}"/>`;
  }).join('')}</g>`;

/**
 * The outline has the colour of the fill and round joins, which softens the corners and makes the
 * shirt 4 units larger on its sides.
 */
export const tee = (color = pink) =>
  `<path d="M-40 -80Q0 -56 40 -80L92 -52L70 -8L50 -18V80H-50V-18L-70 -8L-92 -52Z" fill="${color}" stroke="${color}" stroke-width="8" stroke-linejoin="round"/><path d="M-40 -80Q0 -50 40 -80" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="6"/>`;

/**
 * The rings are unfilled, so the plum square shows between them. Being centred on the origin, they
 * look the same at any angle.
 */
export const stringsPack = () =>
  at(
    0,
    0,
    `<rect x="-56" y="-56" width="112" height="112" rx="10" fill="${plum}"/><circle r="36" fill="none" stroke="${sun}" stroke-width="5"/><circle r="28" fill="none" stroke="#fff" stroke-width="3"/><circle r="20" fill="none" stroke="${sun}" stroke-width="3"/>`,
    1,
    -8,
  );
