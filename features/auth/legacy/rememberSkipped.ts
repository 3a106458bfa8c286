import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { KEY_USER_LAST_SKIPPED_STEP } from '@/core/storage/keys';
import { setLocalStorage } from '@/core/storage/localStorage';

/**
 * Saves on the phone which registration step was skipped, so that the next start of the app continues after this step. If
 * saving fails, shows an alert and resolves with false.
 */
export async function rememberSkipped(step: '3' | 'finish'): Promise<boolean> {
  try {
    await setLocalStorage(KEY_USER_LAST_SKIPPED_STEP, step);
    return true;
  } catch (error) {
    ErrorReporter.notify(error);
    alertMessage();
    return false;
  }
}
