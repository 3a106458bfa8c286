import { expect } from '@playwright/test';

import { test } from '../fixtures';

test('a shared link opens its screen, also when it starts the app', async ({ openApp }) => {
  const phone = openApp({ member: '812', link: 'profile/813' });
  await phone.reaches('ProfileScreenNoTab');
  await phone.calm();
  await phone.open('ExploreScreen');
  phone.openLink('timeline/9001');
  await phone.reaches('FeedDetailScreen');
});

test('a link that a guest has opened is followed after the sign-in', async ({ openApp }) => {
  const phone = openApp({ link: 'profile/813' });
  await phone.signIn();
  await phone.reaches('ProfileScreenNoTab');
});

test('a phone whose key store takes nothing starts the app', async ({ openApp }) => {
  const phone = openApp({ member: '812', hasBrokenKeys: true });
  await phone.sees('Artist Spotlight');
});

test('an update that never ends holds nobody up', async ({ openApp }) => {
  const phone = openApp({ member: '812', update: new Promise(() => undefined) });
  await phone.sees('Artist Spotlight');
});

test("Home's pictures are fetched when they are near, not all at the start", async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  await phone.sees('Artist Spotlight');
  await phone.calm();
  const fetched = () => [...phone.screen.seen()].filter(({ node }) => JSON.stringify(node.props.source)?.includes('/media/')).length;
  const atStart = fetched();
  const page = [...phone.screen.seen()].find(({ name }) => name === 'RCTScrollView');
  phone.screen.scrollTo(page!, 0, 1);
  await phone.sees(() => fetched() > atStart);
  phone.screen.scrollTo(page!, 0, 2 * phone.window.height);
  await phone.sees(() => fetched() > atStart + 10);
});

test('on a phone that lies on its side texts are as large as upright, and nobody outside is asked', async ({ openApp }) => {
  const largest: number[] = [];
  for (const isLying of [false, true]) {
    const phone = openApp({ member: '812', isLying });
    await phone.sees('Artist Spotlight');
    await phone.calm();
    expect(phone.asked.filter((asked) => !asked.includes('127.0.0.1'))).toEqual([]);
    largest.push(Math.max(...[...phone.screen.seen()].map(({ node }) => node.props.fontSize ?? 0)));
  }
  expect(largest[1]).toBe(largest[0]);
});

test('the clock stays readable over a dark head, once that has gone, and where a link leads from there', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  await phone.sees('Artist Spotlight');
  await phone.open('VideoListScreen');
  await phone.sees(() => phone.clock === 'light-content');
  const list = [...phone.screen.seen()].find(({ name }) => name === 'RCTScrollView');
  phone.screen.scrollTo(list!, 0, 400);
  await phone.sees(() => phone.clock === 'dark-content');

  await phone.press('Kembali');
  await phone.press('Feed');
  await phone.press(/^(\d )?Foto$/i);
  await phone.reaches('GalleryScreen');
  await phone.sees(() => phone.clock === 'light-content');
  phone.openLink('profile/813');
  await phone.reaches('ProfileScreenNoTab');
  await phone.press('Kembali');
  await phone.reaches('ExploreScreen');
  await phone.calm();
  expect(phone.clock).toBe('dark-content');
});
