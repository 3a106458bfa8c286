import type { Page } from '@playwright/test';

import type { MockResponse } from '../test/control';
import { sampleRouteParams } from '../test/sampleRouteParams';

import { trackPlayingSongs } from './audio';
import { expect, dropResponses, holdRequest, test } from './fixtures';
import type { App } from './fixtures';
import { answerDuplicateDialog, clickTwice, closeAlert, scrollDown } from './page';

const CREATE = '/v1/journey/create_journey/post';
const SHARE = '/v1/share/timeline';
/** Photos with different proportions, so that the tests can tell them apart. */
const PHOTO = {
  a: 'service/media/news/studio.jpg',
  b: 'service/media/posters/malam-akustik-taman.jpg',
  c: 'service/media/banners/festival-suara-kota.jpg',
};
const TEXT = 'Foto dari panggung semalam';

const openFeed = async (app: App, page: Page, idUser = '812') => {
  await app.openAt(idUser, 'TimelineScreen');
  await expect(page.getByTestId(/^post-/).first()).toBeVisible();
};

const openCircle = async (app: App, page: Page, idUser?: string) => {
  await openFeed(app, page, idUser);
  await page.getByRole('tab', { name: 'CIRCLE' }).click();
  await expect(
    page
      .getByTestId(/^post-/)
      .filter({ visible: true })
      .first(),
  ).toBeVisible();
};

const addPhoto = async (page: Page, file: string) => {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Pilih foto' }).click();
  const photos = page.getByRole('button', { name: /^Hapus foto/ });
  const before = await photos.count();
  await (await chooser).setFiles(file);
  await expect(photos).toHaveCount(before + 1);
};

/** Writes a post that only followers can see ("Circle"), with two photos and two topics. Doesn't press "Publish" yet. */
const write = async (app: App, page: Page) => {
  await page.getByRole('button', { name: 'Buat postingan' }).click();
  for (const file of Object.values(PHOTO)) await addPhoto(page, file);
  await expect(page.getByRole('button', { name: 'Pilih foto' })).toBeDisabled();
  await page.getByRole('button', { name: 'Hapus foto 2' }).click();

  const next = page.getByRole('button', { name: 'Next' });
  await expect(next).toBeDisabled();
  await page.getByPlaceholder('Ada apa hari ini?').fill('x'.repeat(501));
  await expect(page.getByText('501/500')).toBeVisible();
  await expect(next).toBeDisabled();
  await page.getByPlaceholder('Ada apa hari ini?').fill(TEXT);

  await page.getByRole('button', { name: 'Community' }).click();
  await page.getByText('Dilihat & dibagikan hanya oleh teman').click();
  await expect(page.getByRole('button', { name: 'Circle', exact: true })).toBeVisible();
  await next.click();

  const topics = app.screen('FeedPostTopic');
  for (const name of ['Kolaborasi', 'Karya Baru']) {
    await topics.getByRole('button', { name, exact: true }).click();
    // A card for the chosen topic appears and moves the other topics down. Wait for this before choosing the next topic.
    await expect(topics.getByRole('button', { name: `Hapus ${name}` })).toBeInViewport({ ratio: 1 });
  }
  await expect(topics.getByRole('button', { name: 'Obrolan' })).toBeDisabled();
};

const publishButton = (page: Page) => page.getByRole('button', { name: 'Publish' });
const publishForCommunity = async (app: App, page: Page) => {
  await page.getByRole('button', { name: 'Buat postingan' }).click();
  await page.getByPlaceholder('Ada apa hari ini?').fill(TEXT);
  await page.getByRole('button', { name: 'Next' }).click();
  await app.screen('FeedPostTopic').getByRole('button', { name: 'Kolaborasi', exact: true }).click();
  await publishButton(page).click();
};

const uploadStatus = (page: Page) => page.getByRole('status').filter({ visible: true });
const findPost = (page: Page, text = TEXT) =>
  page
    .getByTestId(/^post-/)
    .filter({ hasText: text })
    .filter({ visible: true });

