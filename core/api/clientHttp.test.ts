import { clientHttp, HttpError } from './clientHttp';

jest.mock('@/core/platform/appConfig', () => ({
  AppConfig: { apiUrl: 'https://api.id/', apiAuth: 'Basic abc', apiKey: 'def' },
}));

type Listener = () => void;

/** A fake `XMLHttpRequest`. Each test decides how the request ends. */
class Connection {
  static last: Connection;
  headers: Record<string, string> = {};
  upload: { onprogress?: (event: { loaded: number; total: number }) => void } = {};
  status = 0;
  responseText = '';
  isAborted = false;
  url = '';
  body: unknown;
  onload?: Listener;
  onerror?: Listener;
  ontimeout?: Listener;
  onloadend?: Listener;

  constructor() {
    Connection.last = this;
  }
  open(method: string, url: string) {
    this.url = `${method} ${url}`;
  }
  setRequestHeader(name: string, value: string) {
    this.headers[name] = value;
  }
  send(body?: unknown) {
    this.body = body;
  }
  abort() {
    this.isAborted = true;
    this.onloadend?.();
  }
  respond(status: number, text: string) {
    Object.assign(this, { status, responseText: text });
    this.onload?.();
    this.onloadend?.();
  }
}

const original = global.XMLHttpRequest;
beforeAll(() => {
  jest.useFakeTimers();
  Object.assign(global, { XMLHttpRequest: Connection });
});
afterAll(() => {
  jest.useRealTimers();
  Object.assign(global, { XMLHttpRequest: original });
});

test('sends a request with its headers and returns the parsed response', async () => {
  const response = clientHttp.post('v1/x', { a: 1 }, { params: { type: 'upload' } });
  const { last } = Connection;
  expect(last.url).toBe('POST https://api.id/v1/x?type=upload');
  expect(last.headers).toMatchObject({ 'Content-Type': 'application/json', Authorization: 'Basic abc', 'X-API-KEY': 'def' });
  expect(last.body).toBe('{"a":1}');
  last.respond(200, '{"code":200}');
  expect(await response).toEqual({ status: 200, data: { code: 200 } });
});

test('leaves the content type of a form to the system, and reports the progress of the upload', async () => {
  const onUploadProgress = jest.fn();
  const response = clientHttp.post('v1/music/upload', new FormData(), { onUploadProgress });
  Connection.last.upload.onprogress?.({ loaded: 5, total: 10 });
  expect(onUploadProgress).toHaveBeenCalledWith(5, 10);
  expect(Connection.last.headers).not.toHaveProperty('Content-Type');
  Connection.last.respond(200, '{"id_song":1}');
  await response;
});

test.each<[string, (connection: Connection) => void, object]>([
  [
    'an HTTP error',
    (last) => last.respond(500, '{"code":1,"message":"Down"}'),
    { info: { path: 'v1/x', status: 500, code: '1', message: 'Down' } },
  ],
  ['an HTML page instead of JSON', (last) => last.respond(200, '<html>'), { response: undefined }],
  ['an empty response', (last) => last.respond(200, ''), { response: undefined }],
  ['a lost connection', (last) => last.onerror?.(), { response: undefined }],
  ['15 seconds without a response', () => jest.advanceTimersByTime(15_000), { message: 'v1/x: no response within 15 s' }],
])('rejects after %s', async (_what, happen, failure) => {
  const response = clientHttp.get('v1/x');
  happen(Connection.last);
  await expect(response).rejects.toBeInstanceOf(HttpError);
  await expect(response).rejects.toMatchObject(failure);
});

test('an upload times out after 15 seconds without progress, and its response after a minute', async () => {
  const picture = { image: 'abc/'.repeat(100) };
  const send = () => {
    const response = clientHttp.post('v1/x', picture);
    const { last } = Connection;
    for (const loaded of [1, 2, 3, 4]) {
      jest.advanceTimersByTime(14_000);
      last.upload.onprogress?.({ loaded, total: 4 });
    }
    return { response, last };
  };
  const slow = send();
  jest.advanceTimersByTime(59_000);
  slow.last.respond(200, '{"code":200}');
  await expect(slow.response).resolves.toMatchObject({ status: 200 });

  const lost = send();
  jest.advanceTimersByTime(60_000);
  await expect(lost.response).rejects.toThrow('no response within 60 s');
  expect(lost.last.isAborted).toBe(true);

  const stuck = clientHttp.post('v1/x', picture);
  Connection.last.upload.onprogress?.({ loaded: 1, total: 4 });
  jest.advanceTimersByTime(15_000);
  await expect(stuck).rejects.toThrow('no response within 15 s');
});

test.each<[string, unknown, { hasLongTimeout?: boolean }, number]>([
  ['typed text', { email: 'ana@velumo.test', about_me: 'Musisi dari Bandung. '.repeat(100) }, {}, 15],
  ['a file', new FormData(), {}, 60],
  ['a long timeout', { id_ads: '7' }, { hasLongTimeout: true }, 60],
])('a request with %s is cancelled exactly at its timeout', async (_what, body, options, seconds) => {
  const response = clientHttp.post('v1/x', body, options);
  Connection.last.upload.onprogress?.({ loaded: 9, total: 9 });
  jest.advanceTimersByTime(seconds * 1000 - 1);
  expect(Connection.last.isAborted).toBe(false);
  jest.advanceTimersByTime(1);
  await expect(response).rejects.toThrow(`no response within ${seconds} s`);
});

test('a request continues after the phone has suspended the app', async () => {
  const response = clientHttp.get('v1/x');
  jest.setSystemTime(Date.now() + 60_000);
  jest.advanceTimersByTime(15_000);
  expect(Connection.last.isAborted).toBe(false);
  jest.advanceTimersByTime(15_000);
  await expect(response).rejects.toThrow('no response within 15 s');
});

test('the caller can cancel a request before and after it is sent', async () => {
  const cancelToken = new AbortController();
  const response = clientHttp.get('v2/search', { cancelToken });
  const { last } = Connection;
  cancelToken.abort();
  await expect(response).rejects.toMatchObject({ isCancelled: true });
  expect(last.isAborted).toBe(true);
  await expect(clientHttp.get('v2/search', { cancelToken })).rejects.toMatchObject({ isCancelled: true });
  expect(Connection.last).toBe(last);
});
