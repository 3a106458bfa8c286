import type { UserRecord } from '@/core/api/records/userRecord';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { switchMember } from '@/core/services/switchMember';
import { NavigationService } from '@/core/services/navigationService';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

/**
 * Ends every sign-in and registration. Nothing of a former member or of the registration is left, on the phone or in the
 * store, before the new member is written. "LoadingScreen" starts the app anew for them; "LoadingModalScreen" brings them
 * back to the screen that asked for an account. Whoever has left the sign-in before its answer stays a guest.
 */
export async function finishSignIn(
  member: UserRecord,
  { navigateTo, isUnmounted }: Pick<EnhancedScreenProps, 'navigateTo' | 'isUnmounted'>,
  next: 'LoadingScreen' | 'LoadingModalScreen' = 'LoadingScreen',
): Promise<void> {
  if (isUnmounted()) return;
  if (!member.id_user) {
    alertMessage();
    return;
  }
  try {
    await switchMember(member);
  } catch (error) {
    ErrorReporter.notify(error);
    alertMessage('Belum bisa masuk', 'Penyimpanan ponselmu mungkin penuh. Hapus yang tidak kamu perlukan, lalu coba lagi.');
    return;
  }
  // A member needs the start-up in any case: without it no live event arrives.
  if (isUnmounted()) NavigationService.startAnew();
  else navigateTo(next, undefined, 'replace');
}
