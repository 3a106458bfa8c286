import type { UserRecord } from '@/core/api/records/userRecord';

export const MEMBER_CHANGED = 'MEMBER_CHANGED';

/** Someone else uses the app from now on: a member, or a guest, who is an empty record. Sent by `switchMember` only. */
export const memberSwitched = (response: UserRecord) => ({ type: MEMBER_CHANGED, response }) as const;

export type MemberSwitchedAction = ReturnType<typeof memberSwitched>;
