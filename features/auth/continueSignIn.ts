import { isAccepted } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { UserRecord } from '@/core/api/records/userRecord';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

import { finishSignIn } from './finishSignIn';
import { resumeRegistration } from './resumeRegistration';

interface Options {
  /** True if the member has signed in with their e-mail address, false if they have used another provider, such as Google. */
  isByEmail: boolean;
  /** The screen that `finishSignIn` opens. */
  next?: Parameters<typeof finishSignIn>[2];
}

/**
 * Signs the member in after the service has checked who they are. If they have never finished their registration, opens the
 * registration instead. If `response` contains no member, shows an alert.
 */
export async function continueSignIn(
  response: ApiResult<UserRecord>,
  screen: Pick<EnhancedScreenProps, 'navigateTo' | 'isUnmounted'>,
  { isByEmail, next }: Options,
): Promise<void> {
  if (!isAccepted(response)) alertMessage(null, response.message);
  // The message of an accepted response is only "OK", so don't show it.
  else if (!response.result.id_user) alertMessage();
  else if (response.result.registration_step === 'finish') await finishSignIn(response.result, screen, next);
  else await resumeRegistration(response.result, isByEmail, screen);
}
