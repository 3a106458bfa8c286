import type { System } from '../system';

import { eventEmitterMethods, nothing } from './moduleDefaults';

const FRAME_MS = 1000 / 60;
/** For animations that don't define a duration, such as springs. */
const DEFAULT_DURATION_MS = 400;

interface Animation {
  frames?: readonly number[];
  iterations?: number;
  toValue?: number;
}
type Callback = (end: { finished: boolean; value: number; offset: number }) => void;

/**
 * Simulates React Native's module for native animations. Values don't change step by step: they get their final value when
 * the animation ends.
 */
export function animatedModule(phone: System) {
  const values = new Map<number, number>();
  const observedTags = new Set<number>();
  const running = new Map<number, (finished: boolean) => void>();
  const valueOf = (tag: number) => values.get(tag) ?? 0;
  const settle = (tag: number, value: number) => {
    values.set(tag, value);
    if (observedTags.has(tag)) phone.emit('onAnimatedValueUpdate', { tag, value, offset: 0 });
  };
  return {
    ...eventEmitterMethods,
    startOperationBatch: nothing,
    finishOperationBatch: nothing,
    connectAnimatedNodes: nothing,
    disconnectAnimatedNodes: nothing,
    connectAnimatedNodeToView: nothing,
    disconnectAnimatedNodeFromView: nothing,
    restoreDefaultValues: nothing,
    addAnimatedEventToView: nothing,
    removeAnimatedEventFromView: nothing,
    createAnimatedNode: (tag: number, { value }: { value?: number }) => void values.set(tag, value ?? 0),
    dropAnimatedNode: (tag: number) => void values.delete(tag),
    getValue: (tag: number, callback: (value: number) => void) => phone.later(() => callback(valueOf(tag))),
    startListeningToAnimatedNodeValue: (tag: number) => void observedTags.add(tag),
    stopListeningToAnimatedNodeValue: (tag: number) => void observedTags.delete(tag),
    setAnimatedNodeValue: settle,
    startAnimatingNode(
      id: number,
      tag: number,
      { frames, iterations = 1, toValue = valueOf(tag) }: Animation,
      callback: Callback,
    ) {
      running.set(id, (finished) => {
        running.delete(id);
        if (finished) settle(tag, frames ? valueOf(tag) + (toValue - valueOf(tag)) * frames.at(-1)! : toValue);
        callback({ finished, value: valueOf(tag), offset: 0 });
      });
      // If `iterations` is -1, the animation repeats until it is stopped. So don't end it here.
      if (iterations > 0)
        phone.after((frames ? frames.length * FRAME_MS : DEFAULT_DURATION_MS) * iterations, () => running.get(id)?.(true));
    },
    stopAnimation: (id: number) => phone.later(() => running.get(id)?.(false)),
  };
}
