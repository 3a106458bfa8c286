import { seedId } from './ids';
import { at, createListing, day, paragraphs, place } from './listing';
import { mediaFile } from './media';
import type { Seed } from './seed';

type AuditionRow = [title: string, by: string, city: string, kind: 'song' | 'visual', left: number, isPremium: boolean, benefits: string, genres: string];
const auditionRows: AuditionRow[] = [
  ['Open Stage Festival Suara Kota', 'Panggung Raya', 'Bandung', 'song', 0, false, 'Tampil di panggung utama|Honor Rp5.000.000|Liputan media', 'Indie,Rock,Pop'],
  ['Audisi Band Kampus Nusantara', 'Panggung Raya', 'Yogyakarta', 'song', 5, false, 'Rekaman satu singel|Mentoring produser', 'Rock,Pop,Jazz'],
  ['Kompilasi "Suara Baru 2027"', 'Rumah Suara', 'Jakarta Selatan', 'song', 21, true, 'Masuk album kompilasi|Distribusi digital', 'Pop,R&B,Soul'],
  ['Desain Poster Pekan Jazz', 'Biru Malam', 'Malang', 'visual', 14, false, 'Karya dicetak 2000 lembar|Honor Rp3.000.000', 'Illustration,Photography'],
  ['Lagu Tema Museum Musik', 'Sanggar Laras', 'Surakarta', 'song', 33, false, 'Diputar di ruang pamer|Kontrak lisensi', 'Traditional,World Music'],
  ['Cover Art untuk Kompilasi Lo-fi', 'Kamar Kos Records', 'Jakarta Timur', 'visual', 3, true, 'Royalti karya', 'Illustration'],
  ['Audisi Vokal Orkestra Tahun Baru', 'Orkestra Nusantara', 'Semarang', 'song', -4, false, 'Tampil bersama orkestra', 'Classical,Pop'],
  ['Panggung Akustik Taman Kota', 'Panggung Raya', 'Surabaya', 'song', -20, false, 'Honor Rp1.000.000', 'Acoustic,Folk'],
];
const auditions = () =>
  auditionRows.map(([title, created_by, city, submission_type, left, is_premium, benefits, genres], index) =>
  createListing({
    id_ads: seedId('auditions', index),
    category: 'submission',
    title,
    description: paragraphs(`${created_by} membuka kesempatan untuk musisi dan seniman dari seluruh Indonesia.`, 'Kirim karya terbaikmu, juri akan menghubungi lewat aplikasi.'),
    image: mediaFile('posters', index, title),
    created_by,
    status: left < 0 ? 'expired' : 'active',
    is_premium,
    created_at: at(-index * 2 - 1),
    total_view: 900 - index * 80,
    additional_data: {
      date: { start: day(-15), end: day(left) },
      location: place(city),
      benefit: benefits.split('|'),
      genre: genres.split(','),
      terms_condition: '<ul><li>Karya asli milik sendiri</li><li>Bersedia hadir di kota penyelenggara</li><li>Satu akun satu pendaftaran</li></ul>',
      submission_reference: index === 0 ? 'majalahnada.example.com/festival-suara-kota' : '',
      submission_type,
      redirect: { link: '', name: '' },
    },
  }),
);

const eventRows: [title: string, by: string, venue: string, starts: number, length: number][] = [
  ['Pekan Jazz Kota Dingin', 'Biru Malam', 'Taman Krida, Malang', 9, 2],
  ['Malam Keroncong Pelabuhan', 'Keroncong Kemayoran Baru', 'Gudang Seni Pelabuhan Lama, Jakarta Utara', 4, 0],
  ['Rilis EP Lampu Kota', 'Senja Berisik', 'Ruang Putih, Bandung', 16, 0],
  ['Pasar Piringan Hitam', 'Toko Kaset Lama', 'Balai Pemuda, Surabaya', 25, 1],
  ['Workshop Gamelan Elektronik', 'Angin Timur', 'Rumah Sanur, Denpasar', 31, 0],
  ['Konser Amal Akhir Pekan', 'Panggung Raya', 'Lapangan Merdeka, Medan', -12, 0],
];
const events = () =>
  eventRows.map(([title, created_by, venue, starts, length], index) =>
  createListing({
    id_ads: seedId('events', index),
    category: 'event',
    title,
    description: paragraphs('Datang lebih awal, ada pasar kecil dan makanan enak.', 'Pintu dibuka pukul 16.00.'),
    image: mediaFile('posters', 8 + index, title),
    created_by,
    status: starts + length < 0 ? 'expired' : 'active',
    created_at: at(-index * 3 - 1),
    additional_data: {
      date: { start: day(starts), end: day(starts + length) },
      location: place(venue),
      specification: '<p>Presale Rp75.000<br/>On the spot Rp100.000</p>',
      redirect: { link: 'https://tiket.example.com/pesan', name: index % 2 ? '-' : 'Beli Tiket' },
      submission_reference: '',
    },
  }),
);

/** Taken down since members shared them. */
const deleted = () => [
  createListing({ id_ads: seedId('removedListings', 0), category: 'event', title: 'Konser yang dibatalkan', image: mediaFile('posters', 1), created_at: at(-30), deleted_at: at(-3), status: 'expired' }),
];

export const seedAuditions = (): Seed => ({ listings: [...auditions(), ...events(), ...deleted()] });
