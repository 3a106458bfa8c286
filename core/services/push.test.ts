import { postExpoToken } from '@/core/api/endpoints/notifications';
import { getPushToken } from '@/core/platform/push';
import { authDispatcher } from '@/core/store/auth';
import { appStore } from '@/core/store/store';

import { registerPushNotifications } from './push';

jest.mock('@/core/api/endpoints/notifications');
jest.mock('@/core/platform/push', () => ({ getPushPermission: async () => ({ granted: true }), getPushToken: jest.fn() }));

test('nobody waits for the token, which an iPhone without a connection gives later, and then only for its member', async () => {
  let arrive: (token: string) => void = () => undefined;
  jest.mocked(getPushToken).mockImplementation(() => new Promise((resolve) => (arrive = resolve)));
  for (const [idUser, next] of [['812', '812'], ['812', '813']] as const) {
    appStore.dispatch(authDispatcher.setUserDetail({ id_user: idUser }));
    await registerPushNotifications(idUser);
    appStore.dispatch(authDispatcher.setUserDetail({ id_user: next }));
    arrive(`token of ${next}`);
    await new Promise((resolve) => setTimeout(resolve, 0));
  }
  expect(jest.mocked(postExpoToken).mock.calls).toEqual([[{ id_user: '812', token: 'token of 812' }]]);
});
