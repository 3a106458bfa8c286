/*
 * Builds the community that the rest of the seed data refers to, and the follow links between its
 * members. Each row of the member table is joined with the extra fields that `ROLES` holds under
 * the same id, and `seedMember` turns the pair into a full member. Follow links are worked out
 * afterwards from finished members, because the choice depends on their `registration_step` and
 * `about`. Nothing is random: a row's place in the table and a member's place among the active
 * ones decide the outcome, so reordering rows changes the data as surely as editing them does.
 */
import type { Id } from '@/core/util/read';

import { daysFromNow, seedMember } from './member';
import type { Member, MemberRow } from './member';

/**
 * One record stands for one direction only. `{ id_user: '813', followed_by: '812' }` says that 812
 * follows 813 and says nothing about the reverse, so two members who follow each other need two
 * records.
 */
export interface Follow {
  /** The member who is followed, and (`followed_by`) the follower. */
  id_user: Id;
  followed_by: Id;
}

/**
 * Each row holds, in order: id, name, `m`, `f` or `g` (used for bands and other groups), job,
 * company, city, genres and a short text about the member. Genres are one string, separated by
 * commas without spaces. An empty string means that the member left that field blank, as in row
 * 859, where only id, name and kind are filled in. Ids must stay unique and stable, because
 * `ROLES`, the invitations, the wanted follows and other seed files refer to members by id. They
 * need not be in numeric order, but moving a row changes the index that `seedMember` receives.
 */
