import type { ScreenNavigation } from './screenProps';

/**
 * Calls back each time that a screen is in front again after another one. Its first showing isn't one of them: that event
 * may be over before a screen's file has loaded. Gives what ends it.
 */
export function onScreenRefocus(navigation: ScreenNavigation, callback: () => unknown): () => void {
  // One that is opened beneath another hears of no blur.
  let wasLeft = !navigation.isFocused();
  const subscriptions = [
    navigation.addListener('blur', () => {
      wasLeft = true;
    }),
    navigation.addListener('focus', () => {
      if (wasLeft) callback();
      wasLeft = false;
    }),
  ];
  return () => subscriptions.forEach((unsubscribe) => unsubscribe());
}
