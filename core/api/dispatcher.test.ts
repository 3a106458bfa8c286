import { ErrorReporter } from '@/core/platform/errorReporter';

import { clientHttp, HttpError } from './clientHttp';
import { dispatcher, onNoResponse } from './dispatcher';
import { post } from './endpoint';
import { sendRequest } from './sendRequest';
import { waitForRequests } from './waitForRequests';

const send = jest.spyOn(clientHttp, 'post');
const notify = jest.spyOn(ErrorReporter, 'notify').mockImplementation(() => undefined);
const setState = jest.fn();

const endpoint = post<{ password?: string }>('v1/some/thing');
const respond = (data: object) => send.mockResolvedValueOnce({ status: 200, data });
const PENDING = Symbol('pending');
const settled = (promise: Promise<unknown>) =>
  Promise.race([promise, new Promise((resolve) => setTimeout(resolve, 20, PENDING))]);

beforeEach(() => jest.clearAllMocks());

test.each([[200], ['200'], [399]])('resolves with the result if the code is %j', async (code) => {
  respond({ code, result: 'here' });
  expect(await settled(dispatcher(endpoint, {}, setState))).toBe('here');
});

test.each([[199], [400], [undefined], [''], ['no']])(
  'never settles if the code is %j, but ends the loading state of the screen',
  async (code) => {
    respond({ code, message: 'Not now' });
    expect(await settled(dispatcher(endpoint, {}, setState))).toBe(PENDING);
    expect(setState).toHaveBeenCalledWith({ isLoading: false });
  },
);

test('`waitForRequests` resolves after accepted, refused and failed requests', async () => {
  const request = async () => {
    await dispatcher(endpoint, {}, setState);
  };
  respond({ code: 200, result: 'here' });
  expect(await settled(waitForRequests(request))).toBeUndefined();
  respond({ code: 400, message: 'Not now' });
  expect(await settled(waitForRequests(request))).toBeUndefined();
  send.mockRejectedValueOnce(new HttpError('v1/some/thing', 'no response'));
  expect(await settled(waitForRequests(request))).toBeUndefined();
});

test('resolves with the whole response if `raw` is true', async () => {
  respond({ code: 500, message: 'Not now', result: [] });
  expect(await dispatcher(endpoint, {}, setState, true)).toMatchObject({ code: 500, message: 'Not now' });
  expect(setState).not.toHaveBeenCalled();
});

test("adds the service's code and message to the report of an HTTP error", async () => {
  const leaveBreadcrumb = jest.spyOn(ErrorReporter, 'leaveBreadcrumb').mockImplementation(() => undefined);
  const response = { status: 500, data: { code: 503, message: 'Database is down' } };
  send.mockRejectedValueOnce(new HttpError('v1/some/thing', 'HTTP status 500', { response }));
  await sendRequest(endpoint, {});
  expect(leaveBreadcrumb.mock.calls).toEqual([
    [{ path: 'v1/some/thing', status: 500, code: '503', message: 'Database is down' }],
  ]);
  expect(leaveBreadcrumb.mock.invocationCallOrder[0]).toBeLessThan(notify.mock.invocationCallOrder[0] ?? 0);
});

test('without a response, updates the calling screen, or calls the listeners if there is none', async () => {
  const listener = jest.fn();
  const stop = onNoResponse(listener);
  const failure = new HttpError('v1/some/thing', 'no connection');
  send.mockRejectedValue(failure);
  await expect(dispatcher(endpoint, {}, setState)).rejects.toBe(failure);
  expect(setState).toHaveBeenCalledWith({ isLoading: false });
  await expect(dispatcher(endpoint, {}, undefined, true)).rejects.toBe(failure);
  expect(listener).not.toHaveBeenCalled();
  await expect(dispatcher(endpoint, {})).rejects.toBe(failure);
  expect(listener).toHaveBeenCalledTimes(1);
  stop();
});
