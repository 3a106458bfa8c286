import type { GestureResponderEvent } from 'react-native';
import { Dimensions } from 'react-native';

import { windowWidth } from '@/core/util/window';

export interface TouchPosition {
  x: number;
  y: number;
  at: number;
}

let last: TouchPosition = { x: 0, y: 0, at: 0 };

/** Where a finger came down last, from the upper left corner of the app's column. */
export const lastTouch = (): TouchPosition => last;

/** For `onStartShouldSetResponderCapture`: it sees every touch, and takes none. */
export function recordTouch({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): boolean {
  last = { x: pageX - (Dimensions.get('window').width - windowWidth) / 2, y: pageY, at: Date.now() };
  return false;
}

/** VoiceOver presses without a finger. */
export function recordPress(): void {
  last = { ...last, at: Date.now() };
}
