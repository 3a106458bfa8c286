import { Component } from 'react';
import type { ReactElement } from 'react';

import { getAdsDetail } from '@/core/api/endpoints/listings';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { openMembership } from '@/core/services/openMembership';
import { afterInteractions } from '@/core/util/afterInteractions';
import { WHITE } from '@/core/util/colors';
import { readId } from '@/core/util/read';
import { MenuButton } from '@/ui/kit/menus/MenuButton';
import { Container } from '@/ui/kit/screen/Container';
import { FloatingHeaderScreen } from '@/ui/kit/screen/FloatingHeaderScreen';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';

import { AuditionAction } from './AuditionAction';
import { isEvent } from './auditionState';
import { EventAuditionDetail } from './EventAuditionDetail';
import { SUBMISSION_OPTIONS } from './submissionMenu';

const mapParams = (getParam: GetParam<'SubmissionPreview'>) => ({
  idAds: readId(getParam('idAds', '') || getParam('id_ads', '')),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params;

const TITLES: Partial<Record<string, string>> = { event: 'Event', submission: 'Audition' };

/** The page of one event or audition, with the button to take part in it. */
class SubmissionPreview extends Component<Props, { ads: LoadedRecord<AdRecord> }> {
  _ads = createRecordLoader<AdRecord>({
    onChange: (ads) => this.setState({ ads }),
    load: () => sendRequest(getAdsDetail, { id_user: this.props.userData.id_user, id_ads: this.props.idAds }),
  });

  state = { ads: this._ads.loaded };

  componentDidMount() {
    afterInteractions(() => void this._ads.load());
    // The member may have registered for the audition on another screen.
    this.props.onRefocus(this._ads.load);
  }

  _onRequestUpgrade = () => openMembership(this.props.navigateTo, 'Submission Detail');

  _share = () => {
    const { ads } = this.state;
    if (!ads.record) return;
    const title = `Share ${isEvent(ads.record) ? 'Event' : 'Audition'}`;
    this.props.navigateTo('ShareScreen', { id: ads.record.id_ads, type: 'explore', title });
  };

  _renderFrame = (content: ReactElement) => (
    <Container title="" onBack={this.props.navigateBack}>
      {content}
    </Container>
  );

  _renderAds = (ads: AdRecord) => {
    const { userData, navigateTo, navigateBack } = this.props;
    return (
      <FloatingHeaderScreen
        scrollable
        variant="following"
        title={TITLES[ads.category]}
        scrollBackgroundColor={WHITE}
        onBack={navigateBack}
        right={<MenuButton menu={SUBMISSION_OPTIONS} userData={userData} navigateTo={navigateTo} onShare={this._share} />}
        outsideScrollContent={() => (
          <AuditionAction ads={ads} userData={userData} navigateTo={navigateTo} onRequestUpgrade={this._onRequestUpgrade} />
        )}
      >
        <EventAuditionDetail ads={ads} />
      </FloatingHeaderScreen>
    );
  };

  render() {
    return (
      <LoadedView
        {...this.state.ads}
        refusalMeansNotFound
        onRetry={this._ads.load}
        onBack={this.props.navigateBack}
        renderFrame={this._renderFrame}
      >
        {this._renderAds}
      </LoadedView>
    );
  }
}

export default memberOnlyScreen<Props, Params>(SubmissionPreview, mapParams);
