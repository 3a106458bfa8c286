import { readFileSync, writeFileSync } from 'node:fs';

import type { FileChooser, Page } from '@playwright/test';

import { readJourney } from '../core/api/records/journey';
import { sampleRouteParams } from '../test/sampleRouteParams';

import { trackPlayingSongs } from './audio';
import { expect, delayResponses, dropResponses, test } from './fixtures';
import type { App } from './fixtures';
import { requestBodies, button, chooseFile, closeAlert, answerDuplicateDialog, searchFor } from './page';
import { randomBitmap } from './randomBitmap';
import { trackRerenders } from './trackRerenders';

const SONG = 'service/media/songs/02-hujan-di-stasiun.mp3';
const PICTURE = 'service/media/artworks/ombak.jpg';
const CREATE = '/v1/journey/create_journey';
const EDIT = '/v1/journey/edit_journey';
const REMOVE = '/v1/journey/remove_journey';

async function choose(page: Page, row: string, file: Parameters<FileChooser['setFiles']>[0]) {
  await chooseFile(button(page, row), file);
}

/**
 * Closes the dialog that asks for a review in the app store. It appears after a member has added a work, if the portfolio now
 * contains works of every kind.
 */
async function declineReview(page: Page) {
  await expect(page.getByText('Suka Velumo?')).toBeVisible();
  await page.getByText('Tutup', { exact: true }).click();
}

async function openProfile(app: App, idUser = '812') {
  await app.openAt(idUser, 'ProfileScreen');
  return app.screen('ProfileScreen');
}

test('a complete song can be published, and failed tries neither lose nor duplicate it', async ({
  app,
  control,
  page,
}, testInfo) => {
  const largeSong = testInfo.outputPath('besar.mp3');
  writeFileSync(largeSong, Buffer.alloc(25 * 1024 * 1024 + 1));
  const playingSongs = await trackPlayingSongs(page);
  const profile = await openProfile(app);
  await profile.getByText('Tambahkan Lagu +').click();
  const form = app.screen('SongFileForm');
  const publish = button(page, 'Publish');
  await page.getByLabel('Song Title').fill('Hujan Lagi');
  await page.getByLabel('Song Title').press('Enter');
  await page.getByLabel('Album Name').fill('Stasiun');
  await page.getByLabel('Artist Name').fill('Raka');
  await page.getByLabel('Tahun Release').fill('20266');
  await expect(page.getByLabel('Tahun Release')).toHaveValue('2026');
  await button(page, 'Tambahkan Genre').click();
  await searchFor(page.getByPlaceholder('Coba cari Genre'), 'fol');
  await button(page, 'Folk').click();
  await button(page, 'Done').click();

  await form.getByText('Upload Image/Artwork').click();
  await expect(publish).toHaveCount(0);
  await choose(page, 'Upload File Artwork', PICTURE);
  await button(page, 'Selanjutnya').click();
  await expect(publish).toBeDisabled();
  await form.getByText('Upload Audio File').first().click();
  await expect(page.getByText('Kamu bisa upload maksimal 3 lagu.')).toBeVisible();
  await choose(page, 'Upload lagu', largeSong);
  await expect(page.getByText('Failed, file too big')).toBeVisible();
  await choose(page, 'Upload lagu', SONG);
  await expect(page.getByText('Failed, file too big')).toHaveCount(0);
  await button(page, 'Putar').click();
  await expect.poll(playingSongs).toHaveLength(1);
  await button(page, 'Selanjutnya').click();
  await expect(publish).toBeEnabled();
  await expect.poll(playingSongs).toEqual([]);

  // The service accepts the file, but its response doesn't contain the id of the song.
  await control.mock({ path: '/v1/music/upload', body: { code: 200, message: 'Success' } });
  await publish.click();
  await closeAlert(page, 'Please try again');
  await control.mock({ path: `${CREATE}/song`, refuse: { code: 500, message: 'Coba nanti' } });
  await publish.click();
  await closeAlert(page, 'Coba nanti');
  await control.mock({ path: `${CREATE}/song`, drop: true });
  await publish.click();
  await closeAlert(page, 'Please try again');
  await expect(page.getByText('Lagu berhasil diupload')).toHaveCount(0);
  await expect(page.getByLabel('Song Title')).toHaveValue('Hujan Lagi');
  await expect(page.getByRole('progressbar')).toHaveAttribute('aria-valuenow', '90');

  // This time, the service saves the song, but its response is lost. So at the next attempt, the app finds the song in the
  // member's portfolio, and asks whether to send it again.
  await dropResponses(page, /create_journey\/song/);
  await publish.click();
  await closeAlert(page, 'Please try again');
  await publish.click();
  await answerDuplicateDialog(page, 'Hujan Lagi', 'Tidak usah');
  await expect(page.getByText('Lagu berhasil diupload')).toBeVisible();
  await declineReview(page);
  await profile.getByRole('button', { name: 'Putar Hujan Lagi' }).click();
  await expect(profile.getByRole('button', { name: 'Jeda Hujan Lagi' })).toBeVisible();
  await expect.poll(playingSongs).toHaveLength(1);
  await page.getByRole('tab', { name: 'POSTINGAN' }).click();
  await expect.poll(playingSongs, { timeout: 5000 }).toEqual([]);
  const sent = await requestBodies(control, `${CREATE}/song`);
  expect(sent).toHaveLength(3);
  expect(sent[2]).toMatchObject({ title: 'Hujan Lagi', genre: ['Folk'], size_song: readFileSync(SONG).length, year: '2026' });
  // The file was uploaded twice, because the first response had no id.
  expect(await control.requests('/v1/music/upload')).toHaveLength(2);
});

