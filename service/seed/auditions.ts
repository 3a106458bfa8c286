import type { Fields } from '@/core/util/read';

import type { Registration } from '../state';

import { seedId } from './ids';
import { dateTimeInDays, createListing, dateInDays, paragraphs, place } from './listing';
import type { Listing } from './listing';
import { mediaUrl, mediaFile } from './media';
import type { Seed } from './seed';

type AuditionRow = [
  title: string,
  by: string,
  city: string,
  kind: 'song' | 'visual',
  left: number,
  isPremium: boolean,
  benefits: string,
  genres: string,
  picture?: string,
];
const auditionRows: AuditionRow[] = [
  [
    'Open Stage Festival Suara Kota',
    'Panggung Raya',
    'Bandung',
    'song',
    0,
    false,
    'Tampil di panggung utama|Honor Rp5.000.000|Liputan media',
    'Indie,Rock,Pop',
  ],
  [
    'Audisi Band Kampus Nusantara',
    'Panggung Raya',
    'Yogyakarta',
    'song',
    5,
    false,
    'Rekaman satu singel|Mentoring produser',
    'Rock,Pop,Jazz',
  ],
  [
    'Kompilasi "Suara Baru 2027"',
    'Rumah Suara',
    'Jakarta Selatan',
    'song',
    21,
    true,
    'Masuk album kompilasi|Distribusi digital',
    'Pop,R&B,Soul',
  ],
  [
    'Desain Poster Pekan Jazz',
    'Biru Malam',
    'Malang',
    'visual',
    14,
    false,
    'Karya dicetak 2.000 lembar|Honor Rp3.000.000',
    'Illustration,Photography',
  ],
  [
    'Lagu Tema Museum Musik',
    'Sanggar Laras',
    'Surakarta',
    'song',
    33,
    false,
    'Diputar di ruang pamer|Kontrak lisensi',
    'Traditional,World Music',
  ],
  ['Cover Art untuk Kompilasi Lo-fi', 'Kamar Kos Records', 'Jakarta Timur', 'visual', 3, true, 'Royalti karya', 'Illustration'],
  [
    'Audisi Vokal Orkestra Tahun Baru',
    'Orkestra Nusantara',
    'Semarang',
    'song',
    -4,
    false,
    'Tampil bersama orkestra',
    'Classical,Pop',
  ],
  ['Panggung Akustik Taman Kota', 'Panggung Raya', 'Surabaya', 'song', -20, false, 'Honor Rp1.000.000', 'Acoustic,Folk'],
];

