import type { Id } from '@/core/util/read';

import type { ActionOf } from './action';

const SET_FOLLOW = 'SET_FOLLOW';

export const followsDispatcher = {
  setFollow: (id: Id, isFollowed: boolean) => ({ type: SET_FOLLOW, response: { id, isFollowed } }) as const,
};

/**
 * The members whom the viewer has followed (true) or unfollowed (false) since the app was started, by id. For all other
 * members, screens use the value in the member's record.
 */
type FollowsState = Readonly<Record<Id, boolean | undefined>>;

const initialState: FollowsState = {};

export function followsReducer(state = initialState, action: ActionOf<typeof followsDispatcher>): FollowsState {
  if (action.type !== SET_FOLLOW) return state;
  const { id, isFollowed } = action.response;
  return state[id] === isFollowed ? state : { ...state, [id]: isFollowed };
}
