/*
 * Builds the square song covers as strings of SVG markup and exports them as a list of picture
 * records. The table of covers maps a song title to a function that joins a background, the
 * artwork and a lettered title, in that order. SVG paints later elements over earlier ones, so the
 * order of the joined strings is the stacking order. The list pairs such a function with a file
 * path made from the song title, and nothing is drawn until a record's draw function is called.
 * The scattered rain and stars are computed from the loop index instead of a random source, so a
 * redraw puts them in the same places.
 */
import { backdrop, sparks } from '../backdrops';
import { cassette, cup, headphones, skyline } from '../objects';
import { ink, sun } from '../palette';
import type { Picture } from '../renderer';
import { at, cloud } from '../shapes';

import { slugOf } from './portraits';

const white = '#fff';
/**
 * The side of a cover in drawing units, which is separate from the pixels value in the exported
 * records. It sets the backgrounds and the picture size, but the artwork paths, the title
 * positions and the wrap-around in rain and stars have 400 written into them. Changing this
 * constant alone would therefore resize the canvas and leave the artwork behind.
 */
const S = 400;
/**
 * Fills the canvas from (0, 0) with one opaque colour. It has to come first in a cover, because it
 * would hide anything joined before it.
 */
const ground = (color: string) => `<rect width="${S}" height="${S}" fill="${color}"/>`;
/**
 * Fills the canvas with a gradient that runs straight down: x2 is 0 and y2 is 1, so `from` is at
 * the top edge and `to` at the bottom. The first stop has no offset and so counts as 0. The
 * rectangle finds its gradient through the id, which must be unique within one SVG document. The
 * covers here all pass 'g', which works because each of them calls this at most once and is a
 * drawing of its own.
 */
const fade = (id: string, from: string, to: string) =>
  `<defs><linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><rect width="${S}" height="${S}" fill="url(#${id})"/>`;
/**
 * Spreads slanted drops by stepping 83 across and 127 down for each index and wrapping at the
 * edges. Drop 5 starts at (415, 235), and drop 6 wraps to (78, 362). The steps share no factor
 * with 420 and 400, so no two drops start at the same x until index 420. Columns run past the
 * right edge to 419 because a drop leans 8 units to the left: one that starts at 404 ends at 396,
 * inside the picture.
 */
const rain = (color: string, count = 40) =>
  `<g stroke="${color}" stroke-width="4" stroke-linecap="round">${Array.from({ length: count }, (_, i) => {
    const x = (i * 83) % 420;
    const y = (i * 127) % 400;
    return `<path d="M${x} ${y}l-8 24"/>`;
  }).join('')}</g>`;
/**
 * Scatters dots by scaling a sine of the index and keeping the remainder, which looks irregular
 * but repeats exactly. Star 0 has a sine of 0, so it lands at 4381 % 400 = 381 across and 2837 %
 * 220 = 197 down. The radius cycles through 1.4, 2.4 and 3.4. A larger count adds stars and leaves
 * the earlier ones in place. A different height moves them instead of cropping them, since it is
 * the divisor: with 120, star 0 moves up to 77.
 */
const stars = (count: number, height = 220) =>
  `<g fill="#fff">${Array.from({ length: count }, (_, i) => `<circle cx="${(((Math.sin(i * 12.9) + 1) * 4381) % 400).toFixed(0)}" cy="${(((Math.sin(i * 78.2) + 1) * 2837) % height).toFixed(0)}" r="${1.4 + (i % 3)}"/>`).join('')}</g>`;

/**
 * The name goes unchanged into font-family, so it has to match the name under which the font is
 * available when the picture is rendered. 'Source' also selects wider letter spacing in `title`.
 */
type Face = 'Jakarta' | 'Savers' | 'Nunito' | 'Source';
/**
 * Turns each part between '|' signs into its own text element, because SVG text does not wrap by
 * itself. `y` is the baseline of the first row, and further rows follow at 1.04 times the font
 * size: 'Lampu|Kota' at y 66 and size 46 puts its second row at 113.84. `anchor` says which part
 * of a row sits on `x`, so 'middle' with x 200 centres it on a cover. Rows enter the markup as
 * they are, so the text must already be valid there. The band logos use this function too.
 */
export const title = (
  text: string,
  x: number,
  y: number,
  size: number,
  color: string,
  face: Face = 'Jakarta',
  anchor = 'start',
  weight = 800,
) =>
  text
    .split('|')
    .map(
      (row, i) =>
        `<text x="${x}" y="${y + i * size * 1.04}" text-anchor="${anchor}" font-family="${face}" font-weight="${weight}" font-size="${size}" letter-spacing="${face === 'Source' ? 1 : -0.6}" fill="${color}">${row}</text>`,
    )
    .join('');

