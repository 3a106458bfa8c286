import { Component } from 'react';
import type { ComponentType } from 'react';

import { ask } from '@/core/api/ask';
import { postUploadCoverImage } from '@/core/api/endpoints/members';
import { getSchedule } from '@/core/api/endpoints/portfolio';
import { getUserFeed } from '@/core/api/endpoints/timeline';
import { isAccepted } from '@/core/api/envelope';
import type { PerformanceSchedule } from '@/core/api/records/performanceSchedule';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import { openConversation } from '@/core/services/chat/openConversation';
import { onPublished } from '@/core/services/publication';
import { clearAddProfile, showReviewIfNotYet } from '@/core/services/reviewHelper';
import { setClearBlueMessage } from '@/core/store/messagebar';
import { paymentDispatcher } from '@/core/store/payment';
import { postsDispatcher } from '@/core/store/posts';
import { sharedSound } from '@/core/store/sharedSound';
import { appStore } from '@/core/store/store';
import { followMember, onPostDeleted } from '@/core/store/viewerChanges';
import { afterInteractions } from '@/core/util/afterInteractions';
import { alertMessage } from '@/core/util/alertMessage';
import { isPremiumUser } from '@/core/util/checks';
import { loading } from '@/core/util/loading';
import type { LoadedRecord } from '@/core/util/loading';
import { paging } from '@/core/util/paging';
import type { PagedRows } from '@/core/util/paging';
import { readId } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { upperFirst } from '@/core/util/upperFirst';
import { BackGuard } from '@/ui/kit/BackGuard';
import { Container } from '@/ui/kit/Container';
import type { Tab } from '@/ui/kit/CustomTabBar';
import { HeaderIcon } from '@/ui/kit/HeaderIcon';
import { LoadedView } from '@/ui/kit/LoadedView';
import { leftAsGuest, memberScreen } from '@/ui/kit/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/memberScreen';
import { MessageBar } from '@/ui/kit/MessageBar';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screenProps';
import { Tabs } from '@/ui/kit/Tabs';
import { sendFollow } from '@/ui/widgets/people/sendFollow';

import { MemberActions, OwnActions } from './ProfileActions';
import { ProfileActivityFeed } from './ProfileActivityFeed';
import type { ProfileHeaderProps } from './ProfileHeader';
import { ProfileHistory } from './ProfileHistory';
import { ProfileMenu } from './ProfileMenu';
import { ProfileOverview } from './ProfileOverview';
import { askProfile, askProfilePage, askWorks } from './profilePage';
import type { Look, ProfilePage } from './profilePage';
import { ProfileScheduleSection } from './ProfileScheduleSection';

/** In which the kinds of profile differ. */
export interface ProfileKind {
  /** Over the member's own. */
  ownTitle: string;
  Header: ComponentType<ProfileHeaderProps>;
  tabs: readonly Tab[];
  /** Where the owner changes it. */
  form: 'ProfileForm' | 'StartUpProfileForm';
  /** The tabs show works, posts, concerts and songs; otherwise they are empty, and nothing is asked for only for them. */
  hasContent: boolean;
}

interface Params {
  idUser: Id;
  shouldShowTrialModal: boolean;
  kind: ProfileKind;
}

type Props = MemberScreenProps & Params & { navigation: ScreenNavigation };

interface State {
  index: number;
  page: LoadedRecord<ProfilePage>;
  posts: PagedRows<TimelinePost>;
  /** A page of posts was waited for since their tab was first chosen. */
  isActivityReady: boolean;
  schedules: LoadedRecord<readonly PerformanceSchedule[]>;
  /** What the viewer has just asked for, while it is on its way. */
  following?: boolean;
  isLoadingSong: boolean;
  uploadingCover: boolean;
  shouldShowTrial: boolean;
  shouldShowTrialModal: boolean;
  loadingChat: boolean;
}

const [POSTS, CONCERTS] = [1, 2];
const NO_CONCERTS: readonly PerformanceSchedule[] = [];
const MESSAGE_STAYS = 4000;
const REVIEW_PAUSE = 1000;

