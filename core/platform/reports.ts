import Bugsnag from '@bugsnag/expo';
import { configure } from '@react-native-community/netinfo';
import { isEmbeddedLaunch, updateId } from 'expo-updates';

import { redactSecrets } from '@/core/util/redactSecrets';
import { isIos } from '@/core/util/system';

import { AppConfig } from './appConfig';
import { releaseChannel } from './releaseChannel';

// By default, the network library on iPhones sends a request to a Google server once a minute to check the internet
// connection. This call turns that off. It must come before the first listener is added.
configure({ reachabilityShouldRun: () => false });

const client = Bugsnag.start({
  // If there is no key, use zeros. Bugsnag doesn't start without a key, and the local service accepts any key.
  apiKey: AppConfig.bugsnagKey || '0'.repeat(32),
  logger: null,
  // Remove secrets here and not in `notify`, because Bugsnag reports uncaught errors without calling `notify`.
  onError: (event) => {
    for (const error of event.errors) error.errorMessage = redactSecrets(error.errorMessage);
  },
  // Remove `isInternetReachable` on iPhones. It's always false there, because `configure` has turned off the check.
  onBreadcrumb: ({ metadata }) => {
    if (isIos) delete metadata.isInternetReachable;
  },
  releaseStage: releaseChannel ?? 'prod',
  // The id of the running over-the-air update. Code that came with the app from the store needs no id, because the app's
  // version already identifies it.
  codeBundleId: isEmbeddedLaunch ? undefined : (updateId ?? undefined),
  // Send no reports if there is no server for them.
  enabledReleaseStages: AppConfig.bugsnagKey || AppConfig.reportsUrl ? null : [],
  endpoints: AppConfig.reportsUrl ? { notify: AppConfig.reportsUrl, sessions: AppConfig.reportsUrl } : undefined,
  // Bugsnag also reports how often the app is used ("sessions"). Turn this off for our own server (`reportsUrl`), which
  // would store the sessions as errors.
  autoTrackSessions: !AppConfig.reportsUrl,
  // Automatic breadcrumbs for requests and console output are left out, because they may contain secrets.
  enabledBreadcrumbTypes: ['error', 'manual', 'navigation', 'state', 'user'],
});

/**
 * Sends an error to the error-reporting service. The service treats all errors with the same `group` as one error. Without a
 * group, it compares the lines of code that threw the errors.
 */
export function notify(error: Error, group?: string): void {
  client.notify(error, (event) => {
    event.groupingHash = group;
  });
}

export function leaveBreadcrumb(message: string, details?: Record<string, unknown>): void {
  client.leaveBreadcrumb(message, details);
}
