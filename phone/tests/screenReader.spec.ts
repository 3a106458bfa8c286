import { setTimeout as pause } from 'node:timers/promises';

import { test } from '../fixtures';

test('with a screen reader, members can open a post, close the reply sheet and pause a video', async ({ openApp }) => {
  const phone = openApp({ member: '812', hasScreenReader: true });
  await phone.press('Feed');
  // The middle of this post is covered by photos. By default, VoiceOver presses the middle of an element and would open a
  // photo. But a double tap must open the post.
  await phone.doubleTap(/^Baru sadar/);
  await phone.waitForRoute('FeedDetailScreen');
  await phone.doubleTap('Balas');
  await phone.waitFor(/^Membalas/);
  phone.accessibilityEscape(/^Membalas/);
  await phone.waitFor(() => !phone.screen.find(/^Membalas/));

  await phone.open('PremiumVideoFull', { id_ads: '2901' });
  await phone.waitFor('Jeda');
  // Usually, the video's controls disappear during this pause. With a screen reader, they must stay visible.
  await pause(4000);
  await phone.doubleTap('Jeda');
  await phone.waitFor('Putar');
});
