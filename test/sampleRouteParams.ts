import { readChatRoom } from '../core/api/records/chatRecords';
import { readFollowEntry } from '../core/api/records/followEntry';
import { readJourney } from '../core/api/records/journey';
import type { OpenableRoute } from '../core/services/linking/routeMapping';
import type { AuthRoute, RouteParams } from '../core/services/routeParams';

/** The routes that a test can open directly. */
export type TestRoute = OpenableRoute | AuthRoute;
/** Routes that can also be opened without parameters. */
type ParamlessRoute = { [K in TestRoute]: undefined extends RouteParams[K] ? K : never }[TestRoute];

type Samples = Readonly<
  { [K in ParamlessRoute]?: RouteParams[K] } & { [K in Exclude<TestRoute, ParamlessRoute>]: RouteParams[K] }
>;

const PICTURE = '/media/artworks/sketsa-sampul.jpg';
const EMAIL = 'raka-pratama@velumo.test';

const ayu = readFollowEntry({ id_user: '813', full_name: 'Ayu Larasati', job_title: 'Singer' });
const dimas = readFollowEntry({ id_user: '814', full_name: 'Dimas Wicaksono', job_title: 'Music Producer' });

const music = readJourney({
  id_journey: '5004',
  id_user: '812',
  type: 'music_journey',
  description: 'Bermain dan belajar bersama Senja Berisik.',
  additional_data: {
    role: 'Guitarist',
    company: 'Senja Berisik',
    date_join: { start: '07/2024', until: 'Now' },
    media: [PICTURE],
  },
});
const performance = readJourney({
  id_journey: '5009',
  id_user: '813',
  type: 'performance_journey',
  title: 'Pekan Jazz Kota Dingin',
  additional_data: { role: 'Singer', company: 'Solo Artist', event_location: 'Ruang Putih, Bandung', event_date: '10/2026' },
});
const artwork = { id_journey: '5003', id_user: '812', url: PICTURE, title: 'Sketsa sampul' };

const conversation = readChatRoom({
  id: 500001,
  name: 'Ayu Larasati',
  participants: [
    { email: '812', username: 'Raka Pratama' },
    { email: '813', username: 'Ayu Larasati' },
  ],
});
const group = readChatRoom({
  id: 500013,
  name: 'Senja Berisik',
  room_type: 'group',
  participants: [
    { email: '812', username: 'Raka Pratama' },
    { email: '856', username: 'Lia' },
  ],
});

const premiumPackage = {
  package_name: 'Pro',
  price: 59000,
  currency_price: 'IDR',
  benefit: [{ name: 'Artist page', icon: PICTURE }],
};

const artistPage = {
  id_user: '812',
  artist_picture: '',
  banner_picture: '',
  title: 'Senja Berisik',
  genre: ['Indie', 'Rock'],
  members: ['Lia'],
  location_name: 'Bandung',
  phone: '081234567890',
  description: 'Kuartet indie rock dari Bandung.',
  social_media: [{ name: 'instagram', username: 'senjaberisik', link: 'https://example.com/senjaberisik' }],
  songs: ['5001'],
};

const userReward = { id_user: '812', full_name: 'Raka Pratama', current_stage: { type: 'PRO', stars: 40 }, next_stage: [] };
const rewardFor = (feature: string) => ({
  type: 'PRO',
  label: 'Hadiah untuk kamu',
  stars: 30,
  feature,
  redirect: 'RewardScreen',
  background_img: PICTURE,
  description: ['Berlaku satu kali'],
});

/**
 * Parameters with which the member Raka (id 812) can open each screen. They contain no functions, because functions can't be
 * sent to the browser.
 */
