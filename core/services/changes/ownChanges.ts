import type { Id } from '@/core/util/read';
import { subscribe } from '@/core/util/subscribe';

type Kind = 'post' | 'work' | 'concert' | 'project' | 'profile';

interface Change {
  kind: Kind;
  /** Only set if the record was deleted. */
  deletedId?: Id;
}

type ChangeListener = (change: Change) => void;

const listeners = new Set<ChangeListener>();

/**
 * Calls the listener each time the signed-in member has published or changed a record of this kind. Returns a function that
 * removes the listener.
 */
export const onSaved = (kind: Kind, listener: () => unknown): (() => void) =>
  onOwnChange((change) => {
    if (change.kind === kind && !change.deletedId) listener();
  });

/**
 * Calls the listener with the id of each record of this kind that the signed-in member has deleted. Returns a function that
 * removes the listener.
 */
export const onDeleted = (kind: Kind, listener: (id: Id) => void): (() => void) =>
  onOwnChange((change) => {
    if (change.kind === kind && change.deletedId) listener(change.deletedId);
  });

/**
 * Calls the listener each time the signed-in member has published, changed or deleted any of these records. Returns a function
 * that removes the listener.
 */
export function onOwnChange(listener: ChangeListener): () => void {
  return subscribe(listeners, listener);
}

/** Call this after the service has accepted the change. */
export const reportChange = (change: Change): void => listeners.forEach((listener) => listener(change));
