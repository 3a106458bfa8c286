import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DOUBLE_TAP_MS } from '../buttons/useDoubleTapGuard';
import { lastTouch, MAX_TAP_DISTANCE } from '../screen/lastTouch';

/**
 * A sheet may open with a button exactly where the member has just tapped. This view covers that place for a moment, so that
 * the second tap of a double tap doesn't press the button. The rest of the sheet reacts to taps immediately.
 */
export function DoubleTapShield() {
  const [{ x, y, time }] = useState(lastTouch);
  const [isActive, setActive] = useState(() => Date.now() - time < DOUBLE_TAP_MS);
  useEffect(() => {
    const timer = setTimeout(() => setActive(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return isActive ? (
    <View collapsable={false} aria-hidden style={[styles.shield, { left: x - MAX_TAP_DISTANCE, top: y - MAX_TAP_DISTANCE }]} />
  ) : null;
}

const styles = StyleSheet.create({ shield: { position: 'absolute', width: 2 * MAX_TAP_DISTANCE, height: 2 * MAX_TAP_DISTANCE } });
