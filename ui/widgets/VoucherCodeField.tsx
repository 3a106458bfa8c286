import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { GREY_DISABLE, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP1, WP2, WP20 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import type { InputTextLightProps } from '@/ui/kit/fields/InputTextLight';
import { Text } from '@/ui/kit/texts/Text';

interface Props extends Omit<InputTextLightProps, 'value' | 'onSubmit'> {
  /** The word "optional" in the language of the form. */
  hint: string;
  code: string;
  isChecking: boolean;
  /** Hides the button. Set this when the code has been checked. */
  noButton?: boolean;
  onCheck?: () => void;
}

/** A field for a voucher code, with a button that checks the code. */
export const VoucherCodeField = ({ hint, code, isChecking, noButton, onCheck, ...field }: Props) => (
  <>
    <Text size="mini" weight={400} color={SHIP_GREY} style={styles.label}>
      Kode Voucher{' '}
      <Text size="mini" color={GREY_DISABLE}>
        ({hint})
      </Text>
    </Text>
    <View style={styles.row}>
      <View style={styles.field}>
        <InputTextLight
          bordered
          size="mini"
          placeholder="Tulis kode vouchermu"
          autoCapitalize="characters"
          value={code}
          onSubmit={onCheck}
          style={styles.input}
          {...field}
        />
      </View>
      {!noButton && (
        <ButtonV2
          text={isChecking ? '' : 'Pakai'}
          textSize="mini"
          textColor={WHITE}
          color={REDDISH}
          accessibilityLabel={isChecking ? 'Memeriksa voucher' : 'Pakai'}
          disabled={!code.trim()}
          onPress={onCheck}
          style={styles.button}
        >
          {isChecking && <ActivityIndicator size="small" color={WHITE} />}
        </ButtonV2>
      )}
    </View>
  </>
);

const styles = StyleSheet.create({
  label: { marginBottom: WP1 },
  row: { flexDirection: 'row', gap: WP2 },
  field: { flex: 1 },
  input: { marginBottom: 0 },
  button: { width: WP20, paddingVertical: 0, borderRadius: 9 },
});
