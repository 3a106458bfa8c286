import { trackPlayingSongs } from './audio';
import { expect, delayResponses, test } from './fixtures';
import { closeAlert, pressWhenStable, scrollOffset } from './page';

const HOME = 'ArtistSpotlightScreen';
const SEARCH = 'ArtistSpotlightSearchScreen';

test('the free trial is offered until the service has accepted it', async ({ app, control, page }) => {
  await app.openAt('822', HOME);
  const claim = page.getByRole('button', { name: 'Coba Sekarang' });
  await claim.click();
  await control.mock({ path: '/v2/profile/set_trial', refuse: { code: 500, message: 'Coba lagi besok' } });
  await claim.last().click();
  await closeAlert(page, 'Coba lagi besok');
  await claim.last().click();
  await expect(app.screen('ProfileScreenNoTab').getByText('Reza Fadillah').first()).toBeVisible();
  await app.phone('back');
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await app.goTo(HOME);
  await expect(page.getByRole('button', { name: 'Upload Sekarang' })).toBeVisible();
});

test('a reload that fails or returns nothing keeps the content of the spotlight', async ({ app, control, page }) => {
  await control.mock({ path: '/v2/artist', drop: true });
  await app.openAt('812', HOME);
  const home = app.screen(HOME);
  await page.getByText('Coba lagi').click();
  const artist = home.getByRole('button', { name: /Teguh Santoso/ }).first();
  await expect(artist).toBeVisible();
  await control.mock({ path: '/v2/artist', drop: true });
  await home.getByText('Velumo Popular Artist').hover();
  await page.mouse.down();
  await page.mouse.move(180, 600, { steps: 8 });
  await page.mouse.up();
  await closeAlert(page);
  await expect(artist).toBeVisible();

  await control.mock({ path: '/v2/artist', body: { code: 200, message: 'OK' } });
  await home.getByRole('button', { name: 'Lihat Semua Velumo Popular Artist' }).click();
  await app.phone('back');
  await expect(artist).toBeVisible();
  await expect(home.getByText('Maaf')).toHaveCount(0);
});

test('an empty spotlight shows a message and offers no retry', async ({ app, control, page }) => {
  await control.mock({ path: '/v2/artist', body: { code: 200, message: 'OK', result: [] } });
  await app.openAt('812', HOME);
  await expect(app.screen(HOME).getByText(/^Maaf, untuk saat ini belum ada/)).toHaveCount(4);
  await expect(page.getByText('Coba lagi')).toHaveCount(0);
});

test('the search for artists uses the newest text, and visited artists are remembered', async ({ app, control, page }) => {
  await app.openAt('812', SEARCH);
  const search = app.screen(SEARCH);
  const field = search.getByRole('textbox');
  const release = await delayResponses(page, /search=an&/);
  const sent = page.waitForRequest(/search=an&/);
  await field.fill('an');
  await sent;
  await field.fill('ana');
  const ana = search.getByRole('button', { name: /^Ana\b/ });
  await expect(ana.first()).toBeVisible();
  await release();
  await expect(search.getByRole('button', { name: /Andika/ })).toHaveCount(0);

  await ana.first().click();
  await app.phone('back');
  const forget = search.getByRole('button', { name: /^Hapus Ana/ });
  await expect(forget).toHaveCount(1);
  await field.fill('budi');
  await search.getByRole('button', { name: /^Budi/ }).first().click();
  await app.phone('back');
  const visited = search.getByRole('button', { name: /^Hapus (?!teks)/ });
  await expect(visited).toHaveCount(2);
  await expect(visited.first()).toHaveAccessibleName('Hapus Budi');

  const releaseRemoval = await delayResponses(page, /remove_activity/);
  await visited.first().click();
  await expect(visited).toHaveCount(1);
  await releaseRemoval();
  await expect(visited).toHaveCount(1);

  await field.fill('zzzz');
  await expect(search.getByText('Saran Pencarian')).toBeVisible();
  expect((await control.requests('/v2/artist')).at(-1)?.query).toEqual({
    id_viewer: '812',
    show: 'search_suggestion',
    start: '0',
    limit: '5',
  });
});

