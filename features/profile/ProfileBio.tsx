import { StyleSheet } from 'react-native';

import { REDDISH, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP5 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { ReadMore } from '@/ui/kit/texts/ReadMore';
import { Text } from '@/ui/kit/texts/Text';

const toggle = (text: string) => (onPress: () => void) => (
  <Touchable onPress={onPress} style={styles.toggle}>
    <Text size="mini" weight={400} color={REDDISH}>
      {text}
    </Text>
  </Touchable>
);

/**
 * The text that members write about themselves. If the text changes, the `key` mounts `ReadMore` again, so that the new text
 * is also shortened.
 */
export const ProfileBio = ({ text }: { text: string }) => (
  <ReadMore key={text} numberOfLines={4} renderViewMore={toggle('Read more')} renderViewLess={toggle('Read less')}>
    <Text size="mini" color={SHIP_GREY} lineHeight={WP5 * 1.1}>
      {text}
    </Text>
  </ReadMore>
);

const styles = StyleSheet.create({ toggle: { alignSelf: 'flex-start', paddingVertical: WP1 } });
