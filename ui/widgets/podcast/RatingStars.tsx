import { StyleSheet, View } from 'react-native';

import { GUN_METAL, PALE_BLUE_TWO, PUMPKIN } from '@/core/util/colors';
import { WP3, WP5, WP75 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

const LABELS = ['', 'Tidak baik', 'Kurang baik', 'Cukup', 'Baik', 'Sangat baik'];
const STARS = [1, 2, 3, 4, 5];

interface Props {
  /** 0 if no star has been selected. */
  rating: number;
  onChange: (rating: number) => void;
}

export const RatingStars = ({ rating, onChange }: Props) => (
  <View style={styles.area}>
    <View style={styles.row}>
      {STARS.map((star) => (
        <Touchable key={star} selected={star <= rating} accessibilityLabel={`${star} bintang`} onPress={() => onChange(star)}>
          <Icon type="MaterialCommunityIcons" name="star" size={40} color={star <= rating ? PUMPKIN : PALE_BLUE_TWO} />
        </Touchable>
      ))}
    </View>
    <Text centered size="mini" weight={400} color={GUN_METAL} lineHeight={WP5}>
      {LABELS[rating]}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  area: { alignItems: 'center', gap: WP3 },
  row: { flexDirection: 'row', justifyContent: 'space-between', width: WP75, maxWidth: 328 },
});
