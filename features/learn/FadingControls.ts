import { Animated } from 'react-native';

import { onScreenReader } from '@/core/platform/screenReader';
import { isBrowser } from '@/core/util/system';
import { INVISIBLE_BUT_TOUCHABLE } from '@/ui/kit/layout/sharedStyles';

const DURATION_MS = 2000;

/** Shows the controls of a video for a moment after each tap. While a screen reader is on, they stay visible. */
export class FadingControls {
  /** The opacity of the controls. While they are hidden, members can still press them. */
  opacity = new Animated.Value(INVISIBLE_BUT_TOUCHABLE);
  /** True from the start of the controls' fade-in until the end of their fade-out. */
  isVisible = false;

  _timer?: ReturnType<typeof setTimeout>;
  _hasScreenReader = false;

  /** Adds a listener for screen readers. Returns a function that removes it, and also stops the timer and the animation. */
  start(): () => void {
    const unsubscribe = onScreenReader(this._onReader);
    return () => {
      unsubscribe();
      clearTimeout(this._timer);
      this.opacity.stopAnimation();
    };
  }

  /** Called when a screen reader is turned on or off. Screen readers skip invisible views, so the controls must be visible. */
  _onReader = (isOn: boolean) => {
    if (isOn === this._hasScreenReader) return;
    this._hasScreenReader = isOn;
    this.show();
  };

  show = () => {
    clearTimeout(this._timer);
    this.isVisible = true;
    this._fade(1, 400, () => {
      if (!this._hasScreenReader) this._timer = setTimeout(this._hide, DURATION_MS);
    });
  };

  _hide = () =>
    this._fade(INVISIBLE_BUT_TOUCHABLE, 500, () => {
      this.isVisible = false;
    });

  _fade(toValue: number, duration: number, onEnd: () => void) {
    Animated.timing(this.opacity, { toValue, duration, useNativeDriver: !isBrowser, isInteraction: false }).start(
      ({ finished }) => finished && onEnd(),
    );
  }
}
