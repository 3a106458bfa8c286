/** 10.x, 127.x, 169.254.x, 172.16–31.x, 192.168.x, 100.64–127.x and everything from 224 on. */
function isPrivateIpv4(host: string): boolean {
  const [first = 0, second = 0] = host.split('.').map(Number);
  return (
    [0, 10, 127].includes(first) ||
    first >= 224 ||
    (first === 100 && second >= 64 && second < 128) ||
    (first === 169 && second === 254) ||
    (first === 172 && second >= 16 && second < 32) ||
    (first === 192 && (second === 168 || second === 0))
  );
}

/** Blanks without a width, hyphens that only show at a line's end and the like: loaders leave them out of a host. */
const UNSEEN = /[\u00ad\u034f\u1806\u180b-\u180d\u200b-\u200d\u2060\ufe00-\ufe0f\ufeff]/g;

/**
 * Hosts of the phone itself and of the network that it happens to be in. A member's text must not make another member's
 * phone call on them.
 */
export function isPrivateHost(written: string): boolean {
  // "１９２。168.1.1" is read as it looks.
  const host = written.normalize('NFKC').replace(UNSEEN, '').replace(/。/g, '.').toLowerCase().replace(/\.$/, '');
  // Hardly any site is reached by such an address, and half of them have an IPv4 address inside.
  if (host.includes(':')) return true;
  // "2130706433", "0x7f.1": some systems take them for an address.
  if (/^(0x[\da-f]*|\d+)(\.(0x[\da-f]*|\d+))*$/.test(host)) {
    return !/^(?:(?:0|[1-9]\d{0,2})\.){3}(?:0|[1-9]\d{0,2})$/.test(host) || isPrivateIpv4(host);
  }
  return !host.includes('.') || /\.(local|localhost|internal|intranet|lan|home|corp|home\.arpa)$/.test(host);
}
