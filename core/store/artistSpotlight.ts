import type { ArtistSpotlight } from '@/core/api/records/artistSpotlight';

import type { ActionOf } from './action';

const SET_ARTIST_SPOTLIGHT_LV1 = 'SET_ARTIST_SPOTLIGHT_LV1';
export const artistSpotlightTypes = { SET_ARTIST_SPOTLIGHT_LV1 } as const;

/** The latest loaded content of the artist spotlight. */
export interface ArtistSpotlightState {
  /** null before the first load. */
  readonly result: ArtistSpotlight | null;
  readonly isLoaded: boolean;
}

export const artistSpotlightDispatcher = {
  setData: (response: Partial<ArtistSpotlightState>) => ({ type: SET_ARTIST_SPOTLIGHT_LV1, response }) as const,
};

const initialState: ArtistSpotlightState = { result: null, isLoaded: false };

export function artistSpotlightReducer(
  state = initialState,
  action: ActionOf<typeof artistSpotlightDispatcher>,
): ArtistSpotlightState {
  return action.type === SET_ARTIST_SPOTLIGHT_LV1 ? { ...state, ...action.response } : state;
}