/** One member's profile, the viewer's own or another's. */
class ProfileView extends Component<Props, State> {
  _look: Look = {
    idOwner: this.props.idUser || (this.props.userData.id_user ?? ''),
    idViewer: this.props.userData.id_user ?? '',
  };
  _isMine = this._look.idOwner === this._look.idViewer;

  _posts = paging<TimelinePost>({
    limit: 10,
    nextLimit: 20,
    keyOf: ({ id_timeline: id }) => id,
    onChange: (posts) => this.setState({ posts }),
    load: async (part) => {
      const { idOwner, idViewer } = this._look;
      const askedAt = Date.now();
      const answer = await ask(getUserFeed, { timeline_from: idOwner, id_user: idViewer, ...part });
      if (!isAccepted(answer)) return undefined;
      appStore.dispatch(postsDispatcher.refreshPosts(answer.result, askedAt));
      return answer.result;
    },
  });

  _page = loading<ProfilePage>({
    onChange: (page) => this.setState({ page }),
    load: async () => {
      const { hasContent } = this.props.kind;
      this._profileTurn += 1;
      const [answer] = await Promise.all([
        askProfilePage(this._look, { before: this.state.page.record, hasAccountType: hasContent }),
        hasContent && this._posts.refresh(),
      ]);
      return answer;
    },
  });

  _schedules = loading<readonly PerformanceSchedule[]>({
    onChange: (schedules) => this.setState({ schedules }),
    load: () => ask(getSchedule, { id_user: this._look.idOwner }),
  });

  state: State = {
    index: 0,
    page: this._page.loaded,
    posts: this._posts.page,
    isActivityReady: false,
    schedules: this._schedules.loaded,
    isLoadingSong: false,
    uploadingCover: false,
    shouldShowTrial: true,
    shouldShowTrialModal: this.props.shouldShowTrialModal,
    loadingChat: false,
  };

  _subscriptions: (() => void)[] = [];
  _messageTimer?: ReturnType<typeof setTimeout>;
  /** Counts the requests for the profile: only the latest one's answer is taken. */
  _profileTurn = 0;

  componentDidMount() {
    if (leftAsGuest(this.props)) return;
    const { navigation } = this.props;
    this._subscriptions = [
      navigation.addListener('focus', this._onFocus),
      navigation.addListener('blur', this._onBlur),
      onPostDeleted(this._posts.remove),
      onPublished(() => {
        if (this._isMine && this.props.kind.hasContent) void this._posts.refresh();
      }),
    ];
    afterInteractions(() => void this._getProfile());
  }

  componentWillUnmount() {
    clearTimeout(this._messageTimer);
    this._subscriptions.forEach((stop) => stop());
  }

  _onFocus = () => {
    if (this.state.page.record) void this._refreshDetail();
    this._messageTimer = setTimeout(() => appStore.dispatch(setClearBlueMessage(null)), MESSAGE_STAYS);
  };

  _onBlur = () => {
    clearTimeout(this._messageTimer);
    if (sharedSound.status.isPlaying) sharedSound.pause().catch(() => undefined);
  };

  _getProfile = (): Promise<boolean> => {
    if (this.props.kind.hasContent && this.state.index === CONCERTS) void this._schedules.load();
    return this._page.load();
  };

  /** After the portfolio has changed, and when the page is pulled down. */
  _refreshProfile = async (): Promise<boolean> => {
    const isLoaded = await this._getProfile();
    if (isLoaded && appStore.getState().review.addProfile) {
      await clearAddProfile();
      const { works } = this.state.page.record ?? {};
      if (works && Object.values(works).every((list) => list?.length)) setTimeout(() => void showReviewIfNotYet(), REVIEW_PAUSE);
    }
    return isLoaded;
  };

  _onPull = async (): Promise<boolean> => {
    const [isLoaded] = await Promise.all([this._refreshProfile(), this._posts.loadMore()]);
    return isLoaded;
  };

