import type { ActionOf } from './action';

const REVIEW_SETTER = 'REVIEW_SETTER';
const ADD_PROFILE_SETTER = 'ADD_PROFILE_SETTER';
const ADD_PROFILE_CLEAR = 'ADD_PROFILE_CLEAR';
export const reviewTypes = { REVIEW_SETTER, ADD_PROFILE_SETTER, ADD_PROFILE_CLEAR } as const;

export const reviewDispatcher = {
  setReview: (response: boolean) => ({ type: REVIEW_SETTER, response }) as const,
  setAddProfile: (response: boolean) => ({ type: ADD_PROFILE_SETTER, response }) as const,
  clearAddProfile: () => ({ type: ADD_PROFILE_CLEAR }) as const,
};

interface ReviewState {
  /** True if it's time to ask the member for a rating in the app store. */
  readonly review: boolean;
  /** True if the member has just added something to their portfolio. */
  readonly addProfile: boolean;
}

const initialState: ReviewState = { review: false, addProfile: false };

export function reviewReducer(state = initialState, action: ActionOf<typeof reviewDispatcher>): ReviewState {
  switch (action.type) {
    case REVIEW_SETTER:
      return { ...state, review: action.response };
    case ADD_PROFILE_SETTER:
      return { ...state, addProfile: action.response };
    case ADD_PROFILE_CLEAR:
      return { ...state, addProfile: false };
    default:
      return state;
  }
}
