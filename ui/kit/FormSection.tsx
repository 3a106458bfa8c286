import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GUN_METAL, PALE_BLUE, SHIP_GREY_CALM } from '@/core/util/colors';
import { WP1, WP4, WP5 } from '@/core/util/sizes';

import { Text } from './Text';

interface Props {
  title?: string;
  /** After the title, in a paler colour. */
  note?: string;
  /** No line parts it from what follows. */
  isLast?: boolean;
  children: ReactNode;
}

/** Fields of a form that belong together, from edge to edge. */
export const FormSection = ({ title, note, isLast = false, children }: Props) => (
  <View style={[styles.section, !isLast && styles.parted]}>
    {title ? (
      <Text role="heading" size="mini" weight={600} color={GUN_METAL} style={styles.title}>
        {title}
        {note ? (
          <Text size="mini" color={SHIP_GREY_CALM}>
            {` ${note}`}
          </Text>
        ) : null}
      </Text>
    ) : null}
    {children}
  </View>
);

const styles = StyleSheet.create({
  // Fields bring the room under them.
  section: { paddingTop: WP5, paddingHorizontal: WP5, paddingBottom: WP1 },
  parted: { borderBottomWidth: 1, borderBottomColor: PALE_BLUE },
  title: { marginBottom: WP4 },
});
