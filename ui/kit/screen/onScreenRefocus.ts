import type { ScreenNavigation } from './screenProps';

/**
 * Calls `callback` each time the screen comes to the front again. The first time isn't included, because the "focus" event
 * may come before the file of the screen has loaded. Returns a function that removes the listener.
 */
export function onScreenRefocus(navigation: ScreenNavigation, callback: () => unknown): () => void {
  // A screen that is opened below another one gets no "blur" event.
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
