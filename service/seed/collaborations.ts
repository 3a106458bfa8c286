/*
 * Builds the listings for collaboration projects and one job, together with the comments, likes
 * and join requests that belong to them. Tables of short rows hold the content, and the functions
 * below turn them into full records. The position of a row in `collabRows` is its key: it
 * determines the id of the listing, and the comments and requests find their project through it.
 * All dates are relative to the current time, so they are calculated whenever `seedCollaborations`
 * runs, not when the module loads.
 */
import type { Id } from '@/core/util/read';

import type { Log } from '../state';

import { seedId } from './ids';
import { dateTimeInDays, createListing, dateInDays, paragraphs, place } from './listing';
import { mediaFile } from './media';
import type { Seed } from './seed';
import type { Comment } from './timeline';

/**
 * `age` and `left` are days before and after today. An age of 0.1 is 2.4 hours ago, and 0 days
 * left means that the project ends today. `by` is the displayed name of `owner`; nothing looks it
 * up, so the two must be kept in step by hand. `professions` is separated by commas and may be
 * empty.
 */
type CollabRow = [
  title: string,
  owner: Id,
  by: string,
  city: string,
  professions: string,
  age: number,
  left: number,
  text: string,
];
/**
 * The index of a row becomes part of its record: row 0 has the id 2201, and row 33 has 2234. It
 * also selects the picture, the number of views and the reference link. A row inserted in the
 * middle would change all of these for the rows after it, and would attach the comments in `talks`
 * to other projects. The rows run from the newest project to the oldest. `older` takes the index
 * after the last row, so its id, now 2235, depends on the length of this list.
 */
