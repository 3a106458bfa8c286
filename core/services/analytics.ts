import { logEvent, setUser } from '@/core/platform/analytics';
import { ErrorReporter } from '@/core/platform/errorReporter';
import type { Id } from '@/core/util/read';
import { redactSecrets } from '@/core/util/redactSecrets';

import type { RouteName } from './routeParams';

/** Assigns all following events to this member. Without an id, the events are anonymous. */
export function initializeAmplitudeClient(idUser?: Id): void {
  setUser(idUser);
}

export function logAmplitudeEvent(name: string, properties?: object): void {
  logEvent(name, properties && redactSecrets(properties));
}

/**
 * Logs that a screen was opened, for analytics and as a breadcrumb for error reports. `navigateTo` and `replaceFlow` call this
 * function themselves.
 */
export function logScreen(name: RouteName): void {
  logAmplitudeEvent(name);
  ErrorReporter.leaveBreadcrumb(`navigate to ${name}`);
}
