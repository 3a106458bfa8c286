import { NOTHING_LOADED } from '@/core/platform/soundStatus';
import type { SoundStatus } from '@/core/platform/soundStatus';
import type { Id } from '@/core/util/read';

import type { ActionOf } from './action';

const SET_ID_JOURNEY = 'SONG:V3:SET_ID_JOURNEY';
const SET_PLAYBACK = 'SONG:V3:SET_PLAYBACK';
export const songTypes = { SET_ID_JOURNEY, SET_PLAYBACK } as const;

export const songDispatcher = {
  setIdJourney: (response: Id | null) => ({ type: SET_ID_JOURNEY, response }) as const,
  setPlayback: (response: SoundStatus) => ({ type: SET_PLAYBACK, response }) as const,
};

/** The status of `sharedSound` and the song to which it belongs. */
interface SongState {
  /** The id of the song that the member has last started. Null after this song was deleted. */
  readonly id_journey: Id | null;
  readonly playback: SoundStatus;
}

const initialState: SongState = { id_journey: null, playback: NOTHING_LOADED };

export function songReducer(state = initialState, action: ActionOf<typeof songDispatcher>): SongState {
  switch (action.type) {
    case SET_ID_JOURNEY:
      return { ...state, id_journey: action.response };
    case SET_PLAYBACK: {
      // Don't store `error`, because no component reads it from the Redux store.
      const { error: _error, ...playback } = action.response;
      return { ...state, playback };
    }
    default:
      return state;
  }
}
