import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SharedPortfolioItem } from '@/core/api/records/sharedPortfolioItem';
import { toggleSong } from '@/core/services/toggleSong';
import { SHIP_GREY_CALM } from '@/core/util/colors';
import { getTime } from '@/core/util/getTime';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

import { ShareCardRow } from '../share/ShareCardRow';

import { CurrentSongProgress } from './CurrentSongProgress';
import { PlayingOverlay } from './PlayingOverlay';
import { withPlayback } from './withPlayback';
import type { PlaybackProps } from './withPlayback';

interface Props {
  data: SharedPortfolioItem;
}

class Card extends PureComponent<Props & PlaybackProps> {
  _playThisSong = () => toggleSong(this.props.data);

  _renderMeta = () => {
    const { playback, totalView } = this.props;
    if (playback.isPlaying) return <CurrentSongProgress />;
    const length = playback.durationMillis ? `  ∙  ${getTime(playback.durationMillis)}` : '';
    return (
      <View style={styles.meta}>
        <Icon centered type="MaterialCommunityIcons" name="play" size="mini" color={SHIP_GREY_CALM} />
        <Text numberOfLines={1} size="xmini" color={SHIP_GREY_CALM}>
          {`  ${totalView}${length}`}
        </Text>
      </View>
    );
  };

  render() {
    const { data, playback } = this.props;
    return (
      <Touchable
        isLarge
        opacity={0.8}
        accessibilityLabel={`${playback.isPlaying ? 'Jeda' : 'Putar'} ${data.title}`}
        onPress={this._playThisSong}
      >
        <ShareCardRow
          label="Play Song"
          title={data.title}
          image={data.additional_data.cover_image}
          overlay={<PlayingOverlay playback={playback} />}
          subtitle={() => this._renderMeta()}
        />
      </Touchable>
    );
  }
}

/** A shared song that the app itself can play. */
export const SongPlayerCard = withPlayback(({ data }: Props) => data)(Card);

const styles = StyleSheet.create({
  meta: { flexDirection: 'row', alignItems: 'center' },
});
