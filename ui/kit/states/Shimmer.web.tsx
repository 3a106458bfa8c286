import { StyleSheet, View } from 'react-native';

import { SKELETON_HIGHLIGHT } from '@/core/util/colors';

/** A CSS animation, which runs without JavaScript. So a skeleton with many boxes doesn't slow down the first load. */
const moving = {
  position: 'absolute',
  top: 0,
  bottom: 0,
  left: 0,
  width: '100%',
  backgroundImage: `linear-gradient(90deg, transparent, ${SKELETON_HIGHLIGHT}, transparent)`,
  animationKeyframes: { '0%': { transform: 'translateX(-100%)' }, '100%': { transform: 'translateX(100%)' } },
  animationDuration: '1.4s',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'linear',
} as const;

const styles = StyleSheet.create({ moving });

export function Shimmer() {
  return <View style={styles.moving} />;
}
