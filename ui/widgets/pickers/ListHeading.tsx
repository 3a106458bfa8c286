import { StyleSheet } from 'react-native';

import { GUN_METAL, PALE_BLUE_TWO } from '@/core/util/colors';
import { WP2, WP4 } from '@/core/util/sizes';
import { Text } from '@/ui/kit/texts/Text';

/** The heading of a group of suggestions. */
export const ListHeading = ({ children, isLined = false }: { children: string; isLined?: boolean }) => (
  <Text role="heading" size="mini" weight={500} color={GUN_METAL} style={[styles.heading, isLined && styles.lined]}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  heading: { paddingTop: WP4, paddingBottom: WP2, paddingHorizontal: WP4 },
  lined: { borderBottomWidth: 1, borderBottomColor: PALE_BLUE_TWO },
});
