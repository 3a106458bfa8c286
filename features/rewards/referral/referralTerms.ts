import { isAfterFebruary2021 } from './isAfterFebruary2021';

/**
 * A row of the terms and conditions: a numbered term ("header"), or one of its lettered details ("child"). `format` is the
 * number or letter, such as "1." or "a.".
 */
interface ReferralTermRow {
  type: 'header' | 'child';
  format: string;
  value: string;
}

const header = (format: string, value: string): ReferralTermRow => ({ type: 'header', format, value });
const child = (format: string, value: string): ReferralTermRow => ({ type: 'child', format, value });

const VALID_CODES = [
  header('1.', 'Program referral hanya berlaku untuk yang menerima kode referral lewat aplikasi Velumo.'),
  header('2.', 'Kode referral dimiliki member Velumo untuk dibagikan kepada orang yang belum pernah memakai Velumo, artinya:'),
  child('a.', 'Alamat emailnya belum pernah terdaftar di Velumo.'),
];
const REWARDS_HEADER = header('3.', 'Pemilik kode mendapatkan hadiah ketika kodenya dipakai, dengan ketentuan:');
const PARTICIPANTS = header('5.', 'Program ini terbuka untuk semua pengguna aplikasi Velumo di iOS dan Android.');

const rewardForFreeMembers = (count: number) =>
  `Member gratis mendapat Premium Basic 1 bulan setelah ${count} pengguna baru mendaftar sampai selesai dengan kodenya.`;
const REWARD_FOR_PREMIUM_MEMBERS = child(
  'b.',
  'Member Premium (Basic atau Pro) mendapat tambahan 1 bulan untuk paketnya, dengan syarat yang sama.',
);

const TERMS_IN_FEBRUARY = [
  ...VALID_CODES,
  REWARDS_HEADER,
  child('a.', rewardForFreeMembers(3)),
  REWARD_FOR_PREMIUM_MEMBERS,
  child('c.', '10 pengguna baru: voucher diskon 50% untuk Music Webinar.'),
  child('d.', '25 pengguna baru: voucher satu sesi live gratis.'),
  header('4.', 'Hadiah hanya berlaku selama bulan Februari 2021.'),
  PARTICIPANTS,
];

const TERMS_SINCE_MARCH = [
  ...VALID_CODES,
  REWARDS_HEADER,
  child('a.', rewardForFreeMembers(5)),
  REWARD_FOR_PREMIUM_MEMBERS,
  header('4.', 'Berlaku kelipatan, maksimal 3 bulan.'),
  PARTICIPANTS,
];

/** Returns today's terms and conditions for inviting friends. */
export const referralTerms = (): readonly ReferralTermRow[] => (isAfterFebruary2021() ? TERMS_SINCE_MARCH : TERMS_IN_FEBRUARY);

/** Returns the texts about the rewards that members get today for inviting friends. */
export const referralTexts = () =>
  isAfterFebruary2021()
    ? {
        heading: 'Ajak temanmu bergabung di Velumo dan dapatkan hadiahnya',
        subheading:
          'Dapatkan paket Premium Basic dari Velumo selama 1 bulan gratis untuk setiap 5 teman yang berhasil kamu ajak bergabung di aplikasi Velumo.',
      }
    : {
        heading: 'Dapatkan hadiah menarik tiap mengajak temanmu!',
        subheading:
          'Ajak 5 teman untuk mendapatkan paket Premium membership selama 1 bulan, 10 teman untuk mendapatkan voucher discount 50% Music Webinar, dan 25 teman untuk mendapatkan 1 Tiket Music Webinar gratis selama periode bulan February 2021.',
      };
