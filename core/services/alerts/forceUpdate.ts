import { alert } from '@/core/platform/alert';
import { AppConfig } from '@/core/platform/appConfig';

import { openExternally } from '../opening/openExternally';

/** Long enough for the store to come up, so that the dialog is there when the member comes back. */
const RETURN_DELAY = 500;

/** Holds the app until it is updated. */
export function forceUpdate(): void {
  const update = () => {
    void openExternally(AppConfig.storeUrl);
    setTimeout(forceUpdate, RETURN_DELAY);
  };
  alert('Update Available', 'Please Update to the latest version', [{ text: 'Update Now', onPress: update }], {
    cancelable: false,
  });
}
