import { requestPage } from './webPage';

const mockResponse = { type: 'text/html', status: 200 };
/** The state of a fake download. Like the phone's HTTP client, it only stops when the request's signal is aborted. */
const mockDownload = { parts: 0, isRunning: false };

jest.mock('expo/fetch', () => ({
  fetch: async (url: string, { signal }: { signal: AbortSignal }) => {
    const { type, status } = mockResponse;
    if (!url.startsWith('https:')) throw new Error('Phones refuse http');
    Object.assign(mockDownload, { parts: 0, isRunning: true });
    signal.addEventListener('abort', () => (mockDownload.isRunning = false));
    const read = async () => {
      if (signal.aborted) throw new Error('aborted');
      mockDownload.parts += 1;
      return { done: false, value: new TextEncoder().encode('<p>é') };
    };
    const headers = new Headers({ 'content-type': type, location: '/b' });
    return { ok: status === 200, status, headers, body: { getReader: () => ({ read, cancel: async () => undefined }) } };
  },
}));

test.each([
  ['a page as soon as enough of it was read', 'text/html', 200, 3],
  ['a song', 'audio/mpeg', 200, 0],
  ['a redirect', 'text/html', 302, 0],
])('stops the download of %s', async (_name, type, status, parts) => {
  Object.assign(mockResponse, { type, status });
  let html = '';
  const response = await requestPage('http://a.id', new AbortController().signal, (part) => {
    html += part;
    return html.length < 12;
  });
  expect(response).toEqual({ status, location: '/b' });
  expect(html).toBe('<p>é'.repeat(parts));
  expect(mockDownload).toEqual({ parts, isRunning: false });
});

test('the caller can abort the download', async () => {
  Object.assign(mockResponse, { type: 'text/html', status: 200 });
  const controller = new AbortController();
  const request = requestPage('https://a.id', controller.signal, () => {
    controller.abort();
    return true;
  });
  await expect(request).rejects.toThrow('aborted');
  expect(mockDownload.isRunning).toBe(false);
});
