/*
 * Builds the list of pictures for the media folders of the service, each as a file path, a size
 * and a function that returns SVG markup. The scene lists pair a name with such a function,
 * `files` turns each list into entries for one folder, and `listingPictures` joins the results.
 * Markup is put together by string concatenation, so later parts paint over earlier ones. The
 * drawing functions run only when a caller invokes them, but the art of `perks` is made once while
 * the module loads. A scene gets no arguments, so its coordinates must fit the size that its list
 * is given at the end.
 */
import { amp } from '../amp';
import { backdrop, sparks, type Backdrop } from '../backdrops';
import { mark } from '../mark';
import {
  beams,
  books,
  bulbs,
  cameraPhoto,
  cassette,
  crowd,
  cup,
  drums,
  electric,
  gongs,
  guitar,
  headphones,
  metronome,
  microphone,
  mixer,
  phone,
  radio,
  sheet,
  skyline,
  speaker,
  stringsPack,
  synth,
  tee,
  turntable,
  van,
} from '../objects';
import { brand, cream, ink, orange, pink, plum, sky, sun, teal, violet } from '../palette';
import { person, type Look } from '../people';
import type { Picture } from '../renderer';
import { at, cloud, confetti, note, quaver, record } from '../shapes';

import { title } from './covers';
import { lookOf, slugOf } from './portraits';

/**
 * Used both as an argument for helpers that take a colour and directly inside `fill` and `stroke`
 * attributes, so the value must stay a complete SVG colour. Many shapes below have `#fff` written
 * in their own markup and do not follow this constant. Changing it would therefore recolour
 * titles, pills and the arc of `mic`, but not, for example, the sheet behind the chart in
 * `statistik`.
 */
const white = '#fff';
/**
 * A scene that fills a shape with `url(#b)` puts this string in front of its shapes, because such
 * a reference is looked up by id inside the same SVG document. The id passed to `brand` and the
 * one in `url(#b)` have to change together. The first banner and the `velumo-learn` popup use it
 * for their whole ground. The string holds no visible shape of its own and is built once.
 */
const defs = `<defs>${brand('b', 1, 1)}</defs>`;

/**
 * Places a person so that the origin of the person's drawing lands on `x`, `y`. The nested `svg`
 * starts 80 units left of and 60 above that origin, which is why both are subtracted after
 * scaling. With 72, 130 and 0.7 the box starts at 16, 88 and measures 392 by 322. A nested `svg`
 * clips by default, so the figure ends in a straight cut at `y + 400 * scale`. Scenes hide that
 * cut at the canvas edge or behind something painted later: 50 + 400 * 0.5 is 250, just where the
 * floor of the Connect banner begins. Pass a `Look` to override single features, such as the
 * mouth.
 */
const bust = (who: string | Look, x: number, y: number, scale: number) =>
  `<svg x="${x - 80 * scale}" y="${y - 60 * scale}" width="${560 * scale}" height="${460 * scale}" viewBox="-80 -60 560 460">${person(typeof who === 'string' ? lookOf(who) : who)}</svg>`;

/**
 * Fills the canvas from `y` down to its bottom edge over the full width. `height` is the height of
 * the whole canvas, not the thickness of the floor: with a height of 360 and `y` at 270, the strip
 * is 90 units high. `y` must stay below `height`, since a rectangle with a negative height is not
 * drawn. The place of the call in a scene matters. Called after a bust or an object, the floor
 * covers its lower part, and called before, the object stands in front of it.
 */
const floor = (width: number, height: number, y: number, color: string) =>
  `<rect y="${y}" width="${width}" height="${height - y}" fill="${color}"/>`;
/**
 * Draws a label whose left edge is `x` and whose top is `y`. SVG cannot size a box to its text, so
 * the width is an estimate of 0.64 of the font size per character, plus 0.9 of it as padding on
 * both sides. For `Tahun Baru` at size 15 that is 10 * 15 * 0.64 + 27 = 123. The text is centred
 * in that width, so an error in the estimate is shared by both sides. The height and the corner
 * radius follow from `size`, which keeps the ends round. The caller must see to it that `x` plus
 * the width stays on the canvas.
 */
const pill = (x: number, y: number, text: string, fill: string, color: string, size = 15) => {
  const width = text.length * size * 0.64 + size * 1.8;
  return `<rect x="${x}" y="${y}" width="${width}" height="${size * 2}" rx="${size}" fill="${fill}"/><text x="${x + width / 2}" y="${y + size * 1.35}" text-anchor="middle" font-family="Jakarta" font-weight="700" font-size="${size}" fill="${color}">${text}</text>`;
};
/**
 * Puts the mark and the word next to each other in one group, so that `scale` enlarges both and
 * their distance alike. The mark is first reduced to 0.2 inside the group, which means that its
 * final size is 0.2 times `scale`. The offset of 26 leaves room for that reduced mark, so changing
 * 0.2 calls for a new offset as well. At 28, 28 with the default scale, the word starts at x 54 on
 * a baseline at y 44, and the popups begin their titles below it at 96.
 */
const signature = (x: number, y: number, color = white, scale = 1) =>
  at(
    x,
    y,
    `${at(0, 0, mark(color), 0.2)}<text x="26" y="16" font-family="Jakarta" font-weight="800" font-size="17" fill="${color}">velumo</text>`,
    scale,
  );

/**
 * The name ends up in the file name, so renaming a scene moves its picture to another path. Names
 * have to differ within a list, but two lists can share one, as `kota` in the artworks and the
 * covers, because each list has its own folder. Keeping the drawing as a function means that
 * building the lists costs no drawing work. The function takes no size, so a scene must be written
 * for the canvas of the list it is in. The tables for podcasts, perks and missions are mapped to
 * this same pair.
 */
type Scene = [name: string, draw: () => string];
/**
 * Side of the square canvas that posters, podcast covers, artworks and rewards share. Helpers such
 * as `backdrop`, `beams` and `crowd` receive it, while plain grounds have 400 written in their
 * markup and the positions of titles and figures are fixed numbers. A new value here would
 * therefore resize only some layers of a scene. To change the format, adjust the scenes too.
 */
const P = 400;

/**
 * Square posters of auditions, events and live sessions. Don't put important details into the upper left or the lower left
 * corner, because the app shows labels there.
 */
