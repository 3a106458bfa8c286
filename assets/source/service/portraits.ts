/*
 * Turns two tables of people into picture entries, each with a file path, a size and a function
 * that returns the portrait as SVG. A table row supplies a name, the settings for the backdrop and
 * the look of the person. The name has two uses: its slug becomes the file name, and its exact
 * spelling is the key by which lookOf finds the look for other drawings. Building the list only
 * joins up data; backdrop and person run when the draw function of an entry is called.
 */
import { backdrop, type Backdrop } from '../backdrops';
import { person, type Look } from '../people';
import type { Picture } from '../renderer';

/**
 * The fields are found by position: pictureOf unpacks all five in this order, and lookOf takes the
 * look by its index, 4. A field added before the look therefore needs a change in both places. The
 * two colours are plain strings, so the type checker accepts them in the wrong order. The ground
 * comes first and the figure second, as with '#ffd9c7' and '#ff9a6b' in the first row.
 */
type Portrait = [name: string, kind: Backdrop, ground: string, figure: string, look: Look];

/**
 * Must stay above both tables, because their rows read it while the module loads, and a const
 * can't be read before its own line has run. Rows that spell out '#ffffff' do not follow a change
 * made here.
 */
const white = '#ffffff';

/**
 * A row added here yields one more picture in the men folder. Names have to differ even after
 * slugOf, since two equal slugs would give two entries the same file. Each row sets skin, hair,
 * wear, color and mouth, and adds other keys where it needs them. Rows with aged also set a grey
 * hairColor, and gearColor appears only beside gear.
 */
