import { seedId } from './ids';
import { at, createListing, paragraphs } from './listing';
import { mediaFile } from './media';
import type { Seed } from './seed';
import { SPEAKERS } from './sessions';

const videoRows: [title: string, isPremium: boolean, category: string, platform?: string][] = [
  ['Teknik petikan jari untuk pemula', false, 'Gitar'],
  ['Menata gain di mixer kecil', true, 'Produksi'],
  ['Menulis refrein yang menempel', true, 'Penulisan Lagu'],
  ['Pemanasan vokal 5 menit', false, 'Vokal'],
  ['Dasar-dasar ritme', false, 'Drum'],
  ['Membuat beat dari suara dapur', true, 'Produksi'],
  ['Memvalidasi ide startup musik', false, 'Startup', '1000zidaroz'],
  ['Menyusun tim pendiri', false, 'Startup', '1000zidaroz'],
  ['Presentasi tiga menit', false, 'Startup', '1000zidaroz'],
];
const videos = () =>
  videoRows.map(([title, is_premium, category, platform], index) =>
  createListing({
    id_ads: seedId('videos', index),
    category: 'video',
    title,
    description: paragraphs('Materi singkat yang langsung bisa dipraktikkan.', 'Siapkan alat musikmu dan ikuti langkahnya.'),
    image: mediaFile('thumbnails', index, title),
    created_by: SPEAKERS[index % SPEAKERS.length]?.[0] ?? 'Velumo',
    is_premium,
    created_at: at(-index * 5 - 3),
    total_view: 5400 - index * 420,
    platform: platform ?? '',
    additional_data: {
      // The fourth stands on a video site, the others are played by the app itself.
      url_video: index === 3 ? 'https://www.youtube.com/watch?v=Vlm0Vokal_5' : mediaFile('videos', index),
      url_video_teaser: mediaFile('videos', index),
      thumbnail: mediaFile('thumbnails', index, title),
      video_duration: `0${3 + (index % 5)}:${10 + index * 5}`,
      category: [category],
    },
  }),
);

export const seedVideos = (): Seed => ({ listings: videos() });
