import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

/** As far as an unsteady finger strays; more is a drag. */
export const STEADY = 12;

const takeTouch = () => true;

/** Takes the taps on its surroundings without being a control: it can't be focused, and screen readers pass it by. */
export function TapArea({ onTap }: { onTap?: () => void }) {
  /** Where the finger came down, unless it has strayed since. */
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
        if (from && Math.hypot(pageX - from.pageX, pageY - from.pageY) >= STEADY) start.current = null;
      }}
      onResponderRelease={() => {
        if (start.current) onTap?.();
      }}
    />
  );
}
