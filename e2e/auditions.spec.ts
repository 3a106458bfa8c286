import type { Page } from '@playwright/test';

import { expect, delayResponses, test } from './fixtures';
import type { App } from './fixtures';
import { button, chooseFile, closeAlert, waitForRendering } from './page';

const LIST = '/v2/ads/event_audition';
const REGISTER = '/v1/ads/apply_job_collaboration';
const CREATE = '/v1/ads/create_ads';

async function chooseCity(app: App, page: Page, city: string) {
  await button(app.screen('Submission'), /^Cari di:/).click();
  await button(page, city).click();
}

/** Scrolls through the whole list and returns the texts of its cards, from top to bottom. */
async function scrolledTitles(page: Page): Promise<string[]> {
  const list = page.getByTestId('auditions');
  const titles: string[] = [];
  await expect(async () => {
    for (const card of await list.getByRole('button').allInnerTexts()) if (!titles.includes(card)) titles.push(card);
    await list.evaluate((view) => view.scrollBy(0, 300));
    expect(await list.evaluate((view) => view.scrollTop + view.clientHeight >= view.scrollHeight - 1)).toBe(true);
    await expect(list.getByText('Konser Amal Akhir Pekan')).toBeVisible({ timeout: 100 });
  }).toPass({ intervals: [50] });
  return titles;
}

test('guests see each audition once, ended ones last, and must sign in to open one', async ({ app, page }) => {
  await app.openAt(null, 'Submission');
  // Past auditions are added only after the last page of current ones. If they appeared earlier, the next page of current
  // ones would push them down while somebody reads them.
  const cards = await scrolledTitles(page);
  const cardOf = (title: string) => cards.filter((card) => card.includes(title));
  for (const title of ['Audisi Pembuka Tur Jawa Barat', 'Arsip Lagu Lama', 'Konser Amal Akhir Pekan'])
    expect(cardOf(title)).toHaveLength(1);
  expect(cards.slice(-3).map((card) => card.includes('Telah Berakhir'))).toEqual([true, true, true]);
  expect(cards.at(-4)).toContain('Arsip Lagu Lama');
  expect(cardOf('Audisi Pembuka Tur Jawa Barat')[0]).toContain('7 hari lagi');
  expect(cardOf('Lagu untuk Film Pendek Kampus')[0]).not.toContain('hari lagi');
  expect(cardOf('Open Stage')[0]).toContain('Hari Terakhir');
  expect(cardOf('Panggung Akhir Pekan Pasar Seni')[0]).toContain('Telah Berakhir');
  const last = button(app.screen('Submission'), /Konser Amal Akhir Pekan/);
  await expect(last).toContainText('Telah Berakhir');
  await last.click();
  await expect(app.screen('LoginScreen')).toBeVisible();
});

test('a member who has opened a past event comes back to the same place in the list', async ({ app, page }) => {
  await app.openAt('812', 'Submission');
  await scrolledTitles(page);
  const last = button(app.screen('Submission'), /Konser Amal Akhir Pekan/);
  await last.click();
  await expect(app.screen('SubmissionPreview')).toBeVisible();
  const reloaded = page.waitForResponse(/event_audition/);
  await app.phone('back');
  await reloaded;
  await waitForRendering(page);
  await expect(last).toBeInViewport();
});

