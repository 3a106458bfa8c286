import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ViewStyle } from 'react-native';

/** Longer than the animation to the next page, and longer than the pause between the two taps of a double tap. */
export const DOUBLE_TAP_MS = 500;

/**
 * Returns a style for a button that leads through several steps. When the text of the button changes, the button ignores
 * touches for a moment, so that a double tap doesn't skip a step.
 */
export function useDoubleTapGuard(text: string): ViewStyle | undefined {
  const [settled, setSettled] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setSettled(text), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [text]);
  return settled === text ? undefined : styles.disabled;
}

const styles = StyleSheet.create({ disabled: { pointerEvents: 'none' } });
