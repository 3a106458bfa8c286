import type { Page } from '@playwright/test';

import { expect, delayResponses, test } from './fixtures';
import type { App, Control } from './fixtures';
import { closeAlert, searchFor } from './page';

const PROJECTS = '/v2/ads/collaboration';
const ALL_REQUESTS = /\/v\d\//;

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

async function chooseCity(page: Page, typed: string, city: string) {
  await button(page, /^Kolaborasi di:/).click();
  // The search field must be empty. If it still contained the previous city, all other cities would be hidden.
  await expect(page.getByPlaceholder('Search city here...')).toHaveValue('');
  await searchFor(page.getByPlaceholder('Search city here...'), typed);
  await page.getByRole('button', { name: city, exact: true }).click();
}

/** Searches only in the given screen, because `ExploreScreen` is open behind it and shows some of the same projects. */
const findText = (app: App, route: string, text: string | RegExp) => app.screen(route).getByText(text);
const DRUMMER = 'Butuh drummer untuk tur Jawa';

const lastQuery = async (control: Control) => (await control.requests(PROJECTS)).at(-1)?.query;

async function restartWithoutResponses(app: App, page: Page) {
  const release = await delayResponses(page, ALL_REQUESTS);
  await page.reload();
  await app.screen('ExploreScreen').waitFor();
  await app.goTo('CollaborationScreen');
  return release;
}

test('the collaboration screen shows the projects of the city that was chosen last, also right after a restart', async ({
  app,
  control,
  page,
}) => {
  await app.openAt('813', 'CollaborationScreen');
  await expect(findText(app, 'CollaborationScreen', DRUMMER)).toBeVisible();
  expect(await control.requests(PROJECTS)).toHaveLength(1);

  const release = await delayResponses(page, /location_name=Surabaya/);
  await chooseCity(page, 'sura', 'Surabaya');
  await chooseCity(page, 'mala', 'Malang');
  await expect(findText(app, 'CollaborationScreen', 'Jam session bulanan')).toBeVisible();
  await release();
  await expect(findText(app, 'CollaborationScreen', 'Jam session bulanan')).toBeVisible();
  await expect(findText(app, 'CollaborationScreen', DRUMMER)).toHaveCount(0);

  await restartWithoutResponses(app, page);
  await expect(findText(app, 'CollaborationScreen', 'Jam session bulanan')).toBeVisible();
  await expect(button(page, 'Kolaborasi di: Semua Kota')).toBeVisible();
});

test('city names in capitals are shown in normal case, and choosing a city again deselects it', async ({
  app,
  control,
  page,
}) => {
  const result = [{ id_city: '1', city_name: 'JAKARTA SELATAN' }];
  await control.mock({ path: '/v1/location/city', times: 0, body: { code: 200, message: 'OK', result } });
  await app.openAt('812', 'CollaborationScreen');
  await chooseCity(page, 'jak', 'Jakarta Selatan');
  await expect(button(page, 'Kolaborasi di: Jakarta Selatan')).toBeVisible();
  await expect.poll(() => lastQuery(control)).toMatchObject({ show: 'all', location_name: 'Jakarta Selatan' });
  await chooseCity(page, 'jak', 'Jakarta Selatan');
  await expect(button(page, 'Kolaborasi di: Semua Kota')).toBeVisible();
  await expect.poll(() => lastQuery(control)).toEqual({ id_user: '812', show: 'all' });

  await control.mock({ path: PROJECTS, refuse: { code: 500, message: 'Nanti lagi' } });
  await chooseCity(page, 'jak', 'Jakarta Selatan');
  await expect(page.getByText('Nanti lagi')).toBeVisible();
  await button(page, 'Coba lagi').click();
  await expect(button(page, 'Kolaborasi di: Jakarta Selatan')).toBeVisible();
  await chooseCity(page, 'jak', 'Jakarta Selatan');

  // The message "Ads is empty" means that there are no projects.
  await control.mock({ path: PROJECTS, refuse: { code: 500, message: 'Ads is empty' } });
  await chooseCity(page, 'jak', 'Jakarta Selatan');
  await expect(findText(app, 'CollaborationScreen', /belum ada\s+kolaborasi/)).toBeVisible();
  await expect(button(page, 'Kolaborasi di: Jakarta Selatan')).toBeVisible();
  await expect(findText(app, 'CollaborationScreen', 'Temukan teman untuk berkarya bersama')).toBeVisible();
});

test('the collaboration screen offers a retry if its first load fails', async ({ app, control, page }) => {
  await control.mock({ path: PROJECTS, drop: true });
  await app.openAt('812', 'CollaborationScreen');
  await button(page, 'Coba lagi').click();
  await expect(findText(app, 'CollaborationScreen', DRUMMER)).toBeVisible();
});

