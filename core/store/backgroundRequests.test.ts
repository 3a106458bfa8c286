import { clientHttp } from '@/core/api/clientHttp';
import type { HttpResponse } from '@/core/api/clientHttp';
import { authDispatcher } from './auth';
import { memberSwitched } from './memberSwitched';
import { NETWORK_OFFLINE, NETWORK_ONLINE, settingDispatcher } from './setting';
import { appStore } from './store';

const answers: { answer: (response: HttpResponse) => void; fail: (error: Error) => void }[] = [];

beforeEach(() => {
  answers.length = 0;
  jest.spyOn(clientHttp, 'get').mockImplementation(
    () => new Promise((answer, fail) => answers.push({ answer, fail })),
  );
  appStore.dispatch(memberSwitched({ id_user: '5', full_name: 'Budi' }));
});

const refresh = () => appStore.dispatch(authDispatcher.authGetUserDetailDispatcher({ id_user: '5' }));
const accepted = (full_name: string): HttpResponse => ({
  status: 200,
  data: { code: 200, result: { id_user: 5, full_name } },
});
const settled = () => new Promise((resolve) => setImmediate(resolve));

test('the latest refresh wins, even if an earlier response arrives later', async () => {
  refresh();
  refresh();
  expect(appStore.getState().auth.isLoading).toBe(true);
  answers[1]?.answer(accepted('Second'));
  await settled();
  answers[0]?.answer(accepted('First'));
  await settled();
  expect(appStore.getState().auth).toMatchObject({ isLoading: false, user: { id_user: '5', full_name: 'Second' } });
});

test.each([
  ['a refused request', () => answers[0]?.answer({ status: 200, data: { code: 500, message: 'Busy', result: null } })],
  ['a response without a member', () => answers[0]?.answer({ status: 200, data: { code: 200, result: [] } })],
  ['a request without a response', () => answers[0]?.fail(new Error('timeout'))],
])('%s does not change the member', async (_, end) => {
  refresh();
  end();
  await settled();
  expect(appStore.getState().auth).toMatchObject({ isLoading: false, user: { full_name: 'Budi' } });
});

test('a failed request is repeated after a pause and when the phone is online again, until it succeeds', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  // After a successful response, the next pause is short again.
  refresh();
  answers[0]?.answer(accepted('Budi'));
  await settled();
  refresh();
  answers[1]?.fail(new Error('timeout'));
  await settled();
  jest.advanceTimersByTime(5000);
  expect(answers).toHaveLength(3);

  answers[2]?.fail(new Error('timeout'));
  await settled();
  appStore.dispatch(settingDispatcher.setNetwork(NETWORK_OFFLINE));
  appStore.dispatch(settingDispatcher.setNetwork(NETWORK_ONLINE));
  expect(answers).toHaveLength(4);
  answers[3]?.answer(accepted('Budi Baru'));
  await settled();
  jest.advanceTimersByTime(600_000);
  expect(answers).toHaveLength(4);
  expect(appStore.getState().auth.user.full_name).toBe('Budi Baru');
  jest.useRealTimers();
});

test('a late response does not sign in a member again who has signed out', async () => {
  refresh();
  appStore.dispatch(memberSwitched({}));
  answers[0]?.answer(accepted('Budi'));
  await settled();
  expect(appStore.getState().auth).toEqual({ isLoading: false, user: {} });
});
