import { expect } from '@playwright/test';

import { test } from '../fixtures';

const PICTURE = 'service/media/artworks/batik.jpg';

test('a photo is chosen, or not after all, and the screen still takes touches', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  await phone.sees('Artist Spotlight');
  for (const choice of [{}, { picture: PICTURE }]) {
    phone.choice = choice;
    await phone.open('ProfileUpdateScreen');
    await phone.press('Profile Picture');
    await phone.press('Select from library');
    await phone.sees(() => !phone.screen.find('Select from library'));
    await phone.press('Kembali');
    await phone.reaches('ExploreScreen');
  }
});

test('two quick taps open one camera, and its photo is taken over', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  phone.choice = { picture: PICTURE };
  await phone.sees('Artist Spotlight');
  await phone.open('FeedPostScreen');
  await phone.press('Ambil foto', 2);
  await phone.sees(/^Hapus foto/);
  expect(phone.asked.filter((asked) => asked === 'the camera opens')).toHaveLength(1);
});
