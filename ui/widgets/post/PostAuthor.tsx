import { StyleSheet, View } from 'react-native';

import type { TimelinePost } from '@/core/api/records/timelinePost';
import { SHIP_GREY_CALM } from '@/core/util/colors';
import { toRelativeTime } from '@/core/util/dates';
import { WP3, WP305 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Text } from '@/ui/kit/texts/Text';

import { TextName } from '../people/TextName';

import { jobSubtitle } from './jobSubtitle';

interface Props {
  post: TimelinePost;
  onPress?: () => void;
  /** True if the post is shown inside another post. */
  isEmbedded?: boolean;
}

const TOP_LEVEL_POST = { titleLength: 33, hidesSelfEmployed: true };
const EMBEDDED_POST = { titleLength: 28 };

/** The author of a post, and how long ago the post was published. */
export function PostAuthor({ post, onPress, isEmbedded = false }: Props) {
  const job = jobSubtitle(post, isEmbedded ? EMBEDDED_POST : TOP_LEVEL_POST);
  const content = (
    <>
      <Avatar image={post.profile_picture} verifiedStatus={post.verified_status} verifiedSize={isEmbedded ? WP305 : undefined} />
      <View style={styles.lines}>
        <TextName user={post} centered={false} />
        {job ? (
          <Text numberOfLines={1} size="xmini" color={SHIP_GREY_CALM}>
            {job}
          </Text>
        ) : null}
        <Text numberOfLines={1} size="xmini" color={SHIP_GREY_CALM}>
          {toRelativeTime(post.created_at)}
        </Text>
      </View>
    </>
  );
  if (!onPress) return <View style={styles.author}>{content}</View>;
  return (
    <Touchable isLarge onPress={onPress} style={styles.author}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  author: { flexDirection: 'row', alignItems: 'center', flexGrow: 1, flexShrink: 1 },
  lines: { flex: 1, marginLeft: WP3 },
});
