import type { Page } from '@playwright/test';

import { expect, delayResponses, test } from './fixtures';
import type { Control } from './fixtures';
import { waitForRendering } from './page';

const CONTENT = '/v2/ads';
const ANNOUNCEMENTS = '/v1/ads';
const PROGRAMME = '1000 Zidaroz Portal';

const heading = (page: Page, name: string) => page.getByTestId('ExploreScreen').getByRole('heading', { name });
const skeletons = (page: Page) => page.getByTestId('ExploreScreen').locator('[aria-busy=true]');
const card = (page: Page, name: string | RegExp) => page.getByTestId('ExploreScreen').getByRole('button', { name }).first();

/** Makes the service send its usual content, with some of the lists replaced. */
async function replaceContent(control: Control, lists: object) {
  const { result } = (await (await fetch(`${control.url}${CONTENT}?start=0&limit=5`)).json()) as { result: object };
  await control.mock({ path: CONTENT, times: 0, body: { code: 200, message: 'OK', result: { ...result, ...lists } } });
}

const queriesOf = async (control: Control, path: string) => (await control.requests(path)).map(({ query }) => query);

test('Explore shows the content of the last start before any response arrives', async ({ app, control, page }) => {
  await app.openAs('812');
  await expect(heading(page, 'Article & News')).toBeVisible();
  // Wait for the announcements, too. Otherwise, the page could be loaded again before they have been stored.
  await expect(card(page, PROGRAMME)).toBeVisible();
  expect(await queriesOf(control, CONTENT)).toEqual([{ start: '0', limit: '5' }]);
  expect(await queriesOf(control, ANNOUNCEMENTS)).toEqual([
    { status: 'active', category: 'announcement', start: '0', limit: '5' },
  ]);

  const release = await delayResponses(page, /\/v\d\/(users|settings|ads)/);
  await page.reload({ waitUntil: 'commit' });
  await expect(card(page, 'Mixing vokal yang hangat')).toBeVisible();
  await expect(card(page, PROGRAMME)).toBeVisible();
  await expect(skeletons(page)).toHaveCount(0);
  // Even while the responses replace the stored content, no placeholders appear.
  await release();
  await expect(skeletons(page)).toHaveCount(0);
});

test('the placeholders take as much space as the content that replaces them', async ({ app, page }) => {
  const height = () =>
    page
      .getByTestId('ExploreScreen')
      .evaluate((screen) => Math.max(...Array.from(screen.querySelectorAll('*'), (part) => part.scrollHeight)));
  const releaseContent = await delayResponses(page, /\/v2\/ads/);
  const releaseAnnouncements = await delayResponses(page, /\/v1\/ads/);
  await app.openAs('812');
  await expect(skeletons(page).first()).toBeVisible();
  const before = await height();
  await releaseAnnouncements();
  await releaseContent();
  await expect(skeletons(page)).toHaveCount(0);
  expect(Math.abs((await height()) - before)).toBeLessThan(4);
});

test('a guest sees the stored content at every start, even without a response', async ({ app, control, page }) => {
  await app.open();
  await expect(card(page, 'Uang dan Nada')).toBeVisible();
  for (const path of [CONTENT, ANNOUNCEMENTS]) await control.mock({ path, times: 0, drop: true });
  for (let start = 0; start < 2; start += 1) {
    await page.reload();
    await expect(card(page, 'Uang dan Nada')).toBeVisible();
  }
});