test('a failed search for artists can be retried, and keeps the results if only the next page has failed', async ({
  app,
  control,
  page,
}) => {
  await app.openAt('812', SEARCH);
  const search = app.screen(SEARCH);
  const field = search.getByRole('textbox');
  const retryButton = search.getByText('Coba lagi');
  const more = search.getByText('Tampilkan lainnya');
  await control.mock({ path: '/v2/artist', drop: true });
  await field.fill('an');
  await retryButton.click();
  await expect(more).toBeVisible();
  await expect(retryButton).toHaveCount(0);

  const andika = search.getByRole('button', { name: /^Andika/ });
  await expect(andika).toBeVisible();
  await control.mock({ path: '/v2/artist', drop: true });
  await more.click();
  await expect(retryButton).toBeVisible();
  await expect(more).toHaveCount(0);
  await expect(andika).toBeVisible();
  await retryButton.click();
  await expect(retryButton).toHaveCount(0);
  await expect(andika).toBeVisible();
  expect((await control.requests('/v2/artist')).map(({ query }) => `${String(query.search)} ${String(query.start)}`)).toEqual([
    'an 0',
    'an 0',
    'an 5',
    'an 5',
  ]);
});

test('the list of new music loads five more songs at a time', async ({ app, control, page }) => {
  await app.openAt('812', 'NewMusicListScreen');
  const list = app.screen('NewMusicListScreen');
  await list.getByText('Music Terbaru').hover();
  const pages = async () => (await control.requests('/v2/artist')).map(({ query }) => [query.start, query.limit]);
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    expect((await pages()).slice(0, 3)).toEqual([
      ['0', '15'],
      ['15', '5'],
      ['20', '5'],
    ]);
  }).toPass();
});

test('a member who follows an artist in the list of new music stays at the same place', async ({ app, control, page }) => {
  await app.openAt('812', 'NewMusicListScreen');
  const list = app.screen('NewMusicListScreen');
  const reloads = async () => (await control.requests('/v2/artist')).filter(({ query }) => query.start === '0');
  await list.getByText('Music Terbaru').hover();
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    expect(await scrollOffset(list)).toBeGreaterThan(2000);
  }).toPass();
  const menuButton = list.getByRole('button', { name: /^Opsi / }).nth(30);
  // When the menu closes, the button gets the focus again. If it were near the bottom, the browser would then scroll.
  await menuButton.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  await pressWhenStable(menuButton);
  const before = await scrollOffset(list);
  await page.getByText('Follow This Artist').click();
  await page.getByText('Tutup', { exact: true }).click();
  await expect.poll(async () => (await reloads()).length).toBe(2);
  // With fewer songs than before, the list would jump up until the other pages have loaded again.
  expect(Number((await reloads())[1]?.query.limit)).toBeGreaterThan(30);
  // Wait until the response has been rendered.
  await page.waitForTimeout(500);
  expect(await scrollOffset(list)).toBe(before);
});

test('a new song keeps playing only on screens that can pause it', async ({ app, page }) => {
  const playingSongs = await trackPlayingSongs(page);
  await app.openAt('812', HOME);
  const home = app.screen(HOME);
  const list = app.screen('NewMusicListScreen');
  const play = async (song: string) => {
    await home.getByRole('button', { name: 'Lihat Semua New Uploaded Music' }).click();
    await list
      .getByRole('button', { name: `Putar ${song}` })
      .first()
      .click();
    await expect.poll(playingSongs).toHaveLength(1);
  };
  const leave = async () => {
    await app.phone('back');
    await expect(list).toHaveCount(0);
  };
  // The timeout is shorter than the song. With a longer one, the test would also pass if the song simply ended.
  const expectSilence = () => expect.poll(playingSongs, { timeout: 10_000 }).toEqual([]);
  // If this screen doesn't show the song yet, the song stops when the member comes back.
  await home.getByRole('button', { name: 'Putar Nyala' }).first().waitFor();
  await play('Nyala');
  await leave();
  const pauseButton = home.getByRole('button', { name: /^Jeda/ }).first();
  // A press has no effect while the page scrolls.
  await pauseButton.scrollIntoViewIfNeeded();
  await pressWhenStable(pauseButton);
  await expectSilence();
  await play('Diam yang Ramai');
  await leave();
  await expectSilence();

  await play('Nyala');
  await list.getByRole('button', { name: 'Opsi Nyala' }).first().click();
  await page.getByText('Go to Artist Profile').click();
  await expect(app.screen('ProfileScreenNoTab')).toBeVisible();
  await expectSilence();
});
