import type { ActionOf } from './action';

const SESSION_DATA_SETTER = 'SESSION_DATA_SETTER';
const SESSION_DATA_CLEAR = 'SESSION_DATA_CLEAR';
export const sessionTypes = { SESSION_DATA_SETTER, SESSION_DATA_CLEAR } as const;

/** The data of the speaker in an unfinished proposal for a live session. */
export interface SessionDraft {
  readonly speaker_name?: string;
  readonly speaker_photo_base64?: string;
  readonly speaker_photo_uri?: string;
  readonly speaker_profession?: string;
  readonly about_speaker?: string;
  /** Links to the speaker's work. Some of them may be ''. */
  readonly portfolios?: readonly string[];
  readonly selfSpeaker?: boolean;
}

export const sessionDispatcher = {
  sessionDataSet: (response: SessionDraft) => ({ type: SESSION_DATA_SETTER, response }) as const,
  sessionDataClear: () => ({ type: SESSION_DATA_CLEAR }) as const,
};

interface SessionState {
  readonly data: SessionDraft;
}

const initialState: SessionState = { data: {} };

export function sessionReducer(state = initialState, action: ActionOf<typeof sessionDispatcher>): SessionState {
  switch (action.type) {
    case SESSION_DATA_SETTER:
      return { data: { ...state.data, ...action.response } };
    case SESSION_DATA_CLEAR:
      return initialState;
    default:
      return state;
  }
}
