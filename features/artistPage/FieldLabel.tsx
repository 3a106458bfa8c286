import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GREY } from '@/core/util/colors';
import { WP2 } from '@/core/util/sizes';
import { RequiredMark } from '@/ui/kit/fields/RequiredMark';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  text: string;
  required?: boolean;
  /** At the end of the line. */
  children?: ReactNode;
}

/** Over a field that is a list, in the look that the text fields have. */
export const FieldLabel = ({ text, required, children }: Props) => (
  <View style={styles.row}>
    <View style={styles.label}>
      <Text size="mini" weight={500} color={GREY}>
        {text}
      </Text>
      {required ? <RequiredMark /> : null}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: WP2 },
  label: { flex: 1, flexDirection: 'row' },
});
