import { isIos } from '@/core/util/system';

/**
 * The maximum time until the photo picker or the camera has opened and covers the whole app. So if the member touches the app
 * later than that, the picker has closed, even if it never returned a result.
 */
const OPEN_MS = 2000;
/**
 * How long a picker on iOS may still cover the screen after it has returned its result. The app has to wait for this time,
 * because the picker doesn't report when it has closed.
 */
const CLOSE_MS = 700;

let last: { since: number; closed: Promise<void> } | undefined;

/** Call this when the photo picker or the camera opens, and pass the promise of its result. Resolves when it has closed. */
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
 * time of the last touch in the app. If the picker was opened more than `OPEN_MS` before this touch, it has closed.
 */
export const whenPickerClosed = (touchedAt: number): Promise<void> | undefined =>
  last && touchedAt < last.since + OPEN_MS ? last.closed : undefined;
