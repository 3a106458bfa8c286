/*
 * Describes chat rooms as constant data and, separately, builds one member who follows many
 * others. The rooms are assembled once, while the module loads, and that includes reading one
 * avatar from disk. Rooms and messages carry no ids or timestamps of their own: their order and
 * two values in hours have to supply these. Rooms name their members only by id, so the members
 * themselves must be seeded elsewhere. `seedFriends` doesn't touch the rooms and does its work
 * anew on each call.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Id } from '@/core/util/read';

import { seedId } from './ids';
import { mediaUrl } from './media';
import { seedMember } from './member';
import type { Seed } from './seed';

/**
 * The second value decides the kind of message: a plain string is text, an object with `photo` is
 * a picture. A single message can't have both, so a caption has to be a message of its own, as in
 * `SHOW`.
 */
type SeededMessage = [sender: Id, text: string] | [sender: Id, photo: { photo: string }];

/**
 * The number of members doesn't make a room a group, because "Catatan Lagu" has a name and only
 * one member. Rooms between two people leave out `name`, `picture` and `admins`.
 */
export interface SeededRoom {
  /** Only set for groups. */
  name?: string;
  /** A URL, or a data URL that contains the picture itself. */
  picture?: string;
  /**
   * The order matters, because the first member is the admin if `admins` is missing. That is why
   * the guitar class lists 826 before 812.
   */
  members: Id[];
  /** Default: only the first member. */
  admins?: Id[];
  /** The oldest message comes first. */
  messages: SeededMessage[];
  /**
   * The age of the newest message, in hours. Fractions are fine: 0.2 means 12 minutes ago.
   */
  lastMessageHoursAgo?: number;
  /**
   * The gap between neighbouring messages, also in hours. With a gap of 3, the 45 messages of
   * `SHOW` have 44 gaps and cover 132 hours, or five and a half days. A gap of 0.05 is 3 minutes.
   */
  hoursBetweenMessages?: number;
  /** For each member, the number of unread messages. */
  unread?: Record<Id, number>;
}

/**
 * Counted in hours, to match `lastMessageHoursAgo`. The constant with the same name in `dates.ts`
 * is in milliseconds, so the two can't be exchanged.
 */
const DAY = 24;
/**
 * Takes the file name without folder and extension, and wraps the URL in an object. As a bare
 * string, the URL would count as a text message.
 */
const photo = (name: string) => ({ photo: mediaUrl(`artworks/${name}.jpg`) });

/** A conversation over several days, with texts of all lengths, links and photos. */
const SHOW: SeededMessage[] = [
  ['816', 'Raka! Ada slot kosong buat band pembuka tanggal 14. Mau?'],
  ['812', 'Mau banget. Tempatnya di mana?'],
  ['816', 'Ruang Putih, Bandung. Kapasitasnya sekitar 300 orang.'],
  ['812', 'Aku tanya anak-anak dulu ya'],
  ['812', 'Semua bisa!'],
  ['816', 'Asyik 🎉'],
  ['816', 'Ini suasana panggungnya bulan lalu.'],
  ['816', photo('foto-panggung')],
  ['812', 'Wah, lampunya bagus.'],
  ['812', 'Sound system-nya dari sana, atau kita bawa sendiri?'],
  [
    '816',
    'Sound utama dari sini. Yang perlu dibawa: amp gitar dan bass, cymbal, snare, pedal kick, sama kabel jack cadangan. Mikrofon vokal ada empat, dua di antaranya agak tua, jadi kalau Lia punya mikrofon sendiri lebih baik dibawa saja. Check sound mulai jam tiga sore, setengah jam untuk tiap band, dan mohon jangan telat karena jam lima pintunya sudah dibuka.',
  ],
  ['812', 'Oke, lengkap. Makasih!'],
  ['816', 'Rider kalian bisa dikirim?'],
  ['812', 'Sudah aku taruh di https://majalahnada.example.com/studio-ramah-kantong'],
  ['816', 'Sip, aku teruskan ke tim.'],
  ['812', 'Poster sudah ada?'],
  ['816', photo('poster-tur')],
  ['816', 'Versi pertama. Nama kalian masih kekecilan, nanti dibesarkan.'],
  ['812', 'Haha, sudah cakep kok.'],
  ['812', 'Font-nya mirip kaset lama.'],
  ['816', 'Memang itu idenya.'],
  ['812', photo('kolase-kaset')],
  ['812', 'Aku punya kolase ini kalau mau dipakai untuk latar.'],
  ['816', 'BAGUS!! Boleh ya?'],
  ['812', 'Boleh, tulis nama Gilang saja di bawahnya.'],
  ['816', 'Siap.'],
  ['816', 'Tiketnya 75 ribu, dan 60 ribu untuk anggota komunitas.'],
  ['812', 'Pas.'],
  ['812', 'Kita dapat berapa guest list?'],
  ['816', 'Lima per band.'],
  ['812', 'Cukup.'],
  ['816', 'Oh ya, ada wawancara singkat dengan Intan sebelum main.'],
  ['812', 'Yang dari Majalah Nada?'],
  ['816', 'Iya, lihat majalahnada.example.com kalau mau tahu gaya tulisannya.'],
  ['812', 'Nanti aku baca.'],
  ['816', 'Kalian main berapa lagu?'],
  ['812', 'Enam. Tiga puluh menit pas.'],
  ['816', 'Urutannya sudah ada?'],
  ['812', '1. Pagi di Braga\n2. Kereta Terakhir\n3. Hujan Sebentar\n4. Tanpa Kabar\n5. Rumah Nomor Tujuh\n6. Lampu Kota'],
  ['816', 'Penutupnya Lampu Kota, mantap.'],
  ['812', 'Harus dong 😄'],
  ['816', 'Besok aku kirim jadwal check sound yang final.'],
  ['812', 'Oke, ditunggu.'],
  ['816', 'Kalian dapat giliran kedua, jam setengah empat.'],
  ['812', 'Siap, sampai ketemu di sana!'],
];

