/**
 * Does nothing in browsers. Only iOS asks whether an app may track the member across other apps, and a web page has no
 * identifier that other apps could read.
 */
export function requestTracking(): void {}
