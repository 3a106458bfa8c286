/**
 * Wraps a task that refreshes something and may be called many times in a row. Only one run is active at a time. All calls
 * during a run share a single further run, which starts after the current one.
 */
export function coalesceCalls<R>(task: () => Promise<R>): () => Promise<R> {
  let running: Promise<R> | undefined;
  let next: Promise<R> | undefined;

  const run = (): Promise<R> => {
    next = undefined;
    running = task().finally(() => {
      running = undefined;
    });
    return running;
  };
  return () => {
    // Check `next` first: between two runs, it is already waiting to start, but `running` is `undefined`.
    if (next) return next;
    if (!running) return run();
    next = running.then(run, run);
    return next;
  };
}
