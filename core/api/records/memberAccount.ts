import { listOf, readId, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

/** The details that a chat shows next to the other member's name. */
export interface MemberAccount {
  id_user: Id;
  account_type: string;
  /** "verified" or "not verified" */
  verified_status: string;
}

export const readMemberAccounts = listOf(
  recordOf<MemberAccount>({ id_user: readId, account_type: readText, verified_status: readText }),
);
