/*
 * Draws an episode as a pressable row with its number, title, length and, if needed, a "Premium"
 * label. The row shows `index + 1` but passes the zero-based `index` back to `onPress`, so a
 * parent can give the same callback to all rows. That also lets the pure component skip renders
 * when its props stay the same.
 */
import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AlbumEpisode } from '@/core/api/records/adAdditionalData';
import { GUN_METAL, PALE_BLUE, SHIP_GREY } from '@/core/util/colors';
import { WP10, WP3, WP4, WP8 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Text } from '@/ui/kit/texts/Text';

import { GreyPill } from './GreyPill';

interface Props {
  episode: AlbumEpisode;
  index: number;
  /** The number of episodes in the album. From 10 on, the column for the episode numbers is wider. */
  count: number;
  onPress: (index: number) => void;
}

export class EpisodeRow extends PureComponent<Props> {
  _onPress = () => this.props.onPress(this.props.index);

  render() {
    // The width of the number column depends on `count`, not on `index`, so the titles of episodes
    // 1 and 10 start at the same place.
    const { count, episode, index } = this.props;
    return (
      <Touchable isLarge onPress={this._onPress} style={[styles.row, index > 0 && styles.next]}>
        <Text size="mini" color={SHIP_GREY} style={{ width: count >= 10 ? WP10 : WP8 }}>
          {`${index + 1}.`}
        </Text>
        <View style={styles.texts}>
          <Text numberOfLines={1} size="mini" weight={400} color={GUN_METAL}>
            {episode.title}
          </Text>
          <Text size="tiny" color={SHIP_GREY}>
            {`${episode.length} mins`}
          </Text>
        </View>
        {episode.is_premium && <GreyPill text="Premium" />}
      </Touchable>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingVertical: WP3, marginHorizontal: WP4 },
  next: { borderTopWidth: 1, borderTopColor: PALE_BLUE },
  texts: { flex: 1, marginRight: WP3 },
});
