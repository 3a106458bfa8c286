import { ErrorReporter } from '@/core/platform/errorReporter';
import { refreshMember } from '@/core/services/refreshMember';
import { KEY_USER_CACHE } from '@/core/storage/keys';
import { removeLocalStorage } from '@/core/storage/localStorage';
import type { ScreenNavigation } from '@/ui/kit/screen/screenProps';

/** After the last step of an older registration the app knows the finished member. */
export function refreshFinishedMember(): void {
  // What the last start has kept would lead the next one back to a step that is done, if the service doesn't answer then.
  removeLocalStorage([KEY_USER_CACHE]).catch(ErrorReporter.notify);
  refreshMember();
}

/** The sign-in flow closes over the app. */
export function closeSignIn(navigation: ScreenNavigation): void {
  refreshFinishedMember();
  navigation.getParent()?.goBack();
}
