import type { Dispatch, Middleware } from 'redux';

import type { AppAction, RootState } from './rootReducer';
import { sharedSound } from './sharedSound';

/**
 * Unloads the song of the shared player as soon as `song.id_journey` in the Redux store is null, even if the song is still
 * loading.
 */
export const songPauseMiddleware: Middleware<object, RootState, Dispatch<AppAction>> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const result = next(action);
    if (!getState().song.id_journey) void sharedSound.unload();
    return result;
  };
