import type { Fields } from '@/core/util/read';
import type { ActionOf } from './action';

export const SET_DATA_SUBMISSION_LV1 = 'SET_DATA_SUBMISSION_LV1';
export const submissionScreenTypes = { SET_DATA_SUBMISSION_LV1 } as const;

/** The list of auditions as far as it was last loaded. */
export interface SubmissionScreenData {
  readonly about: Fields;
  readonly event_audition: readonly Fields[];
  readonly isLoaded: boolean;
}

export const submissionScreenDispatcher = {
  setDataSubmission: (response: Partial<SubmissionScreenData>) =>
    ({ type: SET_DATA_SUBMISSION_LV1, response }) as const,
};

const initialState: SubmissionScreenData = { about: {}, event_audition: [], isLoaded: false };

export function submissionScreenReducer(
  state = initialState,
  action: ActionOf<typeof submissionScreenDispatcher>,
): SubmissionScreenData {
  return action.type === SET_DATA_SUBMISSION_LV1 ? { ...state, ...action.response } : state;
}
