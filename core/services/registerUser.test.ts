import { readChatRoom } from '@/core/api/records/chatRecords';
import { authDispatcher } from '@/core/store/auth';
import { messageDispatcher } from '@/core/store/message';
import { appStore } from '@/core/store/store';

import { initQiscus } from './chat/chat';
import type { ChatClient } from './chat/chat';
import { pusherClientForChannel } from './realtime';
import { registerUser } from './registerUser';

const mockListen = () => () => undefined;
jest.mock('@/core/platform/push', () => ({ clearNotifications: async () => undefined, onPushReceived: mockListen }));
jest.mock('./analytics');
jest.mock('./chat/chat');
jest.mock('./linking/push');
jest.mock('./realtime', () => ({ pusherClientForChannel: jest.fn(mockListen), pusherNotificationListener: mockListen }));

test.each([
  ['no dot if the member had read all messages before the phone ended the app', 0, 0],
  ['a dot if there are unread messages', 1, 2],
])('at the start, the chat icon shows %s', async (_result, unread_count, expected) => {
  const room = readChatRoom({ id: 7, last_comment_id: 9, unread_count });
  jest.mocked(initQiscus).mockResolvedValue({ loadRooms: async () => [room] } as unknown as ChatClient);
  appStore.dispatch(authDispatcher.setUserDetail({ id_user: '812' }));
  appStore.dispatch(messageDispatcher.setUnreadMessage(2));
  const listen = jest.mocked(pusherClientForChannel).mockClear();
  await registerUser('812');
  listen.mock.calls.find(([, event]) => event === 'pusher:subscription_succeeded')?.[2]({});
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(appStore.getState().message.newMessageCount).toBe(expected);
});
