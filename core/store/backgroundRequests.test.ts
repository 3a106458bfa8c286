import { clientHttp } from '@/core/api/clientHttp';
import type { HttpResponse } from '@/core/api/clientHttp';
import { getUserCache } from '@/core/storage/localStorage';
import { sendRetrySignal } from '@/core/util/retrySignal';

import { authDispatcher } from './auth';
import { memberSwitched } from './memberSwitched';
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

test('a failed request is repeated when the phone is online again, until it succeeds', async () => {
  refresh();
  requests[0]?.fail(new Error('timeout'));
  await settled();
  sendRetrySignal();
  expect(requests).toHaveLength(2);
  requests[1]?.respond(accepted('Budi Baru'));
  await settled();
  sendRetrySignal();
  expect(requests).toHaveLength(2);
  expect(appStore.getState().auth.user.full_name).toBe('Budi Baru');
});

test('a late response does not sign in a member again who has signed out', async () => {
  refresh();
  appStore.dispatch(memberSwitched({}));
  requests[0]?.respond(accepted('Budi'));
  await settled();
  expect(appStore.getState().auth).toEqual({ isLoading: false, user: {} });
});
