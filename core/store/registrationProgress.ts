import { Animated, Easing } from 'react-native';
import type { Dispatch, Middleware } from 'redux';

import { setRegistrationData } from '@/core/storage/localStorage';
import { isEqualObject } from '@/core/util/isEqualObject';
import { windowWidth } from '@/core/util/window';

import type { RegisterBehaviour, RegisterState } from './register';
import type { AppAction, RootState } from './rootReducer';

function save(before: RegisterState, after: RegisterState): void {
  // The password isn't stored, so don't save if only the password has changed.
  const isSameData = isEqualObject({ ...before.data, password: null }, { ...after.data, password: null });
  if (isSameData && before.behaviour === after.behaviour) return;
  // Not awaited, because the phone's storage processes all writes in the order of the calls. So older input can't replace newer
  // input. Errors are ignored, because the next change saves the whole registration again.
  setRegistrationData(after).catch(() => undefined);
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

function animate(before: RegisterBehaviour, after: RegisterBehaviour): void {
  const isOpened = !before.focused;
  // If the member left the screen during a request, the progress bar of this request is still visible. So hide it when the
  // screen opens again.
  if (isOpened) after.httpVisibility.setValue(0);
  if (isOpened || after.step !== before.step) animateSteps(after);
  if (after.performHttp !== before.performHttp) animateRequest(after);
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
    if (after !== before && after.behaviour.focused) {
      save(before, after);
      animate(before.behaviour, after.behaviour);
    }
    return result;
  };
