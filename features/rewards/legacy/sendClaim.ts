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

export interface Refusal {
  title: string;
  reason: string;
}

/**
 * Rewards whose claim got no response. If the member tries again and the service refuses, the first claim was probably
 * accepted. There is hardly another reason, because the app has checked before that the member may claim the reward.
 */
const unansweredClaims = new WeakSet<StarReward>();

/**
 * Claims a reward for the signed-in member. If the service refuses, calls `onRefused`. If there is no response, shows an
 * error message.
 */
export const sendClaim = (
  screen: MemberOnlyScreenProps,
  reward: StarReward,
  claimed: ClaimData,
  onRefused: (refusal: Refusal) => void,
) => {
  const { type, feature } = reward;
  return sendForm(
    screen,
    postClaim,
    { type, feature, id_user: screen.userData.id_user, ...claimed },
    {
      onFailure: (response) => {
        if (outcomeOf(response) === 'none') {
          unansweredClaims.add(reward);
          alertMessage(null, response.message);
          return;
        }
        const refusal = { title: unansweredClaims.has(reward) ? 'Already claimed' : 'Sorry', reason: response.message ?? '' };
        setTimeout(() => onRefused(refusal), DIALOG_DELAY_MS);
      },
    },
  );
};
