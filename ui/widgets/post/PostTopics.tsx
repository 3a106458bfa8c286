import { StyleSheet, View } from 'react-native';

import type { TimelinePost } from '@/core/api/records/timelinePost';
import { appStore } from '@/core/store/store';
import { timelineDispatcher } from '@/core/store/timeline';
import { PALE_GREY_TWO, SHIP_GREY } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP1, WP105, WP2, WP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  post: TimelinePost;
  navigateTo: NavigateTo;
}

/** The topics of a post. A press on a topic opens the timeline with the posts on that topic. */
export function PostTopics({ post: { topics, id_topic: ids }, navigateTo }: Props) {
  if (!topics.length) return null;
  const open = (id: Id | undefined) => {
    navigateTo('HomeStack', { screen: 'TimelineScreen', pop: true });
    if (id) appStore.dispatch(timelineDispatcher.setTopicId(id));
  };
  return (
    <View style={styles.row}>
      {topics.map((topic, index) => (
        <Touchable key={topic} style={styles.chip} onPress={() => open(ids[index])}>
          <Text size="xmini" color={SHIP_GREY}>
            {topic}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: WP2, paddingVertical: WP105 },
  chip: { backgroundColor: PALE_GREY_TWO, borderRadius: 6, paddingHorizontal: WP3, paddingVertical: WP1 },
});
