import { addNotificationReceivedListener, getLastNotificationResponse } from 'expo-notifications';
import type { Notification, NotificationResponse } from 'expo-notifications';

import { onPushReceived, onPushTapped } from './push';

jest.mock('expo-notifications', () => ({
  addNotificationReceivedListener: jest.fn(),
  addNotificationResponseReceivedListener: () => ({ remove: () => undefined }),
  clearLastNotificationResponse: () => undefined,
  DEFAULT_ACTION_IDENTIFIER: 'default',
  getLastNotificationResponse: jest.fn(),
  setNotificationHandler: () => undefined,
}));

const tapOn = (identifier: string, url: string) =>
  ({
    actionIdentifier: 'default',
    notification: { date: 0, request: { identifier, trigger: null, content: { data: { url } } } },
  }) as unknown as NotificationResponse;

test('a tap that the phone gives again at later starts opens its target once', async () => {
  const opened = jest.fn();
  const start = async (tap: NotificationResponse) => {
    jest.mocked(getLastNotificationResponse).mockReturnValue(tap);
    const stop = onPushTapped(opened);
    await new Promise((resolve) => setTimeout(resolve, 10));
    stop();
  };
  await start(tapOn('a', 'profile/813'));
  await start(tapOn('a', 'profile/813'));
  await start(tapOn('b', 'timeline/9001'));
  await start(tapOn('a', 'profile/813'));
  expect(opened.mock.calls).toEqual([[{ url: 'profile/813' }], [{ url: 'timeline/9001' }]]);
});

test("the player's own notification is no news", () => {
  const received = jest.fn();
  onPushReceived(received);
  const [[tell]] = jest.mocked(addNotificationReceivedListener).mock.calls as [[(notification: Notification) => void]];
  const arrive = (trigger: object) => tell({ date: 0, request: { trigger, content: { data: { id: '7' } } } } as unknown as Notification);
  arrive({ type: 'channel', channelId: 'velumoplay' });
  expect(received).not.toHaveBeenCalled();
  arrive({ type: 'push' });
  expect(received).toHaveBeenCalledWith({ id: '7' });
});
