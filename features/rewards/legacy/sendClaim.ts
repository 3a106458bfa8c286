import { postClaim } from '@/core/api/endpoints/rewards';
import { outcomeOf } from '@/core/api/envelope';
import type { StarReward } from '@/core/api/records/starRewards';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import type { Id } from '@/core/util/read';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { sendForm } from '@/ui/kit/screen/sendForm';

/** iOS can't show the next dialog until the previous one has closed. */
const DIALOG_DELAY_MS = 500;

interface ClaimData {
  id_ads?: Id;
  full_name?: string;
  whatsapp?: string;
  address?: string;
}

/**
 * Claims a reward for the signed-in member. If the service refuses, calls `onRefused`. If there is no response, shows an
 * error message.
 */
export const sendClaim = (
  screen: MemberOnlyScreenProps,
  reward: StarReward,
  claimed: ClaimData,
  onRefused: (reason: string) => void,
) => {
  const { type, feature } = reward;
  return sendForm(
    screen,
    postClaim,
    { type, feature, id_user: screen.userData.id_user, ...claimed },
    {
      onFailure: (response) => {
        if (outcomeOf(response) === 'none') alertMessage(null, response.message);
        else setTimeout(() => onRefused(response.message ?? ''), DIALOG_DELAY_MS);
      },
    },
  );
};
