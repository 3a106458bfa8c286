import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface SwipeProps {
  isEnabled: boolean;
  onSwipeStart: () => void;
  /** How far the finger has come to the right since then. */
  onSwipe: (way: number) => void;
  /** The speed is in units a millisecond. A swipe that somebody else took over ends where it began. */
  onSwipeEnd: (way: number, speed: number) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
