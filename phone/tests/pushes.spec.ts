import { setTimeout as pause } from 'node:timers/promises';

import { expect } from '@playwright/test';

import { test } from '../fixtures';
import type { Os } from '../system';

const data = { id: '4711', id_notif: '4711', id_user: '813', url_mobile: 'internal_link', url: 'profile/813' };

/**
 * A push notification that the phone itself has shown, and not the app. After a tap, the native code of expo-notifications
 * passes it to the app in this format (see NotificationSerializer.java and NotificationRecords.swift).
 */
const PUSH_REQUEST = {
  android: { trigger: { type: 'push', channelId: null }, content: { title: null, data: { from: '123', ...data } } },
  ios: { trigger: { type: 'push', payload: { aps: { alert: 'Velumo' }, ...data } }, content: { title: 'Velumo', data: null } },
};
const tapOn = (os: Os, identifier: string) => ({
  actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
  notification: { date: os === 'ios' ? Date.now() / 1000 : Date.now(), request: { identifier, ...PUSH_REQUEST[os] } },
});

test('a tapped push notification opens its screen once, even if it starts the app, and not again at the next start', async ({
  control,
  openApp,
  os,
}) => {
  const first = tapOn(os, 'first');
  const phone = openApp({ member: '812', tappedNotification: first });
  await phone.waitForRoute('ProfileScreenNoTab');
  await phone.waitForIdle();

  await phone.open('ExploreScreen');
  await phone.leaveApp();
  phone.tapNotification(tapOn(os, 'second'));
  phone.returnToApp();
  await phone.waitForRoute('ProfileScreenNoTab');

  await phone.open('ExploreScreen');
  phone.tapNotification(tapOn(os, 'third'));
  await phone.waitForRoute('ProfileScreenNoTab');
  await phone.waitForIdle();
  expect((await control.requests()).filter(({ path }) => path.includes('pushClicked'))).toHaveLength(3);

  // When the member opens the app by its icon, Android delivers the first notification again. The app must ignore it.
  const next = openApp({ deviceStorage: phone.end(), tappedNotification: os === 'android' ? first : undefined });
  await next.waitFor('Artist Spotlight');
  await next.waitForIdle();
  await next.waitForRoute('ExploreScreen');
});

test('after a change of the text size, a tapped link opens its screen', async ({ openApp, os }) => {
  test.skip(os === 'ios', 'iOS never removes the screens');
  const phone = openApp({ member: '812' });
  await phone.waitFor('Artist Spotlight');
  await phone.waitForIdle();
  // Android removes all screens, but the app's code continues to run.
  await phone.leaveApp();
  phone.recreateActivity();
  phone.openLink('timeline/9001');
  phone.returnToApp();
  await phone.waitForRoute('FeedDetailScreen');
});

test('a link does not open again if the member leaves the app with "Back" and returns at once', async ({ openApp, os }) => {
  test.skip(os === 'ios', 'iPhones have no back button');
  const phone = openApp({ member: '812', link: 'profile/813' });
  await phone.waitForRoute('ProfileScreenNoTab');
  phone.back();
  await phone.waitForRoute('ExploreScreen');
  phone.back();
  phone.back();
  await phone.waitFor(() => !phone.hasActivity);
  phone.returnToApp();
  await phone.waitFor('Artist Spotlight');
  await phone.waitForIdle();
  await phone.waitForRoute('ExploreScreen');
});

test('a push notification that starts the app opens its screen, even if there is an update of the app', async ({
  openApp,
  os,
}) => {
  const before = openApp({ member: '812' });
  await before.waitFor('Artist Spotlight');
  await before.waitForIdle();
  const phone = openApp({
    deviceStorage: before.end(),
    tappedNotification: tapOn(os, 'first'),
    update: pause(500, { manifest: {} }),
  });
  await phone.waitForRoute('ProfileScreenNoTab');
});

test('after a member has signed out, the phone gets no push notifications, and has no cookies of web pages', async ({
  control,
  openApp,
}) => {
  const phone = openApp({ member: '812' });
  await phone.waitFor('Artist Spotlight');
  await phone.waitFor(() => phone.pushToken);
  await expect.poll(() => control.requests('/v1/notification/expo')).toMatchObject([{ body: { token: phone.pushToken } }]);
  await phone.open('SettingScreen');
  await phone.press('Log out');
  await expect.poll(() => phone.pushToken).toBe('');
  await phone.waitFor(() => phone.requestLog.includes('the cookies are deleted'));
});
