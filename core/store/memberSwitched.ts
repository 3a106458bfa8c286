import type { UserRecord } from '@/core/api/records/userRecord';

export const MEMBER_CHANGED = 'MEMBER_CHANGED';

/** Changes the current member. The record is empty for a guest. Only `switchMember` may dispatch this action. */
export const memberSwitched = (response: UserRecord) => ({ type: MEMBER_CHANGED, response }) as const;

export type MemberSwitchedAction = ReturnType<typeof memberSwitched>;
