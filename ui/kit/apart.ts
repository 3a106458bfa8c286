import type { ViewStyle } from 'react-native';

/** Phones lay out and draw each view by itself anyway. */
export const apart: ViewStyle = {};
