import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

import { getFindFriends } from '@/core/api/endpoints/explore';
import { isAccepted } from '@/core/api/envelope';
import type { FollowEntry } from '@/core/api/records/followEntry';
import { sendSearch } from '@/core/api/sendRequest';
import { sendFollow } from '@/core/services/changes/viewerChanges';
import { backToChats, openConversation } from '@/core/services/chat/openConversation';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { FOLLOW_PAGING } from '@/core/util/appConstants';
import { HP12 } from '@/core/util/sizes';
import { BackGuard } from '@/ui/kit/screen/BackGuard';
import { Container } from '@/ui/kit/screen/Container';
import { memberOnlyScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import type { GetParam, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { Tabs } from '@/ui/kit/tabs/Tabs';
import type { OnFollow } from '@/ui/widgets/people/FollowButton';
import { FollowList } from '@/ui/widgets/people/FollowList';

import { SearchEmpty } from '../search/SearchEmpty';

const mapParams = (getParam: GetParam<'FindFriendScreen'>) => ({
  initialTab: getParam('initialTab', 0) === 1 ? 1 : 0,
  isMessage: getParam('isMessage', false),
  fromScreen: getParam('fromScreen', 'ExploreScreen'),
  onRefresh: getParam('onRefresh', undefined),
});

type Params = ReturnType<typeof mapParams>;
type Props = MemberOnlyScreenProps & Params & { navigation: ScreenNavigation };

type Kind = 'artist' | 'people';

interface State extends Record<Kind, PagedRows<FollowEntry>> {
  index: number;
}

const KINDS = ['artist', 'people'] as const;
const TABS = [{ title: 'ARTISTS' }, { title: 'PEOPLE' }];

/** The members whom the service suggests. The viewer can follow them or write to them. */
class FindFriendScreen extends Component<Props, State> {
  _lists = { artist: this._createList('artist'), people: this._createList('people') };

  state: State = { index: this.props.initialTab, artist: this._lists.artist.page, people: this._lists.people.page };

  _createList(kind: Kind) {
    return createListLoader<FollowEntry>({
      keyExtractor: ({ id_user: id }) => id,
      limit: FOLLOW_PAGING.limit,
      nextLimit: 10,
      endsOnEmptyPage: true,
      onChange: (page) => this.setState((before) => ({ ...before, [kind]: page })),
      load: async (paging) => {
        const response = await sendSearch(getFindFriends, { show: kind, id_viewer: this.props.userData.id_user, ...paging });
        return isAccepted(response) ? (response.result?.[kind] ?? []) : undefined;
      },
    });
  }

  componentDidMount() {
    KINDS.forEach((kind) => void this._lists[kind].reload());
    this.props.onRefocus(this._refreshScreen);
  }

  /** Called when the member comes back. Keeps the loaded rows, so that the member can continue at the same place. */
  _refreshScreen = () => KINDS.forEach((kind) => void this._lists[kind].reloadAllPages());

  _backHandler = () => {
    this.props.onRefresh?.();
    this.props.navigateBack();
  };

  _onFollowed: OnFollow = (isFollowed, idUser) => {
    if (!this.props.isMessage || isFollowed) return sendFollow(isFollowed, idUser);
    const { fromScreen, navigation, onRefresh } = this.props;
    void openConversation(this.props, idUser, {
      onRefresh,
      // If the two members have written to each other before, the chat room's back button leads to the chat list, because
      // their conversation is in this list. Otherwise, it leads back to this screen.
      onBack: ({ comments }) => (comments?.length ? backToChats(navigation, fromScreen) : navigation.goBack()),
    });
    return Promise.resolve('accepted');
  };

  _onIndexChange = (index: number) => this.setState({ index });

  _renderPage = (index: number) => {
    const kind = index ? 'people' : 'artist';
    const { userData, navigateTo, isMessage } = this.props;
    const page = this.state[kind];
    return (
      <FollowList
        {...page}
        disablePullToRefresh
        profile="ProfileScreen"
        dataSource={page.rows}
        idViewer={userData.id_user}
        navigateTo={navigateTo}
        onFollow={this._onFollowed}
        isMessage={isMessage}
        onRefresh={this._lists[kind].reload}
        onEndReached={this._lists[kind].loadMore}
        empty={
          <View style={styles.empty}>
            <SearchEmpty />
          </View>
        }
      />
    );
  };

  render() {
    const { isLoading, isMessage } = this.props;
    return (
      <Container title={isMessage ? 'Find Contact' : 'Find People'} onBack={this._backHandler} isLoading={isLoading}>
        <BackGuard isSwipeEnabled onBack={this._backHandler} />
        <Tabs tabs={TABS} index={this.state.index} onIndexChange={this._onIndexChange} renderPage={this._renderPage} />
      </Container>
    );
  }
}

export default memberOnlyScreen<Props, Params>(FindFriendScreen, mapParams);

const styles = StyleSheet.create({ empty: { paddingTop: HP12 } });
