import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { PALE_BLUE } from '@/core/util/colors';
import { WP1, WP2 } from '@/core/util/sizes';
import type { FontSize } from '@/core/util/sizes';

import { Text } from '../texts/Text';

interface Props {
  color?: string;
  radius?: number;
  /** Vertical and horizontal padding, in this order. */
  padding?: readonly [number, number];
  textColor?: string;
  textSize?: FontSize;
  textWeight?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A short text on a coloured background with round corners. Renders nothing if there is no text. */
export function Badge({
  color = PALE_BLUE,
  radius = WP2,
  padding: [paddingVertical, paddingHorizontal] = [WP1, WP2],
  textColor,
  textSize = 'mini',
  textWeight = 400,
  style,
  children,
}: Props) {
  if (children === undefined || children === null || children === '' || children === false) return null;
  return (
    <View style={[{ borderRadius: radius, backgroundColor: color, paddingVertical, paddingHorizontal }, style]}>
      <Text centered weight={textWeight} size={textSize} color={textColor}>
        {children}
      </Text>
    </View>
  );
}
