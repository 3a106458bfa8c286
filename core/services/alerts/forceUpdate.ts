import { alert } from '@/core/platform/alert';
import { AppConfig } from '@/core/platform/appConfig';

import { openExternally } from '../opening/openExternally';

/**
 * The delay before the update dialog is shown again. The app store opens during this time, so the member only sees the dialog
 * when returning to the app.
 */
const RETURN_DELAY_MS = 500;

let isBlocked = false;

function showDialog(): void {
  const update = () => {
    void openExternally(AppConfig.storeUrl);
    setTimeout(showDialog, RETURN_DELAY_MS);
  };
  // On Android, every new dialog closes the previous one. So show this dialog again in `onDismiss`.
  alert('Update Available', 'Please Update to the latest version', [{ text: 'Update Now', onPress: update }], showDialog);
}

/** Blocks the app with a dialog until the member has installed the update. */
export function forceUpdate(): void {
  // The app may start again in the same process, for example after a sign-in. On Android, a second update dialog would close
  // the first one. The first one would then open again and close the second one, and so on.
  if (isBlocked) return;
  isBlocked = true;
  showDialog();
}
