import { ErrorReporter } from '@/core/platform/errorReporter';

const waiting = new Set<() => void>();

/**
 * The dispatcher says so for a request that was refused without `raw`: its own promise stays pending for good. No screen
 * sends such requests.
 */
export function endWaitOnRefusal(): void {
  for (const end of waiting) end();
}

/** Runs an action and waits until its requests have ended, however they end. Whatever fails in it is reported. */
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
