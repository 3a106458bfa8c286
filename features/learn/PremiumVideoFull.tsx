import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getAdsDetail } from '@/core/api/endpoints/listings';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { readId } from '@/core/util/read';
import { HeaderIcon } from '@/ui/kit/headers/HeaderIcon';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';

import { VideoDetails } from './VideoDetails';
import { VideoPlayer } from './VideoPlayer';

const mapParams = (getParam: GetParam<'PremiumVideoFull'>) => ({ id_ads: readId(getParam('id_ads', '')) });

type Params = ReturnType<typeof mapParams>;

/** Plays a whole learning video. `PremiumVideoTeaser` opens this screen if the member may watch the video. */
class PremiumVideoFull extends Component<MemberScreenProps & Params, { video: LoadedRecord<AdRecord> }> {
  _video = createRecordLoader<AdRecord>({
    load: () => sendRequest(getAdsDetail, { id_user: this.props.userData.id_user, id_ads: this.props.id_ads }),
    onChange: (video) => this.setState({ video }),
  });

  state = { video: this._video.loaded };

  componentDidMount() {
    void this._video.load();
  }

  _share = () => this.props.navigateTo('ShareScreen', { id: this.props.id_ads, type: 'explore', title: 'Video' });

  _renderVideo = (video: AdRecord) => (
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

  render() {
    return (
      <Container>
        <LoadedView {...this.state.video} refusalMeansNotFound onRetry={this._video.load} onBack={this.props.navigateBack}>
          {this._renderVideo}
        </LoadedView>
      </Container>
    );
  }
}

export default memberScreen<MemberScreenProps & Params, Params>(PremiumVideoFull, mapParams);

const styles = StyleSheet.create({ page: { flex: 1 } });
