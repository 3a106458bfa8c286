/*
 * Holds the lists from which members choose genres, jobs, companies and job groups, and shapes
 * some of them into records with an id, a name and an icon. Genre and job group ids are not stored
 * but derived from a name's position, so the order of those lists is part of the data.
 */
import { mediaUrl } from './media';

/**
 * A genre's id is its position plus one: `Pop` is 1 and `Jazz` is 3. Add new genres at the end, or
 * the ids of those after them shift. `topGenres` also takes its result from the front of this
 * list.
 */
export const GENRES = [
  'Pop',
  'Rock',
  'Jazz',
  'Indie',
  'Folk',
  'Hip Hop',
  'R&B',
  'Soul',
  'Metal',
  'Blues',
  'Funk',
  'Reggae',
  'Dangdut',
  'Keroncong',
  'Classical',
  'Electronic',
  'House',
  'Traditional',
  'World Music',
  'Ska',
  'Punk',
  'Country',
  'Gospel',
  'Ambient',
  'Lo-fi',
  'K-Pop',
  'Latin',
  'Techno',
  'Trap',
  'Campursari',
  'Acoustic',
  'Alternative',
  'Hardcore',
  'Orchestra',
  'Film Score',
  'Music Business',
];

export const JOBS = [
  'Guitarist',
  'Bassist',
  'Drummer',
  'Singer',
  'Vocalist',
  'Pianist',
  'Keyboardist',
  'Violinist',
  'Cellist',
  'Flutist',
  'Saxophonist',
  'Trumpeter',
  'Percussionist',
  'Rapper',
  'DJ',
  'Beatmaker',
  'Songwriter',
  'Composer',
  'Arranger',
  'Music Producer',
  'Sound Engineer',
  'Mixing Engineer',
  'Mastering Engineer',
  'Music Teacher',
  'Vocal Coach',
  'Conductor',
  'Band Manager',
  'Manager',
  'Event Organizer',
  'Stage Manager',
  'Music Journalist',
  'Photographer',
  'Videographer',
  'Graphic Designer',
  'Guitar Technician',
  'Luthier',
  'Studio Owner',
  'Radio Announcer',
  'Sinden',
  'Ukulele Player',
  'Gitaris',
  'Promoter',
  'Booking Agent',
  'Music Enthusiast',
  'Label Owner',
  'Lighting Designer',
  'Hacker',
  'Hipster',
  'Hustler',
];

export const COMPANIES = [
  'Freelance',
  'Solo Artist',
  'Senja Berisik',
  'Kopi Hitam',
  'Hujan Bulan Juni',
  'Angin Timur',
  'Biru Malam',
  'Gang Melati',
  'Besi Tua',
  'Tabuh Rata',
  'Ruang Gema Studio',
  'Studio Teguh',
  'Panggung Raya',
  'Rumah Suara',
  'Lantai Dua',
  'Majalah Nada',
  'Sanggar Melodi',
  'Sanggar Laras',
  'Orkestra Nusantara',
  'Keroncong Kemayoran Baru',
  'Kamar Kos Records',
  'Bengkel Senar',
  'Kayu Bernyanyi',
  'Lensa Konser',
  'Orkes Melati',
  'Universitas Nusantara',
  'Radio Kota',
  'Toko Kaset Lama',
];

/**
 * Makes a file name by lowering the case and replacing each run of other characters with a single
 * hyphen: `Hip Hop` becomes `hip-hop` and `Media & Journalist` becomes `media-journalist`.
 * Renaming an entry therefore also changes the picture it points to.
 */
const iconOf = (folder: string, name: string): string =>
  mediaUrl(`icons/${folder}/${name.toLowerCase().replace(/[^a-z0-9]+/g, '-')}.jpg`);

/**
 * Keeps the order of `names`. The match is exact, including case, and a name that is not in
 * `GENRES` gets the id `0`, because `indexOf` returns -1.
 */
export const interestsNamed = (names: readonly string[]) =>
  names.map((interest_name) => ({
    id_interest: String(GENRES.indexOf(interest_name) + 1),
    interest_name,
    icon: iconOf('genres', interest_name),
  }));

/** The ids of the category "Lainnya" ("other"). If a member chooses it, the app shows a text field. */
const OTHER = { personal: 15, group: 16 };

const GROUPS = {
  personal: [
    'Musician',
    'Singer',
    'Songwriter',
    'Producer',
    'Sound Engineer',
    'DJ',
    'Music Teacher',
    'Manager',
    'Event Organizer',
    'Media & Journalist',
    'Content Creator',
    'Student',
  ],
  group: [
    'Band',
    'Orchestra',
    'Choir',
    'Record Label',
    'Studio',
    'Event Organizer',
    'Music School',
    'Community',
    'Media',
    'Venue',
  ],
};

/**
 * Any profile type other than `group`, including an empty one, gets the personal groups.
 */
export function jobGroups(profileType: string) {
  const kind = profileType === 'group' ? 'group' : 'personal';
  // The two kinds number their groups apart: personal ones run from 1 to 12 and those for groups
  // from 20 to 29. The fixed ids of "Lainnya", 15 and 16, lie in the gap, so a fifteenth personal
  // name would collide with them.
  const first = kind === 'group' ? 20 : 1;
  return [...GROUPS[kind], 'Lainnya'].map((job_group_name, index) => ({
    id_job_group: job_group_name === 'Lainnya' ? OTHER[kind] : first + index,
    job_group_name,
    icon: iconOf('jobs', job_group_name),
  }));
}

export const topGenres = (limit: number) =>
  GENRES.slice(0, limit).map((genre_name) => ({ genre_name, icon: iconOf('genres', genre_name) }));
