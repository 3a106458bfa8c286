import type { ActionOf } from './action';

const SUBMISSION_DATA_SETTER = 'SUBMISSION_DATA_SETTER';
const SUBMISSION_DATA_CLEAR = 'SUBMISSION_DATA_CLEAR';
export const submissionTypes = { SUBMISSION_DATA_SETTER, SUBMISSION_DATA_CLEAR } as const;

/** The texts of an audition that the member hasn't sent yet. The keys are the names of the form's fields. */
type SubmissionEntries = Readonly<Record<string, string>>;

export const submissionDispatcher = {
  submissionDataSet: (response: SubmissionEntries) => ({ type: SUBMISSION_DATA_SETTER, response }) as const,
  submissionDataClear: () => ({ type: SUBMISSION_DATA_CLEAR }) as const,
};

interface SubmissionState {
  readonly data: SubmissionEntries;
}

const initialState: SubmissionState = { data: {} };

export function submissionReducer(state = initialState, action: ActionOf<typeof submissionDispatcher>): SubmissionState {
  switch (action.type) {
    case SUBMISSION_DATA_SETTER:
      return { data: { ...state.data, ...action.response } };
    case SUBMISSION_DATA_CLEAR:
      return initialState;
    default:
      return state;
  }
}