const posters: Scene[] = [
  [
    'Open Stage Festival Suara Kota',
    () =>
      `<rect width="400" height="400" fill="#2b1b5a"/>${beams(P, P, '#ff9ad0', [0.1, 0.5, 0.9])}${title('OPEN|STAGE', 24, 120, 70, sun, 'Source', 'start', 900)}${title('Festival Suara Kota', 26, 220, 23, white)}${at(300, 346, electric(pink), 1.1, 18)}${crowd(P, P, '#160d33', 1.2)}`,
  ],
  [
    'Festival Suara Kota',
    () =>
      `<rect width="400" height="400" fill="#f2556b"/>${beams(P, P, '#ffe3a3', [0.1, 0.5, 0.9])}${title('FESTIVAL', 200, 116, 62, white, 'Source', 'middle', 900)}${title('Suara Kota', 200, 162, 40, '#2b1238', 'Jakarta', 'middle')}${skyline(P, P, 180, '#7a1f52', sun)}${crowd(P, P, '#2b1238', 1.2)}`,
  ],
  [
    'Malam Akustik Taman',
    () =>
      `<rect width="400" height="400" fill="#1f3d3a"/><circle cx="300" cy="96" r="40" fill="#ffe9b8"/><circle cx="70" cy="270" r="80" fill="#2f5e55"/><circle cx="340" cy="280" r="86" fill="#2f5e55"/>${bulbs(P, 204)}${at(200, 330, guitar('#e9a23b'), 1.05, 8)}${title('Malam|Akustik', 28, 106, 48, white)}${title('TAMAN', 30, 188, 26, sun, 'Source', 'start', 900)}`,
  ],
  [
    'Audisi Band Kampus Nusantara',
    () =>
      `${backdrop('split', P, P, '#f9c74f', '#ff7a2f')}${title('Audisi Band|Kampus', 26, 102, 42, ink)}${title('NUSANTARA', 26, 178, 28, '#b3122e', 'Source', 'start', 900)}${at(200, 384, drums('#b3122e'), 1.3)}`,
  ],
  [
    'Kompilasi "Suara Baru 2027"',
    () =>
      `${backdrop('rings', P, P, '#f70061', '#ff2f80')}${at(200, 290, record(sun), 2)}${title('SUARA|BARU', 200, 114, 62, white, 'Source', 'middle', 900)}${pill(222, 350, 'Kompilasi 2027', ink, white)}`,
  ],
  [
    'Desain Poster Pekan Jazz',
    () =>
      `<rect width="400" height="400" fill="#f3e7d8"/><circle cx="130" cy="150" r="104" fill="#ff5608"/><rect x="190" y="60" width="150" height="210" fill="#2f6fd0"/><path d="M60 262Q180 122 360 272" fill="none" stroke="${ink}" stroke-width="17"/>${at(280, 200, note(white), 2.2, 8)}${title('Desain Poster|Pekan Jazz', 26, 304, 34, ink)}`,
  ],
  [
    'Lagu Tema Museum Musik',
    () =>
      `${backdrop('arches', P, P, '#6b3a1f', '#7e4a2a')}${at(200, 388, gongs(), 1.2)}${title('Lagu Tema|Museum Musik', 200, 98, 38, '#ffe3b0', 'Savers', 'middle', 700)}`,
  ],
  [
    'Cover Art untuk Kompilasi Lo-fi',
    () =>
      `<rect width="400" height="400" fill="#b9a6ea"/><rect x="46" y="50" width="308" height="214" rx="18" fill="#4b3a80"/><circle cx="280" cy="112" r="30" fill="#ffe9b8"/>${at(0, 0, `<g transform="translate(46 50)">${skyline(308, 214, 120, '#35285f', sun)}</g>`)}<rect x="30" y="262" width="340" height="17" rx="8" fill="#6b4a8a"/>${at(98, 250, cup(pink), 0.75)}${at(270, 261, cassette(orange), 0.6)}${title('Cover Art|Lo-fi', 28, 326, 42, '#35285f', 'Nunito')}`,
  ],
  [
    'Audisi Vokal Orkestra Tahun Baru',
    () =>
      `${backdrop('rays', P, P, '#1d2b5c', '#263773')}${sparks(sun, [
        [50, 190, 16],
        [346, 210, 20],
        [60, 262, 10],
      ])}${bust('Nadia Kirana', 72, 130, 0.7)}${title('Audisi Vokal|Orkestra', 200, 102, 43, white, 'Savers', 'middle', 700)}${pill(24, 304, 'Tahun Baru', sun, ink)}`,
  ],
  [
    'Panggung Akustik Taman Kota',
    () =>
      `<rect width="400" height="400" fill="#cfe9c9"/><circle cx="80" cy="250" r="74" fill="#6fae6a"/><circle cx="330" cy="240" r="86" fill="#5a9a5a"/><rect x="72" y="250" width="16" height="110" fill="#7a4a2b"/><rect x="322" y="250" width="16" height="110" fill="#7a4a2b"/>${floor(P, P, 340, '#8fc98a')}${bulbs(P, 166)}${at(200, 344, guitar('#d9772b'), 0.95)}${title('Panggung Akustik', 200, 100, 38, '#1f5b3a', 'Jakarta', 'middle')}${title('TAMAN KOTA', 200, 138, 26, '#1f5b3a', 'Source', 'middle', 900)}`,
  ],
  [
    'Pekan Jazz Kota Dingin',
    () =>
      `<rect width="400" height="400" fill="#12305a"/><path d="M0 300L90 170L160 250L260 110L400 280V400H0Z" fill="#1c4a85"/><path d="M226 158L260 110L300 158L276 150L260 166L246 148Z" fill="#fff"/>${bust('Hendra Gunawan', 96, 150, 0.63)}${title('PEKAN JAZZ', 200, 112, 58, sun, 'Source', 'middle', 900)}${title('Kota Dingin', 42, 148, 27, white, 'Savers', 'start', 700)}`,
  ],
  [
    'Malam Keroncong Pelabuhan',
    () =>
      `<rect width="400" height="400" fill="#7a1f3d"/><circle cx="200" cy="232" r="98" fill="#ffcf7a"/>${floor(P, P, 300, '#3d0f22')}<path d="M60 300L90 340H310L340 300Z" fill="#ffe9d0"/><path d="M190 300V130M190 140L300 280H190ZM182 160L104 280H182Z" fill="#fff3e0" stroke="#5c2530" stroke-width="5"/>${title('Malam Keroncong', 200, 88, 38, '#ffe9d0', 'Savers', 'middle', 700)}${title('Pelabuhan', 200, 121, 31, '#ffcf7a', 'Savers', 'middle', 700)}${at(92, 384, quaver('#ffcf7a'), 0.9)}${at(300, 384, note('#ffcf7a'), 0.9)}`,
  ],
  [
    'Rilis EP Lampu Kota',
    () =>
      `<rect width="400" height="400" fill="#f2556b"/><circle cx="312" cy="120" r="58" fill="#ffe9b8"/>${skyline(P, P, 200, '#2b1238', sun)}${title('LAMPU|KOTA', 24, 118, 66, white, 'Source', 'start', 900)}${pill(26, 304, 'Rilis EP • Senja Berisik', white, '#b3122e', 14)}`,
  ],
  [
    'Pasar Piringan Hitam',
    () =>
      `${backdrop('halftone', P, P, '#ffd23f', '#ffb300')}${at(110, 250, record(pink), 1.9)}${at(226, 290, record(teal), 1.7)}${at(322, 240, record(orange), 1.5)}${title('Pasar Piringan|Hitam', 26, 106, 47, ink)}`,
  ],
  [
    'Workshop Gamelan Elektronik',
    () =>
      `${backdrop('waves', P, P, '#006d77', '#0a7f8a')}${at(200, 312, gongs(), 0.86)}${at(200, 384, synth(), 1.25)}${title('Gamelan|Elektronik', 200, 102, 43, white, 'Jakarta', 'middle')}`,
  ],
  [
    'Konser Amal Akhir Pekan',
    () =>
      `<rect width="400" height="400" fill="#ffe3ea"/><path d="M200 330C110 262 62 214 62 152C62 106 98 78 134 78C164 78 186 94 200 118C214 94 236 78 266 78C302 78 338 106 338 152C338 214 290 262 200 330Z" fill="#f70061"/>${title('Konser|Amal', 200, 194, 58, white, 'Jakarta', 'middle')}${title('Akhir Pekan', 200, 372, 32, '#b3124a', 'Jakarta', 'middle')}`,
  ],
  // Wide cards in the app show only the upper part of a poster. So the title is at the top, and the speaker is below it.
  ...(
    [
      ['Mixing vokal yang hangat', 'Dimas Wicaksono', '#3b2a6b', '#4d3a85', 'Mixing Vokal|yang Hangat'],
      ['Kontrak dan royalti tanpa takut', 'Wulan Safitri', '#0d5c75', '#126f8c', 'Kontrak dan|Royalti'],
      ['Menulis siaran pers musik', 'Intan Permatasari', '#e5394f', '#ef5367', 'Menulis|Siaran Pers'],
      ['Musik untuk film pendek', 'Bayu Prasetyo', '#1d2b5c', '#29396f', 'Musik untuk|Film Pendek'],
      ['Vokal tradisi untuk musik masa kini', 'Sekar Ayuningtyas', '#8a4b26', '#9b5a33', 'Vokal Tradisi|Masa Kini'],
      ['Mengatur panggung kecil', 'Galih Nugroho', '#00766a', '#0a887b', 'Mengatur|Panggung Kecil'],
      ['Dari demo ke rilisan', 'Dimas Wicaksono', '#c43a12', '#d64d24', 'Dari Demo|ke Rilisan'],
      ['Manajemen tur hemat', 'Wulan Safitri', '#71339a', '#8245ac', 'Manajemen|Tur Hemat'],
      ['Siaran langsung dari kamar', 'Galih Nugroho', '#a3195b', '#b62c6e', 'Siaran Langsung|dari Kamar'],
      ['Menata lagu untuk paduan suara', 'Bayu Prasetyo', '#2b6b4f', '#3a7d60', 'Menata Lagu|Paduan Suara'],
    ] as const
  ).map(([name, host, ground, figure, words]): Scene => [
    name,
    () =>
      `${backdrop('arches', P, P, ground, figure)}${bust(host, 156, 186, 0.6)}${title(words, 26, 104, 40, white)}${pill(26, 308, host, white, ground, 14)}`,
  ]),
];

/**
 * Drawn around its own origin, so `x`, `y` is a point inside the body and not the foot. The body
 * reaches from -70 to 18 and the base line lies at 62. At 350, 74 with scale 0.56, as on the
 * podcast covers, this gives a top near 35 and a base near 109, to the right of the title's start.
 * `color` changes the body only; the holder and the stand keep `white`, so they show best on a
 * strong or dark ground. The grille lines are translucent black and so darken whatever body colour
 * is chosen.
 */
const mic = (x: number, y: number, scale: number, color: string) =>
  at(
    x,
    y,
    `<rect x="-26" y="-70" width="52" height="88" rx="26" fill="${color}"/><path d="M-42 -6a42 42 0 0 0 84 0M0 38V62M-24 62H24" fill="none" stroke="${white}" stroke-width="10" stroke-linecap="round"/><path d="M-26 -46H-4M-26 -28H-4M-26 -10H-4" stroke="#000" stroke-opacity=".2" stroke-width="6"/>`,
    scale,
  );

