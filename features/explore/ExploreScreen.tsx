import { Component, lazy, Suspense } from 'react';
import type { NativeScrollEvent } from 'react-native';
import { connect } from 'react-redux';

import { getAllAds, getAnnouncements } from '@/core/api/endpoints/exploreTab';
import { getSettingDetail } from '@/core/api/endpoints/settings';
import { isAccepted } from '@/core/api/envelope';
import type { ExploreScreenData } from '@/core/api/records/exploreContent';
import type { PopupBanner } from '@/core/api/records/popupBanner';
import { readPremiumPackages } from '@/core/api/records/settingValues';
import type { PremiumPackage } from '@/core/api/records/settingValues';
import { sendRequest } from '@/core/api/sendRequest';
import { onPushReceived } from '@/core/platform/push';
import { toast } from '@/core/platform/toast';
import { setNotificationFlag } from '@/core/services/notificationFlag';
import { FEED_LIFETIME_MS, onAppReturn } from '@/core/services/onAppReturn';
import { setExploreCache } from '@/core/storage/localStorage';
import { exploreDispatcher } from '@/core/store/explore';
import type { RootState } from '@/core/store/rootReducer';
import { appStore } from '@/core/store/store';
import { PALE_WHITE, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { RetryListener } from '@/core/util/retrySignal';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { IsolateErrors } from '@/ui/kit/states/IsolateErrors';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';
import { getImageLoadDistance, ImageLoadDistance } from '@/ui/widgets/pictures/LazyImages';

import { AnnouncementCarousel } from './AnnouncementCarousel';
import { CategoryTiles } from './CategoryTiles';
import { exploreCards } from './exploreCards';
import { ExploreHeader } from './ExploreHeader';
import { ExploreSection } from './ExploreSection';
import { GamificationBanner } from './GamificationBanner';
import { LearnSection } from './LearnSection';

interface StoreProps {
  newMessageCount: number;
  bannerPopup: PopupBanner | null;
  explore: ExploreScreenData;
  deletedCollabIds: readonly Id[];
}

type Props = MemberScreenProps & StoreProps;

interface State {
  isRefreshing: boolean;
  /** The error of the last load. It is only shown if there is no content yet. */
  failure?: { message?: string };
  packages: readonly PremiumPackage[];
  imageLoadDistance: number;
}

/** Loaded separately, so that the app starts faster. */
const ExplorePopup = lazy(() => import('./ExplorePopup'));

const FIRST_PAGE = { start: 0, limit: 5 };
const SECOND_PRESS_TIMEOUT_MS = 2000;

/**
 * The start page of the app, with the latest content of all features. Until the first response arrives, it shows the content
 * that is stored on the phone.
 */
class ExploreScreen extends Component<Props, State> {
  state: State = { isRefreshing: false, packages: [], imageLoadDistance: getImageLoadDistance(0) };

  /** The time at which the member has last been asked to press the back button again. */
  _askedToExitAt = 0;

  componentDidMount() {
    const { onRefocus, addCleanups } = this.props;
    this._refreshData();
    onRefocus(this._refreshData);
    addCleanups(
      onPushReceived(() => setNotificationFlag(true)),
      onAppReturn(this._refreshData, FEED_LIFETIME_MS),
    );
  }

  _refreshData = () => {
    this.setState({ failure: undefined });
    void this._getAdList();
    void this._getContent();
  };

  _onPullDownToRefresh = () => {
    this.setState({ isRefreshing: true });
    this._refreshData();
  };

  async _getAdList() {
    const response = await sendRequest(getAnnouncements, FIRST_PAGE);
    if (isAccepted(response)) this._saveContent({ announcementList: response.result });
  }

  async _getContent() {
    const response = await sendRequest(getAllAds, FIRST_PAGE);
    if (isAccepted(response) && response.result) this._saveContent({ ...response.result, isLoaded: true });
    this.setState({ isRefreshing: false, failure: isAccepted(response) ? undefined : response });
    await this._getPackages();
  }

  /** Loads the premium packages, because the advertisement in the popup may offer one of them. */
  async _getPackages() {
    const response = await sendRequest(getSettingDetail, { setting_name: 'premium_member', key_name: 'package' });
    if (isAccepted(response)) this.setState({ packages: readPremiumPackages(response.result.value) });
  }

  /** Saves new content in the Redux store, so that the page shows it. Also saves it on the phone, for the next start. */
  _saveContent(fields: Partial<ExploreScreenData>) {
    appStore.dispatch(exploreDispatcher.setExploreData(fields));
    setExploreCache(appStore.getState().screen.lv0.explore).catch(() => undefined);
  }

  _onScroll = ({ contentOffset }: NativeScrollEvent) => {
    const imageLoadDistance = getImageLoadDistance(contentOffset.y);
    if (imageLoadDistance > this.state.imageLoadDistance) this.setState({ imageLoadDistance });
  };

  _onBack = (): boolean => {
    // This is the second press. Return false, so that `RootNavigator` leaves the app.
    if (Date.now() - this._askedToExitAt < SECOND_PRESS_TIMEOUT_MS) return false;
    toast('Press again to exit.');
    this._askedToExitAt = Date.now();
    return true;
  };

  _renderHeader = () => {
    const { userData, newMessageCount, navigateTo } = this.props;
    return <ExploreHeader idUser={userData.id_user ?? ''} newMessageCount={newMessageCount} navigateTo={navigateTo} />;
  };

  _renderPopup = () => {
    const { bannerPopup, userData, navigateTo } = this.props;
    const { packages } = this.state;
    if (!bannerPopup || packages.length === 0) return null;
    return (
      <IsolateErrors>
        <Suspense>
          <ExplorePopup banner={bannerPopup} packages={packages} idUser={userData.id_user ?? ''} navigateTo={navigateTo} />
        </Suspense>
      </IsolateErrors>
    );
  };

  _renderSections() {
    const { explore, deletedCollabIds, userData, navigateTo } = this.props;
    const shared = { loading: !explore.isLoaded || this.state.isRefreshing, idUser: userData.id_user ?? '', navigateTo };
    const projects = explore.collaborationList.filter(({ id_ads }) => !deletedCollabIds.includes(id_ads));
    const { artist, session, eventAudition, collaboration, news } = exploreCards;
    return (
      <IsolateErrors>
        <AnnouncementCarousel list={explore.announcementList} {...shared} />
        <CategoryTiles list={explore.categoryList} {...shared} />
        <ExploreSection category="band" adList={explore.artistList} cardOf={artist} {...shared} />
        <GamificationBanner data={explore.gamificationData} {...shared} />
        <ExploreSection category="velumeet" adList={explore.velumeetList} cardOf={session} {...shared} />
        <LearnSection podcasts={explore.velucastList} videos={explore.videoList} {...shared} />
        <ExploreSection category="event_audition" adList={explore.eventAuditionList} cardOf={eventAudition} {...shared} />
        <ExploreSection category="collaboration" adList={projects} cardOf={collaboration} {...shared} />
        <ExploreSection category="news" adList={explore.newsUpdateList} cardOf={news} {...shared} />
      </IsolateErrors>
    );
  }

  render() {
    const { failure } = this.state;
    const hasFailed = failure && !this.props.explore.isLoaded;
    return (
      <Container
        scrollable
        hasBottomNavbar
        scrollBackgroundColor={hasFailed ? PALE_WHITE : WHITE}
        renderHeader={this._renderHeader}
        onScroll={this._onScroll}
        onPullDownToRefresh={this._onPullDownToRefresh}
        onBackOnline={this._refreshData}
        outsideContent={this._renderPopup}
      >
        <BackGuard isSwipeEnabled onBack={this._onBack} />
        {hasFailed ? (
          <LoadFailed message={failure.message} onRetry={this._refreshData} />
        ) : (
          <ImageLoadDistance value={this.state.imageLoadDistance}>{this._renderSections()}</ImageLoadDistance>
        )}
        {/* Phones are often offline for a moment after they wake up. Without this, members would still see old content. */}
        {failure && !hasFailed && <RetryListener onRetry={this._refreshData} />}
      </Container>
    );
  }
}

const mapState = ({ message, banner, screen, helper }: RootState): StoreProps => ({
  newMessageCount: message.newMessageCount,
  bannerPopup: banner.banner,
  explore: screen.lv0.explore,
  deletedCollabIds: helper.deletedCollabIds,
});

export default connect(mapState)(memberScreen<Props>(ExploreScreen));