export const MEMBERS: MemberRow[] = [
  ['812', 'Raka Pratama', 'm', 'Guitarist', 'Senja Berisik', 'Bandung', 'Indie,Rock,Folk', 'Gitaris yang lebih percaya reverb daripada janji. Main di Senja Berisik sejak 2016.'],
  ['813', 'Ayu Larasati', 'f', 'Singer', 'Solo Artist', 'Yogyakarta', 'Pop,Jazz,R&B', 'Menulis lagu dari percakapan di angkringan. Debut album tahun depan!'],
  ['814', 'Dimas Wicaksono', 'm', 'Music Producer', 'Ruang Gema Studio', 'Jakarta Selatan', 'Electronic,Hip Hop,Pop', 'Produser dan mixing engineer. Kirim demo kamu, aku dengarkan semuanya.'],
  ['12', 'Budi', 'm', 'Drummer', 'Kopi Hitam', 'Surabaya', 'Rock,Metal', 'Drummer, pecinta kopi tubruk, kolektor snare.'],
  ['21', 'Ana Sari', 'f', 'Pianist', 'Sanggar Melodi', 'Malang', 'Classical,Jazz', 'Pianis dan guru musik anak-anak.'],
  ['22', 'Ana', 'f', 'Songwriter', 'Freelance', 'Denpasar', 'Folk,Indie', 'Lagu-lagu pendek tentang perjalanan panjang.'],
  ['815', 'Senja Berisik', 'g', 'Band', 'Senja Berisik', 'Bandung', 'Indie,Rock', 'Kuartet indie rock dari Bandung. EP "Lampu Kota" sudah bisa didengar.'],
  ['816', 'Nadia Kirana', 'f', 'Vocalist', 'Hujan Bulan Juni', 'Jakarta Pusat', 'Pop,Soul', 'Vokalis, penyiar radio, penggemar berat harmoni tiga suara.'],
  ['817', 'Bagas Adinata', 'm', 'Bassist', 'Kopi Hitam', 'Surabaya', 'Funk,Rock', 'Bass adalah detak jantung lagu.'],
  ['818', 'Putri Maharani', 'f', 'Violinist', 'Orkestra Nusantara', 'Semarang', 'Classical,Keroncong', 'Biola klasik, hati keroncong.'],
  ['819', 'Galih Nugroho', 'm', 'Sound Engineer', 'Panggung Raya', 'Surakarta', 'Rock,Jazz', 'FOH engineer untuk festival dan gigs kecil.'],
  ['820', 'Kopi Hitam', 'g', 'Band', 'Kopi Hitam', 'Surabaya', 'Rock,Blues', 'Blues rock pahit tanpa gula.'],
  ['821', 'Sekar Ayuningtyas', 'f', 'Sinden', 'Sanggar Laras', 'Surakarta', 'Traditional,World Music', 'Membawa tembang ke panggung-panggung baru.'],
  ['822', 'Reza Fadillah', 'm', 'Rapper', 'Gang Melati', 'Medan', 'Hip Hop,R&B', 'Rima dari Medan, bah!'],
  ['823', 'Intan Permatasari', 'f', 'Music Journalist', 'Majalah Nada', 'Jakarta Selatan', 'Indie,Pop', 'Menulis tentang orang-orang di balik lagu.'],
  ['824', 'Yoga Saputra', 'm', 'Keyboardist', 'Hujan Bulan Juni', 'Bogor', 'Pop,Electronic', 'Synth lama, ide baru.'],
  ['825', 'Hujan Bulan Juni', 'g', 'Band', 'Hujan Bulan Juni', 'Jakarta Pusat', 'Pop,Soul', 'Pop lembut untuk sore yang gerimis.'],
  ['826', 'Maya Anggraini', 'f', 'Event Organizer', 'Panggung Raya', 'Bandung', 'Rock,Folk', 'Membuat panggung untuk yang belum punya panggung.'],
  ['827', 'Arif Hidayat', 'm', 'Guitar Technician', 'Bengkel Senar', 'Yogyakarta', 'Rock,Blues', 'Setup, refret, dan curhat gitar.'],
  ['828', 'Laras Wulandari', 'f', 'Flutist', 'Angin Timur', 'Denpasar', 'World Music,Jazz', 'Suling, flute, dan suara ombak.'],
  ['829', 'Angin Timur', 'g', 'Ensemble', 'Angin Timur', 'Denpasar', 'World Music,Traditional', 'Gamelan bertemu elektronik.'],
  ['830', 'Fajar Ramadhan', 'm', 'DJ', 'Lantai Dua', 'Jakarta Barat', 'Electronic,House', 'Vinyl only, kecuali kalau hujan.'],
  ['831', 'Citra Dewanti', 'f', 'Songwriter', 'Freelance', 'Bekasi', 'Pop,Folk', 'Menulis untuk penyanyi lain, sesekali untuk diri sendiri.'],
  ['832', 'Hendra Gunawan', 'm', 'Saxophonist', 'Biru Malam', 'Malang', 'Jazz,Funk', 'Tiup pelan-pelan, swing terus.'],
  ['833', 'Biru Malam', 'g', 'Band', 'Biru Malam', 'Malang', 'Jazz', 'Jazz larut malam dari kota dingin.'],
  ['834', 'Tari Kusuma', 'f', 'Music Teacher', 'Sanggar Melodi', 'Malang', 'Classical,Pop', 'Mengajar vokal dan teori dasar.'],
  ['835', 'Ilham Maulana', 'm', 'Percussionist', 'Tabuh Rata', 'Padang', 'Traditional,World Music', 'Gandang tasa sampai cajon.'],
  ['836', 'Wulan Safitri', 'f', 'Manager', 'Rumah Suara', 'Jakarta Selatan', 'Pop,R&B', 'Mengurus yang ribut supaya kamu bisa berkarya.'],
  ['837', 'Eko Susanto', 'm', 'Luthier', 'Kayu Bernyanyi', 'Bantul', 'Folk,Blues', 'Membuat gitar dari kayu lokal.'],
  ['838', 'Gang Melati', 'g', 'Collective', 'Gang Melati', 'Medan', 'Hip Hop', 'Kolektif hip hop dari gang sempit dengan mimpi lebar.'],
  ['839', 'Rani Oktaviani', 'f', 'Cellist', 'Orkestra Nusantara', 'Semarang', 'Classical,Indie', 'Cello untuk orkestra dan band indie.'],
  ['840', 'Bayu Prasetyo', 'm', 'Composer', 'Ruang Gema Studio', 'Depok', 'Electronic,Classical', 'Musik untuk film, gim, dan iklan sabun.'],
  ['841', 'Tabuh Rata', 'g', 'Ensemble', 'Tabuh Rata', 'Padang', 'Traditional', 'Perkusi Minang untuk telinga masa kini.'],
  ['842', 'Siska Amelia', 'f', 'Photographer', 'Lensa Konser', 'Tangerang', 'Rock,Indie', 'Foto panggung, keringat, dan lampu sorot.'],
  ['843', 'Andika Putra', 'm', 'Vocalist', 'Besi Tua', 'Palembang', 'Metal,Rock', 'Growl di panggung, lembut di rumah.'],
  ['844', 'Besi Tua', 'g', 'Band', 'Besi Tua', 'Palembang', 'Metal', 'Heavy metal dari tepi Sungai Musi.'],
  ['845', 'Melati Puspita', 'f', 'Keroncong Singer', 'Keroncong Kemayoran Baru', 'Jakarta Utara', 'Keroncong,Pop', 'Keroncong tidak pernah tua.'],
  ['846', 'Rizky Firmansyah', 'm', 'Guitarist', 'Besi Tua', 'Palembang', 'Metal,Blues', 'Riff dulu, tidur kemudian.'],
  ['847', 'Dewi Lestarini', 'f', 'Ukulele Player', 'Solo Artist', 'Mataram', 'Folk,Reggae', 'Ukulele, pantai, dan lagu dua menit.'],
  ['848', 'Teguh Santoso', 'm', 'Studio Owner', 'Studio Teguh', 'Makassar', 'Rock,Pop', 'Studio latihan dan rekaman, diskon untuk pelajar.'],
  ['849', 'Farah Nabila', 'f', 'Music Enthusiast', 'Universitas Nusantara', 'Makassar', 'Indie,Pop', 'Datang ke semua gigs, hafal semua lirik.'],
  ['850', 'Kevin Wijaya', 'm', 'Beatmaker', 'Kamar Kos Records', 'Jakarta Timur', 'Hip Hop,Electronic', 'Beat dari kamar kos 3x3.'],
  ['851', 'Alya Ramadhani', 'f', 'Singer', 'Solo Artist', 'Pekanbaru', 'Pop,R&B', 'Baru mulai, mohon dukungannya!'],
  ['852', 'Surya Mahendra', 'm', 'Trumpeter', 'Biru Malam', 'Batu', 'Jazz,Ska', 'Terompet pagi-pagi, maaf tetangga.'],
  ['853', 'Joko Purnomo', 'm', 'Music Enthusiast', '', 'Kediri', 'Dangdut,Pop', ''],
  ['854', 'Vina Rosalina', 'f', 'Singer', 'Orkes Melati', 'Sidoarjo', 'Dangdut,Pop', 'Dangdut koplo dengan sentuhan synthwave.'],
  ['855', 'Muhammad Alfarizi Kusumawardhana Wiryokusumo', 'm', 'Multi-instrumentalist and Arranger', 'Orkestra Nusantara Raya Semarang', 'Semarang', 'Classical,World Music,Jazz,Folk', 'Nama panjang, lagu pendek.'],
  ['856', 'Lia', 'f', 'Vocalist', 'Senja Berisik', 'Cimahi', 'Indie', 'Halo.'],
  ['857', 'Gilang Permana', 'm', 'Bassist', 'Senja Berisik', 'Bandung', 'Indie,Rock', 'Empat senar cukup.'],
  ['858', 'Nisa Aulia', 'f', 'Singer', '', 'Bogor', '', ''],
  ['859', 'Tomi Hartanto', 'm', '', '', '', '', ''],
  ['860', 'Sinta Paramitha', 'f', '', '', 'Depok', '', ''],
  ['861', 'Orkes Pagi', 'g', '', '', 'Bandung', '', ''],
  ['800', 'Tim Velumo', 'g', 'Community Team', 'Velumo', 'Jakarta Selatan', 'Pop,Rock,Jazz', 'Ada yang bisa kami bantu? Kirim pesan saja.'],
  ['863', 'Made Arsana', 'm', 'Gamelan Player', 'Angin Timur', 'Ubud', 'Traditional,World Music', 'Gender wayang, gitar, dan secangkir kopi Kintamani.'],
  ['864', 'Ester Rumbiak', 'f', 'Choir Conductor', 'Paduan Suara Cenderawasih', 'Jayapura', 'Gospel,Pop', 'Empat puluh suara, satu napas.'],
  ['865', 'Yosef Wenda', 'm', 'Ukulele Player', 'Freelance', 'Jayapura', 'Reggae,Folk', 'Reggae dari timur, matahari gratis.'],
  ['866', 'Maria Tambunan', 'f', 'Vocal Coach', 'Freelance', 'Medan', 'Pop,Gospel', 'Suara besar butuh napas panjang.'],
  ['862', 'Wahyu Setiawan', 'm', 'Guitarist', 'Freelance', 'Yogyakarta', 'Rock', 'Pendaftar lama yang belum sempat menyelesaikan profil.'],
  ['868', 'Hesti Wulandari', 'f', '', '', '', '', ''],
  ['869', 'Rangga Saputra', 'm', 'Drummer', 'Freelance', 'Semarang', '', ''],
  ['870', 'Dewi Anjani', 'f', 'Vocalist', 'Solo Artist', 'Malang', 'Pop,Jazz,Folk', ''],
  ['871', 'Yoga Pranata', 'm', 'Keyboardist', 'Freelance', 'Surabaya', '', ''],
];

