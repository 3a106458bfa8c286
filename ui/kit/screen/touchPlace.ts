import type { GestureResponderEvent } from 'react-native';
import { Dimensions } from 'react-native';

import { windowWidth } from '@/core/util/window';

export interface TouchPlace {
  x: number;
  y: number;
  at: number;
}

let last: TouchPlace = { x: 0, y: 0, at: 0 };

/** Where a finger came down last, from the upper left corner of the app's column. */
export const lastTouch = (): TouchPlace => last;

/** For `onStartShouldSetResponderCapture`: it sees every touch, and takes none. */
export function noteTouch({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): boolean {
  last = { x: pageX - (Dimensions.get('window').width - windowWidth) / 2, y: pageY, at: Date.now() };
  return false;
}

/** VoiceOver presses without a finger. */
export function notePress(): void {
  last = { ...last, at: Date.now() };
}
