import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Picture } from '@/core/platform/picture';
import { GUN_METAL, NAVY_DARK, PALE_GREY, PALE_LIGHT_BLUE_TWO, SHIP_GREY, TOMATO, WHITE } from '@/core/util/colors';
import { WP05, WP2, WP4, WP40, WP5 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { LinearGradient } from '@/ui/kit/LinearGradient';
import { Text } from '@/ui/kit/Text';

export interface ContentCardProps {
  title: string;
  titleLine?: number;
  /** A text in one line, or a row of the card's own. */
  subtitle?: ReactNode;
  image: string;
  imageWidth?: number;
  aspectRatio?: number;
  /** In the picture's upper corner. */
  label?: string;
  labelColor?: readonly [string, string];
  labelTextColor?: string;
  /** In its lower corner. */
  labelBottom?: string;
  /** Drawn over the picture. */
  overlay?: ReactNode;
}

const RADIUS = 6;

/** A listing as a picture with what matters most in its corners, and its texts below. */
export const ContentCard = ({
  title,
  titleLine = 2,
  subtitle,
  image,
  imageWidth = WP40,
  aspectRatio = 1,
  label,
  labelColor = [TOMATO, TOMATO],
  labelTextColor = WHITE,
  labelBottom,
  overlay,
}: ContentCardProps) => (
  // With room for the longest title, so that a row of cards is as high as its placeholders.
  <View style={{ width: imageWidth, minHeight: imageWidth / aspectRatio + WP2 + titleLine * WP5 + (subtitle ? WP05 + WP4 : 0) }}>
    <View style={[styles.frame, { aspectRatio }]}>
      {/* Covered by the picture, if there is one and it arrives. */}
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
    <Text numberOfLines={titleLine} size="mini" weight={400} lineHeight={WP5} color={GUN_METAL} style={styles.title}>
      {upperFirst(title)}
    </Text>
    {typeof subtitle === 'string' && subtitle ? (
      <Text numberOfLines={1} size="tiny" lineHeight={WP4} color={SHIP_GREY} style={styles.subtitle}>
        {upperFirst(subtitle)}
      </Text>
    ) : (
      subtitle || null
    )}
  </View>
);

const styles = StyleSheet.create({
  frame: { width: '100%', borderRadius: RADIUS, overflow: 'hidden', backgroundColor: PALE_GREY },
  mark: { position: 'absolute', top: '35%', left: '35%', width: '30%', height: '30%', opacity: 0.25 },
  label: { position: 'absolute', left: 0, paddingHorizontal: WP2, paddingVertical: WP05 },
  top: { top: 0, borderBottomRightRadius: RADIUS },
  bottom: { bottom: 0, borderTopRightRadius: RADIUS, backgroundColor: PALE_LIGHT_BLUE_TWO },
  title: { marginTop: WP2 },
  subtitle: { marginTop: WP05 },
});
