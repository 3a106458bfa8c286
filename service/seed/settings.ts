/*
 * Holds the membership packages, pop-up banners and other fixed values that the app requests as
 * settings. settingValue uses a key such as "premium_member/price" to pick a function from VALUES
 * and runs it at the time of the call. The package name is passed to that function, but only the
 * price entry reads it. Both the package list and the price table come from PACKAGES, so an edit
 * there changes both.
 */
import type { Id } from '@/core/util/read';

import { mediaFile } from './media';
import { MAESTRO_OFFER_MEMBER } from './membership';
import { ALBUM_CATEGORIES } from './podcasts';

/** The pop-up banners on Home, by the id of the member who sees them. All other members see none. */
const POPUP_BANNERS: Readonly<Record<Id, object>> = {
  823: { bannerId: '7', image: mediaFile('popups', 0, 'velumo-learn'), link: 'velumo_learn', internal_link: true },
  [MAESTRO_OFFER_MEMBER]: { bannerId: '1', image: mediaFile('popups', 0, 'maestro'), link: '', internal_link: true },
};

/**
 * The order matters, because a package gets the first entries of this list: Basic 2, Pro 4 and
 * Maestro all 6.
 */
const BENEFITS = ['Artist page', 'Upload lagu', 'Kolaborasi', 'Velumo Connect', 'Voucher event', 'Prioritas audition'];

export const PACKAGES = [
  { package_name: 'Basic', price: 29000, months: { 1: 29000, 3: 79000, 12: 279000 } },
  { package_name: 'Pro', price: 59000, months: { 1: 59000, 3: 159000, 12: 549000 } },
  { package_name: 'Maestro', price: 99000, months: { 1: 99000, 3: 269000, 12: 899000 } },
] as const;

/**
 * Ignores upper and lower case, so "pro" finds Pro. The result is undefined for an unknown name,
 * and callers need their own fallback.
 */
export const packageNamed = (name: string) => PACKAGES.find((one) => one.package_name.toLowerCase() === name.toLowerCase());

export const POST_DURATIONS = [
  { duration: '7 hari', is_premium: false },
  { duration: '14 hari', is_premium: false },
  { duration: '30 hari', is_premium: true },
];

/**
 * The length of the channel name serves as the media index, for example 5 for "gopay". Without a
 * bank name, the field is left out instead of being sent empty, as for "permata_va".
 */
const channel = (payment_channel: string, bank?: string) => ({
  payment_channel,
  logo: mediaFile('payment', payment_channel.length, payment_channel),
  ...(bank && { bank }),
});

const VALUES: Record<string, (packageName: string) => unknown> = {
  'sdk/min': () => '40.0.0',
  'premium_member/package': () =>
    PACKAGES.map(({ package_name, price }, index) => ({
      package_name,
      price,
      currency_price: 'IDR',
      benefit: BENEFITS.slice(0, 2 + index * 2).map((name, icon) => ({ name, icon: mediaFile('icons/benefits', icon, name) })),
    })),
  'premium_member/price': (packageName) => {
    // An unknown or empty package name gets the prices of Pro.
    const { months } = packageNamed(packageName) ?? PACKAGES[1];
    // JavaScript lists integer keys in ascending order, so the rows come out as 1, 3 and 12
    // months.
    return {
      package: Object.entries(months).map(([count, price]) => ({
        duration: `${count} Bulan`,
        discount_price: price,
        discount: count === '1' ? '' : `Hemat ${count === '3' ? 10 : 22}%`,
      })),
    };
  },
  'ads/post_duration': () => POST_DURATIONS,
  'ads/velumo_connect': () => ({ title: 'Velumo Connect', subtitle: 'Belajar langsung dari pelaku industri musik' }),
  'vc_album/category': () => ALBUM_CATEGORIES,
  'collaboration/search_suggestion': () => [
    'Vocalist',
    'Guitarist',
    'Drummer',
    'Bassist',
    'Pianist',
    'Songwriter',
    'Music Producer',
    'Violinist',
  ],
  'payment/payment_channel': () => ({
    gopay: [channel('gopay', 'GoPay')],
    bank_transfer: [
      channel('bca_va', 'BCA Virtual Account'),
      channel('bni_va', 'BNI Virtual Account'),
      channel('permata_va'),
      channel('echannel', 'Mandiri Bill'),
    ],
  }),
};

/**
 * A name without an entry gives undefined instead of an error.
 */
export const settingValue = (name: string, packageName: string): unknown => VALUES[name]?.(packageName);

export const bannerFor = (idUser: Id): unknown => POPUP_BANNERS[idUser] ?? '';