const collabRows: CollabRow[] = [
  [
    'Cari vokalis untuk EP indie folk',
    '812',
    'Raka Pratama',
    'Bandung',
    'Vocalist,Pianist,Violinist,Cellist,Drummer',
    0.1,
    28,
    'Enam lagu sudah siap, tinggal suara yang pas. Rekaman di studio teman, santai tapi serius.',
  ],
  [
    'Butuh drummer untuk tur Jawa',
    '820',
    'Kopi Hitam',
    'Surabaya',
    'Drummer',
    1,
    12,
    'Tur tujuh kota di bulan Februari. Transport dan penginapan kami tanggung.',
  ],
  [
    'Remix lagu daerah jadi elektronik',
    '829',
    'Angin Timur',
    'Denpasar',
    'Music Producer,DJ,Percussionist',
    2,
    20,
    'Kami punya rekaman gamelan, kamu punya synth. Yuk, kita gabungkan.',
  ],
  [
    'Scoring film pendek mahasiswa',
    '840',
    'Bayu Prasetyo',
    'Depok',
    'Composer,Violinist',
    3,
    9,
    'Film 14 menit tentang nelayan, butuh musik yang tidak cengeng.',
  ],
  [
    'Duet lintas kota',
    '813',
    'Ayu Larasati',
    'Yogyakarta',
    'Singer',
    4,
    30,
    'Satu lagu, dua kota, dua suara. Rekam dari rumah masing-masing.',
  ],
  [
    'Paduan suara virtual Natal',
    '834',
    'Tari Kusuma',
    'Malang',
    'Singer,Pianist,Videographer,Mixing Engineer',
    5,
    0,
    'Dua puluh suara dari seluruh Indonesia. Partitur kami kirimkan.',
  ],
  ['Cypher Medan vol. 3', '838', 'Gang Melati', 'Medan', 'Rapper,Beatmaker', 7, 14, 'Delapan MC, satu beat, satu take.'],
  [
    'Album anak-anak berbahasa daerah',
    '21',
    'Ana Sari',
    'Malang',
    'Songwriter,Singer,Arranger',
    8,
    40,
    'Lagu pendek dalam sepuluh bahasa daerah untuk taman kanak-kanak.',
  ],
  [
    'Fotografer untuk sampul album',
    '843',
    'Andika Putra',
    'Palembang',
    'Photographer',
    10,
    6,
    'Konsep: karat, sungai, dan cahaya pagi.',
  ],
  [
    'Band pengiring teater musikal',
    '818',
    'Putri Maharani',
    'Semarang',
    'Bassist,Drummer,Keyboardist,Guitarist',
    12,
    25,
    'Delapan pertunjukan, latihan tiap Selasa dan Kamis.',
  ],
  [
    'Lagu tema komunitas pesepeda',
    '847',
    'Dewi Lestarini',
    'Mataram',
    'Songwriter',
    15,
    18,
    'Yang penting bisa dinyanyikan sambil menanjak.',
  ],
  ['Jam session bulanan', '833', 'Biru Malam', 'Malang', '', 18, 60, 'Terbuka untuk semua alat musik dan semua tingkat.'],
  [
    'Suling untuk lagu akustik',
    '857',
    'Gilang Permana',
    'Bandung',
    'Flutist',
    19,
    22,
    'Dua lagu pelan yang butuh napas. Latihan di Dago, kopi kami siapkan.',
  ],
  [
    'Terompet dan saksofon untuk ska',
    '852',
    'Surya Mahendra',
    'Batu',
    'Saxophonist,Trombonist,Bassist',
    21,
    16,
    'Ska tujuh orang, sudah ada empat.',
  ],
  [
    'Lirik bahasa Batak untuk rap',
    '822',
    'Reza Fadillah',
    'Medan',
    'Songwriter,Translator',
    23,
    31,
    'Beat sudah ada, lidah saya yang belum.',
  ],
  [
    'Musik latar gim petualangan',
    '840',
    'Bayu Prasetyo',
    'Depok',
    'Composer,Sound Designer',
    25,
    45,
    'Gim tentang kapal pinisi, dua belas level, dua belas suasana.',
  ],
  [
    'Penyanyi latar untuk konser amal',
    '866',
    'Maria Tambunan',
    'Medan',
    'Singer,Vocalist',
    27,
    13,
    'Enam penyanyi, tiga suara, satu malam.',
  ],
  [
    'Ilustrator untuk video lirik',
    '831',
    'Citra Dewanti',
    'Bekasi',
    'Illustrator,Animator',
    29,
    19,
    'Lagu tiga menit tentang kereta terakhir.',
  ],
  [
    'Kendang untuk koplo synthwave',
    '854',
    'Vina Rosalina',
    'Sidoarjo',
    'Percussionist,Keyboardist',
    31,
    27,
    'Dangdut koplo dengan lampu neon.',
  ],
  [
    'Rekaman gamelan di studio terbuka',
    '863',
    'Made Arsana',
    'Ubud',
    'Sound Engineer,Gamelan Player',
    33,
    50,
    'Dua belas instrumen, satu bale, tanpa jendela.',
  ],
  [
    'Band metal cari bassist tetap',
    '846',
    'Rizky Firmansyah',
    'Palembang',
    'Bassist',
    35,
    24,
    'Yang penting tepat waktu, kecepatan menyusul.',
  ],
  [
    'Arranger untuk paduan suara anak',
    '864',
    'Ester Rumbiak',
    'Jayapura',
    'Arranger,Pianist',
    37,
    33,
    'Lagu-lagu Papua untuk tiga suara anak.',
  ],
  [
    'Beat lo-fi dari suara kota',
    '850',
    'Kevin Wijaya',
    'Jakarta Timur',
    'Beatmaker,Guitarist',
    39,
    15,
    'Kirim rekaman pasar, stasiun atau hujan di kotamu.',
  ],
  [
    'Kuartet gesek untuk pernikahan',
    '839',
    'Rani Oktaviani',
    'Semarang',
    'Violinist,Violist',
    42,
    21,
    'Cello sudah ada. Repertoar pop dan keroncong.',
  ],
  [
    'Gitar buatan tangan untuk album',
    '837',
    'Eko Susanto',
    'Bantul',
    'Guitarist,Videographer',
    45,
    38,
    'Saya pinjamkan gitarnya, kamu mainkan, kita rekam.',
  ],
  [
    'Vokalis untuk proyek trip hop',
    '814',
    'Dimas Wicaksono',
    'Jakarta Selatan',
    'Vocalist,Bassist',
    48,
    26,
    'Gelap, pelan, dan tidak terburu-buru.',
  ],
  [
    'Penata cahaya untuk tur kafe',
    '826',
    'Maya Anggraini',
    'Bandung',
    'Lighting Designer',
    51,
    11,
    'Enam kafe di Bandung, lampunya seadanya.',
  ],
  [
    'Ukulele untuk lagu reggae pantai',
    '865',
    'Yosef Wenda',
    'Jayapura',
    'Ukulele Player,Singer',
    54,
    29,
    'Rekam di tepi Danau Sentani kalau cuaca baik.',
  ],
  [
    'Keroncong bertemu jazz',
    '845',
    'Melati Puspita',
    'Jakarta Utara',
    'Saxophonist,Double Bassist',
    57,
    34,
    'Empat lagu lama dengan chord baru.',
  ],
  [
    'Podcast tentang lagu daerah',
    '823',
    'Intan Permatasari',
    'Jakarta Selatan',
    'Music Journalist,Sound Engineer',
    60,
    17,
    'Sepuluh episode, sepuluh daerah.',
  ],
  [
    'DJ untuk kolaborasi suling Bali',
    '828',
    'Laras Wulandari',
    'Denpasar',
    'DJ,Music Producer',
    64,
    23,
    'Empat puluh menit tanpa henti, matahari terbenam.',
  ],
  [
    'Perkusi Minang untuk lagu pop',
    '835',
    'Ilham Maulana',
    'Padang',
    'Music Producer,Singer',
    68,
    36,
    'Gandang tasa di balik lagu radio.',
  ],
  [
    'Fotografer panggung untuk festival',
    '819',
    'Galih Nugroho',
    'Surakarta',
    'Photographer,Videographer',
    72,
    8,
    'Dua hari, tiga panggung, akses penuh.',
  ],
  ['Cari pianis untuk resital', '818', 'Putri Maharani', 'Semarang', 'Pianist', 76, 41, 'Sonata, keroncong, dan satu kejutan.'],
];
/**
 * Used in turn and repeated after 12 names, so row 12 gets the same name as row 0. The number
 * passed to `mediaFile` is the row index itself and doesn't start again.
 */