/** These auditions are older than those in `auditionRows`, so that they don't change the first page of any list. */
const olderRows: AuditionRow[] = [
  [
    'Audisi Pembuka Tur Jawa Barat',
    'Senja Berisik',
    'Bandung',
    'song',
    7,
    false,
    'Tampil di lima kota|Transportasi ditanggung',
    'Indie,Pop',
    'tur',
  ],
  [
    'Lagu untuk Film Pendek Kampus',
    'Sinema Dago',
    'Bandung',
    'song',
    8,
    false,
    'Masuk film dan kreditnya',
    'Folk,Acoustic',
    'film',
  ],
  ['Sampul Zine Musik Independen', 'Kertas Nada', 'Bandung', 'visual', 12, false, 'Honor Rp750.000', 'Illustration', 'sampul'],
  ['Panggung Kecil Braga', 'Braga Malam', 'Bandung', 'song', 15, false, 'Tampil tiap Jumat selama sebulan', 'Jazz,Soul', 'kafe'],
  ['Cari Backing Vocal', 'Studio Lembang', 'Bandung', 'song', 18, false, 'Kontrak rekaman harian', 'Pop', 'perempuan-mixing'],
  [
    'Kompetisi Aransemen Lagu Daerah',
    'Sanggar Pasundan',
    'Bandung',
    'song',
    20,
    false,
    'Piala dan honor Rp4.000.000',
    'Traditional',
    'suling',
  ],
  ['Malam Puisi dan Gitar', 'Kedai Titik Koma', 'Bandung', 'song', 22, false, 'Rekaman video penampilan', 'Folk', 'lagu-pendek'],
  [
    'Residensi Studio Dua Minggu',
    'Studio Lembang',
    'Bandung',
    'song',
    25,
    true,
    'Studio, kamar dan makan',
    'Electronic,Ambient',
    'studio',
  ],
  [
    'Poster Festival Arsip Bunyi',
    'Arsip Bunyi',
    'Bandung',
    'visual',
    26,
    false,
    'Karya dipamerkan',
    'Photography,Collage',
    'arsip',
  ],
  [
    'Audisi Paduan Suara Kota',
    'Paduan Suara Priangan',
    'Bandung',
    'song',
    29,
    false,
    'Latihan bersama pelatih',
    'Classical',
    'orkestra',
  ],
  [
    'Musik Tema Podcast Sejarah',
    'Radio Warga',
    'Bandung',
    'song',
    30,
    false,
    'Diputar di setiap episode',
    'Instrumental',
    'wawancara',
  ],
  [
    'Band Pengiring Teater Bulan',
    'Teater Bulan',
    'Bandung',
    'song',
    34,
    false,
    'Honor per pertunjukan',
    'Rock,Blues',
    'jam-session',
  ],
  ['Audisi Drummer Muda', 'Toko Kaset Lama', 'Bandung', 'song', 40, false, 'Satu set simbal', 'Rock,Metal', 'drum'],
  ['Lokakarya Menulis Lirik', 'Rumah Suara', 'Malang', 'song', 16, false, 'Mentoring penulis lagu', 'Pop', 'lirik'],
  ['Pentas Pelajar Jawa Timur', 'Balai Pemuda', 'Surabaya', 'song', 24, false, 'Sertifikat dan rekaman', 'Pop,Rock', 'festival'],
  ['Kurasi Album Pesisir Utara', 'Angin Timur', 'Semarang', 'song', 27, false, 'Distribusi digital', 'World Music', 'kaset'],
  ['Audisi Duta Musik Medan', 'Panggung Raya', 'Medan', 'song', 36, false, 'Perjalanan ke Jakarta', 'Pop,Soul', 'pendengar'],
  ['Lagu Kampanye Laut Bersih', 'Komunitas Pesisir', 'Denpasar', 'song', 45, false, 'Video musik', 'Reggae,Folk', 'suara-hujan'],
  [
    'Program Inkubasi Band Baru',
    'Rumah Suara',
    'Yogyakarta',
    'song',
    28,
    false,
    'Pendampingan enam bulan',
    'Indie,Rock',
    'hiphop',
  ],
  [
    'Sayembara Logo Festival Bambu',
    'Sanggar Laras',
    'Surakarta',
    'visual',
    12,
    false,
    'Honor Rp2.000.000',
    'Illustration',
    'alat',
  ],
  [
    'Panggung Akhir Pekan Pasar Seni',
    'Pasar Seni',
    'Jakarta Utara',
    'song',
    -2,
    false,
    'Tampil dua lagu',
    'Acoustic',
    'keroncong',
  ],
  ['Audisi Radio Komunitas', 'Radio Warga', 'Jakarta Pusat', 'song', 19, false, 'Siaran langsung', 'Pop,Indie', 'radio'],
  ['Arsip Lagu Lama', 'Arsip Bunyi', 'Jakarta Barat', 'song', 31, false, 'Digitalisasi gratis', 'Traditional', 'piringan'],
];

const HOSTILE_TERMS =
  '<p>Karya belum pernah dirilis.</p><script>document.title = "script"</script>' +
  '<img src="/media/none.jpg" onerror="document.title = \'onerror\'"/>' +
  '<p><a href="javascript:document.title = \'link\'">Baca aturan lengkap</a></p>';

/**
 * Auditions with unusual or wrong data, by title. The first object changes fields of the listing, the second one changes its
 * `additional_data`.
 */
