/*
 * Builds the sample works and concert dates for a list of members. `seedPortfolio` visits each
 * member once and derives the kinds of works, titles, ages and pictures from the member's position
 * in the list, so reordering that list changes what everyone gets. The works go through
 * `createJourney`, which supplies defaults and is also used by other seed files. Record ids come
 * from the current length of the output arrays, so the order in which records are pushed matters
 * too.
 */
import type { Fields, Id } from '@/core/util/read';

import { dateText, dateTimeText, inDays } from './dates';
import { seedId } from './ids';
import { mediaUrl, mediaFile } from './media';
import type { Member } from './member';

interface Attachment {
  id_file_attachment: Id;
  attachment_file: string;
}

/** An item in a member's portfolio, for example a song or an artwork. */
export interface Journey {
  id_journey: Id;
  id_user: Id;
  type: string;
  title: string;
  description: string;
  album_name: string;
  /** The local service stores this as an object, but sends it as JSON text. */
  additional_data: Fields;
  attachment: Attachment[];
  created_at: string;
  total_view: number;
  deleted_at: string;
}

export interface Schedule {
  id_schedule: Id;
  id_user: Id;
  event_name: string;
  /**
   * Day and time in one text. `seedPortfolio` and `portfolioOf` both join a `dateText` result and
   * `19:30:00` with a space.
   */
  event_date: string;
  event_location: string;
  /** 1 if the member's followers were notified. */
  broadcast_notif: number;
}

/**
 * `fields` is spread last, so anything in it replaces the default. This includes a key that is
 * present with the value `undefined`, so leave a key out instead. The id, owner and type are
 * required because they have no default here. The default object and array are new for each call,
 * so two works never share them.
 */
export function createJourney(fields: Partial<Journey> & Pick<Journey, 'id_journey' | 'id_user' | 'type'>): Journey {
  return {
    title: '',
    description: '',
    album_name: '',
    additional_data: {},
    attachment: [],
    created_at: dateTimeText(new Date()),
    total_view: 0,
    deleted_at: '',
    ...fields,
  };
}

const SONGS = [
  'Lampu Kota',
  'Hujan di Stasiun',
  'Sore yang Tertinggal',
  'Kopi Terakhir',
  'Peta Lama',
  'Jalan Pulang',
  'Angin Laut',
  'Surat Tanpa Alamat',
  'Bukit Bintang',
  'Tiga Pagi',
  'Rumah di Ujung Gang',
  'Layang-layang',
  'Nyala',
  'Senandung Hulu',
  'Kereta Malam',
  'Diam yang Ramai',
  'Matahari Senin',
  'Di Balik Jendela',
  'Perahu Kertas Koran',
  'Tanah Basah',
];
/**
 * Pairs of a site name and a URL prefix, to which the number of the song is appended.
 */
const LINKS = [
  ['spotify', 'https://open.spotify.com/track/velumo-'],
  ['soundcloud', 'https://soundcloud.com/velumo/lagu-'],
  ['joox', 'https://www.joox.com/id/single/velumo-'],
  ['others', 'https://bandlokal.example.com/lagu/'],
] as const;
const VIDEOS = ['Live di Ruang Putih', 'Sesi kamar', 'Video lirik', 'Latihan terakhir', 'Di atas panggung kampus'];
const ARTS = ['Sketsa sampul', 'Poster tur', 'Foto panggung', 'Ilustrasi lirik', 'Kolase kaset'];
const GIGS = [
  'Festival Suara Kota',
  'Pekan Jazz Kota Dingin',
  'Malam Akustik Taman',
  'Pasar Piringan Hitam',
  'Konser Amal Akhir Pekan',
];
const PLACES = [
  'Taman Krida, Malang',
  'Ruang Putih, Bandung',
  'Balai Pemuda, Surabaya',
  'Lapangan Merdeka, Medan',
  'Gudang Seni, Jakarta Utara',
];

/** Returns the URL of the icon for the website to which a song links. */
export const songIcon = (site: string): string => mediaUrl(`icons/songs/${site}.png`);

/**
 * Wraps round the end of the list, so the index may be larger than the list: with the five
 * `VIDEOS`, index 7 gives item 2. Pass a non-empty list and an index of 0 or more, because the
 * cast hides an `undefined` result from the compiler.
 */
const pick = <T>(items: readonly [T, ...T[]] | readonly T[], index: number): T => items[index % items.length] as T;
/**
 * Gives a month as MM/YYYY. `getMonth` counts from 0, hence the `+ 1`, and the padding turns
 * `3/2025` into `03/2025`.
 */
const month = (days: number): string => {
  const date = inDays(days);
  return `${String(date.getMonth() + 1).padStart(2, '0')}/${date.getFullYear()}`;
};

