import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { GREY_DISABLE, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP1, WP2, WP20 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { InputTextLight } from '@/ui/kit/fields/InputTextLight';
import type { InputTextLightProps } from '@/ui/kit/fields/InputTextLight';
import { Text } from '@/ui/kit/texts/Text';

interface Props extends Omit<InputTextLightProps, 'value' | 'onSubmit'> {
  /** "optional", in the form's language. */
  hint: string;
  code: string;
  isChecking: boolean;
  canUse?: boolean;
  /** There is nothing more to check. */
  noButton?: boolean;
  onUse?: () => void;
}

/** Takes the code of a voucher, and has it checked. */
export const VoucherCodeField = ({ hint, code, isChecking, canUse = true, noButton, onUse, ...field }: Props) => (
  <>
    <Text size="mini" weight={400} color={SHIP_GREY} style={styles.label}>
      Kode Voucher <Text size="mini" color={GREY_DISABLE}>({hint})</Text>
    </Text>
    <View style={styles.row}>
      <View style={styles.field}>
        <InputTextLight
          bordered
          size="mini"
          placeholder="Tulis kode vouchermu"
          autoCapitalize="characters"
          value={code}
          onSubmit={onUse}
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
          disabled={!canUse}
          onPress={onUse}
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
