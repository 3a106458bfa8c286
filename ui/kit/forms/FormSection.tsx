import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, PALE_BLUE } from '@/core/util/colors';
import { WP1, WP2, WP4, WP5 } from '@/core/util/sizes';

import { Text } from '../texts/Text';

interface Props {
  title?: string;
  /** Behind the title, what explains it. */
  info?: ReactNode;
  /** No line parts it from what follows. */
  isLast?: boolean;
  children: ReactNode;
}

/** Fields of a form that belong together, from edge to edge. */
export const FormSection = ({ title, info, isLast = false, children }: Props) => (
  <View style={[styles.section, !isLast && styles.parted]}>
    {title ? (
      <View style={styles.title}>
        <Text role="heading" size="mini" weight={600} color={GUN_METAL}>
          {title}
        </Text>
        {info}
      </View>
    ) : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  // Fields bring the room under them.
  section: { paddingTop: WP5, paddingHorizontal: WP5, paddingBottom: WP1 },
  parted: { borderBottomWidth: 1, borderBottomColor: PALE_BLUE },
  title: { flexDirection: 'row', alignItems: 'center', gap: WP2, marginBottom: WP4 },
});
