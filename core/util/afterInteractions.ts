/** Runs once the screen has been drawn and the app has a moment, half a second later at most. */
export function afterInteractions(run: () => void): void {
  // Safari has no idle callbacks.
  if (typeof requestIdleCallback === 'function') requestIdleCallback(run, { timeout: 500 });
  else setTimeout(run, 1);
}
