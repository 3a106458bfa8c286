import type { UserRecord } from '@/core/api/records/userRecord';
import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { switchMember } from '@/core/services/switchMember';
import type { EnhancedScreenProps } from '@/ui/kit/screen/screenProps';

/**
 * Completes a sign-in or registration: deletes all data of the previous member and of the registration, and then stores the
 * new member. If the member has already closed the sign-in screen, nobody is signed in.
 *
 * If `next` is "LoadingScreen", the app restarts for the new member. If it is "LoadingModalScreen", the member returns to
 * the screen that required an account.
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
  navigateTo(next, undefined, 'replace');
}