test('a member who has reached the upload limit for songs is offered a larger package', async ({ app, page }) => {
  await app.openAt('812', 'Song', { limit: true, userType: 'free' });
  await page.getByText('Add Songs from Storage').click();
  await button(page, 'Upgrade to Premium').click();
  await expect(app.screen('MembershipScreen')).toBeVisible();
  await expect(page.getByText('Oops...!')).toBeHidden();

  await page.route(/key_name=package/, (route) => route.abort());
  await app.openAt('812', 'Song', { limit: true, userType: 'basic' });
  await page.getByText('Add Songs from Storage').click();
  await button(page, 'Upgrade to Premium Pro').click();
  await closeAlert(page);
  await page.unroute(/key_name=package/);
  await button(page, 'Upgrade to Premium Pro').click();
  await expect(app.screen('PromoteUser3').getByText('Pro', { exact: true })).toBeVisible();
});

test('the date picker of a performance opens at the month that is already set', async ({ app, page }) => {
  await app.openAt('813', 'EditExperiencePerformance', sampleRouteParams.EditExperiencePerformance);
  await button(page, /^Event Date/).click();
  await expect(page.getByRole('textbox', { name: 'Pilih tanggal' })).toHaveValue('2026-10-01');
});

test("a song can't be changed during its upload, and isn't saved if the member discards it", async ({ app, control, page }) => {
  await app.openAt('812', 'SongFileForm', { id: '13001' });
  const release = await delayResponses(page, /music\/upload/);
  await app.screen('SongFileForm').getByText('Ubah lagu').click();
  await choose(page, 'Upload lagu', SONG);
  await button(page, 'Selanjutnya').click();
  await button(page, 'Publish').click();
  await page.getByLabel('Song Title').click({ force: true });
  await page.keyboard.type(' (live)');
  // Screen readers and external keyboards focus a field without a touch.
  await page.getByLabel('Song Title').focus();
  await page.keyboard.type(' (live)');
  await expect(page.getByLabel('Song Title')).toHaveValue('Tiga Pagi');
  await app.phone('back');
  await expect(page.getByText('Upss, are you sure?')).toBeVisible();
  await button(page, 'Discard').click();
  await expect(app.screen('SongFileForm')).toHaveCount(0);
  await release();
  expect(await control.requests(`${EDIT}/song`)).toEqual([]);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('a member who leaves a song form while it is saving still gets the confirmation', async ({ app, control, page }) => {
  await app.openAt('812', 'WorkListScreen', { category: 'song', user: '812' });
  await button(page, 'Opsi Tiga Pagi').click();
  await button(page, 'Edit').click();
  await page.getByLabel('Song Title').fill('Empat Pagi');
  const release = await delayResponses(page, new RegExp(`${EDIT}/song`));
  await button(page, 'Publish').click();
  await expect.poll(async () => (await control.requests(`${EDIT}/song`)).length).toBe(1);
  await app.phone('back');
  await button(page, 'Discard').click();
  await expect(app.screen('SongFileForm')).toHaveCount(0);
  await release();
  await expect(page.getByText('Lagu berhasil diperbarui')).toBeVisible();
});

const SAVING = /(create|edit)_journey/;

for (const { from, form, parameters, fields, save, close, confirmation } of [
  {
    from: 'ArtistSpotlightScreen',
    form: 'ProfileAddVideoScreen',
    parameters: undefined,
    fields: { 'Link Video': 'https://www.youtube.com/watch?v=VlmTeras001', 'Judul Video': 'Sesi teras' },
    save: 'Upload',
    close: 'Kembali',
    confirmation: 'Video berhasil diupload',
  },
  {
    from: 'ProfileAddSongScreen',
    form: 'SongLinkForm',
    parameters: undefined,
    fields: { 'Link Song': 'open.spotify.com/track/1', 'Song Title': 'Sesi teras' },
    save: 'Save',
    close: 'Tutup',
    confirmation: undefined,
  },
  {
    from: 'ArtistSpotlightScreen',
    form: 'EditExperienceMusic',
    parameters: sampleRouteParams.EditExperienceMusic,
    fields: {},
    save: 'Save',
    close: 'Kembali',
    confirmation: undefined,
  },
] as const) {
  test(`${form} can be closed while it is saving`, async ({ app, control, page }) => {
    await app.openAt('812', from);
    await app.goTo(form, parameters);
    for (const [label, value] of Object.entries(fields)) await page.getByLabel(label).fill(value);
    const release = await delayResponses(page, SAVING);
    await button(page, save).click();
    await expect.poll(async () => (await control.requests()).filter(({ path }) => SAVING.test(path)).length).toBe(1);
    await button(app.screen(form), close).click();
    await expect(app.screen(form)).toHaveCount(0);
    await release();
    if (confirmation) await expect(app.screen(from).getByText(confirmation)).toBeVisible();
    await expect(app.screen(from)).toBeVisible();
  });
}

for (const { work, from, parameters, edit, field, save } of [
  {
    work: 'song link',
    from: 'WorkListScreen',
    parameters: { category: 'song', user: '812' },
    edit: [/^Opsi (Jalan Pulang|Koreksi)/, 'Edit'],
    field: 'Song Title',
    save: 'Save',
  },
  {
    work: 'video',
    from: 'WorkListScreen',
    parameters: { category: 'video', user: '812' },
    edit: [/^Opsi/, 'Edit'],
    field: 'Judul Video',
    save: 'Upload',
  },
  {
    work: 'role in music',
    from: 'WorkListScreen',
    parameters: { category: 'journey', user: '812' },
    edit: [/^Opsi/, 'Edit'],
    field: 'Tell us about this journey!',
    save: 'Save',
  },
  {
    work: 'performance',
    from: 'WorkListScreen',
    parameters: { category: 'performance', user: '812' },
    edit: [/^Opsi/, 'Edit'],
    field: 'Nama Event',
    save: 'Simpan',
  },
  {
    work: 'performance with a description',
    from: 'ListExperienceScreen',
    parameters: { category: 'performance', idUser: '812' },
    edit: [/^Edit /],
    field: 'Tell us about this event!',
    save: 'Save',
  },
] as const) {
  test(`a second correction of a ${work} keeps the first one`, async ({ app, page }) => {
    await app.openAt('812', from, parameters);
    const openForm = async () => {
      for (const name of edit) await button(page, name).first().click();
    };
    await openForm();
    await page.getByLabel(field).fill('Koreksi pertama');
    const reloaded = page.waitForResponse(/\/v1\/journey(\/experience)?\?/);
    await button(page, save).click();
    await expect(page.getByLabel(field)).toHaveCount(0);
    await reloaded;
    await openForm();
    await expect(page.getByLabel(field)).toHaveValue('Koreksi pertama');
  });
}

test('a performance that was corrected in one of its two forms keeps the correction in the other one', async ({ app, page }) => {
  await app.openAt('812', 'WorkListScreen', { category: 'performance', user: '812' });
  await expect(button(page, /^Opsi/).first()).toBeVisible();
  await app.goTo('ListExperienceScreen', { category: 'performance', idUser: '812' });
  await button(page, /^Edit /)
    .first()
    .click();
  await page.getByLabel('Event Title').fill('Koreksi pertama');
  await button(page, 'Save').click();
  await expect(app.screen('EditExperiencePerformance')).toHaveCount(0);
  await app.phone('back');
  await button(page, 'Opsi Koreksi pertama').click();
  await button(page, 'Edit').click();
  await expect(page.getByLabel('Nama Event')).toHaveValue('Koreksi pertama');
});

test("a new title doesn't change the audio file of a song", async ({ app, control, page }) => {
  await app.openAt('812', 'WorkListScreen', { category: 'song', user: '812' });
  await button(page, 'Opsi Tiga Pagi').click();
  await button(page, 'Edit').click();
  await page.getByLabel('Song Title').fill('Empat Pagi');
  await button(page, 'Publish').click();
  await expect(page.getByText('Lagu berhasil diperbarui')).toBeVisible();
  await expect(app.screen('WorkListScreen').getByText('Empat Pagi')).toBeVisible();
  expect(await control.requests('/v1/music/upload')).toEqual([]);
  expect((await requestBodies(control, `${EDIT}/song`))[0]).toMatchObject({
    title: 'Empat Pagi',
    id_song: '24601',
    size_song: 0,
    cover_image: expect.stringMatching(/^data:/),
  });
});

test('a song whose cover failed to load can be saved after the connection is back', async ({ app, page }) => {
  await app.openAt('812', 'WorkListScreen', { category: 'song', user: '812' });
  await button(page, 'Opsi Tiga Pagi').click();
  // The request for the cover gets no response.
  await page.route(/\/media\//, () => undefined);
  await button(page, 'Edit').click();
  await page.getByLabel('Song Title').fill('Empat Pagi');
  await button(page, 'Publish').click();
  await closeAlert(page, 'Please try again');
  await page.unroute(/\/media\//);
  await expect(page.getByLabel('Song Title')).toHaveValue('Empat Pagi');
  await button(page, 'Publish').click();
  await expect(page.getByText('Lagu berhasil diperbarui')).toBeVisible();
});

test('a video needs a URL that responds', async ({ app, control, page }) => {
  const profile = await openProfile(app);
  await profile.getByText('Tambahkan Video +').click();
  await page.getByLabel('Link Video').fill('https://tidak-ada.example.com/video');
  await page.getByLabel('Judul Video').fill('Sesi teras');
  await button(page, 'Upload').click();
  await closeAlert(page, 'Please insert valid video url');
  expect(await control.requests(`${CREATE}/video`)).toEqual([]);

  await page.getByLabel('Link Video').fill('www.youtube.com/watch?v=VlmTeras001');
  await button(page, 'Upload').click();
  await expect(page.getByText('Video berhasil diupload')).toBeVisible();
  await expect(profile.getByText('Sesi teras')).toBeVisible();
  await expect(profile.locator('img[src*="/vi/VlmTeras001/"]')).toHaveCount(1);
});

test('the review prompt appears when the portfolio has all four kinds of works', async ({ app, control, page }) => {
  await control.mock({ path: '/v2/profile/journey', query: { type: 'video' }, body: { code: 200, result: [] } });
  const profile = await openProfile(app);
  await profile.getByText(/^(Tambahkan|Upload) Video/).click();
  await page.getByLabel('Link Video').fill('https://www.youtube.com/watch?v=VlmTeras001');
  await page.getByLabel('Judul Video').fill('Sesi teras');
  await button(page, 'Upload').click();
  await declineReview(page);
});

test('a photo that is too large is rejected, and going back a step keeps the title', async ({ app, control, page }, testInfo) => {
  // Pass this photo to the browser as a path. Sending its 35 MB could take longer than the time limit.
  const largePhoto = testInfo.outputPath('besar.bmp');
  writeFileSync(largePhoto, randomBitmap(3400, 3400));
  const profile = await openProfile(app);
  await profile.getByText('Tambahkan Foto +').click();
  const next = button(page, 'Selanjutnya');
  await button(page, 'Upload Photo').click();
  await choose(page, 'Select from library', largePhoto);
  await expect(page.getByText('Failed, too big image')).toBeVisible();
  await expect(next).toHaveCount(0);
  await button(page, 'Upload Photo').click();
  await choose(page, 'Select from library', PICTURE);
  await expect(page.getByText('Photo berhasil diupload')).toBeVisible();
  await next.click();
  await page.getByLabel('Photo Title').fill('Ombak');
  await page.getByLabel('Caption').pressSequentially('x'.repeat(91));
  await expect(page.getByText('90/90')).toBeVisible();
  await app.phone('back');
  await next.click();
  await expect(page.getByLabel('Photo Title')).toHaveValue('Ombak');
  await button(page, 'Upload').click();
  await expect(page.getByText('Photo berhasil ditambahkan')).toBeVisible();
  expect((await requestBodies(control, `${CREATE}/visual_art`))[0]).toMatchObject({
    description: 'x'.repeat(90),
    image_name: ['ombak.jpg'],
  });
});

test('a photo is saved only once, even if the response to its upload is lost', async ({ app, control, page }) => {
  const profile = await openProfile(app);
  await profile.getByText('Tambahkan Foto +').click();
  await button(page, 'Upload Photo').click();
  await choose(page, 'Select from library', PICTURE);
  await button(page, 'Selanjutnya').click();
  await page.getByLabel('Photo Title').fill('Ombak pagi');
  await page.getByLabel('Caption').fill('Dari dermaga');
  await dropResponses(page, /create_journey\/visual_art/);
  await control.mock({ path: '/v2/profile/journey', query: { type: 'visual_art' }, drop: true });
  await button(page, 'Upload').click();
  await closeAlert(page, 'Please try again');
  // The app can't load the list of photos, so it doesn't know whether the service has saved the photo. It must not send the
  // photo again.
  await button(page, 'Upload').click();
  await closeAlert(page, 'Please try again');
  await button(page, 'Upload').click();
  await answerDuplicateDialog(page, 'Ombak pagi', 'Tidak usah');
  await expect(page.getByText('Photo berhasil ditambahkan')).toBeVisible();
  expect(await control.requests(`${CREATE}/visual_art`)).toHaveLength(1);

  for (const reader of ['812', '813']) {
    await app.openAt(reader, 'WorkListScreen', { category: 'picture', user: '812' });
    await expect(app.screen('WorkListScreen').getByText('Ombak pagi')).toHaveCount(1);
  }
});

test('an artwork disappears from all screens only after the service has deleted it', async ({ app, control, page }) => {
  const profile = await openProfile(app);
  await profile.getByRole('button', { name: /Lainnya$/ }).click();
  const grid = app.screen('ArtworkGridScreen');
  await grid.getByRole('button', { name: 'Foto panggung' }).click();
  const gallery = app.screen('GalleryScreen');
  await expect(gallery.getByText('6/11')).toBeVisible();

  const deleteByLongPress = async () => {
    // Wait until the dialog of the previous deletion has disappeared.
    await expect(button(page, 'Hapus')).toHaveCount(0);
    await gallery.getByRole('img', { name: 'Foto panggung' }).hover({ force: true });
    await page.mouse.down();
    await button(page, 'Hapus').waitFor();
    await page.mouse.up();
    await button(page, 'Hapus').click();
    await expect(page.getByText('Hapus Artwork')).toBeVisible();
    await button(page, 'Hapus').click();
  };
  await control.mock({ path: REMOVE, refuse: { code: 500, message: 'Belum bisa' } });
  await deleteByLongPress();
  await closeAlert(page, 'Belum bisa');
  await expect(gallery.getByText('6/11')).toBeVisible();
  await deleteByLongPress();
  await expect(gallery.getByText('6/10')).toBeVisible();
  await expect(gallery.getByText('Ilustrasi lirik')).toBeVisible();
  await app.phone('back');
  await expect(grid.getByRole('button', { name: 'Ilustrasi lirik' })).toBeVisible();
  await expect(grid.getByRole('button', { name: 'Foto panggung' })).toHaveCount(0);
  await app.phone('back');
  await expect(profile.getByRole('button', { name: '+ 6 Lainnya' })).toBeVisible();
});

test('a performance can be saved without a photo, and keeps its photos when it is edited', async ({ app, control, page }) => {
  const profile = await openProfile(app);
  await profile.getByText('Tambahkan Experience +').click();
  const save = button(page, 'Simpan');
  // The name must not contain a line break, even if the member pastes a text with one or presses the return key.
  await page.getByLabel('Nama Event').fill('Panggung\nSenja');
  await page.getByLabel('Nama Event').press('Enter');
  await page.getByLabel('Lokasi Event').fill('Bandung');
  await button(page, /^Role/).click();
  await searchFor(page.getByPlaceholder('Search role here...'), 'penabuh meja');
  await button(page, 'Create New').click();
  await expect(save).toBeDisabled();
  await page.getByText('Saya pemain solo (Solo Performance)').click();
  await save.click();
  await expect(page.getByText('Experience berhasil ditambahkan')).toBeVisible();
  await declineReview(page);
  const now = new Date();
  expect((await requestBodies(control, `${CREATE}/performance_journey`))[0]).toEqual({
    id_user: '812',
    title: 'Panggung Senja',
    event_date: `${String(now.getMonth() + 1).padStart(2, '0')}/${now.getFullYear()}`,
    event_location: 'Bandung',
    role: 'penabuh meja',
    company: 'Solo Performance',
    media: [],
  });

  await profile.getByRole('button', { name: 'Opsi Pekan Jazz Kota Dingin' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Edit' }).click();
  await button(page, 'Upload Foto').click();
  await choose(page, 'Select from library', PICTURE);
  await expect(page.getByText('ombak.jpg')).toBeVisible();
  await save.click();
  await expect(page.getByText('Experience berhasil diperbarui')).toBeVisible();
  const [edited] = await requestBodies(control, `${EDIT}/performance_journey`);
  const [first, second, added, ...others] = edited?.media as string[];
  expect([first, second].every((url) => url?.includes('/media/news/'))).toBe(true);
  expect(others).toEqual([]);
  const size = await page.evaluate(async (text) => {
    const picture = new Image();
    picture.src = `data:image/jpeg;base64,${text}`;
    await picture.decode();
    return [picture.naturalWidth, picture.naturalHeight];
  }, added ?? '');
  expect(size).toEqual([620, 620]);
  expect(edited?.event_date).toBe('03/2020');
});

test('a performance keeps a date that the app cannot read', async ({ app, control, page }) => {
  const event_date = 'Maret 2020';
  const experience = readJourney({
    id_journey: 1,
    title: 'Panggung Senja',
    additional_data: { event_date, event_location: 'Bandung', role: 'Gitaris', company: 'Kabut Pagi' },
  });
  await app.openAt('812', 'CreateExperiencePerformance', { experience });
  await button(page, 'Simpan').click();
  await expect.poll(() => requestBodies(control, `${EDIT}/performance_journey`)).toMatchObject([{ event_date }]);
});

test('a current role can be added, and a photo of another role can be removed before its other photos have loaded', async ({
  app,
  control,
  page,
}) => {
  await app.openAt('812', 'CreateExperience');
  await button(page, 'Music Experience').click();
  const next = button(page, 'NEXT');
  await button(page, /^What is your role/).click();
  await searchFor(page.getByPlaceholder('Search role here...'), 'penabuh meja');
  await button(page, 'Create New').click();
  await button(page, /^Band\/Artist/).click();
  await searchFor(page.getByPlaceholder('Search here...'), 'Orkes Dapur');
  await button(page, 'Create New').click();
  await button(page, /^Start Date/).click();
  await page.getByLabel('Pilih tanggal').last().fill('2024-02-10');
  await page.getByText('OK', { exact: true }).click();
  await page.getByText('I currently work in this role').click();
  await expect(page.getByText('Present')).toBeVisible();
  await page.getByLabel('Tell us about this journey!').fill('Panci dan meja.');
  await expect(next).toBeDisabled();
  await button(page, 'Tambah foto').click();
  await choose(page, 'Select from library', PICTURE);
  await next.click();
  await expect(page.getByText('Hurray!')).toBeVisible();
  expect((await requestBodies(control, `${CREATE}/music_journey`))[0]).toMatchObject({ startJoin: '02/2024', until: 'Now' });

  await app.goTo('ListExperienceScreen', { idUser: '812', category: 'music', title: 'Pengalaman' });
  await expect(page.getByText('Februari 2024  •  Now')).toBeVisible();
  const release = await delayResponses(page, /\/media\/news\/.*/);
  await button(page, 'Edit Session Player').click();
  await button(page, 'Hapus foto 1').click();
  await expect(button(page, 'Hapus foto 3')).toHaveCount(0);
  await button(page, 'Save').click();
  expect(await control.requests(`${EDIT}/music_journey`)).toEqual([]);
  await release();
  await expect(app.screen('EditExperienceMusic')).toHaveCount(0);
  const [edited] = await requestBodies(control, `${EDIT}/music_journey`);
  expect(edited?.media).toHaveLength(2);
});

test("texts of older works that are too long aren't cut", async ({ app, page }) => {
  const work = readJourney({ description: 'd'.repeat(170) });
  for (const route of ['EditExperienceMusic', 'EditExperiencePerformance'] as const) {
    await app.openAt('812', route, { experience: work });
    await expect(page.getByText('170/160')).toBeVisible();
  }
  await app.openAt('812', 'ProfileAddArtScreen', { initialValues: [work] });
  await button(page, 'Selanjutnya').click();
  await expect(page.getByText('170/90')).toBeVisible();
});

test('a song list plays one song at a time and opens links, and only its owner can edit it', async ({ app, page }) => {
  const playingSongs = await trackPlayingSongs(page);
  await app.openAt('812', 'WorkListScreen', { category: 'song', user: '812' });
  const list = app.screen('WorkListScreen');
  await list.getByRole('button', { name: 'Putar Angin Laut' }).click();
  await expect(list.getByRole('button', { name: 'Jeda Angin Laut' })).toBeVisible();
  await list.getByRole('button', { name: 'Putar Kereta Malam' }).click();
  await expect(list.getByRole('button', { name: 'Jeda Kereta Malam' })).toBeVisible();
  await expect(list.getByRole('button', { name: 'Putar Angin Laut' })).toBeVisible();
  await expect.poll(playingSongs).toHaveLength(1);
  const rerendered = await trackRerenders(list, 'song-');
  await expect.poll(rerendered).not.toEqual([]);
  expect(await rerendered()).toHaveLength(1);
  await list.getByRole('button', { name: 'Opsi Kereta Malam' }).click();
  await button(page, 'Delete').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await expect(list.getByText('Kereta Malam')).toHaveCount(0);
  await expect.poll(playingSongs).toEqual([]);

  await list.getByRole('button', { name: 'Opsi Jalan Pulang (live)' }).click();
  await button(page, 'Edit').click();
  await expect(button(page, 'Save')).toBeDisabled();
  await page.getByLabel('Song Title').fill('Jalan Lain');
  await button(page, 'Save').click();
  await page.context().route('https://open.spotify.com/**', (route) => route.fulfill({ body: 'Spotify' }));
  const opened = page.waitForEvent('popup');
  await list.getByRole('link', { name: 'Buka Jalan Lain' }).click();
  const outside = await opened;
  await outside.waitForURL('https://open.spotify.com/track/senja-jalan-pulang');
  expect(await outside.evaluate(() => [window.opener, document.referrer]), 'the page has no access to the app').toEqual([
    null,
    '',
  ]);

  await app.openAt('813', 'WorkListScreen', { category: 'song', user: '812' });
  await expect(list.getByText('Jalan Lain')).toBeVisible();
  await expect(list.getByText('Add Song')).toHaveCount(0);
  await expect(list.getByRole('button', { name: /^Opsi/ })).toHaveCount(0);
});
