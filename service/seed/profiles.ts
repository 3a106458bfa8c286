/*
 * Seeds three members: one with works, concerts, posts and followers, one with a short profile,
 * and one whose profile is barely filled in. `seedProfiles` turns the table rows into members,
 * adds the follow relations and merges in the lists from `portfolioOf`. That function takes all
 * its ids from one counter while it builds its lists, so inserting a record shifts the ids of the
 * records created after it.
 */
import type { Id } from '@/core/util/read';

import { dateText, dateTimeText, inDays } from './dates';
import { seedId } from './ids';
import { mediaFile } from './media';
import { COMMUNITY_SIZE, seedMember } from './member';
import type { Member, MemberRow } from './member';
import { MEMBERS } from './members';
import { createJourney } from './portfolio';
import type { Journey, Schedule } from './portfolio';
import type { Seed } from './seed';
import { createPost } from './timeline';

/**
 * Pairs the positional data of a member with the fields set by name. `about` is required here, so
 * each row has to say which case it stands for.
 */
type Row = [member: MemberRow, role: Partial<Member> & { about: string }];

/**
 * The members take the numbers 0 to 2 of this range, while `portfolioOf` starts at 101, so the two
 * don't collide. The cast is needed because `map` returns an array without a known length.
 */
const [FULL, QUIET, BEGUN] = [0, 1, 2].map((index) => seedId('profileRecords', index)) as [Id, Id, Id];
/**
 * Computed once, when the module loads, and shared by both premium members.
 */
const HALF_YEAR = dateTimeText(inDays(180));

const rows: Row[] = [
  [
    [
      FULL,
      'Kirana Wibisono',
      'f',
      'Singer-songwriter',
      'Rumah Nada',
      'Bandung',
      'Folk,Indie,Pop',
      'Menulis lagu sejak SMP, merekamnya di dapur, dan memainkannya di mana saja ada colokan.\nTiga album, dua tur, satu gitar yang sama.\nSekarang menyiapkan album keempat bersama teman-teman dari Bandung dan Yogyakarta.\nUntuk panggung, kolaborasi dan lokakarya menulis lagu: kirim pesan saja, aku membalas semuanya.',
    ],
    {
      about: 'full profile',
      account_type: 'premium',
      package_type: 'maestro',
      valid_until: HALF_YEAR,
      verified_status: 'verified',
      cover_image: mediaFile('profile-covers', 0, 'panggung'),
      social_media: {
        facebook: '',
        instagram: 'https://www.instagram.com/kirana.wibisono',
        twitter: '',
        youtube: 'https://www.youtube.com/@kirana.wibisono',
        website: 'https://majalahnada.example.com/studio-ramah-kantong',
      },
    },
  ],
  [
    [
      QUIET,
      'Bram Siregar',
      'm',
      'Arranger',
      'Freelance',
      'Medan',
      'Jazz,Pop',
      'Menata lagu orang lain, belum sempat manggung sendiri.',
    ],
    { about: 'no concerts', account_type: 'premium', package_type: 'basic', valid_until: HALF_YEAR, cover_image: '' },
  ],
  [
    [BEGUN, 'Tia Maharani', 'f', 'Singer', '', 'Bogor', '', ''],
    { about: 'trial, unfinished profile', free_trial: true, social_media: {} },
  ],
];

/**
 * Views drop by 61 from one title to the next, from 900 to 229 for the twelfth. A list of more
 * than 15 titles would give negative views.
 */
const SONGS = [
  'Dapur Jam Tiga',
  'Kereta Pagi',
  'Pulang Lewat Laut',
  'Hujan di Dago',
  'Surat untuk Ibu',
  'Lampu Merah',
  'Kota Tanpa Peta',
  'Sepeda Tua',
  'Nyanyian Kipas Angin',
  'Selasa',
  'Tangga Darurat',
  'Rumah Nada',
];
/**
 * The URL puts a fixed `0` before the index, so the video codes keep the same length for up to ten
 * titles.
 */
const VIDEOS = [
  'Dapur Jam Tiga, langsung dari dapur',
  'Di balik album ketiga',
  'Sesi teras',
  'Video lirik Kereta Pagi',
  'Tur Jawa dalam sembilan menit yang panjang sekali judulnya',
];
/**
 * The first two places are also used for the two coming concerts in `schedules`. The number of
 * photos grows with the position: 0, 2, 4 and 6.
 */
const STAGES: [title: string, place: string][] = [
  ['Festival Suara Kota', 'Lapangan Merdeka, Medan'],
  ['Malam Akustik Taman', 'Taman Krida, Malang'],
  ['Pekan Jazz Kota Dingin', 'Balai Kota, Batu'],
  ['Konser Amal Akhir Pekan', 'Ruang Putih, Bandung'],
];
const ARTWORKS = [
  'Sketsa sampul',
  'Poster tur',
  'Foto panggung',
  'Ilustrasi lirik',
  'Kolase kaset',
  'Buku lagu',
  'Rumah Nada',
  'Tur Jawa',
  'Latihan',
];
/**
 * The 40 posts repeat these notes in turn. The first post is the newest, at 60 days old, and
 * carries the number 40; the last is 99 days old and carries the number 1. Posts 2, 8, 14 and so
 * on, counted from 0, have a photo.
 */
