import type { GestureResponderEvent } from 'react-native';
import { Dimensions } from 'react-native';

import { windowWidth } from '@/core/util/window';

export interface TouchPosition {
  x: number;
  y: number;
  time: number;
}

let last: TouchPosition = { x: 0, y: 0, time: 0 };

/** Returns the time and the position of the last touch. The position is measured from the top left corner of `AppColumn`. */
export const lastTouch = (): TouchPosition => last;

/**
 * Saves the time and the position of a touch. Use this as `onStartShouldSetResponderCapture`, which is called for every
 * touch. Returns false, so that the touched element still receives the touch.
 */
export function recordTouch({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): boolean {
  last = { x: pageX - (Dimensions.get('window').width - windowWidth) / 2, y: pageY, time: Date.now() };
  return false;
}

/** Saves the time of a press by VoiceOver. Such a press has no position, so the position of the last touch is kept. */
export function recordPress(): void {
  last = { ...last, time: Date.now() };
}