/** Square covers of the podcast albums. */
const podcasts: Scene[] = (
  [
    ['Ruang Tengah', ['Intan Permatasari'], '#ffcf7a', '#ffbd52', ink, 'sun'],
    ['Uang dan Nada', ['Wulan Safitri'], '#00907f', '#0fa392', white, 'rings'],
    ['Kamar Produksi', ['Dimas Wicaksono'], '#4b3a9e', '#5b49b3', white, 'bars'],
    ['Suara Panggung', ['Galih Nugroho'], '#e5394f', '#f0566a', white, 'rays'],
    ['Tembang Baru', ['Sekar Ayuningtyas'], '#f3dcc0', '#e9c594', '#6b2f1f', 'arches'],
    ['Musik untuk Gambar', ['Bayu Prasetyo'], '#bfe0f7', '#a4d1f1', '#123a63', 'blobs'],
    ['Obrolan Belakang Panggung', ['Intan Permatasari', 'Wulan Safitri'], '#2b1b3d', '#3d2957', white, 'halftone'],
    ['Dua Belas Nada', ['Dimas Wicaksono'], '#0b4f7d', '#135f92', white, 'waves'],
    ['Satu Tarikan', ['Sekar Ayuningtyas'], '#ffb3c7', '#ff9cb6', '#5c1030', 'sun'],
    ['Segera Mengudara', ['Galih Nugroho'], '#3c4a57', '#4a5a68', white, 'rings'],
    ['Ruang Kendali', ['Wulan Safitri', 'Dimas Wicaksono'], '#f08a24', '#f89b3d', ink, 'bars'],
  ] as [string, string[], string, string, string, Backdrop][]
).map(([name, hosts, ground, figure, color, kind]) => [
  name,
  () =>
    backdrop(kind, P, P, ground, figure) +
    hosts
      .map((host, i) =>
        bust(host, hosts.length > 1 ? -14 + i * 168 : 72, hosts.length > 1 ? 172 : 112, hosts.length > 1 ? 0.62 : 0.76),
      )
      .join('') +
    title(
      name.replace(' ', '|').replace('Belakang Panggung', 'Belakang|Panggung').replace('untuk Gambar', 'untuk Gambar'),
      26,
      62,
      name.length > 16 ? 38 : 44,
      color,
    ) +
    mic(350, 74, 0.56, pink),
]);

/**
 * Width of the 4 : 3 canvas for `news` and `venues`. Several patterns are tuned to it with plain
 * numbers. In `hiphop`, bricks are 60 wide at a pitch of 66 and odd rows move left by 33, so the
 * eighth brick of an odd row still ends at 7 * 66 - 33 + 60 = 489, past the right edge. With fewer
 * bricks, those rows would show a gap. The rain in `suara-hujan` wraps its x positions at 480 for
 * the same canvas.
 */
const W = 480;
/**
 * Height that goes with `W`. In `suara-hujan` the drops start between 120 and 339, because the
 * remainder of 220 is added to 120, which keeps them below the upper part of the sky. In `arsip`
 * the varying amount that lowers the top of a book is also taken off its height. So the books in
 * the first row end at 34 + 62 = 96, exactly on the shelf, whatever their size, and the next rows
 * repeat this 100 units further down. Change both places together, or books will float or sink.
 */
const H = 360;