/** The covers of the songs in the sample data. The keys are the titles of the songs. */
const covers: Record<string, () => string> = {
  'Lampu Kota': () =>
    fade('g', '#2b1b5a', '#f2556b') +
    stars(24, 120) +
    `<circle cx="296" cy="96" r="34" fill="#ffe9b8"/>` +
    skyline(400, 400, 250, '#1c1238', sun) +
    title('Lampu|Kota', 28, 66, 46, white),
  'Hujan di Stasiun': () =>
    ground('#27496d') +
    rain('#5f8fb8', 60) +
    `<rect x="0" y="304" width="400" height="96" fill="#172c44"/><rect x="40" y="176" width="320" height="112" rx="26" fill="#f2f5f8"/><path d="M40 244H360" stroke="#f70061" stroke-width="16"/><g fill="#27496d"><rect x="66" y="196" width="54" height="34" rx="8"/><rect x="134" y="196" width="54" height="34" rx="8"/><rect x="202" y="196" width="54" height="34" rx="8"/><rect x="270" y="196" width="64" height="34" rx="8"/></g><path d="M0 304H400" stroke="#8fb2cf" stroke-width="8"/>` +
    title('hujan di stasiun', 200, 366, 32, white, 'Jakarta', 'middle', 500),
  'Sore yang Tertinggal': () =>
    fade('g', '#ff9d5c', '#f2445f') +
    `<circle cx="200" cy="214" r="98" fill="#ffe3a3"/><path d="M0 232H400V400H0Z" fill="#7a1f52"/><g stroke="#ffe3a3" stroke-width="9" stroke-linecap="round"><path d="M128 256H272M152 282H248M172 308H228M186 334H214"/></g>` +
    title('Sore yang|Tertinggal', 200, 58, 38, '#5c1440', 'Savers', 'middle', 700),
  'Kopi Terakhir': () =>
    ground('#f3e3cf') +
    `<circle cx="200" cy="216" r="130" fill="#d9a878"/>` +
    at(192, 286, cup('#fff'), 1.7) +
    title('KOPI TERAKHIR', 200, 56, 34, '#5a3620', 'Source', 'middle', 900),
  'Peta Lama': () =>
    ground('#e8d3a6') +
    `<path d="M40 70L146 40L254 70L360 40V330L254 360L146 330L40 360Z" fill="#f7ecd2"/><path d="M146 40V330M254 70V360" stroke="#d4b67c" stroke-width="4"/><path d="M76 290Q120 200 176 240T300 130" fill="none" stroke="#c9442f" stroke-width="7" stroke-dasharray="4 16" stroke-linecap="round"/><path d="M286 112l30 30M316 112l-30 30" stroke="#c9442f" stroke-width="10" stroke-linecap="round"/><path d="M60 130q50 -30 80 0t70 -10t90 110" fill="none" stroke="#8fb7a8" stroke-width="10" opacity=".6"/>` +
    title('Peta Lama', 200, 330, 36, '#6b4a1f', 'Savers', 'middle', 700),
  'Jalan Pulang': () =>
    fade('g', '#163a5f', '#f2865c') +
    `<path d="M0 236L90 170L170 226L270 140L400 236V400H0Z" fill="#23294a"/><path d="M176 236L60 400H340L224 236Z" fill="#151a33"/><path d="M200 250V268M200 292V322M200 350V396" stroke="${sun}" stroke-width="9"/>` +
    stars(18, 110) +
    title('Jalan Pulang', 200, 74, 40, white, 'Jakarta', 'middle'),
  'Angin Laut': () =>
    ground('#bfe6ec') +
    `<circle cx="290" cy="110" r="46" fill="#ff8f5a"/>` +
    [0, 1, 2, 3, 4]
      .map(
        (i) =>
          `<path d="M-40 ${214 + i * 42}q50 -44 100 0t100 0t100 0t100 0t100 0V420H-40Z" fill="${['#7cc7d6', '#4fa9c4', '#2f88ad', '#1f6a92', '#154f74'][i]}"/>`,
      )
      .join('') +
    title('angin laut', 30, 84, 46, '#154f74', 'Nunito'),
  'Surat Tanpa Alamat': () =>
    ground('#e5394f') +
    at(
      200,
      214,
      `<rect x="-130" y="-84" width="260" height="174" rx="10" fill="#fff6ea"/><path d="M-130 -76L0 26L130 -76" fill="none" stroke="#f2c9b3" stroke-width="12"/><rect x="74" y="-66" width="40" height="46" fill="#3287ec"/><circle cx="94" cy="-43" r="11" fill="#fff"/><path d="M-104 44H-30M-104 62H-52" stroke="#d9c3b0" stroke-width="8" stroke-linecap="round"/>`,
      1,
      -7,
    ) +
    title('surat tanpa alamat', 200, 366, 30, '#fff6ea', 'Jakarta', 'middle', 500),
  'Bukit Bintang': () =>
    fade('g', '#12123a', '#5b3fa8') +
    stars(70) +
    `<path d="M0 300Q110 190 220 280T400 250V400H0Z" fill="#0d0c26"/><path d="M238 262v-34l20 -22l20 22v34z" fill="#1d1a45"/><rect x="252" y="236" width="12" height="14" fill="${sun}"/>` +
    sparks('#ffe9b8', [
      [110, 90, 20],
      [300, 70, 12],
      [190, 150, 9],
    ]) +
    title('Bukit Bintang', 28, 364, 38, white, 'Savers', 'start', 700),
  'Tiga Pagi': () =>
    ground('#1b1636') +
    `<circle cx="200" cy="180" r="116" fill="#2a2350"/><circle cx="200" cy="180" r="98" fill="#f4efe4"/><path d="M200 180V104M200 180H256" stroke="#1b1636" stroke-width="11" stroke-linecap="round"/><g fill="#1b1636"><circle cx="200" cy="98" r="5"/><circle cx="282" cy="180" r="5"/><circle cx="200" cy="262" r="5"/><circle cx="118" cy="180" r="5"/></g><circle cx="200" cy="180" r="9" fill="#f70061"/>` +
    title('TIGA PAGI', 200, 360, 40, '#f4efe4', 'Source', 'middle', 200),
  'Rumah di Ujung Gang': () =>
    ground('#ffcf7a') +
    `<path d="M0 0H120V400H0Z" fill="#e8694a"/><path d="M400 0H290V400H400Z" fill="#c94a3d"/><path d="M120 400L160 260H246L290 400Z" fill="#8a3b36"/><path d="M158 262V190L203 150L248 190V262Z" fill="#fff3e0"/><path d="M146 196L203 144L260 196" fill="none" stroke="#5c2530" stroke-width="13" stroke-linecap="round" stroke-linejoin="round"/><rect x="190" y="216" width="26" height="46" rx="4" fill="#00907f"/><g fill="#ffcf7a"><rect x="26" y="70" width="34" height="44" rx="4"/><rect x="26" y="170" width="34" height="44" rx="4"/><rect x="336" y="100" width="30" height="44" rx="4"/><rect x="336" y="210" width="30" height="44" rx="4"/></g><path d="M120 84Q205 124 290 74" fill="none" stroke="#5c2530" stroke-width="3"/><path d="M150 96v26h18v-22M200 102v30h20v-30M244 94v24h16V90" fill="#fff3e0"/>` +
    title('rumah di|ujung gang', 205, 40, 25, '#5c2530', 'Jakarta', 'middle'),
  'Layang-layang': () =>
    ground('#8fd3f2') +
    at(20, 60, cloud(white), 1) +
    at(270, 250, cloud(white), 1.2) +
    `<path d="M262 150Q200 250 110 300T60 390" fill="none" stroke="#fff" stroke-width="4"/>` +
    at(
      262,
      130,
      `<path d="M0 -84L58 0L0 96L-58 0Z" fill="#f70061"/><path d="M0 -84V96M-58 0H58" stroke="#fff" stroke-width="4"/><path d="M0 -84L58 0H0Z" fill="#ff5608"/><path d="M0 96L-58 0H0Z" fill="#ff5608"/>`,
      1,
      22,
    ) +
    title('Layang-|layang', 30, 214, 42, '#1f5f86', 'Nunito'),
  // This key needs no quotes because it is a single word, but it is still the song title from
  // which the file name is made. The larger flame comes first and the smaller one in the `sun`
  // colour is painted over it; swapping them would hide the inner flame. The lettering is separate
  // from the key: here it differs in case, and 'Kaset Demo' shows 'DEMO No. 3'.
  Nyala: () =>
    ground('#240f1c') +
    `<path d="M200 60C270 140 300 190 290 250C282 306 246 336 200 336S118 306 110 250C104 206 136 190 140 146C166 160 172 176 174 196C196 156 206 116 200 60Z" fill="#ff5608"/><path d="M202 168C236 212 252 238 246 272C240 306 224 322 200 322S160 306 156 274C152 246 176 236 178 214C190 220 194 230 196 240C206 216 206 194 202 168Z" fill="${sun}"/>` +
    title('NYALA', 200, 384, 44, '#ffe9d6', 'Source', 'middle', 900),
  'Senandung Hulu': () =>
    ground('#20624f') +
    `<path d="M0 120L70 50L150 124L236 36L330 120L400 70V200H0Z" fill="#2f8066"/><path d="M400 130C300 150 330 200 230 214S150 280 60 290S10 380 0 400H260C250 350 330 330 340 280S400 230 400 210Z" fill="#9bdcd3"/><g stroke="#fff" stroke-width="5" stroke-linecap="round"><path d="M250 240h40M170 300h50M120 350h40M290 190h30"/></g>` +
    title('Senandung Hulu', 200, 46, 32, '#e9f7ef', 'Savers', 'middle', 700),
  'Kereta Malam': () =>
    ground('#141a3a') +
    stars(40, 180) +
    `<path d="M0 260C90 230 150 290 260 250S360 190 420 200" fill="none" stroke="#2c3670" stroke-width="34"/><g stroke="${sun}" stroke-width="17" stroke-linecap="round" stroke-dasharray="20 30"><path d="M0 260C90 230 150 290 260 250S360 190 420 200" fill="none"/></g><path d="M0 320Q100 270 200 310T400 290V400H0Z" fill="#0c1026"/>` +
    title('KERETA|MALAM', 30, 72, 46, '#f4efe4', 'Source', 'start', 900),
  'Diam yang Ramai': () =>
    backdrop('halftone', S, S, '#fff3ea', '#f70061') + title('diam yang ramai', 372, 370, 31, ink, 'Jakarta', 'end'),
  'Matahari Senin': () =>
    backdrop('rays', S, S, '#f9c74f', '#ffb02e') +
    `<circle cx="200" cy="220" r="92" fill="#ff5608"/><path d="M164 208q12 -14 24 0M212 208q12 -14 24 0" fill="none" stroke="${ink}" stroke-width="8" stroke-linecap="round"/><path d="M172 246H228" stroke="${ink}" stroke-width="8" stroke-linecap="round"/>` +
    title('Matahari Senin', 200, 74, 38, ink, 'Jakarta', 'middle'),
  'Di Balik Jendela': () =>
    ground('#2d5c63') +
    `<rect x="96" y="70" width="208" height="240" rx="104" fill="#f7d9a8"/><path d="M96 250Q160 210 220 250T304 240V310H96Z" fill="#7fae8a"/><circle cx="236" cy="144" r="26" fill="#fff6e0"/><path d="M200 70V310M96 190H304" stroke="#f4efe4" stroke-width="11"/><rect x="96" y="70" width="208" height="240" rx="104" fill="none" stroke="#f4efe4" stroke-width="13"/><rect x="76" y="304" width="248" height="18" rx="6" fill="#f4efe4"/>` +
    title('di balik jendela', 200, 366, 29, '#f4efe4', 'Savers', 'middle', 700),
  'Perahu Kertas Koran': () =>
    ground('#f7c6cf') +
    `<path d="M-20 262q52 -34 105 0t105 0t105 0t105 0V420H-20Z" fill="#3a7bd0"/><path d="M-20 310q52 -30 105 0t105 0t105 0t105 0V420H-20Z" fill="#2c63ae"/>` +
    at(
      200,
      250,
      `<path d="M-110 -20L-66 40H66L110 -20L34 -4L0 -96L-34 -4Z" fill="#fff"/><path d="M0 -96V40L66 40L110 -20L34 -4Z" fill="#dfe3e8"/><path d="M-60 10H-14M-54 24H-10M-16 -22H-6" stroke="#aab4bf" stroke-width="5"/>`,
      1,
      -4,
    ) +
    title('Perahu Kertas|Koran', 28, 58, 35, '#2c3f66', 'Jakarta'),
  'Tanah Basah': () =>
    ground('#4a3526') +
    rain('#8a6a4c', 34) +
    `<path d="M0 318Q100 290 200 316T400 306V400H0Z" fill="#2c1d13"/><path d="M200 320V210" stroke="#7fc25e" stroke-width="12" stroke-linecap="round"/><path d="M200 250C150 250 124 220 122 176C170 176 200 204 200 250ZM200 222C246 222 276 192 280 144C232 146 202 174 200 222Z" fill="#8fd36a"/>` +
    title('Tanah Basah', 200, 70, 38, '#f3e3cf', 'Jakarta', 'middle'),
  'Kaset Demo': () =>
    ground('#00907f') +
    at(200, 204, cassette('#ff5608'), 1.7, -8) +
    title('DEMO No. 3', 200, 364, 32, '#e3fff8', 'Source', 'middle', 900),
  'Dengar Dulu': () =>
    backdrop('blobs', S, S, '#d7e9ff', '#b9d7fb') +
    at(200, 196, headphones('#f70061'), 1.7) +
    title('Dengar Dulu', 200, 366, 36, '#1f4f86', 'Nunito', 'middle'),
};

/**
 * The file path comes from the key in `covers`, not from the lettering, so renaming a key changes
 * the path while the picture looks the same. Two keys with the same slug would claim the same
 * path. The drawing functions are passed on without being called, and the records keep the order
 * in which the covers are written.
 */
export const coverPictures: Picture[] = Object.entries(covers).map(([name, draw]) => ({
  file: `service/media/covers/${slugOf(name)}.jpg`,
  width: S,
  height: S,
  pixels: 480,
  draw,
}));
