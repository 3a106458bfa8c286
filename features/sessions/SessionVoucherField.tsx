import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextInput } from 'react-native';

import type { VoucherEntry } from '@/core/services/vouchers/createVoucherCheck';
import { RED_GOOGLE, TEAL } from '@/core/util/colors';
import { WP1 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Icon } from '@/ui/kit/pictures/Icon';
import { LiveRegion } from '@/ui/kit/texts/LiveRegion';
import { Text } from '@/ui/kit/texts/Text';
import { VoucherCodeField } from '@/ui/widgets/VoucherCodeField';

interface Props {
  /** The voucher code and the result of its check. If the code is valid, the field becomes read-only. */
  entry: VoucherEntry;
  onChange: (code: string) => void;
  onCheck: () => void;
  innerRef: Ref<TextInput>;
}

const VALID = { text: 'Your voucher is valid', icon: 'check-circle', color: TEAL };
const INVALID = { text: 'Your voucher is invalid', icon: 'close-circle', color: RED_GOOGLE };

export function SessionVoucherField({ entry: { code, isChecking, voucher, refusal }, onChange, onCheck, innerRef }: Props) {
  const isValid = voucher !== undefined;
  const isInvalid = refusal !== undefined;
  const variant = isValid ? VALID : isInvalid && INVALID;
  return (
    <View>
      <VoucherCodeField
        hint="optional"
        code={code}
        isChecking={isChecking}
        noButton={variant !== false}
        editable={!isValid}
        disabled={isValid}
        onChangeText={onChange}
        onCheck={isValid ? undefined : onCheck}
        innerRef={innerRef}
        iconRightCustom={
          isInvalid && (
            <Touchable onPress={() => onChange('')}>
              <Text size="xmini" weight={500} color={RED_GOOGLE}>
                Remove
              </Text>
            </Touchable>
          )
        }
      />
      {variant && (
        <LiveRegion style={styles.outcome} role="status">
          <Icon centered name={variant.icon} type="MaterialCommunityIcons" size="small" color={variant.color} />
          <Text size="xmini" color={variant.color}>
            {variant.text}
          </Text>
        </LiveRegion>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  outcome: { flexDirection: 'row', alignItems: 'center', gap: WP1, marginTop: WP1 },
});
