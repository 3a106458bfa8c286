import type { Page } from '@playwright/test';

import { playToEnd, trackPlayingSongs, truncateMedia } from './audio';
import { expect, delayResponses, test } from './fixtures';
import type { App } from './fixtures';
import { button, closeAlert, text, waitForRendering } from './page';

const PLAYS = '/v1/log/velumo_play';
const MEMBERSHIP = '/v1/users/premium_user_info';
const SETTING = '/v1/settings/detail';

/** Expects that this episode is open in the player, which covers all screens. */
async function expectPlaying(page: Page, episode: string) {
  const player = page.getByRole('dialog').filter({ hasText: 'Now Playing' });
  await expect(player.getByText(episode, { exact: true })).toBeVisible();
}

const openAlbum = (app: App, idUser: string, id_ads: string) => app.openAt(idUser, 'VelucastDetail', { id_ads });

test('a link opens its tab of the learning screen, which keeps its content if a reload fails', async ({ app, control, page }) => {
  await app.openAs('812', '/velumo_video');
  await expect(text(page, 'Video Pilihan')).toBeVisible();
  expect(await control.requests('/v1/Log/activity')).toEqual([]);
  await page.getByRole('tab', { name: 'PODCAST' }).click();
  await expect(text(page, 'Album Terpopuler')).toBeVisible();
  await page.getByRole('tab', { name: 'VIDEOS' }).click();
  await expect.poll(() => control.requests('/v1/Log/activity')).toMatchObject([{ body: { id_user: '812', value: 'video' } }]);

  await page.getByRole('tab', { name: 'PODCAST' }).click();
  await button(page, /^Uang dan Nada/)
    .first()
    .click();
  await expect(app.screen('VelucastDetail')).toBeVisible();
  await control.mock({ path: '/v2/ads/velumo_learn', drop: true });
  await app.phone('back');
  await expect(app.screen('VelucastDetail')).toHaveCount(0);
  await expect.poll(async () => (await control.requests('/v2/ads/velumo_learn')).length).toBe(2);
  await expect(text(page, 'Album Terpopuler')).toBeVisible();
  await expect(button(page, /^Uang dan Nada/).first()).toBeVisible();
});

test('after the free episodes, the member can rate the album and then sees the premium offer', async ({ app, control, page }) => {
  await trackPlayingSongs(page);
  await openAlbum(app, '812', '2801');
  await button(page, 'Play').click();
  await expectPlaying(page, 'Awal yang canggung');
  await playToEnd(page);
  await expectPlaying(page, 'Band pertama');
  await expect.poll(async () => (await control.requests(PLAYS)).map(({ body }) => body.id_episode)).toEqual(['280100', '280101']);
  await playToEnd(page);

  await expect(text(page, 'Bagaimana podcast ini?')).toBeVisible();
  await expect(button(page, 'Kirim Ulasan')).toBeDisabled();
  await button(page, '4 bintang').click();
  await control.mock({ path: '/v1/feedback/send_feedback', refuse: { code: 500, message: 'Ulasan sedang ditutup' } });
  await button(page, 'Kirim Ulasan').click();
  await closeAlert(page, 'Ulasan sedang ditutup');
  await expect(text(page, 'Baik')).toBeVisible();
  await button(page, 'Kirim Ulasan').click();
  await expect(text(page, 'You have reached your free access.')).toBeVisible();
  expect((await control.requests('/v1/feedback/send_feedback'))[1]?.body).toEqual({
    id_user: '812',
    id_ads: '2801',
    stars: 4,
    description: null,
  });

  await openAlbum(app, '812', '2801');
  await button(page, /^2\. Band pertama/).click();
  await expectPlaying(page, 'Band pertama');
  await button(page, 'Berikutnya').click();
  await expect(text(page, 'You have reached your free access.')).toBeVisible();
});

test('an album asks for a rating after its last episode, or restarts if it was already rated', async ({ app, page }) => {
  const playingSongs = await trackPlayingSongs(page);
  await openAlbum(app, '813', '2802');
  await button(page, /^3\. Pajak untuk musisi/).click();
  await expectPlaying(page, 'Pajak untuk musisi');
  await playToEnd(page);
  await expectPlaying(page, 'Berapa harga satu lagu?');

  await openAlbum(app, '813', '2801');
  await button(page, /^4\. Pulang kampung/).click();
  await expectPlaying(page, 'Pulang kampung');
  await playToEnd(page);
  await expect(text(page, 'Bagaimana podcast ini?')).toBeVisible();
  expect(await playingSongs()).toEqual([]);
});

