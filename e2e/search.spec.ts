import type { Page } from '@playwright/test';

import { expect, delayResponses, test } from './fixtures';
import type { Control } from './fixtures';

const SEARCH = '/v2/search';

const field = (page: Page) => page.getByTestId('SearchScreen').getByRole('textbox');
const tab = (page: Page, name: string) => page.getByTestId('SearchScreen').getByRole('tab', { name });
const row = (page: Page, name: string | RegExp) => page.getByTestId('SearchScreen').getByRole('button', { name });
const recents = (page: Page) => page.getByTestId('SearchScreen').getByRole('button', { name: /^Hapus / });

/** Returns the queries of all searches, without the requests for suggestions. */
const searches = async (control: Control) =>
  (await control.requests(SEARCH)).map(({ query }) => query).filter(({ action }) => !action);

test('the search waits for a pause in typing, and each tab requests only its own results', async ({ app, control, page }) => {
  await app.openAt('812', 'SearchScreen');
  await page.keyboard.type('jaz');
  await page.keyboard.type('z');
  await expect(row(page, /Ana Sari/)).toBeVisible();
  expect(await searches(control)).toEqual([{ id_user: '812', search: 'jazz', start: '0', limit: '3' }]);

  await tab(page, 'PEOPLE').click();
  await expect(row(page, 'See More Artist')).toBeVisible();
  const query = { id_user: '812', search: 'jazz', type: 'people', city_name: '', job_title: '', interest_name: '' };
  const first = { ...query, start: '0', limit: '3' };
  expect((await searches(control)).slice(1)).toEqual([
    { ...first, show: 'people' },
    { ...first, show: 'artist' },
  ]);

  await expect(row(page, /Olivia Tanjung/)).toHaveCount(0);
  await row(page, 'See More People').click();
  await expect(row(page, /Olivia Tanjung/)).toBeVisible();
  expect((await searches(control)).slice(3)).toEqual([{ ...query, show: 'people', start: '3', limit: '5' }]);
  await expect(row(page, 'See More Artist')).toBeVisible();

  // The results of a new keyword replace all results of the previous one.
  await field(page).fill('zzzz');
  await expect(page.getByText('Maaf, kami tidak menemukan pencarian untuk “zzzz”')).toBeVisible();
  await expect(row(page, /Jazz/)).toHaveCount(0);
  await page.getByText('Cancel').click();
  await expect(recents(page)).toHaveCount(1);
});

test('the last five keywords with results are remembered', async ({ app, page }) => {
  await app.openAt('812', 'SearchScreen');
  for (const [keyword, person] of [
    ['jazz', /Ana Sari/],
    ['Folk', /Eko/],
    ['soul', /Anisa/],
    ['funk', /Bagas/],
    ['ska', /Panji/],
    ['lo-fi', /Salsabila/],
  ] as const) {
    await field(page).fill(keyword);
    await expect(row(page, person)).toBeVisible();
  }
  await app.openAt('812', 'SearchScreen');
  const names = () => recents(page).evaluateAll((icons) => icons.map((icon) => icon.getAttribute('aria-label')));
  await expect(recents(page)).toHaveCount(5);
  expect(await names()).toEqual(['lo-fi', 'ska', 'funk', 'soul', 'folk'].map((keyword) => `Hapus ${keyword}`));
  await row(page, 'Hapus ska').click();
  await expect(recents(page)).toHaveCount(4);
  await row(page, /^Soul/).click();
  await expect(row(page, /Anisa/)).toBeVisible();
});

test('only the results of the newest keyword are shown, and a failed search can be retried', async ({ app, page }) => {
  await app.openAt('812', 'SearchScreen');
  const release = await delayResponses(page, /search=jazz/);
  const sent = page.waitForRequest(/search=jazz/);
  await field(page).fill('jazz');
  await sent;
  await field(page).fill('gospel');
  await expect(row(page, /Maria/)).toBeVisible();
  await release();
  await expect(row(page, /Maria/)).toBeVisible();
  await expect(row(page, /Ana Sari/)).toHaveCount(0);

  await page.unrouteAll();
  await delayResponses(page, /search=soul/, 1);
  await field(page).fill('soul');
  await expect(page.getByLabel('Mencari')).toBeVisible();
  // The app waits ten seconds for the response before it offers a retry. So this step needs a longer timeout.
  await page.getByText('Coba lagi').click({ timeout: 20_000 });
  await expect(row(page, /Anisa/)).toBeVisible();
  await expect(page.getByText('Coba lagi')).toHaveCount(0);
});

