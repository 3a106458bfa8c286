import type { Ref } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { TextInput } from 'react-native';

import { GREY_DISABLE, RED_GOOGLE, REDDISH, SHIP_GREY, TEAL, WHITE } from '@/core/util/colors';
import { WP1, WP2, WP20 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/ButtonV2';
import { Icon } from '@/ui/kit/Icon';
import { InputTextLight } from '@/ui/kit/InputTextLight';
import { Text } from '@/ui/kit/Text';
import { Touchable } from '@/ui/kit/Touchable';

interface Props {
  code: string;
  /** Missing until the code was checked. A valid one stays. */
  isValid?: boolean;
  isChecking: boolean;
  onChange: (code: string) => void;
  onUse: () => void;
  innerRef: Ref<TextInput>;
}

const LOOKS = {
  true: { text: 'Your voucher is valid', icon: 'check-circle', color: TEAL },
  false: { text: 'Your voucher is invalid', icon: 'close-circle', color: RED_GOOGLE },
} as const;

export function SessionVoucherField({ code, isValid, isChecking, onChange, onUse, innerRef }: Props) {
  const look = isValid === undefined ? undefined : LOOKS[`${isValid}`];
  return (
    <View>
      <Text size="mini" weight={400} color={SHIP_GREY} style={styles.label}>
        Kode Voucher <Text size="mini" color={GREY_DISABLE}>(optional)</Text>
      </Text>
      <View style={styles.row}>
        <View style={styles.field}>
          <InputTextLight
            bordered
            size="mini"
            placeholder="Tulis kode vouchermu"
            autoCapitalize="characters"
            editable={!isValid}
            disabled={isValid}
            value={code}
            onChangeText={onChange}
            onSubmit={isValid ? undefined : onUse}
            innerRef={innerRef}
            iconRightCustom={
              isValid === false && (
                <Touchable onPress={() => onChange('')}>
                  <Text size="xmini" weight={500} color={REDDISH}>
                    Remove
                  </Text>
                </Touchable>
              )
            }
            style={styles.input}
          />
        </View>
        {!look && (
          <ButtonV2
            text={isChecking ? '' : 'Pakai'}
            textSize="mini"
            textColor={WHITE}
            color={REDDISH}
            accessibilityLabel={isChecking ? 'Memeriksa voucher' : undefined}
            disabled={!code.trim() || isChecking}
            onPress={onUse}
            style={styles.button}
          >
            {isChecking && <ActivityIndicator size="small" color={WHITE} />}
          </ButtonV2>
        )}
      </View>
      {look && (
        <View style={styles.outcome} role="status">
          <Icon centered name={look.icon} type="MaterialCommunityIcons" size="small" color={look.color} />
          <Text size="xmini" color={look.color}>
            {look.text}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: WP1 },
  row: { flexDirection: 'row', gap: WP2 },
  field: { flex: 1 },
  input: { marginBottom: 0 },
  button: { width: WP20, paddingVertical: 0, borderRadius: 9 },
  outcome: { flexDirection: 'row', alignItems: 'center', gap: WP1, marginTop: WP1 },
});
