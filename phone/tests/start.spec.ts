import { expect } from '@playwright/test';

import { test } from '../fixtures';

test('a shared link opens its screen, even if it starts the app', async ({ openApp }) => {
  const phone = openApp({ member: '812', link: 'profile/813' });
  await phone.waitForRoute('ProfileScreenNoTab');
  await phone.waitForIdle();
  await phone.open('ExploreScreen');
  phone.openLink('timeline/9001');
  await phone.waitForRoute('FeedDetailScreen');
});

test('a link that a guest has opened shows its screen after the sign-in, even if they have left the app to read an e-mail', async ({
  openApp,
}) => {
  const phone = openApp({ link: 'profile/813' });
  await phone.waitFor('Artist Spotlight');
  await phone.waitForIdle();
  await phone.leaveApp();
  phone.returnToApp();
  await phone.signIn();
  await phone.waitForRoute('ProfileScreenNoTab');
});

test("the app starts even if the phone's keychain can't save anything", async ({ openApp }) => {
  const phone = openApp({ member: '812', hasBrokenKeychain: true });
  await phone.waitFor('Artist Spotlight');
});

test('the notifications open without an error if the phone has no free storage', async ({ openApp }) => {
  const phone = openApp({ member: '812', isStorageFull: true });
  await phone.press('Notifications');
  await phone.waitForRoute('NotificationScreen');
  await phone.waitForIdle();
});

test('the app starts even if the download of an update never ends', async ({ openApp }) => {
  const phone = openApp({ member: '812', update: new Promise(() => undefined) });
  await phone.waitFor('Artist Spotlight');
});

test('a swipe to the right during the start does not lead to the empty screen below', async ({ openApp }) => {
  const phone = openApp({ member: '812', update: new Promise(() => undefined) });
  await phone.waitForRoute('LoadingScreen');
  const screens = [...phone.screen.visibleViews()].filter(({ name }) => /^RNSScreen$/.test(name));
  expect(screens.map(({ node }) => node.props.gestureEnabled)).toEqual([false]);
});

test('restarts when its window becomes narrower, but not just after the start, when the width may be wrong', async ({
  openApp,
  os,
}) => {
  test.skip(os === 'ios', 'iPhones always report the correct width');
  const phone = openApp({ member: '812' });
  const resize = (width: number) => {
    const pixels = { width, height: 2400, scale: 2.625, fontScale: 1, densityDpi: 420 };
    phone.emit('didUpdateDimensions', { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels });
  };
  const hasRestarted = () => phone.requestLog.includes('the code restarts');
  await phone.waitFor('Artist Spotlight');
  resize(788);
  await phone.waitForIdle();
  expect(hasRestarted()).toBe(false);

  await phone.leaveApp();
  phone.returnToApp(1);
  resize(700);
  await phone.waitFor(hasRestarted);
});

test('the dialog that forces an update returns after another alert, and only opens once if the app starts again', async ({
  control,
  openApp,
}) => {
  const minimum = { code: 200, message: 'OK', result: { value: '99.0.0' } };
  await control.mock({ path: '/v1/settings/detail', query: { key_name: 'min' }, times: 0, body: minimum });
  const refusal = { code: 500, message: 'Coba sebentar lagi ya', result: null };
  await control.mock({ path: '/v1/authentication/login', body: refusal });
  const phone = openApp();
  const alerts = () => phone.requestLog.flatMap((entry) => /^the alert "(.*)" opens$/.exec(entry)?.[1] ?? []);
  await phone.waitFor(() => alerts().length === 1);
  await phone.signIn();
  // On iOS, the first dialog is still open behind the other alert.
  const expected = ['Update Available', 'Oops!', ...(phone.isAndroid ? ['Update Available'] : [])];
  await phone.waitFor(() => alerts().length === expected.length);
  await phone.press('Log In');
  await phone.waitForRoute('ExploreScreen');
  await phone.waitForIdle();
  expect(alerts()).toEqual(expected);
});

test('Home loads its pictures shortly before they become visible, not all at the start', async ({ openApp }) => {
  const phone = openApp({ member: '812' });
  await phone.waitFor('Artist Spotlight');
  await phone.waitForIdle();
  const pictures = (address: RegExp) =>
    [...phone.screen.visibleViews()].filter(({ node }) => address.test(JSON.stringify(node.props.source))).length;
  const fetched = () => pictures(/\/media\//);
  const atStart = fetched();
  const page = [...phone.screen.visibleViews()].find(({ name }) => name === 'RCTScrollView');
  phone.screen.scrollTo(page!, 0, 1);
  await phone.waitFor(() => fetched() > atStart);
  phone.screen.scrollTo(page!, 0, 2 * phone.window.height);
  await phone.waitFor(() => fetched() > atStart + 10);
  await phone.waitForIdle();
  // The app shows `user.png` in place of a missing portrait. Every member on Home has a portrait, so it must not appear.
  expect(pictures(/icons.user\b/)).toBe(0);
});

test('texts are as large in landscape as in portrait orientation, and all requests go to the local service', async ({
  openApp,
}) => {
  const largest: number[] = [];
  for (const isLandscape of [false, true]) {
    const phone = openApp({ member: '812', isLandscape });
    await phone.waitFor('Artist Spotlight');
    await phone.waitForIdle();
    expect(phone.requestLog.filter((entry) => !entry.includes('127.0.0.1'))).toEqual([]);
    largest.push(Math.max(...[...phone.screen.visibleViews()].map(({ node }) => node.props.fontSize ?? 0)));
  }
  expect(largest[1]).toBe(largest[0]);
});

test('the status bar stays readable over a dark header, after scrolling past it, and after a link has opened another screen', async ({
  openApp,
}) => {
  const phone = openApp({ member: '812' });
  await phone.waitFor('Artist Spotlight');
  await phone.open('VideoListScreen');
  await phone.waitFor(() => phone.statusBarStyle === 'light-content');
  const list = [...phone.screen.visibleViews()].find(({ name }) => name === 'RCTScrollView');
  phone.screen.scrollTo(list!, 0, 400);
  await phone.waitFor(() => phone.statusBarStyle === 'dark-content');

  await phone.press('Kembali');
  await phone.press('Feed');
  await phone.press(/^(\d )?Foto$/i);
  await phone.waitForRoute('GalleryScreen');
  await phone.waitFor(() => phone.statusBarStyle === 'light-content');
  phone.openLink('profile/813');
  await phone.waitForRoute('ProfileScreenNoTab');
  await phone.press('Kembali');
  await phone.waitForRoute('ExploreScreen');
  await phone.waitForIdle();
  expect(phone.statusBarStyle).toBe('dark-content');
});
