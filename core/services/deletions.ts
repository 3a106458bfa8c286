import type { Id } from '@/core/util/read';
import { subscribe } from '@/core/util/subscribe';

type Kind = 'post' | 'project' | 'work';

const listeners = new Set<(kind: Kind, id: Id) => void>();

/**
 * Calls the listener with the id of each record of this kind that the signed-in member has deleted. Returns a function that
 * removes the listener.
 */
export const onDeleted = (kind: Kind, listener: (id: Id) => void): (() => void) =>
  subscribe(listeners, (deletedKind: Kind, id: Id) => {
    if (deletedKind === kind) listener(id);
  });

/** Call this after the service has deleted the record. */
export const reportDeletion = (kind: Kind, id: Id): void => listeners.forEach((listener) => listener(kind, id));
