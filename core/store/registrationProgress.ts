import { Animated, Easing } from 'react-native';
import type { Dispatch, Middleware } from 'redux';

import { setRegistrationData } from '@/core/storage/localStorage';
import { windowWidth } from '@/core/util/window';

import type { RegisterBehaviour, RegisterState } from './register';
import type { AppAction, RootState } from './rootReducer';

/**
 * Returns true if the stored registration has to be updated. The password isn't stored, so a new password doesn't count as a
 * change.
 */
function isChanged(before: RegisterState, after: RegisterState): boolean {
  if (before.behaviour !== after.behaviour) return true;
  const unsaved = { password: null };
  const old = Object.entries({ ...before.data, ...unsaved });
  const now = new Map<string, unknown>(Object.entries({ ...after.data, ...unsaved }));
  return old.length !== now.size || old.some(([name, value]) => now.get(name) !== value);
}

function animateSteps({ progress, step, totalStep }: RegisterBehaviour): void {
  Animated.timing(progress, {
    toValue: (windowWidth / (totalStep - 1)) * (step - 1),
    duration: 350,
    delay: 500,
    easing: Easing.ease,
    useNativeDriver: false,
  }).start();
}

/** Moves the bar slowly to the right during a request, fills it when the response arrives, and fades it out. */
function animateRequest({ httpProgress, httpVisibility, performHttp }: RegisterBehaviour): void {
  if (performHttp) {
    httpProgress.setValue(0);
    httpVisibility.setValue(1);
    Animated.timing(httpProgress, {
      toValue: windowWidth - 50,
      duration: 2500,
      easing: Easing.ease,
      // Without this setting, lists of suggestions would render no further rows until this animation has ended.
      isInteraction: false,
      useNativeDriver: false,
    }).start();
    return;
  }
  Animated.timing(httpProgress, {
    toValue: windowWidth,
    duration: 400,
    easing: Easing.ease,
    useNativeDriver: false,
  }).start(() => {
    const fade = { toValue: 0, duration: 2000, delay: 500, isInteraction: false, useNativeDriver: false };
    Animated.timing(httpVisibility, fade).start();
  });
}

/**
 * While the registration screen is open, saves the member's input on the phone after each change. Also animates the two bars
 * of this screen: one shows the current step, and the other one is shown during a request.
 */
export const registrationProgressMiddleware: Middleware<object, RootState, Dispatch<AppAction>> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const before = getState().register;
    const result = next(action);
    const after = getState().register;
    if (after === before || !after.behaviour.focused) return result;

    if (isChanged(before, after)) {
      // Not awaited, because the phone's storage processes all writes in the order of the calls. So older input can't replace
      // newer input. Errors are ignored, because the next change saves the whole registration again.
      setRegistrationData(after).catch(() => undefined);
    }
    const isOpened = !before.behaviour.focused;
    // If the member left the screen during a request, the progress bar of this request is still visible. So hide it when the
    // screen opens again.
    if (isOpened) after.behaviour.httpVisibility.setValue(0);
    if (isOpened || after.behaviour.step !== before.behaviour.step) animateSteps(after.behaviour);
    if (after.behaviour.performHttp !== before.behaviour.performHttp) animateRequest(after.behaviour);
    return result;
  };
