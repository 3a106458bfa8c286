import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { WP05, WP2, WP4, WP40, WP5 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Text } from '@/ui/kit/texts/Text';

import { ListingPicture } from './ListingPicture';
import type { ListingPictureProps } from './ListingPicture';

interface ContentCardProps extends Omit<ListingPictureProps, 'width'> {
  title: string;
  titleLine?: number;
  /** A string is shown in a single line. Any other element is rendered as it is. */
  subtitle?: ReactNode;
  imageWidth?: number;
}

/** The card of a listing: a picture with labels in its corners, and the texts below it. */
export const ContentCard = ({
  title,
  titleLine = 2,
  subtitle,
  imageWidth = WP40,
  aspectRatio = 1,
  ...picture
}: ContentCardProps) => (
  // Reserves space for `titleLine` lines, even if the title is shorter. So the cards are as high as their placeholders.
  <View style={{ width: imageWidth, minHeight: imageWidth / aspectRatio + WP2 + titleLine * WP5 + (subtitle ? WP05 + WP4 : 0) }}>
    <ListingPicture {...picture} aspectRatio={aspectRatio} />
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
  title: { marginTop: WP2 },
  subtitle: { marginTop: WP05 },
});
