import { Alert } from 'react-native';

import { whenAppActive } from './whenAppActive';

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

/**
 * While another app is in front, Android shows none, and forgets it. iPhones lay it into the upper left corner, where it stays.
 */
export function alert(title: string, message?: string, buttons?: readonly AlertButton[], options?: AlertOptions): void {
  whenAppActive(() => Alert.alert(title, message, buttons && [...buttons], options));
}
