import { StyleSheet } from 'react-native';

import { CLEAR_BLUE, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP5 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { ReadMore } from '@/ui/kit/texts/ReadMore';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  text: string;
  /** Shown at first. */
  lines: number;
}

/** What a member wrote, of which the beginning shows first. */
export const ExpandableText = ({ text, lines }: Props) => (
  <ReadMore
    numberOfLines={lines}
    renderViewMore={(open) => (
      <Touchable onPress={open} style={styles.more}>
        <Text size="mini" weight={400} color={CLEAR_BLUE}>
          Read More
        </Text>
      </Touchable>
    )}
  >
    <Text size="mini" lineHeight={WP5} color={SHIP_GREY}>
      {text}
    </Text>
  </ReadMore>
);

const styles = StyleSheet.create({ more: { alignSelf: 'flex-start', marginTop: WP1 } });
