/**
 * For work that brings something up to date and is asked for again and again. One run at a time: whoever asks during it
 * gets one more run after it, together with everybody else who did.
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