const men: Portrait[] = [
  ['Raka Pratama', 'sun', '#ffd9c7', '#ff9a6b', { skin: 2, hair: 'mullet', wear: 'jacket', color: '#3a4a6b', inner: '#f5e6d3', mouth: 'smirk', brows: 'thick', gear: ['guitarBack'], gearColor: '#c94f2b', beard: 'stubble' }],
  ['Dimas Wicaksono', 'bars', '#2f2450', '#453671', { skin: 1, hair: 'quiff', wear: 'turtleneck', color: '#2b1b3d', glasses: 'round', mouth: 'smile', beard: 'thin', gear: ['headphones'], gearColor: '#ff5608' }],
  ['Budi', 'rays', '#f9c74f', '#fbd676', { skin: 3, hair: 'curls', wear: 'tank', color: '#e5394f', mouth: 'laugh', eyes: 'smiling', brows: 'thick', nose: 'broad', face: [65, 0.72], gear: ['sticks'] }],
  ['Bagas Adinata', 'waves', '#00907f', '#0ca493', { skin: 4, hair: 'afro', wear: 'shirt', color: '#ffb35c', pattern: 'leaves', mouth: 'grin', nose: 'broad', gear: ['bassBack'], gearColor: '#f70061' }],
  ['Galih Nugroho', 'arches', '#d7e3ee', '#c3d4e4', { skin: 2, hair: 'crop', cover: 'cap', coverColor: '#2b1b3d', wear: 'tee', color: '#5b6b7d', beard: 'full', face: [66, 0.72], mouth: 'soft', gear: ['neckphones'], gearColor: '#e5394f' }],
  ['Reza Fadillah', 'halftone', '#f70061', '#ff3d86', { skin: 3, hair: 'buzz', cover: 'bucket', coverColor: '#ffe3a3', wear: 'hoodie', color: '#2b1b3d', mouth: 'smirk', beard: 'goatee', eyes: 'almond', gear: ['mic'] }],
  ['Yoga Saputra', 'rings', '#c9efe7', '#aee3d8', { skin: 1, hair: 'sidePart', hairColor: '#3a2620', wear: 'shirt', color: '#ffffff', pattern: 'plain', inner: '#f5d5c5', glasses: 'square', mouth: 'smile', gear: ['keys'] }],
  ['Arif Hidayat', 'hills', '#ffe9c9', '#f2b56b', { skin: 3, hair: 'rocker', hairColor: '#3a2a22', wear: 'vest', color: '#7a4a2b', inner: '#e9dccb', beard: 'full', mouth: 'soft', eyes: 'round' }],
  ['Fajar Ramadhan', 'rings', '#3b2a6b', '#4d3a85', { skin: 2, hair: 'quiff', wear: 'tee', color: '#00c2ae', pattern: 'checks', glasses: 'dark', mouth: 'smirk', gear: ['record'], gearColor: '#f9c74f' }],
  ['Hendra Gunawan', 'sun', '#1f3d63', '#2e5688', { skin: 2, hair: 'crop', cover: 'fedora', coverColor: '#c9b28f', wear: 'blazer', color: '#6b2f4d', inner: '#f3e7d8', eyes: 'closed', mouth: 'soft', beard: 'moustache', aged: true, hairColor: '#6e6a70', gear: ['sax'] }],
  ['Ilham Maulana', 'split', '#e9a23b', '#d9842a', { skin: 3, hair: 'crop', cover: 'peci', coverColor: '#2b1b3d', wear: 'surjan', color: '#a83242', pattern: 'ikat', eyes: 'smiling', mouth: 'grin', gear: ['kendang'], gearColor: '#8a4b26' }],
  ['Eko Susanto', 'blobs', '#dfe8d2', '#c8d7b2', { skin: 4, hair: 'receding', hairColor: '#8a8f99', wear: 'shirt', color: '#4d6b4a', pattern: 'checks', glasses: 'round', beard: 'moustache', aged: true, mouth: 'smile', gear: ['ukulele'], gearColor: '#cf8a45' }],
  ['Bayu Prasetyo', 'arches', '#e6dbfb', '#d3c2f7', { skin: 1, hair: 'sidePart', wear: 'turtleneck', color: '#6a4be0', mouth: 'soft', eyes: 'almond', brows: 'flat', face: [58, 0.52], gear: ['baton'] }],
  ['Andika Putra', 'rays', '#3a1418', '#571e24', { skin: 2, hair: 'rocker', wear: 'tank', color: '#1b1420', mouth: 'sing', beard: 'full', brows: 'flat', eyes: 'almond', gear: ['mic'] }],
  ['Rizky Firmansyah', 'halftone', '#8b1e2d', '#b02a3c', { skin: 3, hair: 'locks', wear: 'jacket', color: '#211a2b', inner: '#d9d9df', mouth: 'grin', beard: 'goatee', gear: ['guitarBack'], gearColor: '#f9c74f' }],
  ['Teguh Santoso', 'sun', '#d7e9ff', '#a9cdfa', { skin: 3, hair: 'crop', hairColor: '#77747c', wear: 'shirt', color: '#2f6fd0', pattern: 'kawung', face: [67, 0.75], mouth: 'grin', aged: true, eyes: 'smiling' }],
  ['Kevin Wijaya', 'bars', '#ffc9dc', '#ffb0cb', { skin: 0, hair: 'pixie', hairColor: '#5a3ad0', wear: 'hoodie', color: '#f9c74f', mouth: 'smile', eyes: 'wide', face: [59, 0.55], gear: ['neckphones'], gearColor: '#2b1b3d' }],
  ['Surya Mahendra', 'rays', '#ff8a4c', '#ffa06b', { skin: 4, hair: 'buzz', wear: 'shirt', color: '#ffffff', inner: '#e3e7ee', mouth: 'soft', eyes: 'closed', nose: 'broad', gear: ['trumpet'] }],
  ['Muhammad Alfarizi Kusumawardhana Wiryokusumo', 'arches', '#1d4f4a', '#286660', { skin: 2, hair: 'crop', cover: 'blangkon', coverColor: '#8a5a2b', wear: 'surjan', color: '#2b1b3d', pattern: 'parang', mouth: 'smile', beard: 'moustache', gear: ['cello'], gearColor: '#b5602a' }],
  ['Gilang Permana', 'blobs', '#ffe0d4', '#ffc6b0', { skin: 1, hair: 'manBun', wear: 'tee', color: '#00a896', pattern: 'stripes', beard: 'stubble', mouth: 'smile', gear: ['bassBack'], gearColor: '#3287ec' }],
  ['Tomi Hartanto', 'sun', '#e4e9ef', '#cfd8e2', { skin: 1, hair: 'crop', wear: 'tee', color: '#71339a', mouth: 'smile' }],
  ['Wahyu Setiawan', 'hills', '#cfe6f5', '#79b3dc', { skin: 3, hair: 'sidePart', wear: 'jacket', color: '#c9702e', inner: white, beard: 'thin', mouth: 'smirk', gear: ['guitar'], gearColor: '#7a3f20' }],
  ['Made Arsana', 'sun', '#ffe6a8', '#ffb648', { skin: 3, hair: 'crop', cover: 'udeng', coverColor: '#f4f1ea', wear: 'surjan', color: '#d1084f', pattern: 'leaves', eyes: 'smiling', mouth: 'smile', gear: ['suling'] }],
  ['Yosef Wenda', 'hills', '#c9efe7', '#3fae9f', { skin: 5, hair: 'afro', wear: 'tee', color: '#ff5608', pattern: 'ikat', mouth: 'laugh', eyes: 'smiling', nose: 'broad', gear: ['ukulele'], gearColor: '#e9b872' }],
];

/**
 * Hair may be absent here, but just in rows that have a cover. One short name is also the first
 * word of a longer one, which causes no mix-up because lookOf compares whole names and the two
 * slugs differ. A name that already exists in the men's table would still get its own file in the
 * women folder, yet lookOf would return the look from the men's table for it.
 */
