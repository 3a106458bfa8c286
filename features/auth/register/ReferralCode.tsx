import type { Outcome } from '@/core/api/envelope';
import { GREEN_30, RED_GOOGLE } from '@/core/util/colors';
import { CheckboxRow } from '@/ui/kit/fields/CheckboxRow';
import { Text } from '@/ui/kit/texts/Text';

import { AuthField } from '../AuthField';

interface Props {
  code: string;
  /** The result of the last check of the referral code. `null` until the service has responded. */
  outcome: Outcome | null;
  dontHaveReferral: boolean;
  editable: boolean;
  onChangeCode: (code: string) => void;
  onRetry: () => void;
  onToggle: () => void;
}

/**
 * The field for the referral code of the member who invited the new member, and a checkbox for new members without a code.
 */
export const ReferralCode = ({ code, outcome, dontHaveReferral, editable, onChangeCode, onRetry, onToggle }: Props) => (
  <>
    {dontHaveReferral ? null : (
      <AuthField
        label="Kode Referral"
        value={code}
        onChangeText={onChangeCode}
        placeholder="Tulis kode referral"
        editable={editable}
        note={
          code && outcome === 'accepted' ? (
            <Text size="tiny" color={GREEN_30}>
              Your referral code is valid
            </Text>
          ) : null
        }
        error={
          code && outcome && outcome !== 'accepted' ? (
            <Text size="tiny" color={RED_GOOGLE} onPress={outcome === 'none' ? onRetry : undefined}>
              {outcome === 'none' ? 'Coba lagi' : 'Your referral code was invalid'}
            </Text>
          ) : null
        }
      />
    )}
    <CheckboxRow title="Tidak memiliki kode referral" checked={dontHaveReferral} onPress={onToggle} />
  </>
);
