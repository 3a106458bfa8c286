import { setTimeout as pause } from 'node:timers/promises';

import { expect } from '@playwright/test';

import { test } from '../fixtures';
import type { Phone } from '../phone';

const OFFLINE = 'You seem to be offline';

const setNetwork = (phone: Phone, isConnected: boolean) =>
  phone.emit('netInfo.networkStatusDidChange', {
    type: isConnected ? 'wifi' : 'none',
    isConnected,
    details: null,
    isInternetReachable: isConnected,
  });

test('shows no offline message when a phone is offline only for a moment after waking up, but shows it when the phone stays offline', async ({
  openApp,
}) => {
  const phone = openApp({ member: '812' });
  await phone.waitFor('Artist Spotlight');
  await phone.leaveApp();
  setNetwork(phone, false);
  await pause(3500);
  phone.returnToApp();
  await pause(800);
  expect(phone.screen.find(OFFLINE)).toBeUndefined();
  setNetwork(phone, true);
  await phone.waitForIdle();
  setNetwork(phone, false);
  await phone.waitFor(OFFLINE);
});

test('reloads Home after a night in the background, even if the phone gets online only after the member has returned', async ({
  control,
  openApp,
}) => {
  const phone = openApp({ member: '812' });
  await phone.waitFor('Artist Spotlight');
  await phone.waitForIdle();
  await phone.leaveApp();
  setNetwork(phone, false);
  // The load directly after the return must fail. Use a refusal that the app doesn't report as an error, because an error report
  // would make the test fail.
  await control.mock({ path: '/v2/ads', refuse: { code: 404, message: 'Ads is empty' } });
  phone.returnToApp(10);
  await phone.waitForIdle();
  const before = phone.requestLog.length;
  setNetwork(phone, true);
  await phone.waitFor(() => phone.requestLog.slice(before).some((entry) => entry.includes('v2/ads')));
});

test('an unfinished post is restored if the phone ended the app in the background, but not after the member discarded it', async ({
  openApp,
}) => {
  const text = 'Latihan malam ini';
  const before = openApp({ member: '812' });
  await before.waitFor('Artist Spotlight');
  await before.open('FeedPostScreen');
  await before.type(text);
  // The camera covers the app, and doesn't return a photo.
  before.pickerChoice = { download: new Promise(() => undefined) };
  await before.press('Ambil foto');
  await before.leaveApp();

  const phone = openApp({ deviceStorage: before.end() });
  await phone.waitFor('Artist Spotlight');
  await phone.open('FeedPostScreen');
  await phone.waitFor(text);
  await phone.leaveApp();
  phone.returnToApp();
  await phone.press('Kembali');
  await phone.press('Batalkan');
  await phone.waitForRoute('ExploreScreen');
  await phone.open('FeedPostScreen');
  await phone.waitForIdle();
  expect(phone.screen.find(text)).toBeUndefined();
});
