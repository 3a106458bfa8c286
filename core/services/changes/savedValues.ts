import type { Id } from '@/core/util/read';

import { onMemberSwitch } from '../switchMember';

interface Change<V> {
  id: Id;
  values: V;
  request: Promise<unknown>;
  /** When the service has accepted the change. `Infinity` until then, because no record can contain the change yet. */
  savedAt: number;
}

/**
 * Keeps the values that the member has last saved in a form. The form starts with them until the app has received a newer
 * record. Otherwise, it could start with the old values if the member opens it again during or shortly after saving, and their
 * next change would undo the previous one.
 */
export function createSavedValues<V extends object>() {
  /** The latest change is the first one. */
  let changes: readonly Change<V>[] = [];
  onMemberSwitch(() => {
    changes = [];
  });
  return {
    /**
     * Keeps the values of the record with this `id` while `request` saves them, and afterwards if the service has accepted them.
     * Resolves with the result of `request`. Pass a `request` that never rejects, and that resolves with `undefined` or false if
     * the values weren't accepted.
     *
     * If the form creates a new record, pass an empty `id` or `undefined`. Nothing is kept then.
     */
    async keep<R>(id: Id | undefined, values: V, request: Promise<R>): Promise<R> {
      if (!id) return request;
      const change = { id, values, request, savedAt: Infinity };
      changes = [change, ...changes];
      const response = await request;
      if (response) change.savedAt = Date.now();
      else changes = changes.filter((other) => other !== change);
      return response;
    },
    /**
     * Resolves when no values of the record with this `id` are being saved. If a form loads its record itself, it waits for this
     * before the request.
     */
    async whenSaved(id: Id): Promise<void> {
      await Promise.all(changes.filter((change) => change.id === id).map(({ request }) => request));
    },
    /**
     * Returns the values of the record with this `id` if they were saved after `time`, or are still being saved. `time` is the
     * record's `receivedAt`. Use this if a form starts with a record from a list.
     */
    newerThan(time: number | undefined, id: Id | undefined): V | undefined {
      const latest = changes.find((change) => change.id === id);
      return latest && latest.savedAt > (time ?? 0) ? latest.values : undefined;
    },
  };
}
