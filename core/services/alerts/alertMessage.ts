import { alert } from '@/core/platform/alert';

import { STANDARD_ALERT } from './standardAlert';

/** Shows a dialog with an OK button. Without `title` and `text`, the dialog says that something went wrong. */
export function alertMessage(title?: string | null, text?: string | null, onOk?: () => void): void {
  alert(title || STANDARD_ALERT.title, text || STANDARD_ALERT.text, [{ text: 'OK', onPress: onOk }]);
}
