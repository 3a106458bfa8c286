import { alert } from '@/core/platform/alert';
import { AppConfig } from '@/core/platform/appConfig';

import { openExternally } from '../opening/openExternally';

/**
 * In milliseconds. Gives the app store time to open before the dialog appears again. The member then sees the dialog when
 * returning to the app.
 */
const RETURN_DELAY = 500;

/** Blocks the app with a dialog until the member has installed the update. */
export function forceUpdate(): void {
  const update = () => {
    void openExternally(AppConfig.storeUrl);
    setTimeout(forceUpdate, RETURN_DELAY);
  };
  alert('Update Available', 'Please Update to the latest version', [{ text: 'Update Now', onPress: update }], {
    cancelable: false,
  });
}
