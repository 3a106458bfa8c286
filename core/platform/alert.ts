import { Alert, AppState } from 'react-native';

import { isAndroid } from '@/core/util/system';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

export interface AlertOptions {
  /** Whether a touch beside it or the back button closes it; not so when absent. */
  cancelable?: boolean;
  /** It has gone without a button; on Android that also happens when another one opens. */
  onDismiss?: () => void;
}

export function alert(title: string, message?: string, buttons?: readonly AlertButton[], options?: AlertOptions): void {
  const show = () => Alert.alert(title, message, buttons && [...buttons], options);
  if (!isAndroid || AppState.currentState !== 'background') return show();
  // Android shows none while another app is in front, and forgets it.
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    subscription.remove();
    show();
  });
}
