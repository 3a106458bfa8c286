import type { Id } from '@/core/util/read';
import type { ActionOf } from './action';

const SET_FOLLOW = 'SET_FOLLOW';

export const followsDispatcher = {
  /** Nothing takes the mark away: newer records know better. */
  setFollow: (id: Id, isFollowed: boolean | undefined) => ({ type: SET_FOLLOW, response: { id, isFollowed } }) as const,
};

/** Whom the viewer followed (true) or stopped following (false) in this run; others stand in their own records. */
type FollowsState = Readonly<Record<Id, boolean | undefined>>;

const initialState: FollowsState = {};

export function followsReducer(state = initialState, action: ActionOf<typeof followsDispatcher>): FollowsState {
  if (action.type !== SET_FOLLOW) return state;
  const { id, isFollowed } = action.response;
  return state[id] === isFollowed ? state : { ...state, [id]: isFollowed };
}
