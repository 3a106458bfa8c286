import { chatKeys } from '@/core/api/chatKeys';
import { removeCacheFile } from '@/core/platform/cacheFiles';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { keyValue } from '@/core/platform/keyValue';
import { clearWebCookies } from '@/core/platform/webCookies';
import { artistSpotlightDispatcher } from '@/core/store/artistSpotlight';
import { messageDispatcher } from '@/core/store/message';
import { notificationDispatcher } from '@/core/store/notification';
import { appStore } from '@/core/store/store';

import { switchMember, onMemberSwitch } from './switchMember';

jest.mock('@/core/platform/cacheFiles');
jest.mock('@/core/platform/webCookies');
jest.mock('@/core/platform/reports', () => ({ notify: jest.fn(), leaveBreadcrumb: jest.fn() }));

test('removes all data of the previous member, even if one part fails', async () => {
  await switchMember({ id_user: '812', full_name: 'Budi' });
  const before = appStore.getState();
  await keyValue.set('unreadMessageCount', '4');
  appStore.dispatch(messageDispatcher.setUnreadMessage(4));
  appStore.dispatch(notificationDispatcher.setNotificationFlag(true));
  appStore.dispatch(artistSpotlightDispatcher.setData({ isLoaded: true }));

  const notify = jest.spyOn(ErrorReporter, 'notify').mockImplementation(() => undefined);
  const failing = onMemberSwitch(() => Promise.reject(new Error('chat')));
  const drafts = jest.fn();
  const stop = onMemberSwitch(drafts);
  jest.mocked(clearWebCookies).mockClear();
  await switchMember();

  expect(clearWebCookies).toHaveBeenCalledTimes(1);
  expect(notify).toHaveBeenCalledTimes(1);
  expect(drafts).toHaveBeenCalledTimes(1);
  expect(removeCacheFile).toHaveBeenLastCalledWith('@velumo:chatRoomList812');
  expect(await keyValue.keys()).toEqual([]);
  const { auth, message, notification, screen } = appStore.getState();
  expect(auth.user).toEqual({});
  expect(message).toEqual(before.message);
  expect(notification).toEqual(before.notification);
  expect(screen.lv1.artistspotlight).toEqual(before.screen.lv1.artistspotlight);
  failing();
  stop();
});

test('if the stored data cannot be deleted, the member stays signed in and can repeat the sign-out', async () => {
  await switchMember({ id_user: '812' });
  jest.spyOn(keyValue, 'remove').mockRejectedValueOnce(new Error('disk is full'));
  await expect(switchMember()).rejects.toThrow('disk is full');
  expect(appStore.getState().auth.user.id_user).toBe('812');
  await switchMember();
  expect(await keyValue.keys()).toEqual([]);
  expect(appStore.getState().auth.user).toEqual({});
});

test("keeps only the next member's chat key", async () => {
  chatKeys.set('812', 'former');
  chatKeys.set('813', 'next');
  await switchMember({ id_user: '813' });
  expect([chatKeys.get('812'), chatKeys.get('813')]).toEqual([undefined, 'next']);
});
