/*
 * Builds the seed listings of the service, from announcements to videos. Tables of short rows feed
 * builder functions, which pass each row through `createListing` for the defaults, and
 * `seedListings` runs the builders and joins their results into one array. Dates are offsets in
 * days, resolved when a builder runs, and the "expired" statuses of auditions, events and sessions
 * follow from the same offsets. Ids are the start of a block plus the position in the table, and
 * some listings refer to others by id or position. New rows therefore belong at the end of a
 * table, and a table must not grow into the next block.
 */
import type { Fields, Id } from '@/core/util/read';

import { dateText, dateTimeText, inDays } from './dates';
import { mediaFile } from './media';

/**
 * One shape for all categories. What is specific to a category goes into `additional_data`, whose
 * keys differ from builder to builder.
 */
export interface Listing {
  /**
   * A number in text form. References such as `speakers` and the links of announcements repeat it
   * literally, so a changed id has to be changed there too.
   */
  id_ads: Id;
  /**
   * The owning member. Builders that don't set it, such as `auditions` and `events`, leave the
   * listing with `SERVICE_MEMBER`.
   */
  id_user: Id;
  category: string;
  title: string;
  description: string;
  /**
   * A URL, or an empty string for a listing without a picture, as in every fourth collaboration.
   */
  image: string;
  /** "active" or "expired". */
  status: string;
  /**
   * Concerns the listing as a whole. Album episodes carry a flag of their own, written as 1 or 0.
   */
  is_premium: boolean;
  /**
   * The name to show as author. It is set independently of `id_user`: an audition names its
   * organiser here while `SERVICE_MEMBER` owns it.
   */
  created_by: string;
  created_at: string;
  /**
   * Equals `created_at` unless the caller passes a value of its own.
   */
  updated_at: string;
  /**
   * Empty as long as the listing stands. A listing that was taken down keeps its other fields and
   * gets a date here.
   */
  deleted_at: string;
  total_view: number;
  /**
   * Finished text such as "2 mins read", not a number. Only `news` fills it.
   */
  mins_read: string;
  /** Sent as JSON text. */
  additional_data: Fields;
  /** Listing ids of a session's or album's speakers. */
  speakers: Id[];
  /**
   * Set by `sessions` and left at 0 for the other categories, so 0 says something only for a
   * session.
   */
  seats: number;
  /** Which corner of the app a video is made for. */
  platform: string;
}

/**
 * The default owner of listings that belong to no particular member.
 */
const SERVICE_MEMBER: Id = '836';

/**
 * The spread comes last, so the caller's fields win over the defaults. A key that is present but
 * undefined also wins and wipes out its default, so optional values need a fallback first, as
 * `platform` has in `videos`. `additional_data` is replaced as a whole, not merged. The empty
 * object and array are made anew per call, so listings don't share them.
 */
export function createListing(fields: Partial<Listing> & Pick<Listing, 'id_ads' | 'category' | 'title'>): Listing {
  // Worked out before the object so that `updated_at` can take the same value. Without a date from
  // the caller, the listing counts as created now.
  const created_at = fields.created_at ?? dateTimeText(new Date());
  return {
    id_user: SERVICE_MEMBER,
    description: '',
    image: '',
    status: 'active',
    is_premium: false,
    created_by: 'Velumo',
    created_at,
    updated_at: created_at,
    deleted_at: '',
    total_view: 0,
    mins_read: '',
    additional_data: {},
    speakers: [],
    seats: 0,
    platform: '',
    ...fields,
  };
}

/**
 * Negative days lie in the past, and fractions occur, as in `at(-0.5)`. Builders use this for the
 * time stamps of a listing.
 */
const at = (days: number): string => dateTimeText(inDays(days));
/**
 * The counterpart of `at` without a time of day, used for the `date` ranges inside
 * `additional_data`.
 */
const day = (days: number): string => dateText(inDays(days));
/**
 * The name is encoded for the query, so "Jakarta Pusat" becomes "Jakarta%20Pusat" in the link,
 * while `name` keeps the readable form.
 */
const place = (name: string) => ({ name, link: `https://maps.example.com/?q=${encodeURIComponent(name)}` });
/**
 * Wraps each text in a paragraph element of its own and joins them without a separator. Texts that
 * already hold HTML, such as `terms_condition`, don't go through here.
 */