/**
 * The senders in the guitar class. 826 must stay first, because the room lists 826 itself and adds
 * the others with `slice(1)`; another order would list one member twice and drop another. 812 is
 * missing here on purpose of the data: this member writes none of the 121 messages, which fits the
 * 120 unread ones. The sender index steps back by one and pauses after every fourth message:
 * messages 0 to 4 give 0, 5, 4, 3, 3, so 837 writes two in a row.
 */
const CLASS = ['826', '827', '834', '837', '847', '856'];
/**
 * The class room repeats these 17 texts in order until it has 121 messages. Message 17 starts
 * again with the first text, and the last one, with index 120, gets the second text because 120 %
 * 17 is 1.
 */
const CLASS_TALK = [
  'Besok jadi latihan?',
  'Jadi, jam 10 ya.',
  'Aku bawa kapo dua.',
  'Kunci F masih susah 😅',
  'Coba barre-nya digeser sedikit ke fret.',
  'Lagu minggu ini apa?',
  'Satu lagu folk, tiga kunci saja.',
  'Senarku putus lagi.',
  'Pakai yang 10, lebih enteng.',
  'Ruangannya pindah ke lantai dua.',
  'Siap!',
  'Ada yang punya metronom?',
  'Pakai aplikasi saja.',
  'Aku telat 15 menit.',
  'Tidak apa-apa, kita pemanasan dulu.',
  'Rekaman minggu lalu bagus, lho.',
  'Serius? Aku malu dengarnya.',
];

/**
 * Runs while `CHAT_ROOMS` is being built, so a missing file makes the import of this module fail.
 * The path starts at the folder of this module, not at the working directory. The type in the URL
 * is fixed, so the file must be a PNG.
 */
const asDataUrl = (file: string): string =>
  `data:image/png;base64,${readFileSync(join(__dirname, '..', 'media', file)).toString('base64')}`;

/**
 * Add new rooms only at the end of this list, and new messages only in the last room. Rooms and messages get consecutive ids,
 * and tests refer to these ids.
 */