/** Returns the width of a sent photo divided by its height. */
const ratioOf = (page: Page, base64: string) =>
  page.evaluate(async (content) => {
    const picture = new Image();
    picture.src = `data:image/jpeg;base64,${content}`;
    await picture.decode();
    return picture.naturalWidth / picture.naturalHeight;
  }, base64);

test("a post for the circle is visible only to its author's followers", async ({ app, control, page }) => {
  const release = await holdRequest(page, /create_journey/);
  await openCircle(app, page);
  // Publishing must scroll the timeline back to the top, where the new post appears.
  await scrollDown(page);
  await write(app, page);
  await publishButton(page).click();
  await expect(app.screen('TimelineScreen')).toBeVisible();
  await expect(uploadStatus(page)).toHaveText('Publish post...');
  await expect(findPost(page)).toHaveCount(0);
  release();
  await expect(uploadStatus(page)).toContainText('Publish post berhasil');
  await expect(findPost(page)).toBeVisible();
  await expect(page.getByText('Suka Velumo?')).toBeVisible();

  const [request] = await control.requests(CREATE);
  expect(request?.body).toMatchObject({
    description: TEXT,
    id_user: '812',
    role: 'circle',
    id_topic: ['2', '8'],
    image_name: ['festival-suara-kota.jpg', 'studio.jpg'],
  });
  const ratios = await Promise.all((request?.body.image as string[]).map((image) => ratioOf(page, image)));
  expect(ratios.map((ratio) => ratio.toFixed(1))).toEqual(['1.8', '1.3']);

  for (const [idUser, count] of [
    ['12', 1],
    ['22', 0],
  ] as const) {
    await openCircle(app, page, idUser);
    await expect(findPost(page)).toHaveCount(count);
  }
});

test('a post for the community also appears in the tab CIRCLE, if its author has opened the form there', async ({
  app,
  page,
}) => {
  await openCircle(app, page);
  await scrollDown(page);
  await publishForCommunity(app, page);
  await expect(findPost(page)).toBeVisible();
});

test('the timeline loads its posts again after publishing, even if it shows another topic', async ({ app, control, page }) => {
  await openFeed(app, page);
  const release = await holdRequest(page, /create_journey/);
  await publishForCommunity(app, page);
  const countLoads = async () => (await control.requests('/v1/timeline/topic')).length;
  await expect(uploadStatus(page)).toHaveText('Publish post...');
  await expect.poll(countLoads).toBe(2);
  release();
  await expect.poll(countLoads).toBe(3);
});

const failures: [string, Partial<MockResponse>][] = [
  ['refused', { refuse: { code: 400, message: 'Coba nanti' } }],
  ['left without a response', { drop: true }],
];

for (const [name, failure] of failures) {
  test(`a post that was ${name} keeps its content and succeeds on the second try`, async ({ app, control, page }) => {
    await control.mock({ path: CREATE, times: 1, ...failure });
    await openCircle(app, page);
    await write(app, page);
    await page.clock.install();
    await publishButton(page).click();
    if (failure.refuse) await closeAlert(page, failure.refuse.message);
    await expect(uploadStatus(page)).toContainText('Publish post gagal. Ketuk untuk mencoba lagi');
    // A success message would disappear in this time, but the error message must stay.
    await page.clock.fastForward(10_000);
    await uploadStatus(page).getByRole('button').click();

    await expect(page.getByPlaceholder('Ada apa hari ini?')).toHaveValue(TEXT);
    await expect(page.getByRole('button', { name: 'Circle', exact: true })).toBeVisible();
    await expect(page.getByRole('button', { name: /^Hapus foto/ })).toHaveCount(2);
    await page.getByRole('button', { name: 'Next' }).click();
    await expect(page.getByText('2/2')).toBeVisible();
    await publishButton(page).click();
    await expect(uploadStatus(page)).toContainText('Publish post berhasil');

    const [first, second] = await control.requests(CREATE);
    expect(second?.body).toEqual(first?.body);
    await expect(findPost(page)).toHaveCount(1);
  });
}

