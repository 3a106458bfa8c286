import { Component } from 'react';

import { getFriendSuggestion, getProfileDetail, getProfileFollowers, getProfileFollowing } from '@/core/api/endpoints/profile';
import { isAccepted } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { FollowEntry } from '@/core/api/records/followEntry';
import type { UserRecord } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { sendFollow } from '@/core/services/changes/viewerChanges';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { createRecordLoader } from '@/core/services/loading/recordLoader';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { DEFAULT_PAGING, FOLLOW_PAGING } from '@/core/util/appConstants';
import type { Paging } from '@/core/util/appConstants';
import { readId, readNumber } from '@/core/util/read';
import type { Id } from '@/core/util/read';
import { CIRCLED_BACK } from '@/ui/kit/headers/circledBack';
import { HeaderNormal } from '@/ui/kit/headers/HeaderNormal';
import { FEEDBACK_ROW, featureMenu } from '@/ui/kit/menus/featureMenu';
import { MenuButton } from '@/ui/kit/menus/MenuButton';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { Tabs } from '@/ui/kit/tabs/Tabs';
import type { OnFollow } from '@/ui/widgets/people/FollowButton';

import { FollowTab } from './FollowTab';

type Type = 'followers' | 'following';

interface Params {
  idUser: Id;
  isMine: boolean;
  initialTab: number;
  onRefresh?: () => unknown;
}

type Props = MemberOnlyScreenProps & Params;

interface State extends Record<Type, PagedRows<FollowEntry>> {
  index: number;
  user: LoadedRecord<UserRecord>;
  friendSuggestion: LoadedRecord<readonly FollowEntry[]>;
  /** The search text of each list. A text is `undefined` before the first search in its list. */
  searchTexts: Partial<Record<Type, string>>;
}

const menu = featureMenu([FEEDBACK_ROW]);
const MAX_SUGGESTIONS = 5;
const FOLLOWERS = 0;
const FOLLOWING = 1;

/** Shows two lists: the followers of a member, and the members whom this member follows. */
class ProfileFollowScreen extends Component<Props, State> {
  _user = createRecordLoader<UserRecord>({
    onChange: (user) => this.setState({ user }),
    load: () => sendRequest(getProfileDetail, { id_user: this.props.idUser, ...(!this.state.user.record && DEFAULT_PAGING) }),
  });

  _friendSuggestion = createRecordLoader<readonly FollowEntry[]>({
    onChange: (friendSuggestion) => this.setState({ friendSuggestion }),
    load: () => sendRequest(getFriendSuggestion, { id_user: this.props.userData.id_user, limit: MAX_SUGGESTIONS }),
  });

  _lists = {
    followers: this._listOf('followers', (paging) =>
      sendRequest(getProfileFollowers, { id_user: this.props.idUser, id_viewer: this.props.userData.id_user, ...paging }),
    ),
    following: this._listOf('following', (paging) =>
      sendRequest(getProfileFollowing, { followed_by: this.props.idUser, id_viewer: this.props.userData.id_user, ...paging }),
    ),
  };

  state: State = {
    index: this.props.initialTab === FOLLOWING ? FOLLOWING : FOLLOWERS,
    user: this._user.loaded,
    friendSuggestion: this._friendSuggestion.loaded,
    followers: this._lists.followers.page,
    following: this._lists.following.page,
    searchTexts: {},
  };

  componentDidMount() {
    void this._loadAll();
    // The viewer may have opened a profile and pressed "Follow" there.
    this.props.onRefocus(this._loadAll);
  }

  _listOf(type: Type, send: (paging: Partial<Paging> & { name?: string }) => Promise<ApiResult<readonly FollowEntry[]>>) {
    return createListLoader<FollowEntry>({
      limit: FOLLOW_PAGING.limit,
      endsOnEmptyPage: true,
      keyExtractor: ({ id_user }) => id_user,
      onChange: (people) => this.setState((state) => ({ ...state, [type]: people })),
      load: async (paging) => {
        const name = this.state.searchTexts[type];
        // Leave out the paging parameters in the first request of a search. With them, the response would contain at most
        // `FOLLOW_PAGING.limit` members.
        const response = await send(name === undefined ? paging : { ...(paging.start > 0 && paging), name });
        return isAccepted(response) ? response.result : undefined;
      },
    });
  }