test('a link starts its episode, and an upgrade unlocks the others without reopening the album', async ({
  app,
  control,
  page,
}) => {
  // Tap something before opening the link, because browsers play no sound before the member's first tap. A tap on the
  // previous page counts, too.
  await app.openAs('812');
  await page.getByRole('tab', { name: /^Home/ }).click();
  await page.evaluate(() => window.location.assign('/velucast/2801/280101'));
  await expect(text(page, 'Band pertama').last()).toBeVisible();
  await expect
    .poll(() => control.requests(PLAYS))
    .toMatchObject([{ body: { id_ads: '2801', id_episode: '280101', id_user: '812' } }]);
  await expect(text(page, 'Now Playing')).toBeVisible();
  await app.phone('back');
  await expect(text(page, 'Now Playing')).toHaveCount(0);

  await button(page, /^3\. Panggung kosong/).click();
  await expect(text(page, 'This episode is available for premium users.')).toBeVisible();
  await button(page, 'Upgrade').click();
  await expect(app.screen('MembershipScreen')).toBeVisible();
  await expect
    .poll(() => control.requests('/v1/log/premium_screen'))
    .toMatchObject([{ body: { previous_screen: 'velumo_play', id_ads: '2801' } }]);
  await control.patchMember('812', { account_type: 'premium', package_type: 'pro' });
  await app.phone('back');
  await expect(app.screen('MembershipScreen')).toHaveCount(0);
  await button(page, /^3\. Panggung kosong/).click();
  await expectPlaying(page, 'Panggung kosong');
});

test('a link to a premium episode offers the membership only once', async ({ app, page }) => {
  await app.openAt('812', 'VelucastDetail', { id_ads: '2801', id_episode: '280102' });
  const offer = text(page, 'This episode is available for premium users.');
  await expect(offer).toBeVisible();
  await button(page, 'Upgrade').click();
  await expect(app.screen('MembershipScreen')).toBeVisible();
  const reloaded = page.waitForResponse(/ads\/detail/);
  await app.phone('back');
  await reloaded;
  await waitForRendering(page);
  await expect(offer).toHaveCount(0);
});

test('an album offers a retry if the membership could not be loaded', async ({ app, control, page }) => {
  await control.mock({ path: MEMBERSHIP, drop: true });
  await openAlbum(app, '813', '2801');
  await button(page, 'Coba lagi').click();
  await button(page, /^3\. Panggung kosong/).click();
  await expectPlaying(page, 'Panggung kosong');
});

test('if one album opens above another, only the visible one plays', async ({ app, page }) => {
  const playingSongs = await trackPlayingSongs(page);
  await openAlbum(app, '812', '2801');
  await button(page, 'Play').click();
  await expectPlaying(page, 'Awal yang canggung');
  await expect.poll(playingSongs).toEqual(['lampu-kota']);
  await app.phone('link', { path: 'velucast/2802/280120' });
  await expectPlaying(page, 'Berapa harga satu lagu?');
  await expect.poll(playingSongs).toEqual(['hujan-di-stasiun']);
  await app.phone('back');
  await app.phone('back');
  await expect(app.screen('VelucastDetail')).toHaveCount(1);
  await expect.poll(playingSongs).toEqual([]);
  await button(page, 'Play').click();
  await expectPlaying(page, 'Awal yang canggung');
  await expect.poll(playingSongs).toEqual(['lampu-kota']);
});

test('an episode that fails to load shows an error, and plays after a retry', async ({ app, page }) => {
  await page.route('**/media/songs/*', (route) => route.abort());
  await openAlbum(app, '812', '2801');
  await button(page, 'Play').click();
  await expect(text(page, 'Episode belum bisa diputar. Coba lagi.')).toBeVisible();
  await page.unroute('**/media/songs/*');
  await button(page, 'Putar').click();
  await expectPlaying(page, 'Awal yang canggung');
});

test('an interrupted episode continues at its last position', async ({ app, page }) => {
  const network = await truncateMedia(page, /media\/songs/, 100_000);
  await openAlbum(app, '812', '2801');
  await button(page, 'Play').click();
  const position = async () => Number((await page.getByRole('slider').getAttribute('aria-valuetext'))?.slice(-2));
  await expect.poll(position).toBeGreaterThan(1);
  network.cut();
  await expect(text(page, 'Episode belum bisa diputar. Coba lagi.')).toBeVisible();
  await network.restore();
  await button(page, 'Putar').click();
  await expectPlaying(page, 'Awal yang canggung');
  expect(await position()).toBeGreaterThan(1);
});

test('an episode that loads slowly only starts if its player is still open', async ({ app, page }) => {
  const playingSongs = await trackPlayingSongs(page);
  await openAlbum(app, '812', '2801');
  const release = await delayResponses(page, /media\/songs/, 1);
  await button(page, 'Play').click();
  await expect(page.getByLabel('Memuat')).toBeVisible();
  await app.phone('back');
  await release();
  expect(await playingSongs()).toEqual([]);
  await button(page, 'Play').click();
  await expectPlaying(page, 'Awal yang canggung');
});

