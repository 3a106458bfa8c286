import type { Id } from '@/core/util/read';

const keys = new Map<Id, string>();

/**
 * The chat service's sign-in keys that came with the members' own records. They stay in memory: the reader takes them
 * off the record, so no slice, cache or report ever sees one.
 */
export const chatKeys = {
  keep: (idUser: Id, key: string): void => void keys.set(idUser, key),
  of: (idUser: Id): string | undefined => keys.get(idUser),
  /** Forgets all others; without an id, all. */
  keepOnly: (idUser?: Id): void => {
    for (const known of keys.keys()) if (known !== idUser) keys.delete(known);
  },
};
