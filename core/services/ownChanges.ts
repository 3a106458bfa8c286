import type { Id } from '@/core/util/read';
import { subscribe } from '@/core/util/subscribe';

type Kind = 'post' | 'project' | 'work';

interface Change {
  kind: Kind;
  /** Only set if the record was deleted. */
  deletedId?: Id;
}

const listeners = new Set<(change: Change) => void>();

/**
 * Calls the listener each time the signed-in member has published or changed a record of this kind. Returns a function that
 * removes the listener.
 */
export const onSaved = (kind: Kind, listener: () => unknown): (() => void) =>
  subscribe(listeners, (change: Change) => {
    if (change.kind === kind && !change.deletedId) listener();
  });

/**
 * Calls the listener with the id of each record of this kind that the signed-in member has deleted. Returns a function that
 * removes the listener.
 */
export const onDeleted = (kind: Kind, listener: (id: Id) => void): (() => void) =>
  subscribe(listeners, (change: Change) => {
    if (change.kind === kind && change.deletedId) listener(change.deletedId);
  });

/** Call this after the service has accepted the change. */
export const reportChange = (change: Change): void => listeners.forEach((listener) => listener(change));
