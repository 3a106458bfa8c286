import type { Page } from '@playwright/test';

import { readChatRoom } from '../../core/api/records/chatRecords';
import type { RouteParams } from '../../core/services/routeParams';
import { randomBitmap } from '../../e2e/randomBitmap';
import type { MockResponse } from '../../test/control';
import type { TestRoute } from '../../test/sampleRouteParams';

/** A list that the measurement extends to 500 rows, by copying its rows. Only the first response contains the long list. */
interface ExtendedList {
  /** The path and query of the request that returns the list. */
  path: string;
  /** The name of the list inside the response's `result`. Not set if `result` itself is the list. */
  list?: string;
  /** The name of the field with the row's id. */
  id: string;
  /** If set, only a request with these query values gets the 500 rows. Needed if the same path also returns other lists. */
  query?: MockResponse['query'];
}

type ScreenRoute = { [K in TestRoute]: { route: K; parameters?: RouteParams[K] } }[TestRoute];

export type HeavyScreen = ScreenRoute & {
  name: string;
  /** The id of the signed-in member: 812 by default, null for a guest. */
  idUser?: string | null;
  longList?: ExtendedList;
  mockResponses?: readonly MockResponse[];
  /** Called when the screen is open, before the measurement begins. */
  prepare?: (page: Page) => Promise<void>;
  /** The label of a text field. If set, the measurement types into this field instead of scrolling. */
  typedIn?: string;
  /**
   * The test id of the element around a horizontal list. If set, the measurement scrolls this list, and taps its middle in
   * every 20th frame.
   */
  strip?: string;
};

const PICTURES = Array.from({ length: 200 }, (_, index) => ({
  url: `/media/artworks/${index % 2 ? 'ombak' : 'batik'}.jpg`,
  title: `Karya ${index + 1}`,
  id_journey: String(50_000 + index),
  id_user: '812',
}));

async function chooseLargePicture(page: Page, field: string): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: field }).click();
  await page.getByRole('button', { name: 'Select from library' }).click();
  await (await chooser).setFiles({ name: 'foto.bmp', mimeType: 'image/bmp', buffer: randomBitmap(1600, 1600) });
  const source = await page.getByRole('button', { name: field }).locator('img[src^="data:image"]').getAttribute('src');
  if ((source?.length ?? 0) < 3_000_000)
    throw new Error(`The photo is too small for this measurement: its data URL has only ${source?.length} characters`);
}

const sessions = Array.from({ length: 100 }, (_, index) => ({
  id_ads: 70000 + index,
  category: 'vm_session',
  status: 'active',
  title: `Mixing vokal yang hangat, bagian ${index + 1}`,
  image: '/media/posters/mixing-vokal-yang-hangat.jpg',
  speaker: [{ title: 'Dimas Wicaksono' }, { title: 'Galih Nugroho' }],
  available_seats: index % 4,
}));

const ranked = Array.from({ length: 1000 }, (_, index) => ({
  id_user: 80000 + index,
  full_name: `Anggota ke-${index + 1}`,
  profile_picture: '/media/portraits/men/andika-putra.jpg',
  total_point: 5000 - index * 4,
  position: index + 1,
  latest_position: ['constant', 'up', 'down'][index % 3],
}));

const CHAT = '/api/v2/sdk';
const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();

const comments = Array.from({ length: 500 }, (_, index) => ({
  id: 900_500 - index,
  unique_temp_id: `long-${index}`,
  message:
    index % 9
      ? `Pesan nomor ${500 - index}. `.repeat(1 + (index % 5))
      : 'Lihat https://majalahnada.example.com/studio-ramah-kantong',
  username: index % 3 ? 'Ayu Larasati' : 'Raka Pratama',
  email: index % 3 ? '813' : '812',
  timestamp: minutesAgo(40 * index),
}));