const paragraphs = (...texts: string[]): string => texts.map((text) => `<p>${text}</p>`).join('');

/**
 * Takes ids from 2001. The second entry links to "submission/2401", the first row of
 * `auditionRows`, so that row has to stay first. `internal_link` is the text "true" or "false",
 * not a boolean, so a plain truth test would accept both. The dates run 0, 3, 6 and 9 days back.
 */
const announcements = () =>
  [
  { title: '1000 Zidaroz Portal', text: 'Program bagi para pendiri startup musik: belajar, berjejaring dan membangun produk bersama.', redirect: { internal_link: 'true', link: '' } },
  { title: 'Festival Suara Kota', text: 'Tiga hari, empat panggung, enam puluh penampil. Ajukan band kamu sebelum kuota penuh.', redirect: { internal_link: 'true', link: 'submission/2401' } },
  { title: 'Premium diskon akhir tahun', text: 'Semua paket premium lebih hemat sampai 31 Desember.', redirect: { internal_link: 'true', link: 'membership/announcement' } },
  { title: 'Panduan komunitas', text: 'Saling dukung, beri kredit, dan hormati karya orang lain.', redirect: { internal_link: 'false', link: 'https://majalahnada.example.com/panduan-komunitas' } },
].map(({ title, text, redirect }, index) =>
  createListing({
    id_ads: String(2001 + index),
    category: 'announcement',
    title,
    description: paragraphs(text, 'Info lengkap ada di aplikasi Velumo.'),
    image: mediaFile('banners', index, title),
    created_at: at(-index * 3),
    additional_data: { redirect },
  }),
);

/**
 * Starts at 2051, which leaves `announcements` room for 50 entries. The banner index starts at 4
 * because `announcements` uses 0 to 3. Both entries link to session 2701, the first row of
 * `sessionRows`.
 */
const connectAnnouncements = () =>
  ['Sesi spesial bulan ini', 'Jadi pembicara di Velumo Connect'].map((title, index) =>
  createListing({
    id_ads: String(2051 + index),
    category: 'vm_announcement',
    title,
    description: paragraphs('Webinar interaktif bersama pelaku industri musik, setiap pekan.'),
    image: mediaFile('banners', 4 + index, title),
    created_at: at(-5 - index),
    additional_data: { redirect: { internal_link: 'true', link: 'session/2701' } },
  }),
);

/**
 * `genres` is split at commas, so a genre name can't contain one. The title also serves as the key
 * into `memberLinks` and as the author name.
 */
const bandRows: [title: string, owner: Id, city: string, genres: string, about: string][] = [
  ['Senja Berisik', '815', 'Bandung', 'Indie,Rock', 'Kuartet indie rock yang tumbuh dari garasi di Dago.'],
  ['Kopi Hitam', '820', 'Surabaya', 'Rock,Blues', 'Blues rock pahit tanpa gula sejak 2014.'],
  ['Hujan Bulan Juni', '825', 'Jakarta Pusat', 'Pop,Soul', 'Pop lembut untuk sore yang gerimis.'],
  ['Angin Timur', '829', 'Denpasar', 'World Music,Traditional', 'Gamelan bertemu elektronik di tepi pantai.'],
  ['Biru Malam', '833', 'Malang', 'Jazz,Funk', 'Jazz larut malam dari kota dingin.'],
  ['Besi Tua', '844', 'Palembang', 'Metal', 'Heavy metal dari tepi Sungai Musi.'],
];
/**
 * The keys must match the titles in `bandRows` exactly. Each pair holds a name and the member id
 * that goes into the profile link. A band without an entry, such as "Angin Timur", is not an
 * error: it just gets no linked members.
 */