test('the list shows only the auditions of the city that was chosen last', async ({ app, control, page }) => {
  await app.openAt('812', 'Submission');
  const release = await delayResponses(page, /event_audition.*location_name=Bandung/, 1);
  await chooseCity(app, page, 'Bandung');
  await expect(page.getByTestId('auditions').getByText('Open Stage')).toHaveCount(0);
  await chooseCity(app, page, 'Malang');
  const list = page.getByTestId('auditions');
  await expect(list.getByText('Lokakarya Menulis Lirik')).toBeVisible();
  await release();
  await expect(list.getByText('Lokakarya Menulis Lirik')).toBeVisible();
  await expect(list.getByText('Open Stage')).toHaveCount(0);

  await chooseCity(app, page, 'Bandung');
  await expect(list.getByText('Open Stage')).toBeVisible();
  await expect(async () => {
    await list.evaluate((view) => view.scrollBy(0, 400));
    expect((await control.requests(LIST)).at(-1)?.query).toMatchObject({ location_name: 'Bandung', start: '10', limit: '10' });
  }).toPass({ intervals: [50] });
  await list.evaluate((view) => view.scrollTo(0, 0));
  await chooseCity(app, page, 'Semua Kota');
  await expect(list.getByText('Pekan Jazz Kota Dingin')).toBeVisible();
  const sent = await control.requests(LIST);
  expect(sent.at(-1)?.query).toMatchObject({ location_name: '', start: '0', status: 'active' });
  // Two requests are correct: one when the screen opened, and one after the change back to all cities. A third request would
  // mean that the screen loads the list twice when it opens.
  expect(sent.filter(({ query }) => query.location_name === '' && query.start === '0')).toHaveLength(2);
});

test('after a failed load, a retry loads the list and the cities', async ({ app, control, page }) => {
  for (const path of [LIST, '/v2/ads/submission_location']) await control.mock({ path, drop: true });
  await app.openAt('812', 'Submission');
  await button(page, 'Coba lagi').click();
  await expect(page.getByTestId('auditions').getByText('Open Stage')).toBeVisible();
  await chooseCity(app, page, 'Malang');
  await expect(page.getByTestId('auditions').getByText('Lokakarya Menulis Lirik')).toBeVisible();
});

test('a premium audition offers the membership to free members, but only on Android', async ({ app, control, page }) => {
  const dialog = page.getByText('Layanan ini dapat kamu gunakan');
  await app.openAt('812', 'SubmissionPreview', { id_ads: '2403' });
  await button(page, 'Daftar Sekarang').click();
  await expect(dialog).toBeVisible();
  await page.mouse.click(5, 5);
  await app.phone('back');
  await expect(dialog).toBeVisible();
  await button(page, 'Pelajari lebih lanjut').click();
  await expect(app.screen('MembershipScreen')).toBeVisible();
  await expect
    .poll(async () => (await control.requests()).map(({ body }) => body.previous_screen).filter(Boolean))
    .toEqual(['Submission Detail']);

  await app.openAs('812', '/?os=ios');
  await app.screen('ExploreScreen').waitFor();
  await app.goTo('SubmissionPreview', { id_ads: '2403' });
  await button(page, 'Daftar Sekarang').click();
  await expect(page.getByText('Silahkan hubungi admin Velumo')).toBeVisible();
  await expect(button(page, 'Pelajari lebih lanjut')).toHaveCount(0);
  await button(page, 'Tutup').click();
});

test('an audition registration keeps its entries if it fails, and can be edited after it was accepted', async ({
  app,
  control,
  page,
}) => {
  await app.openAt('812', 'SubmissionPreview', { id_ads: '2405' });
  await button(page, 'Daftar Sekarang').click();
  const submit = button(page, 'Submit');
  await page.getByLabel('Nama').fill('Lampu Kota');
  await page.getByLabel('No. HP').fill('081234567812');
  await page.getByLabel('Social Media #1').fill('instagram.com/lampukota');
  await button(page, 'Tambahkan link').click();
  await expect(submit).toBeDisabled();
  await button(page, /Impor Lagu/).click();
  await button(page, 'Pilih Semua').click();
  const songs = await page.getByRole('checkbox').count();
  await button(page, 'Import Lagu').click();
  await expect(page.getByLabel('Nama')).toHaveValue('Lampu Kota');

  await control.mock({ path: REGISTER, refuse: { code: 500, message: 'Nanti lagi' } });
  await submit.click();
  await expect(page.getByText('Registration Failed')).toBeVisible();
  await button(page, 'OK !').click();
  await control.mock({ path: REGISTER, drop: true });
  await submit.click();
  await closeAlert(page);
  await expect(page.getByLabel('Nama')).toHaveValue('Lampu Kota');
  await expect(button(page, 'Delete')).toHaveCount(songs);
  await submit.click();
  await expect(app.screen('NotificationScreen')).toBeVisible();
  await expect(page.getByText('Pendaftaran berhasil terkirim')).toBeVisible();
  await page.getByRole('alertdialog').getByText('Tutup').click();
  expect((await control.requests(REGISTER)).at(-1)?.body).toEqual({
    id_ads: '2405',
    id_user: '812',
    band_name: 'Lampu Kota',
    phone: '081234567812',
    social_media: ['instagram.com/lampukota', ''],
    id_journey: expect.arrayContaining(['5001', '5002']),
    category: 'submission',
  });

  await app.goTo('SubmissionPreview', { id_ads: '2405' });
  await button(page, 'Ubah Form Pendaftaran').click();
  await expect(page.getByLabel('Social Media #1')).toHaveValue('instagram.com/lampukota');
  await expect(button(page, 'Delete')).toHaveCount(songs);
  await page.getByLabel('Nama').fill('Lampu Desa');
  await app.phone('back');
  await expect(page.getByText('Batalkan Perubahan?', { exact: true })).toBeVisible();
  await button(page, 'Batalkan').click();
  await expect(button(page, 'Ubah Form Pendaftaran')).toBeVisible();
});

