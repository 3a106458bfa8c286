import { setTimeout as pause } from 'node:timers/promises';

import { test } from '../fixtures';

test('with a screen reader, members can open a post, close the reply sheet and pause a video', async ({ openApp }) => {
  const phone = openApp({ member: '812', hasScreenReader: true });
  await phone.press('Feed');
  // By default, VoiceOver presses the middle of an element. In this post, photos are there, but the double tap must open the
  // post and not a photo.
  await phone.doubleTap(/^Baru sadar/);
  await phone.waitForRoute('FeedDetailScreen');
  await phone.doubleTap('Balas');
  await phone.waitFor(/^Membalas/);
  phone.accessibilityEscape(/^Membalas/);
  await phone.waitFor(() => !phone.screen.find(/^Membalas/));

  await phone.open('PremiumVideoFull', { id_ads: '2901' });
  await phone.waitFor('Jeda');
  // Without a screen reader, the video's controls would be hidden after this time.
  await pause(4000);
  await phone.doubleTap('Jeda');
  await phone.waitFor('Putar');
});
