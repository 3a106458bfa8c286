/**
 * Runs the callback as soon as the app is idle, so that a new screen is rendered first. Waits for half a second at most.
 * Returns a function that cancels the callback.
 */
export function afterInteractions(run: () => void): () => void {
  // Safari doesn't support `requestIdleCallback`.
  if (typeof requestIdleCallback === 'function') {
    const waiting = requestIdleCallback(run, { timeout: 500 });
    return () => cancelIdleCallback(waiting);
  }
  const waiting = setTimeout(run, 1);
  return () => clearTimeout(waiting);
}