  /** The profile alone, without its works. */
  _refreshDetail = async () => {
    this._profileTurn += 1;
    const turn = this._profileTurn;
    const answer = await askProfile(this._look);
    if (turn !== this._profileTurn || !isAccepted(answer)) return;
    this._page.update((page) => ({ ...page, profile: answer.result }));
  };

  _refreshSongOnFollow = async () => {
    if (!this.props.kind.hasContent) return this._refreshDetail();
    this.setState({ isLoadingSong: true });
    const [song] = await Promise.all([askWorks('song', this._look), this._refreshDetail()]);
    if (song) this._page.update((page) => ({ ...page, works: { ...page.works, song } }));
    this.setState({ isLoadingSong: false });
  };

  _getArtwork = async () => (await askWorks('visual_art', this._look)) ?? this.state.page.record?.works.visual_art ?? [];

  _setIndex = (index: number) => {
    this.setState({ index });
    if (!this.props.kind.hasContent) return;
    if (index === POSTS) void this._getFeeds();
    if (index === CONCERTS && isPremiumUser(this.state.page.record?.profile.account_type)) void this._schedules.load();
  };

  _getFeeds = async () => {
    await (this.state.posts.rows ? this._posts.loadMore(true) : this._posts.reload());
    this.setState({ isActivityReady: true });
  };

  _onUpdatePost = (post: TimelinePost) => this._posts.update(post.id_timeline, () => post);

  _onFollow = async (isFollowed: boolean) => {
    const { idOwner } = this._look;
    if (this.state.following !== undefined) return;
    this.setState({ following: isFollowed });
    await followMember(idOwner, isFollowed, (wanted) => sendFollow(wanted, idOwner, false));
    await this._refreshSongOnFollow();
    this.setState({ following: undefined });
  };

  _sendMessage = () => {
    const { userData, navigateTo } = this.props;
    const setLoading = (loadingChat: boolean) => this.setState({ loadingChat });
    void openConversation({ userData, navigateTo, setLoading }, this._look.idOwner);
  };

  _onSubscribe = () => {
    appStore.dispatch(paymentDispatcher.paymentSourceSet('profile'));
    this.props.navigateTo('MembershipScreen');
  };

  _onEditProfile = () => this.props.navigateTo(this.props.kind.form, { refreshProfile: this._getProfile });

  _onUploadCover = async (cover_image: string) => {
    this.setState({ uploadingCover: true });
    const answer = await ask(postUploadCoverImage, { id_user: this._look.idViewer, cover_image });
    if (isAccepted(answer)) await this._refreshDetail();
    this.setState({ uploadingCover: false });
    if (!isAccepted(answer)) alertMessage(null, answer.message);
  };

  _showTrialModal = () => this.setState({ shouldShowTrialModal: true });

  _hideTrialModal = () => this.setState({ shouldShowTrialModal: false });

  _closeTrial = () => this.setState({ shouldShowTrial: false });

  _onTrial = () => {
    this._closeTrial();
    void this._getProfile();
  };

  /** The tab's first screen has nothing behind it. */
  _isFirstOfTab(): boolean {
    const { navigation } = this.props;
    return navigation.getState().index === 0 && navigation.getParent()?.getState()?.type === 'tab';
  }

  _toFirstTab = () => this.props.navigateTo('ExploreStack');

  _renderTab(index: number, page: ProfilePage) {
    const { kind, navigateTo, userData } = this.props;
    const { isLoadingSong, schedules } = this.state;
    const shared = { isMine: this._isMine, navigateTo };
    if (!kind.hasContent || index === POSTS) return null;
    if (index === 0) {
      return (
        <ProfileOverview
          {...shared}
          page={page}
          userData={userData}
          isLoadingSong={isLoadingSong}
          refreshProfile={this._refreshProfile}
          refreshFollow={this._refreshSongOnFollow}
          getArtwork={this._getArtwork}
        />
      );
    }
    if (index > CONCERTS) return <ProfileHistory {...shared} profile={page.profile} />;
    // Nobody asks for the concerts of a free member, who can't announce any.
    const isAsked = isPremiumUser(page.profile.account_type) || schedules.record;
    return (
      <LoadedView small {...(isAsked ? schedules : { record: NO_CONCERTS })} onRetry={this._schedules.load}>
        {(items) => (
          <ProfileScheduleSection
            {...shared}
            items={items}
            profile={page.profile}
            refreshProfile={this._schedules.load}
            onSubscribe={this._onSubscribe}
            showTrialModal={this._showTrialModal}
          />
        )}
      </LoadedView>
    );
  }