/**
 * Spread into several entries of `ROLES` before their own fields, so that a later field wins.
 * Entry 871 relies on this: it takes `registration_version` from here but replaces `waiting` with
 * its own `email_status` of `verified`. Put the spread last and that member would be waiting
 * again.
 */
const LEGACY = { registration_version: '2.0', email_status: 'waiting' };

/** Members with a special purpose in tests, and the fields that they need for it. */
const ROLES: Record<Id, Partial<Member> & { about: string }> = {
  812: { about: 'free', free_trial: false },
  813: { about: 'premium', account_type: 'premium', package_type: 'pro', verified_status: 'verified' },
  814: { about: 'premium maestro', account_type: 'premium', package_type: 'maestro', verified_status: 'verified' },
  816: { about: 'premium basic', account_type: 'premium', package_type: 'basic' },
  822: { about: 'free trial', free_trial: true },
  823: { about: 'popup banner' },
  849: { about: 'no rooms', profile_type: 'music_enthusiast' },
  853: { about: 'empty profile', profile_type: 'music_enthusiast' },
  855: { about: 'long names' },
  858: { about: 'unfinished registration step 1', registration_step: '1', email_status: 'waiting' },
  859: { about: 'unfinished registration step 2', registration_step: '2', profile_type: '' },
  860: { about: 'unfinished registration step 3', registration_step: '3' },
  861: { about: 'unfinished registration step 5', registration_step: '5' },
  865: { about: 'new artist', created_at: daysFromNow(-1).toISOString() },
  862: { about: 'unfinished older registration', registration_step: '2', registration_version: '2.0' },
  868: { about: 'unfinished older registration step 1', ...LEGACY, registration_step: '1', profile_picture: '' },
  869: { about: 'unfinished older registration step 3', ...LEGACY, registration_step: '3' },
  870: { about: 'unfinished older registration step 4', ...LEGACY, registration_step: '4' },
  871: { about: 'unfinished older registration with Google', ...LEGACY, registration_step: '2', email_status: 'verified', registered_via: 'google' },
  800: { about: 'the service’s own account', verified_status: 'verified' },
  850: { about: 'signed up with Google', registered_via: 'google' },
  851: { about: 'signed up with Facebook', registered_via: 'facebook' },
  852: { about: 'signed up with Apple', registered_via: 'apple' },
};

