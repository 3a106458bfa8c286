import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DOUBLE_TAP_MS } from '../buttons/useDoubleTapGuard';
import { lastTouch } from '../screen/lastTouch';

/** As far as the second of two quick taps strays from the first. */
const REACH = 40;

/**
 * Lies for a moment where a finger has just opened the sheet: the second of two quick taps presses nothing that has come
 * there. Everything else can be pressed at once.
 */
export function DoubleTapShield() {
  const [{ x, y, at }] = useState(lastTouch);
  const [isUp, setUp] = useState(() => Date.now() - at < DOUBLE_TAP_MS);
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return isUp ? <View collapsable={false} aria-hidden style={[styles.shield, { left: x - REACH, top: y - REACH }]} /> : null;
}

const styles = StyleSheet.create({ shield: { position: 'absolute', width: 2 * REACH, height: 2 * REACH } });
