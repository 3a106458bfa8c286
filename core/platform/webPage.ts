import { fetch } from 'expo/fetch';

/** A server's answer to one request for a page. */
export interface PageAnswer {
  status: number;
  /** Where the page is now, as the server writes it; only of a redirect. */
  location: string | null;
  /** The address that answered. */
  address: string;
  contentType: string;
  /** Its beginning: no more than was asked for is read. */
  text: string;
}

/** Asks for a page without following redirects: the caller decides which hosts are called. */
export async function requestPage(address: string, limit: number, signal: AbortSignal): Promise<PageAnswer> {
  const { status, headers, body } = await fetch(address, {
    redirect: 'manual',
    // The app's own cookies and keys are nobody else's.
    credentials: 'omit',
    headers: { 'user-agent': 'googlebot', 'Accept-Language': 'id-ID' },
    signal,
  });
  const contentType = headers.get('content-type') ?? '';
  const reader = body?.getReader();
  const isText = /html|xml/i.test(contentType) || !contentType;
  let bytes = new Uint8Array(0);
  while (reader && isText && bytes.length < limit) {
    const { done, value } = await reader.read();
    if (done) break;
    const longer = new Uint8Array(bytes.length + value.length);
    longer.set(bytes);
    longer.set(value, bytes.length);
    bytes = longer;
  }
  void reader?.cancel().catch(() => undefined);
  const text = new TextDecoder().decode(bytes.subarray(0, limit));
  return { status, location: headers.get('location'), address, contentType, text };
}
