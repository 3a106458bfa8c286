import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { TimelinePost } from '@/core/api/records/timelinePost';
import type { PictureSource } from '@/core/platform/picture';
import { likePost } from '@/core/services/changes/viewerChanges';
import type { RootState } from '@/core/store/rootReducer';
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
}

const countLabel = (count: number, many: string, none: string): string => (count < 1 ? none : `${count} ${many}`);

/**
 * The buttons for likes, comments and sharing. When the viewer likes or comments on the post, only these buttons are
 * re-rendered.
 */
export function PostCounters({ post, idViewer, navigateTo, onOpen }: Props) {
  const id = post.id_timeline;
  const latest = useSelector(({ posts }: RootState) => posts[id]);
  const { is_liked: isLiked, total_like: totalLike, total_comment: totalComment } = { ...post, ...latest };
  const like = restrictedAction({ action: () => likePost(post), userData: { id_user: idViewer }, navigateTo });

  return (
    <View style={styles.row}>
      {onOpen ? (
        <>
          <CounterButton
            active={isLiked}
            text={countLabel(totalLike, '', 'Like')}
            accessibilityLabel={`Like ${totalLike}`}
            onPress={like}
            style={styles.first}
          />
          <CounterButton images={COMMENT} text={countLabel(totalComment, 'Komentar', 'Komentar')} onPress={onOpen} />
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
        text="Share"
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
