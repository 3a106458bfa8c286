import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { NavigationService } from '@/core/services/navigationService';
import { switchMember } from '@/core/services/switchMember';

/**
 * Signs the member out and restarts the app, which then shows the content for guests. If this fails, for example because the
 * phone's storage is full, shows an alert.
 */
export async function signOut(): Promise<void> {
  try {
    await switchMember();
    NavigationService.restart();
  } catch (error) {
    ErrorReporter.notify(error);
    alertMessage();
  }
}
