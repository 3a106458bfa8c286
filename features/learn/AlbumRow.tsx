/*
 * Draws an album as a pressable row, with the cover on the left and the category, title and
 * speaker stacked beside it. It keeps no state and passes presses straight to `onPress`.
 */
import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { GUN_METAL, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP2, WP3, WP30, WP4, WP5 } from '@/core/util/sizes';
import { speakerDisplayName } from '@/core/util/speakerDisplayName';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

import { GreyPill } from './GreyPill';

interface Props {
  album: AdRecord;
  /** The name of the album's category. */
  category?: string;
  onPress: () => void;
}

export const AlbumRow = ({ album, category, onPress }: Props) => (
  <Touchable isLarge onPress={onPress} style={styles.row}>
    <Image source={{ uri: album.image }} size={WP30} imageStyle={styles.cover} />
    <View style={styles.texts}>
      <View style={styles.chip}>
        <GreyPill text={category} />
      </View>
      <Text numberOfLines={2} size="small" weight={400} lineHeight={WP5} color={GUN_METAL}>
        {album.title}
      </Text>
      <Text numberOfLines={1} size="xmini" color={SHIP_GREY}>
        {speakerDisplayName(album.speaker)}
      </Text>
    </View>
  </Touchable>
);

/**
 * `flex: 1` gives the texts the width that the cover leaves, so long titles wrap and are then cut.
 * `alignSelf` keeps the pill as narrow as its text instead of stretching it across the column.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, paddingHorizontal: WP4, paddingVertical: WP2 },
  cover: { borderRadius: 10 },
  texts: { flex: 1, gap: WP1 },
  chip: { alignSelf: 'flex-start' },
});
