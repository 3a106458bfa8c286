/**
 * Returns true for hosts on the phone itself or in its local network. A link in one member's text must not make another
 * member's phone send requests to such hosts. All IP addresses count as private, because they can be written in many ways, for
 * example "0x7f.1" for 127.0.0.1.
 */
export const isPrivateHost = (host: string): boolean =>
  !/^([\w-]+\.)+[a-z][\w-]+$/i.test(host) || /\.(local|localhost|internal|intranet|lan|home|corp|arpa)$/i.test(host);
