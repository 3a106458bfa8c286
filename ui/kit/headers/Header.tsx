import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { BRAND_GRADIENT } from '@/core/util/colors';
import { WP4 } from '@/core/util/sizes';

import { LinearGradient } from '../pictures/LinearGradient';

interface Props {
  backgroundColor?: string;
  /** Colours of the gradient. They override `velumo` and `backgroundColor`. */
  colors?: readonly string[];
  /** Uses the brand gradient. */
  velumo?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A plain header row. Its children are spread over the whole width. */
export const Header = ({ backgroundColor = 'transparent', colors, velumo = false, style, children }: Props) => (
  <LinearGradient
    colors={colors ?? (velumo ? BRAND_GRADIENT : [backgroundColor])}
    radius={0}
    style={[styles.row, { backgroundColor }, style]}
  >
    {children}
  </LinearGradient>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: WP4 },
});
