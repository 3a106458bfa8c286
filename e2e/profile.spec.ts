import { trackPlayingSongs } from './audio';
import { expect, delayResponses, test } from './fixtures';
import type { App } from './fixtures';
import { requestBodies, button, chooseFile, closeAlert, pullDown } from './page';

const FOLLOW = '/v1/connection/follow_action';
const FULL_PROFILE = { idUser: '12001' };

const profile = (app: App) => app.screen('ProfileScreenNoTab');

test('a full profile shows its works to others, and also the edit buttons to its owner', async ({ app, control, page }) => {
  await app.openAt('812', 'ProfileScreenNoTab', FULL_PROFILE);
  await expect(page.getByRole('heading', { name: 'Kirana Wibisono' }).first()).toBeVisible();
  for (const count of ['40 Followers', '2 Following', '6774 Listeners']) await expect(page.getByText(count)).toBeVisible();
  const songs = page.getByRole('button', { name: /^Putar / });
  await expect(songs).toHaveCount(3);
  await page.getByText('Tampilkan semua').click();
  await expect(songs).toHaveCount(12);
  await expect(page.getByText('Tampilkan semua')).toHaveCount(0);
  await expect(button(page, '+ 5 Lainnya')).toBeVisible();
  for (const own of ['Edit Profile', 'Tambahkan Lagu +', 'Hapus']) await expect(page.getByText(own)).toHaveCount(0);

  await button(page, 'Contact').click();
  await expect(page.getByText(/^(https:|kirana)/)).toHaveText([
    /instagram/,
    /youtube/,
    /majalahnada/,
    'kirana.wibisono@velumo.test',
  ]);
  await page.getByText('Tutup').click();

  // If the request for a paying member's package is refused, the member still isn't offered a membership.
  await control.mock({ path: '/v1/users/premium_user_info', refuse: { code: 500, message: 'Nanti lagi' }, times: 0 });
  await app.openAt('12001', 'ProfileScreenNoTab', {});
  await expect(page.getByRole('heading', { name: 'Your Profile' })).toBeVisible();
  for (const own of [
    'Edit Profile',
    'Ganti sampul',
    'Tambahkan Lagu +',
    'Tambahkan Video +',
    'Tambahkan Experience +',
    'Tambahkan Foto +',
  ]) {
    await expect(button(page, own)).toBeVisible();
  }
  await expect(button(page, 'Premium')).toHaveCount(0);
});

test('a follow shows on the profile, posts and lists, and is undone if the service refuses', async ({ app, control, page }) => {
  await app.openAt('812', 'ProfileScreenNoTab', FULL_PROFILE);
  await control.mock({ path: FOLLOW, refuse: { code: 500, message: 'Nanti lagi' } });
  await button(page, 'Follow').click();
  await expect.poll(async () => (await control.requests(FOLLOW)).length).toBe(1);
  await expect(button(page, 'Follow')).toBeEnabled();
  await expect(page.getByText('40 Followers')).toBeVisible();

  const release = await delayResponses(page, /follow_action/);
  await button(page, 'Follow').click();
  await expect(button(page, 'Following')).toBeDisabled();
  await release();
  await expect(page.getByText('41 Followers')).toBeVisible();
  await expect(button(page, 'Following')).toBeEnabled();
  expect(await requestBodies(control, FOLLOW)).toEqual([
    { id_user: '12001', followed_by: '812' },
    { id_user: '12001', followed_by: '812' },
  ]);

  await page.getByText('41 Followers').click();
  const lists = app.screen('ProfileFollowScreen');
  await expect(lists.getByRole('tab', { name: '41 FOLLOWERS' })).toBeVisible();
  await expect(lists.getByText('Raka Pratama')).toBeVisible();
  await app.phone('back');
  await page.getByRole('tab', { name: 'POSTINGAN' }).click();
  await page.getByText('Catatan ke-40.').click();
  await expect(app.screen('FeedDetailScreen').getByRole('button', { name: 'Following' })).toBeVisible();
});

