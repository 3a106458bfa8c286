import type { Page } from '@playwright/test';

import { expect, delayResponses, galleryTest, dropResponses, test } from './fixtures';
import type { App, Control } from './fixtures';
import { closeAlert, pressWhenStable, pullDown, answerDuplicateDialog } from './page';

/** It has 32 comments and no like yet. */
const POST = '9001';

async function openPost(app: App, idUser: string | null, idTimeline = POST): Promise<void> {
  await app.openAt(idUser, 'FeedDetailScreen', { idTimeline });
  await expect(app.screen('FeedDetailScreen').getByTestId(/^comment-/).first()).toBeVisible();
}

const sent = async (control: Control) =>
  (await control.requests('/v1/timeline/create_comment')).map(({ body }) => body);

const field = (page: Page) => page.getByTestId('chat_input_text').last();

const post = (page: Page) => pressWhenStable(page.getByRole('button', { name: 'Post', exact: true }).last());

async function mention(page: Page, typed: string, name: string): Promise<void> {
  await field(page).pressSequentially(typed);
  await pressWhenStable(page.getByRole('list', { name: 'Saran' }).getByRole('button', { name, exact: true }));
}

test('members are mentioned by the names that were chosen, each one separately', async ({ app, control, page }) => {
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

test('a comment that is sent as soon as a name was chosen stays in sight', async ({ app, page }) => {
  await page.clock.install();
  await openPost(app, '812');
  await page.clock.pauseAt(Date.now() + 10_000);
  await mention(page, '@Bu', 'Budi');
  await post(page);
  const own = page.getByTestId(/^comment-/).filter({ hasText: 'baru saja' });
  await expect(async () => {
    await page.clock.runFor(20);
    await expect(own).toBeInViewport({ timeout: 100 });
  }).toPass();
  // Half a second after the focus the field would come into sight.
  await page.clock.runFor(600);
  // Rows are drawn by the clock.
  await page.clock.resume();
  await page.waitForTimeout(500);
  await expect(own).toBeInViewport();
});

test('what is pressed right after the field doesn’t move away under the mouse', async ({ app, page }) => {
  await page.clock.install();
  await openPost(app, '812');
  await page.clock.pauseAt(Date.now() + 10_000);
  const first = page.getByTestId('comment-30001');
  await field(page).focus();
  await page.clock.runFor(450);
  await first.getByRole('button', { name: 'Like' }).first().hover();
  await page.mouse.down();
  await page.clock.runFor(100);
  await page.waitForTimeout(200);
  await page.mouse.up();
  await page.clock.resume();
  await expect(first.getByLabel('1 menyukai')).toBeVisible();
});

test('a name chosen in the middle of a text leaves the rest as it is', async ({ app, page }) => {
  await openPost(app, '812');
  await field(page).fill('halo apa kabar');
  for (let step = 0; step < ' apa kabar'.length; step += 1) await page.keyboard.press('ArrowLeft');
  await mention(page, ' @Bu', 'Budi');
  await page.keyboard.type('dan Ana, ');
  await expect(field(page)).toHaveValue('halo Budi dan Ana, apa kabar');
});

test('a name that is being corrected keeps its mention, and names are suggested where there is room', async ({ app, control, page }) => {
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

test('suggested names stay in sight while the field moves up', async ({ app, page }) => {
  await openPost(app, '812');
  await field(page).pressSequentially('@Bu');
  const names = page.getByRole('list', { name: 'Saran' });
  await expect(names).toBeInViewport({ ratio: 1 });
  await field(page).evaluate((input) => input.scrollIntoView({ block: 'start' }));
  await expect(names).toBeInViewport({ ratio: 1 });
});

test('a finger hits what stands under a comment', async ({ app, page }) => {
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

test('below 167 others the own comment is in sight, and there once', async ({ app, control, page }) => {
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

  // The way back up is as it was.
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, -20_000);
    await expect(page.getByText('Komentar (168)')).toBeInViewport({ timeout: 300 });
  }).toPass();
  await expect(page.getByTestId('comment-30001')).toBeInViewport();
});

test('a comment that the service refuses, or never answers, stays in its field', async ({ app, control, page }) => {
  await openPost(app, '812');
  await field(page).fill('Aku ikut!');
  await control.answer({ path: '/v1/timeline/create_comment', times: 1, refuse: { code: 403, message: 'Komentar ditutup' } });
  await post(page);
  await expect(page.getByText('Komentar ditutup')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(field(page)).toHaveValue('Aku ikut!');

  await control.answer({ path: '/v1/timeline/create_comment', times: 1, drop: true });
  await post(page);
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(field(page)).toHaveValue('Aku ikut!');

  await post(page);
  await expect(page.getByText('Komentar (33)')).toBeVisible();
  await expect(field(page)).toHaveValue('');
});

test('a comment whose answer was lost is there once, and nothing is asked before', async ({ app, control, page }) => {
  await openPost(app, '812');
  const THREAD = '/v1/timeline/detail_comment';
  const asked = async () => (await control.requests()).filter(({ path }) => path.startsWith('/v1/timeline/')).length;
  const before = await asked();
  for (let tap = 0; tap < 5; tap += 1) await field(page).click();
  await field(page).fill('Aku ikut!');
  expect(await asked()).toBe(before);
  await dropResponses(page, /create_comment/);
  // Nor can the thread tell at once.
  await control.answer({ path: THREAD, drop: true });
  await post(page);
  await closeAlert(page);
  await post(page);
  await answerDuplicateDialog(page, 'Aku ikut!', 'Tidak');
  await expect(field(page)).toHaveValue('');
  await expect(page.getByText('Komentar (33)')).toBeVisible();
  expect(await sent(control)).toHaveLength(1);
});

test('a comment that has arrived but can’t be loaded says so, and is loaded, not sent again', async ({ app, control, page }) => {
  const LIST = '/v1/timeline/detail_comment';
  await openPost(app, '812');
  await field(page).fill('Aku ikut!');
  await control.answer({ path: LIST, drop: true });
  await post(page);
  const again = page.getByRole('button', { name: /^Komentarmu sudah terkirim/ });
  await expect(again).toBeInViewport();
  await expect(field(page)).toHaveValue('');
  await again.click();
  await expect(page.getByTestId(/^comment-/).filter({ hasText: 'Aku ikut!' })).toBeVisible();
  await expect(again).toHaveCount(0);
  expect(await sent(control)).toHaveLength(1);
});

test('at the head of the page, where a mouse can pull it, comments can still be marked, also from a mention', async ({ app, page }) => {
  await page.setViewportSize({ width: 900, height: 900 });
  await openPost(app, '812');
  const { x = 0, y = 0 } = (await page.getByTestId(/^comment-/).getByRole('link', { name: 'Budi' }).first().boundingBox()) ?? {};
  await page.mouse.move(x + 10, y + 10);
  await page.mouse.down();
  await page.mouse.move(x + 20, y + 100, { steps: 5 });
  await page.mouse.up();
  expect(await page.evaluate(() => String(window.getSelection()))).toContain('Balas');
});

test('where nobody has written yet, a reload that fails takes one line', async ({ app, control, page }) => {
  const LIST = '/v1/timeline/detail_comment';
  await control.answer({ path: LIST, body: { code: 200, result: [] } });
  await app.openAt('812', 'FeedDetailScreen', { idTimeline: POST });
  await expect.poll(async () => (await control.requests(LIST)).length).toBe(1);
  await control.answer({ path: LIST, drop: true });
  await pullDown(page);
  const again = page.getByRole('button', { name: /^Gagal memuat/ });
  await expect(again).toBeVisible();
  await expect(page.getByText('Oops!')).toHaveCount(0);
  await again.click();
  await expect(page.getByTestId('comment-30001')).toBeVisible();
  await expect(again).toHaveCount(0);
});

test('a reply to a reply stands under the same comment, can be liked and deleted', async ({ app, control, page }) => {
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

  await control.answer({ path: '/v1/timeline/send_like', times: 1, refuse: { code: 500, message: 'Nanti lagi' } });
  await like.click();
  await expect(first.getByLabel('1 menyukai')).toHaveCount(0);
  await like.click();
  await expect(first.getByLabel('1 menyukai')).toBeVisible();

  const own = first.getByTestId(/^comment-/).filter({ hasText: 'Budi siap' });
  await own.getByRole('button', { name: 'Opsi lainnya' }).click();
  await page.getByRole('button', { name: 'Hapus' }).click();
  const yes = page.getByRole('button', { name: 'Yes' });
  await yes.waitFor();
  // iPhones would show no question beside the menu.
  expect(await page.getByRole('dialog').count()).toBe(1);
  await yes.click();
  await expect(first.getByText('1 balasan')).toBeVisible();
  await expect(page.getByText('Komentar (32)')).toBeVisible();
});

galleryTest('a project is discussed like a post, with addresses that open', async ({ app, control, page }) => {
  await app.openAs('812', '/?page=Collaborations');
  await page.getByRole('button', { name: 'Share', exact: true }).first().click();
  await expect(page.getByText(/^ShareScreen {"id":"\d+","type":"explore","title":"Bagikan Collaboration"}$/)).toBeVisible();

  await field(page).fill('Contohnya di majalahnada.example.com/studio atau tulis ke raka@velumo.example.com');
  await control.answer({ path: '/v2/ads/create_comment', times: 1, refuse: { code: 500, message: 'Komentar ditutup' } });
  await post(page);
  await page.getByRole('alertdialog').filter({ hasText: 'Komentar ditutup' }).getByText('OK').click();
  await post(page);
  await expect(page.getByText('Komentar (8)')).toBeVisible();
  const own = page.getByTestId(/^comment-/).filter({ hasText: 'Contohnya di' });
  await own.getByRole('link', { name: 'majalahnada.example.com/studio' }).click();
  await expect(page.getByText(/^BrowserScreenNoTab {"url":"http:\/\/majalahnada.example.com\/studio"/)).toBeVisible();
  await expect(own.getByRole('link', { name: 'raka@velumo.example.com' })).toBeVisible();

  await control.answer({ path: '/v2/ads/send_like', times: 1, delayMs: 300, refuse: { code: 500, message: 'Nanti lagi' } });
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

test('the next reply stays open when the one before has arrived', async ({ app, page }) => {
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

test('a message over a half-written reply has the clicks and keys to itself', async ({ app, control, page }) => {
  await page.setViewportSize({ width: 900, height: 640 });
  await openPost(app, '812');
  await page.getByTestId('comment-30001').getByRole('button', { name: 'Balas' }).first().click();
  await field(page).pressSequentially('siap');
  await control.answer({ path: '/v1/timeline/create_comment', refuse: { code: 500, message: 'Komentar ditutup' } });
  await post(page);
  const message = page.getByRole('alertdialog', { name: 'Oops!' });
  await expect(message).toBeVisible();
  // Beside the app's column, and on the dark part of it.
  for (const x of [40, 450]) await page.mouse.click(x, 60);
  for (const key of ['Escape', 'Tab', 'Enter']) await page.keyboard.press(key);
  await expect(message).toHaveCount(0);
  await expect(field(page)).toHaveValue(/siap$/);
});

test('of a comment that carries code only its words are shown', async ({ app, control, page }) => {
  const code = 'document.title="x"';
  await control.answer({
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

test('one blank follows a mention', async ({ app, control, page }) => {
  const comment = '<mention id=22>Ana</mention>halo <mention id=12>Budi </mention>  juga';
  await control.answer({ path: '/v1/timeline/detail_comment', body: { code: 200, result: [{ id_comment: 1, full_name: 'Ayu', comment }] } });
  await openPost(app, '812');
  expect(await page.getByTestId('comment-1').textContent()).toContain('Ana halo Budi juga');
});

test('guests who like, comment or reply are led to sign-in', async ({ app, page }) => {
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

test('whoever likes a post can be followed from its list of likes', async ({ app, control, page }) => {
  await openPost(app, '812', '9003');
  await control.answer({ path: '/v1/timeline/get_liked', refuse: { code: 500, message: 'Nanti lagi' } });
  await page.getByText(/^\d+ orang menyukai$/).click();
  const likes = app.screen('LikesScreen');
  await likes.getByRole('button', { name: 'Coba lagi' }).click();
  await likes.getByRole('button', { name: 'Follow', exact: true }).first().click();
  await expect.poll(async () => (await control.requests('/v1/connection/follow_action')).length).toBe(1);
});
