import { PureComponent } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { isTimelinePost } from '@/core/api/records/timelinePost';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import type { UserRecord } from '@/core/api/records/userRecord';
import { sendFollow } from '@/core/services/changes/viewerChanges';
import { CLEAR_BLUE, PALE_BLUE, WHITE } from '@/core/util/colors';
import { firstLink } from '@/core/util/findLinks';
import { WP2, WP3, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { FollowButton } from '../people/FollowButton';
import { SharedFeedCard } from '../share/SharedFeedCard';
import { UnavailableContent } from '../share/UnavailableContent';
import { LinkPreview } from '../texts/LinkPreview';

import { DeleteMenu } from './DeleteMenu';
import { deleteOwnPost } from './deleteOwnPost';
import { PostAuthor } from './PostAuthor';
import { PostCounters } from './PostCounters';
import { PostPhotos } from './PostPhotos';
import { PostSharedItem } from './PostSharedItem';
import { PostText } from './PostText';
import { PostTopics } from './PostTopics';
import { hasSharedItem } from './sharedItem';

export interface PostCardProps {
  feed: TimelinePost;
  /** The signed-in member, or an empty object for guests. */
  userData: UserRecord;
  navigateTo: NavigateTo;
  /** True on the post's own screen. The card then shows the whole text, and a button for following the author. */
  isFromDetail?: boolean;
  /** Called when the member deletes the post, before the service has responded. */
  onDelete?: () => void;
}

/** The part of the card that opens the post when it is pressed. On the post's own screen, `onPress` is undefined. */
function Body({ onPress, children }: { onPress: (() => void) | undefined; children: ReactNode }) {
  if (!onPress) return <View style={styles.body}>{children}</View>;
  return (
    <Touchable isLarge role="article" opacity={1} onPress={onPress} style={styles.body}>
      {children}
    </Touchable>
  );
}

export class PostCard extends PureComponent<PostCardProps> {
  _openAuthor = () => this.props.navigateTo('ProfileScreenNoTab', { idUser: this.props.feed.id_user }, 'push');

  _openPost = () => this.props.navigateTo('FeedDetailScreen', { idTimeline: this.props.feed.id_timeline });

  _delete = () => {
    void deleteOwnPost(this.props.feed);
    this.props.onDelete?.();
  };

  _renderAction() {
    const { feed, userData, isFromDetail } = this.props;
    if (feed.id_user === userData.id_user) return <DeleteMenu onDelete={this._delete} />;
    if (!isFromDetail || !userData.id_user) return null;
    return <FollowButton followed={feed.is_followed_by_viewer} idUser={feed.id_user} onPress={sendFollow} />;
  }

  _renderShared() {
    const { feed, navigateTo, isFromDetail } = this.props;
    const post = feed.multiple_post ? feed.data_journey : undefined;
    if (!post || !isTimelinePost(post)) return <PostSharedItem post={feed} navigateTo={navigateTo} />;
    if (post.deleted_at) return <UnavailableContent />;
    return (
      <SharedFeedCard
        feed={post}
        parentTimeline={feed}
        idTimeline={post.id_journey}
        fullText={isFromDetail}
        navigateTo={navigateTo}
      />
    );
  }

  render() {
    const { feed, userData, navigateTo, isFromDetail = false } = this.props;
    const open = isFromDetail ? undefined : this._openPost;
    return (
      <View style={styles.card} testID={`post-${feed.id_timeline}`}>
        <Body onPress={open}>
          <View style={styles.head}>
            <PostAuthor post={feed} onPress={this._openAuthor} />
            {this._renderAction()}
          </View>
          {feed.description ? (
            <View style={styles.inset}>
              {feed.is_trending && (
                <Text size="mini" color={CLEAR_BLUE}>
                  #Trending
                </Text>
              )}
              <PostText text={feed.description} isExpanded={isFromDetail} />
            </View>
          ) : null}
          <PostPhotos post={feed} navigateTo={navigateTo} />
          {(feed.multiple_post || hasSharedItem(feed)) && <View style={styles.inset}>{this._renderShared()}</View>}
          {firstLink(feed.description) ? (
            <View style={styles.inset}>
              <LinkPreview text={feed.description} />
            </View>
          ) : null}
        </Body>
        <View style={styles.foot}>
          <PostTopics post={feed} navigateTo={navigateTo} />
          <PostCounters post={feed} idViewer={userData.id_user} navigateTo={navigateTo} onOpen={open} />
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: { backgroundColor: WHITE, borderTopWidth: 1, borderTopColor: PALE_BLUE, paddingVertical: WP4 },
  body: { gap: WP2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: WP3, marginHorizontal: WP4, marginBottom: WP2 },
  inset: { marginHorizontal: WP4 },
  foot: { marginHorizontal: WP4, marginTop: WP2, gap: WP3 },
});
