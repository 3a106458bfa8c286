import type { Id } from './read';

/**
 * Keeps the requests that are saving a change, by the id of the changed record.
 *
 * The member can leave a form during an upload, and open it again. The form must then wait for the response before it loads
 * the record. Otherwise, it would start with the old values, and the member's next change would undo the first one.
 */
export function createRunningEdits() {
  const running = new Map<Id, Promise<unknown>>();
  return {
    add: (id: Id, request: Promise<unknown>): void => void running.set(id, Promise.all([running.get(id), request])),
    /** Resolves when the service has responded to all changes of the record, even if it has refused them. */
    whenDone: async (id: Id): Promise<void> => void (await running.get(id)),
  };
}
