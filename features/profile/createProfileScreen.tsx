import { Component } from 'react';

import { getSchedule } from '@/core/api/endpoints/profile';
import { getUserFeed } from '@/core/api/endpoints/timeline';
import { isAccepted } from '@/core/api/envelope';
import type { PerformanceSchedule } from '@/core/api/records/performanceSchedule';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import { sendRequest } from '@/core/api/sendRequest';
import { onOwnChange } from '@/core/services/changes/ownChanges';
import { followMember } from '@/core/services/changes/viewerChanges';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { scheduleReviewPrompt, clearAddProfile } from '@/core/services/reviewHelper';
import { setClearBlueMessage } from '@/core/store/messagebar';
import { postsDispatcher } from '@/core/store/posts';
import { sharedSound } from '@/core/store/sharedSound';
import { appStore } from '@/core/store/store';
import { afterInteractions } from '@/core/util/afterInteractions';
import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { upperFirst } from '@/core/util/upperFirst';
import { isPremiumUser } from '@/core/util/validators';
import { HeaderIcon } from '@/ui/kit/headers/HeaderIcon';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { MessageBar } from '@/ui/kit/screen/MessageBar';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';

import { ProfileActivityFeed } from './ProfileActivityFeed';
import type { ProfileKind } from './profileKind';
import { ProfileMenu } from './ProfileMenu';
import { fetchProfile, fetchProfilePage } from './profilePage';
import type { ProfileIds, ProfilePage } from './profilePage';
import { CONCERTS, POSTS } from './ProfileTab';
import { ProfileTop } from './ProfileTop';

interface Params {
  idUser: Id;
  shouldShowTrialModal: boolean;
  kind: ProfileKind;
}

type Props = MemberOnlyScreenProps & Params & { navigation: ScreenNavigation };

interface State {
  index: number;
  page: LoadedRecord<ProfilePage>;
  posts: PagedRows<TimelinePost>;
  schedules: LoadedRecord<readonly PerformanceSchedule[]>;
  /** False until the member has opened the tab with the posts and the first request of this tab has ended. */
  isActivityReady: boolean;
  /**
   * The follow status that is currently being sent: true after a tap on "Follow", false after a tap on "Following".
   * `undefined` while no request is running.
   */
  following?: boolean;
}

const MESSAGE_DURATION_MS = 4000;

/** Shows the viewer's own profile or another member's profile. */
class ProfileView extends Component<Props, State> {
  _ids: ProfileIds = {
    idOwner: this.props.idUser || this.props.userData.id_user,
    idViewer: this.props.userData.id_user,
  };
  _isMine = this._ids.idOwner === this._ids.idViewer;
  /**
   * True if this profile is the first screen of a tab, so there is no previous screen to go back to. This must be calculated
   * when the profile opens, because `index` grows later, when the member opens other screens from this profile.
   */
  _isFirst = this.props.navigation.getState().index === 0 && this.props.navigation.getParent()?.getState()?.type === 'tab';

  _page = createRecordLoader<ProfilePage>({
    onChange: (page) => this.setState({ page }),
    load: () => fetchProfilePage(this._ids, this.props.kind.hasContent),
  });

  _posts = createListLoader<TimelinePost>({
    limit: 10,
    nextLimit: 20,
    endsOnEmptyPage: true,
    keyExtractor: ({ id_timeline: id }) => id,
    onChange: (posts) => this.setState({ posts }),
    load: async (paging) => {
      const { idOwner, idViewer } = this._ids;
      const { posts: before } = appStore.getState();
      const response = await sendRequest(getUserFeed, { timeline_from: idOwner, id_user: idViewer, ...paging });
      if (!isAccepted(response)) return undefined;
      appStore.dispatch(postsDispatcher.setPosts(response.result, before));
      return response.result;
    },
  });

  _schedules = createRecordLoader<readonly PerformanceSchedule[]>({
    onChange: (schedules) => this.setState({ schedules }),
    load: () => sendRequest(getSchedule, { id_user: this._ids.idOwner }),
  });

  state: State = { index: 0, page: {}, posts: this._posts.page, schedules: {}, isActivityReady: false };

  _messageTimer?: ReturnType<typeof setTimeout>;

  componentDidMount() {
    const { navigation } = this.props;
    this.props.addCleanups(
      navigation.addListener('focus', this._onFocus),
      navigation.addListener('blur', this._onBlur),
      onOwnChange(({ kind }) => {
        if (!this._isMine) return;
        if (kind === 'post') void this._posts.reloadAllPages();
        if (kind === 'work') void this._refreshProfile();
        if (kind === 'profile') void this._getProfile();
        if (kind === 'concert') void this._schedules.load();
      }),
    );
    afterInteractions(() => void this._getProfile());
  }

  /** Loads the viewer's own profile again if their account type has changed, for example after buying a membership. */
  componentDidUpdate({ userData: previous }: Props) {
    if (this._isMine && previous.account_type !== this.props.userData.account_type) void this._getProfile();
  }

