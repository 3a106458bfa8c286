import type { Page } from '@playwright/test';

import { expect, test } from './fixtures';
import { pressWhenStable } from './page';

/** This post has 32 comments and no likes. */
const POST = '9001';
const NOT_FOUND = { code: 500, message: 'User not found' };

async function signInAsRaka(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Continue with Facebook' }).click();
  await page
    .frameLocator('iframe[title="Masuk dengan facebook"]')
    .getByRole('button', { name: /Raka Pratama/ })
    .click();
}

test("a post that a guest has open shows the member's own like after the sign-in", async ({ app, control, page }) => {
  const screen = app.screen('FeedDetailScreen');
  const like = screen.getByTestId(`post-${POST}`).getByRole('button', { name: /^Like/ });
  const likes = screen.getByText('1 orang menyukai');
  await app.openAt('812', 'FeedDetailScreen', { idTimeline: POST });
  await like.click();
  await expect.poll(async () => (await control.requests('/v1/timeline/send_like')).length).toBe(1);

  await app.openAt(null, 'FeedDetailScreen', { idTimeline: POST });
  await expect(likes).toBeVisible();
  await like.click();
  await signInAsRaka(page);
  await expect.poll(async () => (await control.requests('/v1/timeline/detail')).at(-1)?.query.id_user).toBe('812');
  await expect(app.screen('LoginScreen')).toHaveCount(0);
  await expect(likes).toBeVisible();
  await like.click();
  await expect(likes).toHaveCount(0);
  await expect.poll(async () => (await control.requests('/v1/timeline/send_like')).length).toBe(2);
});

test('a screen for members that a guest has opened is ready after the sign-in', async ({ app, page }) => {
  await app.openAt(null, 'ExploreScreen');
  await app.goTo('CollaborationForm', { id: '2201' });
  await signInAsRaka(page);
  await expect(page.getByLabel('Judul Kolaborasi')).toHaveValue(/^Cari vokalis/);
  await expect(app.screen('LoginScreen')).toHaveCount(0);
});

test('the response "User not found" signs members out only if it is about themselves', async ({ app, control, page }) => {
  await control.mock({ path: '/v1/timeline/detail', times: 2, refuse: NOT_FOUND });
  const responses: string[] = [];
  page.on('response', (response) => responses.push(response.url()));
  await app.openAt('812', 'FeedDetailScreen', { idTimeline: POST });
  await page.getByText('User not found').waitFor();
  // The app loads the member's record at its start, and again to check whether the member still exists.
  await expect.poll(() => responses.filter((url) => url.includes('/v1/users?')).length).toBeGreaterThan(1);
  await expect(app.screen('LoginScreen')).toHaveCount(0);

  await control.mock({ path: '/v1/users', times: 0, refuse: NOT_FOUND });
  await app.screen('FeedDetailScreen').getByRole('button', { name: 'Coba lagi' }).click();
  await expect(app.screen('LoginScreen')).toBeVisible();
  await expect(app.screen('FeedDetailScreen')).toHaveCount(0);
  // Leave out the cache of Explore: it contains public items by this member, which everybody sees.
  const own = await page.evaluate(() => Object.entries(window.localStorage).filter(([key]) => !key.endsWith('cache:explore')));
  expect(JSON.stringify(own)).not.toContain('812');

  const { errors } = await control.telemetry();
  expect(errors.filter(({ message }) => /timeline\/detail.*User not found/.test(message))).toHaveLength(1);
  expect(JSON.stringify(errors)).not.toContain(POST);
});

test("an error whose message isn't a text leaves the screen usable", async ({ app, control, page }) => {
  const body = { code: 422, message: { id_timeline: ['wajib'] } };
  await control.mock({ path: '/v1/timeline/create_comment', body });
  await control.mock({ path: '/v1/timeline/detail', body });
  await app.openAt('812', 'FeedDetailScreen', { idTimeline: POST });
  await app.screen('FeedDetailScreen').getByRole('button', { name: 'Coba lagi' }).click();
  await page.getByTestId('chat_input_text').fill('halo');
  await pressWhenStable(page.getByRole('button', { name: 'Post', exact: true }));
  await page.getByRole('alertdialog').getByText('OK').click();
  await expect(page.getByTestId('chat_input_text')).toHaveValue('halo');
});

test('a like uses the id with which the post was requested, even if the response has none', async ({ app, control }) => {
  const response = await fetch(`${control.url}/v1/timeline/detail?id_timeline=${POST}&id_user=812`).then((response) =>
    response.json(),
  );
  const { id_timeline: _id, ...result } = response.result;
  await control.mock({ path: '/v1/timeline/detail', times: 0, body: { ...response, result } });
  await app.openAt('812', 'FeedDetailScreen', { idTimeline: POST });
  await app
    .screen('FeedDetailScreen')
    .getByTestId(/^post-/)
    .getByRole('button', { name: /^Like/ })
    .click();
  await expect.poll(async () => (await control.requests('/v1/timeline/send_like'))[0]?.body.id_related_to).toBe(Number(POST));
});
