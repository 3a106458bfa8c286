import { ErrorReporter } from '@/core/platform/errorReporter';

const waiting = new Set<() => void>();

/**
 * Ends all running calls of `waitForRequests`. `dispatcher` calls this function when the service refuses a request that was
 * sent without the option `raw`. The promise of such a request never settles, so `waitForRequests` would wait forever.
 */
export function endWaitOnRefusal(): void {
  for (const end of waiting) end();
}

/** Runs an action and waits until its requests have ended, even if they fail. Errors are reported, not thrown. */
export async function waitForRequests(action: () => unknown): Promise<void> {
  let end: () => void = () => undefined;
  const refusal = new Promise<void>((resolve) => {
    end = resolve;
  });
  waiting.add(end);
  try {
    await Promise.race([action(), refusal]);
  } catch (error) {
    ErrorReporter.notify(error);
  } finally {
    waiting.delete(end);
  }
}
