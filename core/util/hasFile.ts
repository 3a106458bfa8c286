import { isFields } from './read';

/** Matches the Base64 text of a picture or file. No other text has 300 of these characters without a space. */
const BASE64 = /[A-Za-z0-9+/]{300}/;

/** Returns true if a request's body contains a picture or a file. Such an upload may take long on a slow connection. */
export function hasFile(body: unknown): boolean {
  if (typeof body === 'string') return BASE64.test(body);
  if (Array.isArray(body)) return body.some(hasFile);
  return body instanceof FormData || (isFields(body) && Object.values(body).some(hasFile));
}
