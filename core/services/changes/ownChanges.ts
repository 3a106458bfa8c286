import type { Id } from '@/core/util/read';
import { subscribe } from '@/core/util/subscribe';

type Kind = 'post' | 'work' | 'concert' | 'project' | 'profile';

interface Change {
  kind: Kind;
  /** Only set if the record was deleted. */
  deletedId?: Id;
}

type ChangeListener = (change: Change) => unknown;

const listeners = new Set<ChangeListener>();

/**
 * Calls the listener each time the signed-in member has published, changed or deleted a post, work or concert, has changed or
 * deleted a project, or has edited their profile. May also call it after a failed deletion, because the record may have been
 * deleted even if the response was lost. Returns a function that removes the listener.
 */
export const onOwnChange = (listener: ChangeListener): (() => void) => subscribe(listeners, listener);

/**
 * Call this after the service has accepted the change. Also call it after a failed deletion, without `deletedId`: if the response
 * was lost, the record may still have been deleted.
 */
export const reportChange = (change: Change): void => listeners.forEach((listener) => listener(change));