test("the album behind the player doesn't re-render while an episode plays", async ({ app, page }) => {
  await openAlbum(app, '812', '2801');
  await button(page, 'Play').click();
  const position = () => page.getByRole('slider').getAttribute('aria-valuetext');
  await expect.poll(position).not.toBe('00:00');
  const before = await position();
  // Each render creates a new object with the props, and React stores this object on the DOM element. So if an element has
  // another object than before, it was rendered again.
  const rerendered = await app.screen('VelucastDetail').evaluateHandle((screen) => {
    const lastProps = (element: Element) =>
      Object.entries(element).find(([name]) => name.startsWith('__reactProps'))?.[1] as unknown;
    const all = Array.from(screen.querySelectorAll('*'), (element) => ({ element, from: lastProps(element) }));
    return () => all.filter(({ element, from }) => lastProps(element) !== from).length;
  });
  await expect.poll(position).not.toBe(before);
  expect(await rerendered.evaluate((countRerendered) => countRerendered())).toBe(0);
});

test("the phone's media controls offer only the actions that are possible", async ({ app, page }) => {
  await page.addInitScript(() => {
    const offered = new Map<string, MediaSessionActionHandler>();
    MediaSession.prototype.setActionHandler = (action, handler) => {
      if (handler) offered.set(action, handler);
      else offered.delete(action);
    };
    Object.assign(window, { offered });
  });
  const offered = () =>
    page.evaluate(() => [...(window as unknown as { offered: Map<string, () => void> }).offered.keys()].sort());
  const press = (name: string) =>
    page.evaluate((action) => (window as unknown as { offered: Map<string, () => void> }).offered.get(action)?.(), name);
  const shown = () => page.evaluate(() => navigator.mediaSession.metadata?.title);

  await openAlbum(app, '812', '2801');
  await button(page, 'Play').click();
  await expect.poll(offered).toEqual(['nexttrack', 'pause']);
  await press('nexttrack');
  await expect.poll(shown).toBe('Band pertama');
  await expect.poll(offered).toEqual(['nexttrack', 'pause', 'previoustrack']);
  await press('pause');
  await expect.poll(offered).toEqual(['play']);
  await press('play');
  await expect.poll(offered).toContain('nexttrack');
  await press('nexttrack');
  await expect(text(page, 'This episode is available for premium users.')).toBeVisible();
  await expect(text(page, 'Now Playing')).toHaveCount(0);
  await expect.poll(offered).toEqual([]);
});

test('albums are filtered only after the categories were confirmed', async ({ app, control, page }) => {
  const albumQueries = async () =>
    (await control.requests('/v1/ads')).map(({ query }) => query).filter(({ category }) => category === 'vc_album');
  await app.openAt('812', 'PodcastListScreen');
  await expect(button(page, /Ruang Tengah/)).toBeVisible();
  expect(await albumQueries()).toEqual([{ status: 'active', category: 'vc_album' }]);
  const choose = async () => {
    await button(page, /^Category/).click();
    await page.getByRole('checkbox', { name: 'Produksi' }).click();
    await page.getByRole('checkbox', { name: 'Cerita Musisi' }).click();
  };
  await choose();
  await button(page, 'Tutup').click();
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  expect(await albumQueries()).toHaveLength(1);

  await choose();
  await button(page, 'Cari Podcast').click();
  await expect(text(page, 'Albums')).toBeVisible();
  await expect(button(page, 'Category (2)')).toBeVisible();
  await expect(button(page, /Uang dan Nada/)).toHaveCount(0);
  const [, chosen] = await albumQueries();
  expect(Object.values(chosen ?? {})).toContainEqual(['2', '3']);

  // The first request for the categories fails, so the screen shows all albums. When the member comes back to the screen, the
  // request is repeated.
  await app.openAt('812', 'ExploreScreen');
  await control.mock({ path: SETTING, query: { setting_name: 'vc_album' }, drop: true });
  await app.goTo('PodcastListScreen', { category: 'Produksi' });
  await expect(page.getByRole('heading', { name: 'Semua Album' })).toBeVisible();
  await button(page, /Kamar Produksi/).click();
  await app.phone('back');
  await expect(page.getByRole('heading', { name: 'Produksi' })).toBeVisible();

  await app.openAs('812', '/podcasts/Produksi');
  await expect(app.screen('PodcastListScreen').getByRole('heading', { name: 'Produksi' })).toBeVisible();
  await expect(button(page, /Kamar Produksi/)).toBeVisible();
  await expect(button(page, /Uang dan Nada/)).toHaveCount(0);
});