/** Pictures for news, posts, collaborations and venues, without text. Format 4 : 3. */
const news: Scene[] = [
  [
    'studio',
    () =>
      `${backdrop('bars', W, H, '#3b2f5c', '#483b6e')}${floor(W, H, 270, '#2a2044')}${at(70, 272, speaker(), 1.1)}${at(410, 272, speaker(), 1.1)}${bust('Dimas Wicaksono', 122, 28, 0.59)}${at(240, 326, mixer(), 1.25)}`,
  ],
  ['piringan', () => `${backdrop('blobs', W, H, '#ffd9c7', '#ffc4a8')}${at(240, 186, turntable(cream, pink), 1.75)}`],
  [
    'keroncong',
    () =>
      `${backdrop('arches', W, H, '#7a1f3d', '#8d2d4c')}${bulbs(W, 46)}${bust('Melati Puspita', 150, 66, 0.62)}${bust('Eko Susanto', -18, 108, 0.52)}${bust('Putri Maharani', 300, 108, 0.52)}${floor(W, H, 320, '#4d0f24')}`,
  ],
  [
    'kontrak',
    () =>
      `${backdrop('sun', W, H, '#d7e9ff', '#b4d3fb')}${at(200, 300, sheet(-7), 1.6)}${at(320, 250, `<path d="M-70 40L40 -70L64 -46L-46 64L-80 74Z" fill="${orange}"/><path d="M-70 40L-46 64L-80 74Z" fill="${ink}"/>`, 1)}${floor(W, H, 318, '#a9c6ec')}`,
  ],
  [
    'festival',
    () =>
      `<rect width="480" height="360" fill="#f2556b"/>${beams(W, H, white, [0.12, 0.5, 0.88])}<rect x="60" y="70" width="360" height="200" rx="12" fill="#5c1440"/>${bust('Andika Putra', 164, 96, 0.4)}${at(110, 270, speaker(), 0.85)}${at(370, 270, speaker(), 0.85)}${confetti(W, 130, 26, 41)}${crowd(W, H, '#2b0f24', 1.3)}`,
  ],
  [
    'drum',
    // The drawing is smaller than in the other pictures, because wide banners in the app show only the middle of this one.
    () =>
      `${backdrop('rays', W, H, '#00907f', '#0fa392')}<g transform="translate(72 58) scale(.7)">${bust('Budi', 124, -16, 0.58)}${at(240, 346, drums(pink), 1.4)}</g>`,
  ],
  [
    'perempuan-mixing',
    () =>
      `${backdrop('halftone', W, H, '#71339a', '#8446ae')}${bust('Tari Kusuma', 132, 40, 0.56)}${floor(W, H, 282, '#4a1d69')}${at(240, 320, mixer(), 1.5)}`,
  ],
  [
    'kaset',
    () =>
      `${backdrop('waves', W, H, '#00907f', '#0ca493')}${at(150, 140, cassette(orange), 1.15, -12)}${at(330, 150, cassette(sun, white), 1.15, 10)}${at(236, 250, cassette(pink), 1.25, -3)}`,
  ],
  [
    'wawancara',
    () =>
      `${backdrop('split', W, H, '#ffe3ea', '#ffc3d6')}${bust('Ayu Larasati', 230, 58, 0.64)}${bust('Intan Permatasari', -10, 92, 0.6)}${mic(240, 250, 0.8, ink)}`,
  ],
  [
    'suara-hujan',
    () =>
      `<rect width="480" height="360" fill="#4f7ca8"/>${at(60, 40, cloud('#dfe9f3'), 1.5)}${at(300, 20, cloud('#c9d9e9'), 1.7)}<g stroke="#bcd3e8" stroke-width="5" stroke-linecap="round">${Array.from({ length: 34 }, (_, i) => `<path d="M${(i * 89) % 480} ${120 + ((i * 53) % 220)}l-8 22"/>`).join('')}</g>${bust({ ...lookOf('Alya Ramadhani'), mouth: 'sing' }, 116, 96, 0.66)}`,
  ],
  [
    'aplikasi',
    () =>
      `${backdrop('rings', W, H, '#ffede3', '#ffdccb')}${at(150, 330, phone(violet), 1.75, -8)}${at(330, 336, phone(teal), 1.55, 9)}${at(250, 90, note(pink), 1.4, 8)}`,
  ],
  [
    'gamelan-synth',
    () => `${backdrop('hills', W, H, '#ffe0b0', '#e9a23b')}${at(240, 262, gongs(), 1.15)}${at(240, 338, synth(), 1.45)}`,
  ],
  [
    'hiphop',
    () =>
      `<rect width="480" height="360" fill="#e8694a"/><g fill="#c9503a">${Array.from({ length: 7 }, (_, row) => Array.from({ length: 8 }, (__, i) => `<rect x="${i * 66 - (row % 2) * 33}" y="${row * 54}" width="60" height="48" rx="4"/>`).join('')).join('')}</g>${bust('Reza Fadillah', 106, 56, 0.76)}`,
  ],
  [
    'luthier',
    () =>
      `${backdrop('blobs', W, H, '#e9dcc3', '#dcc79f')}${floor(W, H, 300, '#a8723f')}${bust({ ...lookOf('Eko Susanto'), gear: [] }, -14, 70, 0.58)}${at(330, 262, guitar('#cf8a45'), 1.2, 8)}<path d="M216 290h60M216 276h34" stroke="#7a4a26" stroke-width="12" stroke-linecap="round"/>`,
  ],
  [
    'tur',
    () =>
      `<rect width="480" height="360" fill="#bfe6ec"/><circle cx="380" cy="84" r="40" fill="${sun}"/><path d="M0 250L110 130L200 220L310 110L480 250Z" fill="#6fae9a"/>${floor(W, H, 248, '#4d5b6b')}<path d="M0 306H480" stroke="#fff" stroke-width="7" stroke-dasharray="36 26"/>${at(230, 290, van(orange), 1.5)}`,
  ],
  [
    'film',
    () =>
      `${backdrop('sun', W, H, '#1d2b5c', '#2c3d78')}<rect x="110" y="140" width="260" height="160" rx="12" fill="#f4f6f8"/><path d="M104 132L356 78L364 112L112 166Z" fill="${ink}"/><path d="M140 124l30 28M200 112l30 28M260 99l30 28M318 86l30 28" stroke="#fff" stroke-width="13"/>${at(226, 262, note(pink), 1.9)}`,
  ],
  [
    'metronom',
    () => `${backdrop('arches', W, H, '#e6dbfb', '#d7c6f8')}${at(240, 308, metronome(), 1.7)}${floor(W, H, 308, '#b9a0ea')}`,
  ],
  [
    'kafe',
    () =>
      `<rect width="480" height="360" fill="#6b4a3a"/>${bulbs(W, 40)}<rect x="30" y="90" width="130" height="120" rx="10" fill="#ffe3b0"/><path d="M95 90V210M30 150H160" stroke="#6b4a3a" stroke-width="8"/>${bust('Wahyu Setiawan', 176, 62, 0.6)}${floor(W, H, 302, '#4a3026')}${at(90, 296, cup(white), 1.1)}`,
  ],
  ['radio', () => `${backdrop('rays', W, H, '#ff8a4c', '#ffa06b')}${at(240, 296, radio(), 1.65)}`],
  [
    'alat',
    () =>
      `${backdrop('split', W, H, '#c9efe7', '#a6e0d3')}${at(110, 250, electric(pink), 1.05, -10)}${at(236, 252, guitar('#d9772b'), 1.05, 4)}${at(380, 298, speaker(), 1.3)}${floor(W, H, 318, '#7fc9b8')}`,
  ],
  ['suling', () => `${backdrop('hills', W, H, '#ffe6a8', '#7fae6a')}${bust('Made Arsana', 110, 46, 0.78)}`],
  [
    'siaran',
    () =>
      `${backdrop('blobs', W, H, '#ffdbe6', '#ffc3d6')}${bust('Farah Nabila', 116, 62, 0.7)}${at(96, 326, phone(pink), 1.3, -8)}`,
  ],
  [
    'orkestra',
    () =>
      `${backdrop('rings', W, H, '#5c1230', '#6f1d3e')}${bust('Putri Maharani', -20, 90, 0.55)}${bust('Rani Oktaviani', 286, 90, 0.55)}${bust('Bayu Prasetyo', 134, 62, 0.58)}${floor(W, H, 326, '#3a0a1d')}`,
  ],
  [
    'arsip',
    () =>
      `<rect width="480" height="360" fill="#e3cda4"/>${[0, 1, 2].map((row) => `<rect x="20" y="${96 + row * 100}" width="440" height="12" fill="#8a5a2b"/>` + Array.from({ length: 17 }, (_, i) => `<rect x="${30 + i * 25}" y="${34 + row * 100 + ((i * 7 + row) % 3) * 5}" width="21" height="${62 - ((i * 7 + row) % 3) * 5}" rx="2" fill="${[pink, teal, orange, plum, sky, sun, '#8a4b26'][(i * 3 + row * 2) % 7]}"/>`).join('')).join('')}`,
  ],
  [
    'foh',
    () =>
      `<rect width="480" height="360" fill="#1d1638"/>${beams(W, H, '#f70061', [0.15, 0.85])}${beams(W, H, '#3287ec', [0.5])}${bust('Galih Nugroho', 122, 40, 0.58)}${at(240, 338, mixer(), 1.5)}`,
  ],
  [
    'lagu-pendek',
    () =>
      `${backdrop('rays', W, H, '#ffdbe6', '#ffc9da')}<rect x="222" y="44" width="36" height="34" rx="8" fill="${ink}"/><circle cx="240" cy="196" r="124" fill="${ink}"/><circle cx="240" cy="196" r="106" fill="#fff"/><path d="M240 196V90A106 106 0 0 1 332 143Z" fill="${pink}"/>${at(222, 262, note(ink), 2)}`,
  ],
  [
    'royalti',
    () =>
      `${backdrop('waves', W, H, '#00907f', '#0ca493')}${[
        [150, 270],
        [150, 244],
        [150, 218],
        [250, 270],
        [250, 244],
        [250, 218],
        [250, 192],
        [250, 166],
        [350, 270],
        [350, 244],
      ]
        .map(
          ([x, y]) =>
            `<ellipse cx="${x}" cy="${(y ?? 0) + 12}" rx="52" ry="18" fill="#d99b2b"/><ellipse cx="${x}" cy="${y}" rx="52" ry="18" fill="${sun}"/>`,
        )
        .join('')}${at(236, 140, note(white), 1.5)}${at(146, 190, quaver(white), 1.3)}${at(346, 216, quaver(white), 1.3)}`,
  ],
  [
    'pendengar',
    () =>
      `${backdrop('rings', W, H, '#4b3a9e', '#5b49b3')}${bust({ ...lookOf('Lia'), gear: ['headphones'], gearColor: pink }, -22, 90, 0.58)}${bust({ ...lookOf('Tomi Hartanto'), gear: ['headphones'], gearColor: sun }, 272, 90, 0.58)}${bust('Farah Nabila', 116, 76, 0.62)}${floor(W, H, 322, '#35287a')}`,
  ],
  [
    'sampul',
    () =>
      `${backdrop('split', W, H, '#ffede3', '#ffd7c2')}${at(130, 190, `<rect x="-80" y="-80" width="160" height="160" rx="6" fill="${teal}"/><circle r="48" fill="${sun}"/>`, 1, -10)}${at(350, 186, `<rect x="-80" y="-80" width="160" height="160" rx="6" fill="${plum}"/><path d="M-80 40Q-30 -20 10 20T80 0V80H-80Z" fill="${orange}"/>`, 1, 9)}${at(240, 200, `<rect x="-88" y="-88" width="176" height="176" rx="6" fill="${pink}"/>${at(-16, 40, note(white), 2.2)}`, 1, -2)}`,
  ],
  [
    'statistik',
    () =>
      `${backdrop('arches', W, H, '#d7e9ff', '#c1dcfc')}<rect x="80" y="70" width="320" height="210" rx="18" fill="#fff"/>${[60, 96, 76, 130, 110, 160].map((h, i) => `<rect x="${112 + i * 45}" y="${256 - h}" width="28" height="${h}" rx="7" fill="${[sky, teal, sun, orange, pink, plum][i]}"/>`).join('')}<path d="M126 180L171 150L216 166L261 116L306 132L351 84" fill="none" stroke="${ink}" stroke-width="7" stroke-linejoin="round" stroke-linecap="round"/>`,
  ],
  [
    'jam-session',
    () =>
      `${backdrop('halftone', W, H, '#e5394f', '#f0566a')}${bust('Surya Mahendra', 284, 100, 0.56)}${bust('Gilang Permana', -26, 96, 0.58)}${bust('Dewi Lestarini', 124, 76, 0.6)}${floor(W, H, 330, '#8b1e2d')}`,
  ],
  [
    'lirik',
    () =>
      `${backdrop('sun', W, H, '#fff3d1', '#ffe08a')}${at(200, 320, sheet(-8), 1.75)}${at(364, 290, cup(white), 1.3)}${floor(W, H, 334, '#e2b25c')}`,
  ],
  [
    'setlist',
    () =>
      `<rect width="480" height="360" fill="#3a1418"/>${beams(W, H, sun, [0.5])}${floor(W, H, 250, '#5c2530')}${at(150, 300, sheet(-14), 1.3)}${at(300, 306, microphone(), 1.15)}${at(410, 310, speaker(), 1)}`,
  ],
  [
    'mastering',
    () =>
      `${backdrop('bars', W, H, '#00766a', '#0a887b')}${at(110, 300, speaker(), 1.5)}${at(370, 300, speaker(), 1.5)}<path d="M176 190h14l10 -40l14 90l14 -130l14 160l14 -120l12 60l10 -20h16" fill="none" stroke="${sun}" stroke-width="8" stroke-linejoin="round" stroke-linecap="round"/>${floor(W, H, 300, '#00554c')}`,
  ],
  ['kamera', () => `${backdrop('rays', W, H, '#f9c74f', '#fbd676')}${at(240, 262, cameraPhoto(), 2)}`],
];

