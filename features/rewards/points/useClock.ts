import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

const SECOND = 1000;

/** The time, anew each second, and at once when the app is in front again: until then no second counts. */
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
