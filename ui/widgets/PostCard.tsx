/*
 * Draws a timeline post: author and action, text, photos, then topics and counters. The same card
 * serves in a list, where a press on its body opens the post, and at the head of the post's own
 * screen, where that press is switched off. It keeps no state; deletions and updates are passed up
 * through callbacks. As a `PureComponent` it compares props shallowly, so a changed post must
 * arrive as a new object, and inline callbacks from the parent cause extra renders.
 */
import { PureComponent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TimelinePost } from '@/core/api/records/timelinePost';
import type { UserRecord } from '@/core/api/records/userRecord';
import { CLEAR_BLUE, PALE_BLUE, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP2, WP3, WP4 } from '@/core/util/sizes';
import type { NavigateTo } from '@/ui/kit/screenProps';
import { SHADOW_STYLE } from '@/ui/kit/sharedStyles';
import type { Shadow } from '@/ui/kit/sharedStyles';
import { Text } from '@/ui/kit/Text';
import { Touchable } from '@/ui/kit/Touchable';

import { DeleteMenu } from './DeleteMenu';
import { FollowButton } from './FollowButton';
import { PostAuthor } from './post/PostAuthor';
import { PostCounters } from './post/PostCounters';
import { PostPhotos } from './post/PostPhotos';
import { PostText } from './post/PostText';
import { PostTopics } from './post/PostTopics';
import { sendFollow } from './sendFollow';

export interface PostCardProps {
  feed: TimelinePost;
  /** The signed-in member; an empty record for a guest. */
  userData: UserRecord;
  navigateTo: NavigateTo;
  /** The card heads the post's own screen: the whole text, the author to follow. */
  isFromDetail?: boolean;
  /** For the member's own posts: the request and the removal are the screen's. */
  onDeleteFeed?: (idJourney: Id) => void;
  /** Told the post as the service has it after a like. */
  onUpdateFeed?: (post: TimelinePost) => void;
  /**
   * A key of `SHADOW_STYLE`; without it the card uses "none".
   */
  shadow?: Shadow;
}

/** One post of the timeline. */
export class PostCard extends PureComponent<PostCardProps> {
  _openAuthor = () => this.props.navigateTo('ProfileScreenNoTab', { idUser: this.props.feed.id_user }, 'push');

  /**
   * The post's screen is opened by `id_timeline`, whereas deletion below uses `id_journey`. The
   * two ids must not be swapped.
   */
  _openPost = () => this.props.navigateTo('FeedDetailScreen', { idTimeline: this.props.feed.id_timeline });

  /**
   * Does nothing if the parent gave no `onDeleteFeed`.
   */
  _delete = () => this.props.onDeleteFeed?.(this.props.feed.id_journey);

  /**
   * The order of the checks decides. For viewer 7, a post by 7 gets the delete menu on both kinds
   * of screen. A post by 9 gets nothing in a list and a follow button on its own screen. A guest
   * has no id and so never gets the follow button.
   */
  _renderAction() {
    const { feed, userData, isFromDetail } = this.props;
    if (feed.id_user === userData.id_user) return <DeleteMenu onDelete={this._delete} />;
    if (!isFromDetail || !userData.id_user) return null;
    return <FollowButton followed={feed.is_followed_by_viewer} idUser={feed.id_user} onPress={sendFollow} />;
  }

  render() {
    const { feed, userData, navigateTo, isFromDetail = false, onUpdateFeed, shadow = 'none' } = this.props;
    // Undefined on the post's own screen. That disables the press area, and `PostCounters` gets
    // the same value, so the counters can't open the post a second time.
    const open = isFromDetail ? undefined : this._openPost;
    // Topics and counters stand outside the `Touchable`, so a press between them doesn't open the
    // post through the body's handler.
    return (
      <View style={[styles.card, SHADOW_STYLE[shadow]]} testID={`post-${feed.id_timeline}`}>
        <Touchable role="article" opacity={1} onPress={open} disabled={!open} style={styles.body}>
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
              <PostText text={feed.description} isWhole={isFromDetail} />
            </View>
          ) : null}
          <PostPhotos post={feed} navigateTo={navigateTo} />
        </Touchable>
        <View style={styles.foot}>
          <PostTopics post={feed} navigateTo={navigateTo} />
          <PostCounters
            post={feed}
            idViewer={userData.id_user}
            navigateTo={navigateTo}
            onOpen={open}
            onUpdateFeed={onUpdateFeed}
          />
        </View>
      </View>
    );
  }
}

/**
 * The card has no horizontal padding. `head`, `inset` and `foot` each set their own margin, which
 * leaves the full width to `PostPhotos`.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: WHITE, borderTopWidth: 1, borderTopColor: PALE_BLUE, paddingVertical: WP4 },
  body: { gap: WP2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: WP3, marginHorizontal: WP4, marginBottom: WP2 },
  inset: { marginHorizontal: WP4 },
  foot: { marginHorizontal: WP4, marginTop: WP2, gap: WP3 },
});
