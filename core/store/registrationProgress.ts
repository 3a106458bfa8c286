import type { Dispatch, Middleware } from 'redux';

import { setRegistrationData } from '@/core/storage/localStorage';

import type { AppAction, RootState } from './rootReducer';

/** While the registration screen is open, saves the member's input on the phone after each change. */
export const registrationProgressMiddleware: Middleware<object, RootState, Dispatch<AppAction>> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const before = getState().register;
    const result = next(action);
    const after = getState().register;
    // Not awaited, because the phone's storage processes all writes in the order of the calls. Errors are ignored, because the
    // next change saves the whole registration again.
    if (after !== before && after.behaviour.focused) setRegistrationData(after).catch(() => undefined);
    return result;
  };
