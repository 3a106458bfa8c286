import { applyMiddleware, legacy_createStore as createStore } from 'redux';

import { backgroundRequests } from './backgroundRequests';
import { registrationProgressMiddleware } from './registrationProgress';
import { rootReducer } from './rootReducer';

/**
 * The app's only Redux store. Each middleware passes an action on before it reacts, so it sees the state after the action.
 */
export const appStore = createStore(rootReducer, applyMiddleware(backgroundRequests, registrationProgressMiddleware));
