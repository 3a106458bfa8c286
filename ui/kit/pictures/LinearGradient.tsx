import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { Gradient } from '@/core/platform/gradient';
import { BRAND_GRADIENT, NO_COLOR } from '@/core/util/colors';
import { WP1, WP100 } from '@/core/util/sizes';

import { LINEAR_TYPE } from '../layout/sharedStyles';

interface Point {
  x: number;
  y: number;
}

interface LinearGradientProps {
  colors?: readonly string[];
  start?: Point;
  end?: Point;
  radius?: number;
  /** Makes the corners completely round. */
  rounded?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Returns the corner radius. `WP100` is larger than any element, so it makes the corners completely round. */
export function radiusOf({ radius, rounded }: Pick<LinearGradientProps, 'radius' | 'rounded'>, otherwise = WP1): number {
  if (radius !== undefined && radius >= 0) return radius;
  return rounded ? WP100 : otherwise;
}

export function LinearGradient({
  colors = BRAND_GRADIENT,
  start = LINEAR_TYPE.horizontal.start,
  end = LINEAR_TYPE.horizontal.end,
  radius,
  rounded,
  style,
  children,
}: LinearGradientProps) {
  const [first = NO_COLOR, second = first, ...more] = colors;
  const corners = { borderRadius: radiusOf({ radius, rounded }) };
  // If there is only one colour, as in most elements, use a plain view, because it is faster than a gradient.
  if (second === first && !more.length) {
    return <View style={[corners, style, first !== NO_COLOR && { backgroundColor: first }]}>{children}</View>;
  }
  return (
    <Gradient colors={[first, second, ...more]} start={start} end={end} style={[corners, style]}>
      {children}
    </Gradient>
  );
}
