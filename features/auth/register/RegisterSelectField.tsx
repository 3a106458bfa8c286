import { StyleSheet, View } from 'react-native';

import { SHIP_GREY } from '@/core/util/colors';
import { WP2 } from '@/core/util/sizes';
import { PLACEHOLDER_COLOR } from '@/ui/kit/fields/fieldStyle';
import { Text } from '@/ui/kit/texts/Text';

import { authStyles } from '../authStyles';

import { RegisterFieldLabel } from './RegisterFieldLabel';

interface Props {
  label: string;
  value: string;
  placeholder: string;
}

/** Like `SelectField`, but in the style of the registration fields. */
export const RegisterSelectField = ({ label, value, placeholder }: Props) => (
  <View style={authStyles.formGroup}>
    <RegisterFieldLabel title={label} />
    <View style={[authStyles.input, styles.box]}>
      <Text size="mini" color={value ? SHIP_GREY : PLACEHOLDER_COLOR}>
        {value || placeholder}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  box: { height: 'auto', minHeight: authStyles.input.height, justifyContent: 'center', paddingVertical: WP2 },
});
