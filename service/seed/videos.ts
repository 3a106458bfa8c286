/*
 * Creates the video listings from a table of titles, categories and platforms. Everything else,
 * such as age, views, duration and speaker, is calculated from the position of the row. Two
 * positions have a special meaning, the video on an external site and the one with a missing file,
 * so rows can't be reordered freely.
 */
import { seedId } from './ids';
import { dateTimeInDays, createListing } from './listing';
import { mediaUrl, mediaFile } from './media';
import type { Seed } from './seed';
import { SPEAKERS } from './sessions';

/** `category` can contain several categories, with commas between them. */
const videoRows: [title: string, isPremium: boolean, category: string, platform?: string][] = [
  ['Teknik petikan jari untuk pemula', false, 'Gitar'],
  ['Menata gain di mixer kecil', true, 'Produksi'],
  ['Menulis reff yang nempel di kepala', true, 'Penulisan Lagu'],
  ['Pemanasan vokal 5 menit', false, 'Vokal'],
  ['Dasar-dasar ritme', false, 'Drum'],
  ['Membuat beat dari suara dapur', true, 'Produksi'],
  ['Memvalidasi ide startup musik', false, 'Startup', '1000zidaroz'],
  ['Menyusun tim pendiri', false, 'Startup', '1000zidaroz'],
  ['Presentasi tiga menit', false, 'Startup', '1000zidaroz'],
  ['Rekaman rumahan dari awal', true, 'Produksi,Rekaman,Mixing,Gitar,Vokal'],
  ['Klinik gitar, rekaman lama', false, 'Gitar'],
];
/** The index of a video whose file is missing on purpose, so that tests can check the error message of the player. */
const BROKEN = 10;

/**
 * The parts are joined without a separator, so the app receives one line of HTML with a list and a
 * link.
 */
const DESCRIPTION = [
  '<p>Materi singkat yang langsung bisa dipraktikkan di rumah, dengan alat yang mungkin sudah kamu punya.</p>',
  '<p>Yang perlu disiapkan:</p><ul><li>alat musikmu,</li><li>ponsel atau perekam kecil,</li><li>sepuluh menit tanpa gangguan.</li></ul>',
  '<p>Lembar latihannya bisa diunduh dari <a href="https://majalahnada.example.com/lembar-latihan">Majalah Nada</a>.</p>',
].join('');

/**
 * Used for both the video and its teaser, so the broken entry fails in both places.
 */
const fileOf = (index: number) => (index === BROKEN ? mediaUrl('videos/hilang.mp4') : mediaFile('videos', index));

/**
 * Each row is five days older than the one before and has 420 fewer views, from 5400 down to 1200
 * for the eleventh. A thirteenth row would still have 360, but a fourteenth would be negative.
 * Durations stay two digits wide: index 4 gives "07:30". Rows with a platform are left out by
 * listingsOf.
 */
const videos = () =>
  videoRows.map(([title, is_premium, category, platform], index) =>
    createListing({
      id_ads: seedId('videos', index),
      category: 'video',
      title,
      description: DESCRIPTION,
      image: mediaFile('thumbnails', index, title),
      created_by: SPEAKERS[index % SPEAKERS.length]?.[0] ?? 'Velumo',
      is_premium,
      created_at: dateTimeInDays(-index * 5 - 3),
      total_view: 5400 - index * 420,
      platform: platform ?? '',
      additional_data: {
        // The fourth video is on a video site. The app plays all others itself.
        url_video: index === 3 ? 'https://www.youtube.com/watch?v=Vlm0Vokal_5' : fileOf(index),
        url_video_teaser: fileOf(index),
        thumbnail: mediaFile('thumbnails', index, title),
        video_duration: `0${3 + (index % 5)}:${10 + ((index * 5) % 50)}`,
        category: category.split(','),
      },
    }),
  );

export const seedVideos = (): Seed => ({ listings: videos() });
