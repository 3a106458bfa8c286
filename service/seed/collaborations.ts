import type { Id } from '@/core/util/read';

import { seedId } from './ids';
import { at, createListing, day, paragraphs, place } from './listing';
import { mediaFile } from './media';
import type { Seed } from './seed';

type CollabRow = [title: string, owner: Id, by: string, city: string, professions: string, age: number, left: number, text: string];
const collabRows: CollabRow[] = [
  ['Cari vokalis untuk EP indie folk', '812', 'Raka Pratama', 'Bandung', 'Vocalist,Pianist,Violinist,Cellist,Drummer', 0.1, 28, 'Enam lagu sudah siap, tinggal suara yang pas. Rekaman di studio teman, santai tapi serius.'],
  ['Butuh drummer untuk tur Jawa', '820', 'Kopi Hitam', 'Surabaya', 'Drummer', 1, 12, 'Tur tujuh kota di bulan Februari. Transport dan penginapan kami tanggung.'],
  ['Remix lagu daerah jadi elektronik', '829', 'Angin Timur', 'Denpasar', 'Music Producer,DJ,Percussionist', 2, 20, 'Kami punya rekaman gamelan, kamu punya synth. Mari bertemu di tengah.'],
  ['Scoring film pendek mahasiswa', '840', 'Bayu Prasetyo', 'Depok', 'Composer,Violinist', 3, 9, 'Film 14 menit tentang nelayan, butuh musik yang tidak cengeng.'],
  ['Duet lintas kota', '813', 'Ayu Larasati', 'Yogyakarta', 'Singer', 4, 30, 'Satu lagu, dua kota, dua suara. Rekam dari rumah masing-masing.'],
  ['Paduan suara virtual Natal', '834', 'Tari Kusuma', 'Malang', 'Singer,Pianist,Videographer,Mixing Engineer', 5, 0, 'Dua puluh suara dari seluruh Indonesia. Partitur kami kirimkan.'],
  ['Cypher Medan vol. 3', '838', 'Gang Melati', 'Medan', 'Rapper,Beatmaker', 7, 14, 'Delapan MC, satu beat, satu take.'],
  ['Album anak-anak berbahasa daerah', '21', 'Ana Sari', 'Malang', 'Songwriter,Singer,Arranger', 8, 40, 'Lagu pendek dalam sepuluh bahasa daerah untuk taman kanak-kanak.'],
  ['Fotografer untuk sampul album', '843', 'Andika Putra', 'Palembang', 'Photographer', 10, 6, 'Konsep: karat, sungai, dan cahaya pagi.'],
  ['Band pengiring teater musikal', '818', 'Putri Maharani', 'Semarang', 'Bassist,Drummer,Keyboardist,Guitarist', 12, 25, 'Delapan pertunjukan, latihan tiap Selasa dan Kamis.'],
  ['Lagu tema komunitas pesepeda', '847', 'Dewi Lestarini', 'Mataram', 'Songwriter', 15, 18, 'Yang penting bisa dinyanyikan sambil menanjak.'],
  ['Jam session bulanan', '833', 'Biru Malam', 'Malang', '', 18, 60, 'Terbuka untuk semua alat musik dan semua tingkat.'],
];
const collabPictures = ['kafe', 'drum', 'gamelan-synth', 'film', 'wawancara', 'orkestra', 'hiphop', 'alat', 'kamera', 'jam-session', 'tur', 'piringan'];
const collaborations = () =>
  collabRows.map(([title, id_user, created_by, city, professions, age, left, text], index) =>
  createListing({
    id_ads: seedId('collaborations', index),
    id_user,
    category: 'collaboration',
    title,
    description: text,
    image: index % 4 === 3 ? '' : mediaFile('news', index, collabPictures[index]),
    created_by,
    created_at: at(-age),
    total_view: 12 + index * 17,
    additional_data: {
      profession: professions ? professions.split(',').map((name) => ({ name, notes: '' })) : [],
      location: { name: city },
      specification: 'Bisa berkomitmen satu kali latihan seminggu dan suka berdiskusi.',
      post_duration: left > 14 ? '30 hari' : '14 hari',
      collaboration_reference: index % 3 === 0 ? 'https://majalahnada.example.com/kolaborasi-jarak-jauh' : '',
      date: { start: day(-age), end: day(left) },
    },
  }),
);

const jobs = () => [
  createListing({
    id_ads: seedId('jobs', 0),
    category: 'job_collaboration',
    title: 'Gitaris pengganti untuk resepsi',
    description: paragraphs('Dibutuhkan gitaris untuk dua set akustik.'),
    image: mediaFile('news', 3, 'alat'),
    created_at: at(-2),
    additional_data: {
      date: { start: day(10), end: day(11) },
      location: place('Bandung'),
      requested_by: { name: 'Maya Anggraini', image: mediaFile('portraits/women', 4, 'Maya Anggraini'), link: 'https://velumo.example.com/profile/826' },
      specification: '<p>Membawa gitar sendiri, hafal 20 lagu pop Indonesia.</p>',
    },
  }),
];

export const seedCollaborations = (): Seed => ({ listings: [...collaborations(), ...jobs()] });
