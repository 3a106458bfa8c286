import { ToastAndroid } from 'react-native';

import { isAndroid } from '@/core/util/system';

import { alert } from './alert';

/** Shows a short message that disappears by itself. iOS has no such messages, so it shows a dialog. */
export function toast(text: string): void {
  if (isAndroid) ToastAndroid.show(text, ToastAndroid.SHORT);
  else alert(text);
}
