import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, PALE_BLUE } from '@/core/util/colors';
import { WP1, WP2, WP4, WP5 } from '@/core/util/sizes';

import { Text } from '../texts/Text';

interface Props {
  title?: string;
  /** Shown after the title, for example an icon that opens an explanation. */
  info?: ReactNode;
  /** Removes the line at the bottom of the section. */
  isLast?: boolean;
  children: ReactNode;
}

/** A group of related form fields, as wide as the screen. */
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
  // The bottom padding is small, because the fields already have a margin below them.
  section: { paddingTop: WP5, paddingHorizontal: WP5, paddingBottom: WP1 },
  parted: { borderBottomWidth: 1, borderBottomColor: PALE_BLUE },
  title: { flexDirection: 'row', alignItems: 'center', gap: WP2, marginBottom: WP4 },
});
