import { PureComponent } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';

import { PALE_BLUE_TWO, SHIP_GREY } from '@/core/util/colors';
import { hexToRGB } from '@/core/util/hexToRGB';
import { WP1, WP10, WP2, WP3 } from '@/core/util/sizes';
import type { FontSize, IconSize } from '@/core/util/sizes';

import { Icon } from '../pictures/Icon';
import type { IconType } from '../pictures/Icon';
import { Text } from '../texts/Text';

import { Touchable } from './Touchable';

type Part = ReactElement | null | undefined | (() => ReactNode);

export interface ButtonV2Props {
  text?: string;
  textColor?: string;
  textSize?: FontSize;
  textWeight?: number;
  color?: string;
  borderColor?: string;
  /** Uses `borderColor` even if `color` is set. */
  forceBorderColor?: boolean;
  borderWidth?: number;
  disabled?: boolean;
  /** True if a toggle button is switched on. `undefined` for all other buttons. */
  selected?: boolean;
  onPress?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  icon?: string;
  iconType?: IconType;
  iconColor?: string;
  iconSize?: IconSize | number;
  leftComponent?: Part;
  rightComponent?: Part;
  /** Required for a button without a text. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const renderPart = (part: Part): ReactNode => (typeof part === 'function' ? part() : part);

/** A flat button with a border. */
export class ButtonV2 extends PureComponent<ButtonV2Props> {
  render() {
    const {
      text = '',
      textColor = SHIP_GREY,
      textSize = 'xmini',
      textWeight = 500,
      color,
      borderColor = PALE_BLUE_TWO,
      forceBorderColor = false,
      borderWidth = 1,
      disabled = false,
      selected,
      onPress,
      onLayout,
      icon,
      iconType = 'MaterialCommunityIcons',
      iconColor = 'rgb(189, 189, 189)',
      iconSize,
      leftComponent,
      rightComponent,
      accessibilityLabel,
      style,
      children,
    } = this.props;
    const backgroundColor = color && hexToRGB(color, disabled ? 0.5 : 1);
    // The semi-transparent background of a disabled button is also visible under the border. A border in the same colour
    // would look darker, so the border is transparent.
    const border = color && !forceBorderColor ? 'transparent' : borderColor;
    return (
      <Touchable
        disabled={disabled}
        selected={selected}
        onPress={onPress}
        onLayout={onLayout}
        accessibilityLabel={accessibilityLabel}
        style={[styles.button, { backgroundColor, borderColor: border, borderWidth }, style]}
      >
        {icon ? (
          <View style={[styles.icon, text !== '' && styles.iconGap]}>
            <Icon name={icon} type={iconType} color={iconColor} size={iconSize} centered />
          </View>
        ) : null}
        {renderPart(leftComponent)}
        {text ? (
          <Text
            numberOfLines={1}
            maxFontSizeMultiplier={1.3}
            color={textColor}
            size={textSize}
            weight={textWeight}
            style={styles.text}
          >
            {text}
          </Text>
        ) : null}
        {children}
        {renderPart(rightComponent)}
      </Touchable>
    );
  }
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
    paddingVertical: WP2 + 2,
    paddingHorizontal: WP3,
  },
  icon: { height: WP10, justifyContent: 'center' },
  iconGap: { marginRight: WP1 },
  text: { flexShrink: 1 },
});
