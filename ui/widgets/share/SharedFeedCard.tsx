import { StyleSheet, View } from 'react-native';

import type { TimelinePost } from '@/core/api/records/timelinePost';
import { PALE_BLUE, PALE_WHITE } from '@/core/util/colors';
import { firstLink } from '@/core/util/findLinks';
import type { Id } from '@/core/util/read';
import { WP2 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import type { Shadow } from '@/ui/kit/layout/sharedStyles';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { PostAuthor } from '../post/PostAuthor';
import { PostPhotos } from '../post/PostPhotos';
import { PostSharedItem } from '../post/PostSharedItem';
import { PostText } from '../post/PostText';
import { hasSharedItem } from '../post/sharedItem';
import { LinkPreview } from '../texts/LinkPreview';

interface Props {
  /** The post that this card shows. */
  feed: TimelinePost;
  /** The post that contains `feed`. If the text of this outer post has a link, links in `feed` get no preview. */
  parentTimeline: TimelinePost;
  /** Used to open the post if `feed` has no id. */
  idTimeline?: Id;
  fullText?: boolean;
  shadow?: Shadow;
  navigateTo: NavigateTo;
}

/** A post that is shown inside another post, or in the form with which a member shares it. */
export function SharedFeedCard({ feed, parentTimeline, idTimeline = '', fullText = false, shadow = 'none', navigateTo }: Props) {
  const open = () => navigateTo('FeedDetailScreen', { idTimeline: feed.id_timeline || idTimeline }, 'push');
  return (
    <View style={[styles.card, SHADOW_STYLE[shadow]]}>
      <Touchable isLarge role="article" opacity={1} onPress={open} style={styles.body}>
        <PostAuthor isEmbedded post={feed} />
        {feed.description ? <PostText text={feed.description} isExpanded={fullText} /> : null}
        <PostPhotos post={feed} navigateTo={navigateTo} />
        {!feed.multiple_post && hasSharedItem(feed) && <PostSharedItem post={feed} navigateTo={navigateTo} />}
      </Touchable>
      {!firstLink(parentTimeline.description) && <LinkPreview text={feed.description} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: WP2,
    gap: WP2,
    borderWidth: 1,
    borderColor: PALE_BLUE,
    borderRadius: 6,
    backgroundColor: PALE_WHITE,
  },
  body: { gap: WP2 },
});
