import { View } from 'react-native';

import { SHIP_GREY } from '@/core/util/colors';
import { WP5 } from '@/core/util/sizes';
import { Text } from '@/ui/kit/texts/Text';

import { sharedCardStyles } from './sharedCardStyles';

/** The topics below a card in the share form. `topics` is undefined while the card is loading. */
export function TopicChips({ topics }: { topics: readonly string[] | undefined }) {
  if (topics?.length === 0) return null;
  return (
    <View style={sharedCardStyles.topicWrapper}>
      {(topics ?? ['···']).map((topic) => (
        <View key={topic} style={[sharedCardStyles.topic, !topics && { paddingHorizontal: WP5 }]}>
          <Text size="xmini" color={SHIP_GREY}>
            {topic}
          </Text>
        </View>
      ))}
    </View>
  );
}
