/*
 * Creates 24 members from a table of people, plus one more song for an artist who is seeded
 * elsewhere. The ids of both come from the range `searchRecords`: the people count up from its
 * start, and the song sits at index 500, well away from them. The result contains only members and
 * journeys, so nobody gets follows, posts or points here.
 */
import { dateTimeText, inDays } from './dates';
import { seedId } from './ids';
import { mediaFile } from './media';
import { seedMember } from './member';
import type { MemberRow } from './member';
import { createJourney } from './portfolio';
import type { Seed } from './seed';

/**
 * A shorter form of `MemberRow`, without the id at the start and the text at the end, because
 * `seedFans` adds both.
 */
type Person = [name: string, kind: 'm' | 'f', job: string, company: string, city: string, interests: string];

/**
 * The position determines the id: the first person is 16001 and the last one 16024. So a new
 * person belongs at the end, or the ids of the people after it change. The company may be empty.
 */
const PEOPLE: Person[] = [
  ['Anisa Rahmawati', 'f', 'Music Enthusiast', '', 'Bandung', 'Jazz,Soul'],
  ['Bima Kurniawan', 'm', 'Photographer', 'Lensa Konser', 'Bandung', 'Rock,Indie'],
  ['Cahya Nirmala', 'f', 'Vocal Coach', 'Sanggar Melodi', 'Malang', 'Pop,Gospel'],
  ['Danu Wirawan', 'm', 'Lighting Designer', 'Panggung Raya', 'Surakarta', 'Rock,Electronic'],
  ['Elsa Manurung', 'f', 'Promoter', 'Panggung Raya', 'Medan', 'Pop,R&B'],
  ['Faisal Akbar', 'm', 'Radio Announcer', 'Radio Kota', 'Makassar', 'Jazz,Funk'],
  ['Gita Prameswari', 'f', 'Booking Agent', 'Rumah Suara', 'Jakarta Selatan', 'Indie,Folk'],
  ['Hanif Abdullah', 'm', 'Luthier', 'Kayu Bernyanyi', 'Yogyakarta', 'Acoustic,Blues'],
  ['Indah Kusumawati', 'f', 'Music Teacher', 'Sanggar Melodi', 'Bandung', 'Classical,Orchestra'],
  ['Joko Prabowo', 'm', 'Studio Owner', 'Studio Teguh', 'Semarang', 'Metal,Hardcore'],
  ['Kartika Ningrum', 'f', 'Graphic Designer', 'Freelance', 'Yogyakarta', 'Indie,Alternative'],
  ['Lukman Hakim', 'm', 'Guitar Technician', 'Bengkel Senar', 'Surabaya', 'Blues,Rock'],
  ['Mira Handayani', 'f', 'Manager', 'Rumah Suara', 'Jakarta Pusat', 'Pop,K-Pop'],
  ['Naufal Rizki', 'm', 'Videographer', 'Lensa Konser', 'Bekasi', 'Hip Hop,Trap'],
  ['Olivia Tanjung', 'f', 'Music Journalist', 'Majalah Nada', 'Padang', 'World Music,Jazz'],
  ['Panji Saputro', 'm', 'Stage Manager', 'Panggung Raya', 'Bandung', 'Ska,Reggae'],
  ['Qori Amalia', 'f', 'Event Organizer', 'Lantai Dua', 'Palembang', 'House,Techno'],
  ['Rama Aditya', 'm', 'Sound Engineer', 'Ruang Gema Studio', 'Depok', 'Electronic,Ambient'],
  ['Salsabila Putri', 'f', 'Music Enthusiast', '', 'Bogor', 'Lo-fi,Indie'],
  ['Taufik Ismail Siregar', 'm', 'Label Owner', 'Kamar Kos Records', 'Medan', 'Punk,Alternative'],
  ['Utami Lestari', 'f', 'Conductor', 'Orkestra Nusantara', 'Jakarta Timur', 'Classical,Film Score'],
  ['Vino Alexander', 'm', 'Mastering Engineer', 'Freelance', 'Denpasar', 'Electronic,Pop'],
  ['Winda Oktavia', 'f', 'Music Enthusiast', '', 'Pontianak', 'Dangdut,Pop'],
  ['Yudha Pratomo', 'm', 'Music Teacher', 'Sanggar Laras', 'Surakarta', 'Keroncong,Traditional'],
];

/** The fifth song of Teguh, the most popular artist. The app shows four songs on a page, so this one is on a second page. */
const fifthSong = () =>
  createJourney({
    id_journey: seedId('searchRecords', 500),
    id_user: '848',
    type: 'song',
    title: 'Studio Jam Dua',
    created_at: dateTimeText(inDays(-120)),
    total_view: 64,
    additional_data: {
      in_app_player: 1,
      url_song: mediaFile('songs', 3),
      source_from: 'others',
      cover_image: mediaFile('covers', 7),
      artist_name: 'Teguh Santoso',
    },
  });

/** Creates members who work behind the scenes, or only listen to music. They fill the lists of people who aren't artists. */
export const seedFans = (): Seed => ({
  members: PEOPLE.map(([name, kind, job, company, city, interests], index) => {
    // Without the type, TypeScript would infer an array of strings, which doesn't fit the fixed
    // positions of a row. The last value stays empty for all of these people; `seedFriends` puts a
    // sentence about the member in the same place.
    const row: MemberRow = [seedId('searchRecords', index), name, kind, job, company, city, interests, ''];
    return seedMember(row, undefined, index);
  }),
  journeys: [fifthSong()],
});
