/*
 * Builds the picture records for band logos, for the tiles of jobs, genres and topics, and for the
 * default picture of a chat group. A logo has its own drawing function, while a tile is put
 * together from a table row that pairs a label with the name of a shared small drawing. The label
 * becomes the file name, and the position of the row picks the two background colours. The small
 * drawings are built once when the module loads and reused by several tiles, but complete pictures
 * are put together when their draw function is called.
 */
import { backdrop, sparks } from '../backdrops';
import { mark } from '../mark';
import {
  cup,
  drums,
  electric,
  gongs,
  guitar,
  headphones,
  microphone,
  radio,
  speaker,
  turntable,
  synth,
  mixer,
  books,
  cameraPhoto,
  phone,
  sheet,
  metronome,
  cassette,
} from '../objects';
import { brand, ink, orange, pink, plum, sun } from '../palette';
import type { Picture } from '../renderer';
import { at, note, quaver, record } from '../shapes';

import { title } from './covers';
import { slugOf } from './portraits';

const white = '#fff';
/**
 * The side of the logos and of the chat group picture in drawing units. Their artwork is written
 * for 400 units, so this value cannot change alone. Tiles get their sizes from the calls to
 * `tiles` instead.
 */
const P = 400;
/**
 * Draws the background of a logo. The app shows members' pictures as circles, so `groupPictures` scales each logo down to
 * keep it out of the corners. This also scales the background, so the background must be larger than the picture.
 */
const ground = (color: string) => `<rect x="-60" y="-60" width="520" height="520" fill="${color}"/>`;