/**
 * Width shared by banners, thumbnails and the wide covers. `headline` and `centredPill` take `B /
 * 2` as their middle, so they suit only canvases of this width. Other scenes have 320 written as
 * their centre, among them the first banner and the thumbnails with a mixer or drums, and these
 * would not follow a new value.
 */
const B = 640;
/**
 * Height of banners and thumbnails; the wide covers use the same width but are 250 high. Equal to
 * `H` in value, yet it belongs to another format, so the two can change separately. The people in
 * `two` and `still` are placed to end exactly here: 192 + 400 * 0.42 and 152 + 400 * 0.52 both
 * give 360. With a greater height, the straight lower cut of those busts would become visible.
 */
const BH = 360;
/**
 * Draws a banner with a text above a drawing. Both are in the middle, because some lists in the app cut the banner to a
 * square, and others to a narrow strip.
 */
const wide = (ground: string, figure: string, kind: Backdrop, words: string, sub: string, art: string) =>
  backdrop(kind, B, BH, ground, figure) + art + headline(words, sub, white, ground);
/**
 * Uses two colours in swapped roles: `color` paints the title and the body of the pill, and
 * `ground` the letters on the pill. `wide` passes the banner's own ground, so the letters look cut
 * out of the pill. The premium banner passes ink and white instead. It returns no background and
 * has to come after the art to stay readable on top of it. `wide` can refer to this constant
 * although it is declared further down, because no banner is drawn while the module is loading.
 */
const headline = (words: string, sub: string, color: string, ground: string) =>
  title(words, B / 2, 95, 40, color, 'Jakarta', 'middle') + centredPill(150, sub, color, ground);
/**
 * Centres a label on a canvas of width `B`, while `pill` starts from a left edge. The width is
 * taken as 10 units for each character plus 16 at both ends, which suits the fixed font size of
 * 16. `Panduan komunitas` has 17 characters, so the box is 202 wide and runs from 219 to 421, with
 * 320 in its middle. The square cut from the middle of a banner is 360 wide, from 140 to 500. A
 * text of 32 characters still fits into it with 352 units, and one of 33 does not.
 */
const centredPill = (y: number, text: string, color: string, ground: string) =>
  `<rect x="${B / 2 - text.length * 5 - 16}" y="${y}" width="${text.length * 10 + 32}" height="30" rx="15" fill="${color}"/><text x="${B / 2}" y="${y + 20.5}" text-anchor="middle" font-family="Jakarta" font-weight="700" font-size="16" fill="${ground}">${text}</text>`;
/**
 * Two people side by side, placed evenly around the middle of a banner. The middle of a bust's box
 * lies 200 * 0.42 = 84 units right of its origin, so the two centres are at 238 and 402, and
 * halfway between them is 320. Their boxes overlap from about 284 to 356, and there the right
 * person is painted over the left one. When moving one origin, move the other by the same amount
 * in the opposite direction to keep the pair centred.
 */
const two = (left: string, right: string) => bust(left, 154, 192, 0.42) + bust(right, 318, 192, 0.42);

/** Banners of announcements and categories. Format 16 : 9. */
const banners: Scene[] = [
  [
    '1000 Zidaroz Portal',
    () =>
      `${defs}<rect width="640" height="360" fill="url(#b)"/><g fill="none" stroke="#fff" stroke-opacity=".14" stroke-width="26"><circle cx="320" cy="260" r="90"/><circle cx="320" cy="260" r="160"/><circle cx="320" cy="260" r="230"/></g>${two('Kevin Wijaya', 'Wulan Safitri')}${title('1000', 320, 112, 70, white, 'Jakarta', 'middle')}${title('ZIDAROZ PORTAL', 320, 138, 24, white, 'Jakarta', 'middle')}${centredPill(150, 'Untuk pendiri startup musik', white, '#d1084f')}`,
  ],
  [
    'Festival Suara Kota',
    () =>
      wide(
        '#2b1b5a',
        '#38266f',
        'halftone',
        'Festival|Suara Kota',
        '60 penampil • 4 panggung',
        beams(B, BH, '#ff9ad0', [0.1, 0.9]) + bust('Andika Putra', 236, 190, 0.42) + crowd(B, BH, '#160d33', 0.8),
      ),
  ],
  [
    'Diskon akhir tahun untuk Premium',
    () =>
      `${defs}${backdrop('rays', B, BH, '#ffb02e', '#ffc14f')}${confetti(B, 330, 34, 77)}${at(
        254,
        190,
        amp({
          eyes: 'happy',
          mouth: 'laugh',
          left: [
            [-10, 120],
            [0, 60],
          ],
          right: [
            [250, 120],
            [240, 60],
          ],
        }),
        0.56,
      )}${headline('Premium|Akhir Tahun', 'Lebih hemat s.d. 31 Des', ink, white)}`,
  ],
  [
    'Panduan komunitas',
    () => wide('#00766a', '#0a887b', 'arches', 'Saling|Dukung', 'Panduan komunitas', two('Maya Anggraini', 'Yosef Wenda')),
  ],
  // These two banners contain no text, because the app shows the title of the announcement and a logo over their lower edge.
  [
    'Sesi spesial bulan ini',
    () => backdrop('rings', B, BH, '#0d5c75', '#126f8c') + bust('Bayu Prasetyo', 220, 50, 0.5) + floor(B, BH, 250, '#083b4c'),
  ],
  [
    'Jadi pembicara di Velumo Connect',
    () =>
      backdrop('waves', B, BH, '#71339a', '#8245ac') +
      bust('Tari Kusuma', 250, 50, 0.5) +
      mic(206, 210, 0.7, sun) +
      floor(B, BH, 250, '#3f1a5a'),
  ],
];

/**
 * Draws an object on the left and a person on the right. The app shows a play icon between them. Both are near the middle,
 * because some lists in the app cut the picture to a square.
 */
const still = (ground: string, figure: string, kind: Backdrop, left: string, who: string | Look) =>
  `${backdrop(kind, B, BH, ground, figure)}${left}${bust(who, 336, 152, 0.52)}`;
/**
 * Drawn around the origin for use inside `at`, which gives it its place and size. The outline is
 * one closed path: a large arc of radius 38 between -24 and 24, then a curve on both sides that
 * narrows it to a neck 32 units wide. The two white bars repeat that width and a smaller one of
 * 22, each centred on zero. The whole shape reaches from about -63 to 53, so at scale 1.3 and y
 * 250 it stays between roughly 168 and 319, inside the thumbnail.
 */
const bulb = `<path d="M-24 4a38 38 0 1 1 48 0q-8 8 -8 22H-16q0 -14 -8 -22Z" fill="${sun}"/><rect x="-16" y="31" width="32" height="9" rx="4.5" fill="#fff"/><rect x="-11" y="44" width="22" height="9" rx="4.5" fill="#fff"/>`;
/**
 * A presentation board with its anchor between the panel and the feet. The panel ends at -4, and
 * the legs start at that same height in the same white, so no seam shows. They come last in the
 * markup but touch only the lower edge and leave the pink curve free. The legs end at 44 plus a
 * round cap of 4. At y 306 and scale 1.1, this puts the feet at about 359, just above the lower
 * edge of the thumbnail. A larger scale needs a smaller y.
 */
const board = `<rect x="-62" y="-96" width="124" height="92" rx="10" fill="#fff"/><path d="M-44 -28L-16 -54L6 -38L42 -76" fill="none" stroke="${pink}" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/><path d="M-30 -4L-44 44M30 -4L44 44" stroke="#fff" stroke-width="8" stroke-linecap="round"/>`;

/**
 * Preview pictures of the learning videos. Format 16 : 9. In the app, a play icon covers the middle of the picture, and a
 * badge may cover the upper left corner.
 */
const thumbnails: Scene[] = [
  [
    'Teknik petikan jari untuk pemula',
    () => still('#f2740f', '#ff8a33', 'sun', at(204, 262, note(white), 2.2, -8), 'Wahyu Setiawan'),
  ],
  ['Menata gain di mixer kecil', () => `${backdrop('bars', B, BH, '#2b2350', '#3a3069')}${at(320, 346, mixer(), 1.3)}`],
  [
    'Menulis reff yang nempel di kepala',
    () => still('#d1084f', '#e32b6c', 'halftone', at(206, 270, sheet(), 0.9), 'Citra Dewanti'),
  ],
  [
    'Pemanasan vokal 5 menit',
    () =>
      still('#00907f', '#12a695', 'waves', at(206, 360, microphone(sun), 0.95), {
        ...lookOf('Alya Ramadhani'),
        mouth: 'sing',
        eyes: 'closed',
      }),
  ],
  ['Dasar-dasar ritme', () => `${backdrop('rays', B, BH, '#e5394f', '#f0566a')}${at(320, 346, drums(sun), 1.3)}`],
  ['Membuat beat dari suara dapur', () => still('#ffd23f', '#ffdf73', 'blobs', at(200, 346, cup(pink), 1.9), 'Kevin Wijaya')],
  ['Memvalidasi ide startup musik', () => still('#1d2b5c', '#29396f', 'rings', at(204, 250, bulb, 1.3), 'Wulan Safitri')],
  ['Menyusun tim pendiri', () => still('#71339a', '#8245ac', 'arches', bust('Kevin Wijaya', 100, 152, 0.52), 'Yoga Saputra')],
  ['Presentasi tiga menit', () => still('#c43a12', '#d64d24', 'split', at(204, 306, board, 1.1), 'Dimas Wicaksono')],
  ['Rekaman rumahan dari awal', () => still('#12355b', '#1b4674', 'waves', at(206, 360, microphone(), 0.95), 'Dimas Wicaksono')],
  [
    'Klinik gitar, rekaman lama',
    () => still('#5a4634', '#6b5541', 'halftone', at(200, 318, guitar('#d9772b'), 0.95, -12), 'Wahyu Setiawan'),
  ],
];

