import { StyleSheet, View } from 'react-native';

import { GREY_DISABLE, SHIP_GREY } from '@/core/util/colors';
import { WP2 } from '@/core/util/sizes';

import { authStyles } from './authStyles';
import { Text } from './Text';

interface Props {
  label: string;
  value: string;
  placeholder?: string;
}

/** Looks like a field, but its value is picked elsewhere; long ones show whole. It stands in what opens the picker. */
export const PickField = ({ label, value, placeholder }: Props) => (
  <View style={authStyles.formGroup}>
    <Text size="xmini" weight={400} style={authStyles.label}>
      {label}
    </Text>
    <View style={[authStyles.input, styles.box]}>
      <Text size="mini" color={value ? SHIP_GREY : GREY_DISABLE}>
        {value || placeholder}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  box: { height: 'auto', minHeight: authStyles.input.height, justifyContent: 'center', paddingVertical: WP2 },
});
