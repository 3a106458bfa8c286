import { StyleSheet, View } from 'react-native';

import { SHIP_GREY } from '@/core/util/colors';
import { WP6 } from '@/core/util/sizes';

import { Text } from './Text';

interface Props {
  lines: readonly string[];
  /** The bullet before each line. An empty string removes it. */
  mark?: string;
}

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
  // Lists in `HtmlText` have the same indentation, because a screen may show them together with `BulletLines`.
  mark: { minWidth: WP6 },
  text: { flex: 1 },
});
