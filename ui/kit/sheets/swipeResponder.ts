import { PanResponder } from 'react-native';
import type { PanResponderGestureState, PanResponderInstance } from 'react-native';

import { isOnScrolledContent } from '@/core/platform/scrolledContent';
import { MAX_TAP_MOVEMENT } from '@/core/util/TapArea';

export type SwipeDirection = 'up' | 'down' | 'left' | 'right';

/** A drag is a swipe if it is longer than this, in points. */
const MIN_SWIPE_DISTANCE = 100;
/** A shorter drag is also a swipe if it is faster than this, in points per millisecond. */
const MIN_SWIPE_SPEED = 0.6;

const distance = (direction: SwipeDirection, { dx, dy }: PanResponderGestureState): number =>
  ({ up: -dy, down: dy, left: -dx, right: dx })[direction];

const speed = (direction: SwipeDirection, { vx, vy }: PanResponderGestureState): number =>
  ({ up: -vy, down: vy, left: -vx, right: vx })[direction];

interface SwipeOptions {
  /** Returns `undefined` while swipes must have no effect. The result may change during a drag. */
  getDirection: () => SwipeDirection | undefined;
  /** Called while a finger drags the element down, with the distance in points. */
  onDragDown: (distance: number) => void;
  /**
   * Called at the end of every drag in the direction of `getDirection()`. `isSwipe` is false if the drag was too short and too
   * slow, or was interrupted.
   */
  onEnd: (isSwipe: boolean) => void;
}

/** Recognises swipes on an element that may contain scrolling content. A touch that scrolls the content is never a swipe. */
export function createSwipeResponder({ getDirection, onDragDown, onEnd }: SwipeOptions): PanResponderInstance {
  let isScrolling = false;
  return PanResponder.create({
    onStartShouldSetPanResponderCapture: (event) => {
      isScrolling = isOnScrolledContent(event);
      return false;
    },
    onMoveShouldSetPanResponder: (_event, gesture) => {
      const direction = getDirection();
      if (!direction || isScrolling) return false;
      const along = distance(direction, gesture);
      return along > MAX_TAP_MOVEMENT && along >= Math.max(Math.abs(gesture.dx), Math.abs(gesture.dy));
    },
    onPanResponderMove: (_event, gesture) => {
      if (getDirection() === 'down') onDragDown(Math.max(0, gesture.dy - MAX_TAP_MOVEMENT));
    },
    onPanResponderRelease: (_event, gesture) => {
      const direction = getDirection();
      const isFar = direction && distance(direction, gesture) > MIN_SWIPE_DISTANCE;
      const isFast = direction && speed(direction, gesture) > MIN_SWIPE_SPEED;
      onEnd(Boolean(isFar || isFast));
    },
    onPanResponderTerminate: () => onEnd(false),
  });
}
