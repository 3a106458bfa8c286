import { ErrorReporter } from './errorReporter';

/** Runs a task, and waits until it has ended. Errors are reported and not thrown, so that the caller can always continue. */
export async function attempt(task: () => unknown): Promise<void> {
  try {
    await task();
  } catch (error) {
    ErrorReporter.notify(error);
  }
}
