import type { Journey } from '@/core/api/records/journey';

import type { ActionOf } from './action';

const JOB_REGISTRATION_SETTER = 'JOB_REGISTRATION_SETTER';
const JOB_REGISTRATION_CLEAR = 'JOB_REGISTRATION_CLEAR';
export const jobTypes = { JOB_REGISTRATION_SETTER, JOB_REGISTRATION_CLEAR } as const;

/** An unfinished registration for an audition. */
interface JobRegistrationForm {
  readonly bandName?: string;
  readonly phoneNumber?: string;
  readonly social_media?: readonly string[];
  /** Songs, videos or artworks from the member's portfolio. */
  readonly works?: readonly Journey[];
}

export const jobDispatcher = {
  jobRegistrationSave: (response: JobRegistrationForm) => ({ type: JOB_REGISTRATION_SETTER, response }) as const,
  jobRegistrationClear: () => ({ type: JOB_REGISTRATION_CLEAR }) as const,
};

interface JobState {
  readonly jobRegistrationForm: JobRegistrationForm;
}

const initialState: JobState = { jobRegistrationForm: {} };

export function jobReducer(state = initialState, action: ActionOf<typeof jobDispatcher>): JobState {
  switch (action.type) {
    case JOB_REGISTRATION_SETTER:
      return { jobRegistrationForm: action.response };
    case JOB_REGISTRATION_CLEAR:
      return initialState;
    default:
      return state;
  }
}
