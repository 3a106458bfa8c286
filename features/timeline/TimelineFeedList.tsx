import { Component, createRef } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import type { TimelinePost } from '@/core/api/records/timelinePost';
import type { UserRecord } from '@/core/api/records/userRecord';
import { onDeleted } from '@/core/services/changes/ownChanges';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { postsDispatcher } from '@/core/store/posts';
import { sharedSound } from '@/core/store/sharedSound';
import { appStore } from '@/core/store/store';
import type { Paging } from '@/core/util/appConstants';
import { PALE_WHITE, PALE_LIGHT_BLUE_TWO, REDDISH, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP10, WP20, WP40, WP5 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/buttons/Button';
import { List } from '@/ui/kit/lists/List';
import { Icon } from '@/ui/kit/pictures/Icon';
import type { NavigateTo, ScreenNavigation } from '@/ui/kit/screen/screenProps';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';
import { deleteOwnPost } from '@/ui/widgets/post/deleteOwnPost';
import { FeedItem } from '@/ui/widgets/post/FeedItem';
import { PostPlaceholder } from '@/ui/widgets/post/PostPlaceholder';

interface Props {
  /** Loads one page of posts. Resolves with `undefined` if the request fails. */
  load: (paging: Paging) => Promise<readonly TimelinePost[] | undefined>;
  /** True while this page is shown. A hidden page keeps its posts but isn't re-rendered. */
  isActive: boolean;
  /** Shown above the posts. */
  head?: ReactElement | null;
  userData: UserRecord;
  navigation: ScreenNavigation;
  navigateTo: NavigateTo;
}

interface State {
  page: PagedRows<TimelinePost>;
}

const FIRST_PAGE_SIZE = 15;
const NEXT_PAGE_SIZE = 5;
const NEAR_TOP = 40;

const keyExtractor = ({ id_timeline: id }: TimelinePost): Id => id;

/** The list of posts on one page of the timeline. */
export class TimelineFeedList extends Component<Props, State> {
  _list = createListLoader<TimelinePost>({
    keyExtractor,
    limit: FIRST_PAGE_SIZE,
    nextLimit: NEXT_PAGE_SIZE,
    endsOnEmptyPage: true,
    onChange: (page) => this.setState({ page }),
    keepsRows: () => {
      // If the member has scrolled down while the newest posts were loading, keep the old ones. When the member is back at the
      // top, load the newest posts again.
      const isReading = this._offset >= NEAR_TOP;
      this._isOutdated ||= isReading;
      return isReading;
    },
    load: async (paging) => {
      if (paging.start === 0) this._isOutdated = false;
      const posts = await this.props.load(paging);
      if (posts) appStore.dispatch(postsDispatcher.setPosts(posts));
      return posts;
    },
  });
  state: State = { page: this._list.page };

  _scroll = createRef<List<TimelinePost>>();
  _offset = 0;
  /** True if the posts must be loaded again as soon as the member sees them and isn't interrupted. */
  _isOutdated = false;
  _subscriptions: (() => void)[] = [];

  componentDidMount() {
    this._subscriptions = [
      onDeleted('post', this._list.remove),
      // Outdated posts aren't replaced while another screen is in front or a song is playing. So check again when the member
      // comes back, and when the Redux store changes, because it also changes when a song stops.
      this.props.navigation.addListener('focus', this._reloadIfOutdated),
      appStore.subscribe(this._reloadIfOutdated),
    ];
    void this._list.reload();
  }

  shouldComponentUpdate(next: Props) {
    return next.isActive;
  }

  componentWillUnmount() {
    this._subscriptions.forEach((unsubscribe) => unsubscribe());
  }

  scrollToTop = (): void => {
    // The current song may belong to a post further down. Stop the song, because its controls disappear when the list
    // scrolls to the top.
    if (this.props.isActive) sharedSound.stopWhenHidden();
    this._scroll.current?.scrollToOffset({ offset: 0, animated: false });
    this._offset = 0;
  };

  /** Scrolls to the top and loads the newest posts. */
  reload = (): Promise<boolean> => {
    this.scrollToTop();
    return this._list.reload();
  };

  /** Loads the posts again after a guest has signed in. The list keeps its scroll position. */
  reloadForMember = (): Promise<void> => this._list.reloadForMember();

  /**
   * Call this when the posts of this list may have changed on the service. Loads them as soon as the member sees the list, and is
   * neither reading further down nor listening to a song.
   */
  markOutdated = (): void => {
    this._isOutdated = true;
    this._reloadIfOutdated();
    // If the reload has to wait, at least repeat a failed request for older posts, because the member may be waiting for them.
    if (this._list.page.hasNextPageFailed) void this._list.loadMore();
  };

  _reloadIfOutdated = (): void => {
    if (this._isOutdated && this._canReload()) void this._list.reload();
  };

  _canReload(): boolean {
    if (!this.props.navigation.isFocused()) return false;
    const hasPosts = !!this._list.page.rows;
    return !hasPosts || (this._offset < NEAR_TOP && !sharedSound.status.isPlaying);
  }

  _onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    this._offset = nativeEvent.contentOffset.y;
    this._reloadIfOutdated();
  };

  _onDeletePost = (idJourney: Id) => {
    const post = this.state.page.rows?.find((one) => one.id_journey === idJourney);
    if (post) void deleteOwnPost(post);
  };

  _findFriends = () => this.props.navigateTo('FindFriendScreen', { onRefresh: this.reload });

  _renderPost = (post: TimelinePost) => (
    <FeedItem feed={post} userData={this.props.userData} navigateTo={this.props.navigateTo} onDeleteFeed={this._onDeletePost} />
  );

  _empty = (
    <EmptyV3
      title="Buat lingkaranmu"
      message="Terhubung lebih dekat bersama teman-teman kamu disini"
      icon={
        <Icon
          type="MaterialIcons"
          name="group"
          size={WP10}
          color={WHITE}
          background="pale-light-circle"
          backgroundColor={PALE_LIGHT_BLUE_TWO}
        />
      }
      actions={
        <Button
          text="Cari teman"
          textSize="mini"
          textWeight={500}
          textColor={WHITE}
          backgroundColor={REDDISH}
          radius={6}
          shadow="none"
          centered
          width={WP40}
          onPress={this._findFriends}
        />
      }
    />
  );

  _placeholder = (<PostPlaceholder />);
  _tabBarSpacer = (<View style={styles.tabBarSpacer} />);

  render() {
    // Don't render a page that is hidden from the start. Later, `shouldComponentUpdate` keeps hidden pages from re-rendering.
    if (!this.props.isActive) return null;
    return (
      <List
        {...this.state.page}
        ref={this._scroll}
        testID="feed"
        style={styles.list}
        keyExtractor={keyExtractor}
        renderRow={this._renderPost}
        extraData={this.props.userData}
        header={this.props.head}
        footer={this._tabBarSpacer}
        empty={this._empty}
        placeholder={this._placeholder}
        placeholderCount={5}
        onRefresh={this._list.reload}
        onEndReached={this._list.loadMore}
        onScroll={this._onScroll}
        // Posts are tall, and each next page has only a few of them. So load the next page early.
        onEndReachedThreshold={1}
      />
    );
  }
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: PALE_WHITE },
  tabBarSpacer: { height: WP20 + WP5 },
});
