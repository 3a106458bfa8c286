import { View } from 'react-native';
import type { DimensionValue, StyleProp, ViewStyle } from 'react-native';

import { PALE_BLUE } from '@/core/util/colors';
import { WP100 } from '@/core/util/sizes';

interface Props {
  color?: string;
  width?: DimensionValue;
  style?: StyleProp<ViewStyle>;
}

/** A horizontal line. By default, it is as wide as the app, even if its parent is narrower. */
export const HorizontalLine = ({ color = PALE_BLUE, width = WP100, style }: Props) => (
  <View style={[{ height: 1, width, backgroundColor: color }, style]} />
);
