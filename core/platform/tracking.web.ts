/** Only iOS asks this question; a page has no identifier that other apps could read. */
export function requestTracking(): void {}
