import { readFollowEntry } from '../core/api/records/followEntry';

import { expect, test } from './fixtures';
import { scrollOffset } from './page';

const FINDER = 'FindFriendScreen';

test("every person is listed once, and a follow also shows on the person's profile", async ({ app, control, page }) => {
  await app.openAt('812', FINDER, { initialTab: 1 });
  const finder = app.screen(FINDER);
  const rows = finder.getByRole('button', { name: /^Follow(ing)?$/ });
  // The second page must not load before the member scrolls. If the list loaded this page too early, it would do so within
  // 300 ms after rendering the last row of the first page.
  await expect(rows.nth(14)).toBeAttached();
  await page.waitForTimeout(300);
  const people = async () =>
    (await control.requests('/v2/artist/find_friend'))
      .filter(({ query }) => query.show === 'people')
      .map(({ query }) => [query.start, query.limit]);
  expect(await people()).toEqual([['0', '15']]);
  await finder.getByText('Bagas Adinata').hover();
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    expect((await people()).length).toBeGreaterThan(4);
  }).toPass();
  expect((await people()).slice(0, 4)).toEqual([
    ['0', '15'],
    ['15', '10'],
    ['25', '10'],
    ['35', '10'],
  ]);
  await expect(finder.getByText('Yudha Pratomo')).toHaveCount(1);
  await page.mouse.wheel(0, -20_000);
  // Wait until the list has scrolled back to its first person, Ana Sari. Until then, rows are still being added and
  // removed, which would change the number of "Following" buttons.
  await expect(finder.getByText('Ana Sari')).toBeInViewport();

  const follow = finder.getByRole('button', { name: 'Follow', exact: true }).first();
  await control.mock({ path: '/v1/connection/follow_action', refuse: { code: 500, message: 'Nanti' } });
  const before = await finder.getByRole('button', { name: 'Following' }).count();
  const refused = page.waitForResponse(/follow_action/);
  await follow.click();
  await refused;
  await expect(finder.getByRole('button', { name: 'Following' })).toHaveCount(before);
  await follow.click();
  await expect(finder.getByRole('button', { name: 'Following' })).toHaveCount(before + 1);
  await finder.getByText('Bagas Adinata').click();
  await expect(app.screen('ProfileScreen').getByText('Following', { exact: true }).first()).toBeVisible();
});

for (const { route, tab, path, minOffset } of [
  { route: FINDER, tab: 'PEOPLE', path: '/v2/artist/find_friend', minOffset: 2000 },
  { route: 'NewMusicListScreen', tab: undefined, path: '/v2/artist', minOffset: 2000 },
  { route: 'VelumeetScreen', tab: undefined, path: '/v1/ads', minOffset: 300 },
] as const) {
  test(`a member who comes back to ${route} is still at the same place in the list`, async ({ app, control, page }) => {
    await app.openAt('812', route);
    const screen = app.screen(route);
    if (tab) await screen.getByText(tab, { exact: true }).click();
    const requestCount = async () => (await control.requests(path)).length;
    await page.mouse.move(180, 400);
    await expect(async () => {
      await page.mouse.wheel(0, 1000);
      expect(await scrollOffset(screen)).toBeGreaterThan(minOffset);
    }).toPass({ timeout: 15_000 });
    // Wait until the next page has loaded and the list no longer scrolls.
    await page.waitForTimeout(1000);
    const before = await scrollOffset(screen);
    const count = await requestCount();
    await app.goTo('SettingScreen');
    await app.phone('back');
    await expect.poll(requestCount).toBeGreaterThan(count);
    // Wait until the response has been rendered.
    await page.waitForTimeout(500);
    expect(await scrollOffset(screen)).toBe(before);
  });
}

test('to start a chat with somebody, a member must follow them first', async ({ app, control }) => {
  await app.openAt('812', FINDER, { initialTab: 1, isMessage: true });
  const finder = app.screen(FINDER);
  await expect(finder.getByText('Find Contact')).toBeVisible();
  const write = finder.getByRole('button', { name: 'Send Messages' });
  const follow = finder.getByRole('button', { name: 'Follow', exact: true }).first();
  await expect(follow).toBeVisible();
  const before = await write.count();
  await follow.click();
  await expect(write).toHaveCount(before + 1);
  await write.last().click();
  await expect(app.screen('ChatRoomScreen')).toBeVisible();
  expect(await control.requests('/v1/connection/unfollow_action')).toEqual([]);
  // If the new chat has no messages, the back button leads to the list of people, and not to the chat list.
  await app.phone('back');
  await expect(finder.getByText('Find Contact')).toBeVisible();
});

test('a list of people that failed to load can be retried', async ({ app, control, page }) => {
  await control.mock({ path: '/v2/artist/find_friend', query: { show: 'artist' }, drop: true });
  await app.openAt('812', FINDER);
  await page.getByText('Coba lagi').click();
  await expect(app.screen(FINDER).getByText('Ayu Larasati')).toBeVisible();
});

test('people who are part of the link are shown before the others have loaded', async ({ app, control, page }) => {
  const others = { path: '/v2/search', query: { type: 'people', start: '1' } };
  await control.mock({ ...others, times: 0, drop: true });
  const ayu = readFollowEntry({ id_user: '813', full_name: 'Ayu Larasati' });
  await app.openAt('812', 'FriendSuggestionScreen', { peoples: [ayu] });
  const people = app.screen('FriendSuggestionScreen');
  const retryButton = people.getByRole('button', { name: /^Gagal memuat/ });
  await expect(retryButton).toBeVisible();
  await expect(people.getByText(ayu.full_name)).toBeVisible();
  await control.mock({ ...others, delayMs: 1 });
  await retryButton.click();
  await expect(page.getByText('Bagas Adinata')).toBeVisible();
  await expect(people.getByText(ayu.full_name)).toHaveCount(1);
});
