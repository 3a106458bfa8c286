import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';

import { expect, dropResponses, test } from './fixtures';
import type { App } from './fixtures';
import { button, chooseFile, closeAlert, answerDuplicateDialog, searchFor } from './page';

const EDIT = '/v2/profile/edit';
const ADD = '/v1/schedule/create_schedule';
const PASSWORD = '/v1/users/change_password';
const REPORT = '/v1/feedback/send_feedback';
const PICTURE = 'assets/images/collaboration.png';

test('a new name is saved with all other fields unchanged, and stays in the form until then', async ({ app, control, page }) => {
  await app.openAt('813', 'TimelineScreen');
  await page.getByRole('tab', { name: 'CIRCLE' }).click();
  const ownPost = (author: string) =>
    page
      .getByTestId(/^post-/)
      .filter({ visible: true })
      .getByText(author, { exact: true })
      .first();
  await expect(ownPost('Ayu Larasati')).toBeVisible();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Edit Profile').click();
  const name = page.getByLabel('Nama', { exact: true });
  await expect(name).toHaveValue('Ayu Larasati');
  await expect(button(page, 'Simpan')).toBeDisabled();

  await name.fill('x'.repeat(54));
  await expect(name).toHaveValue('Ayu Larasati');
  await name.fill('Ayu Senja');
  await control.mock({ path: EDIT, refuse: { code: 500, message: 'Nanti lagi' } });
  await button(page, 'Simpan').click();
  await closeAlert(page, 'Nanti lagi');
  await control.mock({ path: EDIT, drop: true });
  await button(page, 'Simpan').click();
  await closeAlert(page, 'Please try again');
  await expect(name).toHaveValue('Ayu Senja');
  await app.phone('back');
  await expect(page.getByText('Perubahan belum tersimpan')).toBeVisible();
  await button(page, 'Tidak').click();

  await button(page, 'Simpan').click();
  await expect(app.screen('ProfileForm')).toHaveCount(0);
  await expect(app.screen('ProfileScreen').getByText('Ayu Senja')).toBeVisible();
  const sent = await control.requests(EDIT);
  expect(sent).toHaveLength(3);
  expect(sent[2]?.body).toEqual({
    id_user: '813',
    full_name: 'Ayu Senja',
    id_city: expect.any(String),
    about_me: 'Menulis lagu dari percakapan di angkringan. Debut album tahun depan!',
    company_name: 'Solo Artist',
    job_title: 'Singer',
    profile_picture: '',
    social_media: { instagram: 'ayu.larasati', youtube: '', website: '' },
    interest_name: ['Pop', 'Jazz', 'R&B'],
    gender: 'female',
    birthdate: '1985-02-02',
  });
  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect(ownPost('Ayu Senja')).toBeVisible();
});

