export interface Layer {
  readonly name: string;
  above?: Layer;
  below?: Layer;
  isLeaving?: boolean;
}

const MOTION = 500;

/**
 * What lies over an iPhone's app: UIKit's chain of presented view controllers, with its rules.
 * - `present` on one that presents another already is dropped, and nobody is told.
 * - `dismiss` on one that presents another dismisses only that one, not itself.
 * - One counts as presented until its animation has ended.
 *
 * RCTModalHostViewComponentView.mm calls each once for a modal, and never looks whether it came to anything.
 */
export class Layers {
  readonly app: Layer = { name: 'the app' };

  constructor(private readonly refuse: (what: string) => void) {}

  /** The one that takes every touch. */
  get top(): Layer {
    let layer = this.app;
    while (layer.above) layer = layer.above;
    return layer;
  }

  /** The one that libraries put theirs on: RCTPresentedViewController. */
  get front(): Layer {
    let layer = this.app;
    while (layer.above && !layer.above.isLeaving) layer = layer.above;
    return layer;
  }

  /** Gives whether it is shown. */
  present(layer: Layer, on: Layer, isAnimated = true, done = () => undefined as void): boolean {
    if (on.above || on.isLeaving) {
      this.refuse(`${layer.name} is never shown: ${on.name} ${on.above ? `still shows ${on.above.name}` : 'is leaving'}`);
      return false;
    }
    on.above = layer;
    layer.below = on;
    setTimeout(done, isAnimated ? MOTION : 10);
    return true;
  }

  dismiss(layer: Layer, isAnimated = true): void {
    if (layer.above) this.refuse(`${layer.name} stays over the app, unseen: it was closed while ${layer.above.name} lay over it`);
    const leaving = layer.above ?? layer;
    const { below } = leaving;
    if (leaving.isLeaving || !below) return;
    leaving.isLeaving = true;
    const leave = () => void (below.above = undefined);
    if (isAnimated) setTimeout(leave, MOTION);
    else leave();
  }
}
