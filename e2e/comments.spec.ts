import type { Page } from '@playwright/test';

import { expect, delayResponses, galleryTest, dropResponses, test } from './fixtures';
import type { App, Control } from './fixtures';
import { answerDuplicateDialog, closeAlert, pressWhenStable, pullDown, waitUntilStable } from './page';

/** This post has 32 comments and no likes. */
const POST = '9001';

async function openPost(app: App, idUser: string | null, idTimeline = POST): Promise<void> {
  await app.openAt(idUser, 'FeedDetailScreen', { idTimeline });
  await expect(
    app
      .screen('FeedDetailScreen')
      .getByTestId(/^comment-/)
      .first(),
  ).toBeVisible();
}

const sent = async (control: Control) => (await control.requests('/v1/timeline/create_comment')).map(({ body }) => body);

const field = (page: Page) => page.getByTestId('chat_input_text').last();

const post = (page: Page) => pressWhenStable(page.getByRole('button', { name: 'Post', exact: true }).last());

async function mention(page: Page, typed: string, name: string): Promise<void> {
  await field(page).pressSequentially(typed);
  await pressWhenStable(page.getByRole('list', { name: 'Saran' }).getByRole('button', { name, exact: true }));
}

test('a comment that was not sent stays in its field if a notification opens the same post, and then an audition', async ({
  app,
  page,
}) => {
  const tapNotification = () => app.phone('push', { tapped: true, data: { url: `timeline/${POST}` } });
  const fields = page.getByRole('textbox', { name: 'Tulis komentar', includeHidden: true });
  await app.openAs('812');
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await tapNotification();
  await field(page).fill('Sebuah komentar yang panjang');
  await tapNotification();
  await expect(fields).toHaveCount(2);
  await app.goTo('AdsDetailScreenNoTab', { id_ads: '2401' });
  await expect(app.screen('SubmissionPreview')).toBeVisible();
  await expect(fields.first()).toHaveValue('Sebuah komentar yang panjang');
});

test('every name that is chosen from the suggestions becomes a mention of that member', async ({ app, control, page }) => {
  await openPost(app, '812');
  await mention(page, '@Bu', 'Budi');
  await page.keyboard.type('halo');
  await expect(field(page)).toHaveValue('Budi halo');
  await post(page);
  await expect(page.getByText('Komentar (33)')).toBeVisible();
  await expect(field(page)).toHaveValue('');
  const own = page.getByTestId(/^comment-/).filter({ hasText: 'Budi halo' });
  await expect(own).toBeInViewport();
  await expect(own).toContainText('· baru saja');

  await mention(page, '@Ana', 'Ana');
  await mention(page, 'dan @An', 'Ana Sari');
  await mention(page, '@Bu', 'Budi');
  await mention(page, '@Bu', 'Budi');
  await page.keyboard.type('1 < 2');
  await post(page);
  await expect(page.getByText('Komentar (34)')).toBeVisible();
  expect(await sent(control)).toEqual([
    { related_to: 'id_timeline', id_related_to: POST, id_user: '812', comment: '<mention id=12>Budi</mention> halo' },
    {
      related_to: 'id_timeline',
      id_related_to: POST,
      id_user: '812',
      comment:
        '<mention id=22>Ana</mention> dan <mention id=21>Ana Sari</mention> <mention id=12>Budi</mention> ' +
        '<mention id=12>Budi</mention> 1 &lt; 2',
    },
  ]);
  await expect(page.getByText('Budi Budi 1 < 2')).toBeVisible();
  await pressWhenStable(own.getByRole('link', { name: 'Budi' }));
  await expect(app.screen('ProfileScreenNoTab')).toBeVisible();
});

test('a comment that is sent right after choosing a name stays in view', async ({ app, page }) => {
  await openPost(app, '812');
  await mention(page, '@Bu', 'Budi');
  await post(page);
  const own = page.getByTestId(/^comment-/).filter({ hasText: 'baru saja' });
  await expect(own).toBeInViewport();
  // When the field gets the focus, the page scrolls to it. That must not hide the new comment.
  await page.waitForTimeout(1000);
  await expect(own).toBeInViewport();
});

test('a name chosen in the middle of a text leaves the rest unchanged', async ({ app, page }) => {
  await openPost(app, '812');
  await field(page).fill('halo apa kabar');
  for (let step = 0; step < ' apa kabar'.length; step += 1) await page.keyboard.press('ArrowLeft');
  await mention(page, ' @Bu', 'Budi');
  await page.keyboard.type('dan Ana, ');
  await expect(field(page)).toHaveValue('halo Budi dan Ana, apa kabar');
});

