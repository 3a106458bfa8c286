import { StyleSheet } from 'react-native';
import type { DimensionValue, StyleProp, TextStyle, ViewStyle } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { BRAND_GRADIENT, GREY, GREY_CALM_SEMI, WHITE } from '@/core/util/colors';
import { HP105, HP205, WP1, WP2, WP205, WP3, WP4, WP5 } from '@/core/util/sizes';
import type { FontSize, IconSize, ImageSize } from '@/core/util/sizes';

import { SHADOW_STYLE, TOUCH_OPACITY } from '../layout/sharedStyles';
import type { Shadow } from '../layout/sharedStyles';
import { Icon } from '../pictures/Icon';
import type { IconType } from '../pictures/Icon';
import { Image } from '../pictures/Image';
import { LinearGradient, radiusOf } from '../pictures/LinearGradient';
import { useReservedBottom } from '../screen/BottomInset';
import type { FontFamily } from '../texts/fonts';
import { Text } from '../texts/Text';

import { Touchable } from './Touchable';

interface Point {
  x: number;
  y: number;
}

export interface ButtonProps {
  text?: string;
  textColor?: string;
  textSize?: FontSize;
  textType?: FontFamily;
  textWeight?: number;
  textStyle?: StyleProp<TextStyle>;
  textCentered?: boolean;
  iconName?: string;
  iconType?: IconType;
  iconColor?: string;
  iconSize?: IconSize | number;
  iconPosition?: 'left' | 'right';
  imageIcon?: PictureSource;
  imageSize?: ImageSize;
  onPress?: () => void;
  disable?: boolean;
  disableColor?: string;
  backgroundColor?: string;
  /** Colours of a gradient that replaces `backgroundColor` and the brand gradient of `velumo`. */
  colors?: readonly string[];
  start?: Point;
  end?: Point;
  /** Uses the brand gradient, with a white label and icon. */
  velumo?: boolean;
  shadow?: Shadow;
  /** Opacity while the button is pressed. */
  opacity?: number;
  /** Opacity while the button isn't pressed. */
  defaultOpacity?: number;
  radius?: number;
  rounded?: boolean;
  /**
   * For a button at the bottom edge of a page. The button's background also fills the space behind the system's navigation
   * bar.
   */
  bottomButton?: boolean;
  centered?: boolean;
  /** Any of these values reduces the padding. They all have the same effect. */
  compact?: 'flex-start' | 'center' | 'flex-end';
  marginless?: boolean;
  width?: DimensionValue;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  /** Makes this a toggle button, which has an outline while it is off and is filled while it is on. */
  toggle?: boolean;
  toggleActive?: boolean;
  toggleActiveColor?: string;
  toggleInactiveColor?: string;
  toggleInactiveTextColor?: string;
  borderless?: boolean;
  /** Required for a button without a text. */
  accessibilityLabel?: string;
}

function insetsOf({ text, iconName, compact, bottomButton }: ButtonProps, space: number): ViewStyle {
  const vertical = text ? (compact ? WP1 : WP205) : 0;
  return {
    paddingHorizontal: text ? (iconName ? WP4 : compact ? WP3 : WP5) : 0,
    paddingTop: bottomButton ? HP205 : vertical,
    paddingBottom: bottomButton ? HP205 + space : vertical,
  };
}

/**
 * A button with an optional icon, image and text. The background can be a gradient. With `toggle`, the button can be switched
 * on and off.
 */
export function Button(props: ButtonProps) {
  const {
    text,
    textColor = GREY,
    textSize = 'large',
    textType,
    textWeight = 400,
    textStyle,
    textCentered = false,
    iconName,
    iconType,
    iconColor = GREY,
    iconSize = 'huge',
    iconPosition = 'left',
    imageIcon,
    imageSize,
    onPress,
    disable = false,
    disableColor = GREY_CALM_SEMI,
    backgroundColor = WHITE,
    colors,
    start,
    end,
    velumo = false,
    shadow = 'shadowThin',
    opacity = TOUCH_OPACITY,
    defaultOpacity = 1,
    radius,
    rounded,
    bottomButton = false,
    centered = false,
    marginless = false,
    width,
    style,
    contentStyle,
    toggle = false,
    toggleActive = false,
    toggleActiveColor,
    toggleInactiveColor = WHITE,
    toggleInactiveTextColor,
    borderless = false,
    accessibilityLabel,
  } = props;

  const reservedBottom = useReservedBottom();
  const space = bottomButton ? reservedBottom : 0;

  const fill = disable ? [disableColor] : (colors ?? (velumo ? BRAND_GRADIENT : [backgroundColor]));
  const isOff = toggle && !toggleActive;
  const toggleTextColor = toggleActive ? toggleActiveColor : toggleInactiveTextColor || toggleInactiveColor;
  const labelColor = toggle ? toggleTextColor : velumo ? WHITE : textColor;
  const gap = iconName && !textCentered ? { [iconPosition === 'left' ? 'marginLeft' : 'marginRight']: WP2 } : undefined;

  const icon = iconName ? (
    <Icon name={iconName} type={iconType} size={iconSize} color={velumo ? WHITE : iconColor} centered />
  ) : null;

  const box = (
    <LinearGradient
      colors={isOff ? [toggleInactiveColor] : fill}
      start={start}
      end={end}
      radius={radiusOf({ radius, rounded }, bottomButton ? 0 : WP1)}
      style={[
        styles.box,
        { backgroundColor, opacity: defaultOpacity, justifyContent: centered ? 'center' : 'flex-start' },
        insetsOf(props, space),
        contentStyle,
        SHADOW_STYLE[shadow],
      ]}
    >
      {iconPosition === 'left' && icon}
      {imageIcon !== undefined && <Image source={imageIcon} size={imageSize} />}
      {text ? (
        <Text
          type={textType}
          weight={textWeight}
          size={textSize}
          color={labelColor}
          centered={textCentered || centered}
          style={[styles.label, gap, textStyle]}
        >
          {text}
        </Text>
      ) : null}
      {iconPosition === 'right' && icon}
    </LinearGradient>
  );

  return (
    <Touchable
      onPress={onPress}
      disabled={disable}
      opacity={opacity}
      accessibilityLabel={accessibilityLabel}
      selected={toggle ? toggleActive : undefined}
      style={[!marginless && styles.spaced, width !== undefined && { width }, space > 0 && { marginBottom: -space }, style]}
    >
      {toggle && !borderless ? (
        <LinearGradient
          colors={fill}
          radius={radiusOf({ radius, rounded })}
          style={[styles.outline, !marginless && styles.outlineMargin]}
        >
          {box}
        </LinearGradient>
      ) : (
        box
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // This margin must be in the style sheet. If it were an inline style, browsers would ignore a `marginTop` or
  // `marginBottom` that the parent sets.
  spaced: { marginVertical: HP105 },
  box: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  label: { flexShrink: 1 },
  outline: { padding: 1 },
  outlineMargin: { margin: WP1 },
});