test('a post whose response was lost is published only once', async ({ app, control, page }) => {
  await openCircle(app, page);
  await write(app, page);
  await dropResponses(page, /create_journey\/post/);
  await publishButton(page).click();
  await uploadStatus(page).getByText('Publish post gagal').click();
  await page.getByRole('button', { name: 'Next' }).click();
  await publishButton(page).click();
  await answerDuplicateDialog(page, TEXT, 'Tidak usah');
  await expect(uploadStatus(page)).toContainText('Publish post berhasil');
  await expect(findPost(page)).toHaveCount(1);
  expect(await control.requests(CREATE)).toHaveLength(1);
});

test('a failed post can still be retried after a later one has succeeded', async ({ app, control, page }) => {
  await control.mock({ path: CREATE, times: 1, drop: true });
  await openCircle(app, page);
  await write(app, page);
  await publishButton(page).click();
  await expect(uploadStatus(page)).toContainText('Publish post gagal');
  await app.goTo('ShareScreen', { id_artist: '813', id: '813', type: 'profile', title: 'Bagikan Profile' });
  await app.screen('ShareScreen').getByRole('button', { name: 'Share' }).click();
  await expect(uploadStatus(page)).toContainText('Berhasil membagikan');
  await uploadStatus(page).getByText('Publish post gagal').click();
  await expect(page.getByPlaceholder('Ada apa hari ini?')).toHaveValue(TEXT);
  await expect(page.getByRole('button', { name: /^Hapus foto/ })).toHaveCount(2);
});

test('a post with photos is published once, even if the service takes 40 seconds to respond', async ({ app, control, page }) => {
  await control.mock({ path: CREATE, delayMs: 2000 });
  await openCircle(app, page);
  await write(app, page);
  await page.clock.install();
  const isSent = page.evaluate(() =>
    new Promise((resolve) => {
      const { send } = XMLHttpRequest.prototype;
      XMLHttpRequest.prototype.send = function sendAndResolve(body) {
        if (String(body).includes('image_name')) this.upload.addEventListener('load', resolve);
        send.call(this, body);
      };
    }).then(() => undefined),
  );
  await publishButton(page).click();
  await isSent;
  await page.clock.fastForward(40_000);
  await expect(uploadStatus(page)).toContainText('Publish post berhasil');
  await expect(findPost(page)).toHaveCount(1);
});

test('a post can be shared with a comment, also after a failed first try', async ({ app, control, page }) => {
  await control.mock({ path: SHARE, times: 1, refuse: { code: 500, message: 'Coba nanti' } });
  await openFeed(app, page);
  // This post already shares another post. Its share button must share the other post, and not this one.
  await findPost(page, 'Setuju dengan ini!').getByRole('button', { name: 'Share' }).click();
  const share = app.screen('ShareScreen');
  const preview = share.getByRole('article');
  await expect(preview).toBeVisible();
  await expect(preview).not.toContainText('Setuju dengan ini!');
  await share.getByPlaceholder('Berikan komentar...').fill('Dengarkan ini');
  await share.getByRole('button', { name: 'Share' }).click();
  await closeAlert(page, 'Coba nanti');
  await expect(uploadStatus(page)).toContainText('Gagal membagikan. Ketuk untuk mencoba lagi');

  await uploadStatus(page).getByRole('button').click();
  await expect(share.getByPlaceholder('Berikan komentar...')).toHaveValue('Dengarkan ini');
  await share.getByRole('button', { name: 'Share' }).click();
  await expect(uploadStatus(page)).toContainText('Berhasil membagikan');
  await page.getByRole('tab', { name: 'CIRCLE' }).click();
  await expect(findPost(page, 'Dengarkan ini')).toBeVisible();

  const response = await fetch(`${control.url}/v1/timeline/topic?id_user=812&id_topic=10&role=community&start=0&limit=50`);
  const { result } = (await response.json()) as { result: { description: string; data_journey?: { id_journey: unknown } }[] };
  const sharing = result.find(({ description }) => description === 'Setuju dengan ini!');
  const requests = await control.requests(SHARE);
  expect(requests.map(({ body }) => body)).toEqual(
    Array(2).fill({
      id: String(sharing?.data_journey?.id_journey),
      related_to: 'id_journey',
      title: 'Bagikan post',
      id_user: '812',
      description: 'Dengarkan ini',
    }),
  );
});

