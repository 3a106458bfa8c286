import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, PALE_BLUE, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  image: string;
  imageSize: number;
  title: string;
  subtitle: string;
  /** Rows after the first one have a line above them. */
  isFirst: boolean;
  right?: ReactNode;
  onPress: () => void;
}

/** A list row for an album or an episode. */
export const MediaRow = ({ image, imageSize, title, subtitle, isFirst, right, onPress }: Props) => (
  <Touchable isLarge onPress={onPress} style={[styles.row, !isFirst && styles.next]}>
    <Image source={{ uri: image }} size={imageSize} imageStyle={styles.image} />
    <View style={styles.texts}>
      <Text numberOfLines={1} size="mini" weight={400} color={GUN_METAL}>
        {title}
      </Text>
      <Text numberOfLines={1} size="tiny" color={SHIP_GREY}>
        {subtitle}
      </Text>
    </View>
    {right}
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, minHeight: 44, paddingVertical: WP3 },
  next: { borderTopWidth: 1, borderTopColor: PALE_BLUE },
  image: { borderRadius: WP1 },
  texts: { flex: 1 },
});
