import { Alert } from 'react-native';

import { whenAppActive } from './whenAppActive';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

export interface AlertOptions {
  /** True if the member can close the dialog with the back button or with a tap outside. The default is false. */
  cancelable?: boolean;
  /**
   * Called when the dialog closes although no button was pressed. On Android, this also happens when another dialog opens.
   */
  onDismiss?: () => void;
}

/**
 * Shows the system's dialog as soon as the app is in front. While another app is in front, Android would drop the dialog,
 * and iOS would leave it in the upper left corner.
 */
export function alert(title: string, message?: string, buttons?: readonly AlertButton[], options?: AlertOptions): void {
  whenAppActive(() => Alert.alert(title, message, buttons && [...buttons], options));
}
