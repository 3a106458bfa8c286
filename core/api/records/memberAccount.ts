import { listOf, readId, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

/** What a chat shows of the other member beside the name. */
export interface MemberAccount {
  id_user: Id;
  account_type: string;
  /** "verified" or "not verified" */
  verified_status: string;
}

export const readMemberAccounts = listOf(
  recordOf<MemberAccount>({ id_user: readId, account_type: readText, verified_status: readText }),
);
