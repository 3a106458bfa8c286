import type { UserRecord } from '@/core/api/records/userRecord';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { NavigationService } from '@/core/services/navigationService';
import { switchMember } from '@/core/services/switchMember';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

/**
 * Completes a sign-in or registration: deletes all data of the former member and of the registration, and then stores the
 * new member.
 *
 * With "LoadingScreen" the app starts again for the new member. With "LoadingModalScreen" the member returns to the screen
 * that required an account. If the sign-in screen was closed before the response arrived, nobody is signed in.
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
  // If the sign-in screen was closed while the member was being stored, restart the app. Otherwise the new member receives
  // no live events.
  if (isUnmounted()) NavigationService.restart();
  else navigateTo(next, undefined, 'replace');
}
