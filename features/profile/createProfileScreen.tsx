import { Component } from 'react';

import { onDeleted, onSaved } from '@/core/services/changes/ownChanges';
import { followMember } from '@/core/services/changes/viewerChanges';
import { onReopened } from '@/core/services/navigationService';
import { scheduleReviewPrompt, clearAddProfile } from '@/core/services/reviewHelper';
import { setClearBlueMessage } from '@/core/store/messagebar';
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
import { createProfileData } from './profileData';
import type { LoadedProfile } from './profileData';
import type { ProfileKind } from './profileKind';
import { ProfileMenu } from './ProfileMenu';
import { isPageStale } from './profilePage';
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
  loaded: LoadedProfile;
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

  _data = createProfileData({
    ids: this._ids,
    hasContent: this.props.kind.hasContent,
    onChange: (loaded) => this.setState({ loaded }),
  });

  state: State = {
    index: 0,
    loaded: this._data.loaded,
    isActivityReady: false,
  };

  _messageTimer?: ReturnType<typeof setTimeout>;
  /** True if the viewer has added or changed a work since their own profile was loaded. */
  _isOutdated = false;

  componentDidMount() {
    const { navigation } = this.props;
    this.props.addCleanups(
      navigation.addListener('focus', this._onFocus),
      navigation.addListener('blur', this._onBlur),
      onDeleted('post', this._data.posts.remove),
      onDeleted('work', this._data.removeWork),
      onSaved('work', () => {
        this._isOutdated = this._isMine;
      }),
      onReopened(navigation, this._getProfile),
      onSaved('post', () => {
        if (this._isMine) void this._data.posts.reloadAllPages();
      }),
    );
    afterInteractions(() => void this._getProfile());
  }

  /** Loads the viewer's own profile again if their account type has changed, for example after buying a membership. */
  componentDidUpdate({ userData: previous }: Props, { loaded: before }: State) {
    const { index, loaded } = this.state;
    const isLoaded = Boolean(loaded.page.record);
    if (this._isMine && isLoaded && previous.account_type !== this.props.userData.account_type) void this._getProfile();
    const isPremium = ({ page }: LoadedProfile) => isPremiumUser(page.record?.profile.account_type);
    // When the viewer opens the tab with the concerts of a free member, the concerts aren't requested. So request them if the
    // member becomes premium while this tab is open.
    if (index === CONCERTS && isPremium(loaded) && !isPremium(before)) void this._data.schedules.load();
  }

  componentWillUnmount() {
    clearTimeout(this._messageTimer);
  }

  _onFocus = () => {
    if (this.state.loaded.page.record) void (this._isOutdated ? this._getProfile() : this._data.refreshDetail());
    this._messageTimer = setTimeout(() => appStore.dispatch(setClearBlueMessage(null)), MESSAGE_DURATION_MS);
  };

  _onBlur = () => clearTimeout(this._messageTimer);

  _getProfile = (): Promise<boolean> => {
    this._isOutdated = false;
    if (this.state.index === CONCERTS) void this._data.schedules.load();
    return this._data.page.load();
  };

  /**
   * Loads the profile again after pull-to-refresh or a change to the portfolio. May then ask the member to review the app.
   */
  _refreshProfile = async (): Promise<boolean> => {
    const isLoaded = await this._getProfile();
    if (isLoaded && appStore.getState().review.addProfile) {
      await clearAddProfile();
      // Don't use the state here: it may not contain the new lists yet.
      const { works } = this._data.loaded.page.record ?? {};
      if (works && Object.values(works).every((list) => list?.length)) scheduleReviewPrompt(this.props);
    }
    return isLoaded;
  };

  /** Called by pull-to-refresh. If loading fails, no alert is necessary, because the page itself shows the error. */
  _onPull = async (): Promise<void> => {
    await Promise.all([this._refreshProfile(), this._data.posts.loadMore()]);
  };

  _setIndex = (index: number) => {
    if (index !== this.state.index) sharedSound.stopWhenHidden();
    this.setState({ index });
    if (index === POSTS) void this._getFeeds();
    if (index === CONCERTS && isPremiumUser(this.state.loaded.page.record?.profile.account_type)) {
      void this._data.schedules.load();
    }
  };

  _getFeeds = async () => {
    const { posts } = this._data;
    await (posts.page.rows ? posts.loadMore(true) : posts.reload());
    this.setState({ isActivityReady: true });
  };

  _onFollow = async (isFollowed: boolean) => {
    const { idOwner } = this._ids;
    if (this.state.following !== undefined) return;
    this.setState({ following: isFollowed });
    await followMember(idOwner, isFollowed);
    await this._data.refreshDetail();
    this.setState({ following: undefined });
  };

  _toFirstTab = () => this.props.navigateTo('ExploreStack');

  _renderPage = (page: ProfilePage) => {
    const { kind, navigateTo, userData } = this.props;
    const { index, isActivityReady, loaded, following } = this.state;
    return (
      <ProfileActivityFeed
        isStale={kind.hasContent ? isPageStale(loaded.page) : !!loaded.page.failure}
        feeds={loaded.posts}
        isActive={kind.hasContent && index === POSTS}
        isTabReady={isActivityReady}
        header={
          <ProfileTop
            kind={kind}
            userData={userData}
            navigateTo={navigateTo}
            shouldShowTrialModal={this.props.shouldShowTrialModal}
            page={page}
            data={this._data}
            loaded={loaded}
            isMine={this._isMine}
            index={index}
            onIndexChange={this._setIndex}
            following={following}
            onFollow={this._onFollow}
            getProfile={this._getProfile}
            refreshProfile={this._refreshProfile}
          />
        }
        userData={userData}
        navigateTo={navigateTo}
        onRefresh={this._onPull}
        onEndReached={this._data.posts.loadMore}
      />
    );
  };

  _renderRight() {
    const { navigateTo, userData } = this.props;
    const { profile } = this.state.loaded.page.record ?? {};
    if (this._isMine) {
      const { settingsImage: image } = this.props.kind;
      return <HeaderIcon name="cog" image={image} accessibilityLabel="Pengaturan" onPress={() => navigateTo('SettingScreen')} />;
    }
    if (!profile) return undefined;
    return <ProfileMenu profile={profile} userData={userData} navigateTo={navigateTo} onFollow={this._onFollow} />;
  }

  render() {
    const { kind, navigateBack } = this.props;
    const { page } = this.state.loaded;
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
