import { requestPage } from '@/core/platform/webPage';
import { isPrivateHost } from '@/core/util/isPrivateHost';
import { isWebAddress } from '@/core/util/isWebAddress';
import { pagePreview } from '@/core/util/pagePreview';
import type { PagePreview } from '@/core/util/pagePreview';

import { AppConfig, localService } from './appConfig';
import { runCache } from './runCache';

const TIMEOUT = 5000;
const LONGEST = 1024 * 1024;
const REDIRECTS = 5;

const pages = runCache<PagePreview>();

/** What the page said when it was read in this session. */
export const knownPage = pages.get;

/** The configured service may stand in the private network. */
const ownHosts = new Set(
  [localService, AppConfig.webUrl, AppConfig.apiUrl].flatMap((own) => (isWebAddress(own) ? new URL(own).host : [])),
);

function checked(address: string, base?: string): string {
  const { protocol, host, hostname, href } = new URL(address, base);
  if (protocol !== 'http:' && protocol !== 'https:') throw new Error(`No web page: ${protocol}`);
  if (!ownHosts.has(host) && isPrivateHost(hostname)) throw new Error('A private host');
  return href;
}

async function read(address: string, signal: AbortSignal): Promise<PagePreview> {
  let next = checked(address);
  for (let redirects = 0; redirects <= REDIRECTS; redirects += 1) {
    const answer = await requestPage(next, LONGEST, signal);
    const isMoved = answer.status >= 300 && answer.status < 400 && answer.location;
    if (!isMoved) {
      if (answer.status < 200 || answer.status > 299) throw new Error(`HTTP status ${answer.status}`);
      return pagePreview(answer.text, answer.address, /html|xml/i.test(answer.contentType) || !answer.contentType);
    }
    next = checked(answer.location ?? '', next);
  }
  throw new Error('Too many redirects');
}

async function readInTime(address: string, timeout: number): Promise<PagePreview> {
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), timeout);
  try {
    return await read(address, request.signal);
  } finally {
    clearTimeout(timer);
  }
}

/**
 * Reads what a web page says about itself, once in a session: the one reader for previews of links and songs. It
 * rejects when the page can't be read in time.
 */
export const readPage = (address: string, timeout = TIMEOUT): Promise<PagePreview> =>
  pages.load(address, () => readInTime(address, timeout));
