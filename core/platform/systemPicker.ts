import { isIos } from '@/core/util/system';

/**
 * After this time, a picker that was opened certainly covers the app. If the member touches the app later than that, the
 * picker must have closed, even if it never returned a result.
 */
const OPEN_MS = 2000;
/**
 * Pickers on iOS return their result while they still cover the screen, and don't report when they have closed. So wait for
 * this long.
 */
const CLOSE_MS = 700;

let last: { since: number; closed: Promise<void> } | undefined;

/** Call this when a picker opens. Resolves when the picker has closed. */
export function trackPicker(response: Promise<unknown>): Promise<void> {
  const closed = response
    .catch(() => undefined)
    .then(() => (isIos ? new Promise((resolve) => setTimeout(resolve, CLOSE_MS)) : undefined))
    .then(() => {
      if (last?.closed === closed) last = undefined;
    });
  last = { since: Date.now(), closed };
  return closed;
}

/**
 * Returns a promise that resolves when the open picker has closed, or `undefined` if no picker is open. `touchedAt` is the
 * time of the last touch in the app. If that was more than `OPEN_MS` after the picker was opened, the picker has closed.
 */
export const whenPickerClosed = (touchedAt: number): Promise<void> | undefined =>
  last && touchedAt < last.since + OPEN_MS ? last.closed : undefined;
