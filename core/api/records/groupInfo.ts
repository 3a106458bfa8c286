import { listOf, readFields, readText, recordOf } from '@/core/util/read';

import { readFollowEntry } from './followEntry';
import type { FollowEntry } from './followEntry';

export interface GroupMember extends FollowEntry {
  role: 'admin' | 'member';
}

/** The web API's record of a group chat. The messages and the chat room itself are in the chat service. */
export interface GroupInfo {
  name: string;
  picture: string;
  list_users: readonly GroupMember[];
  /** The name of the member who created the group. */
  created_by: string;
  created_at: string;
}

export const readGroupInfo = recordOf<GroupInfo>({
  name: readText,
  picture: readText,
  list_users: listOf((value): GroupMember => ({
    ...readFollowEntry(value),
    role: readText(readFields(value).role) === 'admin' ? 'admin' : 'member',
  })),
  created_by: readText,
  created_at: readText,
});
