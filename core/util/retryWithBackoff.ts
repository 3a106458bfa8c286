const MAX_PAUSE_MS = 60_000;

/** Repeats the attempt until it succeeds. The pause before the next attempt doubles after each failure, up to one minute. */
export const retryWithBackoff = <R>(
  attempt: () => Promise<R>,
  onFailure?: (failure: unknown) => void,
  pause = 2_000,
): Promise<R> =>
  attempt().catch((failure: unknown) => {
    onFailure?.(failure);
    const next = Math.min(2 * pause, MAX_PAUSE_MS);
    return new Promise((resolve) => setTimeout(() => resolve(retryWithBackoff(attempt, onFailure, next)), pause));
  });
