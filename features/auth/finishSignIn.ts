import type { UserRecord } from '@/core/api/records/userRecord';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { changeMember } from '@/core/services/changeMember';
import { ErrorReporter } from '@/core/services/errorReporter';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

/**
 * Ends every sign-in and registration. Nothing of a former member or of the registration is left, on the phone or in the
 * store, before the new member is written. "LoadingScreen" starts the app anew for them; "LoadingModalScreen" brings them
 * back to the screen that asked for an account.
 */
export async function finishSignIn(
  member: UserRecord,
  navigateTo: NavigateTo,
  next: 'LoadingScreen' | 'LoadingModalScreen' = 'LoadingScreen',
): Promise<void> {
  try {
    await changeMember(member);
  } catch (error) {
    ErrorReporter.notify(error);
    alertMessage();
    return;
  }
  navigateTo(next, undefined, 'replace');
}
