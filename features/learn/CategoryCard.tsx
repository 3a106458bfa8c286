/*
 * Draws a podcast category as a card, and a placeholder for it. The heading and the album rows are
 * separate press targets: the heading calls `onPress`, and a row calls `onPressAlbum` with its
 * album's id. The placeholder repeats the card's measurements by hand, so a change to the heading
 * or the rows must also be made there.
 */
import { StyleSheet, View } from 'react-native';

import type { LearnPodcasts } from '@/core/api/records/learnHub';
import { GUN_METAL, PALE_BLUE, SHIP_GREY_CALM } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP1, WP12, WP2, WP3, WP4, WP40, WP80 } from '@/core/util/sizes';
import { speakerDisplayName } from '@/core/util/speakerDisplayName';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

import { MediaRow } from './MediaRow';

interface Props {
  category: LearnPodcasts['category'][number];
  onPress: () => void;
  onPressAlbum: (idAlbum: Id) => void;
}

/**
 * A category with fewer albums shows just those, and one without albums shows only its heading.
 */
const MAX_SHOWN_ALBUMS = 3;

/** Shows a podcast category with its first albums. */
export const CategoryCard = ({ category: { data, title }, onPress, onPressAlbum }: Props) => (
  <View style={styles.card}>
    <Touchable onPress={onPress} style={styles.head}>
      <Text numberOfLines={1} size="small" weight={500} color={GUN_METAL} style={styles.title}>
        {title}
      </Text>
      <Icon centered type="Entypo" name="chevron-right" size="large" color={SHIP_GREY_CALM} />
    </Touchable>
    {data.slice(0, MAX_SHOWN_ALBUMS).map((album, index) => (
      <MediaRow
        key={album.id_ads}
        image={album.image}
        imageSize={WP12}
        title={album.title}
        subtitle={speakerDisplayName(album.speaker)}
        isFirst={index === 0}
        onPress={() => onPressAlbum(album.id_ads)}
      />
    ))}
  </View>
);

/**
 * Two boxes for each of the three rows: a picture and a line of text. The rows start below a
 * heading of height WP12 and are WP12 + 2 * WP3 apart, so row 2 starts at 3 * WP12 + 4 * WP3.
 */
const SKELETON = [0, 1, 2].flatMap((row) => {
  const top = WP12 + row * (WP12 + 2 * WP3);
  return [
    { position: 'absolute', left: WP3, top, width: WP12, height: WP12, borderRadius: WP1 },
    { position: 'absolute', left: WP12 + 2 * WP3, top: top + WP2, width: WP40, height: WP3 },
  ] as const;
});

export const CategoryPlaceholder = () => (
  <Skeleton layout={[{ width: WP40, height: WP4 }, ...SKELETON]} containerStyle={[styles.card, styles.waiting]} />
);

const styles = StyleSheet.create({
  card: { width: WP80, paddingHorizontal: WP3, borderWidth: 1, borderColor: PALE_BLUE, borderRadius: 12 },
  waiting: { height: WP12 + 3 * (WP12 + 2 * WP3), paddingTop: WP4 },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: WP12 },
  title: { flex: 1 },
});
