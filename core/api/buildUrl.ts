function writeValue(value: unknown): string {
  if (value instanceof Date) return value.toISOString();
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

/**
 * Returns the query string without "?". Arrays are written as repeated `name[]=value`. Parameters that are `undefined` or
 * `null` are left out.
 */
function writeQuery(parameters: object): string {
  return Object.entries(parameters)
    .flatMap(([name, value]: [string, unknown]) =>
      Array.isArray(value) ? value.map((item: unknown) => [`${name}[]`, item] as const) : [[name, value] as const],
    )
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name).replace('%5B%5D', '[]')}=${encodeURIComponent(writeValue(value))}`)
    .join('&');
}

/**
 * Returns the full URL. `path` may start with "/". If `path` already contains a query string, the `parameters` are added to
 * its end.
 */
export function buildUrl(base: string, path: string, parameters: object = {}): string {
  const url = `${base.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}`;
  const query = writeQuery(parameters);
  if (!query) return url;
  return `${url}${url.includes('?') ? '&' : '?'}${query}`;
}
