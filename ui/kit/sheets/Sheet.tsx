import { Component } from 'react';
import type { ReactNode } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';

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
  /** The part of the panel that is visible, from 0 to 1. For example, 0.5 is a half-open sheet. */
  openness?: number;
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

type Phase =
  /** Nothing is rendered. */
  | 'hidden'
  /** The panel is rendered outside the screen. The opening animation starts when the height of the panel is known. */
  | 'measuring'
  /** The panel is open or is moving to its open position. */
  | 'open'
  | 'closing';

/** The next phase when `isVisible` becomes true. */
const PHASE_AFTER_SHOW: Partial<Record<Phase, Phase>> = { hidden: 'measuring', closing: 'open' };
/** The next phase when `isVisible` becomes false. */
const PHASE_AFTER_HIDE: Partial<Record<Phase, Phase>> = { measuring: 'closing', open: 'closing' };

interface SheetState {
  phase: Phase;
  /** How far the panel must move down to disappear from the screen. */
  hiddenOffset: number;
}

const OPEN_ANIMATION = { duration: 260, easing: Easing.out(Easing.cubic) };
const CLOSE_ANIMATION = { duration: 180, easing: Easing.in(Easing.quad) };

interface LayerProps extends SheetProps {
  /** True while another screen covers the screen of this sheet. `isVisible` is false then. */
  isCovered: boolean;
}

/** Returns true if the caller has closed the sheet, and not if the sheet is only hidden because another screen covers it. */
const isClosed = ({ isVisible, isCovered }: LayerProps, { phase }: SheetState): boolean =>
  !isVisible && !isCovered && phase === 'hidden';

class Layer extends Component<LayerProps, SheetState> {
  static getDerivedStateFromProps({ isVisible }: LayerProps, { phase }: SheetState): Partial<SheetState> | null {
    const next = (isVisible ? PHASE_AFTER_SHOW : PHASE_AFTER_HIDE)[phase];
    return next ? { phase: next } : null;
  }

  state: SheetState = { phase: 'hidden', hiddenOffset: windowHeight };

  /** The part of the panel that is on the screen, from 0 to 1. */
  readonly _progress = new Animated.Value(0);
  /**
   * True after the opening animation has finished. This isn't part of the state, because React Native only updates `_progress`
   * after it has called `_onOpened`. A panel that is rendered between the two would disappear from the screen.
   */
  _isFullyOpen = false;
  /** The time of the last touch on the sheet or its backdrop. */
  _touchedAt = 0;

  // The sheet may close while a finger is dragging it. So check `isVisible` each time. If the rest of the gesture interrupted
  // the closing animation, the sheet would stay on the screen.
  readonly _swipeResponder = createSwipeResponder({
    getDirection: () => (this.props.isVisible ? this.props.swipeDirection : undefined),
    getHiddenOffset: () => this.state.hiddenOffset,
    onDragDown: (fraction) => this._progress.setValue(this._openness() - fraction),
    onEnd: (isSwipe) => {
      if (isSwipe) this.props.onSwipe?.();
      if (this.props.isVisible) this._open();
    },
  });

  componentDidUpdate(previousProps: LayerProps, previousState: SheetState): void {
    const { openness, onHidden } = this.props;
    const { phase } = this.state;
    if (phase === 'open' && (previousState.phase !== 'open' || openness !== previousProps.openness)) this._open();
    if (phase === 'closing' && previousState.phase !== 'closing') this._close();
    if (isClosed(this.props, this.state) && !isClosed(previousProps, previousState)) onHidden?.();
  }

  componentWillUnmount(): void {
    this._progress.stopAnimation();
  }

  _openness(): number {
    return this.props.openness ?? 1;
  }

  _moveTo(toValue: number, timing: typeof OPEN_ANIMATION, onFinished: () => void): void {
    Animated.timing(this._progress, { toValue, ...timing, useNativeDriver: !isBrowser }).start(({ finished }) => {
      if (finished) onFinished();
    });
  }

  /** Moves the panel to its open position, also after a drag or after `openness` has changed. */
  _open(): void {
    this._moveTo(this._openness(), OPEN_ANIMATION, this._onOpened);
  }

  _onOpened = (): void => {
    if (this._isFullyOpen) return;
    this._isFullyOpen = true;
    this.props.onShown?.();
  };

  _close(): void {
    this._isFullyOpen = false;
    this._moveTo(0, CLOSE_ANIMATION, this._onClosed);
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

  // The caller may have opened the sheet again since the closing animation has finished.
  _hide = (): void => this.setState((_state, { isVisible }) => (isVisible ? null : { phase: 'hidden' }));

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

  _placePanel = ({ nativeEvent: { layout } }: LayoutChangeEvent): void => {
    const hiddenOffset = Math.max(windowHeight - layout.y, layout.height);
    this.setState(({ phase }) => ({ hiddenOffset, phase: phase === 'measuring' ? 'open' : phase }));
  };

  render(): ReactNode {
    const { phase, hiddenOffset } = this.state;
    if (phase === 'hidden') return null;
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
    const motion = slides
      ? { transform: [{ translateY: this._progress.interpolate({ inputRange: [0, 1], outputRange: [hiddenOffset, 0] }) }] }
      : { opacity: this._progress };

    return (
      <SheetWindow onBack={this._onBack}>
        {/* Handles taps beside the app's column, unless the panel fills the column. */}
        {isBrowser && hiddenOffset < windowHeight && <TapArea onTap={this._onBackdrop} />}
        <AppColumn pointerEvents={isVisible ? 'auto' : 'none'} onTouchStart={this._onTouch}>
          <Animated.View style={[styles.backdrop, { opacity: Animated.multiply(this._progress, dimming) }]} />
          <TapArea onTap={this._onBackdrop} />
          <KeyboardAvoider style={styles.space} pointerEvents="box-none">
            <View style={[styles.layer, MODAL_STYLE[position], layerStyle]} pointerEvents="box-none">
              <Animated.View
                ref={labelDialog}
                // Allows the panel to get the focus when the sheet opens. Screen readers and the Tab key then start here.
                tabIndex={-1}
                onAccessibilityEscape={this._onBack}
                style={[styles.panel, panelStyle, motion]}
                onLayout={this._placePanel}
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
export function Sheet(props: SheetProps) {
  const { isVisible } = props;
  const isCovered = !useIsScreenFocused(isVisible);
  return <Layer {...props} isVisible={isVisible && !isCovered} isCovered={isCovered} />;
}

const styles = StyleSheet.create({
  // The outline is transparent, because browsers would show its colour behind the round corners of a focused panel, even
  // with a width of 0.
  panel: { outlineWidth: 0, outlineStyle: 'solid', outlineColor: 'transparent' },
  backdrop: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: BLACK },
  space: { flex: 1 },
  layer: { flex: 1, justifyContent: 'center', margin: windowWidth * 0.05 },
});
