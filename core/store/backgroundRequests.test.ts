import { clientHttp } from '@/core/api/clientHttp';
import type { HttpResponse } from '@/core/api/clientHttp';
import { authDispatcher } from './auth';
import { memberChanged } from './memberChanged';
import { appStore } from './store';

const answers: { answer: (response: HttpResponse) => void; fail: (error: Error) => void }[] = [];

beforeEach(() => {
  answers.length = 0;
  jest.spyOn(clientHttp, 'get').mockImplementation(
    () => new Promise((answer, fail) => answers.push({ answer, fail })),
  );
  appStore.dispatch(memberChanged({ id_user: '5', full_name: 'Budi' }));
});

const refresh = () => appStore.dispatch(authDispatcher.authGetUserDetailDispatcher({ id_user: '5' }));
const accepted = (full_name: string): HttpResponse => ({
  status: 200,
  data: { code: 200, result: { id_user: 5, full_name } },
});
const settled = () => new Promise((resolve) => setImmediate(resolve));

test('the latest refresh wins, whichever answer comes last', async () => {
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
  ['a refusal', () => answers[0]?.answer({ status: 200, data: { code: 500, message: 'Busy', result: null } })],
  ['an answer without a member', () => answers[0]?.answer({ status: 200, data: { code: 200, result: [] } })],
  ['no answer', () => answers[0]?.fail(new Error('timeout'))],
])('%s leaves the member as they were', async (_, end) => {
  refresh();
  end();
  await settled();
  expect(appStore.getState().auth).toMatchObject({ isLoading: false, user: { full_name: 'Budi' } });
});

test('a late answer never brings back a member who has signed out', async () => {
  refresh();
  appStore.dispatch(memberChanged({}));
  answers[0]?.answer(accepted('Budi'));
  await settled();
  expect(appStore.getState().auth).toEqual({ isLoading: false, user: {} });
});
