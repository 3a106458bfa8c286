import { StyleSheet, View } from 'react-native';

import type { VoucherEntry } from '@/core/services/vouchers/createVoucherCheck';
import { GREEN_DARK, LIGHT_TEAL, PINK_WHITE, RED_GOOGLE } from '@/core/util/colors';
import { WP1 } from '@/core/util/sizes';
import { ActionPopup } from '@/ui/kit/dialogs/ActionPopup';
import { LiveRegion } from '@/ui/kit/texts/LiveRegion';
import { Text } from '@/ui/kit/texts/Text';
import { VoucherCodeField } from '@/ui/widgets/VoucherCodeField';

interface Props {
  entry: VoucherEntry;
  onChange: (code: string) => void;
  onCheck: () => void;
}

const VALID = { color: GREEN_DARK, backgroundColor: LIGHT_TEAL, text: 'Voucher kamu telah aktif' };
const INVALID = { color: RED_GOOGLE, backgroundColor: PINK_WHITE, text: 'Kode voucher tidak valid' };

/** The dialogs for refused vouchers. The keys are the error messages of the service. */
const REFUSAL_DIALOGS: Readonly<Record<string, { title: string; subtitle: string; button: string } | undefined>> = {
  'Voucher cannot be used': {
    title: 'Voucher tidak dapat digunakan',
    subtitle: 'Kode voucher yang kamu pakai tidak dapat digunakan pada pembelian ini.',
    button: 'Ubah Pembelian',
  },
  'Voucher Code is not found': {
    title: 'Kode voucher tidak valid',
    subtitle: 'Kode voucher yang kamu masukan tidak valid',
    button: 'Ulangi',
  },
};

/** The voucher field of `MembershipDurationScreen`. Below the field, it shows whether the code is valid. */
export function MembershipVoucherField({ entry: { code, isChecking, voucher, refusal }, onChange, onCheck }: Props) {
  const variant = voucher ? VALID : refusal !== undefined && INVALID;
  const popup = REFUSAL_DIALOGS[(refusal ?? '').trim().replace(/\s+/g, ' ')];
  return (
    <View>
      <VoucherCodeField
        hint="opsional"
        code={code}
        isChecking={isChecking}
        onChangeText={(text) => onChange(text.toUpperCase())}
        onCheck={onCheck}
        textInputStyle={[styles.box, variant && { borderColor: variant.color, backgroundColor: variant.backgroundColor }]}
      />
      {variant && (
        <LiveRegion style={styles.outcome}>
          <Text size="xmini" color={variant.color}>
            {variant.text}
          </Text>
        </LiveRegion>
      )}
      <ActionPopup
        visible={popup !== undefined}
        title={popup?.title}
        subtitle={popup?.subtitle}
        primary={{ text: popup?.button ?? '', onPress: () => onChange('') }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 44 },
  outcome: { marginTop: WP1 },
});