export const sampleRouteParams: Samples = {
  // widgets
  ImagePreviewScreen: { images: [{ url: PICTURE }] },
  ImagePreviewScreenNoTab: { images: [{ url: PICTURE, label: 'Sketsa sampul' }, { url: PICTURE }], withIndicator: true },
  BrowserScreen: { url: 'https://majalahnada.example.com/studio-ramah-kantong' },
  BrowserScreenNoTab: { url: 'https://majalahnada.example.com/studio-ramah-kantong', title: 'Contoh' },
  YoutubePreviewScreen: { youtubeId: 'VlmMember00' },

  // timeline
  FeedPostTopic: { description: 'Latihan malam ini', role: 'Community', images: [], selectedIds: [] },
  FeedDetailScreen: { idTimeline: '9001' },
  LikesScreen: { idTimeline: '9001' },
  ShareScreen: { id: '9001', type: 'timeline' },
  TimelineScreen: { topicId: '10', allowBack: true },

  // profile
  ProfileScreenNoTab: { idUser: '813' },
  ProfileFollowScreen: { idUser: '813', initialTab: 1 },
  ProfileVisitScreen: { id_notif: '40003' },
  StartUpProfileScreen: { idUser: '813' },

  // portfolio
  ProfileShowArtScreen: { idJourney: '5003' },
  ProfileShowArtScreenNoTab: { idJourney: '5007' },
  ListExperienceScreen: { idUser: '812', category: 'music', title: 'Pengalaman musik' },
  EditExperienceMusic: { experience: music },
  EditExperiencePerformance: { experience: performance },
  SongFileForm: { id: '5001', accountType: 'free' },
  WorkListScreen: { category: 'video', user: { id_user: '812', full_name: 'Raka Pratama' } },
  DetailExperienceScreen: { data: performance },
  GalleryScreen: { images: [artwork] },
  ArtworkGridScreen: { images: [artwork] },

  // explore
  NewsDetailScreen: { id_ads: '3001' },

  // chat
  ChatRoomScreen: { room: conversation },
  GroupDetailScreen: { room: group, editing: true },
  NewGroupChatScreen: { members: [ayu, dimas] },
  ChooseAdminGroup: { room: group, members: [ayu, dimas] },

  // membership
  PackageScreen: { selectedPackage: premiumPackage },
  PromoteUser3: { selectedPackage: premiumPackage },
  PromoteUser4: { artistData: { voucher_code: null, quantity: 1, type: 'pro', paymentStatus: 'new' } },
  MembershipDurationScreen: { package: 'Pro', package_count: 3 },
  PaymentMethodScreen: { payment_type: 'membership', body: { package_type: 'Pro', duration: '1 Bulan' } },
  PaymentWebView: { url: 'https://majalahnada.example.com/studio-ramah-kantong' },

  // listings
  AdsDetailScreen: { id_ads: '2101' },
  AdsDetailScreenNoTab: { id_ads: '2601' },
  AdsScreenNoTab: { category: 'band' },
  VenueBookingScreen: { venue: { id_ads: '2601', title: 'Ruang Putih' } },
  VenueBookingResultScreen: { status: 'SUCCESS' },
  CreateArtistPage2: { artistData: { title: 'Senja Berisik', genre: ['Indie'] } },
  CreateArtistPage3: { artistData: { title: 'Senja Berisik', genre: ['Indie'], songs: [] } },
  CreateArtistPage4: { artistData: artistPage },
  CreateArtistPage5: { artistData: { ...artistPage, voucher_code: null, quantity: 1, type: 'pro' } },

  // auditions
  SelectWorks: {},
  SelectVisual: {},
  SubmissionPreview: { id_ads: '2401' },
  SubmissionRegisterForm: { idAds: '2401' },
  CreateSubmissionInfoForm: {
    submissionDetail: {
      title: 'Lagu untuk film pendek',
      location_name: 'Bandung',
      startDate: '01/02/2027',
      endDate: '01/03/2027',
      image: '',
      genre: ['Folk'],
      benefits: ['Honor'],
    },
  },

  // collaborations
  PromoteCollab2: {
    collabData: {
      title: 'Cari vokalis',
      description: 'Untuk satu singel.',
      profession: ['Vocalist'],
      location_name: 'Bandung',
      spesification: 'Bisa latihan malam',
    },
  },
  CollaborationForm: { id: '2201' },
  CollaborationPreview: { id: '2202' },
  AdRequests: { id_ads: '2201' },

  // learning
  PremiumVideoTeaser: { id_ads: '2901' },
  PremiumVideoFull: { id_ads: '2901' },
  VmListScreen: { category: 'session' },
  SessionDetail: { id_ads: '2701' },
  SpeakerDetail: { id_ads: '2651' },
  SessionRegisterForm: { id_ads: '2701' },
  VelucastDetail: { id_ads: '2801' },
  VelucastListAlbum: { category: { id_vc_album_category: '3', category_name: 'Cerita Musisi' } },
  CreateSessionSpeakerForm: {
    sessionDetail: {
      title: 'Merekam gitar di kamar',
      description: 'Mikrofon, ruang, dan kesabaran.',
      available_presentation: 0,
      date_schedule: '03/2027',
      session_moderator: 'Tim Velumo',
      price: '35.000',
      total_seats: 10,
    },
  },

  // rewards
  VoucherDetailScreen: { id_voucher_code: '611' },
  RewardScreen: { reward: rewardFor('vl_play'), userReward },
  ClaimAlbumList: { selectedReward: rewardFor('vl_play'), userReward },
  ClaimSessionList: { selectedReward: rewardFor('vl_connect'), userReward },
  ClaimRewardForm: { selectedReward: rewardFor('merchandise'), userReward },
  MissionCategoryDetailScreen: { idMission: '31' },
  RewardDetailScreen: { id_reward: '21' },
  ClaimRewardScreen: {
    reward: { id_reward: '21', image: PICTURE, reward_name: 'Mikrofon kondensor', total_point: 1200, available_stock: 3 },
  },

  // sign-in
  LoginForgotInputCodeScreen: { email: EMAIL },
  LoginForgotNewPasswordScreen: { email: EMAIL, forgotten_password_code: '123456' },
  MessageScreen: { title: 'Success', message: 'Password has been saved, please login', toReset: 'LoginScreen' },
  ResetPasswordScreen: { forgotten_password_code: '123456' },
};
