import { redactSecrets } from '@/core/util/redactSecrets';

import { leaveBreadcrumb, notify } from './reports';

/** What reports may know of a failed request: nothing that was posted, no headers, no record. */
export interface RequestFailure {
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

/** A report takes more of the member's data than the request that it is about: for so long the same fault isn't told again. */
const REPORT_INTERVAL_MS = 3_600_000;
const lastReportedAt = new Map<string, number>();

function isNew(fault: string): boolean {
  const now = Date.now();
  // Clocks are also set back.
  if (Math.abs(now - (lastReportedAt.get(fault) ?? -Infinity)) < REPORT_INTERVAL_MS) return false;
  lastReportedAt.set(fault, now);
  return true;
}

/** What was thrown, and where. */
const errorKey = (error: Error) => `${error.message}\n${error.stack?.split('\n').find((line) => /:\d+:\d+/.test(line))}`;

/** Tells the error-reporting service what went wrong, never a password, key, code, token or picture body. */
export const ErrorReporter = {
  /** Once an hour. What nobody catches, the service's client reports by itself, each time. */
  notify(failure: unknown): void {
    const error: Error & { info?: RequestFailure } = failure instanceof Error ? failure : new Error(describe(failure));
    const { info } = error;
    // Requests all fail at the same line of the code, by which the service would take them for one fault.
    const group = info && [info.path, info.status ?? info.message, info.code].filter(Boolean).join(' ');
    // A connection that is down fails all of them, in the same way.
    const fault = info?.message === 'no connection' ? info.message : group;
    if (isNew(fault ?? errorKey(error))) notify(error, group);
  },

  /** A text, or what is known of a failed request. */
  leaveBreadcrumb(step: string | RequestFailure): void {
    if (typeof step === 'string') leaveBreadcrumb(redactSecrets(step));
    else leaveBreadcrumb(`request failed: ${step.path}`, redactSecrets(step));
  },
};
