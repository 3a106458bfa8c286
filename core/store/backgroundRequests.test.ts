import { clientHttp } from '@/core/api/clientHttp';
import type { HttpResponse } from '@/core/api/clientHttp';
import { getUserCache } from '@/core/storage/localStorage';

import { authDispatcher } from './auth';
import { memberSwitched } from './memberSwitched';
import { NETWORK_OFFLINE, NETWORK_ONLINE, settingDispatcher } from './setting';
import { appStore } from './store';

const requests: { respond: (response: HttpResponse) => void; fail: (error: Error) => void }[] = [];

beforeEach(() => {
  requests.length = 0;
  jest.spyOn(clientHttp, 'get').mockImplementation(() => new Promise((respond, fail) => requests.push({ respond, fail })));
  appStore.dispatch(memberSwitched({ id_user: '5', full_name: 'Budi' }));
});

const refresh = () => appStore.dispatch(authDispatcher.authGetUserDetailDispatcher({ id_user: '5' }));
const accepted = (full_name: string): HttpResponse => ({
  status: 200,
  data: { code: 200, result: { id_user: 5, full_name } },
});
const settled = () => new Promise((resolve) => setImmediate(resolve));

test('keeps the result of the latest refresh, even if an earlier request is answered later', async () => {
  refresh();
  refresh();
  expect(appStore.getState().auth.isLoading).toBe(true);
  requests[1]?.respond(accepted('Second'));
  await settled();
  requests[0]?.respond(accepted('First'));
  await settled();
  expect(appStore.getState().auth).toMatchObject({ isLoading: false, user: { id_user: '5', full_name: 'Second' } });
});

test('the next start of the app shows a changed name, even if the phone is offline', async () => {
  refresh();
  requests[0]?.respond(accepted('Budi Baru'));
  await settled();
  expect(JSON.parse((await getUserCache()) ?? '{}')).toEqual({ id_user: '5', full_name: 'Budi Baru' });
});

test.each([
  ['a refused request', () => requests[0]?.respond({ status: 200, data: { code: 500, message: 'Busy', result: null } })],
  ['a response without a member', () => requests[0]?.respond({ status: 200, data: { code: 200, result: [] } })],
  ['a request without a response', () => requests[0]?.fail(new Error('timeout'))],
])('%s does not change the member', async (_, end) => {
  refresh();
  end();
  await settled();
  expect(appStore.getState().auth).toMatchObject({ isLoading: false, user: { full_name: 'Budi' } });
});

test('a failed request is repeated after a pause and when the phone is online again, until it succeeds', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  // Each failed request in the tests above has doubled the delay before the next retry. So reset this delay with a successful
  // response.
  refresh();
  requests[0]?.respond(accepted('Budi'));
  await settled();
  refresh();
  requests[1]?.fail(new Error('timeout'));
  await settled();
  jest.advanceTimersByTime(5000);
  expect(requests).toHaveLength(3);

  requests[2]?.fail(new Error('timeout'));
  await settled();
  appStore.dispatch(settingDispatcher.setNetwork(NETWORK_OFFLINE));
  appStore.dispatch(settingDispatcher.setNetwork(NETWORK_ONLINE));
  expect(requests).toHaveLength(4);
  requests[3]?.respond(accepted('Budi Baru'));
  await settled();
  jest.advanceTimersByTime(600_000);
  expect(requests).toHaveLength(4);
  expect(appStore.getState().auth.user.full_name).toBe('Budi Baru');
  jest.useRealTimers();
});

test('a late response does not sign in a member again who has signed out', async () => {
  refresh();
  appStore.dispatch(memberSwitched({}));
  requests[0]?.respond(accepted('Budi'));
  await settled();
  expect(appStore.getState().auth).toEqual({ isLoading: false, user: {} });
});
