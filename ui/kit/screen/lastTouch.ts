import type { GestureResponderEvent, NativeTouchEvent } from 'react-native';
import { Dimensions } from 'react-native';

import { onNavigated } from '@/core/services/navigationService';
import { isBrowser } from '@/core/util/system';
import { windowWidth } from '@/core/util/window';

import { DOUBLE_TAP_MS } from '../buttons/useDoubleTapGuard';

/** Maximum distance between the two taps of a double tap. */
export const MAX_TAP_DISTANCE = 40;

export interface TouchPosition {
  x: number;
  y: number;
  time: number;
}

let last: TouchPosition = { x: 0, y: 0, time: 0 };

/** Returns the time and the position of the last touch. The position is measured from the top left corner of `AppColumn`. */
export const lastTouch = (): TouchPosition => last;

/** The time at which the phone detected the last touch. On a slow phone, the app may receive the touch much later. */
let lastTimestamp = 0;
/** True if another screen or tab has appeared since the last touch. */
let hasNavigated = false;
/**
 * True if the last two touches were close together, and another screen has appeared between them. On phones, the second touch
 * must also be quick. Browsers recognise double clicks themselves (see `isSecondTap`).
 */
let isMeantForPreviousScreen = false;

onNavigated(() => {
  hasNavigated = true;
});

/**
 * Saves the time and the position of a touch. Use this as `onStartShouldSetResponderCapture`, which is called for every
 * touch. Returns false, so that the touched element still receives the touch.
 */
export function recordTouch({ nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent): boolean {
  const touch = { x: pageX - (Dimensions.get('window').width - windowWidth) / 2, y: pageY, time: Date.now() };
  const isNear = Math.hypot(touch.x - last.x, touch.y - last.y) < MAX_TAP_DISTANCE;
  const isQuick = isBrowser || timestamp - lastTimestamp < DOUBLE_TAP_MS;
  isMeantForPreviousScreen = hasNavigated && isNear && isQuick;
  last = touch;
  lastTimestamp = timestamp;
  hasNavigated = false;
  return false;
}

/** The element that was pressed last. */
let lastPressed: unknown;

/**
 * Returns true if a press is the second tap of a double tap, and another screen has appeared after the first one. Ignore this
 * press, because it was meant for the previous screen. If both taps press the same element, for example a tab, returns false.
 * Call this function once for each press.
 */
export function isSecondTap(event?: GestureResponderEvent): boolean {
  const isRepeated = event?.currentTarget === lastPressed;
  lastPressed = event?.currentTarget;
  // Browsers count the clicks of a double click in `detail`. A press by a keyboard or a screen reader has neither `touches`
  // nor a `detail` above 0.
  const { detail, touches }: Partial<NativeTouchEvent> & { detail?: number } = event?.nativeEvent ?? {};
  return isMeantForPreviousScreen && !isRepeated && (isBrowser ? Number(detail) > 1 : touches !== undefined);
}

/** Saves the time of a press by VoiceOver. Such a press has no position, so the position of the last touch is kept. */
export function recordPress(): void {
  last = { ...last, time: Date.now() };
}
