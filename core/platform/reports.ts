import Bugsnag from '@bugsnag/expo';

import { AppConfig, localService, releaseChannel } from '@/core/services/appConfig';

const client = Bugsnag.start({
  // The client refuses to start without a key; the local service takes any.
  apiKey: AppConfig.bugsnagKey || '0'.repeat(32),
  releaseStage: releaseChannel ?? 'prod',
  // A build that has no place to report to keeps what happened to itself.
  enabledReleaseStages: AppConfig.bugsnagKey || localService ? null : [],
  endpoints: localService
    ? { notify: `${localService}telemetry/errors`, sessions: `${localService}telemetry/sessions` }
    : undefined,
  // Breadcrumbs of requests and console lines would carry addresses and texts that nobody has cleaned.
  enabledBreadcrumbTypes: ['error', 'manual', 'navigation', 'state', 'user'],
});

export function notify(error: Error): void {
  client.notify(error);
}

export function leaveBreadcrumb(message: string, details?: Record<string, unknown>): void {
  client.leaveBreadcrumb(message, details);
}
