/** Runs once the screen has been drawn and the app has a moment, half a second later at most. Gives what calls it off. */
export function afterInteractions(run: () => void): () => void {
  // Safari has no idle callbacks.
  if (typeof requestIdleCallback === 'function') {
    const waiting = requestIdleCallback(run, { timeout: 500 });
    return () => cancelIdleCallback(waiting);
  }
  const waiting = setTimeout(run, 1);
  return () => clearTimeout(waiting);
}
