import { setTimeout as pause } from 'node:timers/promises';

import { expect } from '@playwright/test';

import { test } from '../fixtures';

test('a sheet that closes while a finger is dragging it disappears', async ({ openApp }) => {
  const phone = openApp({ member: '813' });
  await phone.waitFor('Artist Spotlight');
  await phone.press('Profile');
  await phone.press('Ganti sampul');
  await phone.waitFor('Tutup');
  await phone.waitForIdle();
  const { at, target } = phone.screen.touchable(phone.screen.find('Tutup')!)!;
  const [x, y] = at;
  phone.screen.touch('topTouchStart', target, at);
  for (let moved = 0; moved <= 300; moved += 10) {
    phone.screen.touch('topTouchMove', target, [x, y + moved]);
    if (moved === 100) phone.accessibilityEscape('Tutup');
    await pause(16);
  }
  phone.screen.touch('topTouchEnd', target, [x, y + 300]);
  await phone.waitForIdle();
  await phone.waitFor(() => !phone.screen.find('Tutup'));
});

test('a tall picker stays on the screen, and moves only once when the keyboard opens or closes', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  const { screen } = phone;
  await phone.waitFor('Artist Spotlight');
  await phone.open('ProfileUpdateScreen');
  await phone.press('City');
  await phone.waitFor('Select City');
  await phone.waitForIdle();
  const title = screen.find('Select City')!;
  const field = screen.find('Search city here...')!;
  for (const change of [() => screen.focus(field), () => screen.blur(field)]) {
    const positions = new Set([screen.position(title)[1]]);
    change();
    for (const end = Date.now() + 600; positions.size < 2 || Date.now() < end; await pause(10))
      positions.add(screen.position(title)[1]);
    expect(positions.size).toBe(2);
    expect(Math.min(...positions)).toBeGreaterThan(0);
  }
});

test('after a guest has signed in with Apple, the sheets of the screen open that required an account', async ({
  openApp,
  os,
}) => {
  test.skip(os === 'android', 'Members can only sign in with Apple on iPhones');
  const phone = openApp();
  await phone.waitFor('Artist Spotlight');
  await phone.open('VelucastDetail', { id_ads: '2801', id_episode: '280102' });
  await phone.press('Continue with Apple');
  await phone.waitFor('This episode is available for premium users.');
  await phone.press('Tutup');
  await phone.press('Play');
  await phone.waitFor('Powered by Velumo');
});
