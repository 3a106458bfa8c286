import { ErrorReporter } from '@/core/platform/errorReporter';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { KEY_USER_LAST_SKIPPED_STEP } from '@/core/storage/keys';
import { setLocalStorage } from '@/core/storage/localStorage';

/** The next start goes on after this step. False, and the member knows, when the phone couldn't write it down. */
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
