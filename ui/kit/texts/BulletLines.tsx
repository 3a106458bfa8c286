import { StyleSheet, View } from 'react-native';

import { SHIP_GREY } from '@/core/util/colors';
import { WP6 } from '@/core/util/sizes';

import { Text } from './Text';

interface Props {
  lines: readonly string[];
  /** Before each line. */
  mark?: string;
}

/** Lines below each other, each behind its dot. */
export const BulletLines = ({ lines, mark = '•' }: Props) =>
  lines.map((line, index) => (
    <View key={index} style={styles.line}>
      {mark ? (
        <Text size="mini" lineHeight={WP6} color={SHIP_GREY} style={styles.mark}>
          {mark}
        </Text>
      ) : null}
      <Text size="mini" lineHeight={WP6} color={SHIP_GREY} style={styles.text}>
        {line}
      </Text>
    </View>
  ));

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  // As in the lists of HtmlText, which stand beside these.
  mark: { minWidth: WP6 },
  text: { flex: 1 },
});
