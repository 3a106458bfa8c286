import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import type { Journey } from '@/core/api/records/journey';
import { toggleSong } from '@/core/services/toggleSong';
import { GUN_METAL, PALE_BLUE_TWO, SHIP_GREY_CALM, SKELETON_COLOR } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP1, WP12, WP2, WP3 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { CurrentSongProgress } from './CurrentSongProgress';
import { PlayingOverlay } from './PlayingOverlay';
import { songCover } from './songCover';
import { SongOptions } from './SongOptions';
import { withPlayback } from './withPlayback';
import type { PlaybackProps } from './withPlayback';

interface Props {
  /** Only undefined for placeholders. */
  song?: Journey;
  /** Undefined for guests. */
  idViewer: Id | undefined;
  isMine?: boolean;
  isProfileScreen?: boolean;
  /** True for the first row of a list. */
  firstSong?: boolean;
  style?: StyleProp<ViewStyle>;
  styleFirst?: StyleProp<ViewStyle>;
  /** Shows the artist's name instead of the number of views. */
  showArtist?: boolean;
  /** Shows the separator line below the texts instead of above the row. */
  borderInner?: boolean;
  loading?: boolean;
  navigateTo: NavigateTo;
  refreshData?: () => unknown;
}

/**
 * A row with a song from a member's portfolio. While this song is loaded in the app's player, the row shows the playback
 * position.
 */
class Row extends PureComponent<Props & PlaybackProps> {
  _playThisSong = () => {
    const { song } = this.props;
    if (song) void toggleSong(song);
  };

  _onCover = () => {
    const { idViewer, navigateTo } = this.props;
    restrictedAction({ action: this._playThisSong, userData: { id_user: idViewer }, navigateTo })();
  };

  _renderMeta() {
    const { isCurrent, loading, playback, showArtist, song, totalView } = this.props;
    const data = song?.additional_data;
    if (isCurrent && data?.in_app_player && playback.isLoaded) return <CurrentSongProgress />;
    const text = showArtist ? (data?.artist_name ?? '') : `  ${totalView}`;
    const waiting = showArtist ? 'Artist Name' : '0';
    return (
      <View style={styles.meta}>
        {!showArtist && <Icon centered type="MaterialCommunityIcons" name="play" size="mini" color={SHIP_GREY_CALM} />}
        <Text numberOfLines={1} size="xmini" color={SHIP_GREY_CALM} style={styles.shrinking}>
          {loading ? waiting : text}
        </Text>
      </View>
    );
  }

  _renderEnd() {
    const { idViewer, isMine, isProfileScreen, loading, navigateTo, refreshData, song } = this.props;
    if (loading || !song) return null;
    if (!idViewer) return <Icon centered type="Entypo" name="dots-three-horizontal" size="mini" color={SHIP_GREY_CALM} />;
    return <SongOptions {...{ isMine, isProfileScreen, navigateTo, refreshData, song }} />;
  }

  render() {
    const { borderInner = false, firstSong = false, loading = false, playback, song, style, styleFirst } = this.props;
    const title = loading ? 'Song Title' : upperFirst(song?.title ?? '');
    return (
      <View style={[styles.row, !firstSong && !borderInner && styles.lineAbove, style, firstSong && styleFirst]}>
        <Touchable
          opacity={0.8}
          disabled={loading}
          accessibilityLabel={`${playback.isPlaying ? 'Jeda' : 'Putar'} ${title}`}
          onPress={this._onCover}
          style={styles.cover}
        >
          {!loading && song && <Image source={songCover(song.additional_data)} size={WP12} />}
          <PlayingOverlay playback={playback} />
        </Touchable>
        <View style={[styles.content, borderInner && styles.lineBelow]}>
          <Touchable opacity={0.8} disabled={loading} onPress={this._playThisSong} style={styles.texts}>
            <Text numberOfLines={1} size="mini" weight={500} color={GUN_METAL}>
              {title}
            </Text>
            {!loading && !song?.id_journey && <Text size="xmini">⋯</Text>}
            {this._renderMeta()}
          </Touchable>
          {this._renderEnd()}
        </View>
      </View>
    );
  }
}

export const SongItem = withPlayback(({ song }: Props) => song)(Row);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, paddingVertical: WP2 },
  lineAbove: { borderTopWidth: 1, borderTopColor: PALE_BLUE_TWO },
  lineBelow: { borderBottomWidth: 1, borderBottomColor: PALE_BLUE_TWO, paddingBottom: WP2 },
  cover: { width: WP12, height: WP12, borderRadius: WP2, backgroundColor: SKELETON_COLOR, overflow: 'hidden' },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: WP3 },
  texts: { flex: 1, gap: WP1 / 2 },
  meta: { flexDirection: 'row', alignItems: 'center' },
  shrinking: { flexShrink: 1 },
});
