import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { WP205, WP305 } from '@/core/util/sizes';

import { Touchable } from '../buttons/Touchable';

interface Props {
  onPress?: () => void;
  /** Arranges the children in a row instead of a column. */
  inline?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export const ListItem = ({ onPress, inline = false, style, children }: Props) => (
  <Touchable onPress={onPress}>
    <View style={[styles.item, inline ? styles.inline : styles.stacked, style]}>{children}</View>
  </Touchable>
);

const styles = StyleSheet.create({
  // The row itself must be high enough for a finger. A smaller row with a `hitSlop` would react to touches on the next row.
  item: { minHeight: 44, paddingVertical: WP205, paddingHorizontal: WP305 },
  inline: { flexDirection: 'row', alignItems: 'center' },
  stacked: { alignItems: 'flex-start', justifyContent: 'center' },
});
