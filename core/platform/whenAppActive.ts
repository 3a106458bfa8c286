import { AppState } from 'react-native';

/** Calls the callback immediately if the app is in the foreground. If not, waits until the member returns to the app. */
export function whenAppActive(callback: () => void): void {
  if (AppState.currentState === 'active') {
    callback();
    return;
  }
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    subscription.remove();
    callback();
  });
}