const memberLinks: Record<string, string[][]> = {
  'Senja Berisik': [['Raka Pratama', '812'], ['Lia', '856'], ['Gilang Permana', '857']],
  'Kopi Hitam': [['Budi', '12'], ['Bagas Adinata', '817']],
  'Hujan Bulan Juni': [['Nadia Kirana', '816'], ['Yoga Saputra', '824']],
  'Biru Malam': [['Hendra Gunawan', '832'], ['Surya Mahendra', '852']],
  'Besi Tua': [['Andika Putra', '843'], ['Rizky Firmansyah', '846']],
};
/**
 * The member list ends with an entry that has no link, so even a band missing from `memberLinks`
 * has one member. The first song is a media file with `in_app_player` 1, the second an outside
 * link with 0. The instagram handle is the title in lower case without spaces, for example
 * "hujanbulanjuni". Views fall by 31 per row: the sixth band has 320 - 155 = 165, and a twelfth
 * row would drop below zero.
 */
const bands = () =>
  bandRows.map(([title, id_user, city, genres, about], index) =>
  createListing({
    id_ads: String(2101 + index),
    id_user,
    category: 'band',
    title,
    description: paragraphs(about, 'Tersedia untuk panggung kampus, kafe dan festival.'),
    image: mediaFile('portraits/bands', index, title),
    created_by: title,
    created_at: at(-index * 4 - 1),
    total_view: 320 - index * 31,
    additional_data: {
      genre: genres.split(',').map((name) => ({ name })),
      location: place(city),
      members: [...(memberLinks[title] ?? []).map(([name, id]) => ({ name, link: `https://velumo.example.com/profile/${id}` })), { name: 'Additional player' }],
      song: [
        { link: mediaFile('songs', index), name: 'Lampu Kota', image: mediaFile('covers', index, 'Lampu Kota'), description: 'Singel pertama', in_app_player: 1 },
        { link: 'https://open.spotify.example.com/track/lampu-kota', name: 'Versi akustik', image: mediaFile('icons/links', 0), description: 'Dengarkan di Spotify', in_app_player: 0 },
      ],
      video: [{ link: 'https://www.youtube.com/watch?v=Vlm0Live_01', name: 'Live session', image: mediaFile('icons/links', 1), description: 'Rekaman live di studio' }],
      social_media: [{ name: 'instagram', link: `https://www.instagram.com/${title.toLowerCase().replace(/ /g, '')}` }],
      photos: ['jam-session', 'festival', 'studio'].map((photo, number) => ({ link: mediaFile('news', number, photo) })),
    },
  }),
);

/**
 * `age` is the number of days since posting and `left` the number of days until the end, both
 * counted from the moment of seeding. `owner` becomes `id_user` and `by` the shown author; nothing
 * checks that the two belong together.
 */
type CollabRow = [title: string, owner: Id, by: string, city: string, professions: string, age: number, left: number, text: string];
/**
 * Ages rise from row to row, so a higher id means an older listing. The rows also cover edge
 * cases: one ends on the day of seeding with `left` 0, and the last one names no professions.
 */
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
/**
 * Paired with `collabRows` by position, so a row inserted there needs a name at the same place
 * here. For a row beyond the end, `mediaFile` gets undefined, uses its default empty name and
 * picks a file by index.
 */
const collabPictures = ['kafe', 'drum', 'gamelan-synth', 'film', 'wawancara', 'orkestra', 'hiphop', 'alat', 'kamera', 'jam-session', 'tur', 'piringan'];
/**
 * The rows at index 3, 7 and 11 get no image. Empty `professions` must be caught before the split,
 * since splitting an empty text gives one empty name rather than an empty list. `post_duration`
 * turns at 14 days: `left` 14 still gives "14 hari", 18 gives "30 hari". The reference link is
 * filled at index 0, 3, 6 and 9 and empty elsewhere. The description stays plain text, without
 * paragraph elements.
 */
