import { dismissNotificationAsync, setNotificationHandler } from 'expo-notifications';
import type { NotificationHandler } from 'expo-notifications';
import { AppState } from 'react-native';

jest.mock('expo-notifications', () => ({ setNotificationHandler: jest.fn(), dismissNotificationAsync: jest.fn(async () => {}) }));

test('a message that arrived while the app was open leaves the phone with the member, but not the notification of a player', async () => {
  const onAppState = jest.spyOn(AppState, 'addEventListener');
  await import('./push');
  const handler = jest.mocked(setNotificationHandler).mock.calls[0]?.[0];
  const receive = (identifier: string, trigger: object) =>
    handler?.handleNotification({ date: 0, request: { identifier, trigger } } as Parameters<
      NotificationHandler['handleNotification']
    >[0]);
  await receive('message', { type: 'push' });
  await receive('player', { channelId: 'player' });
  const changeState = onAppState.mock.calls[0]?.[1];
  changeState?.('inactive');
  expect(dismissNotificationAsync).not.toHaveBeenCalled();
  changeState?.('background');
  changeState?.('background');
  expect(jest.mocked(dismissNotificationAsync).mock.calls).toEqual([['message']]);
});
