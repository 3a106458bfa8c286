import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { NavigationService } from '@/core/services/navigationService';
import { switchMember } from '@/core/services/switchMember';

/** Signs the member out and restarts the app for a guest. If the phone's storage is full, this may fail with a message. */
export async function signOut(): Promise<void> {
  try {
    await switchMember();
    NavigationService.restart();
  } catch (error) {
    ErrorReporter.notify(error);
    alertMessage();
  }
}
