import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { isAccepted } from '@/core/api/envelope';
import type { TimelinePost } from '@/core/api/records/timelinePost';
import type { PictureSource } from '@/core/platform/picture';
import { likePost } from '@/core/services/changes/viewerChanges';
import { fetchPost } from '@/core/services/fetchPost';
import { mergePostStats, postsDispatcher } from '@/core/store/posts';
import type { RootState } from '@/core/store/rootReducer';
import { appStore } from '@/core/store/store';
import { CLEAR_BLUE, SHIP_GREY_CALM } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { restrictedAction } from '@/core/util/restrictedAction';
import { WP6 } from '@/core/util/sizes';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

import { CounterButton } from './CounterButton';

const forBothStates = (picture: PictureSource) => [picture, picture] as const;
const COMMENT = forBothStates(require('@/assets/icons/icComment.png'));
const SHARE = forBothStates(require('@/assets/icons/icShareInactive.png'));

interface Props {
  post: TimelinePost;
  idViewer: Id | undefined;
  navigateTo: NavigateTo;
  /** Opens the post with its comments. Undefined on the post's own screen. */
  onOpen?: () => void;
  /** Called after the member has added or removed a like. `post` contains the post's current data from the service. */
  onUpdateFeed?: (post: TimelinePost) => void;
}

const countLabel = (count: number, many: string, none: string): string => (count < 1 ? none : `${count} ${many}`);

/** Adds a like or removes it, and then loads the post again. */
async function toggleLike(post: TimelinePost, idViewer: Id | undefined, onUpdateFeed: Props['onUpdateFeed']) {
  if (!(await likePost(post))) return;
  const requestedAt = Date.now();
  const response = await fetchPost(post.id_timeline, idViewer);
  if (!isAccepted(response)) return;
  appStore.dispatch(postsDispatcher.refreshPosts([response.result], requestedAt));
  onUpdateFeed?.(response.result);
}

/**
 * The buttons for likes, comments and sharing. When the viewer likes or comments on the post, only these buttons are
 * re-rendered.
 */
export function PostCounters({ post, idViewer, navigateTo, onOpen, onUpdateFeed }: Props) {
  const id = post.id_timeline;
  const entry = useSelector(({ posts }: RootState) => posts[id]);
  const { isLiked, totalLike, totalComment } = mergePostStats(post, entry);

  const like = restrictedAction({
    action: () => toggleLike(post, idViewer, onUpdateFeed),
    userData: { id_user: idViewer },
    navigateTo,
  });

  return (
    <View style={styles.row}>
      {onOpen ? (
        <>
          <CounterButton
            active={isLiked}
            counter={countLabel(totalLike, '', 'Like')}
            accessibilityLabel={`Like ${totalLike}`}
            onPress={like}
            style={styles.first}
          />
          <CounterButton images={COMMENT} counter={countLabel(totalComment, 'Komentar', 'Komentar')} onPress={onOpen} />
        </>
      ) : (
        <>
          <CounterButton active={isLiked} accessibilityLabel="Like" onPress={like} />
          <Text
            size="xmini"
            color={isLiked ? CLEAR_BLUE : SHIP_GREY_CALM}
            onPress={totalLike ? () => navigateTo('LikesScreen', { idTimeline: id }) : undefined}
          >
            {countLabel(totalLike, 'orang menyukai', 'Like')}
          </Text>
        </>
      )}
      <CounterButton
        images={SHARE}
        value="Share"
        onPress={() => navigateTo('ShareScreen', { id, type: 'timeline', title: 'Bagikan post' })}
        style={styles.last}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: WP6 },
  first: { marginRight: WP6 },
  last: { marginLeft: 'auto' },
});
