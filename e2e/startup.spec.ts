import type { Page } from '@playwright/test';

import { expect, test } from './fixtures';
import { button, storageItem } from './page';

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

/** Returns a setting in the format of the service's response. */
const setting = (value: unknown) => ({ code: 200, message: 'OK', result: { value } });

test('a guest on a new phone sees the four tabs, and no member data is requested', async ({ app, control, page }) => {
  await app.open();
  for (const name of ['Home', 'Feed', 'Notifications', 'Profile']) await expect(tab(page, name)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Buat postingan' })).toBeVisible();

  const settings = await control.requests('/v1/settings/detail');
  for (const name of ['mapping_screen', 'min']) {
    const request = settings.find(({ query }) => query.key_name === name);
    expect(request?.headers).toMatchObject({ authorization: expect.stringMatching(/^Basic /), 'x-api-key': expect.anything() });
  }
  expect(await control.requests('/v1/users')).toEqual([]);
});

test('the "+" screen hides the tab bar, and the back button leaves the app on the first tab', async ({ app, page }) => {
  await app.openAs('812');
  await tab(page, 'Feed').click();
  await expect(app.screen('TimelineScreen')).toBeVisible();
  await page.getByRole('button', { name: 'Buat postingan' }).click();
  await expect(app.screen('FeedPostScreen')).toBeVisible();
  await expect(tab(page, 'Feed')).toBeHidden();

  await app.phone('back');
  await page.getByRole('button', { name: 'Batalkan' }).click();
  await expect(app.screen('TimelineScreen')).toBeVisible();
  await expect(tab(page, 'Feed')).toBeVisible();

  await app.phone('back');
  await expect(app.screen('ExploreScreen')).toBeVisible();
  const left = page.evaluate(() => new Promise((resolve) => window.addEventListener('velumo:left', resolve, { once: true })));
  // On the first tab, the first press of the back button only shows the hint "Press again to exit."
  await app.phone('back');
  await app.phone('back');
  await left;
  await expect(app.screen('ExploreScreen')).toBeVisible();
});

test('each tab keeps its own history', async ({ app, page }) => {
  await app.openAt('812', 'AdsScreen');
  await tab(page, 'Feed').click();
  await expect(app.screen('TimelineScreen')).toBeVisible();
  await expect(app.screen('AdsScreen')).toBeHidden();
  await tab(page, 'Home').click();
  await expect(app.screen('AdsScreen')).toBeVisible();
  await app.phone('back');
  await expect(app.screen('ExploreScreen')).toBeVisible();
});

for (const [name, response] of [
  ['refuses all requests', { refuse: { code: 500, message: 'Later' } }],
  ["doesn't respond", { drop: true }],
  ['takes too long to respond', { delayMs: 600_000 }],
] as const) {
  test(`the tabs appear even if the service ${name}`, async ({ app, control, page }) => {
    for (const path of ['/v1/settings/detail', '/v1/users']) await control.mock({ path, times: 0, ...response });
    await app.openAs('812');
    await expect(tab(page, 'Home')).toBeVisible();
  });
}

test("a member's data is loaded at the start, and kept for when the service is unavailable", async ({ app, control, page }) => {
  const { full_name } = await control.member('free');
  await app.openAs('812');
  await expect(tab(page, 'Profile')).toBeVisible();
  expect((await control.requests('/v1/users'))[0]?.query).toEqual({ id_user: '812', show: 'all' });

  await control.mock({ path: '/v1/users', times: 0, drop: true });
  await page.reload();
  await expect(tab(page, 'Profile')).toBeVisible();
  await tab(page, 'Profile').click();
  await expect(app.screen('ProfileScreen').getByText(full_name)).toBeVisible();
});

test('a member whom the service no longer knows must sign in again', async ({ app, control, page }) => {
  await control.mock({ path: '/v1/users', times: 0, refuse: { code: 404, message: 'User not found' } });
  await app.openAs('812');
  await expect(app.screen('LoginScreen')).toBeVisible();
  expect(await storageItem(page, '@velumo:user:id')).toBeNull();
  await app.phone('back');
  await expect(tab(page, 'Home')).toBeVisible();
});

test("an unfinished registration is continued, and the back button doesn't close it", async ({ app, control, page }) => {
  await control.patchMember('812', { registration_step: '2', email_status: 'waiting' });
  await app.openAs('812');
  await expect(app.screen('RegisterPhotoScreen')).toBeVisible();
  // There is no screen behind the registration, so the back button does nothing.
  await app.phone('back');
  await expect(app.screen('RegisterPhotoScreen')).toBeVisible();
  await expect(tab(page, 'Home')).toBeHidden();

  // The member may have completed the registration on another phone in the meantime. So if the service doesn't respond, the app
  // doesn't open the registration step that is stored on this phone.
  await control.mock({ path: '/v1/users', times: 0, drop: true });
  await page.reload();
  await expect(tab(page, 'Home')).toBeVisible();
});

test('an app that is too old shows the update dialog until the update is installed', async ({ app, control, page }) => {
  await control.mock({ path: '/v1/settings/detail', query: { key_name: 'min' }, times: 0, body: setting('99.0.0') });
  await app.open();
  const title = page.getByText('Update Available');
  await expect(title).toBeVisible();
  await app.phone('back');
  await expect(title).toBeVisible();
  // After a press of its button, the dialog disappears for only half a second. So start to watch before the press.
  const away = page.waitForFunction(() => !document.body.innerText.includes('Update Available'), null, { polling: 50 });
  await page.getByRole('button', { name: 'Update Now' }).click();
  await away;
  await expect(title).toBeVisible();

  await control.mock({ path: '/v1/settings/detail', query: { key_name: 'min' }, times: 0, body: setting('40.0.0') });
  await page.reload();
  await expect(tab(page, 'Home')).toBeVisible();
  await expect(title).toBeHidden();
});

test('a popup banner appears at most three times a day, and never twice within an hour', async ({ app, control, page }) => {
  const banners = [{ bannerId: 'promo', link: '' }];
  await control.mock({
    path: '/v1/settings/detail',
    query: { key_name: 'pop_up' },
    times: 0,
    body: setting(JSON.stringify(banners)),
  });
  const starts = [
    ['2026-12-25T08:00:00+07:00', '25/12/2026', '1'],
    ['2026-12-25T08:59:00+07:00', '25/12/2026', '1'],
    ['2026-12-25T09:01:00+07:00', '25/12/2026', '2'],
    ['2026-12-25T12:00:00+07:00', '25/12/2026', '3'],
    ['2026-12-25T20:00:00+07:00', '25/12/2026', '3'],
    ['2026-12-26T07:00:00+07:00', '26/12/2026', '1'],
  ] as const;
  for (const [now, day, times] of starts) {
    await page.clock.setFixedTime(new Date(now));
    await app.openAs('812');
    await expect(tab(page, 'Home')).toBeVisible();
    await expect.poll(() => storageItem(page, `@velumo:popupbanner${day}promo`), now).toBe(times);
  }
});

test('a screen whose script failed to load can be retried', async ({ app, page }) => {
  let isBlocked = true;
  await page.route(/\/js\/web\/(?!index-|__expo)/, (route) => (isBlocked ? route.abort() : route.continue()));
  await app.openAs('812');
  await tab(page, 'Feed').click();
  const retryButton = page.getByRole('button', { name: 'Coba lagi' });
  await expect(retryButton).toBeVisible();
  // Don't use `unroute` here. The app also loads scripts in advance, and a request that is sent at this moment would never end.
  isBlocked = false;
  await retryButton.click();
  await expect(app.screen('TimelineScreen')).toBeVisible();
});

test('a font and the live events load even if their files fail at first', async ({ app, control, page }) => {
  const failed = new Set<string>();
  await page.route(/\/js\/web\/__common-|\/Figtree_400Regular\./, (route) => {
    const url = route.request().url();
    if (failed.has(url)) return route.fallback();
    failed.add(url);
    return route.abort();
  });
  await app.openAs('812');
  await expect.poll(() => failed.size).toBe(2);
  const isFontLoaded = () =>
    page.evaluate(() => [...document.fonts].some(({ family, status }) => family === 'CircularBook' && status === 'loaded'));
  await expect.poll(isFontLoaded).toBe(true);
  await expect
    .poll(async () => {
      await control.emit('812', 'new_message', {});
      return storageItem(page, 'unreadMessageCount');
    })
    .not.toBeNull();
});

test('frequently used screens are loaded in advance and open without a connection', async ({ app, context, page }) => {
  const composer = page.waitForResponse(/FeedPostScreen-[^/]*\.js/);
  const next = page.waitForResponse(/LoginScreen-[^/]*\.js/);
  await app.openAs('812');
  await Promise.all([composer, next]);
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Buat postingan' }).click();
  await expect(app.screen('FeedPostScreen')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Coba lagi' })).toBeHidden();
});

test('a screen that fails to render shows an apology and a way back, and the app keeps running', async ({
  app,
  control,
  page,
}) => {
  await page.route(/LikesScreen-[^/]*\.js/, async (route) => {
    const response = await route.fetch();
    const broken = 'render(){if(window.isBroken)throw new Error("Broken on purpose");';
    const body = (await response.text()).replaceAll('render(){', broken);
    await route.fulfill({ body, contentType: 'text/javascript' });
  });
  const setBroken = (isBroken: boolean) => page.evaluate((is) => void Object.assign(window, { isBroken: is }), isBroken);
  await app.openAs('812');
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await setBroken(true);
  await app.goTo('LikesScreen', { idTimeline: '9001' });
  await expect(page.getByText('Sorry')).toBeVisible();
  const failures = async () => (await control.telemetry()).errors.map(({ message }) => message);
  await expect.poll(failures).toEqual(['Broken on purpose']);

  await button(page, 'Kembali').click();
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await tab(page, 'Feed').click();
  await expect(app.screen('TimelineScreen')).toBeVisible();

  await app.goTo('LikesScreen', { idTimeline: '9001' });
  await expect(page.getByText('Sorry')).toBeVisible();
  await setBroken(false);
  await page.getByRole('button', { name: 'Reload' }).click();
  await expect(page.getByText('Sorry')).toBeHidden();
  await expect(app.screen('LikesScreen')).toBeVisible();
  expect(await failures()).toEqual(['Broken on purpose']);
});

test('a screen shows a notice while the phone is offline, and keeps its content', async ({ app, page }) => {
  await app.open();
  await expect(app.screen('ExploreScreen')).toBeVisible();
  const notice = app.screen('ExploreScreen').getByText('You seem to be offline');
  await app.phone('network', { connected: false });
  await expect(notice).toBeVisible();
  await expect(tab(page, 'Home')).toBeVisible();
  await app.phone('network', { connected: true });
  await expect(notice).toBeHidden();
});

test("unreadable data in the storage doesn't prevent the start", async ({ app, page }) => {
  await app.openAs('812');
  await expect(tab(page, 'Home')).toBeVisible();
  await page.evaluate(() => {
    for (const key of Object.keys(window.localStorage))
      if (!key.endsWith('user:id')) window.localStorage.setItem(key, '{"broken');
    for (const key of ['cache:explore', 'cache:collablv1', 'recent:search', 'coachmarkLevel']) {
      window.localStorage.setItem(`@velumo:${key}`, '{"broken');
    }
  });
  await page.reload();
  await expect(tab(page, 'Home')).toBeVisible();
  await expect(app.screen('ExploreScreen')).toBeVisible();
});

test('a link opens its page, even if another page of the same kind is already open', async ({ app, page }) => {
  await app.openAs('812', '/profile/813');
  await expect(app.screen('ProfileScreenNoTab')).toBeVisible();
  await expect(tab(page, 'Home')).toBeHidden();
  await app.phone('link', { path: 'profile/814' });
  await expect(app.screen('ProfileScreenNoTab')).toHaveCount(2);
  await app.phone('link', { path: 'constructor/1' });
  await app.phone('back');
  await expect(app.screen('ProfileScreenNoTab')).toHaveCount(1);
  await app.phone('back');
  await expect(app.screen('ExploreScreen')).toBeVisible();

  // An open menu must not cover the screen that a link opens.
  await app.goTo('SessionDetail', { id_ads: '2701' });
  await button(page, 'Opsi lainnya').click();
  await expect(button(page, 'Buat Sesi Sendiri')).toBeVisible();
  await app.phone('link', { path: 'profile/813' });
  await button(page, '6 Followers').click();
  await app.phone('back');
  await app.phone('back');
  await expect(button(page, 'Buat Sesi Sendiri')).toBeVisible();
});

test('a link that starts the app can use a path that only the newest mapping contains', async ({ app, control, page }) => {
  await app.openAs('812');
  await expect.poll(() => storageItem(page, '@velumo:cache:explore')).not.toBeNull();
  await control.mock({
    path: '/v1/settings/detail',
    query: { key_name: 'mapping_screen' },
    times: 0,
    delayMs: 1000,
    body: { code: 200, message: 'OK', result: { pengumuman: { screen: 'AdsScreen' } } },
  });
  await app.open('/pengumuman/5');
  await expect(app.screen('AdsScreen')).toBeVisible();
});
