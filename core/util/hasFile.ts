import { isFields } from './read';

/** As Base64 a picture is longer than anything that people write without a blank. */
const BASE64 = /[A-Za-z0-9+/]{300}/;

/** Whether a request carries a picture or a file, which can take its time on a slow line. */
export function hasFile(body: unknown): boolean {
  if (typeof body === 'string') return BASE64.test(body);
  if (Array.isArray(body)) return body.some(hasFile);
  return body instanceof FormData || (isFields(body) && Object.values(body).some(hasFile));
}
