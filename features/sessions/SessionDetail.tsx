import { Component } from 'react';
import type { ReactElement } from 'react';

import { getAdsDetail } from '@/core/api/endpoints/listings';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { onAppReturn } from '@/core/services/onAppReturn';
import { readId } from '@/core/util/read';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';

import { SessionDetailView } from './SessionDetailView';

const mapParams = (getParam: GetParam<'SessionDetail'>) => ({ id_ads: readId(getParam('id_ads', '')) });

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

class SessionDetail extends Component<Props, { ads: LoadedRecord<AdRecord> }> {
  _ads = createRecordLoader<AdRecord>({
    onChange: (ads) => this.setState({ ads }),
    load: () => sendRequest(getAdsDetail, { id_ads: this.props.id_ads, id_user: this.props.userData.id_user }),
  });

  state = { ads: this._ads.loaded };

  componentDidMount() {
    void this._ads.load();
    this.props.onRefocus(this._ads.load);
    // The service sends the link to the webinar only from an hour before the session. Members may open this page earlier, and
    // return to the app when the session begins.
    this.props.addCleanups(onAppReturn(() => this.props.isInFront() && this._ads.load()));
  }

  _renderFrame = (content: ReactElement) => (
    <Container title="Detail Sesi" onBack={this.props.navigateBack}>
      {content}
    </Container>
  );

  _renderSession = (ads: AdRecord) => {
    const { userData, navigateTo, navigateBack } = this.props;
    return <SessionDetailView ads={ads} onRefresh={this._ads.load} {...{ userData, navigateTo, navigateBack }} />;
  };

  render() {
    return (
      <LoadedView
        {...this.state.ads}
        refusalMeansNotFound
        onBack={this.props.navigateBack}
        onRetry={this._ads.load}
        renderFrame={this._renderFrame}
      >
        {this._renderSession}
      </LoadedView>
    );
  }
}

export default memberOnlyScreen<Props, Params>(SessionDetail, mapParams);
