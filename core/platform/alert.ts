import { Alert } from 'react-native';

import { whenAppActive } from './whenAppActive';

export interface AlertButton {
  text: string;
  onPress?: () => void;
}

/**
 * Shows the system's dialog as soon as the app is in front. While another app is in front, Android would drop the dialog, and iOS
 * would leave it in the upper left corner.
 *
 * The member can only close the dialog with its buttons. On Android, opening another dialog also closes this one, and then calls
 * `onDismiss`.
 */
export function alert(title: string, message?: string, buttons?: readonly AlertButton[], onDismiss?: () => void): void {
  whenAppActive(() => Alert.alert(title, message, buttons && [...buttons], { onDismiss }));
}
