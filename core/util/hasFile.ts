import { isFields } from './read';

/** In characters. Nobody types as much, and a smaller picture is sent as fast as a text. */
const LONGEST_TEXT = 10_000;

/** Whether a request carries a picture or a file, which can take its time on a slow line. */
export function hasFile(body: unknown): boolean {
  if (typeof body === 'string') return body.length > LONGEST_TEXT;
  if (Array.isArray(body)) return body.some(hasFile);
  return body instanceof FormData || (isFields(body) && Object.values(body).some(hasFile));
}
