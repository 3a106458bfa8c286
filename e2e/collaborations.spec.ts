import type { Page } from '@playwright/test';

import { expect, delayResponses, dropResponses, test } from './fixtures';
import { button, chooseFile, closeAlert, answerDuplicateDialog, searchFor } from './page';

const CREATE = '/v1/ads/apply_collaboration';
const EDIT = '/v1/ads/edit_collaboration';

async function choosePicture(page: Page, row: string) {
  await chooseFile(button(page, row), 'assets/images/collaboration.png');
}

test('the form for a new project keeps its entries until the service accepts the project', async ({ app, control, page }) => {
  await app.openAt('812', 'CollaborationForm');
  await expect(button(page, 'Next')).toBeDisabled();
  await page.getByPlaceholder('Tulis judul kolaborasimu').fill('Duet akustik');
  await button(page, 'Tambahkan Profesi').click();
  await button(page, 'Guitarist').click();
  await searchFor(page.getByPlaceholder('Coba cari Profesi'), 'vocal');
  await button(page, /^Vocalist/)
    .first()
    .click();
  await page.getByPlaceholder('Coba cari Profesi').fill('');
  await button(page, 'Done').click();
  await expect(page.getByLabel('Catatan')).toBeFocused();
  await page.getByLabel('Catatan').fill('Bisa main fingerstyle');
  await button(page, /^Kota/).click();
  await searchFor(page.getByPlaceholder('Coba cari Kota'), 'bandu');
  await button(page, 'Bandung').click();
  // Only premium members can choose a duration of 30 days. For other members, this choice opens the membership offer.
  await page.getByRole('radio', { name: /30 hari/ }).click();
  await expect(app.screen('MembershipScreen')).toBeVisible();
  await app.phone('back');
  await page.getByRole('radio', { name: '14 hari' }).click();
  await button(page, 'Next').click();

  await page.getByPlaceholder('Tuliskan deskripsi').fill('Kami duo dari Bandung.');
  await button(page, 'Ubah Banner').click();
  await choosePicture(page, 'Select from library');
  await expect(page.getByAltText('Banner')).toHaveAttribute('src', /^blob:/);
  // Wait until the menu has closed. Until then the back button would close the menu instead of going back one step.
  await expect(button(page, 'Take a picture')).toHaveCount(0);
  await app.phone('back');
  await expect(page.getByPlaceholder('Tulis judul kolaborasimu')).toHaveValue('Duet akustik');
  // "Publish" appears in the place of "Next". The second tap of a double tap on "Next" must not press "Publish".
  await button(page, 'Next').dblclick();
  await expect(button(page, 'Publish')).toBeVisible();
  expect(await control.requests(CREATE)).toEqual([]);

  await control.mock({ path: CREATE, refuse: { code: 500, message: 'Nanti lagi' } });
  await button(page, 'Publish').click();
  await closeAlert(page, 'Nanti lagi');
  await control.mock({ path: CREATE, drop: true });
  await button(page, 'Publish').click();
  await closeAlert(page);
  await expect(page.getByPlaceholder('Tuliskan deskripsi')).toHaveValue('Kami duo dari Bandung.');
  await control.mock({ path: CREATE, delayMs: 300 });
  await button(page, 'Publish').dblclick();
  await expect(page.getByText('Project kolaborasi berhasil dibuat')).toBeVisible();
  await expect(app.screen('NotificationScreen')).toBeVisible();

  const sent = await control.requests(CREATE);
  expect(sent).toHaveLength(3);
  const { banner_picture: banner, ...body } = sent[2]?.body ?? {};
  expect(banner).toMatch(/^[\w+/]{1000,}=*$/);
  expect(body).toEqual({
    title: 'Duet akustik',
    description: 'Kami duo dari Bandung.',
    profession: [{ name: 'Guitarist' }, { name: 'Vocalist' }],
    location_name: 'Bandung',
    spesification: 'Bisa main fingerstyle',
    post_duration: '14 hari',
    id_user: '812',
  });
  await app.openAt('813', 'CollaborationScreen');
  await expect(app.screen('CollaborationScreen').getByText('Duet akustik')).toBeVisible();
});

