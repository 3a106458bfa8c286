import { onPushReceived } from './push';

let mockTell: (notification: object) => void;
jest.mock('expo-notifications', () => ({
  addNotificationReceivedListener: (listener: typeof mockTell) => {
    mockTell = listener;
  },
  setNotificationHandler: () => undefined,
}));

test("the player's own notification is no news", () => {
  const received = jest.fn();
  onPushReceived(received);
  const content = { data: { id: '7' } };
  mockTell({ request: { content, trigger: { type: 'channel', channelId: 'velumoplay' } } });
  expect(received).not.toHaveBeenCalled();
  mockTell({ request: { content, trigger: { type: 'push' } } });
  expect(received).toHaveBeenCalledWith({ id: '7' });
});