test('cards show how many seats and days are left, and what has ended', async ({ app, control, page }) => {
  const session = (title: string, available_seats: number | string, status = 'active') => ({
    id_ads: title,
    title,
    available_seats,
    status,
  });
  const audition = (title: string, day_left: number, category = 'submission', status = 'active') => ({
    id_ads: title,
    title,
    day_left,
    category,
    status,
  });
  const project = (title: string, count: number) => ({
    id_ads: title,
    title,
    created_by: 'Raka',
    additional_data: JSON.stringify({
      profession: ['Vocalist', 'Pianist', 'Cellist', 'Drummer', 'DJ'].slice(0, count).map((name) => ({ name })),
    }),
  });
  await replaceContent(control, {
    vm_session: [session('Penuh', '0'), session('Sebelas', '11'), session('Sepuluh', 10), session('Lewat', 0, 'expired')],
    event_audition: [
      audition('Kini', 0),
      audition('Lima', 5),
      audition('Tutup', -1, 'submission', 'expired'),
      audition('Konser', -3, 'event', 'expired'),
    ],
    collaboration: [project('Band lengkap', 5), project('Trio', 3), project('Sendiri', 0)],
  });
  await app.openAs('812');
  const text = async (title: string) =>
    // Leaves out the icons, which are characters of an icon font.
    (await card(page, new RegExp(title)).innerText()).split('\n').filter((line) => /\w/.test(line));
  expect(await text('Penuh')).toEqual(['Full Booked', 'Penuh']);
  expect(await text('Sebelas')).toEqual(['10+ kursi lagi', 'Sebelas']);
  expect(await text('Sepuluh')).toEqual(['10 kursi lagi', 'Sepuluh']);
  expect(await text('Lewat')).toEqual(['Podcast Tersedia', 'Lewat']);
  expect(await text('Kini')).toEqual(['Hari Terakhir', 'Kini']);
  expect(await text('Lima')).toEqual(['5 hari lagi', 'Lima']);
  expect(await text('Tutup')).toEqual(['Telah Berakhir', 'Tutup']);
  expect(await text('Konser')).toEqual(['Events', 'Telah Berakhir', 'Konser']);
  expect(await text('Band lengkap')).toEqual(['Raka', 'Location', 'Band lengkap', 'Vocalist', 'Pianist', 'More']);
  expect(await text('Trio')).toEqual(['Raka', 'Location', 'Trio', 'Vocalist', 'Pianist', 'Cellist']);
  expect(await text('Sendiri')).toEqual(['Raka', 'Location', 'Sendiri']);
});

test('a guest can open the features on Explore, but must sign in for anything else', async ({ app, control, page }) => {
  await app.open();
  for (const name of ['Cari di Velumo', 'Kontrak dan royalti', 'Butuh drummer']) {
    await card(page, new RegExp(name)).click();
    await expect(app.screen('LoginScreen')).toBeVisible();
    await app.phone('back');
    await expect(app.screen('LoginScreen')).toBeHidden();
  }
  const homes = [
    ['Artist Spotlight', 'Artist Spotlight', 'ArtistSpotlightScreen', 'artist_spotlight'],
    ['Velumo Connect', 'Music Webinar', 'VelumeetScreen', 'velumo_connect'],
    ['Velumo Learn', 'Podcasts & Videos', 'VelumoLearnScreen', 'velumo_learn'],
    ['Event & Audition', 'Events & Auditions', 'Submission', 'event_audition'],
    ['Collab', 'Collab Projects', 'CollaborationScreen', 'collaboration'],
    ['News', 'Article & News', 'TimelineScreen', 'news'],
  ] as const;
  for (const [tile, title, route] of homes) {
    // The tile of a feature and its "Lihat Semua" (see all) button open the same screen.
    for (const name of [tile, `Lihat Semua ${title}`]) {
      await page.getByTestId('ExploreScreen').getByRole('button', { name, exact: true }).first().click();
      await expect(app.screen(route), name).toBeVisible();
      await app.phone('back');
      await expect(app.screen('ExploreScreen'), name).toBeVisible();
    }
  }
  const visits = async () => (await control.requests('/v1/log/activity')).map(({ body, query }) => [query.type, body.value]);
  await expect.poll(visits).toEqual(
    homes.flatMap(([, , , value]) => [
      ['view_menu', value],
      ['view_menu', value],
    ]),
  );
});

test('the programme for startups shows its welcome only once', async ({ app, page }) => {
  await app.openAs('812');
  await card(page, PROGRAMME).click();
  const start = page.getByRole('button', { name: 'Let’s start!' });
  await expect(page.getByText('Founders!')).toBeVisible();
  await app.phone('back');
  await expect(start).toBeVisible();
  await start.click();
  await expect(app.screen('HomeStartupScreen')).toBeVisible();

  await page.goto('/');
  await card(page, PROGRAMME).click();
  await expect(app.screen('HomeStartupScreen')).toBeVisible();
  await expect(start).toBeHidden();
});