test('the free trial can be retried after a refusal, and makes the member an artist at once', async ({ app, control, page }) => {
  const { id_user } = await control.member('trial, unfinished profile');
  await app.openAt(id_user, 'ProfileScreenNoTab', {});
  await expect(page.getByText('Lengkapi profilemu 2 / 5')).toBeVisible();
  await page.getByText('Upgrade Sekarang').click();
  await control.mock({ path: '/v2/profile/set_trial', refuse: { code: 500, message: 'Belum bisa' } });
  await page.getByText('Coba Sekarang').click();
  await closeAlert(page, 'Belum bisa');
  const loads = async () => (await control.requests('/v2/profile')).length;
  const before = await loads();
  await page.getByText('Coba Sekarang').click();
  await expect(page.getByText('0 Listeners')).toBeVisible();
  await expect(page.getByText('Upgrade Sekarang')).toHaveCount(0);
  expect(await loads()).toBe(before + 1);

  await app.goTo('ProfileScreenNoTab', { idUser: '813' });
  await profile(app).last().getByRole('button', { name: 'Opsi lainnya' }).click();
  await expect(page.getByText('Premium User')).toBeVisible();
});

test("a free trial that is accepted after signing out doesn't sign the member in again", async ({ app, control, page }) => {
  const { id_user } = await control.member('trial, unfinished profile');
  await app.openAt(id_user, 'ProfileScreenNoTab', {});
  await page.getByText('Upgrade Sekarang').click();
  const release = await delayResponses(page, /set_trial/);
  await page.getByText('Coba Sekarang').click();
  await app.phone('back');
  await app.goTo('SettingScreen');
  await button(page, 'Log out').click();
  await expect(app.screen('SettingScreen')).toHaveCount(0);
  await release();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(app.screen('LoginScreen')).toBeVisible();
});

test('a deleted profile shows a message, and back leads to the screen from which it was opened', async ({
  app,
  control,
  page,
}) => {
  await app.openAt('812', 'FeedDetailScreen', { idTimeline: '9003' });
  const author = app.screen('FeedDetailScreen').getByTestId('post-9003').getByRole('button').first();
  await control.mock({ path: '/v2/profile', refuse: { code: 500, message: 'User not found' }, times: 2 });
  await author.click();
  await expect(profile(app).getByText('User not found')).toBeVisible();
  await button(page, 'Coba lagi').click();
  await expect(profile(app).getByText('User not found')).toBeVisible();
  expect(await control.requests('/v2/profile')).toHaveLength(2);
  await profile(app).getByRole('button', { name: 'Kembali' }).click();
  await expect(app.screen('FeedDetailScreen')).toBeVisible();
});

test('a profile that failed to load is requested again, and then offers a retry', async ({ app, control, page }) => {
  await control.mock({ path: '/v2/profile', status: 500 });
  // A response without a profile also counts as a failed load.
  await control.mock({ path: '/v2/profile', body: { code: 200, result: [] } });
  await app.openAt('812', 'ProfileScreenNoTab', FULL_PROFILE);
  await page.getByText('Coba lagi').click();
  await expect(page.getByText('Dapur Jam Tiga', { exact: true })).toBeVisible();
});