/** Bands and groups have a logo instead of a portrait. */
const bands: Record<string, () => string> = {
  'Tim Velumo': () =>
    `<defs>${brand('b', 1, 1)}</defs><rect x="-60" y="-60" width="520" height="520" fill="url(#b)"/>${at(60, 54, mark(white), 2.8)}`,
  'Senja Berisik': () =>
    `${ground('#2b1238')}<circle cx="200" cy="196" r="112" fill="#ff7a45"/><g stroke="#2b1238" stroke-width="13"><path d="M60 214H340M60 242H340M60 272H340"/></g><path d="M92 170l20 -34l20 60l22 -92l24 124l22 -150l24 150l22 -112l20 70l20 -32" fill="none" stroke="${white}" stroke-width="9" stroke-linejoin="round" stroke-linecap="round"/>${title('SENJA BERISIK', 200, 358, 34, white, 'Source', 'middle', 900)}`,
  'Kopi Hitam': () =>
    `${ground('#f3e3cf')}<circle cx="200" cy="180" r="128" fill="#1d1411"/>${at(192, 232, cup('#f3e3cf'), 1.35)}${title('KOPI HITAM', 200, 364, 43, '#1d1411', 'Source', 'middle', 900)}`,
  'Hujan Bulan Juni': () =>
    `${ground('#cfe0f3')}<path d="M200 70a112 112 0 0 1 112 112q-28 -24 -56 0q-28 -24 -56 0q-28 -24 -56 0q-28 -24 -56 0A112 112 0 0 1 200 70z" fill="#e5394f"/><path d="M200 56V74M200 176V262q0 26 -26 26t-24 -22" fill="none" stroke="#27496d" stroke-width="11" stroke-linecap="round"/><g stroke="#5f8fb8" stroke-width="7" stroke-linecap="round"><path d="M60 60v20M116 40v20M300 44v20M350 80v20M84 220v20M320 220v20M270 260v20"/></g>${title('hujan bulan juni', 200, 354, 37, '#27496d', 'Savers', 'middle', 700)}`,
  'Angin Timur': () =>
    `${ground('#00766a')}<g fill="none" stroke="#ffe3a3" stroke-width="19" stroke-linecap="round"><path d="M70 150H250a40 40 0 1 0 -40 -40M70 200H320a34 34 0 1 1 -34 34M70 250H210a30 30 0 1 1 -30 30"/></g>${title('ANGIN TIMUR', 200, 372, 34, '#ffe3a3', 'Nunito', 'middle')}`,
  'Biru Malam': () =>
    `${ground('#0f1f4b')}<path d="M232 66A118 118 0 1 0 306 262A126 126 0 0 1 232 66Z" fill="#6fb1ff"/>${at(250, 214, quaver('#ffe9b8'), 2)}${sparks(
      '#ffe9b8',
      [
        [310, 90, 15],
        [338, 160, 8],
      ],
    )}${title('Biru Malam', 200, 362, 46, '#dcebff', 'Savers', 'middle', 700)}`,
  'Gang Melati': () =>
    `${ground('#f9c74f')}${at(200, 168, [0, 60, 120, 180, 240, 300].map((turn) => `<path d="M0 0C-46 -40 -30 -104 0 -112C30 -104 46 -40 0 0Z" fill="#fff" stroke="${ink}" stroke-width="8" transform="rotate(${turn})"/>`).join('') + `<circle r="24" fill="${orange}" stroke="${ink}" stroke-width="8"/>`)}${title('GANG MELATI', 200, 362, 41, ink, 'Source', 'middle', 900)}`,
  'Tabuh Rata': () =>
    `${ground('#8b1e2d')}<g fill="none" stroke="#f9c74f" stroke-width="13"><circle cx="200" cy="168" r="104"/><circle cx="200" cy="168" r="70"/></g><circle cx="200" cy="168" r="34" fill="#f9c74f"/><path d="M64 40L150 120M336 40L250 120" stroke="#f3e7d8" stroke-width="17" stroke-linecap="round"/>${title('TABUH RATA', 200, 356, 42, '#f9c74f', 'Source', 'middle', 900)}`,
  'Besi Tua': () =>
    `${ground('#17141c')}<path d="M200 44L300 100V216L200 272L100 216V100Z" fill="none" stroke="#b9bfc9" stroke-width="15"/><path d="M156 112V206M156 112h40q24 0 24 22t-24 22h-40M156 156h46q26 0 26 25t-26 25h-46" fill="none" stroke="#e8694a" stroke-width="17" stroke-linejoin="round"/><path d="M20 330L60 290H340L380 330L340 372H60Z" fill="#b9bfc9"/>${title('BESI TUA', 200, 347, 46, '#17141c', 'Source', 'middle', 900)}`,
  'Orkes Pagi': () =>
    `${ground('#ffe3ea')}<path d="M80 220a120 120 0 0 1 240 0z" fill="#ff8a4c"/><g stroke="#ff8a4c" stroke-width="15" stroke-linecap="round"><path d="M200 76V48M112 112L92 92M288 112L308 92M70 180L44 172M330 180L356 172"/></g><path d="M50 232H350M80 262H320M120 292H280" stroke="#d1084f" stroke-width="11" stroke-linecap="round"/>${title('orkes pagi', 200, 366, 46, '#d1084f', 'Nunito', 'middle')}`,
};

/**
 * Two background colours followed by the markup of a drawing. The labels are documentation for the
 * reader: all three parts are plain strings, so the compiler would not notice if they were
 * swapped. `tiles` unpacks them by position.
 */
type Motif = [ground: string, figure: string, art: string];
/** Small drawings for jobs, genres and topics. Each is at most 260 units high. The middle of its lower edge is at (0, 0). */
const art = {
  guitar: at(0, -62, guitar('#d9772b'), 0.92, 12),
  electric: at(0, -62, electric(pink), 0.9, 12),
  mic: microphone(),
  keys: at(0, -30, synth(), 0.95),
  drums: at(0, 0, drums('#e5394f'), 0.95),
  gongs: at(0, 0, gongs(), 0.95),
  phones: at(0, -76, headphones(orange), 1.15),
  mixer: at(0, -24, mixer(), 0.9),
  speaker: speaker(ink, sun),
  turntable: at(0, -84, turntable('#f3e7d8', pink), 0.95),
  record: at(0, -84, record(pink), 1.6),
  cassette: at(0, -84, cassette(orange), 1.15, -8),
  books: at(0, 0, books(), 1.35),
  camera: at(0, -40, cameraPhoto(), 1.1),
  phone: at(0, 0, phone(plum), 1.1, 6),
  sheet: at(0, 0, sheet(), 1.2),
  metronome: at(0, 0, metronome(), 1.15),
  radio: at(0, -10, radio(), 0.95),
  note: at(-22, 0, note(white), 3.4),
  quaver: at(-10, 0, quaver(white), 3.4),
} satisfies Record<string, string>;
/**
 * The exact names of the drawings above. This works because `satisfies` checks the values but
 * keeps the literal keys; a `Record<string, string>` annotation would widen this type to any
 * string. A table row that names a drawing that does not exist is therefore a compile error.
 */
