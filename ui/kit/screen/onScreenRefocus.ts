import type { ScreenNavigation } from './screenProps';

/**
 * Calls `callback` each time the member comes back to the screen, but not when the screen opens. Returns a function that removes
 * the listener.
 *
 * Screens use their prop `onRefocus` instead. This function is for components that may disappear before their screen closes.
 */
export function onScreenRefocus(navigation: ScreenNavigation, callback: () => unknown): () => void {
  // Only call `callback` if the screen was out of focus before. Ignoring the first "focus" event wouldn't be enough, because
  // it may be fired before the screen's file has loaded. Begin with `isFocused`, because a screen that opens below another one
  // is out of focus without a "blur" event.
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
