import type { Id } from '@/core/util/read';

export interface SeededRoom {
  name?: string;
  members: Id[];
  /** Who wrote what, oldest first; each an hour after the other. */
  messages: [sender: Id, text: string][];
}

export const CHAT_ROOMS: SeededRoom[] = [
  {
    members: ['812', '813'],
    messages: [['813', 'Hai Raka! Demo yang kemarin bagus sekali.'], ['812', 'Wah, terima kasih! Mau coba isi vokalnya?'], ['813', 'Mau dong. Kirim versi tanpa gitar ya.'],
      ['812', 'Siap, malam ini aku kirim.'], ['813', 'Ditunggu 🎧']],
  },
  { members: ['812', '814'], messages: [['812', 'Mas Dimas, studio kosong hari Sabtu?'], ['814', 'Kosong jam 10 sampai 14.'], ['812', 'Aku ambil ya.']] },
  { members: ['812', '12'], messages: [['12', 'Latihan jadi jam berapa?']] },
  {
    name: 'Senja Berisik',
    members: ['812', '856', '857'],
    messages: [['812', 'Setlist final sudah aku tulis.'], ['856', 'Lagu penutupnya tetap Lampu Kota?'], ['857', 'Harus!'], ['812', 'Oke, sepakat.']],
  },
  { members: ['813', '814'], messages: [['814', 'Jadwal rekaman sudah aku kirim lewat email.'], ['813', 'Sudah aku baca, sampai Rabu!']] },
  { members: ['823', '813'], messages: [['823', 'Boleh wawancara singkat minggu depan?'], ['813', 'Boleh, Kamis sore?']] },
];
