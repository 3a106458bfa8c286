import { leaveBreadcrumb, notify } from '@/core/platform/reports';
import { withoutSecrets } from '@/core/util/withoutSecrets';

function reportable(failure: unknown): Error {
  const error = failure instanceof Error ? failure : new Error(typeof failure === 'string' ? failure : describe(failure));
  const message = withoutSecrets(error.message);
  if (message === error.message) return error;
  const cleaned = new Error(message);
  cleaned.name = error.name;
  cleaned.stack = error.stack?.split(error.message).join(message);
  return cleaned;
}

function describe(failure: unknown): string {
  try {
    return JSON.stringify(failure) ?? String(failure);
  } catch {
    return String(failure);
  }
}

/** Tells the error-reporting service what went wrong, never a password, key, code, token or picture body. */
export const ErrorReporter = {
  notify(failure: unknown): void {
    notify(reportable(failure));
  },

  /** A text, or the body of a failed answer. */
  leaveBreadcrumb(step: string | object): void {
    if (typeof step === 'string') leaveBreadcrumb(withoutSecrets(step));
    else leaveBreadcrumb('answer', withoutSecrets(step));
  },
};
