import type { Dispatch, Middleware } from 'redux';

import { NOTHING_LOADED } from '@/core/platform/soundStatus';

import type { AppAction, RootState } from './rootReducer';
import { sharedSound } from './sharedSound';

/**
 * Unloads the song of the shared player as soon as `song.id_journey` in the Redux store is null, for example because the
 * member has deleted this song. If the song is still loading, it never starts.
 */
export const songPauseMiddleware: Middleware<object, RootState, Dispatch<AppAction>> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const result = next(action);
    if (!getState().song.id_journey && sharedSound.status !== NOTHING_LOADED) void sharedSound.unload();
    return result;
  };
