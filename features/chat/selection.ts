import type { FollowEntry } from '@/core/api/records/followEntry';
import type { Id } from '@/core/util/read';

export type Selection = readonly FollowEntry[];

export const includesUser = (selection: readonly { readonly id_user: Id }[], { id_user }: { readonly id_user: Id }): boolean =>
  selection.some((one) => one.id_user === id_user);

/**
 * Returns the new selection after a tap on a person. The tap selects or deselects this person. When the limit is reached,
 * nobody else can be selected.
 */
export function toggleUser(selection: Selection, user: FollowEntry, limit: number): Selection {
  if (includesUser(selection, user)) return selection.filter(({ id_user }) => id_user !== user.id_user);
  return selection.length < limit ? [...selection, user] : selection;
}