test('an unfinished project form is still open after a notification and after the purchase of a membership', async ({
  app,
  page,
}) => {
  await app.openAt('812', 'CollaborationForm');
  const title = page.getByPlaceholder('Tulis judul kolaborasimu');
  await title.fill('Duet akustik');
  await app.phone('push', { tapped: true, data: { url: 'ads/2401' } });
  await expect(app.screen('SubmissionPreview')).toBeVisible();
  await app.phone('back');
  await expect(title).toHaveValue('Duet akustik');

  await page.getByRole('radio', { name: /30 hari/ }).click();
  await button(app.screen('MembershipScreen'), /^PRO/).click();
  await button(page, 'Pilih Metode Pembayaran').click();
  await button(page, 'GoPay').click();
  await page.frameLocator('iframe').getByRole('button', { name: 'Bayar Sekarang' }).click();
  for (const screen of ['PaymentHistory', 'SettingScreen', 'ProfileScreen']) {
    await expect(app.screen(screen)).toBeVisible();
    await app.phone('back');
  }
  await expect(title).toHaveValue('Duet akustik');
  await page.getByRole('radio', { name: /30 hari/ }).click();
  await expect(page.getByRole('radio', { name: /30 hari/ })).toBeChecked();
});

test("saving a project in the background doesn't affect the screen that is open now", async ({ app, control, page }) => {
  await app.openAt('812', 'CollaborationForm', { id: '2201' });
  await page.getByPlaceholder('Tulis judul kolaborasimu').fill('Vokalis dicari');
  const release = await delayResponses(page, /edit_collaboration/, 1);
  await button(page, 'Save').click();
  await expect.poll(async () => (await control.requests(EDIT)).length).toBe(1);
  await app.goTo('FeedDetailScreen', { idTimeline: '9001' });
  const comment = page.getByTestId('chat_input_text').last();
  await comment.fill('Baru setengah');
  await release();
  await expect(comment).toHaveValue('Baru setengah');
  await expect(app.screen('CollaborationForm')).toHaveCount(0);
  await app.phone('back');
  await expect(app.screen('ExploreScreen')).toBeVisible();
});

test('a new project is created only once, even if the response was lost', async ({ app, control, page }) => {
  const collabData = {
    title: 'Suling dan gamelan',
    description: 'Satu lagu.',
    profession: ['Flutist'],
    location_name: 'Solo',
    spesification: 'Sabar',
  };
  await app.openAt('812', 'PromoteCollab2', { collabData });
  await dropResponses(page, /apply_collaboration/);
  await button(page, 'SUBMIT').click();
  await closeAlert(page, 'Please try again');
  await button(page, 'SUBMIT').click();
  await answerDuplicateDialog(page, collabData.title, 'Tidak usah');
  await expect(page.getByText('Hurraaay !')).toBeVisible();
  expect(await control.requests(CREATE)).toHaveLength(1);
  await app.openAt('813', 'CollaborationScreen');
  await expect(app.screen('CollaborationScreen').getByText(collabData.title)).toHaveCount(1);
});

test('editing one field of a project keeps the other fields and the picture', async ({ app, control, page }) => {
  let isPictureMissing = true;
  await page.route(/\/(posters|collaborations|media)\/.*\.jpg/, (route) =>
    isPictureMissing && route.request().resourceType() === 'xhr' ? route.abort() : route.fallback(),
  );
  await app.openAt('812', 'CollaborationForm', { id: '2201' });
  await expect(button(page, 'Save')).toBeDisabled();
  await app.phone('back');
  await expect(page.getByText('Kamu belum mengubah informasi project.')).toBeVisible();
  await button(page, 'Ubah Informasi').click();

  await page.getByLabel('Judul Kolaborasi').fill('Cari vokalis');
  await button(page, 'Save').click();
  await closeAlert(page);
  expect(await control.requests(EDIT)).toEqual([]);

  isPictureMissing = false;
  await button(page, 'Save').click();
  await expect(page.getByText('Project kolaborasi berhasil diperbarui')).toBeVisible();
  const [sent] = await control.requests(EDIT);
  expect(sent?.body).toMatchObject({ id_ads: '2201', title: 'Cari vokalis', location_name: 'Bandung', post_duration: '30 hari' });
  expect(String(sent?.body.banner_picture)).toMatch(/^data:image\/jpeg;base64,/);
  expect(sent?.body.profession).toHaveLength(5);
});