test('a free member can go back from the membership offer to the filled registration form', async ({ app, control, page }) => {
  await app.openAt('812', 'SubmissionRegisterForm', { idAds: '2403' });
  await page.getByLabel('Nama').fill('Lampu Kota');
  await page.getByLabel('No. HP').fill('081234567812');
  await page.getByLabel('Social Media #1').fill('instagram.com/lampukota');
  await button(page, /Impor Lagu/).click();
  await page.getByRole('checkbox', { name: /Lampu Kota/ }).click();
  await button(page, 'Import Lagu').click();
  await button(page, 'Submit').click();
  await expect(page.getByText('Ooops')).toBeVisible();
  await button(page, 'Join Premium').click();
  await expect(app.screen('MembershipScreen')).toBeVisible();
  await app.phone('back');
  await expect(page.getByLabel('Nama')).toHaveValue('Lampu Kota');
  await expect(button(page, 'Delete')).toHaveCount(1);
  expect(await control.requests(REGISTER)).toEqual([]);
});

test('a visual audition accepts only one artwork picture', async ({ app, control, page }) => {
  await app.openAt('813', 'SubmissionRegisterForm', { idAds: '2404' });
  await page.getByLabel('Nama').fill('Ayu');
  await page.getByLabel('No. HP').fill('081234567813');
  await page.getByLabel('Social Media #1').fill('instagram.com/ayu');
  await button(page, /Import Image/).click();
  const pictures = page.getByRole('checkbox', { name: /Poster tur/ });
  await expect(button(page, 'Pilih Semua')).toHaveCount(0);
  await pictures.nth(0).click();
  await pictures.nth(1).click();
  await expect(pictures.nth(0)).not.toBeChecked();
  await button(page, 'Import Artwork').click();
  await button(page, 'Submit').click();
  await expect(app.screen('NotificationScreen')).toBeVisible();
  await page.getByRole('alertdialog').getByText('Tutup').click();
  const [sent] = await control.requests(REGISTER);
  expect(sent?.body).toMatchObject({ id_file_attachment: '7006', category: 'submission_visual' });
  expect(sent?.body).not.toHaveProperty('id_journey');

  await app.goTo('SubmissionRegisterForm', { idAds: '2404' });
  await expect(button(page, 'Delete')).toHaveCount(1);
  await button(page, /Import Image/).click();
  await expect(pictures.nth(1)).toBeChecked();
  await expect(pictures.nth(0)).not.toBeChecked();
});

test('a member whose artworks are refused can upload one for the registration', async ({ app, control, page }) => {
  await app.openAt('813', 'SubmissionRegisterForm', { idAds: '2404' });
  await control.mock({ path: '/v1/journey', query: { type: 'visual_art' }, refuse: { code: 500, message: 'Data kosong' } });
  await button(page, /Import Image/).click();
  await button(page, 'Upload artwork').click();
  await button(page, 'Upload Photo').click();
  await chooseFile(button(page, 'Select from library'), 'service/media/artworks/ombak.jpg');
  await button(page, 'Selanjutnya').click();
  await page.getByLabel('Photo Title').fill('Ombak');
  await page.getByLabel('Caption').fill('Dari dermaga');
  await button(page, 'Upload').click();
  await expect(app.screen('SubmissionRegisterForm').getByText('Photo berhasil ditambahkan')).toBeVisible();
});