  _load = async (): Promise<boolean> => {
    const isLoaded = await this._user.load();
    if (isLoaded) await Promise.all([this._lists.followers.reloadAllPages(), this._lists.following.reloadAllPages()]);
    return isLoaded;
  };

  _loadAll = (): Promise<boolean> => {
    // Suggestions are only shown in the viewer's own lists.
    if (this.props.isMine) void this._friendSuggestion.load();
    return this._load();
  };

  _onSearch = (type: Type) => (name: string) => {
    const isSame = name === (this.state.searchTexts[type] ?? '');
    const list = this._lists[type];
    // When the member taps a row, the search field loses the focus and calls this function, often with the same text. In this
    // case, keep the rows visible during the reload. Otherwise, the tap would be lost.
    this.setState(
      ({ searchTexts }) => ({ searchTexts: { ...searchTexts, [type]: name } }),
      () => void (isSame ? list.reload() : list.reset()),
    );
  };

  /**
   * Updates the numbers above the lists. Doesn't load the list again in which the viewer has pressed the button. After an
   * unfollow, the row would disappear, the other rows would move up, and the next press would hit the wrong person.
   */
  _onFollowed: OnFollow = async (isFollowed, idUser) => {
    // The member may open the other list before the response arrives.
    const { index } = this.state;
    const outcome = await sendFollow(isFollowed, idUser);
    if (index === FOLLOWERS) void this._lists.following.reloadAllPages();
    void this._user.load();
    return outcome;
  };

  _backHandler = () => {
    this.props.onRefresh?.();
    this.props.navigateBack();
  };

  _renderTab(type: Type, count = 0) {
    const { isMine, userData, navigateTo } = this.props;
    return (
      <FollowTab
        type={type}
        people={this.state[type]}
        friendSuggestion={this.state.friendSuggestion}
        searchText={this.state.searchTexts[type]}
        count={count}
        isMine={isMine}
        idViewer={userData.id_user}
        navigateTo={navigateTo}
        onSearch={this._onSearch(type)}
        onFollow={this._onFollowed}
        onRefresh={this._lists[type].reload}
        onEndReached={this._lists[type].loadMore}
      />
    );
  }

  _renderTabs = ({ total_followers: followers = 0, total_following: following = 0 }: UserRecord) => (
    <Tabs
      tabs={[{ title: `${followers} FOLLOWERS` }, { title: `${following} FOLLOWING` }]}
      index={this.state.index}
      onIndexChange={(index) => this.setState({ index })}
      renderPage={(index) =>
        index === FOLLOWERS ? this._renderTab('followers', followers) : this._renderTab('following', following)
      }
    />
  );

  render() {
    const { isMine, userData, navigateTo } = this.props;
    const { user } = this.state;
    return (
      <Container
        renderHeader={() => (
          <HeaderNormal
            centered
            shadow
            text={isMine ? 'Your Profile' : (user.record?.full_name ?? '')}
            {...CIRCLED_BACK}
            iconLeftOnPress={this._backHandler}
            rightComponent={<MenuButton isCircled menu={menu} userData={userData} navigateTo={navigateTo} />}
          />
        )}
      >
        <BackGuard isSwipeEnabled onBack={this._backHandler} />
        <LoadedView {...user} onRetry={this._loadAll}>
          {this._renderTabs}
        </LoadedView>
      </Container>
    );
  }
}

const mapParams = (getParam: GetParam<'ProfileFollowScreen'>): Params => ({
  idUser: readId(getParam('idUser', '')),
  isMine: getParam('isMine', false),
  initialTab: readNumber(getParam('initialTab', 0)),
  onRefresh: getParam('onRefresh', undefined),
});

export default memberOnlyScreen<Props, Params>(ProfileFollowScreen, mapParams);
