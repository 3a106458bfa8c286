import { AppConfig } from '@/core/platform/appConfig';
import type { Id } from '@/core/util/read';

/** A part of a paragraph that has its own style. */
export interface MessageRun {
  style: 'normal' | 'bold';
  text: string;
}

/** Returns the message that tells members what they have won. */
export const winMessage = (
  prize: string,
  { source = 'Hadiah Lucky Box', closing = 'Ambil & kumpulkan pointnya!' } = {},
): readonly MessageRun[] => [
  { style: 'normal', text: 'Selamat! kamu mendapatkan ' },
  { style: 'bold', text: `${prize} ` },
  { style: 'normal', text: 'dari ' },
  { style: 'bold', text: `${source}. ` },
  { style: 'normal', text: closing },
];

/** The `id_reward` that marks a lucky box in the list of the member's rewards. */
export const LUCKY_BOX_REWARD_ID: Id = '14';

/** The `id_reward` of the vouchers that a lucky box can contain. */
export const VOUCHER_REWARD_IDS: readonly Id[] = ['9', '10'];

/** The number of points that a reward contains, by `id_reward`. */
export const COIN_REWARD_VALUE: Readonly<Record<Id, number | undefined>> = { 11: 15, 12: 25, 13: 50 };

export const CONFIRMATION_MESSAGE = {
  INSUFFICIENT_POINT: {
    title: 'Poin kamu masih kurang nih..',
    content: 'Yuk ikuti misi untuk mendapatkan poin tambahan!',
    confirmLabel: 'Ikuti Misi',
    cancelLabel: 'Kembali',
  },
  CLAIM_REWARD: {
    title: 'Dapatkan hadiah ini',
    content: 'Apakah kamu yakin ingin menukarkan pointmu untuk mendapatkan hadiah ini?',
    confirmLabel: 'Ya, Tukar Sekarang',
    cancelLabel: 'Nanti Saja',
  },
} as const;

export const VIDEO_CREATIVE_CONTENT: readonly string[] = [
  'Buat video kreatif bertema Velumo dengan durasi minimal 1 menit. Kamu boleh memakai kamera apa saja.',
  'Upload videonya ke akun Instagram milikmu sendiri. Pastikan akunmu tidak dikunci, supaya tim Velumo bisa membagikannya lagi.',
  'Tulis caption sesukamu, lalu sertakan tagar #Velumo dan #LuckyTovo.',
];

/** The contact details for the terms below. The configuration of a build may leave them out. */
const { contactPhone, contactEmail } = AppConfig;
const contacts = [contactPhone && `nomor telepon ${contactPhone}`, contactEmail && `email ${contactEmail}`].filter(Boolean);

/** Some of these terms still mention stars ("bintang"). Members collected them in the older rewards programme. */
export const TnC_CONTENT: readonly string[] = [
  'Satu ID member hanya bisa mengklaim satu hadiah.',
  'Jumlah hadiah terbatas, selama persediaan masih ada.',
  'Member boleh mengklaim dan membagikan hadiah ketika ingin menukarkan bintangnya.',
  'Tim Velumo akan menghubungi setiap pemenang dalam 3x24 jam untuk memastikan nama, alamat pengiriman, nomor telepon, dan email.',
  `Pemenang hanya dihubungi lewat ${contacts.join(' dan ') || 'nomor telepon dan email resmi Velumo'}.`,
  'Kalau pemenang tidak bisa dihubungi dalam 3 hari, hadiahnya hangus.',
  'Hadiah dikirim paling lambat 14 hari setelah data pemenang dikonfirmasi.',
  'Hadiah digital dikirim paling lambat dalam 3x24 jam.',
  'Hanya member yang terdaftar di aplikasi Velumo yang bisa ikut serta.',
  'Bintang dikumpulkan dari login harian, misi harian, dan misi spesial.',
];
