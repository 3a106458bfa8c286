import { setTimeout as pause } from 'node:timers/promises';

import { expect } from '@playwright/test';

import { test } from '../fixtures';

const COMMENTS = '/v1/timeline/detail_comment';

const comments = Array.from({ length: 1000 }, (_, index) => ({
  id_comment: index + 1,
  full_name: `Ayu ${index + 1}`,
  comment: 'Halo',
}));

test('a new comment below 1000 others becomes visible without scrolling through all of them', async ({ control, openApp }) => {
  await control.mock({ path: COMMENTS, times: 0, body: { code: 200, result: comments } });
  const phone = openApp({ member: '812' });
  await phone.waitFor('Artist Spotlight');
  await phone.open('FeedDetailScreen', { idTimeline: '9001' });
  await phone.type('Aku ikut');
  await control.mock({
    path: COMMENTS,
    times: 0,
    body: { code: 200, result: [...comments, { id_comment: 1001, full_name: 'Ayu 1001', comment: 'Aku ikut' }] },
  });
  await phone.press('Post');
  await phone.waitFor(() => {
    expect(phone.screen.texts()).not.toContain('Ayu 500');
    return phone.screen.find('Ayu 1001');
  });

  // The member scrolls up so fast that the list suddenly stops at its start.
  phone.screen.reveal(phone.screen.find('Ayu 990')!);
  phone.screen.reveal(phone.screen.find(/^Komentar \(/)!);
  await phone.waitFor('Ayu 1');
});

test('a comment is sent even if the list would scroll to the text field during the tap on "Post"', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  await phone.waitFor('Artist Spotlight');
  await phone.open('FeedDetailScreen', { idTimeline: '9001' });
  await phone.type('Aku ikut');
  // The list scrolls half a second after the field was focused. A scroll during a tap would cancel the tap.
  await pause(450);
  await phone.touch(phone.screen.touchable(phone.screen.find('Post')!)!);
  await phone.waitFor(() => !phone.screen.find('8/150'));
});