test('a slowly sent post interrupts neither reading nor a song, and appears afterwards', async ({ app, page }) => {
  const playingSongs = await trackPlayingSongs(page);
  const feed = page.getByTestId('feed').filter({ visible: true });
  const share = async (description: string) => {
    await openFeed(app, page);
    await scrollDown(page);
    await app.goTo('ShareScreen', { id_artist: '813', id: '813', type: 'profile', title: 'Bagikan Profile' });
    await page.getByPlaceholder('Berikan komentar...').fill(description);
    const release = await holdRequest(page, /share\/timeline/);
    await page.getByRole('button', { name: 'Share' }).click();
    await expect(uploadStatus(page)).toContainText('Membagikan');
    await expect(findPost(page, description)).toHaveCount(0);
    return release;
  };
  const finishReading = await share('Kenalan dulu');
  await scrollDown(page);
  finishReading();
  await expect(uploadStatus(page)).toContainText('Berhasil membagikan');
  await page.waitForTimeout(500);
  expect(await feed.evaluate(({ scrollTop }) => scrollTop)).toBeGreaterThan(1000);
  await feed.evaluate((list) => (list.scrollTop = 0));
  await expect(findPost(page, 'Kenalan dulu')).toBeVisible();

  const finishListening = await share('Dengarkan dia');
  await page.getByRole('tab', { name: 'Profile' }).click();
  await app
    .screen('ProfileScreen')
    .getByRole('button', { name: /^Putar/ })
    .first()
    .click();
  await expect.poll(playingSongs).toHaveLength(1);
  finishListening();
  // A tap on the tab that is already open doesn't stop the song, either.
  await page.getByRole('tab', { name: 'OVERVIEW' }).click();
  await page.waitForTimeout(500);
  expect(await playingSongs()).toHaveLength(1);
  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect(findPost(page, 'Dengarkan dia')).toBeVisible();
});

test("shared content that was deleted is shown as unavailable and can't be shared again", async ({ app, page }) => {
  await openFeed(app, page);
  const read = async (text: string) => {
    const post = findPost(page, text);
    await expect(async () => {
      await page
        .getByTestId('feed')
        .filter({ visible: true })
        .evaluate((list) => list.scrollBy(0, 400));
      await expect(post).toBeAttached({ timeout: 60 });
    }).toPass({ intervals: [0] });
    return post;
  };
  const post = await read('Tadinya ada post bagus di bawah ini.');
  await expect(post.getByText('Halaman sudah tidak tersedia')).toBeVisible();
  await post.getByRole('button', { name: 'Share' }).click();
  await expect(app.screen('ShareScreen').getByText('Halaman sudah tidak tersedia')).toBeVisible();
  await expect(app.screen('ShareScreen').getByRole('button', { name: 'Share' })).toBeDisabled();
  await app.phone('back');
  await page.getByRole('button', { name: 'Batalkan' }).click();

  const listing = await read('Sayang sekali acaranya batal.');
  await expect(listing.getByText('Halaman sudah tidak tersedia')).toBeVisible();
});

