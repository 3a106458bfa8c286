import type { Id } from '@/core/util/read';

const keys = new Map<Id, string>();

/**
 * The members' keys for signing in to the chat service. `readUserRecord` moves them here from the member's record, so that
 * the Redux store, the caches and the error reports never contain a key.
 */
export const chatKeys = {
  set: (idUser: Id, key: string): void => void keys.set(idUser, key),
  get: (idUser: Id): string | undefined => keys.get(idUser),
  /** Deletes the keys of all members except this one. Without an id, deletes the keys of all members. */
  deleteAllExcept: (idUser?: Id): void => {
    for (const known of keys.keys()) if (known !== idUser) keys.delete(known);
  },
};