export const CHAT_ROOMS: SeededRoom[] = [
  {
    members: ['812', '813'],
    lastMessageHoursAgo: 0.2,
    messages: [
      ['813', 'Hai Raka! Demo yang kemarin bagus sekali.'],
      ['812', 'Wah, terima kasih! Mau coba isi vokalnya?'],
      ['813', 'Mau dong. Kirim versi tanpa gitar ya.'],
      ['812', 'Siap, malam ini aku kirim.'],
      ['813', 'Ditunggu 🎧'],
    ],
  },
  {
    members: ['812', '814'],
    lastMessageHoursAgo: DAY,
    messages: [
      ['812', 'Mas Dimas, studio kosong hari Sabtu?'],
      ['814', 'Kosong jam 10 sampai 14.'],
      ['812', 'Aku ambil ya.'],
    ],
  },
  { members: ['812', '12'], lastMessageHoursAgo: 6 * DAY, messages: [['12', 'Latihan jadi jam berapa?']] },
  {
    name: 'Senja Berisik',
    members: ['812', '856', '857'],
    lastMessageHoursAgo: 3 * DAY,
    messages: [
      ['812', 'Setlist final sudah aku tulis.'],
      ['856', 'Lagu penutupnya tetap Lampu Kota?'],
      ['857', 'Harus!'],
      ['812', 'Oke, sepakat.'],
    ],
  },
  {
    members: ['813', '814'],
    lastMessageHoursAgo: 2 * DAY,
    messages: [
      ['814', 'Jadwal rekaman sudah aku kirim lewat email.'],
      ['813', 'Sudah aku baca, sampai Rabu!'],
    ],
  },
  {
    members: ['823', '813'],
    lastMessageHoursAgo: 5 * DAY,
    messages: [
      ['823', 'Boleh wawancara singkat minggu depan?'],
      ['813', 'Boleh, Kamis sore?'],
    ],
  },
  { members: ['812', '816'], lastMessageHoursAgo: DAY + 1, hoursBetweenMessages: 3, messages: SHOW },
  {
    members: ['812', '826'],
    lastMessageHoursAgo: 0.5,
    hoursBetweenMessages: 0.05,
    unread: { 812: 3 },
    messages: [
      ['812', 'Mbak Maya, panggung Minggu masih ada tempat?'],
      ['826', 'Masih, satu slot sore.'],
      ['826', 'Main akustik saja, tanpa drum.'],
      ['826', 'Kabari sebelum jam delapan, ya.'],
    ],
  },
  {
    name: 'Kelas Gitar Sabtu',
    members: ['826', '812', ...CLASS.slice(1)],
    lastMessageHoursAgo: 1,
    hoursBetweenMessages: 0.5,
    unread: { 812: 120 },
    messages: Array.from({ length: 121 }, (_, index) => [
      CLASS[(index * 5 + (index >> 2)) % CLASS.length] ?? '826',
      CLASS_TALK[index % CLASS_TALK.length] ?? '',
    ]),
  },
  {
    members: ['842', '812'],
    lastMessageHoursAgo: 2 * DAY,
    messages: [
      ['812', 'Mbak Siska, foto konser kemarin ada?'],
      ['842', photo('foto-panggung')],
    ],
  },
  {
    name: 'Rekaman EP Lampu Kota',
    picture: mediaUrl('artworks/kota.jpg'),
    members: ['812', '814', '816', '840', '855', '856', '857'],
    lastMessageHoursAgo: 4 * DAY,
    messages: [
      ['812', 'Selamat datang, tim EP!'],
      ['814', 'Aku siapkan ruang take vokal.'],
      ['855', 'Aransemen string menyusul besok.'],
    ],
  },
  {
    name: 'Panitia Panggung Kecil',
    members: ['826', '812', '819', '842'],
    admins: ['826', '812'],
    lastMessageHoursAgo: 7 * DAY,
    messages: [
      ['826', 'Izin tempat sudah keluar.'],
      ['819', 'Sound aman.'],
    ],
  },
  {
    name: 'Catatan Lagu',
    members: ['812'],
    lastMessageHoursAgo: 9 * DAY,
    messages: [['812', 'Ide: bridge naik satu nada, lalu diam dua ketuk.']],
  },
  {
    name: 'Jalan-jalan Nada',
    picture: asDataUrl('default-chatgroup-avatar.png'),
    members: ['813', '812', '847'],
    lastMessageHoursAgo: 12 * DAY,
    messages: [
      ['813', 'Tahun depan ke Mataram?'],
      ['847', 'Ayo, ukulele sudah siap!'],
    ],
  },
];

/** Creates a member with more friends than one page of the member picker can show. */
export function seedFriends(): Seed {
  // Index 0 gives 14001, the first id of the range for chat records. The same id goes into the
  // member and into each follow, which ties them together.
  const id_user = seedId('chatRecords', 0);
  // The values are positional, so their order must not change. The interests are one string,
  // separated by commas.
  const member = seedMember(
    [
      id_user,
      'Kirana Ayudya',
      'f',
      'Choir Conductor',
      'Paduan Suara Pagi',
      'Semarang',
      'Pop,Gospel',
      'Satu paduan suara, banyak teman.',
    ],
    { about: 'many friends' },
  );
  // The new member follows 25 consecutive ids, 816 to 840. Only the follower is created here, so
  // these ids must belong to members from another part of the seed. The follows go one way: nobody
  // here follows the new member back.
  return {
    members: [member],
    follows: Array.from({ length: 25 }, (_, index) => ({ id_user: String(816 + index), followed_by: id_user })),
  };
}