/** Lets each active member follow some others. In addition, 812 follows 813 and 814, and Budi (12) follows 812. */
export function seedFollows(community: readonly Member[]): Follow[] {
  // Members who are still registering, and the one whose role is `empty profile`, neither follow
  // nor get followed through the pattern below. The second test compares the text of `about`, so
  // rewording that role in `ROLES` would silently bring the member back in.
  const active = community.filter((member) => member.registration_step === 'finish' && member.about !== 'empty profile');
  // Each member follows those who stand a fixed number of places further on, and the remainder
  // wraps the count round to the start. The number of steps used cycles through 3, 4, 5 and 6, so
  // that members follow different numbers of people. With 20 active members, index 18 uses five
  // steps (18 % 4 is 2) and reaches indexes 19, 1, 2, 7 and 9. More than 17 active members are
  // needed to be sure that nobody follows themselves or the same person twice: with exactly 17,
  // the step of 17 would lead back to the start.
  const follows = active.flatMap(({ id_user }, index) =>
    [1, 3, 4, 9, 11, 17].slice(0, 3 + (index % 4)).map((step) => ({
      id_user: active[(index + step) % active.length]?.id_user ?? id_user,
      followed_by: id_user,
    })),
  );
  // Each pair has the followed member first and the follower second, the same order as the fields
  // of `Follow`. Swapping the two would reverse the relation. `as const` keeps the pairs as fixed
  // tuples, so that both parts can be destructured as definite strings.
  const wanted = [['813', '812'], ['814', '812'], ['812', '12']] as const;
  // These links are added whether or not the ids occur in `community`, so a caller that passes a
  // smaller community still gets all three.
  for (const [id_user, followed_by] of wanted) {
    // The pattern may already have produced a wanted link, and a second copy would count the same
    // follower twice. If 812, 813, 814 and 12 are the first four active members, 812 uses steps 1,
    // 3 and 4: it already follows 813 at index 1 but misses 814 at index 2, so only the second of
    // those two is added.
    if (!follows.some((one) => one.id_user === id_user && one.followed_by === followed_by)) {
      follows.push({ id_user, followed_by });
    }
  }
  return follows;
}

/**
 * Builds the list anew on each call, in table order. The invitations are added after the mapping,
 * since they belong to one finished member and not to a table row.
 */
export const seedMembers = (): Member[] => {
  // Ids are text in the rows but are written as numbers in `ROLES`. That works because object keys
  // are strings, so `'812'` finds the entry 812. A row without an entry there passes `undefined`
  // as its extra fields, which is the normal case for a member without a special purpose.
  const members = MEMBERS.map((row, index) => seedMember(row, ROLES[row[0]], index));
  // Changes the member in place, so it has to run before the list is returned. Both ids must exist
  // in the table. If row 812 were removed, `?.` would skip this step without an error and the
  // invitations would simply be missing.
  members.find((member) => member.id_user === '812')?.invited.push('851', '856');
  return members;
};