test('a corrected name remains a mention', async ({ app, control, page }) => {
  await openPost(app, '812');
  await field(page).evaluate((input) => input.scrollIntoView({ block: 'start' }));
  await field(page).pressSequentially('@Bu');
  const names = page.getByRole('list', { name: 'Saran' });
  await expect(names).toBeInViewport({ ratio: 1 });
  await pressWhenStable(names.getByRole('button', { name: 'Budi', exact: true }));
  for (const key of ['ArrowLeft', 'Backspace', 'i']) await page.keyboard.press(key);
  await expect(field(page)).toHaveValue('Budi ');
  await post(page);
  await expect.poll(async () => (await sent(control))[0]?.comment).toBe('<mention id=12>Budi</mention>');
});

test('the suggested names are in view even if they arrive after the field has scrolled up', async ({ app, page }) => {
  const release = await delayResponses(page, /\/v1\/users\/suggestion/);
  await openPost(app, '812');
  await field(page).pressSequentially('@Bu');
  // When the field gets the focus, the page scrolls to it.
  await waitUntilStable(field(page));
  await release();
  await expect(page.getByRole('list', { name: 'Saran' })).toBeInViewport({ ratio: 1 });
});

test('the buttons below a comment are high enough for a finger', async ({ app, page }) => {
  await openPost(app, '812');
  const comment = page.getByTestId('comment-30001');
  await comment.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  for (const name of ['Like', 'Balas']) {
    const heights = await comment.getByRole('button', { name, exact: true }).evaluateAll((buttons) =>
      buttons.map((button) => {
        const { left, top, width, height } = button.getBoundingClientRect();
        const middle = top + height / 2;
        const hits = Array.from({ length: 80 }, (_, step) => middle - 40 + step).filter((y) =>
          button.contains(document.elementFromPoint(left + width / 2, y)),
        );
        return hits.length;
      }),
    );
    expect(Math.min(...heights)).toBeGreaterThanOrEqual(43);
  }
});

test('a new comment below 167 others scrolls into view and appears only once', async ({ app, control, page }) => {
  const write = (comment: string) =>
    fetch(`${control.url}/v1/timeline/create_comment`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ related_to: 'id_timeline', id_related_to: POST, id_user: '813', comment }),
    });
  for (let number = 33; number <= 167; number += 1) await write(`Komentar ${number}`);
  await openPost(app, '812');
  await field(page).fill('Yang terakhir dariku');
  await post(page);
  const own = page.getByTestId(/^comment-/).filter({ hasText: 'Yang terakhir dariku' });
  await expect(own).toBeInViewport();
  await expect(page.getByText('Komentar 167')).toBeInViewport();
  await expect(own).toHaveCount(1);

  // Scrolling back to the top still works.
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, -20_000);
    await expect(page.getByText('Komentar (168)')).toBeInViewport({ timeout: 300 });
  }).toPass();
  await expect(page.getByTestId('comment-30001')).toBeInViewport();
});