const ODDITIES: Partial<Record<string, [fields: Partial<Listing>, additional?: Fields]>> = {
  // This audition was closed before its end date, so the service sends -1 remaining days.
  'Sayembara Logo Festival Bambu': [{ day_left: -1 }],
  // The end date of this audition has passed, but the service still sends 0 remaining days and the status "active".
  'Panggung Akhir Pekan Pasar Seni': [{ day_left: 0, status: 'active' }],
  'Program Inkubasi Band Baru': [{}, { redirect: { link: 'https://majalahnada.example.com/inkubasi', name: '' } }],
  'Audisi Radio Komunitas': [{}, { terms_condition: HOSTILE_TERMS, submission_reference: 'tidak-ada.example.com/aturan' }],
  'Arsip Lagu Lama': [{ broken_data: '{"date": {"start"' }],
};

function toAudition(
  [title, created_by, city, submission_type, left, is_premium, benefits, genres, picture]: AuditionRow,
  index: number,
) {
  const [fields, additional] = ODDITIES[title] ?? [];
  return createListing({
    id_ads: seedId('auditions', index),
    category: 'submission',
    title,
    description: paragraphs(
      `${created_by} membuka kesempatan untuk musisi dan seniman dari seluruh Indonesia.`,
      'Kirim karya terbaikmu. Juri akan mengabarimu lewat aplikasi.',
    ),
    image: picture ? mediaUrl(`news/${picture}.jpg`) : mediaFile('posters', index, title),
    created_by,
    status: left < 0 ? 'expired' : 'active',
    is_premium,
    created_at: dateTimeInDays(-index * 2 - 1),
    total_view: Math.max(900 - index * 80, 40 + index),
    additional_data: {
      date: { start: dateInDays(-15), end: dateInDays(left) },
      location: place(city),
      benefit: benefits.split('|'),
      genre: genres.split(','),
      terms_condition:
        '<ul><li>Karya asli milik sendiri</li><li>Bersedia hadir di kota penyelenggara</li><li>Satu akun satu pendaftaran</li></ul>',
      submission_reference: index === 0 ? 'majalahnada.example.com/festival-suara-kota' : '',
      submission_type,
      redirect: { link: '', name: '' },
      ...additional,
    },
    ...fields,
  });
}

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
      created_at: dateTimeInDays(-index * 3 - 1),
      additional_data: {
        date: { start: dateInDays(starts), end: dateInDays(starts + length) },
        location: place(venue),
        specification: '<p>Presale Rp75.000<br/>On the spot Rp100.000</p>',
        // The event with the index 4 is a free workshop, so it has no link for buying tickets.
        redirect: { link: index === 4 ? '' : 'https://tiket.example.com/pesan', name: index % 2 ? '-' : 'Beli Tiket' },
        submission_reference: '',
      },
    }),
  );

/** Listings that were deleted after members had shared them in posts. */
const deleted = () => [
  createListing({
    id_ads: seedId('removedListings', 0),
    category: 'event',
    title: 'Konser yang dibatalkan',
    image: mediaFile('posters', 1),
    created_at: dateTimeInDays(-30),
    deleted_at: dateTimeInDays(-3),
    status: 'expired',
  }),
];

/** Registrations for auditions. `seedNotifications` also creates a notification about each of them. */
const REGISTRATIONS: Registration[] = [
  {
    id_ads: seedId('auditions', 1),
    id_user: '812',
    created_at: dateTimeInDays(-1),
    form: {
      band_name: 'Raka & Lampu Kota',
      phone: '081234567812',
      social_media: ['https://instagram.com/raka.pratama', 'https://twitter.com/rakapratama'],
      category: 'submission',
      id_journey: ['5002', '5001'],
    },
  },
  {
    id_ads: seedId('auditions', 0),
    id_user: '813',
    created_at: dateTimeInDays(-3),
    form: {
      band_name: 'Ayu Larasati',
      phone: '081234567813',
      social_media: ['https://instagram.com/ayularas'],
      category: 'submission',
      id_journey: ['5006', '5005'],
    },
  },
];

export const seedAuditions = (): Seed => ({
  listings: [...[...auditionRows, ...olderRows].map(toAudition), ...events(), ...deleted()],
  registrations: REGISTRATIONS,
});
