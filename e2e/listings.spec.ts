import type { Page } from '@playwright/test';

import { expect, delayResponses, test } from './fixtures';
import type { App } from './fixtures';
import { button, closeAlert, searchFor } from './page';

const ADS = '/v1/ads';
const DETAIL = '/v1/ads/detail';
const BOOK = '/v1/booking/send';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });

test('each kind of listing has its own tab, which loads once and shows no other kinds', async ({ app, control, page }) => {
  await app.openAt('812', 'ExploreScreen');
  const before = (await control.requests(ADS)).length;
  await app.goTo('AdsScreen');
  const screen = app.screen('AdsScreen');
  await expect(button(page, 'Festival Suara Kota')).toBeVisible();
  await expect(screen.getByRole('tab')).toHaveText(['Announcement', 'Collaboration', 'Submission', 'Artists Spotlight', 'Event']);
  const requests = (await control.requests(ADS)).slice(before);
  expect(requests.map(({ query }) => query)).toEqual([{ status: 'active', category: 'announcement', start: '0', limit: '50' }]);

  const release = await delayResponses(page, /category=submission/);
  await tab(page, 'Submission').click();
  await tab(page, 'Collaboration').click();
  await expect(screen.getByText('Butuh drummer untuk tur Jawa')).toBeVisible();
  await release();
  await expect(screen.getByText('Audisi Band Kampus Nusantara')).toBeHidden();
  const project = app.screen('CollaborationPreview');
  await screen.getByText('Butuh drummer untuk tur Jawa').click();
  await expect(project).toBeVisible();
  await app.phone('back');
  await expect(project).toHaveCount(0);
  await screen.getByText('Drummer', { exact: true }).first().click();
  await expect(project).toHaveCount(0);

  await control.mock({ path: ADS, query: { category: 'event' }, drop: true });
  await tab(page, 'Event').click();
  await button(page, 'Coba lagi').filter({ visible: true }).click();
  await expect(screen.getByText('Pekan Jazz Kota Dingin')).toBeVisible();
});

test('projects can be filtered by city, and choosing the city again removes the filter', async ({ app, control, page }) => {
  await app.openAt('812', 'AdsScreenNoTab', { category: 'collaboration', filters: { profession_name: 'Drummer' } });
  const screen = app.screen('AdsScreenNoTab');
  const lastQuery = async () => (await control.requests(ADS)).at(-1)?.query;
  await expect(screen.getByText('Butuh drummer untuk tur Jawa')).toBeVisible();
  expect(await lastQuery()).toMatchObject({ profession_name: 'Drummer' });
  await screen.getByRole('button', { name: 'Drummer', exact: true }).click();
  await expect(screen.getByText('Duet lintas kota')).toBeVisible();

  const chooseCity = async () => {
    await button(page, 'City').click();
    await expect(page.getByPlaceholder('Search city here...')).toHaveValue('');
    await searchFor(page.getByPlaceholder('Search city here...'), 'bandu');
    await button(page, 'Bandung').last().click();
  };
  await chooseCity();
  await expect(screen.getByText('Duet lintas kota')).toBeHidden();
  await expect(screen.getByRole('button', { name: 'Bandung', exact: true })).toBeVisible();
  expect(await lastQuery()).toMatchObject({ location_name: 'Bandung', profession_name: '' });
  await chooseCity();
  await expect(screen.getByText('Duet lintas kota')).toBeVisible();
  expect(await lastQuery()).toMatchObject({ location_name: '', profession_name: '' });
});

test('a link opens any kind of listing, even an incomplete one, or shows that the listing was deleted', async ({ app, page }) => {
  await app.openAt('812', 'ExploreScreen');
  const screen = app.screen('AdsDetailScreenNoTab');
  for (const [id, text] of [
    ['2002', 'Selengkapnya'],
    ['2101', 'Created By'],
    ['2301', 'Requested by Maya Anggraini'],
    ['2601', 'Rp 2.500.000 /hari'],
    ['15101', 'duo tanpa nama'],
    ['15102', 'Book'],
    ['15103', 'Join to Collaboration'],
    ['2999', 'Halaman sudah tidak tersedia'],
    ['3001', 'Velumo News'],
  ] as const) {
    await app.phone('link', { path: `ads/${id}` });
    await expect(screen.filter({ visible: true }).getByText(text, { exact: true })).toBeVisible();
  }
  await app.phone('link', { path: 'listings/band' });
  await expect(tab(page, 'Artists Spotlight')).toHaveAttribute('aria-selected', 'true');
});

