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
/** A node of React Native's animations. Nodes refer to each other by their tags. */
interface AnimatedNode {
  value?: number;
  style?: { opacity?: number };
  props?: { style?: number };
}
type Callback = (end: { finished: boolean; value: number; offset: number }) => void;

/**
 * Simulates React Native's module for native animations. Values don't change step by step: they get their final value when
 * the animation ends.
 */
export function animatedModule(phone: System) {
  const nodes = new Map<number, AnimatedNode>();
  const values = new Map<number, number>();
  /** The tags of the nodes that animate the props of views, by the tag of the view. */
  const animatedViews = new Map<number, number>();
  const observedTags = new Set<number>();
  const running = new Map<number, (finished: boolean) => void>();
  const valueOf = (tag: number) => values.get(tag) ?? 0;
  const settle = (tag: number, value: number) => {
    values.set(tag, value);
    if (observedTags.has(tag)) phone.emit('onAnimatedValueUpdate', { tag, value, offset: 0 });
  };
  const nodeOf = (tag = 0) => nodes.get(tag);
  phone.screen.animatedOpacityOf = (viewTag) => {
    const style = nodeOf(nodeOf(animatedViews.get(viewTag))?.props?.style)?.style;
    return values.get(style?.opacity ?? 0);
  };
  return {
    ...eventEmitterMethods,
    startOperationBatch: nothing,
    finishOperationBatch: nothing,
    connectAnimatedNodes: nothing,
    disconnectAnimatedNodes: nothing,
    connectAnimatedNodeToView: (tag: number, viewTag: number) => void animatedViews.set(viewTag, tag),
    disconnectAnimatedNodeFromView: (tag: number, viewTag: number) => {
      if (animatedViews.get(viewTag) === tag) animatedViews.delete(viewTag);
    },
    restoreDefaultValues: nothing,
    addAnimatedEventToView: nothing,
    removeAnimatedEventFromView: nothing,
    createAnimatedNode: (tag: number, node: AnimatedNode) => {
      nodes.set(tag, node);
      if (node.value !== undefined) values.set(tag, node.value);
    },
    dropAnimatedNode: (tag: number) => {
      nodes.delete(tag);
      values.delete(tag);
    },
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