const collabPictures = [
  'kafe',
  'drum',
  'gamelan-synth',
  'film',
  'wawancara',
  'orkestra',
  'hiphop',
  'alat',
  'kamera',
  'jam-session',
  'tur',
  'piringan',
];
/**
 * Derives the varied fields from the row index, so they are the same on each run. Every fourth
 * row, starting with index 3, has no image, and every third, starting with index 0, has a
 * reference link. The views stay between 12 and 241: row 5 gets 12 + 85 = 97, and row 14 gets 12 +
 * 238 % 230 = 20. The check for empty `professions` is needed because splitting an empty string
 * gives one empty name instead of an empty list. The duration text changes between 14 and 15 days
 * left.
 */
const collaborations = () =>
  collabRows.map(([title, id_user, created_by, city, professions, age, left, text], index) =>
    createListing({
      id_ads: seedId('collaborations', index),
      id_user,
      category: 'collaboration',
      title,
      description: text,
      image: index % 4 === 3 ? '' : mediaFile('news', index, collabPictures[index % collabPictures.length]),
      created_by,
      created_at: dateTimeInDays(-age),
      total_view: 12 + ((index * 17) % 230),
      additional_data: {
        profession: professions ? professions.split(',').map((name) => ({ name, notes: '' })) : [],
        location: { name: city },
        specification: 'Bisa latihan rutin seminggu sekali dan enak diajak diskusi.',
        post_duration: left > 14 ? '30 hari' : '14 hari',
        collaboration_reference: index % 3 === 0 ? 'https://majalahnada.example.com/kolaborasi-jarak-jauh' : '',
        date: { start: dateInDays(-age), end: dateInDays(left) },
      },
    }),
  );

/**
 * A project that was created with an older version of the form. It has no duration, and its description contains "<br>" for
 * line breaks.
 */
const older = () =>
  createListing({
    id_ads: seedId('collaborations', collabRows.length),
    id_user: '812',
    category: 'collaboration',
    title: 'Gitar kedua untuk set akustik',
    description: 'Aku Raka, gitaris Senja Berisik.<br>Kami main tiap Jumat di Bandung.<br><br>Bawa gitar sendiri, ya.',
    image: mediaFile('news', 9, 'alat'),
    created_by: 'Raka Pratama',
    created_at: dateTimeInDays(-24),
    total_view: 133,
    additional_data: {
      profession: [{ name: 'Guitarist', notes: '' }],
      location: { name: 'Bandung' },
      specification: 'Hafal dua puluh lagu,\nbisa bernyanyi sedikit.',
      date: { start: dateInDays(6), end: dateInDays(36) },
    },
  });

/**
 * A comment on a project. `hours` is its age in hours, and `likes` contains the ids of the members who like it. If the text
 * begins with "> ", the comment is a reply. It belongs to the previous comment that isn't a reply itself.
 */
type CommentRow = [text: string, writer: Id, hours: number, likes: string];
/**
 * The keys are indexes in `collabRows`, so key 4 is the project with the id 2205. The comments are
 * numbered across all projects: project 0 uses 19001 to 19007, project 1 uses 19008 and 19009, and
 * project 4 uses 19010. A comment added to project 0 or 1 therefore changes the ids of the
 * projects after it. The first row of a project must not be a reply, because there would be no
 * parent for it. The ids in the mention tags are written by hand and must match existing members.
 */