test('people can be filtered without a keyword, and the filter is kept when the search reopens', async ({
  app,
  control,
  page,
}) => {
  await app.openAt('812', 'SearchScreen');
  await tab(page, 'PEOPLE').click();
  await page.getByText('Semua Kota').click();
  await page.getByRole('button', { name: 'Bandung' }).click();
  await expect(row(page, /Anisa/)).toBeVisible();
  await expect(row(page, /Ana Sari/)).toHaveCount(0);

  await app.phone('back');
  await expect(app.screen('SearchScreen')).toBeHidden();
  await page.getByText('Cari di Velumo').click();
  await tab(page, 'PEOPLE').click();
  await expect(row(page, /Anisa/)).toBeVisible();
  await row(page, 'Bandung').click();
  await page.getByRole('button', { name: 'Hapus Bandung' }).click();
  await expect(row(page, /Ana Sari/)).toBeVisible();
  await expect(page.getByText('Semua Kota')).toBeVisible();

  await page.getByText('Semua Genre').click();
  await page.getByPlaceholder('Coba cari Genre').fill('k-pop');
  await page.getByRole('button', { name: 'K-Pop', exact: true }).click();
  await expect(row(page, /Mira Handayani/)).toBeVisible();
  await expect(row(page, /Ana Sari/)).toHaveCount(0);

  // With a filter, two letters are enough for a search.
  await field(page).fill('mi');
  await expect.poll(async () => (await searches(control)).at(-1)?.search).toBe('mi');
  await expect(row(page, /Mira Handayani/)).toBeVisible();
});

test("a category that is chosen in one tab doesn't filter the others", async ({ app, control, page }) => {
  await control.mock({ path: SEARCH, query: { type: 'news' }, refuse: { code: 500, message: 'Nanti' } });
  await app.openAt('812', 'SearchScreen');
  await tab(page, 'ACTIVITY').click();
  const heading = (name: string) => page.getByTestId('SearchScreen').getByRole('heading', { name });
  await row(page, /^Event/).click();
  await expect(heading('Collaboration')).toHaveCount(0);
  await tab(page, 'VIDEO').click();
  await expect(heading('Video')).toBeVisible();
  // Suggestions that failed to load are requested again when their tab opens.
  await tab(page, 'NEWS').click();
  await expect(heading('News')).toBeVisible();
});

test('a refused search counts as a search without results, and artists are still searched', async ({ app, control, page }) => {
  await control.mock({ path: SEARCH, query: { show: 'people' }, refuse: { code: 404, message: 'Tidak ada' } });
  await app.openAt('812', 'SearchScreen');
  await tab(page, 'PEOPLE').click();
  await field(page).fill('jazz');
  await expect(row(page, 'See More Artist')).toBeVisible();
  await control.mock({ path: SEARCH, query: { search: 'gospel' }, refuse: { code: 404, message: 'Tidak ada' }, times: 0 });
  await field(page).fill('gospel');
  await expect(page.getByText('Maaf, kami tidak menemukan pencarian untuk “gospel”')).toBeVisible();
  await expect(page.getByText('Coba lagi')).toHaveCount(0);

  // If the search for the next text fails, the screen must not say that nothing was found.
  await control.mock({ path: SEARCH, query: { search: 'soul' }, drop: true });
  await field(page).fill('soul');
  await expect(page.getByText('Coba lagi')).toBeVisible();
  await expect(page.getByText(/^Maaf, kami tidak menemukan/)).toHaveCount(0);
});

test('if more people fail to load, the retry appears where the member has tapped', async ({ app, control, page }) => {
  await app.openAt('812', 'SearchScreen');
  await tab(page, 'PEOPLE').click();
  await field(page).fill('jazz');
  await control.mock({ path: SEARCH, query: { show: 'artist', start: '3' }, drop: true });
  await row(page, 'See More Artist').click();
  const retryButton = row(page, /^Gagal memuat/);
  await expect(retryButton).toBeInViewport();
  const people = (await row(page, 'See More People').boundingBox())?.y ?? Infinity;
  expect((await retryButton.boundingBox())?.y).toBeGreaterThan(people);
  await retryButton.click();
  await expect(retryButton).toHaveCount(0);
  const latest = async () => (await searches(control)).slice(-2).map(({ show, start }) => `${String(show)} ${String(start)}`);
  await expect.poll(latest).toEqual(['artist 3', 'artist 3']);
});

test("loading more results of the previous keyword doesn't replace the new keyword", async ({ app, page }) => {
  await app.openAt('812', 'SearchScreen');
  await tab(page, 'PEOPLE').click();
  await field(page).fill('jazz');
  await expect(row(page, 'See More People')).toBeVisible();
  await field(page).fill('rock');
  await row(page, 'See More People').click();
  await expect(row(page, /Galih Nugroho/)).toBeVisible();
  await expect(row(page, /Ana Sari/)).toHaveCount(0);
  await expect(field(page)).toHaveValue('rock');
});
