import { AppState } from 'react-native';

/** Calls `act` immediately if the app is in front, otherwise as soon as it is. */
export function whenAppActive(act: () => void): void {
  if (AppState.currentState === 'active') {
    act();
    return;
  }
  const waiting = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    waiting.remove();
    act();
  });
}
