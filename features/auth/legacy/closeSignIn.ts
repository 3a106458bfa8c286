import { ErrorReporter } from '@/core/platform/errorReporter';
import { refreshMember } from '@/core/services/refreshMember';
import { KEY_USER_CACHE } from '@/core/storage/keys';
import { removeLocalStorage } from '@/core/storage/localStorage';
import type { ScreenNavigation } from '@/ui/kit/screen/screenProps';

/** Loads the member's record again after the last step of an older registration. */
export function refreshFinishedMember(): void {
  // The cached record of the member still contains the previous registration step. If the next start of the app gets no
  // response, it would open that step again.
  removeLocalStorage([KEY_USER_CACHE]).catch(ErrorReporter.notify);
  refreshMember();
}

/** Closes the sign-in flow after the last step of an older registration. */
export function closeSignIn(navigation: ScreenNavigation): void {
  refreshFinishedMember();
  navigation.getParent()?.goBack();
}
