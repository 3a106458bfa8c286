import type { AdRecord } from '@/core/api/records/adRecord';
import type { FeatureAbout } from '@/core/api/records/featureAbout';
import type { ActionOf } from './action';

export const SET_DATA_SUBMISSION_LV1 = 'SET_DATA_SUBMISSION_LV1';
export const submissionScreenTypes = { SET_DATA_SUBMISSION_LV1 } as const;

/** The list of auditions as far as it was last loaded. */
export interface SubmissionScreenData {
  readonly about: FeatureAbout;
  readonly event_audition: readonly AdRecord[];
  readonly isLoaded: boolean;
}

export const submissionScreenDispatcher = {
  setDataSubmission: (response: Partial<SubmissionScreenData>) =>
    ({ type: SET_DATA_SUBMISSION_LV1, response }) as const,
};

const initialState: SubmissionScreenData = { about: { title: '', subtitle: '' }, event_audition: [], isLoaded: false };

export function submissionScreenReducer(
  state = initialState,
  action: ActionOf<typeof submissionScreenDispatcher>,
): SubmissionScreenData {
  return action.type === SET_DATA_SUBMISSION_LV1 ? { ...state, ...action.response } : state;
}
