import type { Page } from '@playwright/test';

import { expect, test } from './fixtures';
import type { App, Control } from './fixtures';
import { button, pullDown, waitForRendering } from './page';

const MEDIA = /\/media\//;
const CARD = '/v1/share/dataShare';

/**
 * Waits until the screen shows more than two pictures from the service. If `areLoaded` is false, waits until it shows none.
 */
async function waitForImages(page: Page, app: App, screen: string, areLoaded: boolean) {
  const countLoaded = () =>
    app
      .screen(screen)
      .locator('img[src*="/media/"]')
      .evaluateAll((all: HTMLImageElement[]) => all.filter((one) => one.naturalWidth > 0).length);
  if (areLoaded) await expect.poll(countLoaded).toBeGreaterThan(2);
  else await expect.poll(countLoaded).toBe(0);
}

test('pictures that failed to load appear once the phone is online, or after a refresh', async ({ app, page }) => {
  let isBlocked = false;
  await page.route(MEDIA, (route) => (isBlocked ? route.abort() : route.continue()));
  for (const retry of [() => app.phone('network', { connected: true }), () => pullDown(page)]) {
    isBlocked = true;
    const refused = page.waitForEvent('requestfailed', { predicate: (request) => MEDIA.test(request.url()) });
    await app.openAt('812', 'TimelineScreen');
    await refused;
    await waitForImages(page, app, 'TimelineScreen', false);
    // Wait until the app has noticed that the pictures have failed. It only loads these again.
    await page.waitForTimeout(500);
    isBlocked = false;
    await retry();
    await waitForImages(page, app, 'TimelineScreen', true);
  }
});

test('failed requests are repeated once the phone is online', async ({ app, control, page }) => {
  const [ORDERS, OFFER] = ['/v1/payment/list', '/v1/users/premium_membership'];
  const paths = new RegExp(`${ORDERS}|${OFFER}`);
  const requestCounts = async () => [(await control.requests(ORDERS)).length, (await control.requests(OFFER)).length];
  const retryButton = page.getByRole('button', { name: 'Coba lagi' }).filter({ visible: true });
  await page.route(paths, (route) => route.abort());
  await app.openAt('812', 'PaymentHistory');
  await expect(retryButton).toBeVisible();
  await app.goTo('MembershipScreen');
  await expect(retryButton).toBeVisible();
  await page.unroute(paths);

  await app.phone('network', { connected: false });
  await app.phone('network', { connected: true });
  await expect(page.getByText('Pilihan Paket')).toBeVisible();
  await expect.poll(requestCounts).toEqual([1, 1]);
  await app.phone('back');
  await expect(page.getByText('Tidak ada pembelian')).toBeVisible();
});

const send = (control: Control, path: string, body: object) =>
  fetch(`${control.url}${path}`, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) });

test("a shared song's card shows changes from this phone at once, others after a refresh", async ({ app, control, page }) => {
  await send(control, '/v1/share/timeline', {
    id_user: '812',
    related_to: 'id_journey',
    id: '5001',
    description: 'Dengarkan ini',
    topics: [],
  });
  await app.openAt('812', 'TimelineScreen');
  const post = page.getByTestId(/^post-/).filter({ hasText: 'Dengarkan ini' });
  await expect(post).toContainText('Lampu Kota');

  await app.goTo('SongFileForm', { id: '5001', accountType: 'free' });
  const form = app.screen('SongFileForm');
  await form.getByLabel('Song Title').fill('Lampu Desa');
  await button(form, 'Publish').click();
  await expect(form).toHaveCount(0);
  await page.getByRole('tab', { name: /^Feed/ }).click();
  await expect(post).toContainText('Lampu Desa');

  const { length } = await control.requests(CARD);
  await send(control, '/v1/journey/edit_journey/song?type=upload', {
    id_user: '812',
    id_journey: '5001',
    title: 'Lampu Pelabuhan',
  });
  await pullDown(page);
  await expect(post).toContainText('Lampu Pelabuhan');
  expect((await control.requests(CARD)).length).toBeGreaterThan(length);
});

