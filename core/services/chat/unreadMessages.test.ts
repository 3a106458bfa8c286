import { keyValue } from '@/core/platform/keyValue';
import { appStore } from '@/core/store/store';

import { countNewMessage, resetUnreadCount } from './unreadMessages';

it('counts all messages that arrive at the same time, and stores their number', async () => {
  [1, 2, 3].forEach(countNewMessage);
  expect(appStore.getState().message.newMessageCount).toBe(3);
  expect(await keyValue.get('unreadMessageCount')).toBe('3');
  resetUnreadCount();
  expect(await keyValue.get('unreadMessageCount')).toBe('0');
});
