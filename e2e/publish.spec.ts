import type { Locator, Page } from '@playwright/test';

import type { MockResponse } from '../test/control';
import { sampleRouteParams } from '../test/sampleRouteParams';
import { expect, delayResponses, dropResponses, test } from './fixtures';
import type { App } from './fixtures';
import { answerDuplicateDialog } from './page';

const CREATE = '/v1/journey/create_journey/post';
const SHARE = '/v1/share/timeline';
/** Pictures that are told apart by their proportions. */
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
  await expect(page.getByTestId(/^post-/).filter({ visible: true }).first()).toBeVisible();
};

const addPhoto = async (page: Page, file: string) => {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Pilih foto' }).click();
  const photos = page.getByRole('button', { name: /^Hapus foto/ });
  const before = await photos.count();
  await (await chooser).setFiles(file);
  await expect(photos).toHaveCount(before + 1);
};

/** Writes a post for the circle with two photos and two topics, up to the last button. */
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
    // Its card moves the next ones down.
    await expect(topics.getByRole('button', { name: `Hapus ${name}` })).toBeInViewport({ ratio: 1 });
  }
  await expect(topics.getByRole('button', { name: 'Obrolan' })).toBeDisabled();
};

const publishButton = (page: Page) => page.getByRole('button', { name: 'Publish' });
const strip = (page: Page) => page.getByRole('status').filter({ visible: true });
const ownPost = (page: Page, text = TEXT) => page.getByTestId(/^post-/).filter({ hasText: text }).filter({ visible: true });

/** What a photo of the request shows: width to height. */
const ratioOf = (page: Page, base64: string) =>
  page.evaluate(async (content) => {
    const picture = new Image();
    picture.src = `data:image/jpeg;base64,${content}`;
    await picture.decode();
    return picture.naturalWidth / picture.naturalHeight;
  }, base64);

test('a post for the circle is seen by who follows its author, and by nobody else', async ({ app, control, page }) => {
  const release = await delayResponses(page, /create_journey/);
  await openCircle(app, page);
  await write(app, page);
  // The topics are still there after a look at the text.
  await app.phone('back');
  await page.getByRole('button', { name: 'Next' }).click();
  await expect(page.getByText('2/2')).toBeVisible();
  await publishButton(page).click();
  await expect(app.screen('TimelineScreen')).toBeVisible();
  await expect(strip(page)).toHaveText('Publish post...');
  await expect(ownPost(page)).toHaveCount(0);
  await release();
  await expect(strip(page)).toContainText('Publish post berhasil');
  await expect(ownPost(page)).toBeVisible();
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

  for (const [idUser, count] of [['12', 1], ['22', 0]] as const) {
    await openCircle(app, page, idUser);
    await expect(ownPost(page)).toHaveCount(count);
  }
});

const failures: [string, Partial<MockResponse>][] = [
  ['refused', { refuse: { code: 400, message: 'Coba nanti' } }],
  ['left without an answer', { drop: true }],
];

for (const [name, failure] of failures) {
  test(`a post that was ${name} comes back whole and goes through the second time`, async ({ app, control, page }) => {
    await page.clock.install();
    await control.answer({ path: CREATE, times: 1, ...failure });
    await openCircle(app, page);
    await write(app, page);
    await publishButton(page).click();
    await expect(strip(page)).toContainText('Publish post gagal. Ketuk untuk mencoba lagi');
    // Longer than good news would stay.
    await page.clock.fastForward(10_000);
    await strip(page).getByRole('button').click();

    await expect(page.getByPlaceholder('Ada apa hari ini?')).toHaveValue(TEXT);
    await expect(page.getByRole('button', { name: 'Circle', exact: true })).toBeVisible();
    await expect(page.getByRole('button', { name: /^Hapus foto/ })).toHaveCount(2);
    await page.getByRole('button', { name: 'Next' }).click();
    await expect(page.getByText('2/2')).toBeVisible();
    await publishButton(page).click();
    await expect(strip(page)).toContainText('Publish post berhasil');

    const [first, second] = await control.requests(CREATE);
    expect(second?.body).toEqual(first?.body);
    await expect(ownPost(page)).toHaveCount(1);
  });
}

test('a post whose answer was lost is published once', async ({ app, control, page }) => {
  const OWN = '/v1/users/timeline';
  await openCircle(app, page);
  await write(app, page);
  await control.answer({ path: OWN, drop: true });
  await dropResponses(page, /create_journey\/post/);
  await publishButton(page).click();
  await strip(page).getByText('Publish post gagal').click();
  await page.getByRole('button', { name: 'Next' }).click();
  await publishButton(page).click();
  await answerDuplicateDialog(page, TEXT, 'Tidak');
  await expect(strip(page)).toContainText('Publish post berhasil');
  await expect(ownPost(page)).toHaveCount(1);
  expect(await control.requests(CREATE)).toHaveLength(1);
});

