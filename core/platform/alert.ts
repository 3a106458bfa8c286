import { Alert } from 'react-native';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

export interface AlertOptions {
  /** Whether a touch beside it or the back button closes it; not so when absent. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

export function alert(title: string, message?: string, buttons?: readonly AlertButton[], options?: AlertOptions): void {
  Alert.alert(title, message, buttons && [...buttons], options);
}
