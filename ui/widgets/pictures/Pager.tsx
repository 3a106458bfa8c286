import { Component } from 'react';
import type { ReactNode } from 'react';
import { Animated, Easing, PanResponder, StyleSheet, View } from 'react-native';
import type { GestureResponderEvent, LayoutChangeEvent, PanResponderGestureState } from 'react-native';

import { WP100 } from '@/core/util/sizes';
import { adjustableProps } from '@/ui/kit/fields/adjustableProps';
import { dampedOffset, pageAfterSwipe } from '@/ui/kit/tabs/pageSwipe';

import { clampZoom, zoomAfterPinch, UNZOOMED } from './zoom';
import type { Zoom } from './zoom';

interface Props {
  count: number;
  /** The index of the visible page. */
  index: number;
  onIndexChange: (index: number) => void;
  renderPage: (index: number) => ReactNode;
  /** The screen reader's label for the visible page. */
  accessibilityLabel: string;
  onTap?: () => void;
  /** Called when the member swipes back from the first page. */
  onPastStart?: () => void;
  onLongPress?: (index: number) => void;
  /** Allows zooming with two fingers. */
  zoomable?: boolean;
}

interface State {
  width: number;
  height: number;
}

interface Touch {
  x: number;
  y: number;
  /** The distance between two fingers, or 0 for a single finger. */
  distance: number;
}

const PAGE_ANIMATION = { duration: 220, easing: Easing.out(Easing.cubic), useNativeDriver: false };
/** A touch that moves less than this counts as a tap, because fingers are never completely still. */
const MAX_TAP_MOVEMENT = 8;
const LONG_PRESS_MS = 500;

function touchOf({ touches, locationX, locationY }: GestureResponderEvent['nativeEvent']): Touch {
  const [one, other] = touches;
  if (!one) return { x: locationX, y: locationY, distance: 0 };
  if (!other) return { x: one.locationX, y: one.locationY, distance: 0 };
  return {
    x: (one.locationX + other.locationX) / 2,
    y: (one.locationY + other.locationY) / 2,
    distance: Math.max(Math.hypot(one.locationX - other.locationX, one.locationY - other.locationY), 1),
  };
}

/** Pages next to each other. The member swipes between them, or drags them with the mouse. */
export class Pager extends Component<Props, State> {
  state: State = { width: WP100, height: 0 };

  _offset = new Animated.Value(-this.props.index * WP100);
  _scale = new Animated.Value(1);
  _move = new Animated.ValueXY();
  _zoom: Zoom = UNZOOMED;
  /**
   * The position of the fingers and the zoom of the page at the start of the gesture. A new gesture starts when the number
   * of fingers changes.
   */
  _gestureStart: { touch: Touch; zoom: Zoom } | null = null;
  _dragged = 0;
  _hasMoved = false;
  _startedAt = 0;
  _longPress: ReturnType<typeof setTimeout> | undefined;

