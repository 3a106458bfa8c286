/*
 * Creates listings for announcements, speakers and live sessions, and one member's registrations
 * for some of these sessions. The tables refer to each other by position: a session names its
 * speakers by their index in `SPEAKERS`, and a registration names its session by its index in
 * `sessionRows`. Both sides pass the same range and number to `seedId`, which ties the records
 * together. Reordering a table therefore silently changes who speaks where, or what the member has
 * booked.
 */
import type { Fields } from '@/core/util/read';

import { seedId } from './ids';
import { dateTimeInDays, createListing, dateInDays, paragraphs } from './listing';
import { mediaFile } from './media';
import type { Seed } from './seed';

/**
 * In the link, `session` is a key of `notificationMapping`, and the rest becomes the `id_ads` of
 * the screen. `internal_link` is the text `'true'`, not a boolean.
 */
const connectAnnouncements = () =>
  ['Sesi spesial bulan ini', 'Jadi pembicara di Velumo Connect'].map((title, index) =>
    createListing({
      id_ads: seedId('connectAnnouncements', index),
      category: 'vm_announcement',
      title,
      description: paragraphs('Webinar interaktif bersama pelaku industri musik, setiap pekan.'),
      image: mediaFile('banners', 4 + index, title),
      created_at: dateTimeInDays(-5 - index),
      additional_data: { redirect: { internal_link: 'true', link: 'session/2701' } },
    }),
  );

/**
 * Add new speakers at the end, because sessions refer to these positions.
 */
export const SPEAKERS: [name: string, profession: string, about: string][] = [
  ['Dimas Wicaksono', 'Music Producer', 'Memproduksi lebih dari seratus lagu dari studio kecil di Jakarta Selatan.'],
  ['Wulan Safitri', 'Artist Manager', 'Sepuluh tahun mengurus tur, kontrak dan hati musisi.'],
  ['Galih Nugroho', 'Sound Engineer', 'Teknisi FOH festival dan konser kecil.'],
  ['Intan Permatasari', 'Music Journalist', 'Menulis tentang orang-orang di balik lagu.'],
  ['Bayu Prasetyo', 'Film Composer', 'Musik untuk film, gim dan iklan.'],
  ['Sekar Ayuningtyas', 'Traditional Singer', 'Membawa tembang ke panggung baru.'],
];
/**
 * Each speaker has two talks with the same number of views, which falls by 333 per speaker: 4200
 * for the first, 2535 for the sixth. The video code joins both positions, so the second talk of
 * speaker 2 ends in `21`.
 */
const speakers = () =>
  SPEAKERS.map(([title, profession, about], index) =>
    createListing({
      id_ads: seedId('speakers', index),
      category: 'vm_speaker',
      title,
      description: paragraphs(about),
      image: mediaFile(index % 2 || index === 5 ? 'portraits/women' : 'portraits/men', index + 2, title),
      created_at: dateTimeInDays(-60 + index),
      additional_data: {
        profession,
        works: [0, 1].map((work) => ({
          link: `https://www.youtube.com/watch?v=Vlm0Talk_${index}${work}`,
          title: work ? 'Tanya jawab bersama komunitas' : `Sehari bersama ${title}`,
          created_at: dateTimeInDays(-100 - index * 9 - work),
          total_view: 4200 - index * 333,
        })),
      },
    }),
  );

/**
 * `speakers` contains positions in `SPEAKERS`. `starts` counts days from today, and a negative
 * number means that the session is over.
 */
type SessionRow = [title: string, speakers: number[], seats: number, starts: number, price: number, own?: Fields];
/**
 * Rows 5, 6, 8 and 9, counted from 0, are used by `registrations`. Row 6 has to stay in the past,
 * and row 8 has to keep its `url`.
 */
const sessionRows: SessionRow[] = [
  ['Mixing vokal yang hangat', [0, 2], 11, 6, 50000],
  [
    'Kontrak dan royalti tanpa takut',
    [1],
    10,
    9,
    75000,
    { price: { currency: 'IDR', normal_price: 75000, discount_price: 75000, discount: '0%' } },
  ],
  ['Menulis siaran pers musik', [3], 0, 3, 0],
  [
    'Musik untuk film pendek',
    [4, 0, 1],
    42,
    15,
    100000,
    {
      session_type: 'special',
      price: { currency: 'IDR', normal_price: '200000', discount_price: '100000', discount: '50%' },
    },
  ],
  [
    'Vokal tradisi untuk musik masa kini',
    [5],
    4,
    20,
    0,
    { redirect: { internal_link: 'false', link: 'https://tiket.example.com/vokal-tradisi' } },
  ],
  ['Mengatur panggung kecil', [2], 27, 27, 40000],
  ['Dari demo ke rilisan', [0], 0, -14, 50000],
  ['Manajemen tur hemat', [1, 2], 0, -40, 50000],
  ['Siaran langsung dari kamar', [2, 3], 12, 0, 30000, { url: 'https://webinar.example.com/j/88213004' }],
  ['Menata lagu untuk paduan suara', [4], 18, 12, 30000],
];
/**
 * `own` is spread last and replaces whole keys, so a row with its own `price` has to give the
 * complete object. Otherwise the normal price is twice the row's price: 50000 is shown as 50% off
 * 100000. A session that starts today, with 0, is still active.
 */
const sessions = () =>
  sessionRows.map(([title, who, seats, starts, price, own], index) =>
    createListing({
      id_ads: seedId('sessions', index),
      category: 'vm_session',
      title,
      description: paragraphs(
        'Materi dibagikan dalam dua bagian, masing-masing 45 menit, diakhiri tanya jawab.',
        'Rekaman tersedia untuk peserta.',
      ),
      image: mediaFile('posters', 4 + index, title),
      status: starts < 0 ? 'expired' : 'active',
      created_at: dateTimeInDays(-index * 2 - 0.5),
      speakers: who.map((speaker) => seedId('speakers', speaker)),
      seats,
      additional_data: {
        session_type: 'standard',
        date: { start: `${dateInDays(starts)} 19:00:00` },
        price: { currency: 'IDR', normal_price: price * 2, discount_price: price, discount: price ? '50%' : '' },
        url: '',
        redirect: { internal_link: 'true', link: '' },
        ...own,
      },
    }),
  );

/** Raka's live sessions: one is over, one already has a webinar link, one doesn't have a link yet, and one isn't paid yet. */
const registrations = () =>
  [
    [6, 'confirm'],
    [8, 'confirm'],
    [9, 'confirm'],
    [5, 'pending'],
  ].map(([index, status]) => ({
    id_ads: seedId('sessions', Number(index)),
    id_user: '812',
    created_at: dateTimeInDays(-20 + Number(index)),
    form: { full_name: 'Raka Pratama', whatsapp: '081234567812', email: 'raka@velumo.test', status },
  }));

/**
 * The lists are built anew on each call, so their dates follow the time of the call. A
 * registration is dated 20 days back plus its session's position: for session 9, that is 11 days
 * ago.
 */
export const seedSessions = (): Seed => ({
  listings: [...connectAnnouncements(), ...speakers(), ...sessions()],
  registrations: registrations(),
});
