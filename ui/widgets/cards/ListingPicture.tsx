import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DimensionValue } from 'react-native';

import { Picture } from '@/core/platform/picture';
import { NAVY_DARK, PALE_GREY, PALE_LIGHT_BLUE_TWO, TOMATO, WHITE } from '@/core/util/colors';
import { WP05, WP2 } from '@/core/util/sizes';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Text } from '@/ui/kit/texts/Text';

export interface ListingPictureProps {
  image: string;
  /** The default is the width of the parent. */
  width?: DimensionValue;
  aspectRatio?: number;
  /** Shown in the upper left corner of the picture. */
  label?: string;
  labelColor?: readonly [string, string];
  labelTextColor?: string;
  /** Shown in the lower left corner of the picture. */
  labelBottom?: string;
  /** Rendered on top of the picture. */
  overlay?: ReactNode;
}

const RADIUS = 6;

/** The picture of a listing, with labels in its corners. */
export const ListingPicture = ({
  image,
  width = '100%',
  aspectRatio = 1,
  label,
  labelColor = [TOMATO, TOMATO],
  labelTextColor = WHITE,
  labelBottom,
  overlay,
}: ListingPictureProps) => (
  <View style={[styles.frame, { width, aspectRatio }]}>
    {/* The logo is only visible if there is no picture, or until the picture has loaded. */}
    <Picture source={require('@/assets/images/VLSimple.png')} fit="contain" style={styles.mark} />
    <Picture source={{ uri: image }} style={StyleSheet.absoluteFill} />
    {label ? (
      <LinearGradient colors={labelColor} radius={0} style={[styles.label, styles.top]}>
        <Text size="tiny" weight={400} color={labelTextColor}>
          {label}
        </Text>
      </LinearGradient>
    ) : null}
    {labelBottom ? (
      <View style={[styles.label, styles.bottom]}>
        <Text size="tiny" weight={400} color={NAVY_DARK}>
          {labelBottom}
        </Text>
      </View>
    ) : null}
    {overlay}
  </View>
);

const styles = StyleSheet.create({
  frame: { borderRadius: RADIUS, overflow: 'hidden', backgroundColor: PALE_GREY },
  mark: { position: 'absolute', top: '35%', left: '35%', width: '30%', height: '30%', opacity: 0.25 },
  label: { position: 'absolute', left: 0, paddingHorizontal: WP2, paddingVertical: WP05 },
  top: { top: 0, borderBottomRightRadius: RADIUS },
  bottom: { bottom: 0, borderTopRightRadius: RADIUS, backgroundColor: PALE_LIGHT_BLUE_TWO },
});
