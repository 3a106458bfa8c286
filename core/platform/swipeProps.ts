import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface SwipeProps {
  isEnabled: boolean;
  onSwipeStart: () => void;
  /** How far the finger has come to the right since then. */
  onSwipe: (offset: number) => void;
  /** The speed is in units a millisecond. A swipe that somebody else took over ends where it began. */
  onSwipeEnd: (offset: number, speed: number) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
