/*
 * Turns a table of titles and pictures into news articles, which are ordinary listings with the
 * category `news_update`. The first article carries the rich HTML text, while the others share a
 * few standard paragraphs that open with their own title. Id, age, number of views and reading
 * time all follow from the row's position, so the list is the same on each run apart from its
 * dates.
 */
import { seedId } from './ids';
import { dateTimeInDays, createListing, paragraphs } from './listing';
import { mediaFile } from './media';
import type { Seed } from './seed';

/**
 * The order matters. The first row receives `RICH_TEXT`, which is written about the studios in its
 * title, so another title there would no longer fit its article. Later rows are older and have
 * fewer views. Inserting a row shifts the ids of those after it, so new articles are best added at
 * the end.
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
  ['Etika pakai sample', 'piringan'],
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

/** Contains every kind of content that an article can have, and a script that must not run. */
const RICH_TEXT = `
<h2>Murah, dan tetap terdengar mahal</h2>
<p>Lima studio ini menyewakan ruangnya mulai lima puluh ribu rupiah
sejam. Kami mencobanya bersama <a href="user/813">Ayu Larasati</a>, yang merekam singel pertamanya di salah satunya.</p>
<script>window.open('https://majalahnada.example.com/studio-ramah-kantong')</script>
<p><img src="${mediaFile('news', 0, 'alat')}" alt="Meja mixing di studio kedua"></p>
<h3>Yang kami perhatikan</h3>
<ul><li>Ruang yang <b>benar-benar</b> sunyi</li><li>Mikrofon yang bisa dipinjam</li><li>Teknisi yang mau menunggu</li></ul>
<p>Daftar lengkapnya ada di <a href="https://majalahnada.example.com/studio-ramah-kantong">Majalah Nada</a>, dan suasananya di
<a href="https://www.youtube.com/watch?v=VlmMember00">video singkat ini</a>. Punya studio juga? <a href="user/baru">Daftarkan di sini</a>.</p>`;

/**
 * Each row is 1.7 days older than the one before, starting 0.2 days ago, so index 10 is 17.2 days
 * old. Views drop by 47 per row: the last of the 34 rows has 1800 - 33 * 47 = 249, and a 40th row
 * would fall below zero. Reading time cycles from 2 to 7 minutes, so index 5 gives 7 and index 6
 * gives 2 again. `created_by` repeats the name that member 823 has in the member table, and the
 * two have to be changed together.
 */
const news = () =>
  newsRows.map(([title, picture], index) =>
    createListing({
      id_ads: seedId('news', index),
      category: 'news_update',
      title,
      description:
        index === 0
          ? RICH_TEXT
          : paragraphs(
              `${title}. Kami berbincang dengan musisi, teknisi dan penyelenggara di beberapa kota untuk menulis artikel ini.`,
              'Yang paling sering muncul adalah soal kebiasaan kecil: mencatat ide, datang tepat waktu, dan berani mengirim karya sebelum terasa sempurna.',
              '“Tidak ada lagu yang selesai, hanya lagu yang dirilis,” kata salah satu narasumber.',
              'Punya cerita serupa? Bagikan di Feed dengan topik yang sesuai.',
            ),
      image: mediaFile('news', index, picture),
      created_by: 'Intan Permatasari',
      id_user: '823',
      created_at: dateTimeInDays(-index * 1.7 - 0.2),
      total_view: 1800 - index * 47,
      mins_read: `${2 + (index % 6)} menit baca`,
      additional_data: { caption_image: 'Foto: Siska Amelia', news_feedback: {} },
    }),
  );

/**
 * The articles are made at the time of the call, so their dates are relative to that moment and
 * not to when the module was loaded.
 */
export const seedNews = (): Seed => ({ listings: news() });
