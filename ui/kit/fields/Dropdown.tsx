import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { WHITE } from '@/core/util/colors';
import { WP105 } from '@/core/util/sizes';

import { SHADOW_STYLE } from '../layout/sharedStyles';
import type { Shadow } from '../layout/sharedStyles';

import { keepFocusProps } from './keepFocusProps';

interface DropdownProps {
  left?: number;
  width?: number;
  radius?: number;
  shadow?: Shadow;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The box of suggestions under a text field. */
export const Dropdown = ({
  left = 0,
  width,
  radius = WP105,
  shadow = 'shadowThin',
  style,
  containerStyle,
  children,
}: DropdownProps) => (
  <View {...keepFocusProps} style={[styles.place, { left, width }, SHADOW_STYLE[shadow], { borderRadius: radius }, style]}>
    <View style={[styles.box, { borderRadius: radius }, containerStyle]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  place: { zIndex: 999, backgroundColor: WHITE },
  box: { overflow: 'hidden', backgroundColor: WHITE },
});
