import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { WP205, WP305 } from '@/core/util/sizes';

import { Touchable } from '../buttons/Touchable';

interface Props {
  onPress?: () => void;
  /** Side by side instead of below each other. */
  inline?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A row of an option list. */
export const ListItem = ({ onPress, inline = false, style, children }: Props) => (
  <Touchable onPress={onPress}>
    <View style={[styles.item, inline ? styles.inline : styles.stacked, style]}>{children}</View>
  </Touchable>
);

const styles = StyleSheet.create({
  // High enough for a finger: a wider touch area would reach over the next row.
  item: { minHeight: 44, paddingVertical: WP205, paddingHorizontal: WP305 },
  inline: { flexDirection: 'row', alignItems: 'center' },
  stacked: { alignItems: 'flex-start', justifyContent: 'center' },
});
