import { Component, lazy, Suspense } from 'react';
import type { NativeScrollEvent } from 'react-native';
import { connect } from 'react-redux';

import { getAllAds, getAnnouncements } from '@/core/api/endpoints/exploreTab';
import { getSettingDetail } from '@/core/api/endpoints/settings';
import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { ExploreScreenData } from '@/core/api/records/exploreContent';
import type { PopupBanner } from '@/core/api/records/popupBanner';
import { readPremiumPackages } from '@/core/api/records/settingValues';
import type { PremiumPackage } from '@/core/api/records/settingValues';
import { sendRequest } from '@/core/api/sendRequest';
import { onPushReceived } from '@/core/platform/push';
import { toast } from '@/core/platform/toast';
import { NavigationService } from '@/core/services/navigationService';
import { setNotificationFlag } from '@/core/services/notificationFlag';
import { FEED_LIFETIME_MS, onAppReturn } from '@/core/services/onAppReturn';
import { setExploreCache } from '@/core/storage/localStorage';
import { exploreDispatcher } from '@/core/store/explore';
import type { RootState } from '@/core/store/rootReducer';
import { NETWORK_ONLINE } from '@/core/store/setting';
import { appStore } from '@/core/store/store';
import { PALE_WHITE, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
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
  isOnline: boolean;
}

type Props = MemberScreenProps & StoreProps;

interface State {
  isRefreshing: boolean;
  /** The error of the last load. It is only shown if there is no content yet. */
  failure?: { message?: string };
  /** True until the request for the announcements has ended, but only during the first load. */
  areAnnouncementsLoading: boolean;
  /** True if the last request for the announcements got no response. */
  haveAnnouncementsFailed: boolean;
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
  state: State = {
    isRefreshing: false,
    areAnnouncementsLoading: false,
    haveAnnouncementsFailed: false,
    packages: [],
    imageLoadDistance: getImageLoadDistance(0),
  };

  /** The time at which the member has last been asked to press the back button again. */
  _askedToExitAt = 0;
  /** The number of the latest load. Only this load ends the spinner and sets the error message. */
  _lastLoad = 0;
  /**
   * For each request, the number of the newest load whose response is shown. Responses to older loads are ignored.
   * `createRecordLoader` isn't used, because it only accepts the response to the latest load. If members with a slow connection
   * left this screen and returned, they would then wait longer.
   */
  _shownLoads = { announcements: 0, content: 0 };

  componentDidMount() {
    const { onRefocus, addCleanups } = this.props;
    this._refreshData();
    onRefocus(this._refreshData);
    addCleanups(onPushReceived(this._handleReceiveNotification), onAppReturn(this._refreshIfVisible, FEED_LIFETIME_MS));
  }

  /** Does nothing while another screen is in front, because the content is loaded again when the member comes back. */
  _refreshIfVisible = () => {
    if (this.props.isInFront()) this._refreshData();
  };

  _refreshData = () => {
    const load = ++this._lastLoad;
    this.setState({ failure: undefined });
    if (!this.props.explore.isLoaded) this.setState({ areAnnouncementsLoading: true });
    void this._getAdList(load);
    void this._getContent(load);
  };

  _onPullDownToRefresh = () => {
    this.setState({ isRefreshing: true });
    this._refreshData();
  };

  async _getAdList(load: number) {
    const response = await sendRequest(getAnnouncements, FIRST_PAGE);
    if (load === this._lastLoad)
      this.setState({ areAnnouncementsLoading: false, haveAnnouncementsFailed: outcomeOf(response) === 'none' });
    if (!isAccepted(response) || load < this._shownLoads.announcements) return;
    this._shownLoads.announcements = load;
    this._saveContent({ announcementList: response.result });
  }

  async _getContent(load: number) {
    const response = await sendRequest(getAllAds, FIRST_PAGE);
    const content = isAccepted(response) ? response.result : undefined;
    if (content && load > this._shownLoads.content) {
      this._shownLoads.content = load;
      this._saveContent({ ...content, isLoaded: true });
    }
    if (load === this._lastLoad) {
      // An accepted response without content has the message "OK". Don't show that as an error message.
      this.setState({
        isRefreshing: false,
        failure: content ? undefined : { message: isAccepted(response) ? undefined : response.message },
      });
    }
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

  _handleReceiveNotification = () => {
    // The open list of notifications shows the new one immediately, so it doesn't have to be marked as unseen.
    if (NavigationService.navigationRef.getCurrentRoute()?.name === 'NotificationScreen') return;
    setNotificationFlag(true);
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
    const { areAnnouncementsLoading, haveAnnouncementsFailed } = this.state;
    const { announcementList, collaborationList } = explore;
    const projects = deletedCollabIds.length
      ? collaborationList.filter(({ id_ads }) => !deletedCollabIds.includes(id_ads))
      : collaborationList;
    const { artist, session, eventAudition, collaboration, news } = exploreCards;
    return (
      <IsolateErrors>
        <AnnouncementCarousel
          {...shared}
          list={announcementList}
          hasFailed={haveAnnouncementsFailed}
          // The announcements may arrive after the other content. Keep their placeholders until then. Otherwise, everything below
          // them would move down.
          loading={shared.loading || (areAnnouncementsLoading && announcementList.length === 0)}
        />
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
    const { explore, isOnline } = this.props;
    // If the phone is offline, don't show an error here, because `Container` already shows a message. It also calls
    // `onBackOnline` as soon as the phone is online again.
    const hasFailed = failure && isOnline && !explore.isLoaded;
    return (
      <Container
        scrollable
        hasBottomNavbar
        scrollBackgroundColor={hasFailed ? PALE_WHITE : WHITE}
        renderHeader={this._renderHeader}
        onScroll={this._onScroll}
        onPullDownToRefresh={this._onPullDownToRefresh}
        onBackOnline={this._refreshIfVisible}
        outsideContent={this._renderPopup}
      >
        <BackGuard isSwipeEnabled onBack={this._onBack} />
        {hasFailed ? (
          <LoadFailed full message={failure.message} onRetry={this._refreshData} />
        ) : (
          <ImageLoadDistance value={this.state.imageLoadDistance}>{this._renderSections()}</ImageLoadDistance>
        )}
      </Container>
    );
  }
}

const mapState = ({ message, banner, screen, helper, setting }: RootState): StoreProps => ({
  newMessageCount: message.newMessageCount,
  bannerPopup: banner.banner,
  explore: screen.lv0.explore,
  deletedCollabIds: helper.deletedCollabIds,
  isOnline: setting.network === NETWORK_ONLINE,
});

export default connect(mapState)(memberScreen<Props>(ExploreScreen));
