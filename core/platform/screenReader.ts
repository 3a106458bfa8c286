import { AccessibilityInfo } from 'react-native';

import { isIos } from '@/core/util/system';

/**
 * Reports whether TalkBack or VoiceOver is on, at the start and after each change. Returns a function that removes the
 * listener.
 */
export function onScreenReader(listener: (isOn: boolean) => void): () => void {
  const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', listener);
  void AccessibilityInfo.isScreenReaderEnabled().then(listener);
  return () => subscription.remove();
}

/**
 * Makes VoiceOver read a text that other screen readers get through `aria-live`. If a screen opens at the same moment,
 * VoiceOver still reads the text to its end.
 */
export function announce(words: string): void {
  // `priority` has no effect before iOS 17. On older versions, `queue` makes VoiceOver read this text after the current one.
  if (isIos) AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true, priority: 'high' });
}