const women: Portrait[] = [
  ['Ayu Larasati', 'sun', '#ffe3ea', '#ff9fbe', { skin: 2, hair: 'waves', wear: 'kebaya', color: '#d1084f', pattern: 'leaves', inner: '#ffe0ea', eyes: 'almond', brows: 'arched', lips: '#b51746', mouth: 'smile', earrings: '#f9c74f' }],
  ['Ana Sari', 'arches', '#fff0d6', '#ffdfae', { skin: 1, hair: 'fringeBob', wear: 'turtleneck', color: '#00907f', glasses: 'round', mouth: 'smile', eyes: 'round', gear: ['keys'] }],
  ['Ana', 'hills', '#d5eefa', '#7cc0a6', { skin: 3, hair: 'braids', wear: 'shirt', color: '#ff9a5c', pattern: 'dots', mouth: 'soft', eyes: 'closed', gear: ['ukulele'], gearColor: '#b8743a' }],
  ['Nadia Kirana', 'halftone', '#71339a', '#8a48b5', { skin: 1, cover: 'pashmina', coverColor: '#ffb9ce', wear: 'blazer', color: '#2b1b3d', mouth: 'sing', eyes: 'almond', brows: 'arched', gear: ['mic'] }],
  ['Putri Maharani', 'rings', '#f7d9d4', '#f2c4bc', { skin: 0, hair: 'topBun', wear: 'tank', color: '#2b1b3d', eyes: 'closed', mouth: 'soft', lips: '#a62340', earrings: '#ffffff', gear: ['violin'], gearColor: '#a8572b' }],
  ['Sekar Ayuningtyas', 'rays', '#a8572b', '#b9683b', { skin: 2, hair: 'sanggul', wear: 'kebaya', color: '#1f6b4f', pattern: 'kawung', inner: '#f3e7d8', eyes: 'almond', brows: 'arched', lips: '#b3122e', mouth: 'smile', earrings: '#f9c74f' }],
  ['Intan Permatasari', 'split', '#d7e9ff', '#b9d7fb', { skin: 2, hair: 'pixie', wear: 'shirt', color: '#ffffff', inner: '#dfe8f2', glasses: 'cat', mouth: 'smirk', earrings: '#f70061' }],
  ['Maya Anggraini', 'blobs', '#ff7a45', '#ff9468', { skin: 3, cover: 'turban', coverColor: '#2b1b3d', hair: 'none', wear: 'jacket', color: '#f9c74f', inner: white, mouth: 'grin', eyes: 'almond', earrings: '#ffffff' }],
  ['Laras Wulandari', 'waves', '#bfe6ec', '#a6d8e0', { skin: 3, hair: 'sideSweep', wear: 'tank', color: '#ffffff', eyes: 'closed', mouth: 'soft', earrings: '#ff5608', gear: ['suling'] }],
  ['Citra Dewanti', 'sun', '#efe3ff', '#c6a5f5', { skin: 1, hair: 'long', hairColor: '#4a2c22', wear: 'hoodie', color: '#ff8fa8', mouth: 'smile', eyes: 'wide' }],
  ['Tari Kusuma', 'arches', '#cdeee0', '#b2e3cf', { skin: 2, cover: 'draped', coverColor: '#2f8f7a', wear: 'shirt', color: '#f3e7d8', mouth: 'grin', eyes: 'smiling', glasses: 'none' }],
  ['Wulan Safitri', 'bars', '#3a2f4a', '#4c3f5f', { skin: 2, hair: 'ponytail', wear: 'blazer', color: '#e5394f', inner: white, eyes: 'almond', brows: 'flat', mouth: 'smirk', lips: '#8c1d2f', earrings: '#f9c74f' }],
  ['Rani Oktaviani', 'sun', '#f6e2c8', '#e3b27c', { skin: 1, cover: 'draped', coverColor: '#7a2f4a', wear: 'tee', color: '#2b1b3d', eyes: 'closed', mouth: 'soft', gear: ['cello'], gearColor: '#9c4f24' }],
  ['Siska Amelia', 'halftone', '#232b3a', '#36425a', { skin: 0, hair: 'fringeBob', hairColor: '#b23a5e', wear: 'jacket', color: '#1b1420', inner: '#f9c74f', mouth: 'smile', eyes: 'wide', earrings: '#c9d0da' }],
  ['Melati Puspita', 'rays', '#ffd7a1', '#ffe0b5', { skin: 2, hair: 'sanggul', hairColor: '#55505a', wear: 'kebaya', color: '#71339a', pattern: 'parang', inner: '#efe3ff', aged: true, eyes: 'smiling', mouth: 'smile', lips: '#b3122e', earrings: '#f9c74f' }],
  ['Dewi Lestarini', 'hills', '#ffe0c7', '#ff8f5a', { skin: 4, hair: 'bigCurls', wear: 'tank', color: '#f9c74f', mouth: 'laugh', eyes: 'smiling', nose: 'broad', earrings: '#00a896', gear: ['ukulele'], gearColor: '#d98a4a' }],
  ['Farah Nabila', 'blobs', '#ffdbe6', '#ffc3d6', { skin: 2, cover: 'sporty', coverColor: '#5a6fe0', wear: 'hoodie', color: '#ffffff', mouth: 'laugh', eyes: 'smiling', gear: ['headphones'], gearColor: '#f70061' }],
  ['Alya Ramadhani', 'sun', '#d9f2ea', '#8fd6c4', { skin: 1, cover: 'pashmina', coverColor: '#e9b7a0', wear: 'kebaya', color: '#c07a5f', inner: '#fbeee6', mouth: 'smile', eyes: 'round' }],
  ['Vina Rosalina', 'rays', '#d1084f', '#e32b6c', { skin: 2, hair: 'waves', hairColor: '#5f2d22', wear: 'tank', color: '#f9c74f', pattern: 'dots', mouth: 'grin', eyes: 'almond', brows: 'arched', lips: '#d0103f', earrings: '#ffffff', gear: ['mic'] }],
  ['Lia', 'bars', '#c5e4f7', '#abd6f1', { skin: 1, hair: 'long', wear: 'tee', color: '#2b1b3d', pattern: 'stripes', mouth: 'soft', eyes: 'round' }],
  ['Nisa Aulia', 'arches', '#f4e4f1', '#e8cce2', { skin: 3, cover: 'draped', coverColor: '#b0568f', wear: 'tee', color: '#f3e7d8', mouth: 'smile' }],
  ['Sinta Paramitha', 'sun', '#e9efd2', '#c3d184', { skin: 2, hair: 'ponytail', wear: 'shirt', color: '#4d8a3a', pattern: 'leaves', mouth: 'smile' }],
  ['Maria Tambunan', 'split', '#ffce8a', '#ffb75c', { skin: 3, hair: 'sideSweep', wear: 'jacket', color: '#8b1e2d', pattern: 'ikat', inner: '#1b1420', mouth: 'laugh', lips: '#b3122e', face: [65, 0.68], earrings: '#f9c74f' }],
  ['Ester Rumbiak', 'waves', '#ff9a6b', '#ffac84', { skin: 5, hair: 'bigCurls', wear: 'kebaya', color: '#00907f', pattern: 'ikat', inner: '#ffe3a3', mouth: 'grin', nose: 'broad', earrings: '#f9c74f' }],
];

