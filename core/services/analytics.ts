import { initialize, logEvent, setUser } from '@/core/platform/analytics';
import { AppConfig } from '@/core/platform/appConfig';
import { withoutSecrets } from '@/core/util/withoutSecrets';
import type { Id } from '@/core/util/read';

// What becomes of an event is nothing that a screen could wait for or tell the member about.
const inBackground = (work: () => void): void => {
  initialize(AppConfig.amplitudeKey).then(work).catch(() => undefined);
};

/** Whose events follow; nobody's without an id. */
export function initializeAmplitudeClient(idUser?: Id): void {
  inBackground(() => setUser(idUser));
}

export function logAmplitudeEvent(name: string, properties?: object): void {
  inBackground(() => logEvent(name, properties && withoutSecrets(properties)));
}
