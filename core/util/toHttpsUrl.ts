import { isPrivateHost } from './isPrivateHost';

/**
 * The address as a phone may load it inside the app, where both systems refuse http: most sites answer by https, too. The
 * local service stands in the network around the phone and keeps its own.
 */
export function toHttpsUrl(url: string): string {
  const host = /^\s*http:\/\/([^\s/?#\\:]+)/i.exec(url)?.[1];
  return host && !isPrivateHost(host) ? url.replace(/^\s*http:/i, 'https:') : url;
}