/**
 * Lower-cases the name first, because the next pattern keeps just a-z and 0-9. A run of other
 * characters becomes a single hyphen, so at most one is left at each end for the last step to
 * remove: 'A & B!' turns into 'a & b!', then 'a-b-', then 'a-b'. Accented letters count as other
 * characters, and a name without a plain letter or digit gives an empty result. Different names
 * can share a slug, such as 'A B' and 'a-b'.
 */
export const slugOf = (name: string) => name.toLowerCase().replace(/[^a-z0-9]+/g, '-').replace(/^-|-$/g, '');

/** How a member looks, for posters and sleeves that show them. */
export const lookOf = (name: string): Look => {
  // Compares the full name, including capitals and spaces, and not the slug. The men come first in
  // the joined array and find stops at the first match, so a later duplicate is never reached.
  const found = [...men, ...women].find(([own]) => own === name);
  // Stops with the name in the message, so a misspelt name is noticed here instead of passing
  // undefined on to a drawing. After this check the caller receives the very object from the
  // table, not a copy. Changing it would also change the portrait if that is drawn afterwards.
  if (!found) throw new Error(`Nobody is drawn as ${name}`);
  return found[4];
};

/**
 * Takes the folder first and returns a function for one row, so map can use the result directly.
 * The index and array that map also passes are ignored. With the folder 'men' and the slug 'a-b',
 * the path is service/media/portraits/men/a-b.jpg.
 */
const pictureOf = (folder: string) => ([name, kind, ground, figure, look]: Portrait): Picture => ({
  file: `service/media/portraits/${folder}/${slugOf(name)}.jpg`,
  width: 350,
  height: 350,
  pixels: 420,
  // The backdrop has to come first, since SVG paints later elements over earlier ones. The shift
  // moves the person 25 units left and 44 up, so the point (200, 219) of that drawing lands at the
  // centre of the picture, (175, 175). Both 350s repeat the width and height above and have to
  // change with them.
  draw: () => `${backdrop(kind, 350, 350, ground, figure)}<g transform="translate(-25 -44)">${person(look)}</g>`,
});

/**
 * Keeps the order of the tables, with the men before the women. The folder words passed here
 * become part of the paths, so renaming one moves the files.
 */
export const portraits = [...men.map(pictureOf('men')), ...women.map(pictureOf('women'))];
