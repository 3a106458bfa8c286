import type { EventAuditions } from '@/core/api/records/eventAuditions';

import type { ActionOf } from './action';

const SET_DATA_SUBMISSION_LV1 = 'SET_DATA_SUBMISSION_LV1';

/**
 * A copy of the first page of auditions and events from all cities. `SubmissionScreen` shows this copy until it has loaded
 * the page again.
 */
interface SubmissionScreenData extends Readonly<EventAuditions> {
  readonly isLoaded: boolean;
}

export const submissionScreenDispatcher = {
  setDataSubmission: (response: Partial<SubmissionScreenData>) => ({ type: SET_DATA_SUBMISSION_LV1, response }) as const,
};

const initialState: SubmissionScreenData = {
  about: { title: '', subtitle: '' },
  event_audition: [],
  prev_event_audition: [],
  isLoaded: false,
};

export function submissionScreenReducer(
  state = initialState,
  action: ActionOf<typeof submissionScreenDispatcher>,
): SubmissionScreenData {
  return action.type === SET_DATA_SUBMISSION_LV1 ? { ...state, ...action.response } : state;
}
