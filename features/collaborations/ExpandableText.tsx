import { StyleSheet } from 'react-native';

import { CLEAR_BLUE, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP5 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { ReadMore } from '@/ui/kit/texts/ReadMore';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  text: string;
  /** Number of lines that are visible until the member taps "Read More". */
  lines: number;
}

/** Shows the first lines of a text, and a button that shows the whole text. */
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
