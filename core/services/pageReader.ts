import { requestPage } from '@/core/platform/webPage';
import { isPrivateHost } from '@/core/util/isPrivateHost';
import { isWebAddress } from '@/core/util/isWebAddress';
import { pagePreview } from '@/core/util/pagePreview';
import type { PagePreview } from '@/core/util/pagePreview';

import { AppConfig, localService } from './appConfig';
import { onMemberChange } from './changeMember';

const TIMEOUT = 5000;
const LONGEST = 1024 * 1024;
const REDIRECTS = 5;
/** So many previews are remembered. */
const KEPT = 100;

const known = new Map<string, PagePreview>();
onMemberChange(() => known.clear());

/** What the page said when it was last read: a card that comes back to the screen keeps its height with it. */
export const knownPage = (address: string): PagePreview | undefined => known.get(address);

function keep(address: string, preview: PagePreview): void {
  known.delete(address);
  known.set(address, preview);
  const [oldest] = known.keys();
  if (known.size > KEPT && oldest !== undefined) known.delete(oldest);
}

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

/**
 * Reads what a web page says about itself: the one reader for previews of links and songs. It rejects when the page
 * can't be read within five seconds.
 */
export async function readPage(address: string): Promise<PagePreview> {
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), TIMEOUT);
  try {
    const preview = await read(address, request.signal);
    keep(address, preview);
    return preview;
  } catch (failure) {
    known.delete(address);
    throw failure;
  } finally {
    clearTimeout(timer);
  }
}
