import { isIos } from '@/core/util/system';

/** By then a picker lies over the app: whoever still touches that has none before them, whatever became of its answer. */
const COMES = 2000;
/** The pickers of iOS answer while they still cover the screen, and nothing tells when they have gone. */
const LEAVES = 700;

let last: { since: number; gone: Promise<void> } | undefined;

/** A picker opens. Resolves once it has gone. */
export function pickerOpens(answer: Promise<unknown>): Promise<void> {
  const gone = answer
    .catch(() => undefined)
    .then(() => (isIos ? new Promise((resolve) => setTimeout(resolve, LEAVES)) : undefined))
    .then(() => {
      if (last?.gone === gone) last = undefined;
    });
  last = { since: Date.now(), gone };
  return gone;
}

/** The end of the picker that lies over the app, or comes just now. The last touch that the app has felt tells of one that is lost. */
export const pickerGone = (touchedAt: number): Promise<void> | undefined =>
  last && touchedAt < last.since + COMES ? last.gone : undefined;
