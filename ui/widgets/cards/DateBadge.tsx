import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { GUN_METAL, PALE_LIGHT_BLUE_TWO, TOMATO, WHITE } from '@/core/util/colors';
import { formatDate } from '@/core/util/dateText';
import { WP135, WP17 } from '@/core/util/sizes';
import { Text } from '@/ui/kit/texts/Text';

const SIZES = {
  small: { side: WP135, month: 'mini', day: 'small' },
  large: { side: WP17, month: 'slight', day: 'medium' },
} as const;

interface Props {
  date: string;
  size?: keyof typeof SIZES;
  style?: StyleProp<ViewStyle>;
}

/** A badge that looks like a calendar page, with the month above the day. */
export function DateBadge({ date, size = 'small', style }: Props) {
  const { side, month, day } = SIZES[size];
  return (
    <View style={[styles.badge, { width: side, height: side }, style]}>
      <View style={styles.month}>
        <Text centered size={month} weight={500} color={WHITE}>
          {formatDate(date, 'MMM')}
        </Text>
      </View>
      <View style={styles.day}>
        <Text centered size={day} weight={500} color={GUN_METAL}>
          {formatDate(date, 'DD')}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    borderWidth: 1,
    borderColor: PALE_LIGHT_BLUE_TWO,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: WHITE,
  },
  month: { backgroundColor: TOMATO, paddingVertical: 1 },
  day: { flex: 1, justifyContent: 'center' },
});
