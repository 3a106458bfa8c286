/*
 * Creates the discount vouchers, both codes that everybody can use and vouchers that belong to one
 * member. createVoucher fills in a code and the display settings, and the rows replace these where
 * they need something else. seedVouchers builds new objects on each call.
 */
import type { Fields, Id } from '@/core/util/read';

import { mediaFile } from './media';
import type { Seed } from './seed';

export interface Voucher {
  id_voucher_code: Id;
  /** The owner of the voucher. Empty if every member can use the code. */
  id_user: Id;
  voucher_code: string;
  voucher_category: string;
  /**
   * A percentage: voucher 612 has 25 here and "Potongan 25%" in its text.
   */
  amount_discount: number;
  /** If set, the voucher is only valid for a membership with this number of months. */
  months?: number;
  /** The local service stores this as an object, but sends it as JSON text. */
  settings: Fields;
  feature?: string;
}

/**
 * The index selects the banner picture. Title and subtitle vary, while the heading, description
 * and conditions are the same for all vouchers that use this function.
 */
const settingsOf = (title: string, subtitle: string, index: number): Fields => ({
  banner: mediaFile('profile-covers', index),
  title,
  subtitle,
  heading: 'Selamat, voucher ini buat kamu!',
  description: ['Berlaku satu kali untuk satu akun', 'Tidak dapat diuangkan'],
  term_conditions: ['Berlaku sampai akhir bulan depan', 'Tidak dapat digabung dengan promo lain'],
});

/**
 * Without its own code, a voucher gets one made from its id, for example "VL611" for 611. The
 * given fields come last, so settings replaces the whole default object and isn't merged with it.
 */
export const createVoucher = (
  fields: Pick<Voucher, 'id_voucher_code' | 'id_user' | 'voucher_category' | 'amount_discount'> & Partial<Voucher>,
): Voucher => ({
  voucher_code: `VL${fields.id_voucher_code}`,
  settings: settingsOf('Tiket Velumo Connect', 'Ikuti satu sesi tanpa biaya', 2),
  ...fields,
});

/**
 * Vouchers for everybody have a readable code, and those of one member use the generated one.
 * Voucher 612 sets term_conditions to undefined, which JSON text leaves out, so the app receives a
 * voucher without conditions.
 */
const vouchers = (): Voucher[] => [
  createVoucher({
    id_voucher_code: '601',
    id_user: '',
    voucher_code: 'HEMAT15',
    voucher_category: 'maestro_voucher',
    amount_discount: 15,
  }),
  createVoucher({
    id_voucher_code: '602',
    id_user: '',
    voucher_code: 'GRATIS100',
    voucher_category: 'maestro_voucher',
    amount_discount: 100,
  }),
  createVoucher({
    id_voucher_code: '603',
    id_user: '',
    voucher_code: 'CONNECT50',
    voucher_category: 'velumo_connect',
    amount_discount: 50,
  }),
  createVoucher({
    id_voucher_code: '604',
    id_user: '',
    voucher_code: 'TAHUNAN20',
    voucher_category: 'maestro_voucher',
    amount_discount: 20,
    months: 12,
  }),
  createVoucher({ id_voucher_code: '611', id_user: '812', voucher_category: 'velumo_connect', amount_discount: 100 }),
  createVoucher({
    id_voucher_code: '612',
    id_user: '812',
    voucher_category: 'maestro_voucher',
    amount_discount: 25,
    settings: { ...settingsOf('Tiket hemat Maestro', 'Potongan 25% untuk satu sesi', 1), term_conditions: undefined },
  }),
  createVoucher({
    id_voucher_code: '613',
    id_user: '822',
    voucher_category: 'free_trial',
    amount_discount: 100,
    settings: settingsOf('Coba 14 hari', 'Nikmati profil artis tanpa biaya', 3),
  }),
];

export const seedVouchers = (): Seed => ({ vouchers: vouchers() });
