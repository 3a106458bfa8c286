import type { Dispatch, Middleware } from '@reduxjs/toolkit';

import type { AppAction, RootState } from './rootReducer';
import { sharedSound } from './sharedSound';

/** The shared sound never plays on when no song owns it: nobody could stop it. */
export const songPauseMiddleware: Middleware<object, RootState, Dispatch<AppAction>> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const result = next(action);
    const { id_journey, playback } = getState().song;
    if (!id_journey && playback.isLoaded && playback.isPlaying) {
      // A sound that can't be paused any more isn't playing either.
      sharedSound.pause().catch(() => undefined);
    }
    return result;
  };
