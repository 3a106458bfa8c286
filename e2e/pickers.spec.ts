import type { Page } from '@playwright/test';

import { expect, delayResponses, galleryTest as test } from './fixtures';
import { searchFor } from './page';

const open = (page: Page, title: string) => page.goto(`/?page=${title}`);
const trigger = (page: Page, label: string) => page.getByText(label, { exact: true }).first();
const chosenValue = (page: Page, label: string) => page.getByRole('textbox', { name: label, exact: true });
const CITIES = '/v1/location/city';

test('choosing a city again deselects it, and only the newest search text counts', async ({ page, control }) => {
  await open(page, 'Pickers');
  await trigger(page, 'Kota').click();
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByText('Saran Pencarian Kota')).toBeVisible();
  await delayResponses(page, /city_name=b(&|$)/);
  const request = page.waitForRequest(/city_name=b(&|$)/);
  await sheet.getByLabel('Search city here...').pressSequentially('b');
  const older = await request;
  const replaced = page.waitForEvent('requestfailed', (request) => request === older);
  const results = page.waitForResponse(/city_name=ban(&|$)/);
  await sheet.getByLabel('Search city here...').pressSequentially('an');
  await results;
  const bandung = sheet.getByRole('button', { name: 'Bandung', exact: true });
  await expect(bandung).toBeVisible();
  await replaced;
  await expect(sheet.getByText('Bekasi')).toHaveCount(0);
  await bandung.click();
  await expect(chosenValue(page, 'Kota')).toHaveValue('Bandung');
  await expect(page.getByText('Berikutnya')).toBeVisible();

  await trigger(page, 'Kota').click();
  await bandung.click();
  await expect(chosenValue(page, 'Kota')).toHaveValue('');
  const requests = await control.requests(CITIES);
  expect(requests.map(({ query }) => query).slice(-1)).toEqual([{ city_name: 'Bandung', limit: '6', start: '0' }]);
});

test('a picker shows a message if nothing was found, and offers a retry if the search fails', async ({ page, control }) => {
  await open(page, 'Pickers');
  await trigger(page, 'Kota').click();
  const sheet = page.getByRole('dialog');
  const search = sheet.getByLabel('Search city here...');
  await search.fill('zzz');
  await expect(sheet.getByText('Sorry, no results found for “zzz”')).toBeVisible();
  await control.mock({ path: CITIES, drop: true });
  await search.fill('sura');
  await sheet.getByText('Coba lagi').click();
  await expect(sheet.getByText('Surabaya', { exact: true })).toBeVisible();
  await expect(sheet.getByText('Coba lagi')).toHaveCount(0);

  // If the next search fails, the retry button appears below the earlier suggestions.
  await control.mock({ path: CITIES, drop: true });
  await search.fill('band');
  await sheet.getByText('Coba lagi').click();
  await expect(sheet.getByText('Bandung', { exact: true })).toBeVisible();
  await expect(sheet.getByText('Coba lagi')).toHaveCount(0);
});

test('several genres can be chosen, including a new one, and removed again', async ({ page }) => {
  await open(page, 'Pickers');
  await trigger(page, 'Genre').click();
  const sheet = page.getByRole('dialog');
  const done = sheet.getByRole('button', { name: 'Done' });
  await expect(done).toBeDisabled();
  const search = sheet.getByLabel('Cari genre');
  await search.fill('reg');
  await expect(done).toHaveCount(0);
  await sheet.getByRole('button', { name: 'Reggae' }).click();
  await expect(sheet.getByText('1 Genre Terpilih')).toBeVisible();
  await expect(search).toHaveValue('');

  // A known genre in capital letters isn't offered as a new one.
  await search.fill('JAZZ');
  await expect(sheet.getByRole('button', { name: 'Jazz', exact: true })).toBeVisible();
  await expect(sheet.getByRole('button', { name: 'Create New' })).toHaveCount(0);
  await search.fill('  ');
  await expect(sheet.getByRole('button', { name: 'Create New' })).toHaveCount(0);
  await search.fill(' Jazzdut ');
  await sheet.getByRole('button', { name: 'Create New' }).click();
  await expect(chosenValue(page, 'Genre')).toHaveValue('Reggae, Jazzdut');

  await trigger(page, 'Genre').click();
  await sheet.getByRole('button', { name: 'Hapus teks' }).click();
  await sheet.getByRole('button', { name: 'Hapus Reggae' }).click();
  await expect(chosenValue(page, 'Genre')).toHaveValue('Jazzdut');
});

test('the pickers for a city, a profession and a band keep the chosen entry', async ({ page, control }) => {
  await open(page, 'Pickers');
  const sheet = page.getByRole('dialog');
  await trigger(page, 'Kolaborasi di').click();
  await expect(sheet.getByText('Paling banyak dicari')).toBeVisible();
  await searchFor(sheet.getByLabel('Search city here...'), 'yog');
  await sheet.getByText('Yogyakarta', { exact: true }).click();
  await expect(chosenValue(page, 'Kolaborasi di')).toHaveValue('Yogyakarta');

  // The app must not request the professions before their picker opens.
  expect(await control.requests('/v1/job')).toEqual([]);
  await trigger(page, 'Profesi').click();
  await searchFor(sheet.getByLabel('Search profession here...'), 'drum');
  // The search field is still focused, so the keyboard would be open on a phone. A single tap must still choose a profession.
  await sheet.getByText('Drummer', { exact: true }).click();
  await expect(chosenValue(page, 'Profesi')).toHaveValue('Drummer');
  await trigger(page, 'Domisili').click();
  await sheet.getByText('Bandung', { exact: true }).click();
  await expect(chosenValue(page, 'Domisili')).toHaveValue(/^Bandung \(\d+\)$/);

  await trigger(page, 'Band').click();
  await expect(sheet.getByText('Recent')).toBeVisible();
  const before = (await control.requests('/v1/company')).length;
  await sheet.getByLabel('Cari band').pressSequentially('kop');
  await sheet.getByRole('button', { name: 'Kopi Hitam' }).click();
  await expect(chosenValue(page, 'Band')).toHaveValue('Kopi Hitam');
  expect((await control.requests('/v1/company')).length).toBeLessThanOrEqual(before + 2);
});

test('a date can be chosen, but none after the latest one allowed', async ({ page }) => {
  await open(page, 'Choices');
  await expect(page.getByText('Nilai: kosong')).toBeVisible();
  const born = page.getByRole('button', { name: /^Tanggal lahir/ });
  await born.first().click();
  const dialog = page.getByRole('alertdialog');
  await dialog.locator('input').fill('1999-03-17');
  await dialog.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('Nilai: 1999-03-17')).toBeVisible();
  for (const part of ['17', 'Maret', '1999']) {
    await expect(page.getByRole('button', { name: `Tanggal lahir, ${part}` })).toBeVisible();
  }

  await born.last().click();
  await expect(dialog.locator('input')).toHaveValue('1999-03-17');
  await dialog.locator('input').fill('2099-01-01');
  await dialog.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText(/2099/)).toHaveCount(0);

  await page.getByRole('radio', { name: 'Female' }).click();
  await expect(page.getByRole('radio', { name: 'Female' })).toBeChecked();
  await expect(page.getByRole('radio', { name: 'Male', exact: true })).not.toBeChecked();
});
