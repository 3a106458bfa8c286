import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface SwipeProps {
  isEnabled: boolean;
  onSwipeStart: () => void;
  /** `offset` is the distance from the start of the swipe, and is positive to the right. */
  onSwipe: (offset: number) => void;
  /** `speed` is in points per millisecond. If another view has taken over the gesture, `offset` and `speed` are 0. */
  onSwipeEnd: (offset: number, speed: number) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
