import { isPrivateHost } from '@/core/util/isPrivateHost';

import { AppConfig } from './appConfig';

/** Returns the host and port of a web URL, or `undefined` for all other URLs and for unusual spellings. */
const hostOf = (url: string): string | undefined => /^https?:\/\/([\w.-]+(?::\d+)?)(?![^/?#])/i.exec(url)?.[1];

/** The app's own service. It's never private, even if it runs in the local network. */
const ownHosts = [AppConfig.webUrl, AppConfig.apiUrl].map(hostOf);

/** Matches URLs without a host, for example "file:///a.png", "data:image/png;base64,…" and "/assets/a.png". */
const WITHOUT_HOST = /^(?!https?:)[a-z][a-z\d+.-]*:|^\/(?![/\\\s])/i;

/**
 * Returns true for web URLs that lead to the phone itself or into its local network. A text from another member must never make
 * the phone request such a URL, neither as a page nor as a picture. URLs in an unusual spelling also count as private. URLs
 * without a host, for example "file:///a.png", don't.
 */
export function isPrivateUrl(url: string): boolean {
  if (WITHOUT_HOST.test(url)) return false;
  const host = hostOf(url.trim());
  return !host || (!ownHosts.includes(host) && isPrivateHost(host.replace(/:\d+$/, '')));
}
