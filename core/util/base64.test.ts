import { fetchAsBlob } from './base64';

/** A fake `XMLHttpRequest` whose progress the test controls. */
class Download {
  static last: Download;
  status = 200;
  response = { size: 4, slice: (_from: number, _to: number, type: string) => type };
  onprogress?: () => void;
  onload?: () => void;
  onloadend?: () => void;
  open = jest.fn();
  send = jest.fn();
  abort = jest.fn();
  getResponseHeader = () => 'image/png';

  constructor() {
    Download.last = this;
  }
}

const original = global.XMLHttpRequest;
beforeAll(() => {
  jest.useFakeTimers();
  Object.assign(global, { XMLHttpRequest: Download });
});
afterAll(() => {
  jest.useRealTimers();
  Object.assign(global, { XMLHttpRequest: original });
});

test('a slow download succeeds as long as data keeps arriving', async () => {
  // Phones don't load http URLs, but older pictures still have them. So the download must use https.
  const file = fetchAsBlob('http://a.id/large.png');
  expect(Download.last.open).toHaveBeenCalledWith('GET', 'https://a.id/large.png');
  for (let part = 0; part < 20; part += 1) {
    jest.advanceTimersByTime(10_000);
    Download.last.onprogress?.();
  }
  Download.last.onload?.();
  Download.last.onloadend?.();
  expect(await file).toBe('image/png');
});

test('a download without new data for 15 seconds is aborted', async () => {
  const file = fetchAsBlob('https://a.id/large.png');
  const failed = expect(file).rejects.toThrow();
  Download.last.onprogress?.();
  jest.advanceTimersByTime(15_000);
  await failed;
  expect(Download.last.abort).toHaveBeenCalled();
});