test('announcements disappear only after a successful response that contains none', async ({ app, control, page }) => {
  await app.openAs('812');
  await expect(card(page, PROGRAMME)).toBeVisible();
  await control.mock({ path: ANNOUNCEMENTS, times: 0, refuse: { code: 500, message: 'Ads is empty' } });
  const reload = async () => {
    await card(page, 'Pesan').click();
    await expect(app.screen('ChatScreen')).toBeVisible();
    const before = (await control.requests(ANNOUNCEMENTS)).length;
    await app.phone('back');
    await expect.poll(async () => (await control.requests(ANNOUNCEMENTS)).length).toBe(before + 1);
  };
  await reload();
  await expect(card(page, PROGRAMME)).toBeVisible();
  await control.mock({ path: ANNOUNCEMENTS, times: 0, body: { code: 200, result: [] } });
  await reload();
  await expect(card(page, PROGRAMME)).toBeHidden();
});

test('a first start without a connection shows a notice, and continues as soon as the phone is online', async ({
  app,
  control,
  page,
}) => {
  await control.mock({ path: CONTENT, times: 0, drop: true });
  await control.mock({ path: ANNOUNCEMENTS, times: 0, drop: true });
  await page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { configurable: true, value: false }));
  const iconFont = /MaterialCommunityIcons\..*ttf$/;
  await page.route(iconFont, (route) => route.abort());
  const hasIcons = () => page.evaluate(() => document.fonts.check('1px material-community'));
  await app.open();
  const notice = app.screen('ExploreScreen').getByText('You seem to be offline');
  await expect(notice).toBeVisible();
  await expect.poll(async () => (await control.requests(CONTENT)).length).toBe(1);
  await expect.poll(hasIcons).toBe(false);
  await page.unroute(iconFont);
  await control.mock({ path: CONTENT, times: 0 });
  await control.mock({ path: ANNOUNCEMENTS, times: 0 });
  await app.phone('network', { connected: true });
  await expect(notice).toBeHidden();
  await expect(card(page, PROGRAMME)).toBeVisible();
  await expect(card(page, 'Uang dan Nada')).toBeVisible();
  await expect.poll(hasIcons).toBe(true);
});

test('a first load that fails offers a retry', async ({ app, control, page }) => {
  await control.mock({ path: CONTENT, drop: true });
  await app.open();
  await page.getByRole('button', { name: 'Coba lagi' }).click();
  await expect(card(page, 'Uang dan Nada')).toBeVisible();
});

test('a reload that fails is repeated as soon as the phone is online', async ({ app, control, page }) => {
  const loads = async () => (await control.requests(CONTENT)).length;
  await app.openAs('812');
  await expect(card(page, 'Uang dan Nada')).toBeVisible();
  await app.goTo('ChatScreen');
  await control.mock({ path: CONTENT, drop: true });
  const failed = page.waitForEvent('requestfailed', (request) => request.url().includes(CONTENT));
  await app.phone('back');
  await failed;
  await waitForRendering(page);
  const before = await loads();
  await app.phone('network', { connected: true });
  await expect.poll(loads).toBe(before + 1);
});

test('only a second press of the back button within two seconds closes the app', async ({ app, page }) => {
  await page.clock.install();
  await app.openAs('812');
  await expect(card(page, PROGRAMME)).toBeVisible();
  await page.evaluate(() => window.addEventListener('velumo:left', () => document.body.setAttribute('data-left', 'yes')));
  const body = page.locator('body');
  await app.phone('back');
  await expect(page.getByText('Press again to exit.')).toBeVisible();
  // Move the clock forward by a minute, so that the second press comes too late to close the app. `pauseAt` also stops the
  // clock, so no time passes between the second press and the third one.
  await page.clock.pauseAt(Date.now() + 60_000);
  await app.phone('back');
  await expect(body).not.toHaveAttribute('data-left');
  await app.phone('back');
  await expect(body).toHaveAttribute('data-left', 'yes');
});

