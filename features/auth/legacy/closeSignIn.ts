import { ErrorReporter } from '@/core/platform/errorReporter';
import { refreshMember } from '@/core/services/refreshMember';
import { KEY_USER_CACHE } from '@/core/storage/keys';
import { removeLocalStorage } from '@/core/storage/localStorage';
import type { ScreenNavigation } from '@/ui/kit/screen/screenProps';

/** Loads the member's record again after the last step of an old registration (version 1 or 2). */
export function refreshFinishedMember(): void {
  // Remove the cached record of the member, because it still contains the previous registration step. Otherwise, the app
  // would open this step again if the service doesn't respond at the next start.
  removeLocalStorage([KEY_USER_CACHE]).catch(ErrorReporter.notify);
  refreshMember();
}

/** Closes the sign-in flow after the last step of the old registration, version 2. New members use version 3. */
export function closeSignIn(navigation: ScreenNavigation): void {
  refreshFinishedMember();
  navigation.getParent()?.goBack();
}
