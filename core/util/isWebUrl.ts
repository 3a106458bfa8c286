/** An absolute http or https address with a host: the only kind that the app opens, frames or loads. */
export const isWebUrl = (url: unknown): url is string => typeof url === 'string' && /^\s*https?:\/\/[^\s/?#\\]\S*\s*$/i.test(url);

/** No server takes a longer one, and phones read an address so slowly that a megabyte would hold them up for many seconds. */
export const MAX_URL_LENGTH = 8000;

/** The address as the app may open it; members leave out "http://". Nothing for scripts and other apps' schemes. */
export function toWebUrl(url: unknown): string | undefined {
  const text = typeof url === 'string' ? url.trim() : '';
  if (isWebUrl(text)) return text;
  const isBare = /^[a-z0-9-]+(\.[a-z0-9-]+)+(:\d+)?([/?#]\S*)?$/i.test(text);
  return isBare ? `http://${text}` : undefined;
}
