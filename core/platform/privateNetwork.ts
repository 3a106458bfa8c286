import { isPrivateHost } from '@/core/util/isPrivateHost';
import { isWebUrl, MAX_URL_LENGTH } from '@/core/util/isWebUrl';

import { AppConfig, localService } from './appConfig';

/** The configured service may stand in the private network. */
const allowedHosts = new Set(
  [localService, AppConfig.webUrl, AppConfig.apiUrl].flatMap((own) => (isWebUrl(own) ? new URL(own).host : [])),
);

/** Such as pictures that are written out in their address, with millions of letters. */
const OTHER_KIND = /^\s*(?!https?:)[a-z][a-z\d+.-]*:/i;

/** Nearly every picture has one. Phones take about a millisecond to read a whole address, and lists have many. */
const PLAIN_HOST = /^https?:\/\/([a-z\d-]+(?:\.[a-z\d-]+)+)\//;

/**
 * True for an address of the phone itself or of the network that it is in. Nobody's text may make a reader's phone call on
 * it, for a page as little as for a picture. What can't be an address counts as one, too.
 */
export function isPrivateUrl(url: string): boolean {
  if (OTHER_KIND.test(url)) return false;
  if (url.length > MAX_URL_LENGTH) return true;
  try {
    // Pictures of the browser build are written without their host.
    const plain = PLAIN_HOST.exec(url)?.[1];
    const { host, hostname } = plain ? { host: plain, hostname: plain } : new URL(url, 'https://velumo.example');
    return !allowedHosts.has(host) && isPrivateHost(hostname);
  } catch {
    // Phones' own loaders still make an address of "http://１９２.168.1.1".
    return true;
  }
}
