import { Component } from 'react';
import type { ReactNode } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { labelDialog } from '@/core/platform/dialogLabel';
import { whenPickerClosed } from '@/core/platform/systemPicker';
import { BLACK } from '@/core/util/colors';
import { isBrowser, isIos } from '@/core/util/system';
import { TapArea } from '@/core/util/TapArea';
import { windowHeight, windowWidth } from '@/core/util/window';

import { MODAL_STYLE } from '../layout/sharedStyles';
import { AppColumn } from '../screen/AppColumn';
import { BottomInset, ReservedBottom } from '../screen/BottomInset';
import { KeyboardAvoider } from '../screen/KeyboardAvoider';
import { useIsScreenFocused } from '../screen/useIsScreenFocused';

import { SheetWindow } from './SheetWindow';
import { createSwipeResponder } from './swipeResponder';
import type { SwipeDirection } from './swipeResponder';

export type SheetPosition = keyof typeof MODAL_STYLE;
export type SheetMotion = 'slide' | 'fade';

export interface SheetProps {
  isVisible: boolean;
  children?: ReactNode;
  position?: SheetPosition;
  motionIn?: SheetMotion;
  motionOut?: SheetMotion;
  /** Opacity of the dark layer between the sheet and the screen behind it, from 0 to 1. */
  dimming?: number;
  /** The height of the part of the panel that stays below the screen, for a sheet that is only partly open. */
  hiddenHeight?: number;
  /** Style of the area around the panel. */
  layerStyle?: StyleProp<ViewStyle>;
  panelStyle?: StyleProp<ViewStyle>;
  /** Called when the member taps outside the panel. */
  onBackdrop?: () => void;
  /**
   * Called by the back button of Android and of browsers, by the Escape key, and by VoiceOver's escape gesture. Without
   * `onBack`, they do nothing, and the sheet stays open.
   */
  onBack?: () => void;
  swipeDirection?: SwipeDirection;
  onSwipe?: () => void;
  onShown?: () => void;
  onHidden?: () => void;
}

const OPEN_ANIMATION = { duration: 260, easing: Easing.out(Easing.cubic) };
const CLOSE_ANIMATION = { duration: 180, easing: Easing.in(Easing.quad) };

class Layer extends Component<SheetProps, { isRendered: boolean }> {
  static getDerivedStateFromProps({ isVisible }: SheetProps): { isRendered: boolean } | null {
    return isVisible ? { isRendered: true } : null;
  }

  /** `isRendered` is true while the sheet is visible, including the closing animation. */
  state = { isRendered: false };

  /** The distance in points between the panel and its completely open position. */
  readonly _offset = new Animated.Value(windowHeight);
  /** True after the opening animation has finished. */
  _isFullyOpen = false;
  /** The time of the last touch on the sheet or its backdrop. */
  _touchedAt = 0;

  // The sheet may close while a finger is dragging it. So check `isVisible` each time. If the rest of the gesture interrupted
  // the closing animation, the sheet would stay on the screen.
  readonly _swipeResponder = createSwipeResponder({
    getDirection: () => (this.props.isVisible ? this.props.swipeDirection : undefined),
    onDragDown: (distance) => this._offset.setValue((this.props.hiddenHeight ?? 0) + distance),
    onEnd: (isSwipe) => {
      if (isSwipe) this.props.onSwipe?.();
      this._open();
    },
  });

  componentDidUpdate({ isVisible: wasVisible, hiddenHeight }: SheetProps): void {
    if (!this.props.isVisible) {
      if (wasVisible) this._close();
    } else if (!wasVisible || hiddenHeight !== this.props.hiddenHeight) {
      this._open();
    }
  }

  componentWillUnmount(): void {
    this._offset.stopAnimation();
  }

  _moveTo(toValue: number, timing: typeof OPEN_ANIMATION, onFinished: () => void): void {
    Animated.timing(this._offset, { toValue, ...timing, useNativeDriver: !isBrowser }).start(({ finished }) => {
      if (finished) onFinished();
    });
  }

  /** Moves the panel to its open position, also after a drag. */
  _open = (): void => {
    if (this.props.isVisible) this._moveTo(this.props.hiddenHeight ?? 0, OPEN_ANIMATION, this._onOpened);
  };