test('a photo of a venue closes with a swipe to the right', async ({ app, page }) => {
  await app.openAt(null, 'AdsDetailScreen', { id_ads: '2601' });
  await tab(page, 'Galeri').click();
  await button(page, 'Foto 1').click();
  const photo = app.screen('ImagePreviewScreen');
  await expect(photo).toBeVisible();
  const swipe = async (from: number, to: number) => {
    await page.mouse.move(from, 300);
    await page.mouse.down();
    await page.mouse.move(to, 300, { steps: 5 });
    await page.mouse.up();
  };
  await swipe(300, 60);
  await expect(photo).toBeVisible();
  await swipe(60, 300);
  await expect(photo).toHaveCount(0);
  await expect(button(page, 'Pesan Sekarang')).toBeVisible();
});

test('an audition opens on its own screen, and back leads to the first screen of the tab', async ({ app, control, page }) => {
  await app.openAt('812', 'AdsScreen', { category: 'submission' });
  await control.mock({ path: DETAIL, drop: true });
  await button(page, /Audisi Band Kampus Nusantara/)
    .filter({ visible: true })
    .click();
  await button(page, 'Coba lagi').click();
  await expect(app.screen('SubmissionPreview')).toBeVisible();
  await app.phone('back');
  await expect(app.screen('ExploreScreen')).toBeVisible();
});

test('an artist page plays songs and opens members and places, but runs no scripts', async ({ app, control, page }) => {
  const { result } = await fetch(`${control.url}${DETAIL}?id_ads=2101`).then((response) => response.json());
  const description =
    '<p>Halo <img src="x" onerror="document.title=\'x\'"><script>document.title="x"</script><a href="user/813">Ayu</a></p>';
  await control.mock({ path: DETAIL, body: { code: 200, result: { ...result, description } } });
  await app.openAt('812', 'AdsDetailScreenNoTab', { id_ads: '2101' });
  await button(page, 'Putar Lampu Kota').click();
  await expect(button(page, 'Jeda Lampu Kota')).toBeVisible();
  await button(page, 'Lihat detail').first().click();
  const slider = page.getByRole('slider', { name: 'Posisi Lampu Kota' });
  await expect(slider).not.toHaveAttribute('aria-valuemax', '0');
  const position = async () => Number(await slider.getAttribute('aria-valuenow'));
  const before = await position();
  await slider.press('ArrowRight');
  await slider.press('ArrowRight');
  await expect.poll(position).toBeGreaterThan(before + 1000);
  await button(page, 'Jeda Lampu Kota').click();
  await expect(button(page, 'Putar Lampu Kota')).toBeVisible();

  // A browser can't show every page inside the app, so the map opens in a new window.
  const map = page.waitForEvent('popup');
  await button(page, /^Location/).click();
  await (await map).close();
  await button(page, 'Lia,').click();
  await expect(app.screen('ProfileScreen')).toContainText('Lia');
  await app.phone('back');
  await page.getByRole('link', { name: 'Ayu' }).click();
  await expect(app.screen('ProfileScreen')).toContainText('Ayu Larasati');
  expect(await page.title()).not.toBe('x');
});

test('an artist page without a logo starts with its first photo', async ({ app, control, page }) => {
  const { result } = await fetch(`${control.url}${DETAIL}?id_ads=2101`).then((response) => response.json());
  const photo = String(JSON.parse(result.additional_data).photos[0].link);
  await control.mock({ path: DETAIL, body: { code: 200, result: { ...result, image: '' } } });
  await app.openAt('812', 'AdsDetailScreenNoTab', { id_ads: '2101' });
  await expect(app.screen('AdsDetailScreenNoTab').locator('img').first()).toHaveAttribute('src', photo);
  await expect(page.getByLabel('Logo')).toHaveCount(0);
});

