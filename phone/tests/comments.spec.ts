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
  // Half a second after the field was focused, the list scrolls to it. iPhones ignore a tap while a list scrolls, so wait longer.
  await phone.waitForIdle(1500);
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
