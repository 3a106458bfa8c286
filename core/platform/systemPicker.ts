import { isIos } from '@/core/util/system';

/**
 * The maximum time until a picker covers the app after it was opened. If the member can touch the app later than that, the
 * picker has closed, even if it never returned a result.
 */
const OPEN_MS = 2000;
/**
 * How long to wait after a picker on iOS has returned its result. At that time, the picker still covers the screen.
 * It doesn't report when it has closed.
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
 * time of the last touch in the app. A touch more than `OPEN_MS` after a picker was opened shows that the picker has closed.
 */
export const whenPickerClosed = (touchedAt: number): Promise<void> | undefined =>
  last && touchedAt < last.since + OPEN_MS ? last.closed : undefined;
