import { AppState } from 'react-native';

import { formatDate } from '@/core/util/dateText';

const MINUTE = 60_000;

/** Returns today's date as "YYYY-MM-DD", to compare it with the dates of messages. */
export const today = (): string => formatDate(new Date(), 'YYYY-MM-DD');

/**
 * Calls the listener when a new day begins. The messages of the previous day must then no longer be shown under "Hari ini"
 * (today). Returns a function that removes the listener.
 */
export function onNewDay(listener: () => void): () => void {
  let day = today();
  const check = () => {
    if (day === today()) return;
    day = today();
    listener();
  };
  // A single timeout until midnight would be late, because timers stop while the phone sleeps.
  const timer = setInterval(check, MINUTE);
  const subscription = AppState.addEventListener('change', check);
  return () => {
    clearInterval(timer);
    subscription.remove();
  };
}