/**
 * Pictures of places on the same canvas as `news`. Objects share the height of the surface they
 * stand on, so shift them together with it: in the first scene the speakers and the microphone are
 * placed at 262, where the stage begins, and the stage ends at 262 + 34 = 296, where the floor
 * starts. In the last scene the stage reaches down to 270, the lawn begins there, and the crowd is
 * painted last because it stands in front of everything.
 */
const venues: Scene[] = [
  [
    'Ruang Putih',
    () =>
      `<rect width="480" height="360" fill="#f4f1ea"/>${bulbs(W, 50, '#ffcf7a')}<rect x="90" y="110" width="300" height="160" fill="#fff"/><rect x="70" y="262" width="340" height="34" rx="5" fill="#c9a27a"/>${at(130, 262, speaker(), 0.85)}${at(350, 262, speaker(), 0.85)}${at(240, 262, microphone(), 0.72)}${floor(W, H, 296, '#e3dccf')}`,
  ],
  [
    'Studio Teguh',
    () =>
      `${backdrop('bars', W, H, '#8a4b26', '#9b5a33')}${floor(W, H, 280, '#5c3018')}${at(170, 300, drums('#2f6fd0'), 1.15)}${at(350, 286, speaker(), 1.2)}${at(420, 262, electric(pink), 0.85, 8)}`,
  ],
  [
    'Taman Krida',
    () =>
      `<rect width="480" height="360" fill="#8fd3f2"/>${at(40, 40, cloud(white), 1.1)}<circle cx="70" cy="220" r="70" fill="#5a9a5a"/><circle cx="420" cy="220" r="76" fill="#5a9a5a"/><path d="M120 150L240 80L360 150V270H120Z" fill="#ff7a45"/><rect x="140" y="160" width="200" height="110" fill="#5c1440"/>${at(240, 262, microphone(), 0.45)}${floor(W, H, 270, '#8fc98a')}${crowd(W, H, '#2f6b45', 1)}`,
  ],
];

/** Square artworks from the members' portfolios. */
const artworks: Scene[] = [
  [
    'kota',
    () =>
      `<rect width="400" height="400" fill="#ffcf7a"/>${skyline(P, P, 280, '#b3122e', '#ffcf7a')}<circle cx="90" cy="90" r="46" fill="#fff6e0"/>`,
  ],
  [
    'ilustrasi-lirik',
    () =>
      `<rect width="400" height="400" fill="#0d5c75"/><g fill="none" stroke="#ffe3a3" stroke-width="13" stroke-linecap="round"><path d="M60 130q40 -46 70 0q30 -46 70 0M190 220q40 -46 70 0q30 -46 70 0M70 310q30 -34 52 0q22 -34 52 0"/></g><circle cx="320" cy="92" r="36" fill="#ff7a45"/>`,
  ],
  [
    'sketsa-sampul',
    () =>
      `<rect width="400" height="400" fill="#f3e7d8"/><circle cx="200" cy="200" r="140" fill="#e5394f"/><path d="M200 60A140 140 0 0 1 200 340Z" fill="#2f6fd0"/><circle cx="150" cy="176" r="17" fill="#fff"/><path d="M226 176q26 -24 52 0" fill="none" stroke="#fff" stroke-width="12" stroke-linecap="round"/><path d="M140 250q60 50 120 0" fill="none" stroke="#fff" stroke-width="14" stroke-linecap="round"/>`,
  ],
  [
    'batik',
    () =>
      `<rect width="400" height="400" fill="#3b1f14"/><g>${Array.from({ length: 25 }, (_, i) => at(40 + (i % 5) * 80, 40 + Math.floor(i / 5) * 80, [0, 90, 180, 270].map((turn) => `<ellipse cy="-20" rx="11" ry="19" fill="${i % 2 ? '#e9a23b' : '#f3dcc0'}" transform="rotate(${turn + 45})"/>`).join('') + '<circle r="5" fill="#c9442f"/>')).join('')}</g>`,
  ],
  [
    'ombak',
    () =>
      `<rect width="400" height="400" fill="#ffe9d6"/><circle cx="270" cy="150" r="76" fill="#ff5608"/>${[0, 1, 2, 3, 4, 5].map((i) => `<path d="M-30 ${200 + i * 34}q46 -50 92 0t92 0t92 0t92 0t92 0V420H-30Z" fill="${i % 2 ? '#fff' : '#123a63'}"/>`).join('')}`,
  ],
  [
    'gitar-bunga',
    () =>
      `${backdrop('blobs', P, P, '#c9efe7', '#aee3d8')}${at(200, 250, guitar('#e5394f'), 1.45, -14)}${[
        [90, 110, pink],
        [310, 130, orange],
        [320, 320, plum],
        [80, 320, sun],
      ]
        .map(([x, y, c]) =>
          at(
            Number(x),
            Number(y),
            [0, 72, 144, 216, 288].map((turn) => `<circle cy="-20" r="15" fill="${c}" transform="rotate(${turn})"/>`).join('') +
              '<circle r="11" fill="#fff"/>',
          ),
        )
        .join('')}`,
  ],
  [
    'poster-tur',
    () =>
      `<rect width="400" height="400" fill="#f9c74f"/>${at(210, 290, van('#e5394f'), 1.3)}<path d="M0 304H400" stroke="${ink}" stroke-width="10"/>${title('TUR JAWA', 200, 92, 76, ink, 'Source', 'middle', 900)}${title('7 kota • 1 mobil', 28, 360, 27, ink)}`,
  ],
  [
    'foto-panggung',
    () =>
      `<rect width="400" height="400" fill="#1a1030"/>${beams(P, P, '#f70061', [0.1, 0.9])}${beams(P, P, '#3287ec', [0.5])}${bust('Rizky Firmansyah', 86, 110, 0.58)}${crowd(P, P, '#0a0616', 1.2)}`,
  ],
  [
    'kucing',
    () =>
      `<rect width="400" height="400" fill="#b9a6ea"/><path d="M110 330C80 190 130 130 130 130L126 70L176 112H224L274 70L270 130S320 190 290 330Z" fill="${ink}"/><circle cx="166" cy="178" r="13" fill="${sun}"/><circle cx="234" cy="178" r="13" fill="${sun}"/><path d="M192 204h16l-8 9z" fill="${pink}"/>${at(200, 164, headphones(orange), 1.14)}`,
  ],
  [
    'kolase-kaset',
    () =>
      `<rect width="400" height="400" fill="#fff3ea"/><rect x="40" y="50" width="160" height="200" fill="#00907f"/><circle cx="250" cy="150" r="90" fill="#f70061"/>${at(120, 280, cassette(sun), 1.1, -14)}<path d="M230 240L370 220L350 360L220 350Z" fill="#2f6fd0"/>${at(290, 330, note(white), 1.9, 6)}`,
  ],
];

/** Draws a tile that opens a feature and contains its name. Format 16 : 9. */
const tile = (ground: string, figure: string, words: string, art: string): string =>
  backdrop('blobs', 320, 180, ground, figure) + art + title(words, 20, 46, 29, white);
/**
 * These names are used as file names exactly as written, because `files` leaves out `slugOf` for
 * this folder. Keep the underscores and the spelling unless the path is meant to change. The title
 * occupies the upper left, so the art sits on the right or starts lower down. `Collab` has a
 * single line of text, and its two people reach further left, from about x 81, but begin only near
 * y 50. A title of two lines would run into them. Busts placed at 170, 50 extend past the right
 * and lower edges, where the canvas cuts them.
 */