type Art = keyof typeof art;

/**
 * Colour pairs that the tiles take in turn, so neighbouring rows of a table differ. Adding a pair
 * at the end also recolours existing tiles from the ninth row on, because the divisor in `motif`
 * changes.
 */
const grounds: [string, string][] = [
  ['#d1084f', '#e32b6c'],
  ['#4b3a9e', '#5b49b3'],
  ['#00766a', '#0a887b'],
  ['#d8500f', '#ea6a2a'],
  ['#2466c4', '#3a7bd8'],
  ['#71339a', '#8446ae'],
  ['#b3372b', '#c64b3e'],
  ['#1f5b7a', '#2b6d8e'],
];
/**
 * The remainder makes the colour pairs start again when a table is longer than the list. Job row
 * 9, 'Media & Journalist', gives 9 % 8 = 1 and so gets the second pair with the radio drawing. The
 * cast holds as long as `grounds` is not empty and the index is a whole number from 0 up, as `map`
 * supplies it.
 */
const motif = (name: Art, index: number): Motif => [...(grounds[index % grounds.length] as [string, string]), art[name]];

/**
 * The order of the rows matters, because a row inserted in the middle shifts the colours of the
 * rows after it. Drawings may repeat: 'Singer' and 'Choir' share the microphone but get colour
 * pairs 1 and 6.
 */
const jobs: [string, Art][] = [
  ['Musician', 'guitar'],
  ['Singer', 'mic'],
  ['Songwriter', 'sheet'],
  ['Producer', 'mixer'],
  ['Sound Engineer', 'speaker'],
  ['DJ', 'turntable'],
  ['Music Teacher', 'metronome'],
  ['Manager', 'phone'],
  ['Event Organizer', 'drums'],
  ['Media & Journalist', 'radio'],
  ['Content Creator', 'camera'],
  ['Student', 'books'],
  ['Band', 'electric'],
  ['Orchestra', 'gongs'],
  ['Choir', 'mic'],
  ['Record Label', 'record'],
  ['Studio', 'phones'],
  ['Music School', 'keys'],
  ['Community', 'guitar'],
  ['Media', 'radio'],
  ['Venue', 'speaker'],
  ['Lainnya', 'note'],
];
/**
 * Labels are used for the file name and are not drawn, so the '&' in 'R&B' never reaches the
 * markup. 'Traditional' and 'World Music' share a drawing, and only their neighbouring positions
 * give them different colours. 'Orchestra' is also a job, but the folders keep the two files
 * apart.
 */
const genres: [string, Art][] = [
  ['Pop', 'mic'],
  ['Rock', 'electric'],
  ['Jazz', 'quaver'],
  ['Indie', 'cassette'],
  ['Folk', 'guitar'],
  ['Hip Hop', 'radio'],
  ['R&B', 'phones'],
  ['Soul', 'record'],
  ['Metal', 'drums'],
  ['Blues', 'guitar'],
  ['Funk', 'electric'],
  ['Reggae', 'speaker'],
  ['Dangdut', 'mic'],
  ['Keroncong', 'guitar'],
  ['Classical', 'sheet'],
  ['Electronic', 'keys'],
  ['House', 'turntable'],
  ['Traditional', 'gongs'],
  ['World Music', 'gongs'],
  ['Ska', 'drums'],
  ['Punk', 'electric'],
  ['Country', 'guitar'],
  ['Gospel', 'note'],
  ['Ambient', 'phones'],
  ['Lo-fi', 'cassette'],
  ['K-Pop', 'mic'],
  ['Latin', 'quaver'],
  ['Techno', 'mixer'],
  ['Trap', 'speaker'],
  ['Campursari', 'gongs'],
  ['Acoustic', 'guitar'],
  ['Alternative', 'electric'],
  ['Hardcore', 'drums'],
  ['Orchestra', 'sheet'],
  ['Film Score', 'camera'],
  ['Music Business', 'phone'],
];
/**
 * These twelve rows use twelve different drawings, so the last four can reuse the first four
 * colour pairs and still be told apart.
 */
