import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { GUN_METAL, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP05, WP1, WP100, WP2, WP30, WP4, WP5, WP6 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Image } from '@/ui/kit/pictures/Image';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  /** `undefined` while the first videos are loading. */
  item?: Pick<AdRecord, 'id_ads' | 'image' | 'title' | 'created_by'>;
  loading: boolean;
  onPress?: (idAds: Id) => void;
}

const PICTURE = [{ width: WP30, height: WP30, borderRadius: 6 }];
const TEXTS = [
  { width: WP100 * 0.5, height: WP5 },
  { width: WP100 * 0.35, height: WP5 },
  { width: WP100 * 0.4, height: WP4 },
  { width: WP100 * 0.15, height: WP6 },
];

/** A list row for a video of the programme for startups. */
export class LearnVideoItem extends PureComponent<Props> {
  _open = () => {
    if (this.props.item) this.props.onPress?.(this.props.item.id_ads);
  };

  render() {
    const { item, loading } = this.props;
    if (loading || !item) {
      return (
        <View style={styles.row}>
          <Skeleton layout={PICTURE} />
          <Skeleton layout={TEXTS} containerStyle={styles.texts} />
        </View>
      );
    }
    return (
      <Touchable isLarge opacity={0.8} style={styles.row} onPress={this._open}>
        <Image
          source={{ uri: item.image }}
          size={WP30}
          imageStyle={styles.picture}
          style={[styles.picture, SHADOW_STYLE.shadowThin]}
        />
        <View style={styles.texts}>
          <Text numberOfLines={2} size="mini" weight={500} color={GUN_METAL}>
            {upperFirst(item.title)}
          </Text>
          <Text numberOfLines={1} size="xmini" weight={300} color={SHIP_GREY}>
            {upperFirst(item.created_by)}
          </Text>
          <View style={styles.watch}>
            <Text size="xmini" weight={500} color={WHITE}>
              Watch
            </Text>
          </View>
        </View>
      </Touchable>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP4, marginHorizontal: WP4, marginBottom: WP4 },
  picture: { borderRadius: 6 },
  texts: { flex: 1, gap: WP1 },
  watch: {
    alignSelf: 'flex-start',
    marginTop: WP1,
    paddingVertical: WP05,
    paddingHorizontal: WP2,
    borderRadius: 6,
    backgroundColor: REDDISH,
  },
});
