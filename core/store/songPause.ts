import type { Dispatch, Middleware } from '@reduxjs/toolkit';

import { isFields } from '@/core/util/read';

import { STOP } from './player';
import type { AppAction, RootState } from './rootReducer';
import { sharedSound } from './sharedSound';

/**
 * The shared sound never plays on when no song owns it, or when the member goes to another tab: its controls would be out
 * of sight.
 */
export const songPauseMiddleware: Middleware<object, RootState, Dispatch<AppAction>> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const result = next(action);
    const { id_journey, playback } = getState().song;
    const isOutOfSight = !id_journey || (isFields(action) && action.type === STOP);
    if (isOutOfSight && playback.isLoaded && playback.isPlaying) {
      // A sound that can't be paused any more isn't playing either.
      sharedSound.pause().catch(() => undefined);
    }
    return result;
  };
