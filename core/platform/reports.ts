import Bugsnag from '@bugsnag/expo';
import { configure } from '@react-native-community/netinfo';
import { isEmbeddedLaunch, updateId } from 'expo-updates';

import { isIos } from '@/core/util/system';
import { redactSecrets } from '@/core/util/redactSecrets';

import { AppConfig } from './appConfig';
import { releaseChannel } from './releaseChannel';

// iPhones would ask a server of Google's once a minute whether the internet is there. Nobody may listen before this.
configure({ reachabilityShouldRun: () => false });

const client = Bugsnag.start({
  // The client refuses to start without a key; the local service takes any.
  apiKey: AppConfig.bugsnagKey || '0'.repeat(32),
  logger: null,
  // Here and not before `notify`, because the client reports uncaught errors by itself.
  onError: (event) => {
    for (const error of event.errors) error.errorMessage = redactSecrets(error.errorMessage);
  },
  // Without asking, iPhones always say no.
  onBreadcrumb: ({ metadata }) => {
    if (isIos) delete metadata.isInternetReachable;
  },
  releaseStage: releaseChannel ?? 'prod',
  // Which update over the air it runs. The version is that of the store's build, whose own code needs nothing else.
  codeBundleId: isEmbeddedLaunch ? undefined : (updateId ?? undefined),
  // A build that has no place to report to keeps what happened to itself.
  enabledReleaseStages: AppConfig.bugsnagKey || AppConfig.reportsUrl ? null : [],
  endpoints: AppConfig.reportsUrl ? { notify: AppConfig.reportsUrl, sessions: AppConfig.reportsUrl } : undefined,
  // Their counts would arrive as errors at an address of our own.
  autoTrackSessions: !AppConfig.reportsUrl,
  // Breadcrumbs of requests and console lines would carry addresses and texts that nobody has cleaned.
  enabledBreadcrumbTypes: ['error', 'manual', 'navigation', 'state', 'user'],
});

/** Errors with the same `group` are one fault to the service; without one it goes by the line that threw them. */
export function notify(error: Error, group?: string): void {
  client.notify(error, (event) => {
    event.groupingHash = group;
  });
}

export function leaveBreadcrumb(message: string, details?: Record<string, unknown>): void {
  client.leaveBreadcrumb(message, details);
}