test('a failed refresh shows a single notice at the top of the profile', async ({ app, page }) => {
  await app.openAt('812', 'ProfileScreenNoTab', FULL_PROFILE);
  await expect(page.getByText('Tampilkan semua')).toBeVisible();
  await page.route(/\/v\d\//, (route) => route.abort());
  await pullDown(page);
  const retryButton = button(page, /^Gagal memuat/);
  await expect(retryButton).toBeInViewport();
  await expect(retryButton).toHaveCount(1);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(page.getByText('Tampilkan semua')).toBeVisible();
  await page.unroute(/\/v\d\//);
  await retryButton.click();
  await expect(retryButton).toHaveCount(0);
});

test('posts load page by page, and a new post is shown until it is deleted', async ({ app, control, page }) => {
  await app.openAt('812', 'ProfileScreenNoTab', FULL_PROFILE);
  await page.getByRole('tab', { name: 'POSTINGAN' }).click();
  await expect(page.getByText('Catatan ke-40.')).toBeVisible();
  const requestedPages = (await control.requests('/v1/users/timeline')).map(({ query: { start, limit } }) => `${start}/${limit}`);
  expect(requestedPages.slice(0, 2)).toEqual(['0/10', '10/20']);

  const { id_user } = await control.member('trial, unfinished profile');
  await app.openAt(id_user, 'ProfileScreen');
  const own = app.screen('ProfileScreen');
  await own.getByRole('tab', { name: 'POSTINGAN' }).click();
  await expect(own.getByText('Belum ada postingan')).toBeVisible();
  await button(page, 'Buat postingan').click();
  await page.getByPlaceholder('Ada apa hari ini?').fill('Halo dari dapur');
  await button(page, 'Next').click();
  await app.screen('FeedPostTopic').getByText('Obrolan').click();
  await button(page, 'Publish').click();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(own.getByText('Halo dari dapur')).toBeVisible();
  await own
    .getByTestId(/^post-/)
    .getByRole('button', { name: 'Opsi lainnya' })
    .click();
  await page.getByText('Hapus', { exact: true }).click();
  await button(page, 'Yes').click();
  await expect(own.getByText('Belum ada postingan')).toBeVisible();
});

test('a work disappears only after the service has accepted its deletion', async ({ app, control, page }) => {
  await app.openAt('12001', 'ProfileScreenNoTab', {});
  const video = page.getByText('Dapur Jam Tiga, langsung dari dapur');
  const remove = async () => {
    await page.getByText('Hapus', { exact: true }).first().click();
    await expect(page.getByText('Hapus Video', { exact: true })).toBeVisible();
    await button(page, 'Ya').click();
  };
  await control.mock({ path: '/v1/journey/remove_journey', refuse: { code: 500, message: 'Nanti lagi' } });
  await remove();
  await closeAlert(page, 'Nanti lagi');
  await expect(video).toBeVisible();
  await remove();
  await expect(video).toHaveCount(0);
});

test('if the profile fails to reload, deleted and added works are up to date after a retry', async ({ app, control, page }) => {
  const WORKS = '/v2/profile/journey';
  const playingSongs = await trackPlayingSongs(page);
  await app.openAt('12001', 'ProfileScreenNoTab', {});
  const song = button(page, /^(Putar|Jeda) Dapur Jam Tiga/);
  await song.click();
  await expect.poll(playingSongs).toHaveLength(1);
  await control.mock({ path: WORKS, query: { type: 'song' }, drop: true, times: 2 });
  await button(page, 'Opsi Dapur Jam Tiga').click();
  await button(page, 'Hapus').last().click();
  await button(page, 'Ya').click();
  const retryButton = button(page, /^Gagal memuat/);
  await expect(retryButton).toBeVisible();
  expect(await playingSongs()).toEqual([]);
  await retryButton.click();
  await expect(song).toHaveCount(0);

  await button(page, 'Tambahkan Video +').click();
  await page.getByLabel('Link Video').fill('https://www.youtube.com/watch?v=VlmTeras001');
  await page.getByLabel('Judul Video').fill('Malam di dermaga');
  await control.mock({ path: WORKS, query: { type: 'video' }, drop: true, times: 2 });
  await button(page, 'Upload').click();
  await retryButton.click();
  await expect(page.getByText('Malam di dermaga')).toBeVisible();
});

test('a work that was added from another screen appears on the profile tab', async ({ app, page }) => {
  await app.openAt('12001', 'ProfileScreen');
  await expect(page.getByText('Dapur Jam Tiga, langsung dari dapur')).toBeVisible();
  await app.goTo('ProfileAddVideoScreen');
  await page.getByLabel('Link Video').fill('https://www.youtube.com/watch?v=VlmTeras001');
  await page.getByLabel('Judul Video').fill('Malam di dermaga');
  await button(page, 'Upload').click();
  await page.getByRole('tab', { name: /^Profile/ }).click();
  await expect(app.screen('ProfileScreen').getByText('Malam di dermaga')).toBeVisible();
});

test('an artist can change the cover, and keeps the old one if the service refuses', async ({ app, control, page }) => {
  const CHANGE = '/v2/profile/change_cover_image';
  await app.openAt('12001', 'ProfileScreenNoTab', {});
  const choose = async () => {
    await button(page, 'Ganti sampul').click();
    await chooseFile(page.getByText('Choose from Library'), 'service/media/news/studio.jpg');
  };
  const cover = page.locator('img[src*="/profile-covers/panggung"]');
  await control.mock({ path: CHANGE, refuse: { code: 500, message: 'Terlalu besar' } });
  await choose();
  await closeAlert(page, 'Terlalu besar');
  await expect(cover).toHaveCount(1);
  await choose();
  await expect(cover).toHaveCount(0);
  expect((await control.requests(CHANGE)).at(-1)?.body).toMatchObject({
    id_user: '12001',
    cover_image: expect.stringMatching(/^\/9j/),
  });
});

test('lists of followers can be searched, and members without friends get suggestions', async ({ app, control, page }) => {
  await app.openAt('812', 'ProfileFollowScreen', FULL_PROFILE);
  const search = page.getByPlaceholder('Search');
  // A tap on a row takes the focus away from the search field. The row must stay visible. Otherwise, the tap would be lost.
  await search.click();
  await page.getByText('Nadia Kirana').click();
  await expect(profile(app)).toBeVisible();
  await app.phone('back');
  await search.fill('ana');
  await search.blur();
  await expect(page.getByText('Nadia Kirana')).toBeVisible();
  await expect(page.getByText('Senja Berisik')).toHaveCount(0);
  await search.fill('tidak ada');
  await search.blur();
  await expect(page.getByText('Pencarian tidak ditemukan')).toBeVisible();
  expect((await control.requests('/v1/connection/followers')).at(-1)?.query).toMatchObject({
    id_user: '12001',
    name: 'tidak ada',
  });

  const { id_user: idUser } = await control.member('trial, unfinished profile');
  await control.mock({ path: '/v1/search/suggestion', drop: true });
  await app.openAt(idUser, 'ProfileFollowScreen', { idUser, isMine: true });
  await expect(page.getByText('Belum ada pengikut')).toBeVisible();
  await expect(page.getByText('Data Tidak Tersedia')).toBeVisible();
  // The suggestions are loaded again when the member comes back to this screen.
  await app.goTo('SettingScreen');
  await app.phone('back');
  await button(page, 'Follow').first().click();
  await page.getByRole('tab', { name: '1 FOLLOWING' }).click();
  await expect(page.getByText('Saran pertemanan', { exact: true })).toBeVisible();
});

test('a member stays in the list after an unfollow, so that the next press hits the right row', async ({ app, page }) => {
  await app.openAt('812', 'ProfileFollowScreen', { idUser: '812', isMine: true, initialTab: 1 });
  const follow = button(page, /^Follow(ing)?$/);
  await expect(page.getByRole('tab', { name: '4 FOLLOWING' })).toBeVisible();
  await expect(follow).toHaveCount(4);
  await follow.first().click();
  await expect(page.getByRole('tab', { name: '3 FOLLOWING' })).toBeVisible();
  // The list must not be loaded again. So give it time for a reload before checking the rows.
  await page.waitForTimeout(500);
  await expect(follow).toHaveText(['Follow', ...Array<string>(3).fill('Following')]);
});

test('a followed follower appears in the other list', async ({ app, page }) => {
  await app.openAt('812', 'ProfileFollowScreen', { idUser: '812', isMine: true });
  const following = page.getByRole('tab', { name: /FOLLOWING/ });
  await expect(following).toHaveText('4 FOLLOWING');
  await button(page, 'Follow').first().click();
  await expect(following).toHaveText('5 FOLLOWING');
  await following.click();
  await expect(button(page, 'Following')).toHaveCount(5);
});

test('the profile tab sends guests to the sign-in, and back leads to the first tab', async ({ app, control, page }) => {
  await app.openAt(null, 'ExploreScreen');
  const tab = page.getByRole('tab', { name: 'Profile' });
  for (let press = 0; press < 2; press += 1) {
    await tab.click();
    await expect(app.screen('LoginScreen')).toBeVisible();
    await app.phone('back');
    await expect(app.screen('ExploreScreen')).toBeVisible();
  }
  expect(await control.requests('/v2/profile')).toEqual([]);

  await app.openAt('812', 'ProfileScreen');
  await app.screen('ProfileScreen').getByRole('button', { name: 'Kembali' }).click();
  await expect(app.screen('ExploreScreen')).toBeVisible();
});

test('a notification about profile visits opens the list of these visitors', async ({ app }) => {
  await app.openAt('812', 'ProfileVisitScreen', { id_notif: '40003' });
  const visitors = app.screen('ProfileVisitScreen');
  for (const name of ['Nadia Kirana', 'Budi', 'Dimas Wicaksono']) await expect(visitors.getByText(name)).toBeVisible();
  await visitors.getByText('Nadia Kirana').click();
  await expect(profile(app).getByText('Vocalist', { exact: true })).toBeVisible();
});
