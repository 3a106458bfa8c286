/** Only iOS asks for this permission. A web page has no identifier that other apps could read. */
export function requestTracking(): void {}
