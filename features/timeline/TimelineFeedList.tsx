import { Component, createRef } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TimelinePost } from '@/core/api/records/timelinePost';
import type { UserRecord } from '@/core/api/records/userRecord';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { postsDispatcher } from '@/core/store/posts';
import { appStore } from '@/core/store/store';
import type { Paging } from '@/core/util/appConstants';
import { PALE_WHITE, PALE_LIGHT_BLUE_TWO, REDDISH, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP10, WP20, WP40, WP5 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/buttons/Button';
import { List } from '@/ui/kit/lists/List';
import { Icon } from '@/ui/kit/pictures/Icon';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { EmptyV3 } from '@/ui/kit/states/EmptyV3';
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
  navigateTo: NavigateTo;
}

interface State {
  page: PagedRows<TimelinePost>;
}

const FIRST_PAGE_SIZE = 15;
const NEXT_PAGE_SIZE = 5;

const keyExtractor = ({ id_timeline: id }: TimelinePost): Id => id;

/** The list of posts on one page of the timeline. */
export class TimelineFeedList extends Component<Props, State> {
  _list = createListLoader<TimelinePost>({
    keyExtractor,
    limit: FIRST_PAGE_SIZE,
    nextLimit: NEXT_PAGE_SIZE,
    endsOnEmptyPage: true,
    onChange: (page) => this.setState({ page }),
    load: async (paging) => {
      const { posts: before } = appStore.getState();
      const posts = await this.props.load(paging);
      if (posts) appStore.dispatch(postsDispatcher.setPosts(posts, before));
      return posts;
    },
  });
  state: State = { page: this._list.page };

  _scroll = createRef<List<TimelinePost>>();

  componentDidMount() {
    void this._list.reload();
  }

  shouldComponentUpdate(next: Props) {
    return next.isActive;
  }

  /** Scrolls to the top and loads the newest posts. */
  reload = (): void => {
    this._scroll.current?.scrollToOffset({ offset: 0, animated: false });
    void this._list.reload();
  };

  /** Loads all posts again, without scrolling. */
  refresh = (): void => void this._list.reloadAllPages();

  /**
   * Called by pull-to-refresh. After a failed reload, also called as soon as the phone is online again. The member may be reading
   * further down at that moment. So after a failure, load all posts again, not only the first page.
   */
  _onRefresh = (): Promise<boolean> => (this._list.page.hasFailed ? this._list.reloadAllPages() : this._list.reload());

  _findFriends = () => this.props.navigateTo('FindFriendScreen', { onRefresh: this.reload });

  /** The timeline also contains entries that aren't posts. */
  _renderPost = (post: TimelinePost) =>
    post.type === 'post' ? <FeedItem feed={post} userData={this.props.userData} navigateTo={this.props.navigateTo} /> : null;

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
        keepsPosition
        onRefresh={this._onRefresh}
        onEndReached={this._list.loadMore}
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
