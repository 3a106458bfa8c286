/**
 * Returns true for an absolute http or https URL with a host. Check each URL from a text or a web page with this function:
 * other URLs could run a script or open another app.
 */
export const isWebUrl = (url: unknown): url is string => typeof url === 'string' && /^\s*https?:\/\/[^\s/?#\\]\S*\s*$/i.test(url);

/**
 * The limit in characters. Longer URLs must not be parsed, because a URL of one megabyte would block a phone for many
 * seconds. Servers don't accept such long URLs anyway.
 */
export const MAX_URL_LENGTH = 8000;

/**
 * Returns the URL in a form that the app may open. Adds "http://" if a member left it out, and encodes spaces, for example in the
 * file name of a song. Returns undefined for scripts, for the URL schemes of other apps, and for a host that is followed by a
 * text, as in "https://velumo.id (resmi)".
 */
export function toWebUrl(url: unknown): string | undefined {
  const text = typeof url === 'string' ? url.trim().replaceAll(' ', '%20') : '';
  if (isWebUrl(text) && !/^https?:\/\/[^/?#]*%20/i.test(text)) return text;
  const isBare = /^[a-z0-9-]+(\.[a-z0-9-]+)+(:\d+)?([/?#]\S*)?$/i.test(text);
  return isBare ? `http://${text}` : undefined;
}