test('a post that failed can still be tried again after a later one has gone through', async ({ app, control, page }) => {
  await control.answer({ path: CREATE, times: 1, drop: true });
  await openCircle(app, page);
  await write(app, page);
  await publishButton(page).click();
  await expect(strip(page)).toContainText('Publish post gagal');
  await app.goTo('ShareScreen', { id_artist: '813', id: '813', type: 'profile', title: 'Bagikan Profile' });
  await app.screen('ShareScreen').getByRole('button', { name: 'Share' }).click();
  await expect(strip(page)).toContainText('Berhasil membagikan');
  await strip(page).getByText('Publish post gagal').click();
  await expect(page.getByPlaceholder('Ada apa hari ini?')).toHaveValue(TEXT);
  await expect(page.getByRole('button', { name: /^Hapus foto/ })).toHaveCount(2);
});

test('a photo post that the service takes 40 seconds to answer is published, once', async ({ app, control, page }) => {
  await page.clock.install();
  await control.answer({ path: CREATE, delayMs: 2000 });
  await openCircle(app, page);
  await write(app, page);
  const isSent = page.evaluate(
    () =>
      new Promise((resolve) => {
        const { send } = XMLHttpRequest.prototype;
        XMLHttpRequest.prototype.send = function sendAndTell(body) {
          if (String(body).includes('image_name')) this.upload.addEventListener('load', resolve);
          send.call(this, body);
        };
      }).then(() => undefined),
  );
  await publishButton(page).click();
  await isSent;
  await page.clock.fastForward(40_000);
  await expect(strip(page)).toContainText('Publish post berhasil');
  await expect(ownPost(page)).toHaveCount(1);
});

test('a post is shared with a comment, also after a first try that failed', async ({ app, control, page }) => {
  await control.answer({ path: SHARE, times: 1, refuse: { code: 500, message: 'Coba nanti' } });
  await openFeed(app, page);
  // Shares another post, which is the one that is meant.
  await ownPost(page, 'Setuju dengan ini!').getByRole('button', { name: 'Share' }).click();
  const share = app.screen('ShareScreen');
  const preview = share.getByRole('article');
  await expect(preview).toBeVisible();
  await expect(preview).not.toContainText('Setuju dengan ini!');
  await share.getByPlaceholder('Berikan komentar...').fill('Dengarkan ini');
  await share.getByRole('button', { name: 'Share' }).click();
  await expect(strip(page)).toContainText('Gagal membagikan. Ketuk untuk mencoba lagi');

  await strip(page).getByRole('button').click();
  await expect(share.getByPlaceholder('Berikan komentar...')).toHaveValue('Dengarkan ini');
  await share.getByRole('button', { name: 'Share' }).click();
  await expect(strip(page)).toContainText('Berhasil membagikan');
  await page.getByRole('tab', { name: 'CIRCLE' }).click();
  await expect(ownPost(page, 'Dengarkan ini')).toBeVisible();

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

test('what was deleted since it was shared is named as gone, and is not shared again', async ({ app, page }) => {
  await openFeed(app, page);
  const read = async (text: string) => {
    const post = ownPost(page, text);
    await expect(async () => {
      await page.getByTestId('feed').filter({ visible: true }).evaluate((list) => list.scrollBy(0, 400));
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

test('a post is only dropped by choice, and guests are led to sign in', async ({ app, page }) => {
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

test('the second of two quick clicks presses nothing that the first one has brought', async ({ app, page }) => {
  const clickTwice = async (target: Locator) => {
    await target.click();
    await page.waitForTimeout(110);
    await page.mouse.down({ clickCount: 2 });
    await page.mouse.up({ clickCount: 2 });
    // Whatever it pressed would have opened or closed by then.
    await page.waitForTimeout(500);
  };
  await app.openAt('812', 'FeedPostScreen', {});
  await clickTwice(page.getByText('Lainnya'));
  await expect(page.getByText('Add Collaboration Project')).toBeVisible();

  await app.openAt('812', 'VenueBookingScreen', sampleRouteParams.VenueBookingScreen);
  await clickTwice(page.getByRole('button', { name: /^End Time/ }));
  await expect(page.getByRole('alertdialog', { name: 'Pilih tanggal dan jam' })).toBeVisible();
});

test('what is gone can not be shared', async ({ app, page }) => {
  for (const [type, id] of [['song', '5268'], ['explore', '2999']] as const) {
    await app.openAt('812', 'ShareScreen', { id, type, title: 'Bagikan' });
    await expect(page.getByText('Halaman sudah tidak tersedia')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Share' })).toBeDisabled();
  }
});
