import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { NavigationService } from '@/core/services/navigationService';
import { switchMember } from '@/core/services/switchMember';
import { setUserId } from '@/core/storage/localStorage';
import { viewerId } from '@/core/store/viewerId';

/**
 * Signs the member out and restarts the app, which then shows the content for guests. If this fails, for example because the
 * phone's storage is full, shows an alert, and the member stays signed in. The app restarts in this case, too, because the
 * member's chat and live events have already been disconnected.
 */
export async function signOut(): Promise<void> {
  try {
    await switchMember();
  } catch (error) {
    ErrorReporter.notify(error);
    alertMessage();
    // On iOS, AsyncStorage removes the member's id from its memory even if it can't delete the id from the phone. So store the
    // id again. Otherwise, the app would continue as a guest after `restart`.
    await setUserId(viewerId() ?? '').catch(() => undefined);
  }
  NavigationService.restart();
}
