import { StyleSheet, View } from 'react-native';

import { PUMPKIN_DARK, SHIP_GREY } from '@/core/util/colors';
import { WP1 } from '@/core/util/sizes';
import type { FontSize, IconSize } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  value?: string;
  iconSize?: IconSize;
  textSize?: FontSize;
}

/** A text such as "25 Poin", with the icon for points in front. */
export const PointValue = ({ value = '', iconSize = 'small', textSize = 'xmini' }: Props) => (
  <View style={styles.row}>
    <Icon centered name="music-circle" type="MaterialCommunityIcons" size={iconSize} color={PUMPKIN_DARK} />
    <Text numberOfLines={1} size={textSize} color={SHIP_GREY} style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP1 },
  value: { flexShrink: 1 },
});
