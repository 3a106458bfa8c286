import { Alert, ToastAndroid } from 'react-native';

import { isAndroid } from '@/core/util/system';

/** A short note that goes by itself. iOS has no such thing and shows a dialog. */
export function toast(text: string): void {
  if (isAndroid) ToastAndroid.show(text, ToastAndroid.SHORT);
  else Alert.alert(text);
}
