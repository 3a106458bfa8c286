import { AppState } from 'react-native';

import { formatDate } from '@/core/util/dateText';

const MINUTE = 60_000;

/** As the days of messages are written. */
export const today = (): string => formatDate(new Date(), 'YYYY-MM-DD');

/** Calls back once another day has begun: "Hari ini" is over then. Gives the function that ends it. */
export function onNewDay(listener: () => void): () => void {
  let day = today();
  const check = () => {
    if (day === today()) return;
    day = today();
    listener();
  };
  // Not one wait until midnight: a phone that sleeps stops its timers.
  const timer = setInterval(check, MINUTE);
  const subscription = AppState.addEventListener('change', check);
  return () => {
    clearInterval(timer);
    subscription.remove();
  };
}
