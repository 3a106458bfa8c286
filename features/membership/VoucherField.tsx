import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { GREEN_DARK, GREY_DISABLE, LIGHT_TEAL, PINK_WHITE, RED_GOOGLE, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP1, WP2, WP20 } from '@/core/util/sizes';
import { ActionPopup } from '@/ui/kit/ActionPopup';
import { ButtonV2 } from '@/ui/kit/ButtonV2';
import { InputTextLight } from '@/ui/kit/InputTextLight';
import { Text } from '@/ui/kit/Text';

import type { VoucherState } from './voucherCheck';

interface Props {
  voucher: VoucherState;
  onType: (code: string) => void;
  onCheck: () => void;
}

const LOOKS = {
  true: { color: GREEN_DARK, backgroundColor: LIGHT_TEAL, text: 'Voucher kamu telah aktif' },
  false: { color: RED_GOOGLE, backgroundColor: PINK_WHITE, text: 'Kode voucher tidak valid' },
} as const;

const REFUSALS = {
  purchase: {
    title: 'Voucher tidak dapat digunakan',
    subtitle: 'Kode voucher yang kamu pakai tidak dapat digunakan pada pembelian ini.',
    button: 'Ubah Pembelian',
  },
  code: { title: 'Kode voucher tidak valid', subtitle: 'Kode voucher yang kamu masukan tidak valid', button: 'Ulangi' },
} as const;

export function VoucherField({ voucher, onType, onCheck }: Props) {
  const { code, isChecking, isValid, refusal } = voucher;
  const look = isValid === undefined ? undefined : LOOKS[isValid ? 'true' : 'false'];
  const popup = refusal && REFUSALS[refusal];
  return (
    <View>
      <Text size="mini" weight={400} color={SHIP_GREY} style={styles.label}>
        Kode Voucher <Text size="mini" color={GREY_DISABLE}>(opsional)</Text>
      </Text>
      <View style={styles.row}>
        <View style={styles.field}>
          <InputTextLight
            bordered
            size="mini"
            placeholder="Tulis kode vouchermu"
            autoCapitalize="characters"
            value={code}
            onChangeText={(text) => onType(text.toUpperCase())}
            onSubmit={onCheck}
            textInputStyle={[styles.box, look && { borderColor: look.color, backgroundColor: look.backgroundColor }]}
            style={styles.input}
          />
        </View>
        <ButtonV2
          text={isChecking ? '' : 'Pakai'}
          textSize="mini"
          textColor={WHITE}
          color={REDDISH}
          accessibilityLabel={isChecking ? 'Memeriksa voucher' : undefined}
          onPress={onCheck}
          style={styles.button}
        >
          {isChecking && <ActivityIndicator size="small" color={WHITE} />}
        </ButtonV2>
      </View>
      {look && (
        <Text size="xmini" color={look.color} style={styles.outcome}>
          {look.text}
        </Text>
      )}
      <ActionPopup
        visible={popup !== undefined}
        title={popup?.title}
        subtitle={popup?.subtitle}
        primary={{ text: popup?.button ?? '', onPress: () => onType('') }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: WP1 },
  row: { flexDirection: 'row', alignItems: 'stretch', gap: WP2 },
  field: { flex: 1 },
  input: { marginBottom: 0 },
  box: { minHeight: 44 },
  button: { width: WP20, borderRadius: 9 },
  outcome: { marginTop: WP1 },
});