  _onOpened = (): void => {
    if (this._isFullyOpen) return;
    this._isFullyOpen = true;
    this.props.onShown?.();
  };

  _close(): void {
    this._isFullyOpen = false;
    this._moveTo(windowHeight, CLOSE_ANIMATION, this._onClosed);
  }

  /**
   * On iPhones, the sheet's window must stay open while the photo picker or the camera covers it. If the window were closed
   * earlier, an invisible window would remain and receive every touch.
   */
  _onClosed = (): void => {
    const picker = isIos ? whenPickerClosed(this._touchedAt) : undefined;
    if (picker) void picker.then(this._hide);
    else this._hide();
  };

  _hide = (): void => {
    // The caller may have opened the sheet again since the closing animation has finished.
    if (this.props.isVisible) return;
    this.setState({ isRendered: false }, this.props.onHidden);
  };

  _onTouch = (): void => {
    this._touchedAt = Date.now();
  };

  /**
   * Ignores taps while the sheet is still opening, because they may be the second tap of a double tap on the button that
   * opened it.
   */
  _onBackdrop = (): void => {
    if (this._isFullyOpen) this.props.onBackdrop?.();
  };

  /** Returns false if the sheet is closing. The screen behind it then handles the back button. */
  _onBack = (): boolean => {
    const { isVisible, onBack } = this.props;
    if (isVisible) onBack?.();
    return isVisible;
  };

  render(): ReactNode {
    if (!this.state.isRendered) return null;
    const {
      isVisible,
      children,
      position = 'bottom',
      motionIn = 'slide',
      motionOut = motionIn,
      dimming = 0.6,
      layerStyle,
      panelStyle,
    } = this.props;
    const slides = (isVisible ? motionIn : motionOut) === 'slide';
    const fade = (opacity: number) => this._offset.interpolate({ inputRange: [0, windowHeight], outputRange: [opacity, 0] });

    return (
      <SheetWindow onBack={this._onBack}>
        {/* Handles taps beside the app's column. */}
        {isBrowser && <TapArea onTap={this._onBackdrop} />}
        <AppColumn onTouchStart={this._onTouch}>
          <Animated.View style={[styles.backdrop, { opacity: fade(dimming) }]} />
          <TapArea onTap={this._onBackdrop} />
          <KeyboardAvoider style={styles.space} pointerEvents="box-none">
            <View style={[styles.layer, MODAL_STYLE[position], layerStyle]} pointerEvents="box-none">
              <Animated.View
                ref={labelDialog}
                // Allows the panel to get the focus when the sheet opens. Screen readers and the Tab key then start here.
                tabIndex={-1}
                onAccessibilityEscape={this._onBack}
                style={[styles.panel, panelStyle, slides ? { transform: [{ translateY: this._offset }] } : { opacity: fade(1) }]}
                onLayout={this._open}
                {...this._swipeResponder.panHandlers}
              >
                <ReservedBottom value={0}>{children}</ReservedBottom>
                {position === 'bottom' && <BottomInset />}
              </Animated.View>
            </View>
          </KeyboardAvoider>
        </AppColumn>
      </SheetWindow>
    );
  }
}

/**
 * The base of every sheet, menu and dialog. It covers the whole screen. In browsers, it only darkens the app, which is a
 * column in the middle of the window.
 *
 * It only opens and closes when `isVisible` changes. Taps outside, swipes and the back button only call the callbacks. If a
 * notification or a link opens another screen, the sheet is hidden until the member returns, because it would cover that
 * screen.
 */
export function Sheet({ isVisible, ...sheet }: SheetProps) {
  const isScreenFocused = useIsScreenFocused(isVisible);
  return <Layer {...sheet} isVisible={isVisible && isScreenFocused} />;
}

const styles = StyleSheet.create({
  // The outline is transparent, because browsers would show its colour behind the round corners of a focused panel, even
  // with a width of 0.
  panel: { outlineWidth: 0, outlineStyle: 'solid', outlineColor: 'transparent' },
  backdrop: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: BLACK },
  space: { flex: 1 },
  layer: { flex: 1, justifyContent: 'center', margin: windowWidth * 0.05 },
});
