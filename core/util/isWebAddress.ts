/** An absolute http or https address with a host: the only kind that the app opens, frames or loads. */
export const isWebAddress = (address: unknown): address is string =>
  typeof address === 'string' && /^\s*https?:\/\/[^\s/?#\\]+[^\s]*\s*$/i.test(address);
