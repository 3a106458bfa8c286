import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, PALE_GREY, WHITE } from '@/core/util/colors';
import { WP1, WP20, WP3 } from '@/core/util/sizes';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  image: string;
  title: string;
  titleLines?: number;
  imageSize?: number;
  left?: ReactNode;
  right?: ReactNode;
  /** Shown below the title. */
  children?: ReactNode;
}

/** A card with a picture and a title, e.g. for a reward. */
export const PictureRow = ({ image, title, titleLines = 1, imageSize = WP20, left, right, children }: Props) => (
  <View style={[SHADOW_STYLE.shadowThin, styles.row]}>
    {left}
    <Image source={{ uri: image }} size={imageSize} imageStyle={styles.picture} />
    <View style={styles.texts}>
      <Text numberOfLines={titleLines} size="mini" weight={500} color={GUN_METAL}>
        {title}
      </Text>
      {children}
    </View>
    {right}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, padding: WP3, borderRadius: 10, backgroundColor: WHITE },
  picture: { borderRadius: 6, backgroundColor: PALE_GREY },
  texts: { flex: 1, gap: WP1 },
});