test("a comment stays in its field if the service refuses it or doesn't respond", async ({ app, control, page }) => {
  await openPost(app, '812');
  await field(page).fill('Aku ikut!');
  await control.mock({ path: '/v1/timeline/create_comment', times: 1, refuse: { code: 403, message: 'Komentar ditutup' } });
  await post(page);
  await expect(page.getByText('Komentar ditutup')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(field(page)).toHaveValue('Aku ikut!');

  await control.mock({ path: '/v1/timeline/create_comment', times: 1, drop: true });
  await post(page);
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(field(page)).toHaveValue('Aku ikut!');

  await post(page);
  await expect(page.getByText('Komentar (33)')).toBeVisible();
  await expect(field(page)).toHaveValue('');
});

test('a comment whose response was lost is created only once, and typing sends no requests', async ({ app, control, page }) => {
  await openPost(app, '812');
  const requestCount = async () => (await control.requests()).filter(({ path }) => path.startsWith('/v1/timeline/')).length;
  const before = await requestCount();
  for (let tap = 0; tap < 5; tap += 1) await field(page).click();
  await field(page).fill('Aku ikut!');
  expect(await requestCount()).toBe(before);
  await dropResponses(page, /create_comment/);
  await post(page);
  await closeAlert(page);
  await post(page);
  await answerDuplicateDialog(page, 'Aku ikut!', 'Tidak usah');
  await expect(field(page)).toHaveValue('');
  await expect(page.getByText('Komentar (33)')).toBeVisible();
  expect(await sent(control)).toHaveLength(1);
});

test("a retry after a comment was sent loads the list, and doesn't send the comment again", async ({ app, control, page }) => {
  const LIST = '/v1/timeline/detail_comment';
  await openPost(app, '812');
  await field(page).fill('Aku ikut!');
  await control.mock({ path: LIST, drop: true });
  await post(page);
  const retryButton = page.getByRole('button', { name: /^Gagal memuat/ });
  await expect(retryButton).toBeInViewport();
  await expect(field(page)).toHaveValue('');
  await retryButton.click();
  await expect(retryButton).toHaveCount(0);
  expect(await sent(control)).toHaveLength(1);
});

test('dragging the mouse from a mention selects text instead of pulling the page down', async ({ app, page }) => {
  await page.setViewportSize({ width: 900, height: 900 });
  await openPost(app, '812');
  const { x = 0, y = 0 } =
    (await page
      .getByTestId(/^comment-/)
      .getByRole('link', { name: 'Budi' })
      .first()
      .boundingBox()) ?? {};
  await page.mouse.move(x + 10, y + 10);
  await page.mouse.down();
  await page.mouse.move(x + 20, y + 100, { steps: 5 });
  await page.mouse.up();
  expect(await page.evaluate(() => String(window.getSelection()))).toContain('Balas');
});

test('a failed reload of an empty comment list shows only a one-line notice', async ({ app, control, page }) => {
  const LIST = '/v1/timeline/detail_comment';
  await control.mock({ path: LIST, body: { code: 200, result: [] } });
  await app.openAt('812', 'FeedDetailScreen', { idTimeline: POST });
  await expect.poll(async () => (await control.requests(LIST)).length).toBe(1);
  await control.mock({ path: LIST, drop: true });
  await pullDown(page);
  const retryButton = page.getByRole('button', { name: /^Gagal memuat/ });
  await expect(retryButton).toBeVisible();
  await expect(page.getByText('Oops!')).toHaveCount(0);
  await retryButton.click();
  await expect(page.getByTestId('comment-30001')).toBeVisible();
  await expect(retryButton).toHaveCount(0);
});

test('a reply to a reply belongs to the same comment, and can be deleted', async ({ app, control, page }) => {
  await openPost(app, '812');
  const first = page.getByTestId('comment-30001');
  const like = first.getByRole('button', { name: 'Like' }).first();
  await first.getByTestId('comment-30002').getByRole('button', { name: 'Balas' }).click();
  await expect(page.getByText('Membalas Budi')).toBeVisible();
  await field(page).pressSequentially('siap');
  await post(page);
  await expect(first.getByText('2 balasan')).toBeVisible();
  expect(await sent(control)).toEqual([
    { related_to: 'id_comment', id_related_to: '30001', id_user: '812', comment: '<mention id=12>Budi</mention> siap' },
  ]);

  await control.mock({ path: '/v1/timeline/send_like', times: 1, refuse: { code: 500, message: 'Nanti lagi' } });
  await like.click();
  await expect(first.getByLabel('1 menyukai')).toHaveCount(0);
  await like.click();
  await expect(first.getByLabel('1 menyukai')).toBeVisible();

  const own = first.getByTestId(/^comment-/).filter({ hasText: 'Budi siap' });
  await own.getByRole('button', { name: 'Opsi lainnya' }).click();
  await page.getByRole('button', { name: 'Hapus' }).click();
  const yes = page.getByRole('button', { name: 'Yes' });
  await yes.waitFor();
  // The only open dialog must be the confirmation. If the menu were still open, iPhones couldn't show the confirmation.
  expect(await page.getByRole('dialog').count()).toBe(1);
  await yes.click();
  await expect(first.getByText('1 balasan')).toBeVisible();
  await expect(page.getByText('Komentar (32)')).toBeVisible();
});

galleryTest('comments on a project work like those on a post, and their links open', async ({ app, control, page }) => {
  await app.openAs('812', '/?page=Collaborations');
  await page.getByRole('button', { name: 'Share', exact: true }).first().click();
  await expect(page.getByText(/^ShareScreen {"id":"\d+","type":"explore","title":"Bagikan Collaboration"}$/)).toBeVisible();

  await field(page).fill('Contohnya di majalahnada.example.com/studio atau tulis ke raka@velumo.example.com');
  await control.mock({ path: '/v2/ads/create_comment', times: 1, refuse: { code: 500, message: 'Komentar ditutup' } });
  await post(page);
  await page.getByRole('alertdialog').filter({ hasText: 'Komentar ditutup' }).getByText('OK').click();
  await post(page);
  await expect(page.getByText('Komentar (8)')).toBeVisible();
  const own = page.getByTestId(/^comment-/).filter({ hasText: 'Contohnya di' });
  await own.getByRole('link', { name: 'majalahnada.example.com/studio' }).click();
  await expect(page.getByText(/^BrowserScreenNoTab {"url":"http:\/\/majalahnada.example.com\/studio"/)).toBeVisible();
  await expect(own.getByRole('link', { name: 'raka@velumo.example.com' })).toBeVisible();

  await control.mock({ path: '/v2/ads/send_like', times: 1, delayMs: 300, refuse: { code: 500, message: 'Nanti lagi' } });
  await own.getByRole('button', { name: 'Like' }).click();
  await expect(own.getByLabel('1 menyukai')).toBeVisible();
  await expect(own.getByLabel('1 menyukai')).toHaveCount(0);
  await own.getByRole('button', { name: 'Like' }).click();
  await expect(own.getByLabel('1 menyukai')).toBeVisible();

  await own.getByRole('button', { name: 'Balas' }).click();
  await field(page).pressSequentially('siap');
  await post(page);
  await expect(own.getByText('1 balasan')).toBeVisible();
  const [, first, reply] = (await control.requests('/v2/ads/create_comment')).map(({ body }) => body);
  expect(first).toMatchObject({ related_to: 'id_ads', id_user: '812' });
  const id = (await own.getAttribute('data-testid'))?.replace('comment-', '');
  expect(reply).toMatchObject({ related_to: 'id_comment', id_related_to: id });

  await own.getByRole('button', { name: 'Opsi lainnya' }).first().click();
  await page.getByRole('button', { name: 'Hapus' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page.getByText('Komentar (7)')).toBeVisible();
});

test('a second reply stays open when the first one has been sent', async ({ app, page }) => {
  await openPost(app, '812');
  const first = page.getByTestId('comment-30001');
  await first.getByRole('button', { name: 'Balas' }).first().click();
  await field(page).pressSequentially('siap');
  const release = await delayResponses(page, /create_comment/);
  await post(page);
  await app.phone('back');
  await expect(page.getByText(/^Membalas/)).toHaveCount(0);

  await first.getByTestId('comment-30002').getByRole('button', { name: 'Balas' }).click();
  await field(page).pressSequentially('kapan?');
  await release();
  await expect(first.getByText('2 balasan')).toBeVisible();
  await expect(field(page)).toHaveValue('Budi kapan?');
});

test('an unfinished reply is still there after a visit to another screen', async ({ app, page }) => {
  await openPost(app, '812');
  await page.getByTestId('comment-30001').getByRole('button', { name: 'Balas' }).first().click();
  await field(page).pressSequentially('siap');
  const text = await field(page).inputValue();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^Foto profil/ })
    .click();
  await expect(app.screen('ProfileScreenNoTab')).toBeVisible();
  await app.phone('back');
  await expect(page.getByRole('dialog')).toBeVisible();
  await expect(field(page)).toHaveValue(text);
});

test('a comment on a post also appears on the screen below that shows the same post', async ({ app, page }) => {
  const posts = app.screen('FeedDetailScreen');
  const openFromProfile = async () => {
    await page.getByRole('tab', { name: 'POSTINGAN' }).last().click();
    await page.getByText('Catatan ke-40.').last().click();
  };
  await app.openAt('812', 'ProfileScreenNoTab', { idUser: '12001' });
  await openFromProfile();
  await posts
    .getByTestId(/^post-/)
    .getByRole('button')
    .first()
    .click();
  await expect(app.screen('ProfileScreenNoTab')).toHaveCount(2);
  await openFromProfile();
  await expect(posts).toHaveCount(2);
  await field(page).fill('Aku ikut!');
  await post(page);
  await expect(posts.last().getByText('Aku ikut!')).toBeVisible();

  await app.phone('back');
  await app.phone('back');
  await expect(posts).toHaveCount(1);
  await expect(posts.getByText('Aku ikut!')).toBeVisible();
  await expect(posts.getByText('Komentar (1)')).toBeVisible();
});

test('all comments stay if the post fails to load, but are hidden if the service refuses to show the post', async ({
  app,
  control,
  page,
}) => {
  await control.mock({ path: '/v1/timeline/detail', status: 503, delayMs: 1000 });
  await openPost(app, '812');
  await field(page).fill('Aku ikut!');
  const retry = page.getByRole('button', { name: 'Coba lagi' });
  await expect(retry).toBeVisible();
  await expect(page.getByTestId('comment-30001')).toBeVisible();
  await pressWhenStable(retry);
  await expect(page.getByText('Komentar (32)')).toBeVisible();
  await expect(field(page)).toHaveValue('Aku ikut!');

  await control.mock({ path: '/v1/timeline/detail', refuse: { code: 404, message: 'Postingan ini sudah tidak ada.' } });
  await app.openAt('812', 'FeedDetailScreen', { idTimeline: POST });
  await expect(page.getByText('Postingan ini sudah tidak ada.')).toBeVisible();
  await expect(page.getByTestId('comment-30001')).toHaveCount(0);
  await expect(field(page)).toHaveCount(0);
});

test("clicks and keys don't reach an unfinished reply while an error message is open", async ({ app, control, page }) => {
  await page.setViewportSize({ width: 900, height: 640 });
  await openPost(app, '812');
  await page.getByTestId('comment-30001').getByRole('button', { name: 'Balas' }).first().click();
  await field(page).pressSequentially('siap');
  await control.mock({ path: '/v1/timeline/create_comment', refuse: { code: 500, message: 'Komentar ditutup' } });
  await post(page);
  const message = page.getByRole('alertdialog', { name: 'Komentar ditutup' });
  await expect(message).toBeVisible();
  // These clicks and keys must not change or close the reply. The first click is in the empty part of the window, beside the
  // app's column. The second one is on the darkened app behind the error message.
  for (const x of [40, 450]) await page.mouse.click(x, 60);
  for (const key of ['Escape', 'Tab', 'Enter']) await page.keyboard.press(key);
  await expect(message).toHaveCount(0);
  await expect(field(page)).toHaveValue(/siap$/);
});

test('a comment that contains scripts shows only its text', async ({ app, control, page }) => {
  const code = 'document.title="x"';
  await control.mock({
    path: '/v1/timeline/detail_comment',
    body: {
      code: 200,
      result: [
        {
          id_comment: 1,
          id_user: 12,
          full_name: 'Budi',
          created_at: '2026-01-01 10:00:00',
          comment: `Satu<script>${code}</script> dua<img src=x onerror='${code}'> <a href='javascript:${code}'>tiga</a>`,
        },
      ],
    },
  });
  await openPost(app, '812');
  await page.getByText('Satu dua tiga').click();
  await expect(app.screen('FeedDetailScreen')).toBeVisible();
  expect(await page.title()).not.toBe('x');
});

test('exactly one space follows a mention', async ({ app, control, page }) => {
  const comment = '<mention id=22>Ana</mention>halo <mention id=12>Budi </mention>  juga';
  await control.mock({
    path: '/v1/timeline/detail_comment',
    body: { code: 200, result: [{ id_comment: 1, full_name: 'Ayu', comment }] },
  });
  await openPost(app, '812');
  expect(await page.getByTestId('comment-1').textContent()).toContain('Ana halo Budi juga');
});

test('guests who like, comment or reply are sent to the sign-in', async ({ app, page }) => {
  await openPost(app, null);
  const comment = page.getByTestId(/^comment-/).first();
  for (const control of [
    page.getByRole('button', { name: 'Tulis komentar' }),
    comment.getByRole('button', { name: 'Like' }).first(),
    comment.getByRole('button', { name: 'Balas' }).first(),
  ]) {
    await control.click();
    await expect(app.screen('LoginScreen')).toBeVisible();
    await app.phone('back');
    await expect(app.screen('FeedDetailScreen')).toBeVisible();
  }
});

test('members who like a post can be followed from the list of likes', async ({ app, control, page }) => {
  await openPost(app, '812', '9003');
  await control.mock({ path: '/v1/timeline/get_liked', refuse: { code: 500, message: 'Nanti lagi' } });
  await page.getByText(/^\d+ orang menyukai$/).click();
  const likes = app.screen('LikesScreen');
  await likes.getByRole('button', { name: 'Coba lagi' }).click();
  await likes.getByRole('button', { name: 'Follow', exact: true }).first().click();
  await expect.poll(async () => (await control.requests('/v1/connection/follow_action')).length).toBe(1);
});
