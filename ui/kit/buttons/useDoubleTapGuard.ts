import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ViewStyle } from 'react-native';

/** Longer than any page takes to come to its place, and than two quick taps lie apart. */
export const DOUBLE_TAP_MS = 500;

/**
 * For the style of a button that leads from step to step: it takes no touch until it has stood there under its text for a
 * moment. The second of two quick taps was meant for the step before.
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
