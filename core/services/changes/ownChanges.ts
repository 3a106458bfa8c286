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
 * Calls the listener after the signed-in member has changed their posts, works, concerts, projects or profile. New projects
 * aren't reported. May also call it after a failed deletion, because the record may have been deleted even if the response was
 * lost. Returns a function that removes the listener.
 */
export const onOwnChange = (listener: ChangeListener): (() => void) => subscribe(listeners, listener);

/**
 * Call this after the service has accepted the change. After a failed deletion, call it without `deletedId`. Lists then load the
 * record again if it still exists.
 */
export const reportChange = (change: Change): void => listeners.forEach((listener) => listener(change));
