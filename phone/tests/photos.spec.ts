import { readdirSync } from 'node:fs';
import { setTimeout as pause } from 'node:timers/promises';

import { expect } from '@playwright/test';

import { test } from '../fixtures';
import type { Phone } from '../phone';
import type { Touchable } from '../screen';

const PICTURE = 'service/media/artworks/batik.jpg';

test('the screen still reacts to touches after the member has chosen a photo or cancelled', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  await phone.waitFor('Artist Spotlight');
  for (const choice of [{}, { picture: PICTURE }]) {
    phone.pickerChoice = choice;
    await phone.open('ProfileUpdateScreen');
    await phone.press('Profile Picture');
    await phone.press('Select from library');
    await phone.waitFor(() => !phone.screen.find('Select from library'));
    await phone.press('Kembali');
    await phone.waitForRoute('ExploreScreen');
  }
});

test('the screen still reacts to touches when its sheet closes as soon as a photo is chosen', async ({ openApp }) => {
  const phone = openApp({ member: '813' });
  phone.pickerChoice = { picture: PICTURE };
  await phone.waitFor('Artist Spotlight');
  await phone.press('Profile');
  await phone.press('Ganti sampul');
  await phone.press('Choose from Library');
  await phone.waitFor(() => !phone.screen.find('Choose from Library'));
  await phone.press('Ganti sampul');
  await phone.waitFor('Choose from Library');
});

test('two quick taps open the camera only once, and its photo is added to the post', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  phone.pickerChoice = { picture: PICTURE };
  await phone.waitFor('Artist Spotlight');
  await phone.open('FeedPostScreen');
  await phone.press('Ambil foto', 2);
  await phone.waitFor(/^Hapus foto/);
  expect(phone.requestLog.filter((entry) => entry === 'the camera opens')).toHaveLength(1);
});

test('the copies of chosen photos and songs are deleted after the next start, and new ones are kept', async ({ openApp }) => {
  const choosePhotoAndSong = async (phone: Phone) => {
    phone.pickerChoice = { picture: PICTURE, file: 'service/media/songs/08-jalan-pulang.mp3' };
    await phone.waitFor('Artist Spotlight');
    await phone.open('FeedPostScreen');
    await phone.press('Pilih foto');
    await phone.waitFor(/^Hapus foto/);
    await phone.open('SongFileForm');
    await phone.press('Upload Audio File');
    await phone.press('Upload lagu');
    await phone.waitFor('Ganti lagu');
  };
  const copies = ({ deviceStorage }: Phone) =>
    readdirSync(new URL(deviceStorage.folder), { recursive: true, encoding: 'utf8' }).filter((path) =>
      /\.(jpe?g|mp3)$/.test(path),
    );

  const first = openApp({ member: '812' });
  await choosePhotoAndSong(first);
  expect(copies(first)).not.toEqual([]);
  const second = openApp({ deviceStorage: first.end() });
  await second.waitFor(() => copies(second).length === 0);

  const third = openApp({ deviceStorage: second.end() });
  await choosePhotoAndSong(third);
  const chosen = copies(third);
  await pause(2000);
  expect(copies(third)).toEqual(chosen);
});

const closings: Record<string, (phone: Phone, close: Touchable) => Promise<unknown>> = {
  'by a link to another screen': async (phone) => {
    phone.openLink('profile/813');
    await phone.waitForRoute('ProfileScreenNoTab');
  },
  'by a tap just before the photo library opens': (phone, close) => phone.touch(close),
};
for (const [how, closeSheet] of Object.entries(closings)) {
  test(`the screen still reacts to touches after the sheet below the photo picker was closed ${how}`, async ({ openApp }) => {
    const phone = openApp({ member: '812' });
    await phone.waitFor('Artist Spotlight');
    await phone.open('FeedbackScreen');
    await phone.press('Upload Foto');
    await phone.waitFor('Tutup');
    await phone.waitForIdle();
    const close = phone.screen.touchable(phone.screen.find('Tutup')!)!;
    await phone.press('Choose from Library');
    await closeSheet(phone, close);
    const { route } = phone;
    await phone.press('Kembali');
    await phone.waitFor(() => phone.route !== route);
  });
}

test('a photo that never finishes downloading blocks neither the screen nor the next photo', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  phone.pickerChoice = { download: new Promise(() => undefined) };
  await phone.waitFor('Artist Spotlight');
  await phone.open('FeedbackScreen');
  await phone.press('Upload Foto');
  await phone.press('Take Photo');
  await pause(2000);
  await phone.press('Tutup');
  phone.pickerChoice = { picture: PICTURE };
  // On Android, the member has to try twice. `expo-image-picker` still waits for the photo that never arrived, and therefore
  // cancels the first of these tries.
  for (let tries = 0; tries < 2 && !phone.screen.find('UPLOADED FILES'); tries += 1) {
    await phone.press('Upload Foto');
    await phone.press('Take Photo');
    await pause(2000);
  }
  await phone.waitFor('UPLOADED FILES');
});

test('a photo that downloads slowly from the cloud is sent only once, even if the member taps again', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  await phone.waitFor('Artist Spotlight');
  await phone.open('ChatScreen');
  await phone.press('Ayu Larasati');
  await phone.press('Kirim foto');
  await phone.waitFor('Choose from library');
  await phone.waitForIdle();
  const row = phone.screen.touchable(phone.screen.find('Choose from library')!)!;
  let arrive = (): void => undefined;
  phone.pickerChoice = { picture: PICTURE, download: new Promise<void>((resolve) => (arrive = resolve)) };
  await phone.touch(row);
  await pause(2500);
  await phone.touch(row);
  // The app must ignore the second tap. If it didn't, the photo library would open again during this pause.
  await pause(1500);
  arrive();
  const sent = () => phone.requestLog.filter((entry) => entry.includes('post_comment'));
  await phone.waitFor(() => sent().length > 0);
  await phone.waitForIdle();
  expect(sent()).toHaveLength(1);
});

test('the member closes the menu while a photo downloads, and chooses another one, and both are sent', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  const count = (entry: string) => phone.requestLog.filter((request) => request.includes(entry)).length;
  let arrive = (): void => undefined;
  const download = new Promise<void>((resolve) => (arrive = resolve));
  phone.pickerChoice = { picture: PICTURE, download };
  await phone.waitFor('Artist Spotlight');
  await phone.open('ChatScreen');
  await phone.press('Ayu Larasati');
  await phone.press('Kirim foto');
  await phone.press('Choose from library');
  await pause(2000);
  await phone.press('Tutup');
  await phone.waitFor(() => !phone.screen.find('Tutup'));

  phone.pickerChoice = { picture: 'service/media/artworks/kucing.jpg', download };
  // On Android, the member has to try twice, because `expo-image-picker` cancels the first try while a photo downloads.
  while (count('the photo library opens') < 2) {
    await phone.press('Kirim foto');
    await phone.press('Choose from library');
    await pause(1500);
  }
  arrive();
  await phone.waitFor(() => count('post_comment') === 2);
});
