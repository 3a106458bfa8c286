/**
 * Wraps a task that refreshes something and may be called many times in a row. Only one run is active at a time. All calls
 * during a run share a single further run, which starts after the current one.
 */
export function coalesceCalls<R>(task: () => Promise<R>): () => Promise<R> {
  let running: Promise<unknown> | undefined;
  let next: Promise<R> | undefined;

  const run = (): Promise<R> => {
    next = undefined;
    const own = task();
    running = own;
    const end = () => {
      if (running === own) running = undefined;
    };
    own.then(end, end);
    return own;
  };
  return () => {
    if (!running) return run();
    next ??= running.then(run, run);
    return next;
  };
}
