import { setTimeout as pause } from 'node:timers/promises';

import { test } from '../fixtures';

test('by ear a post opens, the sheet of a reply can be left, and a video paused', async ({ openApp }) => {
  const phone = openApp({ member: '812', hasScreenReader: true });
  await phone.press('Feed');
  // Two photos lie at its middle.
  await phone.doubleTap(/^Baru sadar/);
  await phone.waitForRoute('FeedDetailScreen');
  await phone.doubleTap('Balas');
  await phone.waitFor(/^Membalas/);
  phone.accessibilityEscape(/^Membalas/);
  await phone.waitFor(() => !phone.screen.find(/^Membalas/));

  await phone.open('PremiumVideoFull', { id_ads: '2901' });
  await phone.waitFor('Jeda');
  // By then the controls would be gone.
  await pause(4000);
  await phone.doubleTap('Jeda');
  await phone.waitFor('Putar');
});