test('parts of the timeline that failed to load are requested again when the phone is online', async ({ app, control, page }) => {
  const POSTS = '/v1/timeline/topic';
  const timeline = app.screen('TimelineScreen');
  const retryButton = timeline.getByText('Coba lagi').filter({ visible: true });
  await send(control, '/v1/share/timeline', {
    id_user: '812',
    related_to: 'id_journey',
    id: '5001',
    description: 'Dengarkan ini',
    topics: [],
  });
  for (const { path, topic = 'Obrolan', isOffline } of [
    { path: POSTS, isOffline: true },
    { path: POSTS, isOffline: false },
    { path: CARD, isOffline: true },
    { path: '/v2/ads/news', topic: 'News', isOffline: true },
  ]) {
    await page.route(new RegExp(path), (route) => route.abort());
    await app.openAt('812', 'TimelineScreen');
    await button(timeline, topic).first().click();
    await expect(retryButton.first(), path).toBeVisible();
    await page.unroute(new RegExp(path));
    if (isOffline) await app.phone('network', { connected: false });
    await app.phone('network', { connected: true });
    await expect(retryButton, path).toHaveCount(0);
  }
});

test('chats and notifications that failed to load are requested again when the phone is online', async ({ app, page }) => {
  for (const [screen, path] of [
    ['ChatScreen', '/api/v2/sdk/user_rooms'],
    ['NotificationScreen', '/v1/notification'],
  ] as const) {
    await page.route(new RegExp(path), (route) => route.abort());
    await app.openAt('812', screen);
    await expect(app.screen(screen).getByText('Coba lagi').filter({ visible: true })).toBeVisible();
    await page.unroute(new RegExp(path));
    await app.phone('network', { connected: false });
    await app.phone('network', { connected: true });
    await expect(app.screen(screen).getByText('Ayu Larasati').filter({ visible: true }).first()).toBeVisible();
  }
});

/** Simulates that the app has been in the background for some minutes. */
const stayInBackground = (page: Page, minutes: number) =>
  page.evaluate((time) => {
    const setVisibility = (state: string) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      document.dispatchEvent(new Event('visibilitychange'));
    };
    const { now } = Date;
    setVisibility('hidden');
    Date.now = () => now() + time;
    setVisibility('visible');
  }, minutes * 60_000);

test('after a long absence new posts load without interrupting a song, and once the member returns to the timeline', async ({
  app,
  control,
  page,
}) => {
  const feed = page.getByTestId('feed').filter({ visible: true });
  const share = (description: string) =>
    send(control, '/v1/share/timeline', {
      id_user: '813',
      related_to: 'id_journey',
      id: '5001',
      description,
      topics: ['10'],
    });
  await share('Dengarkan ini');
  await app.openAt('812', 'TimelineScreen');
  await button(feed, 'Putar Lampu Kota').first().click();
  await expect(button(feed, 'Jeda Lampu Kota')).toBeVisible();
  await share('Baru bangun');
  await stayInBackground(page, 31);
  await expect(feed.getByTestId(/^post-/).first()).toContainText('Baru bangun');
  await expect(button(feed, 'Jeda Lampu Kota').first()).toBeVisible();

  await page.getByRole('tab', { name: /^Home/ }).click();
  await share('Baru makan');
  await stayInBackground(page, 31);
  await page.getByRole('tab', { name: /^Feed/ }).click();
  await expect(feed.getByTestId(/^post-/).first()).toContainText('Baru makan');
});