  _responder = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: (event) => this._onStart(event),
    onPanResponderMove: (event) => this._onMove(event),
    onPanResponderRelease: (_event, gesture) => this._onEnd(gesture),
    onPanResponderTerminate: () => this._settle(this.props.index),
  });

  _adjustable = adjustableProps((direction) => {
    const next = this.props.index + direction;
    if (next >= 0 && next < this.props.count) this.props.onIndexChange(next);
  });

  componentDidUpdate(before: Props) {
    if (before.index !== this.props.index || before.count !== this.props.count) this._settle(this.props.index);
  }

  componentWillUnmount() {
    clearTimeout(this._longPress);
  }

  _onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height, width } = nativeEvent.layout;
    this._offset.setValue(-this.props.index * width);
    this.setState({ height, width });
  };

  _applyZoom(zoom: Zoom) {
    this._zoom = zoom;
    this._scale.setValue(zoom.scale);
    this._move.setValue({ x: zoom.x, y: zoom.y });
  }

  _onStart({ nativeEvent }: GestureResponderEvent) {
    const { index, onLongPress } = this.props;
    this._gestureStart = { touch: touchOf(nativeEvent), zoom: this._zoom };
    this._hasMoved = false;
    this._startedAt = Date.now();
    // If the previous swipe is still being animated, jump to its end. Otherwise, two pages would stay half visible after a tap.
    this._drag(0);
    clearTimeout(this._longPress);
    if (!onLongPress) return;
    this._longPress = setTimeout(() => {
      if (this._hasMoved) return;
      this._hasMoved = true;
      onLongPress(index);
    }, LONG_PRESS_MS);
  }

  _onMove({ nativeEvent }: GestureResponderEvent) {
    const touch = touchOf(nativeEvent);
    if (!this._gestureStart || touch.distance > 0 !== this._gestureStart.touch.distance > 0)
      this._gestureStart = { touch, zoom: this._zoom };
    const { touch: start, zoom } = this._gestureStart;
    const move = { x: touch.x - start.x, y: touch.y - start.y };
    if (Math.hypot(move.x, move.y) > MAX_TAP_MOVEMENT || touch.distance) this._hasMoved = true;
    if (!this._hasMoved) return;

    if (this.props.zoomable && touch.distance) {
      // The member may have begun to swipe with one finger.
      if (this._dragged) this._drag(0);
      const middle = { x: start.x - this.state.width / 2, y: start.y - this.state.height / 2 };
      this._applyZoom(clampZoom(zoomAfterPinch(zoom, touch.distance / start.distance, middle, move), this.state));
    } else if (zoom.scale > 1) {
      this._applyZoom(clampZoom({ ...zoom, x: zoom.x + move.x, y: zoom.y + move.y }, this.state));
    } else {
      this._drag(move.x);
    }
  }

  _drag(dragged: number) {
    this._dragged = dragged;
    this._offset.setValue(-this.props.index * this.state.width + dampedOffset(dragged, this.props));
  }

  _onEnd({ vx }: PanResponderGestureState) {
    const { index, onIndexChange, onTap, onPastStart } = this.props;
    clearTimeout(this._longPress);
    if (!this._hasMoved) {
      if (Date.now() - this._startedAt < LONG_PRESS_MS) onTap?.();
      return;
    }
    if (this._zoom.scale > 1) return;
    const next = pageAfterSwipe(this._dragged, vx, this.state.width, this.props);
    if (next !== index) return onIndexChange(next);
    this._settle(index);
    // Find out whether the member has swiped back from the first page. `pageAfterSwipe` never returns a page before the first
    // one. So check whether the same swipe would lead from a second page back to the first one.
    if (index === 0 && pageAfterSwipe(this._dragged, vx, this.state.width, { index: 1, count: 2 }) === 0) onPastStart?.();
  }

  _settle(index: number) {
    clearTimeout(this._longPress);
    this._applyZoom(UNZOOMED);
    Animated.timing(this._offset, { toValue: -index * this.state.width, ...PAGE_ANIMATION }).start();
  }

  _renderPage(page: number) {
    const { index, renderPage } = this.props;
    // The pages next to the visible page are also rendered, so that they are ready when the member swipes.
    if (Math.abs(page - index) > 1) return null;
    const transform = [{ translateX: this._move.x }, { translateY: this._move.y }, { scale: this._scale }];
    return (
      <Animated.View
        key={page}
        aria-hidden={page !== index}
        style={[styles.page, { left: page * this.state.width, width: this.state.width }, page === index ? { transform } : null]}
      >
        {renderPage(page)}
      </Animated.View>
    );
  }

  render() {
    const { accessibilityLabel, count, index } = this.props;
    const screenReaderProps = count > 1 && {
      ...this._adjustable,
      'aria-label': accessibilityLabel,
      'aria-valuemin': 1,
      'aria-valuemax': count,
      'aria-valuenow': index + 1,
      'aria-valuetext': `${index + 1} dari ${count}`,
    };
    return (
      <View {...this._responder.panHandlers} {...screenReaderProps} onLayout={this._onLayout} style={styles.frame}>
        <Animated.View style={[styles.strip, { transform: [{ translateX: this._offset }] }]}>
          {Array.from({ length: count }, (_page, page) => this._renderPage(page))}
        </Animated.View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // Without `touchAction` and `userSelect`, a swipe in a browser would also scroll or zoom the web page, or select text.
  frame: { flex: 1, overflow: 'hidden', ...{ touchAction: 'none', userSelect: 'none' } },
  strip: { flex: 1, pointerEvents: 'none' },
  page: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
});
