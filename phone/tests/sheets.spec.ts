import { setTimeout as pause } from 'node:timers/promises';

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