test('all members can watch a free video in full, but only premium members a premium one', async ({ app, control, page }) => {
  await app.openAt('812', 'PremiumVideoTeaser', { id_ads: '2902' });
  await control.mock({ path: MEMBERSHIP, drop: true });
  await button(page, 'Lihat Full Video').click();
  await closeAlert(page);
  await expect(text(page, 'Oops...!')).toHaveCount(0);
  await button(page, 'Lihat Full Video').click();
  await expect(text(page, 'Oops...!')).toBeVisible();
  await button(page, 'Join Premium').click();
  await expect(app.screen('MembershipScreen')).toBeVisible();
  await expect(text(page, 'Oops...!')).toHaveCount(0);

  await app.openAt('812', 'PremiumVideoTeaser', { id_ads: '2901' });
  await button(page, 'Lihat Full Video').click();
  await expect(app.screen('PremiumVideoFull')).toBeVisible();

  await app.goTo('PremiumVideoFull', { id_ads: '2999' });
  await expect(text(page, 'Halaman sudah tidak tersedia')).toBeVisible();

  // A YouTube video opens in its own screen, which replaces the teaser.
  await app.openAs('812', '/video/2904');
  await expect(app.screen('YoutubePreviewScreen')).toBeVisible();
  await expect(app.screen('PremiumVideoTeaser')).toHaveCount(0);

  await app.openAs('812', '/video/2902?os=ios');
  await button(page, 'Lihat Full Video').click();
  await expect(text(page, 'Oops...!')).toBeVisible();
  await expect(button(page, 'Join Premium')).toHaveCount(0);
});

test('a video pauses under another screen, and offers only a replay at its end', async ({ app, page }) => {
  const playingSongs = await trackPlayingSongs(page);
  await app.openAt('812', 'PremiumVideoFull', { id_ads: '2901' });
  const video = page.locator('video');
  const isPaused = () => video.evaluate((element: HTMLVideoElement) => element.paused);
  if (await isPaused()) await button(page, 'Putar').click();
  await expect(button(page, 'Jeda')).toBeVisible();
  // Wait until the controls are hidden. The first tap then only shows them, and the second tap pauses the video.
  await expect(button(page, 'Jeda').locator('..')).toHaveCSS('opacity', '0.02');
  await page.mouse.click(180, 101);
  await expect(button(page, 'Jeda').locator('..')).toHaveCSS('opacity', '1');
  expect(await isPaused()).toBe(false);
  await page.mouse.click(180, 101);
  await expect.poll(isPaused).toBe(true);

  await button(page, 'Putar').click();
  await expect.poll(isPaused).toBe(false);
  await playToEnd(page);
  await expect(button(page, 'Putar ulang')).toBeVisible();
  await expect(button(page, /^(Putar|Jeda|Mundur|Maju)$/)).toHaveCount(0);
  await button(page, 'Putar ulang').click();
  await expect.poll(playingSongs).toHaveLength(1);
  await button(page, 'Bagikan').click();
  await expect(app.screen('ShareScreen')).toBeVisible();
  await expect.poll(playingSongs).toEqual([]);
  // Simulate the play button of a headset, which starts the last video again. The app must pause this video at once, because
  // another screen covers it.
  await video.evaluate((element: HTMLVideoElement) => element.play());
  await expect.poll(playingSongs).toEqual([]);
  expect(await video.evaluate((element: HTMLVideoElement) => element.ended)).toBe(false);
});

test('an interrupted video continues where it stopped', async ({ app, page }) => {
  const network = await truncateMedia(page, /media\/videos/, 300_000);
  await app.openAt('812', 'PremiumVideoTeaser', { id_ads: '2901' });
  const video = page.locator('video');
  const position = () => video.evaluate((element: HTMLVideoElement) => (element.readyState ? element.currentTime : 0));
  if (await video.evaluate((element: HTMLVideoElement) => element.paused)) await button(page, 'Putar').click();
  await expect.poll(position).toBeGreaterThan(2);
  network.cut();
  await expect(text(page, 'Video belum bisa diputar.')).toBeVisible();
  // A failed retry doesn't change the position.
  await button(page, 'Coba lagi').click();
  await expect(text(page, 'Video belum bisa diputar.')).toBeVisible();
  await network.restore();
  await button(page, 'Coba lagi').click();
  await expect.poll(position).toBeGreaterThan(0);
  expect(await position()).toBeGreaterThan(2);
});

test("a video that can't be played shows an error and offers a retry", async ({ app, page }) => {
  await app.openAt('812', 'PremiumVideoTeaser', { id_ads: '2911' });
  await expect(text(page, 'Video belum bisa diputar.')).toBeVisible();
  await page.route('**/videos/hilang.mp4', (route) => route.continue({ url: route.request().url().replace('hilang', '01') }));
  await button(page, 'Coba lagi').click();
  await expect(page.locator('video')).toBeVisible();
  await expect(text(page, 'Video belum bisa diputar.')).toHaveCount(0);
});
