/** Returns true for sites that must be opened outside the app, because they don't work in the app's browser screen. */
export const isExternalUrl = (url: string | undefined): boolean => /spotify|gmail|yahoo/i.test(url ?? '');
