import { fetch } from 'expo/fetch';

import { toHttpsUrl } from '@/core/util/toHttpsUrl';

/** The server's response to a single request. Redirects aren't followed. */
export interface PageResponse {
  status: number;
  /** The target of a redirect exactly as the server has sent it, or null. */
  location: string | null;
}

/** Receives the page's HTML in chunks. Return false to stop the download. */
export type OnChunk = (html: string) => boolean;

const isPage = (contentType: string | null) => !contentType || /html|xml/i.test(contentType);

/**
 * Requests a page without following redirects, so that the caller can check each host first. For songs and other files, only
 * the headers are read.
 */
export async function requestPage(
  url: string,
  signal: AbortSignal,
  onChunk: OnChunk,
  requestHeaders?: Readonly<Record<string, string>>,
): Promise<PageResponse> {
  const request = new AbortController();
  const stop = () => request.abort();
  signal.addEventListener('abort', stop);
  if (signal.aborted) stop();
  try {
    const { ok, status, headers, body } = await fetch(toHttpsUrl(url), {
      redirect: 'manual',
      // Don't send the app's cookies and keys to other servers.
      credentials: 'omit',
      headers: requestHeaders,
      signal: request.signal,
    });
    const reader = ok && isPage(headers.get('content-type')) ? body?.getReader() : undefined;
    const decoder = new TextDecoder();
    for (let isWanted = true; reader && isWanted;) {
      const { done, value } = await reader.read();
      isWanted = !done && onChunk(decoder.decode(value, { stream: true }));
    }
    return { status, location: headers.get('location') };
  } finally {
    signal.removeEventListener('abort', stop);
    // Cancelling the reader isn't enough, because phones would continue to download.
    stop();
  }
}
