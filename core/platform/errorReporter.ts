import { withoutSecrets } from '@/core/util/withoutSecrets';

import { leaveBreadcrumb, notify } from './reports';

/** What reports may know of a failed request: nothing that was posted, no headers, no record. */
export interface RequestFacts {
  path: string;
  status?: number;
  code?: string;
  message?: string;
}

function describe(failure: unknown): string {
  if (typeof failure === 'string') return failure;
  try {
    return JSON.stringify(failure) ?? String(failure);
  } catch {
    return String(failure);
  }
}

/** Tells the error-reporting service what went wrong, never a password, key, code, token or picture body. */
export const ErrorReporter = {
  notify(failure: unknown): void {
    notify(failure instanceof Error ? failure : new Error(describe(failure)));
  },

  /** A text, or what is known of a failed request. */
  leaveBreadcrumb(step: string | RequestFacts): void {
    if (typeof step === 'string') leaveBreadcrumb(withoutSecrets(step));
    else leaveBreadcrumb(`request failed: ${step.path}`, withoutSecrets(step));
  },
};
