import { isPrivateHost } from './isPrivateHost';

/**
 * Changes http to https, because Android and iOS refuse http inside an app and most sites also support https. URLs in the
 * local network stay unchanged, because the local service only supports http.
 */
export function toHttpsUrl(url: string): string {
  const host = /^\s*http:\/\/([^\s/?#\\:]+)/i.exec(url)?.[1];
  return host && !isPrivateHost(host) ? url.replace(/^\s*http:/i, 'https:') : url;
}
