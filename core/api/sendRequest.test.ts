import { ErrorReporter } from '@/core/platform/errorReporter';

import { clientHttp, HttpError } from './clientHttp';
import { post } from './endpoint';
import { NO_RESPONSE, outcomeOf } from './envelope';
import { sendRequest } from './sendRequest';

const send = jest.spyOn(clientHttp, 'post');
const notify = jest.spyOn(ErrorReporter, 'notify').mockImplementation(() => undefined);
const leaveBreadcrumb = jest.spyOn(ErrorReporter, 'leaveBreadcrumb').mockImplementation(() => undefined);

const endpoint = post('v1/some/thing');

beforeEach(() => jest.clearAllMocks());

test.each([
  [200, 'accepted'],
  ['200', 'accepted'],
  [399, 'accepted'],
  [199, 'refused'],
  [400, 'refused'],
  [undefined, 'refused'],
  ['', 'refused'],
  ['no', 'refused'],
])('resolves with the whole response if its code is %j, and the outcome is "%s"', async (code, outcome) => {
  send.mockResolvedValueOnce({ status: 200, data: { code, message: 'From the service', result: 'here' } });
  const response = await sendRequest(endpoint, {});
  expect(response).toMatchObject({ message: 'From the service', result: 'here' });
  expect(outcomeOf(response)).toBe(outcome);
});

test("reports an HTTP error after a breadcrumb with the service's code and message", async () => {
  const response = { status: 500, data: { code: 503, message: 'Database is down' } };
  const failure = new HttpError('v1/some/thing', 'HTTP status 500', { response });
  send.mockRejectedValueOnce(failure);
  expect(await sendRequest(endpoint, {})).toBe(NO_RESPONSE);
  expect(leaveBreadcrumb.mock.calls).toEqual([
    [{ path: 'v1/some/thing', status: 500, code: '503', message: 'Database is down' }],
  ]);
  expect(notify.mock.calls).toEqual([[failure]]);
  expect(leaveBreadcrumb.mock.invocationCallOrder[0]).toBeLessThan(notify.mock.invocationCallOrder[0] ?? 0);
});

test('reports a lost response, but not a cancelled request', async () => {
  const lost = new HttpError('v1/some/thing', 'no connection');
  send.mockRejectedValueOnce(lost);
  expect(await sendRequest(endpoint, {})).toBe(NO_RESPONSE);
  send.mockRejectedValueOnce(new HttpError('v1/some/thing', 'cancelled', { isCancelled: true }));
  expect(await sendRequest(endpoint, {})).toBe(NO_RESPONSE);
  expect(notify.mock.calls).toEqual([[lost]]);
});
