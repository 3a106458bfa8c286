import { redactSecrets } from '@/core/util/redactSecrets';

import { AppConfig } from './appConfig';

/** The same limit as on phones, where Bugsnag keeps the latest 25 breadcrumbs. */
const MAX_BREADCRUMBS = 25;
const breadcrumbs: string[] = [];

export function notify(error: Error): void {
  if (!AppConfig.reportsUrl) return;
  const body = JSON.stringify({ message: redactSecrets(error.message || error.name), breadcrumbs });
  fetch(AppConfig.reportsUrl, { method: 'POST', body, keepalive: body.length < 60_000 }).catch(() => undefined);
}

export function leaveBreadcrumb(message: string, details?: Record<string, unknown>): void {
  breadcrumbs.push(details ? `${message} ${JSON.stringify(details)}` : message);
  if (breadcrumbs.length > MAX_BREADCRUMBS) breadcrumbs.shift();
}

const asError = (thrown: unknown): Error => (thrown instanceof Error ? thrown : new Error(String(thrown)));

if (typeof window !== 'undefined') {
  window.addEventListener('error', ({ error, message }) => notify(asError(error ?? message)));
  window.addEventListener('unhandledrejection', ({ reason }) => notify(asError(reason)));
}
