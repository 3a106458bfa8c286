import type { RequestFacts } from '@/core/api/clientHttp';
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

  /** A text, or what is known of a failed request. */
  leaveBreadcrumb(step: string | RequestFacts): void {
    if (typeof step === 'string') leaveBreadcrumb(withoutSecrets(step));
    else leaveBreadcrumb(`request failed: ${step.path}`, withoutSecrets(step));
  },
};
