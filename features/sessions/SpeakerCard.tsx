import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { CLEAR_BLUE, GUN_METAL, PALE_BLUE_TWO, PALE_GREY, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP05, WP1, WP2, WP3, WP35, WP4, WP40, WP5, WP50 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Badge } from '@/ui/kit/layout/Badge';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Image } from '@/ui/kit/pictures/Image';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  /** Only `undefined` while loading. */
  ads?: AdRecord;
  loading?: boolean;
  /** True shows the speaker as a tile for a grid with two columns. By default, the speaker is shown as a row. */
  list?: boolean;
  /** Shows a divider below a row. Has no effect on tiles. */
  line?: boolean;
}

const SKELETON = [
  { width: WP50, height: WP5, marginBottom: WP2 },
  { width: WP35, height: WP3 },
];

const Row = ({ ads, line }: Pick<Props, 'ads' | 'line'>) => (
  <View style={[styles.row, line && styles.line]}>
    <Avatar size="small" image={ads?.image} isLoading={!ads} />
    {ads ? (
      <View style={styles.texts}>
        <Text numberOfLines={1} size="mini" weight={500} color={GUN_METAL}>
          {upperFirst(ads.title)}
        </Text>
        <Text numberOfLines={1} size="xmini" color={SHIP_GREY}>
          {upperFirst(ads.profession)}
        </Text>
      </View>
    ) : (
      <Skeleton layout={SKELETON} containerStyle={styles.texts} />
    )}
    {ads?.available_session && (
      <Badge color={CLEAR_BLUE} textColor={WHITE} textSize="tiny" textWeight={500} padding={[WP1, WP2]}>
        Sesi tersedia
      </Badge>
    )}
  </View>
);

const Tile = ({ ads }: Pick<Props, 'ads'>) => (
  <View style={styles.tile}>
    <View style={styles.portrait}>{ads && <Image isPerson source={{ uri: ads.image }} size={WP40} />}</View>
    <Text centered numberOfLines={1} size="mini" weight={500} color={GUN_METAL}>
      {ads ? ads.title : 'Speaker Name'}
    </Text>
    <Text centered numberOfLines={2} size="xmini" color={SHIP_GREY}>
      {ads ? ads.profession : 'Profession'}
    </Text>
  </View>
);

/** Shows a speaker of live sessions. The parent component handles taps. */
export const SpeakerCard = memo(({ ads, loading = true, list: isTile = false, line = false }: Props) => {
  const shown = loading ? undefined : ads;
  return isTile ? <Tile ads={shown} /> : <Row ads={shown} line={line} />;
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, paddingVertical: WP4 },
  line: { borderBottomWidth: 1, borderBottomColor: PALE_BLUE_TWO },
  texts: { flex: 1, gap: WP05 },
  tile: { width: WP40, marginHorizontal: WP5, gap: WP1 },
  portrait: { width: WP40, height: WP40, borderRadius: WP5, backgroundColor: PALE_GREY, overflow: 'hidden' },
});
