import { redactSecrets } from '@/core/util/redactSecrets';

import { leaveBreadcrumb, notify } from './reports';

/**
 * Describes a failed request in an error report. Reports never contain the request's body or headers, or the records in its
 * response.
 */
export interface RequestFailure {
  path: string;
  status?: number;
  code?: string;
  message?: string;
}

/** An error that was caused by a failed request. Reports of such errors are grouped by `info`. */
export interface RequestError extends Error {
  readonly info: RequestFailure;
}

/** The error message of a request that failed because there was no connection. */
export const NO_CONNECTION = 'no connection';

function describe(failure: unknown): string {
  if (typeof failure === 'string') return failure;
  try {
    return JSON.stringify(failure) ?? String(failure);
  } catch {
    return String(failure);
  }
}

/**
 * The same error is reported only once in this time, because a report uses more of the member's mobile data than the failed
 * request itself.
 */
const REPORT_INTERVAL_MS = 3_600_000;
const lastReportedAt = new Map<string, number>();

/** Returns false if the same error was already reported within the last hour. */
function markAsReported(fault: string): boolean {
  const now = Date.now();
  // If the phone's clock was set back by a day, the last report seems to be in the future. Without `Math.abs`, the same error
  // then wouldn't be reported for a day.
  if (Math.abs(now - (lastReportedAt.get(fault) ?? -Infinity)) < REPORT_INTERVAL_MS) return false;
  lastReportedAt.set(fault, now);
  return true;
}

/** Returns the message and the first line of the stack trace. Two errors with the same key are treated as the same error. */
const errorKey = (error: Error) => `${error.message}\n${error.stack?.split('\n').find((line) => /:\d+:\d+/.test(line))}`;

/** Sends errors to the error-reporting service, without passwords, keys, codes, tokens and Base64 data. */
export const ErrorReporter = {
  /**
   * Reports an error, but the same error at most once an hour. Don't call this for uncaught errors, because they are reported
   * automatically, each time.
   */
  notify(failure: unknown): void {
    const error = failure instanceof Error ? failure : new Error(describe(failure));
    const { info }: Partial<RequestError> = error;
    // All failed requests throw at the same line of code, so the error-reporting service would treat them as one error. Group
    // them by path, status and code instead.
    const group = info && [info.path, info.status ?? info.message, info.code].filter(Boolean).join(' ');
    // Without a connection, all requests fail. So treat this as one error. Otherwise, there would be a report for each path.
    const fault = info?.message === NO_CONNECTION ? info.message : group;
    if (markAsReported(fault ?? errorKey(error))) notify(error, group);
  },

  /** Adds a text or the data of a failed request to the breadcrumbs of later reports. */
  leaveBreadcrumb(step: string | RequestFailure): void {
    if (typeof step === 'string') leaveBreadcrumb(redactSecrets(step));
    else leaveBreadcrumb(`request failed: ${step.path}`, redactSecrets(step));
  },
};
