import { initialize, logEvent, setUser } from '@/core/platform/analytics';
import { AppConfig } from '@/core/platform/appConfig';
import { redactSecrets } from '@/core/util/redactSecrets';
import type { Id } from '@/core/util/read';

// What becomes of an event is nothing that a screen could wait for or tell the member about.
const inBackground = (task: () => void): void => {
  initialize(AppConfig.amplitudeKey).then(task).catch(() => undefined);
};

/** Whose events follow; nobody's without an id. */
export function initializeAmplitudeClient(idUser?: Id): void {
  inBackground(() => setUser(idUser));
}

export function logAmplitudeEvent(name: string, properties?: object): void {
  inBackground(() => logEvent(name, properties && redactSecrets(properties)));
}
