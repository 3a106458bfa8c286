import { PureComponent } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import type { TimelinePost } from '@/core/api/records/timelinePost';
import type { UserRecord } from '@/core/api/records/userRecord';
import type { PagedRows } from '@/core/services/loading/listLoader';
import type { Id } from '@/core/util/read';
import { WP20, WP5 } from '@/core/util/sizes';
import { List } from '@/ui/kit/lists/List';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';
import { getImageLoadDistance, ImageLoadDistance } from '@/ui/widgets/pictures/LazyImages';
import { FeedItem } from '@/ui/widgets/post/FeedItem';
import { PostPlaceholder } from '@/ui/widgets/post/PostPlaceholder';

import { ProfileSection } from './ProfileSection';

interface Props {
  /** True if the last reload of the profile has failed. */
  hasFailed: boolean;
  feeds: PagedRows<TimelinePost>;
  /** True while the tab with the posts is selected. The content of the other tabs is part of `header`. */
  isActive: boolean;
  /** False until the member has opened the tab with the posts and the first request of this tab has ended. */
  isTabReady: boolean;
  /** Everything that is shown above the posts. */
  header: ReactElement;
  userData: UserRecord;
  navigateTo: NavigateTo;
  onRefresh: () => Promise<unknown>;
  onEndReached: () => unknown;
}

interface State {
  imageLoadDistance: number;
}

const keyExtractor = ({ id_timeline: id }: TimelinePost): Id => id;
const NO_ROWS: PagedRows<TimelinePost> = { rows: [], hasFailed: false, isLoadingMore: false, hasNextPageFailed: false };

/** Renders the whole profile as a single list, so that it scrolls smoothly even if the member has many posts. */
export class ProfileActivityFeed extends PureComponent<Props, State> {
  state: State = { imageLoadDistance: getImageLoadDistance(0) };

  _onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const imageLoadDistance = getImageLoadDistance(nativeEvent.contentOffset.y);
    if (imageLoadDistance > this.state.imageLoadDistance) this.setState({ imageLoadDistance });
  };

  _renderPost = (post: TimelinePost) => (
    <FeedItem feed={post} userData={this.props.userData} navigateTo={this.props.navigateTo} />
  );

  _empty = (<ProfileSection title="Aktivitas" items={[]} icon="plus" emptyTitle="Belum ada postingan" emptyText="" />);
  _placeholder = (<PostPlaceholder />);
  _tabBarSpacer = (<View style={styles.tabBarSpacer} />);

  _posts(): PagedRows<TimelinePost> {
    const { feeds, isActive, isTabReady } = this.props;
    if (!isActive) return NO_ROWS;
    return isTabReady || !feeds.rows?.length ? feeds : { ...feeds, rows: undefined };
  }

  render() {
    const { hasFailed, header, isActive, onEndReached, onRefresh, userData } = this.props;
    return (
      <List
        {...this._posts()}
        hasContentAbove
        style={styles.list}
        keyExtractor={keyExtractor}
        renderRow={this._renderPost}
        extraData={userData}
        header={
          <>
            {hasFailed && <LoadFailed small onRetry={() => void onRefresh()} />}
            <ImageLoadDistance value={this.state.imageLoadDistance}>{header}</ImageLoadDistance>
          </>
        }
        footer={this._tabBarSpacer}
        empty={isActive ? this._empty : null}
        placeholder={this._placeholder}
        placeholderCount={3}
        onScroll={this._onScroll}
        onRefresh={onRefresh}
        onEndReached={onEndReached}
      />
    );
  }
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  tabBarSpacer: { height: WP20 + WP5 },
});
