import { Component } from 'react';
import type { ReactElement } from 'react';

import { sendRequest } from '@/core/api/sendRequest';
import { getAdsDetail } from '@/core/api/endpoints/listings';
import type { AdRecord } from '@/core/api/records/adRecord';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { isEqualObject } from '@/core/util/isEqualObject';
import { readId } from '@/core/util/read';
import { Container } from '@/ui/kit/screen/Container';
import { leftAsGuest, memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { onReturn } from '@/ui/kit/screen/onReturn';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';

import { SessionDetailView } from './SessionDetailView';

const mapParams = (getParam: GetParam<'SessionDetail'>) => ({ id_ads: readId(getParam('id_ads', '')) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberScreenProps & Params & { navigation: ScreenNavigation };

/** One live session, and what its reader can do there. */
class SessionDetail extends Component<Props, { ads: LoadedRecord<AdRecord> }> {
  _ads = createRecordLoader<AdRecord>({
    onChange: (ads) => {
      // Each return asks again, and mostly nothing has changed.
      if (!isEqualObject(ads, this.state.ads)) this.setState({ ads });
    },
    load: () => sendRequest(getAdsDetail, { id_ads: this.props.id_ads, id_user: this.props.userData.id_user }),
  });

  state = { ads: this._ads.loaded };

  _stopReturn?: () => void;

  componentDidMount() {
    if (leftAsGuest(this.props)) return;
    void this._ads.load();
    this._stopReturn = onReturn(this.props.navigation, this._ads.load);
  }

  componentWillUnmount() {
    this._stopReturn?.();
  }

  _renderFrame = (look: ReactElement) => (
    <Container title="Detail Sesi" onBack={this.props.navigateBack}>
      {look}
    </Container>
  );

  _renderSession = (ads: AdRecord) => {
    const { userData, navigateTo, navigateBack } = this.props;
    return <SessionDetailView ads={ads} onRefresh={this._ads.load} {...{ userData, navigateTo, navigateBack }} />;
  };

  render() {
    return (
      <LoadedView {...this.state.ads} isGoneWhenRefused onBack={this.props.navigateBack} onRetry={this._ads.load} frame={this._renderFrame}>
        {this._renderSession}
      </LoadedView>
    );
  }
}

export default memberScreen<Props, Params>(SessionDetail, mapParams);
