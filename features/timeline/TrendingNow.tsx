import { ScrollView, StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';

import type { TimelinePost } from '@/core/api/records/timelinePost';
import type { RootState } from '@/core/store/rootReducer';
import { GUN_METAL, PALE_BLUE, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP1, WP10, WP100, WP3, WP4, WP5, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { IsolateErrors } from '@/ui/kit/states/IsolateErrors';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { skeletonLayout } from '@/ui/kit/states/skeletonLayout';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  /** `undefined` until the posts have been loaded. Until then, placeholders are shown in the same size. */
  posts?: readonly TimelinePost[];
  navigateTo: NavigateTo;
}

const MAX_POSTS = 5;
const SKELETON = [skeletonLayout.layout.avatar('regular'), { width: WP10, height: WP3, marginVertical: WP1 }];

const PLACEHOLDERS = Array.from({ length: MAX_POSTS }, (_, index) => index);

/** Shows the authors of the trending posts. A tap on an author opens their post. */
export function TrendingNow({ posts, navigateTo }: Props) {
  const shown = useSelector(
    ({ posts: entries }: RootState) => posts?.filter(({ id_timeline: id }) => !entries[id]?.isDeleted),
    shallowEqual,
  );
  if (shown?.length === 0) return null;
  return (
    <View style={styles.strip}>
      <Text role="heading" size="small" weight={500} color={GUN_METAL} style={styles.title}>
        Trending Now
      </Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        <IsolateErrors>
          {shown
            ? shown.slice(0, MAX_POSTS).map((post) => (
                <Touchable
                  key={post.id_timeline}
                  style={styles.tile}
                  onPress={() => navigateTo('FeedDetailScreen', { idTimeline: post.id_timeline })}
                >
                  <Avatar size="regular" image={post.profile_picture} verifiedStatus={post.verified_status} />
                  <Text centered numberOfLines={1} size="tiny" lineHeight={WP5} color={SHIP_GREY} style={styles.name}>
                    {post.full_name}
                  </Text>
                </Touchable>
              ))
            : PLACEHOLDERS.map((tile) => <Skeleton key={tile} layout={SKELETON} containerStyle={styles.tile} />)}
        </IsolateErrors>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { backgroundColor: WHITE, paddingVertical: WP4, borderTopWidth: 1, borderTopColor: PALE_BLUE },
  title: { marginHorizontal: WP4, marginBottom: WP3 },
  row: { paddingLeft: WP4, paddingRight: WP6 },
  tile: { width: (WP100 - 2 * WP4) / MAX_POSTS, alignItems: 'center', gap: WP1 },
  name: { alignSelf: 'stretch', marginHorizontal: WP1 },
});
