/** Tries until it succeeds, each time after twice the pause before. */
export const persistently = <R>(attempt: () => Promise<R>, onFailure?: (failure: unknown) => void, pause = 2_000): Promise<R> =>
  attempt().catch((failure: unknown) => {
    onFailure?.(failure);
    return new Promise((resolve) => setTimeout(() => resolve(persistently(attempt, onFailure, 2 * pause)), pause));
  });