test('a new member sees what is still missing in their profile, and can then save it', async ({ app, control, page }) => {
  await control.mock({
    path: '/v1/company',
    query: { company_name: 'senja' },
    body: { code: 200, result: [{ company_name: "D'SENJA/21" }] },
  });
  await app.openAt('853', 'ProfileScreen');
  await button(page, /^Lengkapi profilemu 3 \/ 5/).click();
  await page.getByLabel('Bio').fill('Suka datang ke konser kecil');
  await expect(button(page, 'Simpan')).toBeDisabled();
  const missing = page.getByText('Lengkapi agar bisa disimpan: Band / Group / Team / Solo');
  await expect(missing).toBeVisible();
  await button(page, /^Band/).click();
  await searchFor(page.getByPlaceholder(/^Coba cari Band/), 'senja');
  await button(page, "D'SENJA/21").click();
  await expect(button(page, /^Band.*D'SENJA\/21$/)).toBeVisible();
  await expect(missing).toHaveCount(0);
  await button(page, 'Simpan').click();
  await expect(button(page, /^Lengkapi profilemu 4 \/ 5/)).toBeVisible();
});

test('the profile form saves a new picture, city, profession and date, but requires a genre', async ({ app, control, page }) => {
  await app.openAt('813', 'ProfileForm');
  const save = button(page, 'Simpan');
  await button(page, 'Ganti foto profil').click();
  await chooseFile(button(page, 'Choose from Library'), PICTURE);
  await expect(save).toBeEnabled();

  await button(page, 'Kota/Lokasi Yogyakarta').click();
  await searchFor(page.getByPlaceholder('Coba cari Kota'), 'bandu');
  await button(page, 'Bandung').click();
  await button(page, 'Profesi Singer').click();
  await searchFor(page.getByPlaceholder('Coba cari Profesi'), 'penyiar kamar');
  await button(page, 'Create New').click();

  for (const genre of ['Pop', 'Jazz', 'R&B']) await button(page, `Hapus ${genre}`).click();
  await expect(save).toBeDisabled();
  await button(page, 'Tambahkan Genre').click();
  await button(page, 'Folk').click();
  await button(page, 'Done').click();

  await button(page, 'Tampilkan Semua').click();
  await page.getByLabel('Twitter').fill('ayu');
  await page.getByRole('radio', { name: 'Male', exact: true }).click();
  await page.getByRole('button', { name: /^Tanggal Lahir, 02/ }).click();
  await page.getByLabel('Pilih tanggal').last().fill('1990-03-17');
  await page.getByText('OK', { exact: true }).click();
  await save.click();
  await expect(app.screen('ProfileForm')).toHaveCount(0);

  const [sent] = await control.requests(EDIT);
  expect(sent?.body).toMatchObject({
    job_title: 'penyiar kamar',
    interest_name: ['Folk'],
    social_media: { instagram: 'ayu.larasati', twitter: 'ayu' },
    gender: 'male',
    birthdate: '1990-03-17',
  });
  expect(String(sent?.body.profile_picture)).toMatch(/^\/9j\//);
});

test("the profile form opens only after the member's data has loaded", async ({ app, control, page }) => {
  await app.openAt('813', 'ExploreScreen');
  await control.mock({ path: '/v1/users', drop: true });
  await app.goTo('ProfileForm');
  await expect(button(page, 'Coba lagi')).toBeVisible();
  await expect(page.getByLabel('Nama', { exact: true })).toHaveCount(0);
  await button(page, 'Coba lagi').click();
  await expect(page.getByLabel('Nama', { exact: true })).toHaveValue('Ayu Larasati');
});

/** Returns the date that is this many days from now, in the format of the service, for example "2026-12-31". */
const dayIn = (days: number) => new Date(Date.now() + days * 86400000).toISOString().slice(0, 10);

/** Opens the form for a new concert and fills in everything except the date. */
async function nameConcert(app: App, page: Page) {
  await app.openAt('813', 'ProfileScreen');
  await page.getByRole('tab', { name: 'SCHEDULE' }).click();
  await button(app.screen('ProfileScreen'), /^Tambahkan Schedule/).click();
  await expect(button(page, 'Tambah')).toBeDisabled();
  await page.getByLabel('Nama Event').fill('Panggung Hujan');
  await page.getByLabel('Lokasi Event').fill('Ruang Putih');
}

async function dateConcert(page: Page) {
  await page
    .getByRole('button', { name: /^Tanggal Event/ })
    .first()
    .click();
  await page.getByLabel('Pilih tanggal').last().fill(dayIn(7));
  await button(page, 'OK').click();
  await page.getByRole('button', { name: /^Waktu Tampil/ }).click();
  // The concert isn't today, so its time may be earlier than the current time.
  await page.getByLabel('Pilih jam').last().fill('00:05');
  await button(page, 'OK').click();
}

test('a concert whose response was lost is created only once', async ({ app, control, page }) => {
  const LIST = '/v1/schedule';
  await nameConcert(app, page);
  await dateConcert(page);
  await dropResponses(page, /create_schedule/);
  await control.mock({ path: LIST, drop: true });
  await button(page, 'Tambah').click();
  await closeAlert(page, 'Oops!');
  // The app can't check whether the concert already exists, so it must not send the concert again.
  await button(page, 'Tambah').click();
  await closeAlert(page, 'Oops!');
  await button(page, 'Tambah').click();
  await answerDuplicateDialog(page, 'Panggung Hujan', 'Tidak usah');
  await expect(app.screen('ScheduleForm')).toHaveCount(0);
  expect(await control.requests(ADD)).toHaveLength(1);
  const concerts = await page.request.get(`${control.url}${LIST}?id_user=813`);
  expect((await concerts.text()).match(/Panggung Hujan/g)).toHaveLength(1);
});

test('a concert is announced to all followers, and its owner can edit and delete it', async ({ app, control, page }) => {
  const profile = app.screen('ProfileScreen');
  await nameConcert(app, page);
  const add = button(page, 'Tambah');
  // The form still contains the current time. The app doesn't accept it, because a concert must be in the future.
  await add.click();
  await closeAlert(page, 'Tanggal dan waktu schedule tidak boleh kurang dari waktu sekarang');
  expect(await control.requests(ADD)).toEqual([]);

  await dateConcert(page);
  await page.getByRole('checkbox', { name: 'Bagikan kepada followers saya' }).click();
  for (const response of [{ refuse: { code: 500, message: 'Oops! Nanti lagi' } }, { drop: true }] as const) {
    await control.mock({ path: ADD, ...response });
    await add.click();
    await closeAlert(page, 'Oops!');
  }
  // The last attempt got no response. So the app first checks whether the concert already exists.
  await add.click();
  const concert = profile.getByRole('button', { name: /Panggung Hujan/ });
  await expect(concert.first()).toBeVisible();
  const sent = (await control.requests(ADD)).at(-1);
  expect(sent?.body).toEqual({
    id_user: '813',
    event_name: 'Panggung Hujan',
    event_location: 'Ruang Putih',
    event_date: `${dayIn(7)} 00:05`,
    broadcast_notif: 1,
  });
  const notifications = await page.request.get(`${control.url}/v1/notification?id_user=812`);
  expect(await notifications.text()).toContain('akan tampil di Panggung Hujan');

  const options = button(page, 'Opsi Panggung Hujan');
  await options.click();
  await button(page, 'Edit').click();
  await expect(page.getByRole('checkbox')).toBeChecked();
  await page.getByLabel('Lokasi Event').fill('Rumah Kaca');
  await button(page, 'Simpan').click();
  await expect(concert.first()).toContainText('Rumah Kaca');
  const [changed] = await control.requests('/v1/schedule/edit_schedule');
  expect(changed?.body).toMatchObject({ id_schedule: expect.any(String), event_date: `${dayIn(7)} 00:05` });

  await control.mock({ path: '/v1/schedule/remove_schedule', refuse: { code: 500, message: 'Nanti lagi' } });
  await options.click();
  await button(page, 'Delete').click();
  await closeAlert(page, 'Nanti lagi');
  await expect(concert.first()).toBeVisible();
  await options.click();
  await button(page, 'Delete').click();
  await expect(concert).toHaveCount(0);
});

/** Returns everything in the app's storage except the cache of Explore, which is the same for everybody. */
const ownStorage = (page: Page) =>
  page.evaluate(() => JSON.stringify(Object.entries(window.localStorage).filter(([key]) => !key.endsWith('cache:explore'))));

async function expectGuest(app: App, page: Page) {
  await expect(app.screen('ExploreScreen')).toBeVisible();
  await expect(app.screen('LoginScreen')).toHaveCount(0);
  await expect.poll(() => ownStorage(page)).not.toContain('813');
  await app.goTo('SettingScreen');
  await expect(app.screen('LoginScreen')).toBeVisible();
}

test('a new password requires the old one, and then signs the member out', async ({ app, control, page }) => {
  const { email } = await control.member('premium');
  await app.openAt('813', 'SettingScreen');
  await button(page, 'Change Password').click();
  const save = button(page, 'Save');
  await expect(save).toBeDisabled();
  await page.getByLabel('Current Password').fill('salah123');
  await save.click();
  await closeAlert(page, 'Please fill the form correctly');
  await page.getByLabel('New Password', { exact: true }).fill('lebihrahasia');
  await page.getByLabel('Confirm New Password').fill('lebihrahasia');
  await save.click();
  await closeAlert(page, 'Current password is wrong');
  await control.mock({ path: PASSWORD, drop: true });
  await save.click();
  await closeAlert(page, 'Please try again');
  await expect(page.getByLabel('New Password', { exact: true })).toHaveValue('lebihrahasia');

  await page.getByLabel('Current Password').fill('velumo123');
  await save.click();
  await expectGuest(app, page);
  const logIn = async (password: string) => {
    const response = await page.request.post(`${control.url}/v1/authentication/login`, { data: { email, password } });
    return ((await response.json()) as { code: number }).code;
  };
  expect([await logIn('velumo123'), await logIn('lebihrahasia')]).toEqual([500, 200]);
  expect(JSON.stringify(await control.telemetry())).not.toContain('lebihrahasia');
});

test('the settings open the support chat and sign the member out', async ({ app, control, page }) => {
  await control.patchMember('813', { registered_via: 'google' });
  await app.openAt('813', 'SettingScreen');
  await expect(button(page, 'Premium Member Benefit')).toBeVisible();
  await expect(button(page, 'Change Password')).toHaveCount(0);
  await expect(page.getByText(/^Velumo Version \d+\.\d+\.\d+ \(\d+\)$/)).toBeVisible();
  await button(page, 'Need help?').click();
  await expect(app.screen('ChatRoomScreen')).toBeVisible();
  await app.phone('back');
  const opened = async () => (await control.telemetry()).events.map(({ name }) => name);
  const before = (await opened()).length;
  await button(page, 'Log out').click();
  await expectGuest(app, page);
  // After the sign-out, the app opens Explore directly, without showing the sign-in screen first.
  await expect.poll(async () => (await opened())[before]).toBe('AppNavigator');
});

test('a problem report needs a text and a picture, and keeps both until it was sent', async ({ app, control, page }) => {
  await app.openAt('813', 'SettingScreen');
  await button(page, 'Feedback & Report').click();
  const descriptionField = page.getByLabel('Jelaskan masalah yang kamu alami');
  const send = button(page, 'Kirim');
  await descriptionField.fill('Lagu saya berhenti sendiri');
  await expect(send).toBeDisabled();
  await button(page, 'Upload Foto').click();
  await chooseFile(button(page, 'Choose from Library'), PICTURE);
  await expect(page.getByText('collaboration.png')).toBeVisible();
  // Wait until the menu has closed. Until then the back button would close the menu instead of the form.
  await expect(button(page, 'Choose from Library')).toHaveCount(0);

  await app.phone('back');
  await expect(page.getByText('Perubahan belum tersimpan')).toBeVisible();
  await button(page, 'Tidak').click();
  for (const response of [{ refuse: { code: 500, message: 'Nanti lagi' } }, { drop: true }] as const) {
    await control.mock({ path: REPORT, ...response });
    await send.click();
    await closeAlert(page, 'Oops!');
    await expect(descriptionField).toHaveValue('Lagu saya berhenti sendiri');
    await expect(page.getByText('collaboration.png')).toBeVisible();
  }
  await send.click();
  await expect(page.getByText('Feedback & Report Terkirim')).toBeVisible();
  await app.phone('back');
  await button(page, 'Tutup').click();
  await expect(app.screen('FeedbackScreen')).toHaveCount(0);
  await expect(app.screen('SettingScreen')).toBeVisible();

  const sent = (await control.requests(REPORT)).at(-1)?.body;
  expect(sent).toMatchObject({ id_user: '813', feedback: 'report', description: 'Lagu saya berhenti sendiri' });
  // The picture is sent unchanged, neither cropped nor resized.
  expect(sent?.attachment).toBe(readFileSync(PICTURE, 'base64'));
});