const talks: Record<number, CommentRow[]> = {
  0: [
    ['Demonya sudah bisa didengar di mana?', '816', 2, '812,813,824'],
    ['> <mention id=816>Nadia Kirana</mention> ada di majalahnada.example.com/lampu-kota, semoga suka!', '812', 1.8, '816'],
    ['> <mention id=812>Raka Pratama</mention> suka banget lagu kedua.', '816', 1.5, ''],
    ['Rentang nadanya sampai mana? Suaraku mezzo.', '851', 1.2, '812'],
    ['<mention id=12>Budi</mention> ini cocok buat kamu, drummer juga dicari.', '817', 1, '12,820'],
    ['> <mention id=817>Bagas Adinata</mention> lagi tur, tapi kirim detailnya ke budi@velumo.test dong.', '12', 0.7, ''],
    ['Aku main cello, biasanya rekam dari rumah: https://majalahnada.example.com/rekam-dari-rumah', '839', 0.5, '812,818'],
  ],
  1: [
    ['Tujuh kota dalam berapa hari?', '12', 20, '820'],
    ['> <mention id=12>Budi</mention> sepuluh hari, dua kali istirahat.', '820', 19, ''],
  ],
  4: [['Lagunya pop atau jazz?', '824', 60, '813']],
};

/**
 * Flattens `talks` into one list of comments and collects their likes. Replies are only one level
 * deep: in project 0, the second and third rows both get the parent 19001, although the third one
 * answers the second. The marker "> " is cut off before the text is stored.
 */
const talk = () => {
  // Its length is also the counter for the next id. So each id has to be taken before its comment
  // is added, and the list must be shared by all projects, or ids would repeat.
  const comments: Comment[] = [];
  // The keys combine the name of the id field with the id. For example, `id_comment:19001` leads
  // to the members 812, 813 and 824.
  const likes = new Map<string, Set<Id>>();
  // `Object.entries` returns number keys in ascending order, whatever their order in the source,
  // and returns them as strings, which is why the index is converted back with `Number`.
  // `id_parent` starts empty for each project, so a reply can't end up below a comment on another
  // project.
  for (const [index, rows] of Object.entries(talks)) {
    let id_parent = '';
    for (const [text, id_user, hours, fans] of rows) {
      const id_comment = seedId('collaborationRecords', comments.length);
      const isReply = text.startsWith('> ');
      if (!isReply) id_parent = id_comment;
      comments.push({
        id_comment,
        related_to: 'id_ads',
        id_related_to: seedId('collaborations', Number(index)),
        id_parent: isReply ? id_parent : '',
        id_user,
        comment: isReply ? text.slice(2) : text,
        created_at: dateTimeInDays(-hours / 24),
      });
      // Without this check, splitting the empty string would record a like from a member with an
      // empty id. A comment without likes has no entry in the map at all.
      if (fans) likes.set(`id_comment:${id_comment}`, new Set(fans.split(',')));
    }
  }
  // The names must match the fields of `Seed`, because `seedCollaborations` spreads this object
  // into its result.
  return { comments, likes };
};

/** The requests of three members who want to join the first project in `collabRows`. */
const requests = (): Log[] =>
  ['816', '839', '851'].map((id_user, index) => ({
    id_log_activity: seedId('collaborationRecords', 500 + index),
    type: 'collaboration',
    id_user,
    id_ads: seedId('collaborations', 0),
    value: '',
    created_at: dateTimeInDays(-index / 24),
  }));

/**
 * This listing has no `id_user` or `created_by`, so `createListing` fills in its default owner,
 * 836, and the name "Velumo". The person who needs the musician appears only in `requested_by`.
 * Unlike the projects in `collabRows`, the description and the specification are HTML paragraphs.
 */
const jobs = () => [
  createListing({
    id_ads: seedId('jobs', 0),
    category: 'job_collaboration',
    title: 'Gitaris pengganti untuk resepsi',
    description: paragraphs('Dibutuhkan gitaris untuk dua set akustik.'),
    image: mediaFile('news', 3, 'alat'),
    created_at: dateTimeInDays(-2),
    additional_data: {
      date: { start: dateInDays(10), end: dateInDays(11) },
      location: place('Bandung'),
      requested_by: {
        name: 'Maya Anggraini',
        image: mediaFile('portraits/women', 4, 'Maya Anggraini'),
        link: 'https://velumo.example.com/profile/826',
      },
      specification: '<p>Membawa gitar sendiri, hafal 20 lagu pop Indonesia.</p>',
    },
  }),
];

/**
 * The order of the listings here doesn't affect their ids, because each function passes its own
 * index to `seedId`. The requests and the comments share the range `collaborationRecords`. The
 * requests start at index 500, which gives 19501 to 19503, so the first 500 places are left for
 * comments.
 */
export const seedCollaborations = (): Seed => ({
  listings: [...collaborations(), older(), ...jobs()],
  logs: requests(),
  ...talk(),
});
