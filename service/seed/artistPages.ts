import type { Id } from '@/core/util/read';

import { seedId } from './ids';
import { dateTimeInDays, createListing, paragraphs, place } from './listing';
import { mediaFile } from './media';
import type { Seed } from './seed';

const bandRows: [title: string, owner: Id, city: string, genres: string, about: string][] = [
  ['Senja Berisik', '815', 'Bandung', 'Indie,Rock', 'Kuartet indie rock yang tumbuh dari garasi di Dago.'],
  ['Kopi Hitam', '820', 'Surabaya', 'Rock,Blues', 'Blues rock pahit tanpa gula sejak 2014.'],
  ['Hujan Bulan Juni', '825', 'Jakarta Pusat', 'Pop,Soul', 'Pop lembut untuk sore yang gerimis.'],
  ['Angin Timur', '829', 'Denpasar', 'World Music,Traditional', 'Gamelan bertemu elektronik di tepi pantai.'],
  ['Biru Malam', '833', 'Malang', 'Jazz,Funk', 'Jazz larut malam dari kota dingin.'],
  ['Besi Tua', '844', 'Palembang', 'Metal', 'Heavy metal dari tepi Sungai Musi.'],
];
const memberLinks: Record<string, string[][]> = {
  'Senja Berisik': [
    ['Raka Pratama', '812'],
    ['Lia', '856'],
    ['Gilang Permana', '857'],
  ],
  'Kopi Hitam': [
    ['Budi', '12'],
    ['Bagas Adinata', '817'],
  ],
  'Hujan Bulan Juni': [
    ['Nadia Kirana', '816'],
    ['Yoga Saputra', '824'],
  ],
  'Biru Malam': [
    ['Hendra Gunawan', '832'],
    ['Surya Mahendra', '852'],
  ],
  'Besi Tua': [
    ['Andika Putra', '843'],
    ['Rizky Firmansyah', '846'],
  ],
};
const bands = () =>
  bandRows.map(([title, id_user, city, genres, about], index) =>
    createListing({
      id_ads: seedId('artistPages', index),
      id_user,
      category: 'band',
      title,
      description: paragraphs(about, 'Tersedia untuk panggung kampus, kafe dan festival.'),
      image: mediaFile('portraits/bands', index, title),
      created_by: title,
      created_at: dateTimeInDays(-index * 4 - 1),
      total_view: 320 - index * 31,
      additional_data: {
        genre: genres.split(',').map((name) => ({ name })),
        location: place(city),
        members: [
          ...(memberLinks[title] ?? []).map(([name, id]) => ({ name, link: `https://velumo.example.com/profile/${id}` })),
          { name: 'Additional player' },
        ],
        song: [
          {
            link: mediaFile('songs', index),
            name: 'Lampu Kota',
            image: mediaFile('covers', index, 'Lampu Kota'),
            description: 'Singel pertama',
            in_app_player: 1,
          },
          {
            link: 'https://open.spotify.example.com/track/lampu-kota',
            name: 'Versi akustik',
            image: mediaFile('icons/links', 0),
            description: 'Dengarkan di Spotify',
            in_app_player: 0,
          },
        ],
        video: [
          {
            link: 'https://www.youtube.com/watch?v=Vlm0Live_01',
            name: 'Live session',
            image: mediaFile('icons/links', 1),
            description: 'Rekaman live di studio',
          },
        ],
        social_media: [{ name: 'instagram', link: `https://www.instagram.com/${title.toLowerCase().replace(/ /g, '')}` }],
        photos: ['jam-session', 'festival', 'studio'].map((photo, number) => ({ link: mediaFile('news', number, photo) })),
      },
    }),
  );

export const seedArtistPages = (): Seed => ({ listings: bands() });
