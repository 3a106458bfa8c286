import { ErrorReporter } from '@/core/platform/errorReporter';

const waiting = new Set<() => void>();

/**
 * Ends all running calls of `waitForRequests`. The dispatcher calls this function when the service has refused a request
 * without `raw`, because the promise of such a request never settles.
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
