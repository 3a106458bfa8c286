import { requestPage } from '@/core/platform/webPage';

import { cachedPagePreview, checkPage, fetchPagePreview } from './pagePreviewLoader';

jest.mock('@/core/platform/webPage', () => ({ requestPage: jest.fn() }));

const responses = new Map<string, { location?: string; status?: number }>();
const called: string[] = [];

beforeEach(() => {
  responses.clear();
  called.length = 0;
  jest.mocked(requestPage).mockImplementation(async (url, _signal, take) => {
    called.push(url);
    const { location = null, status = location ? 302 : 200 } = responses.get(url) ?? {};
    if (status === 200) take('<title>Nada</title>');
    return { status, location };
  });
});

test('follows redirects to the page', async () => {
  responses.set('https://a.id/', { location: '/b' });
  responses.set('https://a.id/b', { location: 'https://c.id/d' });
  expect((await fetchPagePreview('https://a.id')).title).toBe('Nada');
  expect(called).toEqual(['https://a.id/', 'https://a.id/b', 'https://c.id/d']);
  expect(cachedPagePreview('https://a.id')?.icon).toBe('https://c.id/favicon.ico');
});

test.each([
  ['into the private network', { 'https://bad.id/': 'http://192.168.1.1/reboot' }, 1],
  ['to a file', { 'https://bad.id/': 'file:///etc/passwd' }, 1],
  ['in an endless loop', { 'https://bad.id/': 'https://bad.id/' }, 6],
])('does not follow redirects %s', async (_name, moves, requests) => {
  for (const [from, location] of Object.entries(moves)) responses.set(from, { location });
  await expect(fetchPagePreview('https://bad.id')).rejects.toThrow();
  expect(called).toHaveLength(requests);
  expect(cachedPagePreview('https://bad.id')).toBeUndefined();
});

test('requests only web pages outside the private network', async () => {
  for (const url of ['javascript:alert(1)', 'http://localhost/', 'http://10.0.0.1/', 'nada']) {
    await expect(fetchPagePreview(url)).rejects.toThrow();
  }
  expect(called).toEqual([]);
});

test('only downloads the page and sends the headers of a search engine for a preview, not for a check', async () => {
  const requests: object[] = [];
  jest.mocked(requestPage).mockImplementation(async (_url, _signal, take, headers) => {
    requests.push({ agent: headers?.['user-agent'], isDownloaded: take('<head>') });
    return { status: 200, location: null };
  });
  await checkPage('https://video.id');
  await fetchPagePreview('https://video.id');
  expect(requests).toEqual([
    { agent: undefined, isDownloaded: false },
    { agent: 'googlebot', isDownloaded: true },
  ]);
});

test('loads a page only once, but again after a failure', async () => {
  responses.set('https://once.id/', { status: 503 });
  await expect(fetchPagePreview('https://once.id')).rejects.toThrow();
  responses.clear();
  await Promise.all([fetchPagePreview('https://once.id'), fetchPagePreview('https://once.id')]);
  await fetchPagePreview('https://once.id');
  expect(called).toHaveLength(2);
});