const tiles: Scene[] = [
  ['artist', () => tile('#71339a', '#8446ae', 'Artist|Spotlight', bust('Vina Rosalina', 170, 50, 0.42))],
  ['vm_session', () => tile('#0d6c88', '#167e9c', 'Velumo|Connect', bust('Dimas Wicaksono', 170, 50, 0.42))],
  [
    'vm_learn',
    () => tile('#4b3a9e', '#5b49b3', 'Velumo|Learn', at(246, 118, headphones(sun), 0.78) + at(246, 172, books(), 0.5)),
  ],
  ['event_audition', () => tile('#e0480f', '#f0602a', 'Event &amp;|Audition', at(250, 176, microphone(sun), 0.72))],
  [
    'collaboration',
    () => tile('#2672d9', '#3d86e8', 'Collab', bust('Gilang Permana', 108, 70, 0.34) + bust('Ana Sari', 196, 70, 0.34)),
  ],
  ['news_update', () => tile('#00766a', '#0a887b', 'News', at(244, 164, radio(), 0.72))],
];

/**
 * The coins print just the first two characters of their name, so `15 Poin` shows 15. This works
 * for amounts of two digits; `100 Poin` would show 10. The darker disc lies 8 units lower than the
 * yellow one of the same size, and the sliver left visible looks like the thickness of the coin.
 * In the shirt scene the mark has to follow the shirt to be seen on it. The return type `Scene` in
 * the `map` makes the compiler check each array as a name with its drawing function.
 */
const rewards: Scene[] = [
  ...['15 Poin', '25 Poin', '50 Poin'].map((name): Scene => [
    name,
    () =>
      `${backdrop('rays', P, P, '#fff3d1', '#ffe9ad')}<circle cx="200" cy="200" r="118" fill="#e59a16"/><circle cx="200" cy="192" r="118" fill="${sun}"/><circle cx="200" cy="192" r="94" fill="none" stroke="#e59a16" stroke-width="9"/>${title(name.slice(0, 2), 200, 222, 86, '#a8640a', 'Jakarta', 'middle')}${sparks(
        orange,
        [
          [72, 80, 17],
          [330, 92, 20],
        ],
      )}`,
  ]),
  [
    'Voucher Velumo Connect',
    () =>
      `${backdrop('sun', P, P, '#c9efe7', '#a3e0d3')}${at(200, 200, `<path d="M-130 -70H130V-26a26 26 0 0 0 0 52V70H-130V26a26 26 0 0 0 0 -52Z" fill="${teal}"/><path d="M54 -58V58" stroke="#fff" stroke-width="8" stroke-dasharray="12 13"/>${at(-86, -50, mark(white), 1)}`, 1, -9)}`,
  ],
  [
    'Lucky Box',
    () =>
      `${backdrop('rays', P, P, '#ffe3ea', '#ffd0dc')}${at(200, 230, `<rect x="-100" y="-60" width="200" height="150" rx="14" fill="${pink}"/><rect x="-114" y="-92" width="228" height="50" rx="12" fill="#ff2f80"/><rect x="-20" y="-92" width="40" height="182" fill="${sun}"/><path d="M0 -94C-66 -160 -100 -90 0 -94C100 -90 66 -160 0 -94Z" fill="none" stroke="${sun}" stroke-width="20" stroke-linejoin="round"/>`)}${sparks(
        orange,
        [
          [70, 90, 17],
          [330, 110, 20],
          [338, 300, 12],
        ],
      )}`,
  ],
  ['Mikrofon kondensor', () => `${backdrop('sun', P, P, '#e6dbfb', '#cdb7f5')}${at(200, 350, microphone(), 1.45)}`],
  ['Set senar gitar', () => `${backdrop('sun', P, P, '#ffede3', '#ffd2ba')}${at(200, 205, stringsPack(), 2)}`],
  [
    'Kaos Velumo',
    () => `${backdrop('sun', P, P, '#d7e9ff', '#b4d3fb')}${at(200, 205, tee(pink), 1.6)}${at(168, 176, mark(white), 0.64)}`,
  ],
  ['Headphone studio', () => `${backdrop('sun', P, P, '#c9efe7', '#a3e0d3')}${at(200, 190, headphones(ink), 1.8)}`],
  ['Sesi mentoring produser', () => `${backdrop('sun', P, P, '#fff3d1', '#ffe08a')}${bust('Dimas Wicaksono', 66, 130, 0.68)}`],
];

/**
 * Wide pictures, for example for profiles and podcast categories. They contain no text, because the app itself shows the name
 * of the member or category.
 */
const covers: Scene[] = [
  [
    'panggung',
    () =>
      `<rect width="640" height="250" fill="#2b1b5a"/>${beams(B, 250, '#ff9ad0', [0.1, 0.35, 0.65, 0.9])}${crowd(B, 250, '#160d33', 1)}`,
  ],
  [
    'kota',
    () =>
      `<rect width="640" height="250" fill="#f2556b"/><circle cx="470" cy="80" r="44" fill="#ffe9b8"/>${skyline(B, 250, 170, '#2b1238', sun)}`,
  ],
  [
    'laut',
    () =>
      `<rect width="640" height="250" fill="#bfe6ec"/><circle cx="150" cy="76" r="36" fill="#ff8f5a"/>${[0, 1, 2, 3].map((i) => `<path d="M-40 ${126 + i * 32}q40 -32 80 0t80 0t80 0t80 0t80 0t80 0t80 0t80 0t80 0V270H-40Z" fill="${['#7cc7d6', '#4fa9c4', '#2f88ad', '#1f6a92'][i]}"/>`).join('')}`,
  ],
  [
    'taman',
    () =>
      `<rect width="640" height="250" fill="#1f3d3a"/><circle cx="80" cy="190" r="90" fill="#2f5e55"/><circle cx="560" cy="180" r="100" fill="#2f5e55"/>${bulbs(B, 60)}${at(320, 230, speaker(), 0.8)}${at(250, 236, guitar('#e9a23b'), 0.7, -8)}`,
  ],
  [
    'meja',
    () =>
      `${backdrop('bars', B, 250, '#3b2f5c', '#4a3b72')}${at(320, 236, mixer(), 1.4)}${at(90, 240, speaker(), 1.05)}${at(550, 240, speaker(), 1.05)}`,
  ],
  [
    'piringan',
    () =>
      `${backdrop('waves', B, 250, '#d1084f', '#e32b6c')}${at(150, 130, record(sun), 1.7)}${at(320, 150, record(teal), 1.5)}${at(490, 120, record(orange), 1.7)}`,
  ],
  [
    'gunung',
    () =>
      `<rect width="640" height="250" fill="#ffcf9a"/><circle cx="440" cy="100" r="50" fill="#ff7a45"/><path d="M0 190L130 70L230 170L360 60L500 180L640 90V250H0Z" fill="#6b3a5c"/><path d="M0 230Q160 170 320 216T640 200V250H0Z" fill="#4a2344"/>`,
  ],
];

/** Pictures for the benefits of a premium membership. Format 180 : 102. */
const perks: Scene[] = (
  [
    ['Artist page', '#71339a', '#8446ae', bust('Vina Rosalina', 176, 40, 0.42)],
    ['Upload lagu', '#d1084f', '#e32b6c', at(226, 150, note(white), 2.6)],
    ['Kolaborasi', '#2672d9', '#3d86e8', bust('Gilang Permana', 116, 62, 0.34) + bust('Ana Sari', 206, 62, 0.34)],
    ['Prioritas audition', '#e0480f', '#f0602a', at(252, 172, microphone(sun), 0.72)],
  ] as const
).map(([name, ground, figure, drawing]) => [
  name,
  () => backdrop('blobs', 320, 181, ground, figure) + drawing + title(name.replace(' ', '|'), 20, 46, 28, white),
]);

/** The drawings for the categories of missions. In a square tile, the drawing is moved to the left by `left` units. */
const missionArt: [name: string, kind: Backdrop, ground: string, figure: string, left: number, art: () => string][] = [
  [
    'Misi Harian',
    'rays',
    '#5a2f86',
    '#6f43a0',
    60,
    () =>
      at(
        150,
        30,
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
        0.6,
      ),
  ],
  [
    'Sapa Komunitas',
    'arches',
    '#00766a',
    '#0a887b',
    56,
    () => `${bust('Maya Anggraini', 96, 46, 0.36)}${bust('Yosef Wenda', 190, 46, 0.36)}`,
  ],
  [
    'Lengkapi Profilmu',
    'blobs',
    '#2672d9',
    '#3d86e8',
    60,
    () =>
      `<rect x="150" y="60" width="140" height="96" rx="14" fill="#fff"/>${bust({ ...lookOf('Ayu Larasati') }, 156, 63, 0.2)}<path d="M236 86H274M236 106H274M236 126H258" stroke="#b9d7fb" stroke-width="9" stroke-linecap="round"/>`,
  ],
  [
    'Dukung Musisi Lokal',
    'halftone',
    '#d1084f',
    '#e32b6c',
    24,
    () =>
      `${bust('Nadia Kirana', 160, 36, 0.4)}${at(34, 34, '<path d="M96 126C60 98 46 80 46 62C46 46 58 36 72 36C83 36 91 42 96 52C101 42 109 36 120 36C134 36 146 46 146 62C146 80 132 98 96 126Z" fill="#fff"/>', 0.7)}`,
  ],
];