const rooms = Array.from({ length: 50 }, (_, index) => ({
  id: 900_001 + index,
  unique_id: `long-${index}`,
  room_name: `Percakapan ${index + 1}`,
  chat_type: index % 4 ? 'single' : 'group',
  participants: [{ email: '812' }, { email: String(813 + index) }],
  last_comment_id: 1 + index,
  last_comment_message: 'Sampai ketemu besok, ya!',
  last_comment_message_created_at: minutesAgo(50 * index),
  unread_count: index % 5,
}));

/**
 * The new messages arrive this long after the screen has opened. This is in the middle of the scrolling, which begins after
 * one second and takes more than three seconds.
 */
const DURING_SCROLL_MS = 2500;

async function emitMessages(page: Page): Promise<void> {
  const data = { channel: '812', event: 'new_message', data: {} };
  setTimeout(() => {
    for (let count = 0; count < 20; count += 1) void page.request.post('/__control/emit', { data });
  }, DURING_SCROLL_MS);
}

/**
 * The screens of the performance measurement. Add every long list and every slow screen here. By default, the list in the
 * middle of the window is scrolled, because a member's thumb would be there.
 */
export const heavyScreens: readonly HeavyScreen[] = [
  { name: 'Explore', route: 'ExploreScreen' },
  {
    name: 'Timeline, 500 posts',
    route: 'TimelineScreen',
    longList: { path: '/v1/timeline/topic?id_user=812&id_topic=2&role=community', id: 'id_timeline' },
  },
  {
    name: 'Post, 500 comments',
    route: 'FeedDetailScreen',
    parameters: { idTimeline: '9001' },
    longList: { path: '/v1/timeline/detail_comment?id_timeline=9001&id_user=812', id: 'id_comment' },
  },
  {
    name: 'Likes, 500 members',
    route: 'LikesScreen',
    parameters: { idTimeline: '9003' },
    longList: { path: '/v1/timeline/get_liked?id_timeline=9003&id_viewer=812', list: 'user_like', id: 'id_user' },
  },
  {
    name: 'New music, 500 songs, one of them playing',
    route: 'NewMusicListScreen',
    longList: { path: '/v2/artist?id_viewer=812&show=new_music', list: 'all_music', id: 'id_journey' },
    prepare: async (page) => {
      await page
        .getByRole('button', { name: /^Putar/ })
        .first()
        .click();
      // Move the mouse pointer away from the list, because phones have no mouse pointer.
      await page.mouse.move(0, 0);
    },
  },
  { name: 'Artist spotlight', route: 'ArtistSpotlightScreen' },
  {
    name: 'Artists to follow, 500 members',
    route: 'FindFriendScreen',
    longList: { path: '/v2/artist/find_friend?id_viewer=812&show=artist', list: 'artist', id: 'id_user' },
  },
  {
    name: 'Profile, 500 posts',
    route: 'ProfileScreenNoTab',
    parameters: { idUser: '12001' },
    longList: { path: '/v1/users/timeline?timeline_from=12001&id_user=812', id: 'id_timeline' },
    prepare: async (page) => {
      await page.getByRole('tab', { name: 'POSTINGAN' }).click();
      await page.getByTestId('post-50000').waitFor();
    },
  },
  { name: 'Profile, all works', route: 'ProfileScreenNoTab', parameters: { idUser: '12001' } },
  {
    name: 'Followers, 500 members',
    route: 'ProfileFollowScreen',
    parameters: { idUser: '12001' },
    longList: { path: '/v1/connection/followers?id_user=12001&id_viewer=812', id: 'followed_by' },
  },
  {
    name: 'Collaborations, 500 projects',
    route: 'CollaborationListScreen',
    longList: {
      path: '/v2/ads/collaboration?id_user=812&show=collaboration&sort_by=new&filter=all&start=0&limit=10',
      list: 'collaboration',
      id: 'id_ads',
    },
  },
  {
    name: 'Collaboration, 500 comments',
    route: 'CollaborationPreview',
    parameters: { id: '2201' },
    longList: { path: '/v1/ads/detail?id_user=812&id_ads=2201', list: 'comment', id: 'id_comment' },
  },
  { name: 'Collaboration home', route: 'CollaborationScreen' },
  {
    name: 'Chats, 50 rooms and 20 messages at once',
    route: 'ChatScreen',
    mockResponses: [{ path: `${CHAT}/user_rooms`, times: 0, body: { status: 200, results: { rooms_info: rooms } } }],
    prepare: emitMessages,
  },
  {
    name: 'Conversation, 500 messages',
    route: 'ChatRoomScreen',
    parameters: { room: readChatRoom({ id: 500_001, name: 'Ayu Larasati' }) },
    mockResponses: [
      {
        path: `${CHAT}/get_room_by_id`,
        times: 0,
        body: { status: 200, results: { room: { id: 500_001, room_name: 'Ayu Larasati' }, comments } },
      },
      { path: `${CHAT}/load_comments`, times: 0, body: { status: 200, results: { comments: [] } } },
    ],
  },
  {
    name: 'Purchases, 500 orders',
    route: 'PaymentHistory',
    idUser: '813',
    longList: { path: '/v1/payment/list?id_user=813', id: 'order_id' },
  },
  { name: 'Programme for startups', route: 'HomeStartupScreen', parameters: { tabToShow: 1 } },
  {
    name: 'Programme for startups, 500 videos',
    route: 'HomeStartupScreen',
    parameters: { tabToShow: 1 },
    longList: { path: '/v2/ads/video?platform=1000zidaroz', id: 'id_ads' },
    prepare: async (page) => {
      await page.getByRole('button', { name: /^Video/ }).click();
      await page.getByText('Watch').first().waitFor();
    },
  },
  { name: 'Older profile editor', route: 'ProfileUpdateScreen', typedIn: 'About Me' },
  { name: 'Podcasts and videos', route: 'VelumoLearnScreen' },
  {
    name: 'Podcasts, 500 albums',
    route: 'PodcastListScreen',
    longList: { path: '/v1/ads?status=active&category=vc_album', id: 'id_ads', query: { category: 'vc_album' } },
  },
  {
    name: 'Live sessions, 100 of them',
    route: 'VelumeetScreen',
    idUser: null,
    mockResponses: [
      { path: '/v1/ads', query: { category: 'vm_session', status: 'active' }, body: { code: 200, result: sessions } },
    ],
  },
  { name: 'Points programme', route: 'LuckyTovoScreen' },
  {
    name: 'Ranking, 1000 members',
    route: 'ListRankingScreen',
    mockResponses: [
      { path: '/v2/gamification/leaderboard', body: { code: 200, result: { full_name: 'Raka Pratama', leaderboard: ranked } } },
    ],
  },
  {
    name: 'Artist page, typing beside two pictures of 3 MB',
    route: 'CreateArtistPage1',
    prepare: async (page) => {
      await chooseLargePicture(page, 'Artist Picture');
      await chooseLargePicture(page, 'Page Banner');
    },
    typedIn: 'About You',
  },
  {
    name: 'Auditions, 500 listings',
    route: 'Submission',
    longList: {
      path: '/v2/ads/event_audition?status=active&location_name=&start=0&limit=10',
      list: 'event_audition',
      id: 'id_ads',
    },
  },
  {
    name: 'Notifications, 500 notices',
    route: 'NotificationScreen',
    longList: { path: '/v1/notification?id_user=812&type=Other', id: 'id_notif' },
  },
  {
    name: 'Listings, 500 projects',
    route: 'AdsScreenNoTab',
    parameters: { category: 'collaboration' },
    longList: { path: '/v1/ads?status=active&category=collaboration', id: 'id_ads' },
  },
  { name: 'Artist page', route: 'AdsDetailScreenNoTab', parameters: { id_ads: '2101' } },
  { name: 'Artwork grid, 200 pictures', route: 'ArtworkGridScreen', parameters: { images: PICTURES } },
  { name: 'Gallery, 200 pictures', route: 'GalleryScreen', parameters: { images: PICTURES }, strip: 'GalleryScreen' },
];
