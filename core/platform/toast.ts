import { ToastAndroid } from 'react-native';

import { isAndroid } from '@/core/util/system';

import { alert } from './alert';

/** Shows a short message that disappears by itself. On iOS, there are no such messages, so a dialog is shown instead. */
export function toast(text: string): void {
  if (isAndroid) ToastAndroid.show(text, ToastAndroid.SHORT);
  else alert(text);
}
