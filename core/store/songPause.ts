import type { Dispatch, Middleware } from '@reduxjs/toolkit';

import type { AppAction, RootState } from './rootReducer';
import { sharedSound } from './sharedSound';

/** The shared sound never plays on when no song owns it. The same holds for a song that still loads. */
export const songPauseMiddleware: Middleware<object, RootState, Dispatch<AppAction>> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const result = next(action);
    if (!getState().song.id_journey) void sharedSound.unload();
    return result;
  };
