import type { Page } from '@playwright/test';

import { trackPlayingSongs, truncateMedia } from './audio';
import { expect, delayResponses, galleryTest, test } from './fixtures';
import type { App, Control } from './fixtures';
import { swipe } from './touch';

const VIEWS = '/v1/log/activity';
const TOPIC = '/v1/timeline/topic';

const viewed = async (control: Control) => (await control.requests(VIEWS)).map(({ body }) => String(body.id_journey));

const open = async (page: Page, title: string) => {
  await page.goto(`/?page=${encodeURIComponent(title)}`);
};

galleryTest('only the song that was tapped last plays, and every start is counted', async ({ app, context, control, page }) => {
  const playingSongs = await trackPlayingSongs(page);
  await app.openAs('812', '/?page=Songs');
  await page.getByRole('button', { name: 'Putar Nyala' }).click();
  await expect(page.getByRole('button', { name: 'Jeda Nyala' })).toBeVisible();
  await expect(page.getByText('00:01')).toBeVisible();

  await page.getByRole('button', { name: 'Putar Kopi Terakhir' }).click();
  await expect(page.getByRole('button', { name: 'Jeda Kopi Terakhir' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Putar Nyala' })).toBeVisible();
  await expect.poll(playingSongs).toEqual(['angin-laut']);

  // If a paused song continues, this doesn't count as another start.
  await page.getByRole('button', { name: 'Jeda Kopi Terakhir' }).click();
  await expect.poll(playingSongs).toEqual([]);
  await page.getByRole('button', { name: 'Putar Kopi Terakhir' }).click();
  await expect.poll(playingSongs).toEqual(['angin-laut']);
  await expect.poll(() => viewed(control)).toEqual(['5022', '5005']);

  // "Peta Lama" is only a link to another website. Opening this link counts as a start, too, and stops the song that is
  // playing in the app.
  const outside = context.waitForEvent('page');
  await page.getByRole('button', { name: 'Putar Peta Lama' }).click();
  await (await outside).close();
  await expect.poll(playingSongs).toEqual([]);
  await expect.poll(() => viewed(control)).toEqual(['5022', '5005', '5006']);

  await page.getByRole('button', { name: 'Putar Nyala' }).click();
  await expect.poll(playingSongs).toEqual(['kereta-malam']);
  await page.getByRole('button', { name: 'Kembali' }).click();
  await expect.poll(playingSongs).toEqual([]);
});

galleryTest('songs that failed to load are loaded again with the next tap', async ({ app, control, page }) => {
  const playingSongs = await trackPlayingSongs(page);
  await page.route('**/media/songs/*', (route) => route.abort());
  await app.openAs('812', '/?page=Songs');
  for (const song of ['Nyala', 'Kopi Terakhir']) {
    await page.getByRole('button', { name: `Putar ${song}` }).click();
    const message = page.getByText('Lagu belum bisa diputar. Coba lagi.');
    await expect(message).toBeVisible();
    // Wait until the message has disappeared. If it stayed, the check for the next song would find this old message.
    await expect(message).toHaveCount(0);
  }
  expect(await viewed(control)).toEqual([]);

  await page.unroute('**/media/songs/*');
  await page.getByRole('button', { name: 'Putar Kopi Terakhir' }).click();
  await expect.poll(playingSongs).toEqual(['angin-laut']);
  await page.getByRole('button', { name: 'Putar Nyala' }).click();
  await expect.poll(playingSongs).toEqual(['kereta-malam']);
  await expect.poll(() => viewed(control)).toEqual(['5005', '5022']);
});

galleryTest('the slider moves a song to another position, and leaving the screen stops it', async ({ page }) => {
  const playingSongs = await trackPlayingSongs(page);
  await open(page, 'Player');
  await page.getByRole('button', { name: 'Putar Nyala' }).click();
  const slider = page.getByRole('slider', { name: 'Posisi lagu' });
  await expect(slider).toHaveAttribute('aria-valuemax', /^2\d{4}$/);

  const box = await slider.boundingBox();
  if (!box) throw new Error('The slider has no position');
  await page.mouse.move(box.x + 10, box.y + box.height / 2);
  await page.mouse.down();
  await page.mouse.move(box.x + box.width / 2, box.y + box.height / 2, { steps: 5 });
  await page.mouse.up();
  await expect(page.getByText(/^00:1[2-5] \/ 00:2/)).toBeVisible();
  await expect.poll(playingSongs).toEqual(['kereta-malam']);

  // A vertical swipe over the slider doesn't change the position in the song.
  await swipe(page, [box.x + 10, box.y + 20], [box.x + 10, box.y + 200]);
  expect(Number(await slider.getAttribute('aria-valuenow'))).toBeGreaterThan(10_000);

  await page.getByRole('button', { name: 'Kembali' }).click();
  await expect.poll(playingSongs).toEqual([]);
});

galleryTest('an interrupted song continues after one tap', async ({ page }) => {
  const network = await truncateMedia(page, /media\/songs/, 100_000);
  await open(page, 'Player');
  await page.getByRole('button', { name: 'Putar Nyala' }).click();
  await expect(page.getByText(/^00:0[2-9] \//)).toBeVisible();
  network.cut();
  await expect(page.getByRole('button', { name: 'Putar Nyala' })).toBeVisible();
  await network.restore();
  await page.getByRole('button', { name: 'Putar Nyala' }).click();
  await expect(page.getByRole('button', { name: 'Jeda Nyala' })).toBeVisible();
});

galleryTest('the menu of a song offers other actions to its owner than to others', async ({ app, control, page }) => {
  const playingSongs = await trackPlayingSongs(page);
  const openMenu = async () => {
    // The songs of another artist appear above this one. If they arrived during the click, it would miss.
    await page.getByRole('button', { name: 'Opsi Nyala' }).waitFor();
    await page.getByRole('button', { name: 'Opsi Kopi Terakhir' }).click();
  };
  await app.openAs('812', '/?page=Songs');
  await openMenu();
  const sheet = page.getByRole('dialog', { name: 'Opsi Kopi Terakhir' });
  await expect(sheet.getByRole('button')).toHaveText([
    /Like/,
    /Go to Artist Profile/,
    /Follow This Artist/,
    /Share/,
    /Upgrade Premium/,
    /Tutup/,
  ]);
  await sheet.getByText('Follow This Artist').click();
  await expect(sheet.getByText('Following')).toBeVisible();
  await sheet.getByText('Like').click();
  await expect
    .poll(async () => (await control.requests('/v1/timeline/send_like')).map(({ body }) => body))
    .toEqual([{ related_to: 'id_journey', id_related_to: 5005, id_user: '812' }]);
  await sheet.getByText('Tutup').click();
  await expect(page.getByRole('button', { name: 'Opsi Kopi Terakhir' })).toBeFocused();

  await app.openAs('813', '/?page=Songs');
  await openMenu();
  await expect(sheet.getByRole('button')).toHaveText([/Like/, /Edit/, /Hapus/, /Share/, /Tutup/]);
  await sheet.getByText('Hapus').click();
  await control.mock({ path: '/v1/journey/remove_journey', times: 1, refuse: { code: 500, message: 'Lagu sedang dipakai' } });
  await page.getByRole('button', { name: 'Ya', exact: true }).click();
  await page.getByRole('alertdialog').filter({ hasText: 'Lagu sedang dipakai' }).getByText('OK').click();
  const row = page.getByRole('button', { name: /^(Putar|Jeda) Kopi Terakhir/ });
  await row.click();
  await expect.poll(playingSongs).toHaveLength(1);

  await page.getByRole('button', { name: 'Opsi Kopi Terakhir' }).click();
  await page.getByText('Hapus', { exact: true }).click();
  await page.getByRole('button', { name: 'Ya', exact: true }).click();
  await expect(row).toHaveCount(0);
  expect(await playingSongs()).toEqual([]);
});

galleryTest('only long descriptions are collapsed and can be expanded', async ({ page }) => {
  await open(page, 'Expandable texts');
  const link = page.getByRole('link', { name: 'panduan studio' });
  await expect(link).toHaveCount(1);
  await page.getByRole('button', { name: 'Read more...' }).click();
  await expect(link).toHaveCount(2);
  await page.getByRole('button', { name: 'Read less...' }).click();
  await expect(link).toHaveCount(1);
  await expect(page.getByRole('button', { name: 'Read more...' })).toHaveCount(1);

  // Only the two long texts have the button "Selengkapnya" (more), the short one doesn't.
  await expect(page.getByText('Selengkapnya', { exact: true })).toHaveCount(2);
  const terms = page.getByText('• Berlaku satu kali');
  await expect(terms).toHaveCount(0);
  await page.getByRole('button', { name: 'Lihat Syarat & Ketentuan' }).click();
  await expect(terms).toBeVisible();
  await page.getByRole('button', { name: 'Sembunyikan' }).click();
  await expect(terms).toHaveCount(0);
});

galleryTest('pictures can be swiped through and saved', async ({ page }) => {
  await open(page, 'ImagePreviewScreen');
  await expect(page.getByText('1/4')).toBeVisible();
  const caption = page.getByText('Poster tur');
  await expect(caption).toBeVisible();

  await page.mouse.click(180, 300);
  await expect(caption).toHaveCount(0);

  const swipe = async (from: number, to: number) => {
    await page.mouse.move(from, 300);
    await page.mouse.down();
    await page.mouse.move(to, 310, { steps: 5 });
    await page.mouse.up();
  };
  await swipe(300, 80);
  await expect(page.getByText('2/4')).toBeVisible();
  const pictures = page.getByRole('slider');
  await pictures.press('ArrowLeft');
  await expect(page.getByText('1/4')).toBeVisible();
  // This is the first picture, so a swipe back does nothing.
  await swipe(80, 300);
  await pictures.press('ArrowRight');
  await expect(page.getByText('2/4')).toBeVisible();

  await page.getByRole('button', { name: 'Opsi lainnya' }).click();
  const download = page.waitForEvent('download');
  await page.getByText('Save to phone').click();
  expect((await download).suggestedFilename()).toBe('gitar-bunga.jpg');
});

galleryTest('HTML from other sites shows its text and pictures, but runs no scripts', async ({ page }) => {
  await open(page, 'HtmlText');
  await expect(page.getByRole('heading', { name: 'Panggung kecil, suara besar' })).toBeVisible();
  await expect(page.getByRole('link')).toHaveText(['panduan studio', 'Budi', 'Ana Sari']);
  await expect(page.getByRole('img')).toHaveCount(1);
  await expect(page.getByRole('img', { name: 'Studio di kamar' })).toBeVisible();
  await page.getByText('Klik aku').click();
  await expect(page).toHaveTitle('Velumo kit');

  await page.getByRole('link', { name: 'Ana Sari' }).click();
  await expect(page.getByText(/ProfileScreenNoTab.*"idUser":"21"/)).toBeVisible();
});

galleryTest('the in-app browser opens only web pages', async ({ page }) => {
  await open(page, 'BrowserScreen, a script');
  await expect(page.getByText('Halaman tidak ditemukan')).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(0);
  await expect(page).toHaveTitle('Velumo kit');
  await page.getByRole('button', { name: 'Kembali' }).click();
  await expect(page.getByTestId('Page')).toHaveCount(0);
});

test.describe('in the timeline', () => {
  /** Opens a timeline that contains only the posts that start with this text. */
  const openPost = async (app: App, control: Control, text: string) => {
    const response = await fetch(`${control.url}${TOPIC}?id_user=812&id_topic=10&role=community&start=0&limit=60`);
    const { result } = (await response.json()) as { result: { description: string }[] };
    const posts = result.filter(({ description }) => description.startsWith(text));
    await control.mock({ path: TOPIC, body: { code: 200, result: posts } });
    await app.openAt('812', 'TimelineScreen');
  };

  const link = (page: Page, url: string) => page.getByTestId('TimelineScreen').getByRole('link', { name: url, exact: true });

  test('a linked page opens inside the app, and one step back closes it', async ({ app, control, page }) => {
    await openPost(app, control, 'Artikelnya bagus');
    await link(page, 'https://majalahnada.example.com/studio-ramah-kantong').click();
    const browser = app.screen('BrowserScreenNoTab');
    await expect(browser.frameLocator('iframe').getByRole('heading')).toContainText('Studio ramah kantong');
    await browser.getByRole('button', { name: 'Kembali' }).click();
    await expect(browser).toHaveCount(0);
    await expect(app.screen('TimelineScreen')).toBeVisible();
  });

  test('a linked page can be closed while it is still loading', async ({ app, control, page }) => {
    await openPost(app, control, 'Artikelnya bagus');
    const release = await delayResponses(page, /outside\?/);
    await link(page, 'https://majalahnada.example.com/studio-ramah-kantong').click();
    const browser = app.screen('BrowserScreenNoTab');
    await expect(browser.getByRole('progressbar')).toBeVisible();
    await browser.getByRole('button', { name: 'Kembali' }).click();
    await expect(browser).toHaveCount(0);
    await release();
  });

  test("a page that can't be shown inside the app opens in a new window", async ({ app, context, control, page }) => {
    await openPost(app, control, 'Artikelnya bagus');
    await page.route('**/outside?*', (route) => route.fulfill({ status: 404 }));
    const outside = context.waitForEvent('page');
    await link(page, 'https://majalahnada.example.com/studio-ramah-kantong').click();
    expect((await outside).url()).toMatch(/majalahnada|chrome-error|about:blank/);
    await expect(app.screen('BrowserScreenNoTab')).toHaveCount(0);
    await expect(app.screen('TimelineScreen')).toBeVisible();
  });

  test('a page that the browser blocks as a pop-up opens after a confirmation', async ({ app, context, control, page }) => {
    await page.addInitScript(() => {
      const { open: openPage } = window;
      window.open = (url, ...how) => (url ? openPage(url, ...how) : null);
    });
    await openPost(app, control, 'Artikelnya bagus');
    await page.route('**/outside?*', (route) => route.fulfill({ status: 404 }));
    await link(page, 'https://majalahnada.example.com/studio-ramah-kantong').click();
    const outside = context.waitForEvent('page');
    await page.getByRole('alertdialog', { name: 'Buka majalahnada.example.com?' }).getByRole('button', { name: 'Buka' }).click();
    await outside;
    await expect(app.screen('TimelineScreen')).toBeVisible();
  });

  test('the card of a video opens the player, and one step back leads to the timeline', async ({ app, control, page }) => {
    await openPost(app, control, 'Videonya sederhana');
    await page
      .getByTestId('TimelineScreen')
      .getByRole('button')
      .filter({ hasText: /youtube\.com$/ })
      .click();
    const player = app.screen('YoutubePreviewScreen');
    await expect(player.frameLocator('iframe').locator('video')).toBeVisible();
    await app.phone('back');
    await expect(player).toHaveCount(0);
    await expect(app.screen('BrowserScreenNoTab')).toHaveCount(0);
    await expect(app.screen('TimelineScreen')).toBeVisible();
  });

  test('a link to a video opens the player', async ({ app, control, page }) => {
    await openPost(app, control, 'Rekaman latihan');
    await link(page, 'https://www.youtube.com/watch?v=Vlm0Live_01').click();
    const player = app.screen('YoutubePreviewScreen');
    await expect(player.frameLocator('iframe').locator('video')).toBeVisible();
    await player.getByRole('button', { name: 'Tutup' }).click();
    await expect(player).toHaveCount(0);
    await expect(app.screen('TimelineScreen')).toBeVisible();
  });

  test('a video that fails to load can be retried, and pauses under another screen', async ({ app, page }) => {
    await page.route('**/embed/*', (route) => route.abort(), { times: 1 });
    await app.openAt('812', 'YoutubePreviewScreen', { youtubeId: 'Vlm0Vokal_5' });
    const player = app.screen('YoutubePreviewScreen');
    await player.getByText('Coba lagi').click();
    const video = player.frameLocator('iframe').locator('video');
    await expect(video).toBeVisible();
    await video.evaluate((element: HTMLVideoElement) => element.play());
    await player.getByRole('button', { name: 'Bagikan' }).click();
    await expect(app.screen('ShareScreen')).toBeVisible();
    const pause = await video.evaluate((element: HTMLVideoElement) => ({ paused: element.paused, ended: element.ended }));
    expect(pause).toEqual({ paused: true, ended: false });
  });

  test('a song that was paused by a tab change continues without counting as a new start', async ({ app, control, page }) => {
    const playingSongs = await trackPlayingSongs(page);
    await openPost(app, control, 'Dengarkan sampai habis');
    const play = page.getByRole('button', { name: 'Putar Lampu Kota' });
    await play.click();
    await expect.poll(playingSongs).toEqual(['lampu-kota']);
    await page.getByRole('tab', { name: 'Home' }).click();
    await expect.poll(playingSongs).toEqual([]);
    await page.getByRole('tab', { name: 'Feed' }).click();
    await play.click();
    await expect.poll(playingSongs).toEqual(['lampu-kota']);
    expect(await viewed(control)).toEqual(['5001']);
  });

  test('a song stops when the member leaves the screen that contains its pause button', async ({ app, control, page }) => {
    const playingSongs = await trackPlayingSongs(page);
    // The timeout is shorter than the song. With a longer one, the test would also pass if the song simply ended.
    const expectSilence = () => expect.poll(playingSongs, { timeout: 10_000 }).toEqual([]);
    await openPost(app, control, 'Dengarkan sampai habis');
    const timeline = app.screen('TimelineScreen');
    const post = app.screen('FeedDetailScreen');
    await timeline.getByText('Dengarkan sampai habis').click();
    await post.getByRole('button', { name: 'Putar Lampu Kota' }).click();
    await expect.poll(playingSongs).toEqual(['lampu-kota']);
    await post
      .getByRole('button', { name: /^Yosef Wenda/ })
      .first()
      .click();
    await expect(app.screen('ProfileScreenNoTab')).toBeVisible();
    await expectSilence();

    await app.phone('back');
    await app.phone('back');
    await expect(post).toHaveCount(0);
    await timeline.getByRole('button', { name: 'Putar Lampu Kota' }).click();
    await expect.poll(playingSongs).toEqual(['lampu-kota']);
    await timeline.getByRole('button', { name: 'Obrolan', exact: true }).first().click();
    await expectSilence();
  });

  for (const [place, leave] of [
    ['tab', (page: Page) => page.getByRole('tab', { name: 'Home' }).click()],
    [
      'topic',
      (page: Page) => page.getByTestId('TimelineScreen').getByRole('button', { name: 'Kolaborasi', exact: true }).first().click(),
    ],
    [
      'screen',
      (page: Page) =>
        page
          .getByRole('button', { name: /^Buat postingan|Cari/ })
          .first()
          .click(),
    ],
  ] as const) {
    test(`a song that loads slowly doesn't start after the member has opened another ${place}`, async ({
      app,
      control,
      page,
    }) => {
      const playingSongs = await trackPlayingSongs(page);
      await openPost(app, control, 'Dengarkan sampai habis');
      const release = await delayResponses(page, /media\/songs/);
      await page.getByRole('button', { name: 'Putar Lampu Kota' }).click();
      await leave(page);
      await release();
      expect(await playingSongs()).toEqual([]);
      expect(await viewed(control)).toEqual([]);
    });
  }
});

test('a picture that fails to load can be retried', async ({ app, control, page }) => {
  const url = `${control.url}/media/artworks/ombak.jpg`;
  await page.route(url, (route) => route.abort(), { times: 1 });
  await app.openAt('812', 'ImagePreviewScreen', { images: [{ url }] });
  await page.getByRole('button', { name: /Coba lagi/ }).click();
  await expect(page.getByRole('img', { name: 'Foto' })).toBeVisible();
  await expect(page.getByRole('button', { name: /Coba lagi/ })).toHaveCount(0);
});

test('the photos of a post can be viewed one by one', async ({ app, page }) => {
  await app.openAt('812', 'TimelineScreen');
  await page
    .getByRole('button', { name: /^[2-9] foto$/ })
    .first()
    .click();
  const gallery = app.screen('GalleryScreen');
  await expect(gallery.getByText(/^1\/[2-9]$/)).toBeVisible();
  await gallery.getByRole('button', { name: 'Foto 2' }).click();
  await expect(gallery.getByText(/^2\/[2-9]$/)).toBeVisible();
  await gallery.getByRole('button', { name: 'Tutup' }).click();
  await expect(gallery).toHaveCount(0);
});
