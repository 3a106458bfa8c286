import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import { connect } from 'react-redux';

import type { Journey } from '@/core/api/records/journey';
import { countWorkView } from '@/core/services/changes/viewerWorks';
import { NavigateToInternalBrowser } from '@/core/services/opening/internalBrowser';
import type { RootState } from '@/core/store/rootReducer';
import { mergeWorkStats } from '@/core/store/works';
import { GUN_METAL, PALE_GREY, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP2, WP3, WP4, WP70 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { IconTextLink } from '@/ui/kit/buttons/IconTextLink';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { WorkDeletion } from './WorkDeletion';

/** A video from a member's portfolio, or a video of a session's speaker. Only a portfolio video has an `id_journey`. */
type Video = Journey | (Pick<Journey, 'title' | 'created_id' | 'total_view' | 'additional_data'> & { id_journey?: undefined });

interface Props {
  video: Video;
  isMine?: boolean;
  /** Only needed if `isMine` is true. */
  navigateTo?: NavigateTo;
  /** True for the first card of a row. */
  firstVideo?: boolean;
}

interface StoreProps {
  totalView: number;
}

/** The owner's buttons for editing and deleting a video. */
class OwnerActions extends PureComponent<{ video: Journey; navigateTo: NavigateTo }, { isConfirmVisible: boolean }> {
  state = { isConfirmVisible: false };

  _edit = () => {
    const { video, navigateTo } = this.props;
    navigateTo('ProfileAddVideoScreen', { initialValues: { ...video, videoUrl: video.additional_data.url_video } });
  };

  _showConfirm = () => this.setState({ isConfirmVisible: true });

  _close = () => this.setState({ isConfirmVisible: false });

  render() {
    return (
      <View style={styles.actions}>
        <IconTextLink text="Edit" icon="pencil" color={SHIP_GREY} onPress={this._edit} />
        <IconTextLink text="Hapus" icon="delete" color={SHIP_GREY} onPress={this._showConfirm} />
        <WorkDeletion
          idJourney={this.state.isConfirmVisible ? this.props.video.id_journey : undefined}
          title="Hapus Video"
          question="Apakah kamu yakin ingin menghapus video yang telah kamu upload ini?"
          onClose={this._close}
        />
      </View>
    );
  }
}

/** The card of a video in a horizontal row. A press opens the video's web page. */
class Item extends PureComponent<Props & StoreProps> {
  _open = () => {
    const { video } = this.props;
    if (video.id_journey) void countWorkView(video);
    NavigateToInternalBrowser({ url: video.additional_data.url_video });
  };

  render() {
    const { firstVideo = false, isMine = false, navigateTo, totalView, video } = this.props;
    const views = totalView > 0 ? `${totalView} Ditonton` : '';
    return (
      <View style={[styles.card, firstVideo && styles.first]}>
        <Touchable isLarge opacity={0.8} onPress={this._open} style={styles.video}>
          <View style={styles.cover}>
            <Image source={{ uri: video.additional_data.cover_image }} size={WP70} aspectRatio={1 / 0.5615} />
          </View>
          <Text numberOfLines={2} size="mini" weight={500} color={GUN_METAL}>
            {upperFirst(video.title)}
          </Text>
          <Text numberOfLines={1} size="xmini" color={SHIP_GREY}>
            {[video.created_id, views].filter(Boolean).join('   ·   ')}
          </Text>
        </Touchable>
        {isMine && navigateTo && video.id_journey && <OwnerActions video={video} navigateTo={navigateTo} />}
      </View>
    );
  }
}

export const VideoItem = connect(({ works }: RootState, { video }: Props): StoreProps => ({
  totalView: video.id_journey ? mergeWorkStats(video, works[video.id_journey]).totalView : Math.trunc(video.total_view),
}))(Item);

const styles = StyleSheet.create({
  card: { width: WP70, marginRight: WP3 },
  first: { marginLeft: WP4 },
  video: { gap: WP1 },
  cover: { borderRadius: 6, backgroundColor: PALE_GREY, overflow: 'hidden', marginBottom: WP1 },
  actions: { flexDirection: 'row', gap: WP4, paddingTop: WP2 },
});
