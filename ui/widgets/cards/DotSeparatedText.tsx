import { StyleSheet, View } from 'react-native';

import { SHIP_GREY, SHIP_GREY_CALM } from '@/core/util/colors';
import { WP05, WP105, WP4 } from '@/core/util/sizes';
import { Text } from '@/ui/kit/texts/Text';

/** Two short texts with a dot between them. If there isn't enough space, the first text is truncated. */
export const DotSeparatedText = ({ parts: [first, second] }: { parts: readonly [string, string] }) => (
  <View style={styles.line}>
    {first ? (
      <Text numberOfLines={1} size="tiny" lineHeight={WP4} color={SHIP_GREY} style={styles.first}>
        {first}
      </Text>
    ) : null}
    {first && second ? <View style={styles.dot} /> : null}
    {second ? (
      <Text numberOfLines={1} size="tiny" lineHeight={WP4} color={SHIP_GREY} style={styles.second}>
        {second}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: WP105, marginTop: WP05 },
  first: { flexShrink: 1 },
  second: { flexShrink: 0 },
  dot: { width: 3, height: 3, borderRadius: 2, backgroundColor: SHIP_GREY_CALM },
});