test('a newly published project is announced until the member has opened it', async ({ app, page }) => {
  // This text disappears after less than a second. So start waiting for it before the screen opens.
  await Promise.all([
    page.getByText('Publish Project Kolaborasi...').waitFor(),
    app.openAt('812', 'CollaborationScreen', { id_ads: '2201' }),
  ]);
  await button(page, /^Lihat$/).click();
  await expect(app.screen('CollaborationPreview')).toContainText('Cari vokalis untuk EP indie folk');
  await app.phone('back');
  await expect(page.getByText('Publish Berhasil')).toHaveCount(0);
});

test('the list of all projects shows each one once and in the chosen order', async ({ app, control, page }) => {
  await app.openAt('812', 'CollaborationListScreen');
  const list = app.screen('CollaborationListScreen');
  const cards = list.getByRole('button', { name: /Join.*Komentar$/ });
  await expect(cards.first()).toBeVisible();
  await button(page, 'Sort & Filter').click();
  await button(page, 'Terpopular').click();
  await button(page, 'Tutup').click();
  await expect(button(page, 'Sort & Filter')).toBeVisible();

  const seen = new Set<string>();
  await cards.first().hover();
  await expect
    .poll(async () => {
      for (const text of await cards.allTextContents()) seen.add(text);
      await page.mouse.wheel(0, 600);
      return (await control.requests(PROJECTS)).length;
    })
    .toBe(5);
  const queries = (await control.requests(PROJECTS)).map(({ query }) => query);
  expect(queries.map(({ start }) => start)).toEqual(['0', '10', '20', '30', '36']);
  expect(queries.every(({ sort_by: sort, filter }) => sort === 'new' && filter === 'all')).toBe(true);
  expect(seen.size).toBe(36);

  await button(page, 'Sort & Filter').click();
  await button(page, 'Lihat Kolaborasi').click();
  await expect(button(page, 'Lihat Kolaborasi')).toHaveCount(0);
  expect(await lastQuery(control)).toMatchObject({ sort_by: 'popular', filter: 'all', start: '0', limit: '10' });
});

test('the search starts after three letters and a pause, and loads more results on request', async ({ app, control, page }) => {
  await app.openAt('820', 'SearchCollaborationScreen');
  const field = page.getByPlaceholder('Coba cari Kolaborasi');
  await field.pressSequentially('dr');
  await field.pressSequentially('ummer', { delay: 60 });
  await expect(findText(app, 'SearchCollaborationScreen', DRUMMER)).toBeVisible();
  const searches = await control.requests(PROJECTS);
  expect(searches.map(({ query }) => query)).toEqual([
    { search: 'drummer', id_user: '820', show: 'all', location_name: '', start: '0', limit: '5' },
  ]);
  // The member's own project has the badge "Lihat" (view) instead of "Join".
  await expect(page.getByRole('button', { name: /Kopi Hitam.*Lihat/ })).toBeVisible();

  const project = (id: number) => ({ id_ads: id, id_user: 813, title: `Proyek ${id}`, created_by: 'Ayu' });
  const result = {
    collaboration: [1, 2, 3, 4, 5].map(project),
    collaborator: [
      { id_user: 12, full_name: 'Budi' },
      { id_user: 21, full_name: 'Ana Sari' },
    ],
  };
  await control.mock({ path: PROJECTS, body: { code: 200, message: 'OK', result } });
  await field.fill('musik');
  await expect(page.getByText('Ana Sari')).toBeVisible();
  const more = button(page, 'Lihat lainnya');
  await expect(more).toHaveCount(1);
  await control.mock({ path: PROJECTS, refuse: { code: 500, message: 'Nanti lagi' } });
  await more.click();
  await closeAlert(page);
  await control.mock({ path: PROJECTS, body: { code: 200, message: 'OK', result: { collaboration: [5, 6].map(project) } } });
  await more.click();
  await expect(page.getByText('Proyek 6')).toBeVisible();
  await expect(page.getByText('Proyek 5')).toHaveCount(1);
  await expect(more).toHaveCount(0);
  expect(await lastQuery(control)).toMatchObject({ show: 'collaboration', start: '5', limit: '5' });

  await control.mock({ path: PROJECTS, drop: true });
  await field.fill('xylofon');
  await button(page, 'Coba lagi').click();
  await expect(page.getByText(/Maaf, untuk saat ini belum ada/)).toBeVisible();
  await button(page, 'Coba Cari Lagi').click();
  await expect(page.getByText('Saran Pencarian')).toBeVisible();

  // Clearing the text doesn't clear the city. So all projects of the city appear.
  await chooseCity(page, 'mala', 'Malang');
  await field.fill('xylofon');
  await expect(page.getByText(/Maaf, untuk saat ini belum ada/)).toBeVisible();
  await field.fill('');
  await expect(findText(app, 'SearchCollaborationScreen', 'Jam session bulanan')).toBeVisible();
});

test('guests see the projects, but must sign in to create or open one', async ({ app, page }) => {
  await app.openAt(null, 'CollaborationListScreen');
  await button(page, /^Mulai Kolaborasimu/).click();
  await expect(app.screen('LoginScreen')).toBeVisible();
  await app.phone('back');
  await findText(app, 'CollaborationListScreen', DRUMMER).click();
  await expect(app.screen('LoginScreen')).toBeVisible();
});
