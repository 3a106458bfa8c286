import type { UserRecord } from '@/core/api/records/userRecord';
import type { Id } from '@/core/util/read';

import type { ActionOf } from './action';
import { MEMBER_CHANGED } from './memberSwitched';
import type { MemberSwitchedAction } from './memberSwitched';

export const GET_USER_DETAIL = 'GET_USER_DETAIL';
export const GET_USER_DETAIL_SUCCESS = `${GET_USER_DETAIL}_SUCCESS` as const;
export const GET_USER_DETAIL_FAILED = `${GET_USER_DETAIL}_FAILED` as const;
export const authTypes = { GET_USER_DETAIL, GET_USER_DETAIL_SUCCESS, GET_USER_DETAIL_FAILED } as const;

export const authDispatcher = {
  /** Makes `backgroundRequests` load the member's record again. */
  authGetUserDetailDispatcher: (query: { id_user: Id }) =>
    ({ type: GET_USER_DETAIL, queries: { ...query, show: 'all' } }) as const,
  setUserDetail: (response: UserRecord) => ({ type: GET_USER_DETAIL_SUCCESS, response }) as const,
  userDetailFailed: (e: unknown) => ({ type: GET_USER_DETAIL_FAILED, e }) as const,
};

export type AuthAction = ActionOf<typeof authDispatcher>;

interface AuthState {
  /** True while the member's record is being loaded. Already true when the app starts. */
  readonly isLoading: boolean;
  /** The signed-in member. For a guest, the record has no `id_user`. */
  readonly user: UserRecord;
}

const initialState: AuthState = { isLoading: true, user: {} };

export function authReducer(state = initialState, action: AuthAction | MemberSwitchedAction): AuthState {
  switch (action.type) {
    case GET_USER_DETAIL:
      return { ...state, isLoading: true };
    case GET_USER_DETAIL_SUCCESS:
    case MEMBER_CHANGED:
      return { isLoading: false, user: action.response };
    case GET_USER_DETAIL_FAILED:
      // Keep the member's old record, because a lost connection must not sign the member out.
      return { ...state, isLoading: false };
    default:
      return state;
  }
}
