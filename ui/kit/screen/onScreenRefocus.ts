import type { ScreenNavigation } from './screenProps';

/**
 * Calls `callback` each time the member comes back to the screen, but not when the screen opens. A screen may miss its first
 * "focus" event, because its file is still loading at that time. Returns a function that removes the listener.
 */
export function onScreenRefocus(navigation: ScreenNavigation, callback: () => unknown): () => void {
  // A screen that opens below another one gets no "blur" event. Its first "focus" event already means that the member comes
  // back.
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
