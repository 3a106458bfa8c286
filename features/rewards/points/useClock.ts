import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

const SECOND = 1000;

/**
 * Returns the current time and updates it every second. Also updates it when the app returns from the background, because
 * the timer may have been paused there.
 */
export function useClock(): number {
  const [now, setNow] = useState(() => Date.now());
  useEffect(() => {
    const tick = () => setNow(Date.now());
    const timer = setInterval(tick, SECOND);
    const subscription = AppState.addEventListener('change', tick);
    return () => {
      clearInterval(timer);
      subscription.remove();
    };
  }, []);
  return now;
}
