export interface Layer {
  readonly name: string;
  above?: Layer;
  below?: Layer;
  isLeaving?: boolean;
}

const ANIMATION_MS = 500;

/**
 * The screens and sheets that iOS shows over an app: UIKit's chain of presented view controllers.
 *
 * `present` has no effect on a layer that already has another one above it, and UIKit doesn't report that. `dismiss` on a
 * layer with another one above it closes only the upper one. A layer counts as presented until its closing animation has
 * ended.
 *
 * React Native (RCTModalHostViewComponentView.mm) calls both only once for each modal, and doesn't check whether the call
 * had an effect.
 */
export class Layers {
  readonly app: Layer = { name: 'the app' };

  constructor(private readonly reportProblem: (what: string) => void) {}

  /** The topmost layer. It receives every touch. */
  get top(): Layer {
    let layer = this.app;
    while (layer.above) layer = layer.above;
    return layer;
  }

  /** The topmost layer that isn't closing. Libraries present their own screens on this one: RCTPresentedViewController. */
  get front(): Layer {
    let layer = this.app;
    while (layer.above && !layer.above.isLeaving) layer = layer.above;
    return layer;
  }

  /** Returns false if the layer can't be shown. */
  present(layer: Layer, on: Layer, isAnimated = true, done = () => undefined as void): boolean {
    if (on.above || on.isLeaving) {
      this.reportProblem(`${layer.name} is never shown: ${on.name} ${on.above ? `still shows ${on.above.name}` : 'is leaving'}`);
      return false;
    }
    on.above = layer;
    layer.below = on;
    setTimeout(done, isAnimated ? ANIMATION_MS : 10);
    return true;
  }

  dismiss(layer: Layer, isAnimated = true): void {
    if (layer.above)
      this.reportProblem(`${layer.name} stays over the app, unseen: it was closed while ${layer.above.name} lay over it`);
    const leaving = layer.above ?? layer;
    const { below } = leaving;
    if (leaving.isLeaving || !below) return;
    leaving.isLeaving = true;
    const leave = () => void (below.above = undefined);
    if (isAnimated) setTimeout(leave, ANIMATION_MS);
    else leave();
  }
}
