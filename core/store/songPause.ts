import type { Dispatch, Middleware } from '@reduxjs/toolkit';

import { isFields } from '@/core/util/read';

import { STOP } from './player';
import type { AppAction, RootState } from './rootReducer';
import { sharedSound } from './sharedSound';

/**
 * The shared sound never plays on when no song owns it, or when the member goes to another tab, where its controls are out of
 * sight. The same holds for a song that still loads.
 */
export const songPauseMiddleware: Middleware<object, RootState, Dispatch<AppAction>> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const result = next(action);
    if (!getState().song.id_journey) void sharedSound.unload();
    else if (isFields(action) && action.type === STOP) sharedSound.silence();
    return result;
  };
