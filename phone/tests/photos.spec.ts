import { setTimeout as pause } from 'node:timers/promises';

import { expect } from '@playwright/test';

import { test } from '../fixtures';
import type { Phone } from '../phone';
import type { Touchable } from '../screen';

const PICTURE = 'service/media/artworks/batik.jpg';

test('a photo is chosen, or not after all, and the screen still takes touches', async ({ openApp }) => {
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

test('a sheet that is gone with the answer leaves the screen to the member', async ({ openApp }) => {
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

test('two quick taps open one camera, and its photo is taken over', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  phone.pickerChoice = { picture: PICTURE };
  await phone.waitFor('Artist Spotlight');
  await phone.open('FeedPostScreen');
  await phone.press('Ambil foto', 2);
  await phone.waitFor(/^Hapus foto/);
  expect(phone.requestLog.filter((asked) => asked === 'the camera opens')).toHaveLength(1);
});

const closings: Record<string, (phone: Phone, close: Touchable) => Promise<unknown>> = {
  'by a link that leads away': async (phone) => {
    phone.openLink('profile/813');
    await phone.waitForRoute('ProfileScreenNoTab');
  },
  'in the moment before': (phone, close) => phone.touch(close),
};
for (const [how, closeSheet] of Object.entries(closings)) {
  test(`a sheet that is closed while a photo is chosen, ${how}, leaves the screen to the member`, async ({ openApp }) => {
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

test('a photo that never arrives holds up neither the screen nor the next one', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  phone.pickerChoice = { download: new Promise(() => undefined) };
  await phone.waitFor('Artist Spotlight');
  await phone.open('FeedbackScreen');
  await phone.press('Upload Foto');
  await phone.press('Take Photo');
  await pause(2000);
  await phone.press('Tutup');
  phone.pickerChoice = { picture: PICTURE };
  // Android takes the next one for a second tap.
  for (let tries = 0; tries < 2 && !phone.screen.find('UPLOADED FILES'); tries += 1) {
    await phone.press('Upload Foto');
    await phone.press('Take Photo');
    await pause(2000);
  }
  await phone.waitFor('UPLOADED FILES');
});

test('a photo that comes slowly from the cloud is sent once, though the member presses again', async ({ openApp }) => {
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
  // A second library would be open by then.
  await pause(1500);
  arrive();
  const sent = () => phone.requestLog.filter((asked) => asked.includes('post_comment'));
  await phone.waitFor(() => sent().length > 0);
  await phone.waitForIdle();
  expect(sent()).toHaveLength(1);
});
