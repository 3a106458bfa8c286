import type { ScreenNavigation } from './screenProps';

/**
 * Calls `callback` each time the member comes back to the screen, but not when the screen opens. Returns a function that
 * removes the listener.
 */
export function onScreenRefocus(navigation: ScreenNavigation, callback: () => unknown): () => void {
  // Remember whether the screen was out of focus. Ignoring the first "focus" event instead wouldn't work, because a screen
  // may miss this event while its file is still loading. A screen that opens below another one is out of focus at the start.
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
