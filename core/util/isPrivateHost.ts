/** Returns true for local, private, multicast and reserved IPv4 addresses. */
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

/** Invisible characters, such as zero-width spaces and soft hyphens. HTTP clients ignore them in a host name. */
const INVISIBLE_CHARACTERS = /[\u00ad\u034f\u1806\u180b-\u180d\u200b-\u200d\u2060\ufe00-\ufe0f\ufeff]/g;

/**
 * Returns true for hosts on the phone itself or in its local network. A link in one member's text must not make another
 * member's phone send requests to such hosts.
 */
export function isPrivateHost(written: string): boolean {
  // HTTP clients convert full-width characters, so "１９２。168.1.1" also leads to 192.168.1.1.
  const host = written.normalize('NFKC').replace(INVISIBLE_CHARACTERS, '').replace(/。/g, '.').toLowerCase().replace(/\.$/, '');
  // Treat all IPv6 addresses as private. They can contain a private IPv4 address, and hardly any link uses them.
  if (host.includes(':')) return true;
  // Some systems accept unusual forms of IPv4 addresses, for example "2130706433" or "0x7f.1" for 127.0.0.1. Treat all
  // unusual forms as private.
  if (/^(0x[\da-f]*|\d+)(\.(0x[\da-f]*|\d+))*$/.test(host)) {
    return !/^(?:(?:0|[1-9]\d{0,2})\.){3}(?:0|[1-9]\d{0,2})$/.test(host) || isPrivateIpv4(host);
  }
  return !host.includes('.') || /\.(local|localhost|internal|intranet|lan|home|corp|home\.arpa)$/.test(host);
}
