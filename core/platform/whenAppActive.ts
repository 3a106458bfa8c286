import { AppState } from 'react-native';

/** Calls the callback immediately if the app is in front. If another app is in front, waits until the member returns. */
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
