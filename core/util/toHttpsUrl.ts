import { isPrivateHost } from './isPrivateHost';

/**
 * The address as a phone may load it inside the app, where both systems refuse http: most sites answer by https, too. The
 * local service stands in the network around the phone and keeps its own.
 */
export function toHttpsUrl(address: string): string {
  const host = /^\s*http:\/\/([^\s/?#\\:]+)/i.exec(address)?.[1];
  return host && !isPrivateHost(host) ? address.replace(/^\s*http:/i, 'https:') : address;
}