  _renderActions({ profile, accountType }: ProfilePage) {
    const { kind, navigateTo } = this.props;
    if (this._isMine) {
      const isOffered = kind.hasContent && accountType === 'free';
      return <OwnActions onSubscribe={isOffered ? this._onSubscribe : undefined} onEdit={this._onEditProfile} />;
    }
    return (
      <MemberActions
        profile={profile}
        navigateTo={navigateTo}
        following={this.state.following}
        onFollow={this._onFollow}
        onMessage={this._sendMessage}
        loadingChat={this.state.loadingChat}
      />
    );
  }

  _renderPage = (page: ProfilePage) => {
    const { kind, navigateTo, userData } = this.props;
    const { index, isActivityReady, posts, shouldShowTrial, shouldShowTrialModal, uploadingCover } = this.state;
    const header = (
      <>
        <kind.Header
          profile={page.profile}
          isMine={this._isMine}
          navigateTo={navigateTo}
          getProfile={this._getProfile}
          editProfile={this._onEditProfile}
          uploadingCover={uploadingCover}
          uploadCover={this._onUploadCover}
          shouldShowTrial={shouldShowTrial}
          shouldShowTrialModal={shouldShowTrialModal}
          showTrialModal={this._showTrialModal}
          hideTrialModal={this._hideTrialModal}
          onTrial={this._onTrial}
          onTrialClosed={this._closeTrial}
        />
        {this._renderActions(page)}
        <Tabs
          fitsPage
          noSwipe
          look="profile"
          tabs={kind.tabs}
          index={index}
          onIndexChange={this._setIndex}
          renderPage={(tab) => this._renderTab(tab, page)}
        />
      </>
    );
    return (
      <ProfileActivityFeed
        feeds={posts}
        isActive={kind.hasContent && index === POSTS}
        isTabReady={isActivityReady}
        header={header}
        userData={userData}
        navigateTo={navigateTo}
        onRefresh={this._onPull}
        onEnd={this._posts.loadMore}
        onUpdatePost={this._onUpdatePost}
      />
    );
  };

  _renderRight() {
    const { navigateTo, userData } = this.props;
    const { profile } = this.state.page.record ?? {};
    if (this._isMine) {
      return <HeaderIcon name="cog" accessibilityLabel="Pengaturan" onPress={() => navigateTo('SettingScreen')} />;
    }
    if (!profile) return undefined;
    return (
      <ProfileMenu
        profile={profile}
        userData={userData}
        navigateTo={navigateTo}
        onSubscribe={this._onSubscribe}
        onFollow={this._onFollow}
      />
    );
  }

  render() {
    const { kind, navigateBack } = this.props;
    const { page } = this.state;
    const isFirst = this._isFirstOfTab();
    const title = this._isMine ? kind.ownTitle : upperFirst(page.record?.profile.full_name ?? '');
    return (
      <Container title={title} right={this._renderRight()} onBack={isFirst ? this._toFirstTab : navigateBack}>
        {isFirst && <BackGuard onBack={this._toFirstTab} />}
        <MessageBar />
        <LoadedView {...page} onRetry={this._getProfile}>
          {this._renderPage}
        </LoadedView>
      </Container>
    );
  }
}

/** The screen of one kind of profile. */
export const createProfileScreen = (kind: ProfileKind) =>
  memberScreen<Props, Params>(ProfileView, (getParam: GetParam<'ProfileScreen'>) => ({
    kind,
    // 0 is how some links say "your own".
    idUser: readId(getParam('idUser', '')).replace(/^0$/, ''),
    shouldShowTrialModal: getParam('shouldShowTrialModal', false),
  }));
