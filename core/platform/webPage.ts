import { fetch } from 'expo/fetch';

import { toHttpsUrl } from '@/core/util/toHttpsUrl';

/** A server's answer to one request for a page. */
export interface PageResponse {
  status: number;
  /** Where the page is now, as the server writes it; only of a redirect. */
  location: string | null;
}

/** Gets a page's HTML part by part; false ends the download. */
export type OnChunk = (html: string) => boolean;

const isPage = (contentType: string | null) => !contentType || /html|xml/i.test(contentType);

/**
 * Asks for a page without following redirects: the caller decides which hosts are called. Of songs and other files only
 * the answer's head is fetched.
 */
export async function requestPage(url: string, signal: AbortSignal, onChunk: OnChunk): Promise<PageResponse> {
  const request = new AbortController();
  const stop = () => request.abort();
  signal.addEventListener('abort', stop);
  if (signal.aborted) stop();
  try {
    const { ok, status, headers, body } = await fetch(toHttpsUrl(url), {
      redirect: 'manual',
      // The app's own cookies and keys are nobody else's.
      credentials: 'omit',
      headers: { 'user-agent': 'googlebot', 'Accept-Language': 'id-ID' },
      signal: request.signal,
    });
    const reader = ok && isPage(headers.get('content-type')) ? body?.getReader() : undefined;
    const decoder = new TextDecoder();
    for (let isWanted = true; reader && isWanted; ) {
      const { done, value } = await reader.read();
      isWanted = !done && onChunk(decoder.decode(value, { stream: true }));
    }
    return { status, location: headers.get('location') };
  } finally {
    signal.removeEventListener('abort', stop);
    // Cancelling the reader would only stop the telling: the phone would go on downloading.
    stop();
  }
}
