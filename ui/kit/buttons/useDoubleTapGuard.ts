import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ViewStyle } from 'react-native';

/**
 * How long a button ignores touches after it has appeared or changed, because they may be the second tap of a double tap.
 * Must be longer than the pause between the two taps, and longer than the animation to the next step of a form.
 */
export const DOUBLE_TAP_MS = 500;

/**
 * Returns a style for a button that stays in the same place during several steps of a form. When the text of the button
 * changes, the button ignores touches for a moment, so that a double tap doesn't skip a step.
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
