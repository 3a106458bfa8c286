import type { Id } from '@/core/util/read';

const keys = new Map<Id, string>();

/**
 * The members' keys for signing in to the chat service. `readUserRecord` moves them here from the member's record, so that
 * the Redux store, the caches and the error reports never contain a key.
 */
export const chatKeys = {
  set: (idUser: Id, key: string): void => void keys.set(idUser, key),
  /**
   * Returns '' if the service uses keys, but has none for this member. Returns `undefined` if the member's record hasn't been
   * loaded yet, or if it has no field for a key.
   */
  get: (idUser: Id): string | undefined => keys.get(idUser),
  /** Deletes the keys of all members except this one. Without an id, deletes the keys of all members. */
  deleteAllExcept: (idUser?: Id): void => {
    for (const known of keys.keys()) if (known !== idUser) keys.delete(known);
  },
};