/**
 * As an example, a musician at index 5 gets two songs (1 + 5 % 4), no video, no artwork, one
 * `music_journey` and one `performance_journey`.
 */
export function seedPortfolio(artists: readonly Member[]): { journeys: Journey[]; schedules: Schedule[] } {
  const journeys: Journey[] = [];
  const schedules: Schedule[] = [];
  // The length is read before the push, so the works get the numbers 0, 1, 2 and so on without
  // gaps.
  const add = (member: Member, type: string, age: number, fields: Partial<Journey>): void => {
    journeys.push(
      createJourney({
        id_journey: seedId('works', journeys.length),
        id_user: member.id_user,
        type,
        created_at: dateTimeText(inDays(-age)),
        ...fields,
      }),
    );
  };

  artists.forEach((member, index) => {
    const isMusician = member.profile_type !== 'music_enthusiast';
    for (let song = 0; isMusician && song < 1 + (index % 4); song += 1) {
      const number = index * 3 + song;
      // A member's second song links to a website, and the others are uploads. At index 1 the
      // songs have the numbers 3 and 4, and number 4 takes `LINKS` item 0, so it points to
      // Spotify.
      const isUpload = song !== 1;
      const [source_from, url] = pick(LINKS, number);
      add(member, 'song', number % 90, {
        title: pick(SONGS, number),
        description: song ? '' : `Ditulis di ${PLACES[number % PLACES.length]}.`,
        album_name: song ? 'Singel' : 'Lampu Kota',
        total_view: (318 + number * 137) % 2400,
        additional_data: {
          in_app_player: isUpload ? (number % 2 ? '1' : 1) : 0,
          url_song: isUpload ? mediaFile('songs', number) : `${url}${number}`,
          source_from: isUpload ? 'others' : source_from,
          icon: isUpload ? '' : songIcon(source_from),
          id_song: isUpload ? seedId('songFiles', number) : '',
          cover_image: isUpload ? mediaFile('covers', number, pick(SONGS, number)) : '',
          artist_name: member.full_name,
          year: '2026',
          composer: member.full_name,
          genre: member.interest,
        },
      });
    }
    if (index % 2 === 0) {
      add(member, 'video', 10 + index, {
        title: pick(VIDEOS, index),
        description: 'Direkam sekali jalan, maafkan suara motor lewat.',
        total_view: 40 + index * 13,
        additional_data: { url_video: `https://www.youtube.com/watch?v=VlmMember${String(index).padStart(2, '0')}` },
      });
    }
    // Gives one picture when `index % 3` is 0 and two when it is 1. Multiplying by 4 keeps the
    // picture ids of different members apart: index 4 uses the numbers 16 and 17, index 6 uses 24.
    if (index % 3 !== 2) {
      const count = 1 + (index % 3);
      add(member, 'visual_art', 20 + index, {
        title: pick(ARTS, index),
        description: 'Dari buku gambar ke layar.',
        attachment: Array.from({ length: count }, (_, picture) => ({
          id_file_attachment: seedId('pictures', index * 4 + picture),
          attachment_file: mediaFile('artworks', index + picture, picture ? '' : pick(ARTS, index)),
        })),
      });
    }
    if (isMusician) {
      add(member, 'music_journey', 30 + index, {
        description: `Bermain dan belajar bersama ${member.company || 'teman-teman'}.`,
        additional_data: {
          role: member.job_title,
          company: member.company || 'Solo Artist',
          date_join: { start: month(-900 - index * 20), until: index % 3 ? 'Now' : month(-90) },
          media: index % 2 ? [] : [mediaFile('news', index)],
        },
      });
    }
    // The date comes in two forms, so that both occur in the data: index 1 gets MM/YYYY, and index
    // 3 gets a full date that starts with `15/`.
    if (index % 2) {
      add(member, 'performance_journey', 40 + index, {
        title: pick(GIGS, index),
        additional_data: {
          role: member.job_title,
          company: member.company || 'Solo Performance',
          event_location: pick(PLACES, index),
          event_date: index % 4 === 1 ? month(-60 - index) : `15/${month(-200 - index)}`,
          media: [mediaFile('posters', index, pick(GIGS, index))],
        },
      });
    }
    // Each chosen member gets one past concert and two coming ones. Here `number` is the position
    // in the list of days, which also moves the event and the place along by one each time.
    if (member.account_type === 'premium' || index % 9 === 0) {
      [-20, 8, 23].forEach((days, number) =>
        schedules.push({
          id_schedule: seedId('concerts', schedules.length),
          id_user: member.id_user,
          event_name: pick(GIGS, index + number),
          event_date: `${dateText(inDays(days))} 19:30:00`,
          event_location: pick(PLACES, index + number),
          broadcast_notif: 0,
        }),
      );
    }
  });
  return { journeys, schedules };
}