async function pickDate(page: Page, field: RegExp, date: string) {
  await button(page, field).click();
  await page.getByLabel('Pilih tanggal dan jam').last().fill(date);
  await button(page, 'OK').click();
}

async function fillIn(page: Page) {
  await page.getByLabel('Phone Number').fill('0812555');
  await page.getByLabel('Event Name').fill('Rilis EP');
  await page.getByLabel('Event Description').fill('Dua set\npendek');
  await page.getByLabel('Estimated Visitor').fill('80');
  await pickDate(page, /^Start Time/, '2031-03-05T14:30');
  await pickDate(page, /^End Time/, '2031-03-05T20:00');
}

const openBooking = async (app: App, page: Page, idUser: string | null) => {
  await app.openAt(idUser, 'AdsDetailScreenNoTab', { id_ads: '2601' });
  await button(page, 'Pesan Sekarang').click();
  await expect(app.screen('VenueBookingScreen')).toBeVisible();
};

test("a venue can't be booked twice for the same hours", async ({ app, control, page }) => {
  const { id_user: budi } = (await control.members()).find(({ full_name: name }) => name === 'Budi') ?? {};
  await openBooking(app, page, budi ?? '');
  await button(page, 'Book').click();
  await expect(page.getByText('Phone Number')).toBeInViewport({ ratio: 1 });
  expect(await control.requests(BOOK)).toHaveLength(0);
  await fillIn(page);
  await button(page, 'Book').click();
  await expect(page.getByText('Booking Success!')).toBeVisible();

  await openBooking(app, page, '812');
  await fillIn(page);
  await control.mock({ path: BOOK, drop: true });
  await button(page, 'Book').click();
  await closeAlert(page, 'may have gone through');
  await expect(app.screen('VenueBookingResultScreen')).toHaveCount(0);
  await control.mock({ path: BOOK, body: { code: 201, result: [] } });
  await button(page, 'Book').click();
  await button(page, 'Choose another date').click();
  await button(page, 'Book').click();
  await expect(page.getByText('Booking Failed!')).toBeVisible();
  await button(page, 'Choose another date').click();
  await expect(page.getByLabel('Event Description')).toHaveValue('Dua set\npendek');
  await expect(button(page, /05 Maret 2031 14\.30/)).toBeVisible();
  await pickDate(page, /^Start Time/, '2031-03-06T14:30');
  // The chosen end is before the new start. So the form has removed it.
  await expect(button(page, /^End Time$/)).toBeVisible();
  await pickDate(page, /^End Time/, '2031-03-06T20:00');
  await button(page, 'Book').click();
  await expect(page.getByText('Booking Success!')).toBeVisible();
  expect((await control.requests(BOOK)).at(-1)?.body).toEqual({
    id_ads: '2601',
    full_name: 'Raka Pratama',
    email: 'raka.pratama@velumo.test',
    phone: '0812555',
    event_name: 'Rilis EP',
    event_description: 'Dua set\npendek',
    visitor_estimation: '80',
    start_date: '2031-03-06 14:30:00',
    end_date: '2031-03-06 20:00:00',
    id_user: '812',
  });
  await button(page, 'Back to Home').click();
  await expect(app.screen('TimelineScreen')).toBeVisible();
  await expect(app.screen('VenueBookingScreen')).toHaveCount(0);
});

test('"Back to Home" also closes a booking that was opened in the notification tab', async ({ app, page }) => {
  await app.openAt('812', 'NotificationScreen');
  await app.goTo('VenueBookingResultScreen', { status: 'SUCCESS' });
  await button(page, 'Back to Home').click();
  await expect(app.screen('TimelineScreen')).toBeVisible();
  await app.phone('back');
  await expect(app.screen('ExploreScreen')).toBeVisible();
});
