import { postExpoToken, postLogPushNotification } from '@/core/api/endpoints/notifications';
import { getPushToken, onPushTapped } from '@/core/platform/push';
import { authDispatcher } from '@/core/store/auth';
import { appStore } from '@/core/store/store';

import { listenForTappedPushes, registerPushNotifications } from './push';

jest.mock('@/core/api/endpoints/notifications');
jest.mock('@/core/platform/push', () => ({
  getPushPermission: jest.fn(async () => ({ granted: true })),
  getPushToken: jest.fn(),
  onPushTapped: jest.fn(),
  requestPushPermission: async () => ({ granted: false }),
}));

test('does not wait for the push token, and sends a late one only if the same member is still signed in', async () => {
  let arrive: (token: string) => void = () => undefined;
  jest.mocked(getPushToken).mockImplementation(() => new Promise((resolve) => (arrive = resolve)));
  for (const [idUser, next] of [
    ['812', '812'],
    ['812', '813'],
  ] as const) {
    appStore.dispatch(authDispatcher.setUserDetail({ id_user: idUser }));
    await registerPushNotifications(idUser);
    appStore.dispatch(authDispatcher.setUserDetail({ id_user: next }));
    arrive(`token of ${next}`);
    await new Promise((resolve) => setTimeout(resolve, 0));
  }
  expect(jest.mocked(postExpoToken).mock.calls).toEqual([[{ id_user: '812', token: 'token of 812' }]]);
});

test('opens the target of a tap only once, even if the phone reports the same tap again at later starts', async () => {
  const opened = jest.mocked(postLogPushNotification).mockRejectedValue(new Error('no connection'));
  listenForTappedPushes();
  const [[tapped]] = jest.mocked(onPushTapped).mock.calls as [Parameters<typeof onPushTapped>];
  for (const [id, tap] of [
    ['1', 'a'],
    ['1', 'a'],
    ['2', 'b'],
    ['1', 'a'],
    ['3', undefined],
    ['3', undefined],
  ] as const) {
    tapped({ id, url_mobile: 'external_link', url: 'https://velumo.id/' }, tap);
    await new Promise((resolve) => setTimeout(resolve, 10));
  }
  expect(opened.mock.calls.map(([{ id }]) => id)).toEqual(['1', '2', '3', '3']);
});
