import { PureComponent } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import type { GestureResponderEvent, LayoutChangeEvent, PanResponderGestureState, StyleProp, ViewStyle } from 'react-native';

import { PALE_BLUE, REDDISH } from '@/core/util/colors';
import { isBrowser } from '@/core/util/system';
import { MAX_TAP_MOVEMENT } from '@/core/util/TapArea';

import { adjustableProps } from './adjustableProps';

interface Props {
  /** The current value, from 0 to `maximumValue`. While `maximumValue` is unknown, both are 0. */
  value: number;
  maximumValue: number;
  /** Called with every new value, even while the finger is still moving the knob. */
  onValueChange: (value: number) => void;
  /** Called when the member lifts the finger, and after each change with a screen reader or an arrow key. */
  onSlidingComplete?: (value: number) => void;
  maximumTrackTintColor?: string;
  accessibilityLabel: string;
  /** The value as a text for screen readers, for example "1:30". */
  valueText?: string;
  style?: StyleProp<ViewStyle>;
}

interface State {
  width: number;
  /** The value at the finger's position. Null while nobody touches the slider. */
  draggedValue: number | null;
}

const THUMB = 14;
/** A screen reader or an arrow key changes the value by this fraction of `maximumValue`. */
const STEP = 0.05;

/** A line with a knob that the member drags, for example to seek in a song or a video. */
export class Slider extends PureComponent<Props, State> {
  state: State = { width: 0, draggedValue: null };
  _start = 0;
  /**
   * True while the finger moves the knob. In browsers, it only becomes true after a horizontal movement, because a vertical
   * one scrolls the page.
   */
  _isSliding = false;

  _responder = PanResponder.create({
    onStartShouldSetPanResponder: () => this.props.maximumValue > 0,
    // While the finger moves the knob, a surrounding list must not take over the gesture and scroll.
    onPanResponderTerminationRequest: () => !this._isSliding,
    onPanResponderGrant: ({ nativeEvent }: GestureResponderEvent) => {
      this._start = nativeEvent.locationX;
      this._isSliding = !isBrowser;
      if (this._isSliding) this._slide(0);
    },
    onPanResponderMove: (_event, { dx, dy }: PanResponderGestureState) => {
      this._isSliding ||= Math.abs(dx) > Math.max(Math.abs(dy), MAX_TAP_MOVEMENT);
      if (this._isSliding) this._slide(dx);
    },
    onPanResponderRelease: (_event, { dx, dy }: PanResponderGestureState) => {
      if (!this._isSliding && Math.hypot(dx, dy) < MAX_TAP_MOVEMENT) this._slide(0, this._onRelease);
      else this._onRelease();
    },
    onPanResponderTerminate: () => this._onRelease(),
  });

  _slide(dx: number, then?: () => void) {
    const { maximumValue, onValueChange } = this.props;
    const space = this.state.width - THUMB;
    if (space <= 0) return;
    const fraction = Math.min(Math.max((this._start + dx - THUMB / 2) / space, 0), 1);
    const draggedValue = Math.round(fraction * maximumValue);
    this.setState({ draggedValue }, then);
    onValueChange(draggedValue);
  }

  _onRelease = () => {
    const { draggedValue } = this.state;
    this.setState({ draggedValue: null });
    if (draggedValue !== null) this.props.onSlidingComplete?.(draggedValue);
  };

  _step(direction: number) {
    const { maximumValue, onSlidingComplete, onValueChange, value } = this.props;
    if (maximumValue <= 0) return;
    const next = Math.round(Math.min(Math.max(value + direction * STEP * maximumValue, 0), maximumValue));
    onValueChange(next);
    onSlidingComplete?.(next);
  }

  _adjustable = adjustableProps((direction) => this._step(direction));

  _onLayout = ({ nativeEvent }: LayoutChangeEvent) => this.setState({ width: nativeEvent.layout.width });

  render() {
    const { accessibilityLabel, maximumTrackTintColor = PALE_BLUE, maximumValue, style, value, valueText } = this.props;
    const { draggedValue, width } = this.state;
    const now = Math.min(Math.max(draggedValue ?? value, 0), Math.max(maximumValue, 0));
    const left = maximumValue > 0 ? (now / maximumValue) * Math.max(width - THUMB, 0) : 0;
    return (
      <View
        {...this._responder.panHandlers}
        {...this._adjustable}
        aria-label={accessibilityLabel}
        aria-valuemin={0}
        aria-valuemax={maximumValue}
        aria-valuenow={now}
        aria-valuetext={valueText}
        onLayout={this._onLayout}
        style={[styles.area, style]}
      >
        <View style={[styles.track, { backgroundColor: maximumTrackTintColor }]}>
          <View style={[styles.played, { width: left + THUMB / 2 }]} />
        </View>
        <View style={[styles.thumb, { left }]} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // The line is thin, so the area around it reacts to the finger, too. Without `touchAction`, browsers would treat a
  // horizontal movement of the knob as scrolling.
  area: { height: 44, justifyContent: 'center', ...(isBrowser && { touchAction: 'pan-y' }) },
  track: { height: 4, borderRadius: 2, overflow: 'hidden', pointerEvents: 'none' },
  played: { height: '100%', backgroundColor: REDDISH },
  thumb: {
    position: 'absolute',
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    backgroundColor: REDDISH,
    pointerEvents: 'none',
  },
});