const topics: [string, Art][] = [
  ['Obrolan', 'note'],
  ['Trending', 'speaker'],
  ['News', 'radio'],
  ['Kolaborasi', 'electric'],
  ['Karya Baru', 'record'],
  ['Menulis Lagu', 'sheet'],
  ['Gigs & Event', 'mic'],
  ['Alat & Studio', 'mixer'],
  ['Artist Spotlight', 'guitar'],
  ['Tanya Jawab', 'phone'],
  ['Belajar Musik', 'books'],
  ['Startup Musik', 'keys'],
];

/**
 * Makes one record per row. The index starts at 0 for each table, so every table begins with the
 * first colour pair. Labels in one table need different slugs, or two records would share a path.
 */
const tiles = (folder: string, width: number, height: number, pixels: number, rows: [string, Art][]): Picture[] =>
  rows.map(([name, which], index) => ({
    file: `service/media/icons/${folder}/${slugOf(name)}.jpg`,
    width,
    height,
    pixels,
    draw: () => {
      const [from, to, drawing] = motif(which, index);
      // A square counts as not wide: 300 by 300 takes the second branch, and the 320 by 200 job
      // tiles take the first. There the dark layer comes last, so it also covers the lower part of
      // the drawing. It is fully transparent down to 55% of the height, which is 110 of 200 units,
      // and then deepens to 66% at the bottom edge. The factor for the drawing is fixed at 0.58 on
      // wide tiles, but follows the height on the others: 300 / 300 * 1.1 = 1.1.
      const isWide = width > height;
      // On a wide tile, the app shows white text over the lower edge of the picture. So the picture is darker there.
      return isWide
        ? backdrop('blobs', width, height, from, to) +
            at(width * 0.74, height * 0.67, drawing, 0.58) +
            `<defs><linearGradient id="s" x2="0" y2="1"><stop offset=".55" stop-color="${ink}" stop-opacity="0"/><stop offset="1" stop-color="${ink}" stop-opacity=".66"/></linearGradient></defs><rect width="${width}" height="${height}" fill="url(#s)"/>`
        : backdrop('sun', width, height, from, to) + at(width / 2, height * 0.86, drawing, (height / 300) * 1.1);
    },
  }));

/**
 * Two speech bubbles that overlap, with the orange one later in the markup so that it lies on top.
 * The background is exactly as large as the picture, unlike `ground`, because this drawing is not
 * scaled down like the logos.
 */
const chatGroup = () =>
  `<rect width="400" height="400" fill="#e6dbfb"/><path d="M90 96H250a36 36 0 0 1 36 36V196a36 36 0 0 1 -36 36H170L120 276V232H90a36 36 0 0 1 -36 -36V132A36 36 0 0 1 90 96Z" fill="${plum}"/>` +
  `<path d="M170 180H310a32 32 0 0 1 32 32V268a32 32 0 0 1 -32 32H290V340L246 300H170a32 32 0 0 1 -32 -32V212A32 32 0 0 1 170 180Z" fill="${orange}"/>${at(216, 276, note(white), 1.7)}`;

/**
 * The default picture is the one PNG here and has a fixed path, because no label belongs to it.
 */
export const groupPictures: Picture[] = [
  ...Object.entries(bands).map(([name, draw]): Picture => ({
    file: `service/media/portraits/bands/${slugOf(name)}.jpg`,
    width: P,
    height: P,
    pixels: 420,
    // The inner `draw` is the band's own function from the table entry, not this property, so the
    // call does not recurse. Logos are written at full size, and the reduction happens here alone.
    draw: () => at(46, 40, draw(), 0.77),
  })),
  ...tiles('jobs', 320, 200, 420, jobs),
  ...tiles('genres', 300, 300, 240, genres),
  ...tiles('topics', 300, 300, 200, topics),
  { file: 'service/media/default-chatgroup-avatar.png', width: P, height: P, pixels: 240, draw: chatGroup },
];
