import { StyleSheet, View } from 'react-native';

import { PUMPKIN_DARK, SHIP_GREY } from '@/core/util/colors';
import { WP1 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

/** A text such as "25 Poin", with the icon for points in front. */
export const PointValue = ({ value }: { value: string }) => (
  <View style={styles.row}>
    <Icon centered name="music-circle" type="MaterialCommunityIcons" size="small" color={PUMPKIN_DARK} />
    <Text numberOfLines={1} size="xmini" color={SHIP_GREY} style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP1 },
  value: { flexShrink: 1 },
});