test('terms with scripts show only their text, and a link without a preview shows its URL', async ({ app, page }) => {
  await app.openAt('812', 'SubmissionPreview', { id_ads: '2430' });
  const title = await page.title();
  await button(page, /Lihat Syarat/).click();
  await expect(page.getByText('Karya belum pernah dirilis.')).toBeVisible();
  await page.getByText('Baca aturan lengkap').click();
  await expect(page.getByRole('link', { name: /tidak-ada\.example\.com\/aturan/ })).toBeVisible();
  expect(await page.title()).toBe(title);
  await expect(app.screen('BrowserScreenNoTab')).toHaveCount(0);
});

test('an audition that fails to load offers a retry, and a deleted one a way back', async ({ app, control, page }) => {
  await app.openAt('812', 'ExploreScreen');
  await control.mock({ path: '/v1/ads/detail', drop: true, times: 2 });
  await app.phone('link', { path: 'audition/2402' });
  await button(page, 'Coba lagi').click();
  await expect(button(page, 'Coba lagi')).toBeVisible();
  await button(page, 'Coba lagi').click();
  await expect(page.getByText('Promoted by Panggung Raya')).toBeVisible();
  await app.phone('back');
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await app.goTo('SubmissionPreview', { id_ads: '999999' });
  await expect(page.getByText('Halaman sudah tidak tersedia')).toBeVisible();
  await button(page, 'Kembali').last().click();
  await expect(app.screen('SubmissionPreview')).toHaveCount(0);
});

test('a proposed audition keeps its entries between the steps and after a refusal', async ({ app, control, page }) => {
  const facts = { endDate: '01/03/2027', startDate: '01/02/2027', genre: ['Folk'] };
  await app.openAt('812', 'CreateSubmissionDetailForm', { submissionDetail: facts });
  const next = button(page, 'Next');
  await page.getByLabel('Judul Audition').fill('Lagu untuk taman');
  await button(page, 'Upload Poster').click();
  await chooseFile(button(page, 'Choose from Library'), 'assets/images/icon.png');
  await button(page, 'Ubah Poster').waitFor();
  await expect(next).toBeDisabled();
  await page.getByRole('checkbox', { name: 'Online Audition' }).click();
  await expect(button(page, /^Kota\/Lokasi Audition/)).toContainText('Online');
  await next.click();

  const description = page.getByPlaceholder('Tuliskan deskripsi Audition');
  await description.fill('Untuk dibuka di taman.');
  await app.phone('back');
  await next.click();
  await expect(description).toHaveValue('Untuk dibuka di taman.');
  await page.getByPlaceholder('Jelaskan syarat').fill('Karya sendiri');
  await control.mock({ path: CREATE, refuse: { code: 500, message: 'Nanti lagi' } });
  await button(page, 'Submit').click();
  await closeAlert(page, 'Nanti lagi');
  await expect(page.getByText('Draft audition diterima')).toHaveCount(0);
  await button(page, 'Submit').click();
  await expect(page.getByText('Draft audition diterima')).toBeVisible();
  await expect(button(page, 'Submit')).toBeDisabled();
  await button(page, 'Lanjutkan').click();
  await expect(app.screen('NotificationScreen')).toBeVisible();
  const sent = (await control.requests(CREATE)).at(-1);
  expect(sent).toMatchObject({
    query: { category: 'submission' },
    body: { ...facts, location_name: 'Online', benefits: [null], submission_reference: '', term_condition: 'Karya sendiri' },
  });
  expect(String(sent?.body.image).length).toBeGreaterThan(1000);
  expect(sent?.body).not.toHaveProperty('image_uri');

  await button(page, /Lagu untuk taman/).click();
  await expect(app.screen('SubmissionPreview')).toBeVisible();
  await app.phone('back');
  await expect(app.screen('NotificationScreen')).toBeVisible();
});

