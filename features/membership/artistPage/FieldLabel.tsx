import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GREY } from '@/core/util/colors';
import { WP2 } from '@/core/util/sizes';
import { RequiredMark } from '@/ui/kit/fields/RequiredMark';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  text: string;
  /** Shown at the end of the line, after the label. */
  children?: ReactNode;
}

/** The label of a required field that contains a list. It looks like the label of a text field. */
export const FieldLabel = ({ text, children }: Props) => (
  <View style={styles.row}>
    <View style={styles.label}>
      <Text size="mini" weight={500} color={GREY}>
        {text}
      </Text>
      <RequiredMark />
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: WP2 },
  label: { flex: 1, flexDirection: 'row' },
});
