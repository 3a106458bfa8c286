import type { UserRecord } from '@/core/api/records/userRecord';

export const MEMBER_CHANGED = 'MEMBER_CHANGED';

/**
 * Replaces the previous member in the Redux store with the next one. `response` is the next member's record, or an empty
 * object for a guest. Only `switchMember` may dispatch this action.
 */
export const memberSwitched = (response: UserRecord) => ({ type: MEMBER_CHANGED, response }) as const;

export type MemberSwitchedAction = ReturnType<typeof memberSwitched>;
