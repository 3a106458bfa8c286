import type { Page } from '@playwright/test';

import { sampleRouteParams } from '../test/sampleRouteParams';

import { expect, test } from './fixtures';
import { text } from './page';

const unread = (page: Page) => page.evaluate(() => window.localStorage.getItem('unreadMessageCount'));

const PROFILE = { id: 7, id_user: 812, full_name: 'Ana Sari', content: 'mulai mengikuti kamu', url_mobile: 'internal_link' };

test('simultaneous messages are all counted, but only for the member who is signed in', async ({ app, control, page }) => {
  await app.openAs('812');
  await expect(app.screen('ExploreScreen')).toBeVisible();
  // Events are lost until the app has subscribed to them. It subscribes shortly before or after it sends its push token. So
  // wait for the request with the token, and then repeat the first event until the app has counted it.
  await expect.poll(async () => (await control.requests('/v1/notification/expo')).length).toBe(1);
  await expect
    .poll(async () => {
      await control.emit('812', 'new_message', {});
      return unread(page);
    })
    .not.toBeNull();
  const before = Number(await unread(page));
  await Promise.all([1, 2, 3].map(() => control.emit('812', 'new_message', {})));
  await expect.poll(() => unread(page)).toBe(String(before + 3));

  await app.openAs('813');
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await expect.poll(async () => (await control.requests('/v1/notification/expo')).length).toBe(2);
  await control.emit('812', 'new_message', {});
  await expect
    .poll(async () => {
      await control.emit('813', 'new_message', {});
      return Number(await unread(page));
    })
    .toBeGreaterThan(before + 3);
  await page.reload();
  await expect(page.getByRole('button', { name: 'Pesan, ada yang baru' })).toBeVisible();
});

test('a tapped notification opens its target and is logged once', async ({ app, control, page }) => {
  await app.openAs('812');
  await expect(app.screen('ExploreScreen')).toBeVisible();
  const clicks = async () => (await control.requests('/v1/notification/pushClicked')).map(({ body }) => body);

  await app.phone('push', { tapped: true, data: { ...PROFILE, url: 'nowhere/1', url_mobile: 'nowhere' } });
  await app.phone('push', { tapped: true, data: { ...PROFILE, url: 'profile/813' } });
  await expect(app.screen('ProfileScreenNoTab')).toBeVisible();
  await expect.poll(clicks).toEqual([{ id_user: '812', id: '7' }]);

  await app.phone('push', { tapped: true, data: { url_mobile: 'external_link', url: 'javascript:document.title="x"' } });
  await expect(text(page, 'Halaman tidak ditemukan')).toBeVisible();
  await app.phone('push', { tapped: true, data: { url_mobile: 'external_link', url: `${control.url}/outside?url=a` } });
  await expect(text(page, 'Halaman tidak ditemukan')).toBeHidden();
  expect(await page.title()).not.toBe('x');
});

test('a notification about the open screen loads it again', async ({ app, control }) => {
  const screens = {
    FeedDetailScreen: '/v1/timeline/detail_comment',
    CollaborationPreview: '/v1/ads/detail',
    AdRequests: '/v1/project/collaboration',
    ProjectDashboard: '/v1/project/joined',
    SubmissionPreview: '/v1/ads/detail',
    Submission: '/v2/ads/event_audition',
    SessionDetail: '/v1/ads/detail',
    ProfileScreenNoTab: '/v2/profile',
    PaymentHistory: '/v1/payment/list',
    VoucherListScreen: '/v1/voucher/user',
  } as const;
  await app.openAs('812');
  await expect(app.screen('ExploreScreen')).toBeVisible();
  for (const [name, path] of Object.entries(screens)) {
    const route = name as keyof typeof screens;
    const count = async () => (await control.requests(path)).length;
    const before = await count();
    await app.goTo(route, sampleRouteParams[route]);
    await expect.poll(count, route).toBe(before + 1);
    await app.goTo(route, sampleRouteParams[route]);
    await expect.poll(count, route).toBe(before + 2);
  }
  // The last notification in the loop was about the vouchers. It must not reload the list of payments, which is still open
  // below the vouchers.
  expect(await control.requests(screens.PaymentHistory)).toHaveLength(2);
});

test('a notification that arrives while the app is open shows a banner that can be tapped', async ({ app, page }) => {
  await app.openAs('812');
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await app.phone('push', { tapped: false, data: { ...PROFILE, url: 'profile/813' } });
  // The banner disappears by itself. On a slow machine it could be gone before a real click, so send the event directly.
  await page.getByRole('button', { name: 'Ana Sari mulai mengikuti kamu' }).dispatchEvent('click');
  await expect(app.screen('ProfileScreenNoTab')).toBeVisible();
});

for (const [target, data, route] of [
  ['a profile', { ...PROFILE, url: 'profile/813' }, 'ProfileScreenNoTab'],
  ['a page', { url_mobile: 'external_link', url: 'https://majalahnada.example.com/berita' }, 'BrowserScreenNoTab'],
] as const) {
  test(`a notification that starts the app opens ${target}`, async ({ app, control, page }) => {
    // First start the app without a notification, so that the mapping from URLs to screens is already stored when the
    // notification starts the app.
    await app.openAs('812');
    await expect(app.screen('ExploreScreen')).toBeVisible();
    await page.addInitScript(
      (detail) => {
        window.addEventListener('DOMContentLoaded', () => {
          setTimeout(() => window.dispatchEvent(new CustomEvent('velumo:push', { detail })), 0);
        });
      },
      { tapped: true, data },
    );
    await page.reload();
    await expect(app.screen(route)).toBeVisible();
    await expect.poll(async () => (await control.requests('/v1/notification/pushClicked')).length).toBe(1);
    await app.phone('back');
    await expect(app.screen('ExploreScreen')).toBeVisible();
  });
}
