import { configureStore, Tuple } from '@reduxjs/toolkit';

import { backgroundRequests } from './backgroundRequests';
import { registrationProgressMiddleware } from './registrationProgress';
import { rootReducer } from './rootReducer';
import { songPauseMiddleware } from './songPause';

/**
 * The app's only Redux store. Each middleware passes an action on before it reacts, so it sees the state after the action.
 */
export const appStore = configureStore({
  reducer: rootReducer,
  middleware: () => new Tuple(backgroundRequests, registrationProgressMiddleware, songPauseMiddleware),
  devTools: false,
});
