import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

/** Distance in points that a finger may move during a tap. A longer movement is a drag. */
export const MAX_TAP_MOVEMENT = 12;

const takeTouch = () => true;

/**
 * Fills its parent and calls `onTap` when the parent's background is tapped. This area isn't a button: it can't be focused,
 * and screen readers ignore it.
 */
export function TapArea({ onTap }: { onTap: () => void }) {
  /** The point at which the touch began. Null if the finger has moved too far for a tap. */
  const start = useRef<{ pageX: number; pageY: number } | null>(null);
  return (
    <View
      aria-hidden
      style={StyleSheet.absoluteFill}
      onStartShouldSetResponder={takeTouch}
      onResponderGrant={({ nativeEvent: { pageX, pageY } }) => {
        start.current = { pageX, pageY };
      }}
      onResponderMove={({ nativeEvent: { pageX, pageY } }) => {
        const from = start.current;
        if (from && Math.hypot(pageX - from.pageX, pageY - from.pageY) >= MAX_TAP_MOVEMENT) start.current = null;
      }}
      onResponderRelease={() => {
        if (start.current) onTap();
      }}
    />
  );
}
