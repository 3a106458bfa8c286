import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';

import { WHITE } from '@/core/util/colors';
import { HP05, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { BORDER_STYLE, TOUCH_OPACITY } from '@/ui/kit/layout/sharedStyles';

interface Props {
  /** Removes the gap above the card. Set this for the first card of a column. */
  first?: boolean;
  backgroundColor?: string;
  borderBottom?: boolean;
  onPress?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function Card({
  first = false,
  backgroundColor = WHITE,
  borderBottom = false,
  onPress,
  onLayout,
  style,
  children,
}: Props) {
  const cardStyle = [{ marginTop: first ? 0 : HP05, padding: WP6, backgroundColor }, borderBottom && BORDER_STYLE.bottom, style];
  if (!onPress) {
    return (
      <View onLayout={onLayout} style={cardStyle}>
        {children}
      </View>
    );
  }
  return (
    <Touchable onPress={onPress} onLayout={onLayout} opacity={TOUCH_OPACITY} style={cardStyle}>
      {children}
    </Touchable>
  );
}