const collaborations = () =>
  collabRows.map(([title, id_user, created_by, city, professions, age, left, text], index) =>
  createListing({
    id_ads: String(2201 + index),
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

/**
 * A single listing, so there is no table. The person asking stands in `requested_by`, while
 * `id_user` stays `SERVICE_MEMBER`. The dates lie 10 and 11 days ahead, so the job is still to
 * come when seeded.
 */
const jobs = () => [
  createListing({
    id_ads: '2301',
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

/**
 * `benefits` is split at "|" and `genres` at commas. `left` counts the days to the closing date; a
 * negative number means that it has passed.
 */
type AuditionRow = [title: string, by: string, city: string, kind: 'song' | 'visual', left: number, isPremium: boolean, benefits: string, genres: string];
/**
 * The first row gets id 2401, to which an announcement links, and is the only one with a
 * `submission_reference`. The rows take in a closing date on the day of seeding, later ones and
 * two in the past.
 */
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
/**
 * The status comes from `left`, so it agrees with the end date: 0 is still "active", -4 is
 * "expired". Genres are plain strings here, whereas `bands` wraps each in an object with a `name`,
 * so code that reads `genre` must handle both forms.
 */
const auditions = () =>
  auditionRows.map(([title, created_by, city, submission_type, left, is_premium, benefits, genres], index) =>
  createListing({
    id_ads: String(2401 + index),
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

/**
 * `starts` is in days from seeding and `length` is the number of days added to the first one. A
 * length of 0 is therefore an event of one day, and 2 covers three dates.
 */
const eventRows: [title: string, by: string, venue: string, starts: number, length: number][] = [
  ['Pekan Jazz Kota Dingin', 'Biru Malam', 'Taman Krida, Malang', 9, 2],
  ['Malam Keroncong Pelabuhan', 'Keroncong Kemayoran Baru', 'Gudang Seni Pelabuhan Lama, Jakarta Utara', 4, 0],
  ['Rilis EP Lampu Kota', 'Senja Berisik', 'Ruang Putih, Bandung', 16, 0],
  ['Pasar Piringan Hitam', 'Toko Kaset Lama', 'Balai Pemuda, Surabaya', 25, 1],
  ['Workshop Gamelan Elektronik', 'Angin Timur', 'Rumah Sanur, Denpasar', 31, 0],
  ['Konser Amal Akhir Pekan', 'Panggung Raya', 'Lapangan Merdeka, Medan', -12, 0],
];
/**
 * The last day decides the status, not the first. With `starts` 9 and `length` 2 the event ends on
 * day 11; one with -1 and 2 would end on day 1 and still be "active". Events with an odd index get
 * "-" as the name of the redirect, though the link is the same. Poster indexes start at 8, after
 * the eight auditions.
 */
const events = () =>
  eventRows.map(([title, created_by, venue, starts, length], index) =>
  createListing({
    id_ads: String(2501 + index),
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

/**
 * `as const` keeps each row a tuple. Without it every element would have the type string or
 * number, and `title` would not fit `createListing`. The first venue is priced per "hari", the
 * second per "jam". The photos use three consecutive indexes starting at the venue's own, so the
 * two sets overlap.
 */
const venues = () =>
  ([['Ruang Putih', 'Bandung', 150, 2500000], ['Studio Teguh', 'Makassar', 12, 125000]] as const).map(([title, city, capacity, value], index) =>
  createListing({
    id_ads: String(2601 + index),
    category: 'venue',
    title,
    description: paragraphs('Lengkap dengan sistem suara, lampu dan teknisi.'),
    image: mediaFile('venues', index, title),
    created_by: title,
    created_at: at(-40),
    additional_data: {
      price: { currency: 'Rp', value, time: index ? 'jam' : 'hari' },
      redirect: { name: 'Pesan Sekarang' },
      location: place(city),
      address: place(`Jl. Melodi No. ${7 + index}, ${city}`),
      owner: { name: 'Teguh Santoso', link: 'https://velumo.example.com/profile/848' },
      capacity,
      photos: [0, 1, 2].map((photo) => ({ link: mediaFile('venues', index + photo) })),
    },
  }),
);

/**
 * `picture` is the name of a file in the `news` folder without its extension; if none matches,
 * `mediaFile` picks one by index. The position sets id, age, views and reading time, so moving a
 * row changes all four.
 */
const newsRows: [title: string, picture: string][] = [
  ['Lima studio rekaman ramah kantong di Bandung', 'studio'],
  ['Mengapa lagu pendek makin panjang umurnya', 'lagu-pendek'],
  ['Keroncong kembali ke panggung kampus', 'keroncong'],
  ['Cara menulis kontrak sederhana untuk band baru', 'kontrak'],
  ['Di balik panggung Festival Suara Kota', 'festival'],
  ['Menyetel drum dalam sepuluh menit', 'drum'],
  ['Perempuan di balik meja mixing', 'perempuan-mixing'],
  ['Kaset pita laku lagi, ini sebabnya', 'kaset'],
  ['Wawancara: Ayu Larasati soal album perdana', 'wawancara'],
  ['Merawat suara saat musim hujan', 'suara-hujan'],
  ['Royalti digital untuk pemula', 'royalti'],
  ['Gamelan dan synthesizer, cinta lama', 'gamelan-synth'],
  ['Membangun pendengar pertama tanpa iklan', 'pendengar'],
  ['Tujuh aplikasi gratis untuk merekam demo', 'aplikasi'],
  ['Kota Medan dan generasi baru hip hop', 'hiphop'],
  ['Luthier muda dan kayu lokal', 'luthier'],
  ['Menjadi teknisi FOH: dari gigs ke festival', 'foh'],
  ['Tur hemat: tujuh kota satu mobil', 'tur'],
  ['Musik film pendek Indonesia yang layak dicari', 'film'],
  ['Etika meminjam sampel', 'piringan'],
  ['Panduan latihan metronom yang tidak membosankan', 'metronom'],
  ['Kafe dengan panggung akustik terbaik di Malang', 'kafe'],
  ['Cerita di balik sampul album indie', 'sampul'],
  ['Membaca statistik streaming tanpa pusing', 'statistik'],
  ['Komunitas jam session yang bisa kamu datangi', 'jam-session'],
  ['Menyewa alat atau membeli?', 'alat'],
  ['Suling bambu di lagu pop', 'suling'],
  ['Tips tampil live di media sosial', 'siaran'],
  ['Orkestra sekolah yang mendunia', 'orkestra'],
  ['Belajar dari lagu yang gagal', 'lirik'],
  ['Arsip radio kota dibuka untuk umum', 'radio'],
  ['Merancang setlist yang bernapas', 'setlist'],
  ['Mastering murah untuk rilisan pertama', 'mastering'],
  ['Catatan dari Pasar Piringan Hitam', 'arsip'],
];
/**
 * Ids from 3001 lie above the other blocks here, so this table can grow without running into one.
 * Articles go back 1.7 days per row: the first is 0.2 days old, the 34th 33 × 1.7 + 0.2 = 56.3.
 * Views fall by 47 per row to 249 for the 34th and would turn negative from the 40th on. Reading
 * times cycle from 2 to 7 minutes.
 */
const news = () =>
  newsRows.map(([title, picture], index) =>
  createListing({
    id_ads: String(3001 + index),
    category: 'news_update',
    title,
    description: paragraphs(
      `${title}. Kami berbincang dengan musisi, teknisi dan penyelenggara di beberapa kota untuk menulis artikel ini.`,
      'Yang paling sering muncul adalah soal kebiasaan kecil: mencatat ide, datang tepat waktu, dan berani mengirim karya sebelum terasa sempurna.',
      '“Tidak ada lagu yang selesai, hanya lagu yang dirilis,” kata salah satu narasumber.',
      'Punya cerita serupa? Bagikan di lini masa dengan topik yang sesuai.',
    ),
    image: mediaFile('news', index, picture),
    created_by: 'Intan Permatasari',
    id_user: '823',
    created_at: at(-index * 1.7 - 0.2),
    total_view: 1800 - index * 47,
    mins_read: `${2 + (index % 6)} mins read`,
    additional_data: { caption_image: 'Foto: Siska Amelia', news_feedback: {} },
  }),
);

/**
 * `sessionRows` and `albumRows` name speakers by their position here, counted from 0, and `videos`
 * takes its authors from here in turn. Reordering the rows hands sessions, albums and videos to
 * other people without any error.
 */
const speakerRows: [name: string, profession: string, about: string][] = [
  ['Dimas Wicaksono', 'Music Producer', 'Memproduksi lebih dari seratus lagu dari studio kecil di Jakarta Selatan.'],
  ['Wulan Safitri', 'Artist Manager', 'Sepuluh tahun mengurus tur, kontrak dan hati musisi.'],
  ['Galih Nugroho', 'Sound Engineer', 'Teknisi FOH festival dan konser kecil.'],
  ['Intan Permatasari', 'Music Journalist', 'Menulis tentang orang-orang di balik lagu.'],
  ['Bayu Prasetyo', 'Film Composer', 'Musik untuk film, gim dan iklan.'],
  ['Sekar Ayuningtyas', 'Traditional Singer', 'Membawa tembang ke panggung baru.'],
];
/**
 * The id is 2651 plus the position, the same sum that `sessions` and `albums` use for their
 * `speakers`; change all three together. The portrait folder follows from the position too, with
 * odd indexes taking the women's folder, so a new row has to fit that pattern. Each speaker gets
 * two works, and the video key joins both indexes: the second work of the third speaker ends in
 * "21".
 */
const speakers = () =>
  speakerRows.map(([title, profession, about], index) =>
  createListing({
    id_ads: String(2651 + index),
    category: 'vm_speaker',
    title,
    description: paragraphs(about),
    image: mediaFile(index % 2 || index === 5 ? 'portraits/women' : 'portraits/men', index + 2, title),
    created_at: at(-60 + index),
    additional_data: {
      profession,
      works: [0, 1].map((work) => ({
        link: `https://www.youtube.com/watch?v=Vlm0Talk_${index}${work}`,
        title: work ? 'Tanya jawab bersama komunitas' : `Sehari bersama ${title}`,
        created_at: at(-100 - index * 9 - work),
        total_view: 4200 - index * 333,
      })),
    },
  }),
);

/**
 * `speakers` holds positions in `speakerRows`, not ids. `price` is the discounted price, from
 * which `sessions` derives the normal one. Leaving out `special` makes a standard session.
 */
type SessionRow = [title: string, speakers: number[], seats: number, starts: number, price: number, special?: boolean];
/**
 * The first row becomes session 2701, to which the connect announcements link, so it should stay
 * an upcoming one. There are sessions with 0 seats both ahead and in the past, so 0 seats alone
 * doesn't mean that a session is over.
 */
const sessionRows: SessionRow[] = [
  ['Mixing vokal yang hangat', [0, 2], 11, 6, 50000],
  ['Kontrak dan royalti tanpa takut', [1], 10, 9, 75000],
  ['Menulis siaran pers musik', [3], 0, 3, 0],
  ['Musik untuk film pendek', [4, 0, 1], 42, 15, 100000, true],
  ['Vokal tradisi untuk musik masa kini', [5], 4, 20, 0],
  ['Mengatur panggung kecil', [2], 27, 27, 40000],
  ['Dari demo ke rilisan', [0], 0, -14, 50000],
  ['Manajemen tur hemat', [1, 2], 0, -40, 50000],
];
/**
 * The normal price is twice the given one: 50000 yields 100000 with a discount of "50%". A price
 * of 0 leaves both at 0 and the discount empty, so a free session shows no reduction. Positions
 * become listing ids, for example [0, 2] to "2651" and "2653". The status looks at whole days, so
 * a session with `starts` 0 is "active" whatever the hour.
 */
const sessions = () =>
  sessionRows.map(([title, who, seats, starts, price, special], index) =>
  createListing({
    id_ads: String(2701 + index),
    category: 'vm_session',
    title,
    description: paragraphs('Materi dibagikan dalam dua bagian, masing-masing 45 menit, diakhiri tanya jawab.', 'Rekaman tersedia untuk peserta.'),
    image: mediaFile('posters', 4 + index, title),
    status: starts < 0 ? 'expired' : 'active',
    created_at: at(-index * 2 - 0.5),
    speakers: who.map((speaker) => String(2651 + speaker)),
    seats,
    additional_data: {
      session_type: special ? 'special' : 'standard',
      date: { start: `${day(starts)} 19:00:00` },
      price: { currency: 'IDR', normal_price: price * 2, discount_price: price, discount: price ? '50%' : '' },
      url: '',
      redirect: { internal_link: 'true', link: '' },
    },
  }),
);

/**
 * Ids count from 1, in text form, and `albumRows` refers to them by number. Unlike the listings,
 * this array is built once when the module loads, which is possible because it holds no dates.
 */
export const ALBUM_CATEGORIES = ['Bisnis Musik', 'Produksi', 'Cerita Musisi', 'Belajar Alat Musik'].map((category_name, index) => ({
  id_vc_album_category: String(index + 1),
  category_name,
  bg_image: mediaFile('profile-covers', index + 1),
}));

/**
 * Two ways of counting meet here: `category` is an id from `ALBUM_CATEGORIES`, starting at 1,
 * while `speakers` are positions in `speakerRows`, starting at 0. Episode titles are split at "|".
 */
const albumRows: [title: string, category: number, speakers: number[], episodes: string][] = [
  ['Ruang Tengah', 3, [3], 'Awal yang canggung|Band pertama|Panggung kosong|Pulang kampung'],
  ['Uang dan Nada', 1, [1], 'Berapa harga satu lagu?|Membaca kontrak|Pajak untuk musisi'],
  ['Kamar Produksi', 2, [0], 'Menata kamar jadi studio|Memilih mikrofon|Kompresor tanpa pusing|Reverb secukupnya|Menutup proyek'],
  ['Suara Panggung', 2, [2], 'Soundcheck 20 menit|Monitor yang jelas'],
  ['Tembang Baru', 4, [5], 'Napas|Cengkok|Bernyanyi bersama gamelan'],
  ['Musik untuk Gambar', 2, [4, 0], 'Membaca adegan|Motif pendek|Bekerja dengan sutradara'],
  ['Obrolan Belakang Panggung', 3, [3, 1], 'Tur pertama|Lagu yang ditolak|Teman satu mobil'],
];
/**
 * Each album has 20 episode ids to itself: the third episode of the second album is 280100 + 20 +
 * 2 = 280122. A 21st episode would take the first id of the next album. The first two episodes are
 * free, later ones premium. Lengths stay between 12 and 31 minutes; index 2 and number 4 give 12 +
 * (22 % 20) = 14. `id_vc_album_category` is a number here but text in `ALBUM_CATEGORIES`, so
 * comparing them needs a conversion.
 */
const albums = () =>
  albumRows.map(([title, category, who, episodes], index) =>
  createListing({
    id_ads: String(2801 + index),
    category: 'vc_album',
    title,
    description: paragraphs('Percakapan santai tentang musik dan kehidupan di sekitarnya.', 'Episode baru setiap Rabu.'),
    image: mediaFile('podcasts', index, title),
    created_at: at(-index * 6 - 2),
    total_view: 2500 - index * 210,
    speakers: who.map((speaker) => String(2651 + speaker)),
    additional_data: {
      id_vc_album_category: category,
      episodeList: episodes.split('|').map((episode, number) => ({
        id_episode: 280100 + index * 20 + number,
        title: episode,
        link: mediaFile('songs', index + number),
        length: `${12 + ((index + number * 5) % 20)} mins`,
        is_premium: number > 1 ? 1 : 0,
        speaker_name: who.map((speaker) => speakerRows[speaker]?.[0]).join(', '),
      })),
    },
  }),
);

/**
 * `category` is the topic of the lesson and ends up in `additional_data`; the listing's own
 * category is "video" for all rows. Rows without a `platform` get an empty one.
 */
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
/**
 * Authors rotate through `speakerRows`, so the seventh video returns to the first speaker.
 * `platform` needs its fallback because an undefined value would override the default in
 * `createListing`. The duration is pieced together as text: index 8 gives "06:50". The seconds
 * grow by 5 per row and would reach 60 at index 10, so the formula holds for ten rows. The video
 * on an outside site is chosen by index 3, so the row order matters; its teaser still comes from
 * the media folder.
 */
const videos = () =>
  videoRows.map(([title, is_premium, category, platform], index) =>
  createListing({
    id_ads: String(2901 + index),
    category: 'video',
    title,
    description: paragraphs('Materi singkat yang langsung bisa dipraktikkan.', 'Siapkan alat musikmu dan ikuti langkahnya.'),
    image: mediaFile('thumbnails', index, title),
    created_by: speakerRows[index % speakerRows.length]?.[0] ?? 'Velumo',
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

/** Taken down since members shared them. */
const deleted = () => [
  createListing({ id_ads: '2999', category: 'event', title: 'Konser yang dibatalkan', image: mediaFile('posters', 1), created_at: at(-30), deleted_at: at(-3), status: 'expired' }),
];

/** Made anew each time, so that its dates lie around today. */
export const seedListings = (): Listing[] =>
  [announcements, connectAnnouncements, bands, collaborations, jobs, auditions, events, venues, news, speakers, sessions, albums,
    videos, deleted].flatMap((make) => make());
