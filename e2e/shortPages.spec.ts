import type { Page } from '@playwright/test';

import { expect, test } from './fixtures';
import type { App } from './fixtures';
import { button, closeAlert } from './page';

/**
 * Simulates a first page that is shorter than requested, although more pages follow. The real service sends such pages if it
 * leaves out some records. `length` is the number of records that are kept. `field` is the field of `result` that contains
 * the records. Without `field`, `result` itself is the list of records.
 */
async function shortenFirstPage(page: Page, path: string, length: number, field?: string) {
  await page.route(
    ({ pathname, searchParams }) => pathname === path && searchParams.get('start') === '0',
    async (route) => {
      const { result, ...response } = await (await route.fetch()).json();
      const short = field ? { ...result, [field]: result[field].slice(0, length) } : result.slice(0, length);
      await route.fulfill({ json: { ...response, result: short } });
    },
  );
}

async function scrollDown(page: Page) {
  await page.mouse.move(180, 400);
  await page.mouse.wheel(0, 600);
}

async function openTopic(app: App, page: Page, name: string) {
  await app.openAt('812', 'TimelineScreen');
  await button(app.screen('TimelineScreen'), name).first().click();
}

const LISTS: Record<string, { path: string; length: number; field?: string; open: (app: App, page: Page) => Promise<void> }> = {
  posts: { path: '/v1/timeline/topic', length: 14, open: (app) => app.openAt('812', 'TimelineScreen') },
  news: { path: '/v2/ads/news', length: 3, field: 'all_news', open: (app, page) => openTopic(app, page, 'News') },
  comments: {
    path: '/v1/timeline/detail_comment',
    length: 20,
    open: (app) => app.openAt('812', 'FeedDetailScreen', { idTimeline: '9001' }),
  },
  ranks: {
    path: '/v2/gamification/leaderboard',
    length: 9,
    field: 'leaderboard',
    open: (app) => app.openAt('812', 'ListRankingScreen'),
  },
  auditions: {
    path: '/v2/ads/event_audition',
    length: 9,
    field: 'event_audition',
    open: (app) => app.openAt('812', 'Submission'),
  },
  followers: {
    path: '/v1/connection/followers',
    length: 2,
    open: (app) => app.openAt('812', 'ProfileFollowScreen', { idUser: '812' }),
  },
};

for (const [name, { path, length, field, open }] of Object.entries(LISTS)) {
  test(`the second page of ${name} loads even if the first one is shorter than requested`, async ({ app, control, page }) => {
    await shortenFirstPage(page, path, length, field);
    await open(app, page);
    await expect(async () => {
      await scrollDown(page);
      expect((await control.requests(path)).map(({ query }) => query.start)).toContain(String(length));
    }).toPass({ intervals: [50], timeout: 40_000 });
  });
}

test('a post whose deletion was refused stays visible, even if it follows a short page', async ({ app, control, page }) => {
  await shortenFirstPage(page, '/v1/users/timeline', 1);
  await app.openAt('12001', 'ProfileScreenNoTab', {});
  await page.getByRole('tab', { name: 'POSTINGAN' }).click();
  const posts = page.getByTestId(/^post-/);
  const post = page.getByTestId((await posts.nth(1).getAttribute('data-testid')) ?? '');
  await control.mock({ path: '/v1/journey/remove_journey', refuse: { code: 500, message: 'Nanti lagi' } });
  await post.getByRole('button', { name: 'Opsi lainnya' }).click();
  await button(page, 'Hapus').last().click();
  await button(page, 'Yes').click();
  await closeAlert(page, 'Nanti lagi');
  await expect(post).toBeVisible();
});
