import { expect } from '@playwright/test';

import { test } from '../fixtures';

test('a profile with 300 photos of concerts only loads the photos near the visible part', async ({ control, openApp }) => {
  const concerts = Array.from({ length: 50 }, (_, concert) => ({
    id_journey: concert + 1,
    title: `Konser ${concert + 1}`,
    additional_data: JSON.stringify({
      media: Array.from({ length: 6 }, (_photo, photo) => `https://velumo.example.com/concert/${concert + 1}-${photo}.jpg`),
    }),
  }));
  await control.mock({
    path: '/v2/profile/journey',
    query: { type: 'performance_journey' },
    times: 0,
    body: { code: 200, result: concerts },
  });
  const phone = openApp({ member: '812' });
  await phone.waitFor('Artist Spotlight');
  await phone.open('ProfileScreenNoTab', { idUser: '813' });
  await phone.waitFor('Konser 50');
  await phone.waitForIdle();
  const photos = () =>
    [...phone.screen.visibleViews()]
      .map(({ node }) => JSON.stringify(node.props.source))
      .filter((source) => source?.includes('/concert/'));
  expect(photos().length).toBeLessThan(60);
  phone.screen.reveal(phone.screen.find('Konser 50')!);
  await phone.waitFor(() => photos().some((source) => source?.includes('/50-')));
});
