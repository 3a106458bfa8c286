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

/** A report takes more of the member's data than the request that it is about: for so long the same fault isn't told again. */
const REST = 3_600_000;
const told = new Map<string, number>();

function isNew(fault: string): boolean {
  const now = Date.now();
  // Clocks are also set back.
  if (Math.abs(now - (told.get(fault) ?? -Infinity)) < REST) return false;
  told.set(fault, now);
  return true;
}

/** What was thrown, and where. */
const placeOf = (error: Error) => `${error.message}\n${error.stack?.split('\n').find((line) => /:\d+:\d+/.test(line))}`;

/** Tells the error-reporting service what went wrong, never a password, key, code, token or picture body. */
export const ErrorReporter = {
  /** Once an hour. What nobody catches, the service's client reports by itself, each time. */
  notify(failure: unknown): void {
    const error: Error & { facts?: RequestFacts } = failure instanceof Error ? failure : new Error(describe(failure));
    const { facts } = error;
    // Requests all fail at the same line of the code, by which the service would take them for one fault.
    const group = facts && `${facts.path} ${facts.status ?? facts.message}`;
    // A connection that is down fails all of them, in the same way.
    const fault = facts && !facts.status ? facts.message : group;
    if (isNew(fault ?? placeOf(error))) notify(error, group);
  },

  /** A text, or what is known of a failed request. */
  leaveBreadcrumb(step: string | RequestFacts): void {
    if (typeof step === 'string') leaveBreadcrumb(withoutSecrets(step));
    else leaveBreadcrumb(`request failed: ${step.path}`, withoutSecrets(step));
  },
};
