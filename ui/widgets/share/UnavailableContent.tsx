import { StyleSheet, View } from 'react-native';

import { PALE_GREY, SHIP_GREY } from '@/core/util/colors';
import { WP1, WP4 } from '@/core/util/sizes';
import { Text } from '@/ui/kit/texts/Text';

/** Shown instead of shared content that has been deleted. */
export const UnavailableContent = () => (
  <View style={styles.box}>
    <Text size="mini" weight={500} color={SHIP_GREY}>
      Halaman sudah tidak tersedia
    </Text>
    <Text size="xmini" color={SHIP_GREY}>
      Velumo
    </Text>
  </View>
);

const styles = StyleSheet.create({ box: { backgroundColor: PALE_GREY, borderRadius: 6, padding: WP4, gap: WP1 } });
