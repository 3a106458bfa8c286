import { StyleSheet, View } from 'react-native';

import { dismissKeyboard } from '@/core/platform/keyboard';
import { WP2, WP4 } from '@/core/util/sizes';
import { Button } from '@/ui/kit/buttons/Button';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';

interface Props {
  code: string;
  isDisabled: boolean;
  onChange: (text: string) => void;
  onApply: () => void;
}

/** The voucher field of `PurchaseStep`. `MembershipDurationScreen` uses `MembershipVoucherField` instead. */
export const PurchaseVoucherField = ({ code, isDisabled, onChange, onApply }: Props) => {
  const apply = () => {
    dismissKeyboard();
    onApply();
  };
  return (
    <View style={styles.row}>
      <View style={styles.field}>
        <InputTextLight
          bordered
          size="mini"
          label="Voucher Code"
          placeholder="Enter voucher code"
          autoCapitalize="characters"
          value={code}
          onChangeText={onChange}
          textInputStyle={styles.box}
          style={styles.input}
        />
      </View>
      <Button
        velumo
        centered
        marginless
        shadow="none"
        radius={9}
        text="APPLY"
        textSize="mini"
        textWeight={500}
        disable={isDisabled}
        contentStyle={styles.button}
        onPress={apply}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: WP2, marginBottom: WP4 },
  field: { flex: 1 },
  input: { marginBottom: 0 },
  box: { minHeight: 44 },
  button: { minHeight: 44 },
});
