/** Returns true for sites that work only in their own app or in a full browser. */
export const isExternalUrl = (url: string | undefined): boolean => /spotify|gmail|yahoo/i.test(url ?? '');
