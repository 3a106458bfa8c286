import { postClaim } from '@/core/api/endpoints/rewards';
import { outcomeOf } from '@/core/api/envelope';
import type { StarReward } from '@/core/api/records/starRewards';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import type { Id } from '@/core/util/read';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';
import { sendForm } from '@/ui/kit/screen/sendForm';

/** iOS shows no dialog until the one before it is gone. */
const DIALOG_AFTER = 500;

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

/** Rewards of which nobody knows whether they were claimed. Whoever may not claim comes no further than the check before. */
const unansweredClaims = new WeakSet<StarReward>();

/** Claims a reward for the member who is signed in. A refusal is told by the screen, no answer at all here. */
export const sendClaim = (
  screen: MemberScreenProps,
  reward: StarReward,
  claimed: ClaimData,
  onRefused: (refusal: Refusal) => void,
) => {
  const { type, feature } = reward;
  return sendForm(screen, postClaim, { type, feature, id_user: screen.userData.id_user, ...claimed }, {
    onFailure: (response) => {
      if (outcomeOf(response) === 'none') {
        unansweredClaims.add(reward);
        alertMessage(null, response.message);
        return;
      }
      const refusal = { title: unansweredClaims.has(reward) ? 'Already claimed' : 'Sorry', reason: response.message ?? '' };
      setTimeout(() => onRefused(refusal), DIALOG_AFTER);
    },
  });
};