  componentWillUnmount() {
    clearTimeout(this._messageTimer);
  }

  _onFocus = () => {
    if (this.state.page.record) void this._refreshDetail();
    this._messageTimer = setTimeout(() => appStore.dispatch(setClearBlueMessage(null)), MESSAGE_DURATION_MS);
  };

  _onBlur = () => clearTimeout(this._messageTimer);

  _getProfile = (): Promise<boolean> => {
    if (this.props.kind.hasContent) {
      void this._posts.reloadAllPages();
      if (this.state.index === CONCERTS) void this._schedules.load();
    }
    return this._page.load();
  };

  /** Loads only the member's details again, without the works. */
  _refreshDetail = async (): Promise<void> => {
    const response = await fetchProfile(this._ids);
    if (isAccepted(response)) this._page.update((page) => ({ ...page, profile: response.result }));
  };

  /**
   * Loads the profile again after pull-to-refresh or a change to the portfolio. May then ask the member to review the app.
   */
  _refreshProfile = async (): Promise<void> => {
    if (!(await this._getProfile()) || !appStore.getState().review.addProfile) return;
    await clearAddProfile();
    const works = this._page.loaded.record?.works;
    if (works && Object.values(works).every((list) => list.length)) scheduleReviewPrompt(this.props);
  };

  /** Called by pull-to-refresh. If loading fails, no alert is necessary, because the page itself shows the error. */
  _onPull = async (): Promise<void> => {
    await Promise.all([this._refreshProfile(), this._posts.loadMore()]);
  };

  _setIndex = (index: number) => {
    if (index !== this.state.index) sharedSound.stopWhenHidden();
    this.setState({ index });
    if (!this.props.kind.hasContent) return;
    if (index === POSTS) void this._getFeeds();
    if (index === CONCERTS && isPremiumUser(this.state.page.record?.profile.account_type)) void this._schedules.load();
  };

  _getFeeds = async () => {
    await this._posts.loadMore();
    this.setState({ isActivityReady: true });
  };

  _onFollow = async (isFollowed: boolean) => {
    const { idOwner } = this._ids;
    if (this.state.following !== undefined) return;
    this.setState({ following: isFollowed });
    await followMember(idOwner, isFollowed);
    await this._refreshDetail();
    this.setState({ following: undefined });
  };

  _toFirstTab = () => this.props.navigateTo('ExploreStack');

  _renderPage = (page: ProfilePage) => {
    const { kind, navigateTo, userData } = this.props;
    const { index, isActivityReady, posts, schedules, following } = this.state;
    return (
      <ProfileActivityFeed
        hasFailed={this.state.page.failure !== undefined}
        feeds={posts}
        isActive={kind.hasContent && index === POSTS}
        isTabReady={isActivityReady}
        header={
          <ProfileTop
            kind={kind}
            userData={userData}
            navigateTo={navigateTo}
            shouldShowTrialModal={this.props.shouldShowTrialModal}
            page={page}
            schedules={schedules}
            isMine={this._isMine}
            index={index}
            onIndexChange={this._setIndex}
            following={following}
            onFollow={this._onFollow}
            getProfile={this._getProfile}
            refreshDetail={this._refreshDetail}
            refreshSchedules={this._schedules.load}
          />
        }
        userData={userData}
        navigateTo={navigateTo}
        onRefresh={this._onPull}
        onEndReached={this._posts.loadMore}
      />
    );
  };

  _renderRight() {
    const { navigateTo, userData } = this.props;
    const { profile } = this.state.page.record ?? {};
    if (this._isMine) {
      const { settingsImage: image } = this.props.kind;
      return <HeaderIcon name="cog" image={image} accessibilityLabel="Pengaturan" onPress={() => navigateTo('SettingScreen')} />;
    }
    if (!profile) return undefined;
    return <ProfileMenu profile={profile} userData={userData} navigateTo={navigateTo} onFollow={this._onFollow} />;
  }

  render() {
    const { kind, navigateBack } = this.props;
    const { page } = this.state;
    const title = this._isMine ? kind.ownTitle : upperFirst(page.record?.profile.full_name ?? '');
    return (
      <Container title={title} right={this._renderRight()} onBack={this._isFirst ? this._toFirstTab : navigateBack}>
        {this._isFirst && <BackGuard onBack={this._toFirstTab} />}
        <MessageBar />
        <LoadedView {...page} onRetry={this._getProfile}>
          {this._renderPage}
        </LoadedView>
      </Container>
    );
  }
}

export const createProfileScreen = (kind: ProfileKind) =>
  memberOnlyScreen<Props, Params>(ProfileView, (getParam: GetParam<'ProfileScreen'>) => ({
    kind,
    // Some links contain the id 0 for the viewer's own profile.
    idUser: readId(getParam('idUser', '')).replace(/^0$/, ''),
    shouldShowTrialModal: getParam('shouldShowTrialModal', false),
  }));