test('a push notification marks the notification tab, also after a restart', async ({ app, page }) => {
  await app.openAs('812');
  await expect(card(page, PROGRAMME)).toBeVisible();
  const marked = page.getByRole('tab', { name: 'Notifications, ada yang baru' });
  await expect(marked).toBeHidden();
  await app.phone('push', { data: { content: 'Halo' }, tapped: false });
  await expect(marked).toBeVisible();
  await page.reload();
  await expect(marked).toBeVisible();
});

test('the popup banner appears for its member and opens its target', async ({ app, control, page }) => {
  const { id_user } = await control.member('popup banner');
  await app.openAs(id_user);
  await page.getByRole('button', { name: 'Buka penawaran' }).click();
  await expect(app.screen('VelumoLearnScreen')).toBeVisible();
  await app.phone('back');
  await expect(page.getByRole('button', { name: 'Buka penawaran' })).toBeHidden();
});

test('a popup banner that arrives late waits until the member is back on the first tab', async ({ app, control, page }) => {
  const { id_user } = await control.member('popup banner');
  const release = await delayResponses(page, /key_name=package/);
  await app.openAs(id_user);
  await expect(card(page, PROGRAMME)).toBeVisible();
  await page.getByRole('tab', { name: 'Feed' }).click();
  await release();
  const banner = page.getByRole('button', { name: 'Buka penawaran' });
  await expect(banner).toBeHidden();
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(banner).toBeVisible();
});

test("focused cards aren't hidden behind the tab bar, and the mouse can drag the rows", async ({ app, page }) => {
  await app.openAs('812');
  await expect(card(page, 'Mixing vokal yang hangat')).toBeVisible();
  const bar = (await page.getByRole('tablist').last().boundingBox())?.y ?? 0;
  for (let key = 0; key < 24; key += 1) {
    await page.keyboard.press('Tab');
    const box = await page.locator(':focus').boundingBox();
    expect((box?.y ?? 0) + (box?.height ?? 0)).toBeLessThanOrEqual(bar);
  }

  const tile = card(page, 'Velumo Connect');
  await tile.scrollIntoViewIfNeeded();
  const before = await tile.boundingBox();
  const [x, y] = [(before?.x ?? 0) + 100, (before?.y ?? 0) + 20];
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x + 60, y, { steps: 5 });
  await page.mouse.up();
  expect((await tile.boundingBox())?.x).toBeGreaterThan(before?.x ?? 0);
  await expect(app.screen('VelumeetScreen')).toHaveCount(0);
});

test('on a desktop, the mouse wheel and keys control the visible page, at any window width', async ({ app, page }) => {
  await page.setViewportSize({ width: 1280, height: 650 });
  await app.openAs('812');
  const title = heading(page, 'Portal');
  await expect(heading(page, 'Article & News')).toBeVisible();
  await page.mouse.move(100, 300);
  await page.mouse.wheel(0, 600);
  await expect(title).not.toBeInViewport();
  await page.keyboard.press('Home');
  await expect(title).toBeInViewport();
  await page.keyboard.press('PageDown');
  await expect(title).not.toBeInViewport();
  await page.setViewportSize({ width: 360, height: 650 });
  await expect.poll(async () => (await card(page, PROGRAMME).boundingBox())?.x).toBeGreaterThan(0);

  await page.setViewportSize({ width: 1280, height: 650 });
  await page.getByRole('tab', { name: 'Feed' }).focus();
  await page.keyboard.press('Space');
  await expect(app.screen('TimelineScreen')).toBeVisible();
  await app.goTo('CollaborationForm');
  await page.getByText('Pilih Kota/Lokasi').click();
  await page.getByPlaceholder('Coba cari Kota').fill('a');
  const first = page.getByText('Ambon');
  await expect(first).toBeInViewport();
  await page.mouse.move(100, 300);
  await page.mouse.wheel(0, 200);
  await expect(first).not.toBeInViewport();
});
