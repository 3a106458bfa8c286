export interface Layer {
  readonly name: string;
  above?: Layer;
  below?: Layer;
  isLeaving?: boolean;
}

const ANIMATION_MS = 500;

/**
 * Simulates the screens and sheets that iOS shows over an app: UIKit's chain of presented view controllers. Each of them is a
 * layer here, and only the topmost layer receives touches. UIKit has three rules:
 *
 * - A layer can't be shown on a layer that already has another one above it. UIKit ignores such a call without an error.
 * - If a layer is dismissed while another one is above it, only the upper one closes.
 * - A layer counts as open until its closing animation has ended.
 *
 * React Native (RCTModalHostViewComponentView.mm) shows and dismisses each modal with a single call, and doesn't check
 * whether the call had an effect.
 */
export class Layers {
  readonly app: Layer = { name: 'the app' };

  constructor(readonly _reportProblem: (what: string) => void) {}

  get top(): Layer {
    let layer = this.app;
    while (layer.above) layer = layer.above;
    return layer;
  }

  /**
   * The topmost layer that isn't closing. Native libraries get this layer from React Native's `RCTPresentedViewController`,
   * and show their own screens on it.
   */
  get front(): Layer {
    let layer = this.app;
    while (layer.above && !layer.above.isLeaving) layer = layer.above;
    return layer;
  }

  /** Returns false if the layer can't be shown. */
  present(layer: Layer, on: Layer, isAnimated = true, done = () => undefined as void): boolean {
    if (on.above || on.isLeaving) {
      const reason = on.above ? `${on.above.name} is still above ${on.name}` : `${on.name} is closing`;
      this._reportProblem(`${layer.name} never appears, because ${reason}`);
      return false;
    }
    on.above = layer;
    layer.below = on;
    setTimeout(done, isAnimated ? ANIMATION_MS : 10);
    return true;
  }

  dismiss(layer: Layer, isAnimated = true): void {
    if (layer.above)
      this._reportProblem(
        `${layer.name} becomes invisible, but still blocks all touches: it was closed while ${layer.above.name} was above it`,
      );
    const leaving = layer.above ?? layer;
    const { below } = leaving;
    if (leaving.isLeaving || !below) return;
    leaving.isLeaving = true;
    const leave = () => void (below.above = undefined);
    if (isAnimated) setTimeout(leave, ANIMATION_MS);
    else leave();
  }
}
