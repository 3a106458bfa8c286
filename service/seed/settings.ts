import type { SharedRoute } from '@/core/services/routeParams';
import type { Id } from '@/core/util/read';

import { ALBUM_CATEGORIES } from './listings';
import { mediaFile } from './media';

/** Whose explore screen opens with a popup; nobody else's does. */
const POPUP_BANNER_MEMBER: Id = '823';

const routeTo = (screen: SharedRoute, ...payloadKey: string[]) => ({ screen, payloadKey });

/** First segments of a route path, and action keys, with the screens they open. */
export const notificationMapping = {
  profile: routeTo('ProfileScreen', 'idUser'),
  timeline: routeTo('FeedDetailScreen', 'idTimeline'),
  feed: routeTo('FeedDetailScreen', 'idTimeline'),
  topic: routeTo('TimelineScreen', 'topicId'),
  ads: routeTo('AdsDetailScreenNoTab', 'id_ads'),
  event: routeTo('AdsDetailScreenNoTab', 'id_ads'),
  submission: routeTo('AdsDetailScreenNoTab', 'id_ads'),
  band: routeTo('AdsDetailScreenNoTab', 'id_ads'),
  venue: routeTo('AdsDetailScreenNoTab', 'id_ads'),
  news: routeTo('NewsDetailScreen', 'id_ads'),
  collaboration: routeTo('CollaborationPreview', 'id'),
  project_request: routeTo('AdRequests', 'id_ads'),
  visited_profile: routeTo('ProfileVisitScreen', 'id_notif'),
  session: routeTo('SessionDetail', 'id_ads'),
  velucast: routeTo('VelucastDetail', 'id_ads', 'id_episode'),
  velumo_video: routeTo('VelumoLearnScreen'),
  velumo_learn: routeTo('VelumoLearnScreen'),
  membership: routeTo('MembershipScreen', 'paymentSource'),
  video: routeTo('PremiumVideoTeaser', 'id_ads'),
  speaker: routeTo('SpeakerDetail', 'id_ads'),
  song: routeTo('Song'),
  reward: routeTo('MyRewardScreen'),
  startup: routeTo('HomeStartupScreen'),
  voucher: routeTo('VoucherListScreen'),
  payment: routeTo('PaymentHistory'),
  lucky_tovo: routeTo('LuckyTovoScreen'),
  invite: routeTo('InviteFriendsScreen'),
  find_friend: routeTo('FindFriendScreen'),
  project: routeTo('ProjectDashboard'),
  chat: routeTo('ChatScreen'),
  new_message: routeTo('ChatScreen'),
  edit_profile: routeTo('ProfileForm'),
  notification: routeTo('NotificationScreen'),
};

const BENEFITS = ['Artist page', 'Upload lagu', 'Kolaborasi', 'Velumo Connect', 'Voucher event', 'Prioritas audisi'];

export const PACKAGES = [
  { package_name: 'Basic', price: 29000, months: { 1: 29000, 3: 79000, 12: 279000 } },
  { package_name: 'Pro', price: 59000, months: { 1: 59000, 3: 159000, 12: 549000 } },
  { package_name: 'Maestro', price: 99000, months: { 1: 99000, 3: 269000, 12: 899000 } },
] as const;

export const packageNamed = (name: string) =>
  PACKAGES.find((one) => one.package_name.toLowerCase() === name.toLowerCase());

export const POST_DURATIONS = [
  { duration: '7 hari', is_premium: false },
  { duration: '14 hari', is_premium: false },
  { duration: '30 hari', is_premium: true },
];

const channel = (payment_channel: string, bank?: string) => ({
  payment_channel,
  logo: mediaFile('payment', payment_channel.length, payment_channel),
  ...(bank && { bank }),
});

const values: Record<string, (packageName: string) => unknown> = {
  'sdk/min': () => '40.0.0',
  'premium_member/package': () =>
    PACKAGES.slice(1).map(({ package_name, price }, index) => ({
      package_name,
      price,
      currency_price: 'IDR',
      benefit: BENEFITS.slice(0, 4 + index * 2).map((name, icon) => ({ name, icon: mediaFile('icons/benefits', icon, name) })),
    })),
  'premium_member/price': (packageName) => {
    const { months } = packageNamed(packageName) ?? PACKAGES[1];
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
  'collaboration/search_suggestion': () => ['Vocalist', 'Guitarist', 'Drummer', 'Bassist', 'Pianist', 'Songwriter', 'Music Producer', 'Violinist'],
  'payment/payment_channel': () => ({
    gopay: [channel('gopay', 'GoPay')],
    bank_transfer: [channel('bca_va', 'BCA Virtual Account'), channel('bni_va', 'BNI Virtual Account'), channel('permata_va'), channel('echannel', 'Mandiri Bill')],
  }),
};

export const settingValue = (name: string, packageName: string): unknown => values[name]?.(packageName);

export const bannerFor = (idUser: Id): unknown =>
  idUser === POPUP_BANNER_MEMBER
    ? { bannerId: '7', image: mediaFile('popups', 0), link: 'velumo_learn', internal_link: true }
    : '';
