import { isPrivateUrl } from '@/core/platform/privateNetwork';
import { requestPage } from '@/core/platform/webPage';
import { MAX_URL_LENGTH } from '@/core/util/isWebUrl';
import { PreviewParser } from '@/core/util/pagePreview';
import type { PagePreview } from '@/core/util/pagePreview';

import { createMemoryCache } from './memoryCache';

interface Download {
  timeoutMs: number;
  /** The download of the page stops after this number of characters. */
  maxLength: number;
  headers?: Readonly<Record<string, string>>;
}

const PREVIEW: Download = {
  timeoutMs: 5000,
  maxLength: 1024 * 1024,
  // Some sites send the title and the pictures of a page to search engines only. So the request identifies itself as Google's
  // crawler.
  headers: { 'user-agent': 'googlebot', 'Accept-Language': 'id-ID' },
};
/**
 * Used to check whether a page exists. This needs only the beginning of the page. The timeout is long, because the app would
 * otherwise report a valid URL as invalid if the page or the connection is slow.
 */
const CHECK: Download = { timeoutMs: 15_000, maxLength: 0 };
const MAX_REDIRECTS = 5;

const pages = createMemoryCache<PagePreview>();

/** Returns the preview of a web page if it was already loaded since the start of the app. */
export const cachedPagePreview = pages.get;

function validateUrl(url: string, base?: string): string {
  if (url.length > MAX_URL_LENGTH) throw new Error('The URL is too long');
  const { protocol, href } = new URL(url, base);
  if (protocol !== 'http:' && protocol !== 'https:') throw new Error(`Not a web page: ${protocol}`);
  if (isPrivateUrl(href)) throw new Error('The URL points to a private network');
  return href;
}

async function readPreview(url: string, signal: AbortSignal, { headers, maxLength }: Download): Promise<PagePreview> {
  let next = validateUrl(url);
  for (let redirects = 0; redirects <= MAX_REDIRECTS; redirects += 1) {
    const reader = new PreviewParser(next);
    let remaining = maxLength;
    const onChunk = (part: string) => {
      const isComplete = !reader.addChunk(part.slice(0, remaining));
      remaining -= part.length;
      return !isComplete && remaining > 0;
    };
    const { status, location } = await requestPage(next, signal, onChunk, headers);
    const isMoved = status >= 300 && status < 400 && location;
    if (!isMoved) {
      if (status < 200 || status > 299) throw new Error(`HTTP status ${status}`);
      return reader.preview();
    }
    next = validateUrl(location, next);
  }
  throw new Error('Too many redirects');
}

async function readWithTimeout(url: string, download: Download): Promise<PagePreview> {
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), download.timeoutMs);
  try {
    return await readPreview(url, request.signal, download);
  } finally {
    clearTimeout(timer);
  }
}

/**
 * Loads the preview of a web page: its title, description and pictures. Each page is loaded only once while the app is
 * running. Rejects if the page can't be loaded in time.
 */
export const fetchPagePreview = (url: string): Promise<PagePreview> => pages.load(url, () => readWithTimeout(url, PREVIEW));

/** Resolves if the web page exists. Rejects if it doesn't, or if it can't be loaded in time. */
export async function checkPage(url: string): Promise<void> {
  await readWithTimeout(url, CHECK);
}
