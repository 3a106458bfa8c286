/*
 * Builds the podcast albums with their episodes, and two ratings for one of them. An album row is
 * compact: its speakers are positions in the `SPEAKERS` table from the sessions, and its episodes
 * are one string of titles. Each album becomes a listing that carries its episodes inside
 * `additional_data`, so they are not listings of their own.
 */
import { seedId } from './ids';
import { dateTimeInDays, createListing, paragraphs } from './listing';
import { mediaFile } from './media';
import type { Seed } from './seed';
import { SPEAKERS } from './sessions';

export const ALBUM_CATEGORIES = ['Bisnis Musik', 'Produksi', 'Cerita Musisi', 'Belajar Alat Musik'].map(
  (category_name, index) => ({
    id_vc_album_category: String(index + 1),
    category_name,
    bg_image: mediaFile('profile-covers', index + 1),
  }),
);

/**
 * The category counts from 1 and matches the ids in `ALBUM_CATEGORIES`, whereas speakers count
 * from 0. Episode titles are separated by `|`, so a title cannot contain that character. The
 * ratings refer to the second row by its position, so it has to stay there.
 */
const albumRows: [title: string, category: number, speakers: number[], episodes: string][] = [
  ['Ruang Tengah', 3, [3], 'Awal yang canggung|Band pertama|Panggung kosong|Pulang kampung'],
  ['Uang dan Nada', 1, [1], 'Berapa harga satu lagu?|Membaca kontrak|Pajak untuk musisi'],
  ['Kamar Produksi', 2, [0], 'Menata kamar jadi studio|Memilih mikrofon|Kompresor tanpa pusing|Reverb secukupnya|Menutup proyek'],
  ['Suara Panggung', 2, [2], 'Soundcheck 20 menit|Monitor yang jelas'],
  ['Tembang Baru', 4, [5], 'Napas|Cengkok|Bernyanyi bersama gamelan'],
  ['Musik untuk Gambar', 2, [4, 0], 'Membaca adegan|Motif pendek|Bekerja dengan sutradara'],
  ['Obrolan Belakang Panggung', 3, [3, 1], 'Tur pertama|Lagu yang ditolak|Teman satu mobil'],
  ['Dua Belas Nada', 4, [0], 'C|Cis|D|Dis|E|F|Fis|G|Gis|A|Ais|B, dan apa yang datang setelah semua nada habis dimainkan'],
  ['Satu Tarikan', 4, [5], 'Bernyanyi dalam satu napas'],
  ['Segera Mengudara', 3, [2], ''],
  ['Ruang Kendali', 2, [1, 0], 'Mendengar seperti produser|Meja kecil, suara besar'],
];
/** In this album, even the first episode is only for premium members. */
const PREMIUM_FROM_START = 'Ruang Kendali';

const DESCRIPTION = [
  '<p>Percakapan santai tentang musik dan kehidupan di sekitarnya, direkam langsung di ruang tamu, studio, dan belakang panggung.</p>',
  '<p>Di setiap episode kamu akan mendengar:</p>',
  '<ul><li>cerita yang belum pernah dibagikan di tempat lain,</li><li>pelajaran yang bisa langsung kamu coba,</li><li>satu lagu yang jarang diputar.</li></ul>',
  '<p>Episode baru setiap Rabu. Catatan lengkapnya ada di <a href="https://majalahnada.example.com/catatan-podcast">Majalah Nada</a>.</p>',
].join('');

/**
 * Episode ids come in blocks of 20 per album, so index 7 uses 140 to 151 for its twelve episodes,
 * and more than 20 would overlap the next album. The first two episodes are free and later ones
 * are premium, except in the album named by `PREMIUM_FROM_START`. Lengths lie between 12 and 31
 * minutes: index 7, episode 11 gives 12 + 62 % 20 = 14. Splitting an empty string yields one empty
 * title, which `filter(Boolean)` removes, so an album without episodes gets an empty list.
 */
const albums = () =>
  albumRows.map(([title, category, who, episodes], index) =>
    createListing({
      id_ads: seedId('podcasts', index),
      category: 'vc_album',
      title,
      description: title === 'Satu Tarikan' ? paragraphs('Satu episode, satu napas.') : DESCRIPTION,
      image: mediaFile('podcasts', index, title),
      created_at: dateTimeInDays(-index * 6 - 2),
      total_view: 2500 - index * 210,
      speakers: who.map((speaker) => seedId('speakers', speaker)),
      additional_data: {
        id_vc_album_category: category,
        episodeList: episodes
          .split('|')
          .filter(Boolean)
          .map((episode, number) => ({
            id_episode: Number(seedId('episodes', index * 20 + number)),
            title: episode,
            link: mediaFile('songs', index + number),
            length: `${12 + ((index + number * 5) % 20)} mins`,
            is_premium: number > 1 || title === PREMIUM_FROM_START ? 1 : 0,
            speaker_name: who.map((speaker) => SPEAKERS[speaker]?.[0]).join(', '),
          })),
      },
    }),
  );

/** Ratings of the podcast album "Uang dan Nada", one by a free member and one by a premium member. */
const feedback = () =>
  ['812', '813'].map((id_user) => ({
    id_user,
    id_ads: seedId('podcasts', 1),
    stars: 5,
    description: 'Akhirnya paham soal kontrak.',
  }));

export const seedPodcasts = (): Seed => ({ listings: albums(), feedback: feedback() });