test('the form for a post asks before it closes with unsent text, and guests are sent to the sign-in', async ({ app, page }) => {
  await openFeed(app, page);
  await page.getByRole('button', { name: 'Buat postingan' }).click();
  await page.getByPlaceholder('Ada apa hari ini?').fill(TEXT);
  await app.phone('back');
  await expect(page.getByText('Post yang sedang kamu buat belum selesai. Lanjutkan membuat post?')).toBeVisible();
  await page.getByRole('button', { name: 'Lanjutkan' }).click();
  await expect(page.getByPlaceholder('Ada apa hari ini?')).toHaveValue(TEXT);
  await app.phone('back');
  await page.getByRole('button', { name: 'Batalkan' }).click();
  await expect(app.screen('TimelineScreen')).toBeVisible();
  await expect(app.screen('FeedPostScreen')).toHaveCount(0);

  await page.evaluate(() => window.localStorage.clear());
  await app.open();
  await app.screen('ExploreScreen').waitFor();
  await page.evaluate(() => window.addEventListener('velumo:left', () => (document.title = 'left')));
  for (const name of ['Home', 'Feed']) {
    await page.getByRole('tab', { name }).click();
    for (const time of ['first', 'second']) {
      await page.getByRole('button', { name: 'Buat postingan' }).click();
      await expect(app.screen('LoginScreen')).toBeVisible();
      await app.phone('back');
      await expect(app.screen('LoginScreen'), `${time} time from ${name}`).toHaveCount(0);
      await expect(app.screen('FeedPostScreen')).toHaveCount(0);
      await expect(page.getByRole('tab', { name })).toHaveAttribute('aria-selected', 'true');
    }
  }
  expect(await page.title()).toBe('Velumo');
});

test('an unsent post is still there after a notification about an audition', async ({ app, page }) => {
  const forms = [
    ['FeedPostScreen', {}, 'Ada apa hari ini?'],
    ['ShareScreen', { id: '9001', type: 'timeline', title: 'Bagikan post' }, 'Berikan komentar...'],
  ] as const;
  for (const [screen, parameters, placeholder] of forms) {
    await app.openAt('812', screen, parameters);
    await page.getByPlaceholder(placeholder).fill('Latihan malam ini');
    await app.phone('push', { tapped: true, data: { url: 'ads/2401' } });
    await expect(app.screen('SubmissionPreview')).toContainText('Open Stage Festival');
    await app.phone('back');
    await expect(app.screen('SubmissionPreview')).toHaveCount(0);
    await expect(page.getByPlaceholder(placeholder)).toHaveValue('Latihan malam ini');
  }
});

test('the second click of a double click presses nothing on the screen that has just opened', async ({ app, page }) => {
  // Publishing opens the timeline. There, the button for messages is in the place where "Publish" was. This part comes first,
  // because `clickTwice` replaces the page's clock. With the replaced clock, animations are less smooth. So a click in `write`
  // could miss an option of a menu that is still moving.
  await openCircle(app, page);
  await write(app, page);
  await clickTwice(publishButton(page));
  await expect(app.screen('TimelineScreen')).toBeVisible();

  await app.openAt('812', 'FeedPostScreen', {});
  await clickTwice(page.getByText('Lainnya'));
  await expect(page.getByText('Add Collaboration Project')).toBeVisible();

  await app.openAt('812', 'VenueBookingScreen', sampleRouteParams.VenueBookingScreen);
  await clickTwice(page.getByRole('button', { name: /^End Time/ }));
  await expect(page.getByRole('alertdialog', { name: 'Pilih tanggal dan jam' })).toBeVisible();
});

test("deleted content can't be shared", async ({ app, page }) => {
  for (const [type, id] of [
    ['song', '5268'],
    ['explore', '2999'],
  ] as const) {
    await app.openAt('812', 'ShareScreen', { id, type, title: 'Bagikan' });
    await expect(page.getByText('Halaman sudah tidak tersedia')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Share' })).toBeDisabled();
  }
});
