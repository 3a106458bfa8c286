import { AppState } from 'react-native';

/** At once, or as soon as the app is in front. */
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