test("a short loss of connection doesn't disturb readers and listeners, and failed posts load", async ({
  app,
  control,
  page,
}) => {
  const POSTS = /timeline\/topic/;
  const feed = page.getByTestId('feed').filter({ visible: true });
  const interruptConnection = async () => {
    await app.phone('network', { connected: false });
    await app.phone('network', { connected: true });
  };
  await send(control, '/v1/share/timeline', {
    id_user: '812',
    related_to: 'id_journey',
    id: '5001',
    description: 'Dengarkan ini',
    topics: [],
  });
  await app.openAt('812', 'TimelineScreen');
  await button(feed, 'Putar Lampu Kota').first().click();
  await expect(button(feed, 'Jeda Lampu Kota')).toBeVisible();
  await interruptConnection();
  await page.waitForTimeout(500);
  await button(feed, 'Jeda Lampu Kota').click();

  await page.route(POSTS, (route) => route.abort());
  const retryButton = feed.getByText('Coba lagi');
  await page.mouse.move(180, 300);
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(retryButton).toBeInViewport({ timeout: 100 });
  }).toPass();
  const last = await feed
    .getByTestId(/^post-/)
    .last()
    .getAttribute('data-testid');
  await page.unroute(POSTS);
  await interruptConnection();
  await expect(retryButton).toHaveCount(0);
  await expect(feed.getByTestId(last ?? '')).toBeInViewport();
});

test('after a short loss of connection, the timeline loads its visible posts again, but not in the background', async ({
  app,
  control,
  page,
}) => {
  const requestCounts = async () => [
    (await control.requests('/v1/timeline/topic')).length,
    (await control.requests('/v1/timeline')).length,
  ];
  await app.openAt('812', 'TimelineScreen');
  await expect.poll(requestCounts).toEqual([1, 1]);
  await page.getByRole('tab', { name: /^Home/ }).click();
  const { length } = await control.requests('/v2/ads');
  await app.phone('network', { connected: false });
  await app.phone('network', { connected: true });
  await expect.poll(async () => (await control.requests('/v2/ads')).length).toBeGreaterThan(length);
  expect(await requestCounts()).toEqual([1, 1]);
  await page.getByRole('tab', { name: /^Feed/ }).click();
  await expect.poll(requestCounts).toEqual([2, 1]);
});

test('after a night in the background, the circle and the news are loaded again', async ({ app, control, page }) => {
  const requestCount = async (path: string) => (await control.requests(path)).length;
  await app.openAt('812', 'TimelineScreen', { defaultTab: 'circle' });
  await expect(
    page
      .getByTestId('feed')
      .filter({ visible: true })
      .getByTestId(/^post-/)
      .first(),
  ).toBeVisible();
  const circle = await requestCount('/v1/timeline');
  await app.goTo('SettingScreen');
  await stayInBackground(page, 600);
  await app.phone('back');
  await expect.poll(() => requestCount('/v1/timeline')).toBe(circle + 1);

  await app.openAt('812', 'TimelineScreen', { topicId: '13' });
  await expect(page.getByText('All News')).toBeVisible();
  await stayInBackground(page, 600);
  await expect.poll(() => requestCount('/v2/ads/news')).toBe(2);
});

const POINTS = '/v2/gamification';
/** What the service has returned yesterday, after the member's check-in. */
const YESTERDAY = { endDate: '2099-12-31', is_started: 1, checked_in: 1, daily_checkin: [] };

test('a member whose app was in the background since yesterday can check in again', async ({ app, control, page }) => {
  await control.mock({ path: POINTS, body: { code: 200, result: YESTERDAY } });
  await app.openAt('812', 'LuckyTovoScreen');
  await expect(page.getByText('Check-In lagi besok')).toBeVisible();
  await stayInBackground(page, 600);
  await expect(button(page, 'Check-In')).toBeEnabled();
});

test('a member can check in again, even if the first load of the day has failed', async ({ app, control, page }) => {
  await control.mock({ path: POINTS, body: { code: 200, result: YESTERDAY } });
  await app.openAt('812', 'LuckyTovoScreen');
  await expect(page.getByText('Check-In lagi besok')).toBeVisible();
  await control.mock({ path: POINTS, drop: true });
  const failed = page.waitForEvent('requestfailed', (request) => request.url().includes(POINTS));
  await stayInBackground(page, 600);
  await failed;
  await waitForRendering(page);
  await expect(button(page, 'Check-In')).toBeDisabled();
  await app.phone('network', { connected: true });
  await expect(button(page, 'Check-In')).toBeEnabled();
});
