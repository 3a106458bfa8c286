/*
 * Gives one member a fixed set of uploaded songs, linked songs, artworks, jobs and performances.
 * `seedRakasWorks` maps each table below to works through `add`, which takes both the id and the
 * age from one shared counter. Later works are therefore older, and a new table entry changes the
 * ids and dates of all works after it.
 */
import { dateTimeText, inDays } from './dates';
import { seedId } from './ids';
import { mediaFile } from './media';
import { createJourney, songIcon } from './portfolio';
import type { Journey } from './portfolio';
import type { Seed } from './seed';

/**
 * The seed data for rewards and sessions contains this id as a literal, so change it in all these
 * places together.
 */
const RAKA = '812';
const ARTIST = 'Senja Berisik';

/**
 * Views fall by 9 for each title: 40, 31 and 22.
 */
const FILES = ['Tiga Pagi', 'Angin Laut', 'Kereta Malam'];
const LINKS: [title: string, site: string, url: string][] = [
  ['Jalan Pulang (live)', 'spotify', 'https://open.spotify.com/track/senja-jalan-pulang'],
  ['Nyala, demo pertama', 'soundcloud', 'https://soundcloud.com/senja-berisik/nyala-demo'],
  ['Kopi Terakhir', 'joox', 'https://www.joox.com/id/single/senja-kopi-terakhir'],
];
/** Raka has nine artworks: these eight, and one from `seedPortfolio`. The first one in this list has three pictures. */
const ARTWORKS = [
  'Kolase kaset',
  'Poster tur',
  'Foto panggung',
  'Ilustrasi lirik',
  'Gitar bunga',
  'Kucing studio',
  'Ombak',
  'Batik',
];
const ROLES: [role: string, company: string, start: string, until: string, photos: number][] = [
  ['Guitarist', 'Orkes Kampus', '08/2012', '06/2016', 0],
  ['Session Player', 'Studio Ruang Putih', '01/2019', 'Now', 3],
];
/**
 * The two dates differ in form on purpose of coverage: one has month and year, the other also has
 * a day.
 */
const STAGES: [title: string, company: string, place: string, date: string, photos: number][] = [
  ['Pekan Jazz Kota Dingin', ARTIST, 'Balai Kota, Batu', '03/2020', 2],
  ['Malam Akustik Taman', 'Solo Performance', 'Taman Krida, Malang', '15/03/2020', 0],
];

/** Creates more works of each kind for Raka, the member that most tests use. */
export function seedRakasWorks(): Seed {
  // `count++` returns the old value, so the first id has the number 0. Pictures use the same
  // counter as works.
  let count = 0;
  const nextId = () => seedId('portfolioRecords', count++);
  // The id has to be taken first, because the date reads the counter after the increase: work 0 is
  // 201 days old. Pictures are created before `add` runs. After six songs (0 to 5), the first
  // artwork's pictures take 6, 7 and 8, and the artwork itself takes 9 and is 210 days old.
  const add = (type: string, fields: Partial<Journey>): Journey => {
    const id_journey = nextId();
    return createJourney({ id_journey, id_user: RAKA, type, created_at: dateTimeText(inDays(-200 - count)), ...fields });
  };
  // Takes consecutive images: `photos(2, 2)` uses the numbers 2 and 3. A length of 0 gives an
  // empty array.
  const photos = (from: number, length: number) => Array.from({ length }, (_, index) => mediaFile('news', from + index));
  return {
    journeys: [
      ...FILES.map((title, index) =>
        add('song', {
          title,
          album_name: 'Lampu Kota',
          total_view: 40 - index * 9,
          additional_data: {
            in_app_player: 1,
            url_song: mediaFile('songs', index + 2),
            source_from: 'others',
            id_song: seedId('songFiles', 600 + index),
            cover_image: mediaFile('covers', index + 4),
            artist_name: ARTIST,
            year: '2024',
            genre: ['Indie', 'Rock'],
          },
        }),
      ),
      ...LINKS.map(([title, source_from, url_song]) =>
        add('song', {
          title,
          additional_data: { in_app_player: 0, url_song, source_from, icon: songIcon(source_from), artist_name: ARTIST },
        }),
      ),
      ...ARTWORKS.map((title, index) =>
        add('visual_art', {
          title,
          description: 'Dari tur terakhir.',
          attachment: Array.from({ length: index ? 1 : 3 }, (_, picture) => ({
            id_file_attachment: nextId(),
            attachment_file: mediaFile('artworks', index + picture, picture ? '' : title),
          })),
        }),
      ),
      ...ROLES.map(([role, company, start, until, media], index) =>
        add('music_journey', {
          description: `Main gitar di ${company}, dari latihan pertama sampai bongkar panggung.`,
          additional_data: { role, company, date_join: { start, until }, media: photos(index, media) },
        }),
      ),
      ...STAGES.map(([title, company, event_location, event_date, media], index) =>
        add('performance_journey', {
          title,
          description: 'Panggung yang ramai, hujan yang sabar.',
          additional_data: { role: 'Guitarist', company, event_location, event_date, media: photos(index + 2, media) },
        }),
      ),
    ],
  };
}
