/**
 * Runs the callback once the screen has been rendered and the app is idle, after half a second at the latest. Returns a
 * function that cancels the callback.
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
