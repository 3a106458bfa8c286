import { clientHttp } from '@/core/api/clientHttp';
import { post } from '@/core/api/endpoint';
import { postLogin } from '@/core/api/endpoints/auth';
import { postMusicFile } from '@/core/api/endpoints/portfolio';
import { postProfileUpdatePassword } from '@/core/api/endpoints/profile';
import { outcomeOf } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { authDispatcher } from '@/core/store/auth';
import { appStore } from '@/core/store/store';

import { NavigationService } from './navigationService';
import { watchRefusals } from './refusedRequests';

const notify = jest.spyOn(ErrorReporter, 'notify').mockImplementation(() => undefined);
const startWithSignIn = jest.spyOn(NavigationService, 'resetToSignIn').mockImplementation(() => undefined);
const send = jest.spyOn(clientHttp, 'post');
const ownRecord = jest.spyOn(clientHttp, 'get');
const endpoint = post<{ password?: string }>('v1/some/thing');

const settled = () => new Promise((resolve) => setTimeout(resolve, 50));
const viewer = () => appStore.getState().auth.user.id_user;

let stop: () => void;
beforeEach(() => {
  jest.clearAllMocks();
  stop = watchRefusals();
  appStore.dispatch(authDispatcher.setUserDetail({ id_user: '812' }));
});
afterEach(() => stop());

test('reports a refusal without the sent or received data', async () => {
  const message = { id_timeline: ['wajib'] };
  send.mockResolvedValueOnce({ status: 200, data: { code: 422, message, result: { token: 'mine' } } });
  const response = await sendRequest(endpoint, { password: 'mine' });
  // The received `message` is an object. The app removes it, because screens would show it to the member as a text.
  expect([outcomeOf(response), response.message]).toEqual(['refused', undefined]);
  expect(notify).toHaveBeenCalledTimes(1);
  const report = String(notify.mock.calls[0]?.[0]);
  expect(report).toContain('v1/some/thing');
  expect(report).toContain('422');
  expect(report).not.toContain('mine');
  expect(ownRecord).not.toHaveBeenCalled();
});

test('reports a refused song file, although its response has a different format', async () => {
  send.mockResolvedValueOnce({ status: 200, data: { id_song: 7 } });
  send.mockResolvedValueOnce({ status: 200, data: { code: 413, message: 'Too large' } });
  await sendRequest(postMusicFile, new FormData());
  await sendRequest(postMusicFile, new FormData());
  expect(notify.mock.calls).toEqual([[new Error('{"path":"v1/music/upload","status":200,"code":"413","message":"Too large"}')]]);
});

test('does not report a mistyped password', async () => {
  send.mockResolvedValueOnce({ status: 200, data: { code: 500, message: 'Email or password is wrong' } });
  await sendRequest(postLogin, { email: 'raka.pratama@velumo.test', password: 'mistyped' });
  expect(notify).not.toHaveBeenCalled();
});

test('signs the member out only if their own account no longer exists', async () => {
  const notFound = { status: 200, data: { code: 500, message: 'User not found' } };
  send.mockResolvedValue(notFound);
  ownRecord.mockResolvedValueOnce({ status: 200, data: { code: 200, result: { id_user: 812 } } });
  await sendRequest(endpoint, {});
  await settled();
  expect([viewer(), startWithSignIn.mock.calls.length]).toEqual(['812', 0]);

  ownRecord.mockRejectedValueOnce(new Error('no connection'));
  await sendRequest(endpoint, {});
  await settled();
  expect([viewer(), startWithSignIn.mock.calls.length]).toEqual(['812', 0]);

  ownRecord.mockResolvedValueOnce(notFound);
  await sendRequest(endpoint, {});
  await settled();
  expect([viewer(), startWithSignIn.mock.calls.length]).toEqual([undefined, 1]);
});

test.each([
  ['whose record is refused for a different reason', 'Database is down', '812'],
  ['who has signed in in the meantime', 'User not found', '813'],
])('does not sign out a member %s', async (_name, message, id_user) => {
  send.mockResolvedValueOnce({ status: 200, data: { code: 500, message: 'User not found' } });
  ownRecord.mockImplementationOnce(async () => {
    appStore.dispatch(authDispatcher.setUserDetail({ id_user }));
    return { status: 200, data: { code: 500, message } };
  });
  await sendRequest(endpoint, {});
  await settled();
  expect([viewer(), startWithSignIn.mock.calls.length]).toEqual([id_user, 0]);
});

test('signs out a member whose account no longer exists, even if the refusal is not reported', async () => {
  const notFound = { status: 200, data: { code: 500, message: 'User not found' } };
  send.mockResolvedValueOnce(notFound);
  ownRecord.mockResolvedValueOnce(notFound);
  await sendRequest(postProfileUpdatePassword, {
    id_user: '812',
    current_password: 'old',
    new_password: 'new',
    confirm_new_password: 'new',
  });
  await settled();
  expect([viewer(), startWithSignIn.mock.calls.length]).toEqual([undefined, 1]);
});
