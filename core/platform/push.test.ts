import {
  addNotificationReceivedListener,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  unregisterForNotificationsAsync,
} from 'expo-notifications';
import type { DevicePushToken, Notification, NotificationResponse } from 'expo-notifications';

import { AppConfig } from './appConfig';
import { getPushToken, onPushReceived, onPushTapped, stopPushes } from './push';

jest.mock('expo-notifications', () => ({
  addNotificationReceivedListener: jest.fn(),
  addNotificationResponseReceivedListener: () => ({ remove: () => undefined }),
  clearLastNotificationResponse: () => undefined,
  DEFAULT_ACTION_IDENTIFIER: 'default',
  dismissAllNotificationsAsync: async () => undefined,
  getDevicePushTokenAsync: jest.fn(async () => ({ data: 'of the phone' })),
  getExpoPushTokenAsync: async ({ projectId }: { projectId: string }) => ({ data: `of Expo for ${projectId}` }),
  getLastNotificationResponse: jest.fn(),
  setNotificationHandler: () => undefined,
  unregisterForNotificationsAsync: jest.fn(),
}));

const tapOn = (identifier: string, url: string) =>
  ({
    actionIdentifier: 'default',
    notification: { date: 0, request: { identifier, trigger: null, content: { data: { url } } } },
  }) as unknown as NotificationResponse;

test('a tap that the phone reports again at a later start has the same id', () => {
  const opened = jest.fn();
  const start = (tap: NotificationResponse) => {
    jest.mocked(getLastNotificationResponse).mockReturnValue(tap);
    onPushTapped(opened)();
  };
  start(tapOn('a', 'profile/813'));
  start(tapOn('a', 'profile/813'));
  start(tapOn('b', 'timeline/9001'));
  const [[data, first], [, repeated], [, other]] = opened.mock.calls;
  expect(data).toEqual({ url: 'profile/813' });
  expect(repeated).toBe(first);
  expect(other).not.toBe(first);
});

test("the podcast player's own notification is not reported as received", () => {
  const received = jest.fn();
  onPushReceived(received);
  const [[listener]] = jest.mocked(addNotificationReceivedListener).mock.calls as [[(notification: Notification) => void]];
  const arrive = (trigger: object) =>
    listener({ date: 0, request: { trigger, content: { data: { id: '7' } } } } as unknown as Notification);
  arrive({ type: 'channel', channelId: 'velumoplay' });
  expect(received).not.toHaveBeenCalled();
  arrive({ type: 'push' });
  expect(received).toHaveBeenCalledWith({ id: '7' });
});

test.each([
  ['', 'of the phone'],
  ['velumo', 'of Expo for velumo'],
])('with the Expo project "%s", the push token is that %s', async (project, token) => {
  jest.replaceProperty(AppConfig, 'pushProjectId', project);
  expect(await getPushToken()).toBe(token);
});

test('after a sign-out, waits until the old push token is deleted before it requests the next one', async () => {
  const events: string[] = [];
  let finish: () => void = () => undefined;
  jest.mocked(unregisterForNotificationsAsync).mockReturnValue(new Promise((resolve) => (finish = resolve)));
  stopPushes();
  const token = getPushToken().then(() => events.push('new token'));
  await new Promise((resolve) => setTimeout(resolve, 0));
  events.push('old token deleted');
  finish();
  await token;
  expect(events).toEqual(['old token deleted', 'new token']);
});

test('after an offline sign-out, deletes the push token only when the pending request for it has a response', async () => {
  jest.useFakeTimers();
  const deletion = jest.mocked(unregisterForNotificationsAsync).mockReset();
  let respond: (token: DevicePushToken) => void = () => undefined;
  jest.mocked(getDevicePushTokenAsync).mockReturnValueOnce(new Promise((resolve) => (respond = resolve)));
  const token = getPushToken();
  stopPushes();
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(deletion).not.toHaveBeenCalled();
  respond({ type: 'ios', data: 'late' });
  await token;
  await getPushToken();
  expect(deletion).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
