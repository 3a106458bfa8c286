import { setTimeout as pause } from 'node:timers/promises';

import { test } from '../fixtures';

test('by ear a post opens, the sheet of a reply can be left, and a video paused', async ({ openApp }) => {
  const phone = openApp({ member: '812', isReadOut: true });
  await phone.press('Feed');
  // Two photos lie at its middle.
  await phone.doubleTap(/^Baru sadar/);
  await phone.reaches('FeedDetailScreen');
  await phone.doubleTap('Balas');
  await phone.sees(/^Membalas/);
  phone.escape(/^Membalas/);
  await phone.sees(() => !phone.screen.find(/^Membalas/));

  await phone.open('PremiumVideoFull', { id_ads: '2901' });
  await phone.sees('Jeda');
  // By then the controls would be gone.
  await pause(4000);
  await phone.doubleTap('Jeda');
  await phone.sees('Putar');
});