/**
 * The pictures at the top of the pages of mission categories. The drawing is in the middle, because the app shows the page's
 * title over the upper part of the picture, and a card over the lower part.
 */
const missions = missionArt.map(([name, kind, ground, figure, , art]): Scene => [
  name,
  () => backdrop(kind, 320, 180, ground, figure) + at(62, 30, art(), 0.72),
]);

/** Square tiles that open the page of a mission category. They contain the category's name, because the app adds no text. */
const missionTiles = missionArt.map(([name, kind, ground, figure, left, art]): Scene => [
  name,
  () => backdrop(kind, 320, 320, ground, figure) + at(-left, 140, art()) + title(name.replace(' ', '|'), 24, 62, 36, white),
]);

/**
 * Draws a rounded tile of 240 by 240 with one or two lines of text. If there is a second line, the
 * baseline of the first moves up from 140 to 128 to make room for it at 164. The font size depends
 * on the number of characters and not on a measured width: up to five get 52 and longer texts 38.
 * `Bill` has four, so it is set at 52. The text is white on `ground`, so choose a colour that is
 * dark enough. Nothing is painted outside the rounded corners, which is why the payment list asks
 * for PNG, a format that can keep them transparent.
 */
const slim = (text: string, ground: string, sub = '') =>
  `<rect width="240" height="240" rx="54" fill="${ground}"/><text x="120" y="${sub ? 128 : 140}" text-anchor="middle" font-family="Jakarta" font-weight="800" font-size="${text.length > 5 ? 38 : 52}" fill="#fff">${text}</text><text x="120" y="164" text-anchor="middle" font-family="Jakarta" font-weight="700" font-size="22" fill="#fff" fill-opacity=".85">${sub}</text>`;
/** Icons for the payment methods. They replace the logos of banks and wallets, which must not be distributed with the app. */
const payment: Scene[] = [
  ['bca_va', () => slim('VA', '#2f6fd0', 'Bank B')],
  ['bni_va', () => slim('VA', '#00907f', 'Bank N')],
  ['echannel', () => slim('Bill', '#e0a100', 'Bank M')],
  ['gopay', () => slim('Go', '#00a3c4', 'e-wallet')],
  ['permata_va', () => slim('VA', '#4d9a3a', 'Bank P')],
];

/**
 * Ground for small icons on a canvas of 100 by 100, used by `benefits` and `links`. The art is
 * painted over the tile without being clipped to its rounded shape, so position and scale alone
 * decide what stays inside. The bust on the artist icon, for example, is placed at y 20 with scale
 * 0.2 and ends at 20 + 400 * 0.2 = 100, the lower edge of the tile.
 */
const chip = (ground: string, art: string) => `<rect width="100" height="100" rx="26" fill="${ground}"/>${art}`;
/**
 * Small counterparts of the pictures in `perks`, with two more subjects. Where both lists cover a
 * benefit, they show the same people or objects, so replace a person in both places to keep them
 * matching. In the collaboration icon the middles of the busts fall at -4 + 34 = 30 and 38 + 34 =
 * 72, about evenly around the centre. The ticket's side arcs run from -7 to 7 and bend inwards,
 * which gives the notches. The voucher in `rewards` has the same outline at a larger size, drawn
 * with its own path.
 */
const benefits: Scene[] = [
  ['artist-page', () => chip('#ffe3ea', bust('Vina Rosalina', 12, 20, 0.2))],
  ['kolaborasi', () => chip('#d7e9ff', bust('Gilang Permana', -4, 30, 0.17) + bust('Ana Sari', 38, 30, 0.17))],
  ['prioritas-audition', () => chip('#ffede3', at(50, 90, microphone(), 0.38))],
  ['upload-lagu', () => chip('#e6dbfb', at(42, 72, note(plum), 1.1))],
  ['velumo-connect', () => chip('#c9efe7', at(50, 44, headphones(teal), 0.42))],
  [
    'voucher-event',
    () =>
      chip(
        '#fff3d1',
        at(
          50,
          50,
          `<path d="M-34 -19H34V-7a7 7 0 0 0 0 14V19H-34V7a7 7 0 0 0 0 -14Z" fill="${orange}"/><path d="M14 -14V14" stroke="#fff" stroke-width="4" stroke-dasharray="5 5"/>`,
          1,
          -10,
        ),
      ),
  ],
];

/**
 * Turns a list of scenes into entries for one folder, all with the same size and file type.
 * `width` and `height` are the units in which the scenes are drawn, and must match the canvas that
 * their coordinates assume. `pixels` is handed on unchanged. `draw` is passed as a function and
 * not called here. Tile names go into the path directly, so `vm_learn` becomes
 * `service/media/tiles/vm_learn.jpg`, while names in other folders pass through `slugOf`.
 * Duplicates are not checked: two scenes with the same resulting name in a folder would give two
 * entries for one path.
 */
const files = (folder: string, width: number, height: number, pixels: number, scenes: Scene[], type = 'jpg'): Picture[] =>
  scenes.map(([name, draw]) => ({
    file: `service/media/${folder}/${folder === 'tiles' ? name : slugOf(name)}.${type}`,
    width,
    height,
    pixels,
    draw,
  }));

/** The challenge of the week, shown at the top of its topic. Format 27 : 11. */
const challenges: Scene[] = [
  [
    'cover',
    () =>
      `${backdrop('waves', 540, 220, '#00907f', '#0ca897')}${bust('Dewi Lestarini', 296, 34, 0.5)}${title('Tantangan|Minggu Ini', 32, 74, 42, white)}${pill(32, 144, 'Nyanyikan lagu daerahmu', white, '#00766a', 16)}`,
  ],
];

/** Pop-up banners on Home. Format 4 : 5. */
const popups: Scene[] = [
  [
    'velumo-learn',
    () =>
      `${defs}<rect width="400" height="500" fill="url(#b)"/><circle cx="200" cy="330" r="170" fill="#fff" opacity=".14"/><circle cx="200" cy="330" r="118" fill="#fff" opacity=".14"/>${bust({ ...lookOf('Farah Nabila') }, 24, 152, 0.88)}${signature(28, 28)}${title('Belajar musik|setiap minggu', 28, 96, 45, white)}${pill(28, 164, 'Podcast & video baru', white, '#d1084f', 16)}`,
  ],
  [
    'maestro',
    () =>
      `${defs}<rect width="400" height="500" fill="#1f1846"/><circle cx="200" cy="330" r="170" fill="#f9c74f" opacity=".16"/><circle cx="200" cy="330" r="118" fill="#f9c74f" opacity=".2"/>${bust({ ...lookOf('Nadia Kirana') }, 24, 152, 0.88)}${signature(28, 28)}${title('Jadi Maestro,|naik panggung', 28, 96, 45, white)}${pill(28, 164, 'Penawaran terbatas', '#f9c74f', '#1f1846', 16)}`,
  ],
];

/** Icons for links to the music and videos of a band on other sites. */
const links: Scene[] = [
  ['dengar', () => chip(teal, at(38, 74, note(white), 1.2))],
  ['tonton', () => chip(pink, '<path d="M40 32V68L70 50Z" fill="#fff" stroke="#fff" stroke-width="8" stroke-linejoin="round"/>')],
];

/**
 * The only export, so a new list takes effect only once it has a line here. Each line repeats the
 * canvas of its list, and nothing compares the two: perks, for instance, are drawn 181 units high
 * and tiles 180, although both are 320 wide. The array is built while the module loads, so it has
 * to stay below all lists; reading a `const` before its declaration has run throws an error. The
 * icons with rounded corners are PNG because JPEG has no transparency, and the other lists use the
 * default type, since their scenes fill the whole canvas.
 */
export const listingPictures: Picture[] = [
  ...files('icons/links', 100, 100, 160, links, 'png'),
  ...files('challenges', 540, 220, 1000, challenges),
  ...files('popups', 400, 500, 800, popups),
  ...files('posters', P, P, 560, posters),
  ...files('podcasts', P, P, 480, podcasts),
  ...files('news', W, H, 640, news),
  ...files('banners', B, BH, 860, banners),
  ...files('thumbnails', B, BH, 640, thumbnails),
  ...files('venues', W, H, 640, venues),
  ...files('artworks', P, P, 640, artworks),
  ...files('tiles', 320, 180, 520, tiles),
  ...files('rewards', P, P, 400, rewards),
  ...files('profile-covers', B, 250, 900, covers),
  ...files('perks', 320, 181, 520, perks),
  ...files('missions', 320, 180, 520, missions),
  ...files('mission-tiles', 320, 320, 480, missionTiles),
  ...files('payment', 240, 240, 160, payment, 'png'),
  ...files('icons/benefits', 100, 100, 160, benefits, 'png'),
];
