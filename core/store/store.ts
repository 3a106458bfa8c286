import { applyMiddleware, legacy_createStore as createStore } from 'redux';

import { backgroundRequests } from './backgroundRequests';
import { registrationProgressMiddleware } from './registrationProgress';
import { rootReducer } from './rootReducer';
import { songPauseMiddleware } from './songPause';

/**
 * The app's one store. Each middleware passes an action on first and reacts afterwards, so it sees the state that the
 * action has made.
 */
export const appStore = createStore(
  rootReducer,
  applyMiddleware(backgroundRequests, registrationProgressMiddleware, songPauseMiddleware),
);

export type AppStore = typeof appStore;
