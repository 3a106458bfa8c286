import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getAdsDetail } from '@/core/api/endpoints/listings';
import { getSubscriptionDetail } from '@/core/api/endpoints/membership';
import { isAccepted, mapResult, outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import { hasPaidMembership } from '@/core/api/records/premiumUserInfo';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { getYoutubeId } from '@/core/util/getYoutubeId';
import { readId } from '@/core/util/read';
import { HeaderIcon } from '@/ui/kit/headers/HeaderIcon';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Loader } from '@/ui/kit/states/Loader';

import { VideoDetails } from './VideoDetails';
import { VideoPlayer } from './VideoPlayer';

const mapParams = (getParam: GetParam<'PremiumVideoFull'>) => ({ id_ads: readId(getParam('id_ads', '')) });

type Params = ReturnType<typeof mapParams>;

interface FullVideo {
  video: AdRecord;
  /**
   * True if this member may watch the whole video, and the video isn't on YouTube. `VideoPlayer` can't play YouTube videos.
   */
  isPlayable: boolean;
}

interface State {
  fullVideo: LoadedRecord<FullVideo>;
}

/**
 * Plays a whole learning video. Links can open this screen directly, so it checks by itself whether the member may watch the
 * video.
 */
class PremiumVideoFull extends Component<MemberScreenProps & Params, State> {
  _fullVideo = createRecordLoader<FullVideo>({
    load: () => this._load(),
    onChange: (fullVideo) => this.setState({ fullVideo }),
    onRecord: ({ isPlayable }) => {
      const { id_ads, navigateTo } = this.props;
      if (!isPlayable) navigateTo('PremiumVideoTeaser', { id_ads }, 'replace');
    },
  });

  state: State = { fullVideo: this._fullVideo.loaded };

  componentDidMount() {
    void this._fullVideo.load();
  }

  async _load(): Promise<ApiResult<FullVideo | undefined>> {
    const {
      id_ads,
      userData: { id_user },
    } = this.props;
    const response = await sendRequest(getAdsDetail, { id_user, id_ads });
    // If the service refuses this request, the video no longer exists. Return an empty result, so that `LoadedView` says that
    // the page isn't available, and shows no retry button. Its option `refusalMeansNotFound` can't be used, because it would
    // show the same if the service refuses the subscription request below.
    if (outcomeOf(response) === 'refused') return { code: 200, result: undefined };
    if (!isAccepted(response)) return response;
    const video = response.result;
    const isOnYoutube = !!getYoutubeId(video.additional_data.url_video);
    if (isOnYoutube || !video.is_premium || !id_user) {
      return { ...response, result: { video, isPlayable: !isOnYoutube && !video.is_premium } };
    }
    return mapResult(await sendRequest(getSubscriptionDetail, { id_user }), (membership) => ({
      video,
      isPlayable: hasPaidMembership(membership),
    }));
  }

  _share = () => this.props.navigateTo('ShareScreen', { id: this.props.id_ads, type: 'explore', title: 'Video' });

  _renderVideo = ({ isPlayable, video }: FullVideo) => {
    if (!isPlayable) return <Loader isLoading />;
    return (
      <View style={styles.page}>
        <VideoPlayer url={video.additional_data.url_video} onBackPressed={this.props.navigateBack} />
        <VideoDetails
          video={video}
          right={
            <HeaderIcon type="MaterialCommunityIcons" name="share-variant" accessibilityLabel="Bagikan" onPress={this._share} />
          }
        />
      </View>
    );
  };

  render() {
    return (
      <Container>
        <LoadedView {...this.state.fullVideo} onRetry={this._fullVideo.load} onBack={this.props.navigateBack}>
          {this._renderVideo}
        </LoadedView>
      </Container>
    );
  }
}

export default memberScreen<MemberScreenProps & Params, Params>(PremiumVideoFull, mapParams);

const styles = StyleSheet.create({ page: { flex: 1 } });