const NOTES = [
  'Latihan hari ini selesai lebih cepat dari biasanya.',
  'Lagu baru hampir jadi, tinggal satu bait.',
  'Terima kasih untuk yang datang semalam!',
  'Ada yang tahu tempat servis gitar di Bandung?',
  'Merekam vokal sebelum tetangga bangun.',
];

/** Creates the works, concerts and posts of one member. Their ids are consecutive numbers in the range `profileRecords`. */
function portfolioOf(id_user: Id): Pick<Required<Seed>, 'journeys' | 'schedules' | 'posts'> {
  // The counter is increased before use, so the first id has the number 101. Songs take 101 to
  // 112, videos 113 to 117, performances 118 to 121, artworks with their pictures 122 to 139,
  // concerts 140 and 141, and posts 142 to 221, two for each post.
  let count = 100;
  const nextId = (): Id => seedId('profileRecords', (count += 1));
  // Arguments are evaluated before this function runs, so the picture of an artwork gets its id
  // before the artwork does: picture 122, artwork 123.
  const add = (type: string, age: number, fields: Partial<Journey>): Journey =>
    createJourney({ id_journey: nextId(), id_user, type, created_at: dateTimeText(inDays(-age)), ...fields });
  // Expects `dateText` to begin with year and month: `2025-03-14` becomes `2025-03`, then
  // `03/2025`.
  const month = (days: number) => dateText(inDays(days)).slice(0, 7).split('-').reverse().join('/');
  const journeys = [
    ...SONGS.map((title, index) =>
      add('song', 200 + index, {
        title,
        album_name: 'Rumah Nada',
        total_view: 900 - index * 61,
        additional_data: {
          in_app_player: 1,
          url_song: mediaFile('songs', index),
          source_from: 'others',
          id_song: seedId('songFiles', 500 + index),
          cover_image: mediaFile('covers', index),
          artist_name: 'Kirana Wibisono',
          year: '2026',
        },
      }),
    ),
    ...VIDEOS.map((title, index) =>
      add('video', 210 + index, {
        title,
        total_view: index * 37,
        additional_data: { url_video: `https://www.youtube.com/watch?v=VlmKirana0${index}` },
      }),
    ),
    ...STAGES.map(([title, event_location], index) =>
      add('performance_journey', 220 + index, {
        title,
        additional_data: {
          role: 'Singer',
          company: index % 2 ? 'Solo Performance' : 'Rumah Nada',
          event_location,
          event_date: month(-90 * (index + 1)),
          media: Array.from({ length: index * 2 }, (_, photo) => mediaFile('news', index + photo)),
        },
      }),
    ),
    ...ARTWORKS.map((title, index) =>
      add('visual_art', 230 + index, {
        title,
        description: 'Dari buku catatan tur.',
        attachment: [{ id_file_attachment: nextId(), attachment_file: mediaFile('artworks', index) }],
      }),
    ),
  ];
  // Both concerts lie ahead, so the numbers in the list are days from today. The `?? ''` only
  // matters if `STAGES` has fewer than two entries.
  const schedules: Schedule[] = [9, 30].map((days, index) => ({
    id_schedule: nextId(),
    id_user,
    event_name: `Tur Rumah Nada, malam ke-${index + 1}`,
    event_date: `${dateText(inDays(days))} 19:30:00`,
    event_location: STAGES[index]?.[1] ?? '',
    broadcast_notif: 0,
  }));
  // These posts are old, so that the newest posts of the timeline are those of other members.
  const posts = Array.from({ length: 40 }, (_, index) =>
    createPost({
      id_timeline: nextId(),
      id_journey: nextId(),
      id_user,
      description: `${NOTES[index % NOTES.length]} Catatan ke-${40 - index}.`,
      photos: index % 6 === 2 ? [mediaFile('news', index)] : [],
      topics: ['10'],
      created_at: dateTimeText(inDays(-60 - index)),
    }),
  );
  return { journeys, schedules, posts };
}

/** Creates members whose profiles contain everything that a profile can show, or almost nothing. */
export function seedProfiles(): Seed {
  // Leave out the first six members, because tests depend on whom these six follow.
  const followers = MEMBERS.slice(6, COMMUNITY_SIZE)
    .filter((row) => row[7])
    .slice(0, 40);
  // The two groups of relations point in opposite directions: up to 40 members follow `FULL`, and
  // `FULL` follows two members. Only `FULL` gets a portfolio, so the other two have no works,
  // concerts or posts from here.
  return {
    members: rows.map(([row, role]) => seedMember(row, role)),
    follows: [
      ...followers.map(([followed_by]) => ({ id_user: FULL, followed_by })),
      ...['813', '814'].map((id_user) => ({ id_user, followed_by: FULL })),
    ],
    ...portfolioOf(FULL),
  };
}
