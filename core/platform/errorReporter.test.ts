import { ErrorReporter, NO_CONNECTION } from './errorReporter';
import type { RequestFailure } from './errorReporter';
import { notify } from './reports';

jest.mock('./reports', () => ({ notify: jest.fn() }));

const HOUR = 3_600_000;

test('the same error is reported once an hour, and a lost connection only once for all requests', () => {
  jest.useFakeTimers();
  const failed = (info: RequestFailure) => Object.assign(new Error(JSON.stringify(info)), { info });
  const failures = [
    failed({ path: 'v1/one', message: NO_CONNECTION }),
    failed({ path: 'v1/two', message: NO_CONNECTION }),
    failed({ path: 'v1/one', message: 'no response' }),
    failed({ path: 'v1/two', message: 'no response' }),
    failed({ path: 'v1/one', status: 200, code: '404' }),
    failed({ path: 'v1/one', status: 200, code: '422' }),
    failed({ path: 'v1/one', status: 500 }),
    failed({ path: 'v1/one', status: 500 }),
    failed({ path: 'v1/one', status: 502 }),
    failed({ path: 'v1/two', status: 500 }),
    new Error('No room'),
  ];
  const groups = () => {
    jest.mocked(notify).mockClear();
    failures.forEach(ErrorReporter.notify);
    return jest.mocked(notify).mock.calls.map(([, group]) => group);
  };
  const all = [
    'v1/one no connection',
    'v1/one no response',
    'v1/two no response',
    'v1/one 200 404',
    'v1/one 200 422',
    'v1/one 500',
    'v1/one 502',
    'v1/two 500',
    undefined,
  ];
  expect(groups()).toEqual(all);
  jest.advanceTimersByTime(HOUR - 1);
  expect(groups()).toEqual([]);
  jest.advanceTimersByTime(1);
  expect(groups()).toEqual(all);
});
