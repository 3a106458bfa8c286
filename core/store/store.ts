import { configureStore, Tuple } from '@reduxjs/toolkit';

import { backgroundRequests } from './backgroundRequests';
import { registrationProgressMiddleware } from './registrationProgress';
import { rootReducer } from './rootReducer';
import { songPauseMiddleware } from './songPause';

/**
 * The app's one store. Each middleware passes an action on first and reacts afterwards, so it sees the state that the
 * action has made.
 */
export const appStore = configureStore({
  reducer: rootReducer,
  middleware: () => new Tuple(backgroundRequests, registrationProgressMiddleware, songPauseMiddleware),
  devTools: false,
});
