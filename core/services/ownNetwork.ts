import { isPrivateHost } from '@/core/util/isPrivateHost';
import { isWebAddress } from '@/core/util/isWebAddress';

import { AppConfig, localService } from './appConfig';

/** The configured service may stand in the private network. */
const ownHosts = new Set(
  [localService, AppConfig.webUrl, AppConfig.apiUrl].flatMap((own) => (isWebAddress(own) ? new URL(own).host : [])),
);

/**
 * True for an address of the phone itself or of the network that it is in. Nobody's text may make a reader's phone call on
 * it, for a page as little as for a picture.
 */
export function isInOwnNetwork(address: string): boolean {
  try {
    // Pictures of the browser build are written without their host.
    const { protocol, host, hostname } = new URL(address, 'https://velumo.example');
    return /^https?:$/.test(protocol) && !ownHosts.has(host) && isPrivateHost(hostname);
  } catch {
    // Phones' own loaders still make an address of "http://１９２.168.1.1".
    return true;
  }
}
