import { AppState } from 'react-native';

/**
 * After this time in the background, feeds are outdated. After a shorter time, they don't change, because the member may want to
 * continue reading.
 */
export const FEED_LIFETIME_MS = 30 * 60_000;

/**
 * Calls the listener when the app returns after at least `minAbsenceMs` in the background, because it may have missed changes.
 * Returns a function that removes the listener.
 */
export function onAppReturn(listener: () => unknown, minAbsenceMs = 0): () => void {
  let leftAt: number | undefined;
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'background') leftAt = Date.now();
    // iOS also reports "active" after a system dialog, but without "background" before it.
    if (state !== 'active' || leftAt === undefined) return;
    const absence = Date.now() - leftAt;
    leftAt = undefined;
    if (absence >= minAbsenceMs) listener();
  });
  return () => subscription.remove();
}
