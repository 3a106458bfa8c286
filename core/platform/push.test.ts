import { addNotificationReceivedListener, getLastNotificationResponse } from 'expo-notifications';
import type { Notification, NotificationResponse } from 'expo-notifications';

import { AppConfig } from './appConfig';
import { getPushToken, onPushReceived, onPushTapped } from './push';

jest.mock('expo-notifications', () => ({
  addNotificationReceivedListener: jest.fn(),
  addNotificationResponseReceivedListener: () => ({ remove: () => undefined }),
  clearLastNotificationResponse: () => undefined,
  DEFAULT_ACTION_IDENTIFIER: 'default',
  getDevicePushTokenAsync: async () => ({ data: 'of the phone' }),
  getExpoPushTokenAsync: async ({ projectId }: { projectId: string }) => ({ data: `of Expo for ${projectId}` }),
  getLastNotificationResponse: jest.fn(),
  setNotificationHandler: () => undefined,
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
