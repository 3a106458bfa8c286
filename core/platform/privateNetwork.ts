import { isPrivateHost } from '@/core/util/isPrivateHost';
import { isWebUrl, MAX_URL_LENGTH } from '@/core/util/isWebUrl';

import { AppConfig, localService } from './appConfig';

/** The hosts of the app's own service. Their URLs never count as private, even if the service runs in the local network. */
const allowedHosts = new Set(
  [localService, AppConfig.webUrl, AppConfig.apiUrl].flatMap((own) => (isWebUrl(own) ? new URL(own).host : [])),
);

/**
 * URLs that are neither http nor https, such as data URLs. They aren't parsed, because a data URL may contain millions of
 * characters.
 */
const OTHER_KIND = /^\s*(?!https?:)[a-z][a-z\d+.-]*:/i;

/**
 * Finds the host in the URLs of nearly all pictures. `new URL` is only used for the other URLs. It takes about a millisecond
 * on phones, which is too slow for the many pictures of a list.
 */
const PLAIN_HOST = /^https?:\/\/([a-z\d-]+(?:\.[a-z\d-]+)+)\//;

/**
 * Returns true for URLs on the phone itself or in its local network. A text from another member must never make the phone
 * request such a URL, neither as a page nor as a picture. Invalid URLs also count as private.
 */
export function isPrivateUrl(url: string): boolean {
  if (OTHER_KIND.test(url)) return false;
  if (url.length > MAX_URL_LENGTH) return true;
  try {
    // The base URL is for bundled pictures, whose URLs have no host in browsers.
    const plain = PLAIN_HOST.exec(url)?.[1];
    const { host, hostname } = plain ? { host: plain, hostname: plain } : new URL(url, 'https://velumo.example');
    return !allowedHosts.has(host) && isPrivateHost(hostname);
  } catch {
    // On phones, `new URL` can't parse URLs such as "http://１９２.168.1.1", but the phone may still load them. So count them
    // as private.
    return true;
  }
}
