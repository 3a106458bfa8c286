import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, PALE_BLUE, PALE_GREY_TWO } from '@/core/util/colors';
import { WP4, WP5 } from '@/core/util/sizes';
import { Text } from '@/ui/kit/Text';

interface Props {
  title?: string;
  /** No line parts it from what follows. */
  isLast?: boolean;
  children: ReactNode;
}

/** Fields of a form that belong together, from edge to edge. */
export const FormSection = ({ title, isLast = false, children }: Props) => (
  <View style={[styles.section, !isLast && styles.parted]}>
    {title ? (
      <Text role="heading" size="mini" weight={600} color={GUN_METAL} style={styles.title}>
        {title}
      </Text>
    ) : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { paddingHorizontal: WP5, paddingVertical: WP5, backgroundColor: PALE_GREY_TWO },
  parted: { borderBottomWidth: 1, borderBottomColor: PALE_BLUE },
  title: { marginBottom: WP4 },
});
