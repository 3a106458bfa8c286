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
  /** The test id around a row that is scrolled sideways, and of which a tap now and then opens what is in the middle. */
  strip?: string;
};

const PICTURES = Array.from({ length: 200 }, (_, index) => ({
  url: `/media/artworks/${index % 2 ? 'ombak' : 'batik'}.jpg`,
  title: `Karya ${index + 1}`,
  id_journey: String(50_000 + index),
  id_user: '812',
}));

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
  {
    name: 'Profile, 500 posts',
    route: 'ProfileScreenNoTab',
    parameters: { idUser: '12001' },
    long: { path: '/v1/users/timeline?timeline_from=12001&id_user=812', id: 'id_timeline' },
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
    long: { path: '/v1/connection/followers?id_user=12001&id_viewer=812', id: 'followed_by' },
  },
  { name: 'Artwork grid, 200 pictures', route: 'ArtworkGridScreen', parameters: { images: PICTURES } },
  { name: 'Gallery, 200 pictures', route: 'GalleryScreen', parameters: { images: PICTURES }, strip: 'GalleryScreen' },
];
