import { isPrivateUrl } from '@/core/platform/privateNetwork';
import { requestPage } from '@/core/platform/webPage';
import { MAX_URL_LENGTH } from '@/core/util/isWebUrl';
import { PreviewParser } from '@/core/util/pagePreview';
import type { PagePreview } from '@/core/util/pagePreview';

import { createMemoryCache } from './memoryCache';

const PREVIEW_TIMEOUT_MS = 5000;
/** A long timeout, so that the URL of a slow page isn't reported as invalid. */
const CHECK_TIMEOUT_MS = 15_000;
/**
 * Some sites send the title and the pictures of a page to search engines only. So the request identifies itself as Google's
 * crawler.
 */
const PREVIEW_HEADERS = { 'user-agent': 'googlebot', 'Accept-Language': 'id-ID' } as const;
const MAX_PAGE_LENGTH = 1024 * 1024;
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

async function readPreview(url: string, signal: AbortSignal, headers?: typeof PREVIEW_HEADERS): Promise<PagePreview> {
  let next = validateUrl(url);
  for (let redirects = 0; redirects <= MAX_REDIRECTS; redirects += 1) {
    const reader = new PreviewParser(next);
    let remaining = MAX_PAGE_LENGTH;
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

async function readWithTimeout(url: string, timeout: number, headers?: typeof PREVIEW_HEADERS): Promise<PagePreview> {
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), timeout);
  try {
    return await readPreview(url, request.signal, headers);
  } finally {
    clearTimeout(timer);
  }
}

/**
 * Loads the preview of a web page: its title, description and pictures. Each page is loaded only once while the app is
 * running. Rejects if the page can't be loaded in time.
 */
export const fetchPagePreview = (url: string): Promise<PagePreview> =>
  pages.load(url, () => readWithTimeout(url, PREVIEW_TIMEOUT_MS, PREVIEW_HEADERS));

/** Resolves if the web page exists. Rejects if it doesn't, or if it can't be loaded in time. */
export async function checkPage(url: string): Promise<void> {
  await readWithTimeout(url, CHECK_TIMEOUT_MS);
}
