import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';

import { Gradient } from '@/core/platform/gradient';
import { SKELETON_HIGHLIGHT } from '@/core/util/colors';
import { WP100, WP50 } from '@/core/util/sizes';

const FADED = 'rgba(255, 255, 255, 0)';

/** The highlight that moves across the boxes of a skeleton. */
export function Shimmer() {
  const [left] = useState(() => new Animated.Value(-WP50));
  useEffect(() => {
    const run = Animated.loop(
      Animated.timing(left, { toValue: WP100, duration: 1400, easing: Easing.linear, useNativeDriver: true }),
    );
    run.start();
    return () => run.stop();
  }, [left]);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { width: WP50, transform: [{ translateX: left }] }]}>
      <Gradient
        colors={[FADED, SKELETON_HIGHLIGHT, FADED]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}
