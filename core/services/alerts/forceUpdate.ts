import { alert } from '@/core/platform/alert';
import { AppConfig } from '@/core/platform/appConfig';

import { openExternally } from '../opening/openExternally';

/**
 * The delay before the update dialog is shown again. The app store opens during this time, so the member only sees the dialog
 * when returning to the app.
 */
const RETURN_DELAY_MS = 500;

/** Blocks the app with a dialog until the member has installed the update. */
export function forceUpdate(): void {
  const update = () => {
    void openExternally(AppConfig.storeUrl);
    setTimeout(forceUpdate, RETURN_DELAY_MS);
  };
  alert('Update Available', 'Please Update to the latest version', [{ text: 'Update Now', onPress: update }], {
    cancelable: false,
  });
}
