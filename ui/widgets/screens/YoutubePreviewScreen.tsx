import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getAdsVLLearn } from '@/core/api/endpoints/learn';
import { isAccepted } from '@/core/api/envelope';
import { sendRequest } from '@/core/api/sendRequest';
import { pauseAllAudio } from '@/core/platform/audioFocus';
import { SHIP_GREY_CALM } from '@/core/util/colors';
import { getYoutubeId } from '@/core/util/getYoutubeId';
import type { Id } from '@/core/util/read';
import { WP12 } from '@/core/util/sizes';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';

import { VideoSitePlayer } from './VideoSitePlayer';

interface Props extends MemberScreenProps {
  youtubeId: string;
  onBackPress?: () => void;
}

interface State {
  /**
   * The id of the listing for this video on the learning page. Only videos with such a listing can be shared. An empty
   * string for all other videos.
   */
  id_ads: Id;
}

class YoutubePreviewScreen extends Component<Props, State> {
  state: State = { id_ads: '' };

  componentDidMount() {
    pauseAllAudio();
    void this._findListing();
  }

  componentWillUnmount() {
    this.props.onBackPress?.();
  }

  _findListing = async () => {
    const { userData, youtubeId } = this.props;
    const response = await sendRequest(getAdsVLLearn, { id_user: userData.id_user });
    if (!youtubeId || !isAccepted(response)) return;
    const listing = response.result.video.find(({ additional_data: data }) => getYoutubeId(data.url_video) === youtubeId);
    if (listing) this.setState({ id_ads: listing.id_ads });
  };

  _share = () => this.props.navigateTo('ShareScreen', { id: this.state.id_ads, type: 'explore', title: 'Video' });

  _renderShare = () => (
    <View style={styles.share}>
      {this.state.id_ads ? (
        <Icon
          centered
          type="MaterialCommunityIcons"
          name="share-variant"
          size="huge"
          color={SHIP_GREY_CALM}
          onPress={this._share}
        />
      ) : null}
    </View>
  );

  _renderHeader = () => (
    <HeaderNormal
      centered
      shadow
      withExtraPadding
      text="Velumo"
      textSize="slight"
      iconLeft="ios-close"
      iconLeftType="Ionicons"
      iconLeftSize="massive"
      iconLeftOnPress={this.props.navigateBack}
      rightComponent={this._renderShare}
    />
  );

  render() {
    const { youtubeId } = this.props;
    return (
      <Container renderHeader={this._renderHeader}>
        <View style={styles.player}>{youtubeId ? <VideoSitePlayer youtubeId={youtubeId} /> : null}</View>
      </Container>
    );
  }
}

const mapParams = (getParam: GetParam<'YoutubePreviewScreen'>) => ({
  youtubeId: getParam('youtubeId', ''),
  onBackPress: getParam('onBackPress', undefined),
});

export default memberScreen<Props, ReturnType<typeof mapParams>>(YoutubePreviewScreen, mapParams);

const styles = StyleSheet.create({
  player: { minHeight: 300 },
  share: { width: WP12, alignItems: 'center' },
});
