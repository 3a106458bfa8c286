import { PureComponent } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TimelinePost } from '@/core/api/records/timelinePost';
import type { UserRecord } from '@/core/api/records/userRecord';
import type { PagedRows } from '@/core/services/loading/listLoader';
import type { Id } from '@/core/util/read';
import { WP20, WP5 } from '@/core/util/sizes';
import { List } from '@/ui/kit/lists/List';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { FeedItem } from '@/ui/widgets/post/FeedItem';
import { PostPlaceholder } from '@/ui/widgets/post/PostPlaceholder';
import { sendDeletion } from '@/ui/widgets/post/sendDeletion';

import { ProfileSection } from './ProfileSection';
import { RetryLine } from './RetryLine';

interface Props {
  /** The last reload of the page failed. */
  isOld: boolean;
  feeds: PagedRows<TimelinePost>;
  /** The posts' tab is in front; the other tabs stand in the header, whole. */
  isActive: boolean;
  /** A page of posts was waited for since the tab was first chosen. */
  isTabReady: boolean;
  /** All that stands above the posts. */
  header: ReactElement;
  userData: UserRecord;
  navigateTo: NavigateTo;
  onRefresh: () => Promise<unknown>;
  onEnd: () => unknown;
  onUpdatePost: (post: TimelinePost) => void;
}

const keyOf = ({ id_timeline: id }: TimelinePost): Id => id;
const NO_ROWS: PagedRows<TimelinePost> = { rows: [], isFailed: false, isLoadingMore: false, isMoreFailed: false };

/** The page of a profile as one long list, so that a member with many posts scrolls like one with few. */
export class ProfileActivityFeed extends PureComponent<Props> {
  _onDeletePost = (idJourney: Id) => {
    const post = this.props.feeds.rows?.find((one) => one.id_journey === idJourney);
    if (post) void sendDeletion(post);
  };

  _renderPost = (post: TimelinePost) => (
    <FeedItem
      feed={post}
      userData={this.props.userData}
      navigateTo={this.props.navigateTo}
      onDeleteFeed={this._onDeletePost}
      onUpdateFeed={this.props.onUpdatePost}
    />
  );

  _empty = (
    <ProfileSection title="Aktivitas" items={[]} icon="plus" emptyTitle="Belum ada postingan" emptyText="" />
  );
  _placeholder = <PostPlaceholder />;
  _tabBarRoom = <View style={styles.tabBarRoom} />;

  _posts(): PagedRows<TimelinePost> {
    const { feeds, isActive, isTabReady } = this.props;
    if (!isActive) return NO_ROWS;
    return isTabReady || !feeds.rows?.length ? feeds : { ...feeds, rows: undefined };
  }

  render() {
    const { header, isActive, onEnd, onRefresh, userData } = this.props;
    const posts = this._posts();
    const isOld = !posts.isFailed && (this.props.isOld || posts.isStale);
    return (
      <List
        {...posts}
        // The page is one: it says so once, at its head.
        isOld={false}
        hasSubject
        testID="profile"
        style={styles.list}
        keyOf={keyOf}
        renderRow={this._renderPost}
        extra={userData}
        header={
          <>
            {isOld && <RetryLine onRetry={onRefresh} />}
            {header}
          </>
        }
        footer={this._tabBarRoom}
        empty={isActive && !isOld ? this._empty : null}
        placeholder={this._placeholder}
        placeholders={3}
        onRefresh={onRefresh}
        onEnd={onEnd}
      />
    );
  }
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  tabBarRoom: { height: WP20 + WP5 },
});
