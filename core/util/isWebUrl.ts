/** An absolute http or https address with a host: the only kind that the app opens, frames or loads. */
export const isWebUrl = (address: unknown): address is string =>
  typeof address === 'string' && /^\s*https?:\/\/[^\s/?#\\]\S*\s*$/i.test(address);

/** No server takes a longer one, and phones read an address so slowly that a megabyte would hold them up for many seconds. */
export const MAX_URL_LENGTH = 8000;

/** The address as the app may open it; members leave out "http://". Nothing for scripts and other apps' schemes. */
export function toWebUrl(address: unknown): string | undefined {
  const text = typeof address === 'string' ? address.trim() : '';
  if (isWebUrl(text)) return text;
  const isBare = /^[a-z0-9-]+(\.[a-z0-9-]+)+(:\d+)?([/?#]\S*)?$/i.test(text);
  return isBare ? `http://${text}` : undefined;
}
