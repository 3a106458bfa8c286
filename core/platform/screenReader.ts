import { AccessibilityInfo } from 'react-native';

import { isIos } from '@/core/util/system';

/** Calls with whether TalkBack or VoiceOver is on, now and whenever that changes. */
export function onScreenReader(listener: (isOn: boolean) => void): () => void {
  const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', listener);
  void AccessibilityInfo.isScreenReaderEnabled().then(listener);
  return () => subscription.remove();
}

/** Has VoiceOver say what `aria-live` tells everywhere else, and not cut it off for a screen that opens. */
export function announce(words: string): void {
  // Before iOS 17 it only knows how to wait for its turn.
  if (isIos) AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true, priority: 'high' });
}