test("editing an old project doesn't cut its long texts, and adds no empty values", async ({ app, control, page }) => {
  const additional_data = { specification: 'c'.repeat(120), location: { name: 'Solo' }, profession: [{ name: 'Flutist' }] };
  const long = { title: 'j'.repeat(80), description: 'd'.repeat(405), additional_data };
  await control.mock({ path: '/v1/ads/detail', body: { code: 200, result: { id_ads: 2201, id_user: 812, ...long } } });
  await app.openAt('812', 'CollaborationForm', { id: '2201' });
  for (const counter of ['80/70', '120/100', '405/250']) await expect(page.getByText(counter)).toBeVisible();
  await page.getByLabel('Judul Kolaborasi').fill('Duo suling');
  await button(page, 'Save').click();
  await expect(page.getByText('Project kolaborasi berhasil diperbarui')).toBeVisible();
  expect((await control.requests(EDIT))[0]?.body).toEqual({
    id_ads: '2201',
    id_user: '812',
    title: 'Duo suling',
    description: 'd'.repeat(405),
    profession: [{ name: 'Flutist' }],
    location_name: 'Solo',
    spesification: 'c'.repeat(120),
    banner_picture: '',
  });
});

test("members can't edit the projects of others, and guests must sign in", async ({ app, page }) => {
  await app.openAt('812', 'CollaborationForm', { id: '2202' });
  await expect(page.getByText('Halaman sudah tidak tersedia')).toBeVisible();
  await app.openAt(null, 'ExploreScreen');
  await app.goTo('CollaborationForm');
  await expect(app.screen('LoginScreen')).toBeVisible();
  await app.phone('back');
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await expect(app.screen('CollaborationForm')).toHaveCount(0);
});

test('the old project form can only be sent when it is complete, and thanks the member only after a success', async ({
  app,
  control,
  page,
}) => {
  await app.openAt('812', 'ExploreScreen');
  await app.phone('link', { path: 'promote_project' });
  await button(page, 'CREATE COLLABORATION PROJECT').click();
  await button(page, 'When will the collaboration starts?').click();
  await button(page, 'OK').click();
  await app.phone('back');
  // If the member has only chosen a date, the form still counts as empty. So the back button closes it without a warning.
  await expect(app.screen('PromoteCollab1')).toHaveCount(0);

  await button(page, 'CREATE COLLABORATION PROJECT').click();
  await button(page, 'Collaboration Banner').click();
  await choosePicture(page, 'Select from library');
  await page.getByLabel('Collaboration Project Title').fill('Gitar dan suling');
  await button(page, 'ADD PROFESSION').click();
  await searchFor(page.getByPlaceholder('Search profession here...'), 'flut');
  await button(page, 'Flutist').click();
  await button(page, /^Where is the location/).click();
  await searchFor(page.getByPlaceholder('Select city here...'), 'band');
  await button(page, 'Bandung').click();
  await page.getByLabel('What is your phone number?').fill('08123456789');
  await page.getByLabel('Is there any requirements/specifications?').fill('Tepat waktu\nSabar');
  await page.getByLabel('About You').fill('Aku Raka.\nGitaris.');
  await expect(button(page, 'NEXT')).toBeDisabled();
  await button(page, 'When will the collaboration starts?').click();
  await button(page, 'OK').click();
  await app.phone('back');
  await page.getByRole('alertdialog').getByText('Cancel').click();
  await button(page, 'NEXT').click();

  await control.mock({ path: CREATE, refuse: { code: 500, message: 'Nanti lagi' } });
  await button(page, 'SUBMIT').click();
  await closeAlert(page);
  await expect(page.getByText('Hurraaay !')).toHaveCount(0);
  await button(page, 'SUBMIT').click();
  await expect(page.getByText('Hurraaay !')).toBeVisible();
  const sent = (await control.requests(CREATE)).at(-1)?.body;
  expect(sent).toMatchObject({
    title: 'Gitar dan suling',
    profession: ['Flutist'],
    location_name: 'Bandung',
    startDate: expect.stringMatching(/^\d\d \p{L}+ \d{4}$/u),
    phone: '08123456789',
    spesification: 'Tepat waktu\nSabar',
    description: 'Aku Raka.<br>Gitaris.',
    id_user: '812',
  });
  await app.phone('back');
  await expect(page.getByText('Hurraaay !')).toHaveCount(0);
  await expect(button(page, 'SUBMIT')).toBeDisabled();
});
