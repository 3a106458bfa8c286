import { Component, createRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { getAdsDetail } from '@/core/api/endpoints/listings';
import { getSubscriptionDetail } from '@/core/api/endpoints/membership';
import type { AdRecord } from '@/core/api/records/adRecord';
import { hasPaidMembership } from '@/core/api/records/premiumUserInfo';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { openMembership } from '@/core/services/openMembership';
import { getYoutubeId } from '@/core/util/getYoutubeId';
import { readId } from '@/core/util/read';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP4 } from '@/core/util/sizes';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { HeaderIcon } from '@/ui/kit/headers/HeaderIcon';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { sendForm } from '@/ui/kit/screen/sendForm';
import type { BottomSheetHandle } from '@/ui/kit/sheets/BottomSheet';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Loader } from '@/ui/kit/states/Loader';

import { PremiumVideoSheet } from './PremiumVideoSheet';
import { VideoDetails } from './VideoDetails';
import { VideoPlayer } from './VideoPlayer';

const mapParams = (getParam: GetParam<'PremiumVideoTeaser'>) => ({ id_ads: readId(getParam('id_ads', '')) });

type Params = ReturnType<typeof mapParams>;

type Props = MemberScreenProps & Params;

interface State {
  video: LoadedRecord<AdRecord>;
}

// Indexes in the `SNAP_POINTS` of `PremiumVideoSheet`.
const OPEN = 1;
const CLOSED = 2;

/** Plays the teaser of a learning video. A button opens the whole video. */
class PremiumVideoTeaser extends Component<Props, State> {
  _video = createRecordLoader<AdRecord>({
    load: () => sendRequest(getAdsDetail, { id_user: this.props.userData.id_user, id_ads: this.props.id_ads }),
    onChange: (video) => this.setState({ video }),
    onRecord: ({ additional_data: data }) => {
      const youtubeId = getYoutubeId(data.url_video);
      if (youtubeId) this.props.navigateTo('YoutubePreviewScreen', { youtubeId }, 'replace');
    },
  });

  state: State = { video: this._video.loaded };

  _sheet = createRef<BottomSheetHandle>();

  componentDidMount() {
    void this._video.load();
  }

  toggleBottomSheet = (isOpen: boolean) => this._sheet.current?.snapTo(isOpen ? OPEN : CLOSED);

  onWatchRequest = async () => {
    const { id_ads, navigateTo, userData } = this.props;
    const response = await sendForm(this.props, getSubscriptionDetail, { id_user: userData.id_user });
    if (!response) return;
    if (this.state.video.record?.is_premium && !hasPaidMembership(response.result)) this.toggleBottomSheet(true);
    else navigateTo('PremiumVideoFull', { id_ads });
  };

  _join = () => {
    this.toggleBottomSheet(false);
    openMembership(this.props.navigateTo, 'velumo_edu');
  };

  _share = () => this.props.navigateTo('ShareScreen', { id: this.props.id_ads, type: 'explore', title: 'Video' });

  _renderVideo = (video: AdRecord) => {
    const { url_video, url_video_teaser } = video.additional_data;
    // A YouTube video isn't shown here, because `YoutubePreviewScreen` is about to replace this screen.
    if (getYoutubeId(url_video)) return <Loader isLoading />;
    const { isLoading, navigateTo, userData } = this.props;
    return (
      <View style={styles.page}>
        <VideoPlayer url={url_video_teaser} />
        <VideoDetails video={video} />
        <MainButton
          text="Lihat Full Video"
          disabled={isLoading}
          onPress={restrictedAction({ action: this.onWatchRequest, userData, navigateTo })}
          style={styles.button}
        />
        <PremiumVideoSheet innerRef={this._sheet} onJoin={this._join} />
      </View>
    );
  };

  render() {
    return (
      <Container
        title="Video"
        onBack={this.props.navigateBack}
        right={
          <HeaderIcon type="MaterialCommunityIcons" name="share-variant" accessibilityLabel="Bagikan" onPress={this._share} />
        }
      >
        <LoadedView {...this.state.video} refusalMeansNotFound onBack={this.props.navigateBack} onRetry={this._video.load}>
          {this._renderVideo}
        </LoadedView>
      </Container>
    );
  }
}

export default memberScreen<Props, Params>(PremiumVideoTeaser, mapParams);

const styles = StyleSheet.create({
  page: { flex: 1 },
  button: { margin: WP4 },
});