test('a discarded audition proposal leaves no entries in the next one', async ({ app, page }) => {
  const image = 'a'.repeat(20_000);
  const submissionDetail = {
    title: 'a',
    location_name: 'Online',
    startDate: '01/02/2027',
    endDate: '01/03/2027',
    image,
    genre: [],
    benefits: [],
  };
  await app.openAt('812', 'CreateSubmissionDetailForm', { submissionDetail });
  await button(page, 'Next').click();
  await page.getByPlaceholder('Jelaskan syarat').fill('Karya sendiri');
  await app.phone('back');
  await app.phone('back');
  await button(page, 'Batalkan').click();
  await expect(app.screen('CreateSubmissionDetailForm')).toHaveCount(0);
  await app.goTo('CreateSubmissionDetailForm', { submissionDetail });
  await button(page, 'Next').click();
  await expect(page.getByPlaceholder('Jelaskan syarat')).toHaveValue('');
});

test("a proposal can't be changed, left or sent again while it is being sent", async ({ app, control, page }) => {
  const submissionDetail = {
    title: 'Di taman',
    location_name: 'Online',
    startDate: '01/02/2027',
    endDate: '01/03/2027',
    image: 'a'.repeat(20_000),
    genre: [],
    benefits: [],
  };
  await app.openAt('812', 'CreateSubmissionDetailForm', { submissionDetail });
  await button(page, 'Next').click();
  await page.getByPlaceholder('Tuliskan deskripsi Audition').fill('Untuk dibuka di taman.');
  await page.getByPlaceholder('Jelaskan syarat').fill('Karya sendiri');
  const release = await delayResponses(page, /create_ads/, 1);
  await button(page, 'Submit').click();
  await expect.poll(async () => (await control.requests(CREATE)).length).toBe(1);
  await app.phone('back');
  await expect(page.locator('[inert]').getByPlaceholder('Jelaskan syarat')).toHaveValue('Karya sendiri');
  await expect(button(page, 'Submit')).toHaveCount(0);
  await release();
  await expect(page.getByText('Draft audition diterima')).toBeVisible();
  expect(await control.requests(CREATE)).toHaveLength(1);
});

test('the old audition form passes its entries on to the new form', async ({ app, page }) => {
  await app.openAt('812', 'SubmissionForm');
  await button(page, 'Add photo').click();
  await chooseFile(button(page, 'Select from library'), 'assets/images/icon.png');
  await page.getByPlaceholder('Submission Title').fill('Band pembuka');
  for (const [field, date] of [
    ['Date of Submission', '2031-02-01'],
    ['Deadline', '2031-03-01'],
  ] as const) {
    await button(page, new RegExp(`^${field}`)).click();
    await page.getByLabel('Pilih tanggal').last().fill(date);
    await button(page, 'OK').click();
  }
  await page.getByPlaceholder('Studio, Cafe').fill('Bandung');
  await page.getByPlaceholder('Memiliki lagu').fill('Lagu sendiri');
  await button(page, 'Requirement').click();
  await page.getByPlaceholder('Memiliki lagu').nth(1).fill('Empat orang');
  await page.getByPlaceholder('Kontrak bermain').fill('Honor');
  const description = 'Tampil lima lagu. '.repeat(16).trim();
  await page.getByPlaceholder('This Submission give').fill(description);
  await button(page, 'Create').click();

  const form = app.screen('CreateSubmissionDetailForm');
  await expect(form.getByLabel('Judul Audition')).toHaveValue('Band pembuka');
  await expect(form.getByText('01/02/2031')).toBeVisible();
  await button(form, 'Upload Poster').click();
  await chooseFile(button(page, 'Choose from Library'), 'assets/images/icon.png');
  await button(form, 'Next').click();
  await expect(page.getByPlaceholder('Tuliskan deskripsi Audition')).toHaveValue(description);
  await expect(page.getByPlaceholder('Jelaskan syarat')).toHaveValue('Lagu sendiri\nEmpat orang');
});
