import { isIos } from '@/core/util/system';

/** By then a picker lies over the app: whoever still touches that has none before them, whatever became of its answer. */
const OPEN_MS = 2000;
/** The pickers of iOS answer while they still cover the screen, and nothing tells when they have gone. */
const CLOSE_MS = 700;

let last: { since: number; closed: Promise<void> } | undefined;

/** A picker opens. Resolves once it has gone. */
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

/** The end of the picker that lies over the app, or comes just now. The last touch that the app has felt tells of one that is lost. */
export const pickerClosed = (touchedAt: number): Promise<void> | undefined =>
  last && touchedAt < last.since + OPEN_MS ? last.closed : undefined;
