import { randomBytes } from 'node:crypto';

import type { Page } from '@playwright/test';

import type { SetAnswer, WalkRoute } from '../../e2e/fixtures';
import type { RouteParams } from '../../core/services/routeParams';

/** A list of the service's answer, drawn out to 500 rows. */
interface DrawnOut {
  /** With its query, as the app asks for it; the answer holds for every query. */
  path: string;
  /** Where the list stands, when the result itself is none. */
  list?: string;
  /** What the rows are told apart by. */
  id: string;
}

type At = { [K in WalkRoute]: { route: K; parameters?: RouteParams[K] } }[WalkRoute];

export type HeavyScreen = At & {
  name: string;
  /** 812 when it isn't given; null for a guest. */
  idUser?: string | null;
  long?: DrawnOut;
  answers?: readonly SetAnswer[];
  /** What a member would have done there before. */
  prepare?: (page: Page) => Promise<void>;
  /** The label of a field that is typed in, in place of scrolling. */
  typedIn?: string;
};

/** Nothing makes noise smaller. */
function noise(width: number, height: number): Buffer {
  const head = Buffer.alloc(54);
  head.write('BM');
  head.writeUInt32LE(head.length, 10);
  head.writeUInt32LE(40, 14);
  head.writeInt32LE(width, 18);
  head.writeInt32LE(height, 22);
  head.writeUInt16LE(1, 26);
  head.writeUInt16LE(24, 28);
  return Buffer.concat([head, randomBytes(width * height * 3)]);
}

async function chooseLargePicture(page: Page, field: string): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: field }).click();
  await page.getByRole('button', { name: 'Select from library' }).click();
  await (await chooser).setFiles({ name: 'foto.bmp', mimeType: 'image/bmp', buffer: noise(1600, 1600) });
  const source = await page.getByRole('button', { name: field }).locator('img[src^="data:image"]').getAttribute('src');
  if ((source?.length ?? 0) < 3_000_000) throw new Error(`The picture has only ${source?.length} letters`);
}

/**
 * Every long list and heavy screen has its row here. It is scrolled where a thumb would touch it, in the middle of the
 * window.
 */
export const heavyScreens: readonly HeavyScreen[] = [
  { name: 'Explore', route: 'ExploreScreen' },
  {
    name: 'Timeline, 500 posts',
    route: 'TimelineScreen',
    long: { path: '/v1/timeline/topic?id_user=812&id_topic=2&role=community', id: 'id_timeline' },
  },
  {
    name: 'Post, 500 comments',
    route: 'FeedDetailScreen',
    parameters: { idTimeline: '9001' },
    long: { path: '/v1/timeline/detail_comment?id_timeline=9001&id_user=812', id: 'id_comment' },
  },
  {
    name: 'Likes, 500 members',
    route: 'LikesScreen',
    parameters: { idTimeline: '9003' },
    long: { path: '/v1/timeline/get_liked?id_timeline=9003&id_viewer=812', list: 'user_like', id: 'id_user' },
  },
  {
    name: 'Collaborations, 500 projects',
    route: 'CollaborationListScreen',
    long: {
      path: '/v2/ads/collaboration?id_user=812&show=collaboration&sort_by=new&filter=all&start=0&limit=10',
      list: 'collaboration',
      id: 'id_ads',
    },
  },
  {
    name: 'Collaboration, 500 comments',
    route: 'CollaborationPreview',
    parameters: { id: '2201' },
    long: { path: '/v1/ads/detail?id_user=812&id_ads=2201', list: 'comment', id: 'id_comment' },
  },
  { name: 'Collaboration home', route: 'CollaborationScreen' },
  {
    name: 'New music, 500 songs, one of them playing',
    route: 'NewMusicListScreen',
    long: { path: '/v2/artist?id_viewer=812&show=new_music', list: 'all_music', id: 'id_journey' },
    prepare: async (page) => {
      await page.getByRole('button', { name: /^Putar/ }).first().click();
      // A thumb doesn't hover over what it scrolls.
      await page.mouse.move(0, 0);
    },
  },
  { name: 'Artist spotlight', route: 'ArtistSpotlightScreen' },
  {
    name: 'Artists to follow, 500 members',
    route: 'FindFriendScreen',
    long: { path: '/v2/artist/find_friend?id_viewer=812&show=artist', list: 'artist', id: 'id_user' },
  },
  {
    name: 'Purchases, 500 orders',
    route: 'PaymentHistory',
    idUser: '813',
    long: { path: '/v1/payment/list?id_user=813', id: 'order_id' },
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
];
