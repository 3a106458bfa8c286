import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { NO_COLOR, SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import { WP2, WP3, WP4 } from '@/core/util/sizes';
import type { FontSize, IconSize } from '@/core/util/sizes';

import { Touchable } from '../buttons/Touchable';
import { TOUCH_OPACITY } from '../layout/sharedStyles';
import { Icon } from '../pictures/Icon';
import type { IconBackground, IconType } from '../pictures/Icon';
import { LinearGradient } from '../pictures/LinearGradient';
import { Tinted } from '../pictures/Tinted';
import type { FontFamily } from '../texts/fonts';
import { Text } from '../texts/Text';

import { HeaderShadow } from './HeaderShadow';

interface HeaderNormalProps {
  text?: string;
  textSize?: FontSize;
  textColor?: string;
  textType?: FontFamily;
  textWeight?: number;
  centered?: boolean;
  /** Name of the icon on the left button. An empty string removes the button. */
  iconLeft?: string;
  iconLeftType?: IconType;
  iconLeftSize?: IconSize;
  iconLeftColor?: string;
  iconLeftBackground?: IconBackground;
  iconLeftBackgroundColor?: string;
  iconLeftOnPress?: () => void;
  iconStyle?: StyleProp<ViewStyle>;
  iconLeftWrapperStyle?: StyleProp<ViewStyle>;
  /** Element on the right. By default, this is an invisible copy of the left button, which keeps the title in the middle. */
  rightComponent?: ReactElement | null | (() => ReactNode);
  /** Adds an empty space before `rightComponent`, as wide as the left button. */
  withDummyRightIcon?: boolean;
  withExtraPadding?: boolean;
  noRightPadding?: boolean;
  backgroundColor?: string;
  colors?: readonly string[];
  style?: StyleProp<ViewStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
  childStyle?: StyleProp<ViewStyle>;
  shadow?: boolean;
  /** Content under the header row. */
  children?: ReactNode;
}

/** The header of most screens, with a title and a back button. */
export function HeaderNormal({
  text,
  textSize = 'small',
  textColor = SHIP_GREY,
  textType = 'Circular',
  textWeight = 500,
  centered = false,
  iconLeft = 'chevron-left',
  iconLeftType = 'Entypo',
  iconLeftSize = 'large',
  iconLeftColor = SHIP_GREY_CALM,
  iconLeftBackground = 'none',
  iconLeftBackgroundColor,
  iconLeftOnPress,
  iconStyle,
  iconLeftWrapperStyle,
  rightComponent,
  withDummyRightIcon = false,
  withExtraPadding = false,
  noRightPadding = true,
  backgroundColor = 'transparent',
  colors,
  style,
  wrapperStyle,
  childStyle,
  shadow = false,
  children,
}: HeaderNormalProps) {
  const glyph = (isShown: boolean, color = NO_COLOR) => (
    <View style={iconLeftWrapperStyle}>
      <Icon
        name={iconLeft}
        type={iconLeftType}
        size={iconLeftSize}
        color={color}
        background={isShown ? iconLeftBackground : 'none'}
        backgroundColor={isShown ? iconLeftBackgroundColor : undefined}
        centered
      />
    </View>
  );
  const left = iconLeft ? (
    <Touchable
      opacity={iconLeftBackground === 'none' ? undefined : TOUCH_OPACITY}
      onPress={iconLeftOnPress}
      accessibilityLabel={/close|cross/.test(iconLeft) ? 'Tutup' : 'Kembali'}
      style={[styles.left, iconStyle]}
    >
      <Tinted color={iconLeftColor}>{(color) => glyph(true, color)}</Tinted>
    </Touchable>
  ) : null;
  // An invisible copy of the left button. With the same width on both sides, a centred title is exactly in the middle.
  const balance = iconLeft ? <View style={[styles.balance, iconStyle]}>{glyph(false)}</View> : null;

  return (
    <View style={shadow && styles.aboveContent}>
      <View style={wrapperStyle}>
        <LinearGradient colors={colors ?? [backgroundColor]} radius={0} style={[styles.row, { backgroundColor }, style]}>
          {centered && left}
          <View style={styles.titleBox}>
            {!centered && left}
            <View
              style={{
                flex: 1,
                paddingVertical: withExtraPadding ? WP3 : WP2,
                paddingLeft: left ? 0 : WP4,
                paddingRight: noRightPadding ? 0 : WP4,
              }}
            >
              <Tinted isTitle color={textColor}>
                {(color) => (
                  <Text
                    role="heading"
                    numberOfLines={1}
                    color={color}
                    size={textSize}
                    type={textType}
                    weight={textWeight}
                    centered={centered}
                  >
                    {text}
                  </Text>
                )}
              </Tinted>
            </View>
          </View>
          {withDummyRightIcon && balance}
          {typeof rightComponent === 'function' ? rightComponent() : (rightComponent ?? balance)}
        </LinearGradient>
        {children ? <View style={childStyle}>{children}</View> : null}
      </View>
      {shadow && <HeaderShadow />}
    </View>
  );
}

const styles = StyleSheet.create({
  aboveContent: { zIndex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  titleBox: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  left: { paddingVertical: WP3, paddingLeft: WP4, paddingRight: WP3 },
  balance: { paddingVertical: WP3, paddingLeft: WP3, paddingRight: WP4 },
});
