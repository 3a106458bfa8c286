import type { ScreenNavigation } from './screenProps';

/**
 * Calls `callback` each time the member comes back to the screen, but not when the screen opens. Returns a function that
 * removes the listener.
 */
export function onScreenRefocus(navigation: ScreenNavigation, callback: () => unknown): () => void {
  // The member can only come back to a screen that was out of focus. So remember whether it was. Ignoring the first "focus"
  // event instead wouldn't work, because this event may be fired before the screen's file has loaded.
  // A screen that opens below another one is out of focus from the start, without a "blur" event.
  let wasBlurred = !navigation.isFocused();
  const subscriptions = [
    navigation.addListener('blur', () => {
      wasBlurred = true;
    }),
    navigation.addListener('focus', () => {
      if (wasBlurred) callback();
      wasBlurred = false;
    }),
  ];
  return () => subscriptions.forEach((unsubscribe) => unsubscribe());
}
