import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { NavigationService } from '@/core/services/navigationService';
import { switchMember } from '@/core/services/switchMember';

/**
 * Signs the member out and restarts the app, which then shows the content for guests. The app also restarts if this fails, because
 * the member's chat and live events have already been disconnected.
 */
export async function signOut(): Promise<void> {
  try {
    await switchMember();
  } catch (error) {
    ErrorReporter.notify(error);
    alertMessage();
  }
  NavigationService.restart();
}
