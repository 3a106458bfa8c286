import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { ImageStyle, StyleProp, TextStyle } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { GUN_METAL, PALE_BLUE_TWO, SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import { IMAGE_SIZE, WP3, WP305, WP5, WP8 } from '@/core/util/sizes';
import type { FontSize, IconSize, ImageSize } from '@/core/util/sizes';

import { Touchable } from '../buttons/Touchable';
import { CheckboxIcon } from '../pictures/CheckboxIcon';
import { Icon } from '../pictures/Icon';
import type { IconType } from '../pictures/Icon';
import { Image } from '../pictures/Image';
import type { FontFamily } from '../texts/fonts';
import { Text } from '../texts/Text';

export interface MenuRowProps {
  title?: string;
  titleType?: FontFamily;
  titleSize?: FontSize;
  titleColor?: string;
  titleWeight?: number;
  titleStyle?: StyleProp<TextStyle>;
  /** A smaller text below the title. */
  subtitle?: string;
  iconName?: string;
  iconType?: IconType;
  iconSize?: IconSize | number;
  iconColor?: string;
  /** Shows the icon in a circle of this colour. */
  iconBackground?: string;
  image?: PictureSource;
  imageSize?: ImageSize | number;
  aspectRatio?: number;
  imageStyle?: StyleProp<ImageStyle>;
  /** Draws a thin line under the row. */
  withBorder?: boolean;
  /** Element at the end of the row. */
  right?: ReactNode;
  /** If this is set, the row is a checkbox with this state. */
  checked?: boolean;
  /** The state of a row that switches something on and off, for screen readers. `undefined` for all other rows. */
  selected?: boolean;
  /** True while the action of the row is running. Shows a spinner. */
  isBusy?: boolean;
  onPress?: () => void;
}

export const MenuLine = ({ color = PALE_BLUE_TWO }: { color?: string }) => (
  <View style={[styles.line, { backgroundColor: color }]} />
);

/** A row of a menu or of a sheet with options. */
export function MenuRow({
  title,
  titleType,
  titleSize = 'small',
  titleColor = GUN_METAL,
  titleWeight = 300,
  titleStyle,
  subtitle,
  iconName,
  iconType = 'MaterialCommunityIcons',
  iconSize = 'large',
  iconColor = SHIP_GREY_CALM,
  iconBackground,
  image,
  imageSize = 'tiny',
  aspectRatio = 1,
  imageStyle,
  withBorder = false,
  checked,
  selected,
  right = checked === undefined ? undefined : <CheckboxIcon isChecked={checked} />,
  isBusy = false,
  onPress,
}: MenuRowProps) {
  const pictureWidth = typeof imageSize === 'number' ? imageSize : IMAGE_SIZE[imageSize];
  return (
    <Touchable
      opacity={0.8}
      role={checked === undefined ? 'button' : 'checkbox'}
      checked={checked}
      selected={selected}
      disabled={isBusy}
      style={styles.row}
      onPress={onPress}
    >
      {iconName || image ? (
        <View style={[styles.start, image ? { minWidth: pictureWidth } : null]}>
          {iconName ? (
            <Icon
              centered
              name={iconName}
              type={iconType}
              size={iconSize}
              color={iconColor}
              background={iconBackground ? 'dark-circle' : 'none'}
              backgroundColor={iconBackground}
            />
          ) : null}
          {image ? <Image source={image} size={imageSize} aspectRatio={aspectRatio} imageStyle={imageStyle} /> : null}
        </View>
      ) : null}
      <View style={styles.texts}>
        <Text numberOfLines={2} type={titleType} size={titleSize} color={titleColor} weight={titleWeight} style={titleStyle}>
          {title}
        </Text>
        {subtitle ? (
          <Text size="xmini" color={SHIP_GREY}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      {isBusy ? <ActivityIndicator size="small" color={SHIP_GREY_CALM} /> : right}
      {withBorder ? <View style={styles.border} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: WP5, paddingVertical: WP3 },
  start: { width: WP8, alignItems: 'center', marginRight: WP305 },
  texts: { flex: 1 },
  line: { height: 1 },
  border: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 1, backgroundColor: PALE_BLUE_TWO },
});
