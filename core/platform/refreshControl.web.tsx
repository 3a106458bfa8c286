import { cloneElement, Component, isValidElement } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { ColorValue, RefreshControlProps, StyleProp, ViewStyle } from 'react-native';

import { REDDISH, WHITE } from '@/core/util/colors';

export type { RefreshControlProps } from 'react-native';

const SIZE = 40;
/** How far the arrow has to come down before letting go refreshes. */
const ENOUGH = 64;
const FARTHEST = 96;
const STARTS_AFTER = 8;

/** What places the list in its surroundings belongs to the frame around it, the rest to the list itself. */
const PLACING = [
  'alignSelf', 'bottom', 'flex', 'flexBasis', 'flexGrow', 'flexShrink', 'height', 'left', 'margin', 'marginBottom',
  'marginHorizontal', 'marginLeft', 'marginRight', 'marginTop', 'marginVertical', 'maxHeight', 'maxWidth', 'minHeight',
  'minWidth', 'position', 'right', 'top', 'width', 'zIndex',
] as const;

function splitStyle(style: StyleProp<ViewStyle>): { frame: ViewStyle; list: ViewStyle } {
  const list: ViewStyle = { ...StyleSheet.flatten(style) };
  const frame: ViewStyle = {};
  for (const name of PLACING) {
    if (list[name] === undefined) continue;
    Object.assign(frame, { [name]: list[name] });
    delete list[name];
  }
  return { frame, list };
}

interface Point {
  x: number;
  y: number;
}

interface State {
  /** How far the arrow has been pulled down. */
  pulled: number;
}

/** Pull to refresh for lists in the browser, with a finger or the mouse. */
export class RefreshControl extends Component<RefreshControlProps, State> {
  state: State = { pulled: 0 };

  _frame: HTMLElement | null = null;
  _start: Point | null = null;
  _isPulling = false;

  componentWillUnmount() {
    this._listen(null);
  }

  _listen = (node: unknown) => {
    const frame = node instanceof HTMLElement ? node : null;
    if (frame === this._frame) return;
    this._frame?.removeEventListener('touchstart', this._onTouchStart);
    this._frame?.removeEventListener('touchmove', this._onTouchMove);
    this._frame?.removeEventListener('touchend', this._onEnd);
    this._frame?.removeEventListener('touchcancel', this._onEnd);
    this._frame?.removeEventListener('mousedown', this._onMouseDown);
    this._stopMouse();
    this._frame = frame;
    frame?.addEventListener('touchstart', this._onTouchStart, { passive: true });
    frame?.addEventListener('touchmove', this._onTouchMove, { passive: false });
    frame?.addEventListener('touchend', this._onEnd);
    frame?.addEventListener('touchcancel', this._onEnd);
    frame?.addEventListener('mousedown', this._onMouseDown);
  };

  _stopMouse() {
    window.removeEventListener('mousemove', this._onMouseMove);
    window.removeEventListener('mouseup', this._onMouseUp);
  }

  _begin(target: EventTarget | null, point: Point) {
    this._start = null;
    if (this.props.enabled === false || this.props.refreshing || !this.props.onRefresh) return;
    // Only a list that stands at its top can be pulled, and so must every list inside it that was touched.
    for (let node = target instanceof Element ? target : null; node && node !== this._frame; node = node.parentElement) {
      if (node.scrollTop > 0) return;
    }
    this._start = point;
  }

  _move(point: Point, event: Event) {
    if (!this._start) return;
    const down = point.y - this._start.y;
    const aside = Math.abs(point.x - this._start.x);
    if (!this._isPulling) {
      if (Math.max(Math.abs(down), aside) < STARTS_AFTER) return;
      if (down <= aside) {
        this._start = null;
        return;
      }
      this._isPulling = true;
    }
    if (event.cancelable) event.preventDefault();
    // The mouse would mark the text that it is drawn over.
    window.getSelection()?.removeAllRanges();
    this.setState({ pulled: Math.min(FARTHEST, Math.max(0, down / 2)) });
  }

  _onTouchStart = (event: TouchEvent) => {
    const touch = event.touches[0];
    if (touch && event.touches.length === 1) this._begin(event.target, { x: touch.clientX, y: touch.clientY });
  };

  _onTouchMove = (event: TouchEvent) => {
    const touch = event.touches[0];
    if (touch) this._move({ x: touch.clientX, y: touch.clientY }, event);
  };

  _onMouseDown = (event: MouseEvent) => {
    if (event.button !== 0) return;
    this._begin(event.target, { x: event.clientX, y: event.clientY });
    window.addEventListener('mousemove', this._onMouseMove);
    window.addEventListener('mouseup', this._onMouseUp);
  };

  _onMouseMove = (event: MouseEvent) => this._move({ x: event.clientX, y: event.clientY }, event);

  _onMouseUp = () => {
    this._stopMouse();
    if (this._isPulling) {
      // Letting go after a pull is no press on the row beneath the pointer.
      const swallow = (event: Event) => event.stopPropagation();
      window.addEventListener('click', swallow, { capture: true, once: true });
      setTimeout(() => window.removeEventListener('click', swallow, { capture: true }), 0);
    }
    this._onEnd();
  };

  _onEnd = () => {
    const isEnough = this._isPulling && this.state.pulled >= ENOUGH;
    this._start = null;
    this._isPulling = false;
    if (this.state.pulled > 0) this.setState({ pulled: 0 });
    if (isEnough) this.props.onRefresh?.();
  };

  render() {
    const { children, colors, progressViewOffset = 0, refreshing, tintColor } = this.props;
    const { frame, list } = splitStyle(this.props.style);
    const { pulled } = this.state;
    const isShown = refreshing || pulled > 0;
    const arrowColor: ColorValue = colors?.[0] ?? tintColor ?? REDDISH;
    return (
      <View ref={this._listen} style={[frame, styles.frame]}>
        {isValidElement<{ style?: StyleProp<ViewStyle> }>(children) &&
          cloneElement(children, { style: [styles.list, list] })}
        {isShown && (
          <View
            accessibilityLabel="Memuat ulang"
            style={[
              styles.arrow,
              { top: progressViewOffset, transform: [{ translateY: refreshing ? SIZE / 2 : pulled - SIZE / 2 }] },
              !refreshing && { opacity: Math.min(1, pulled / ENOUGH) },
            ]}
          >
            <ActivityIndicator animating={refreshing || pulled >= ENOUGH} color={arrowColor} hidesWhenStopped={false} />
          </View>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', display: 'flex', flexDirection: 'column' },
  list: { flexGrow: 1, flexShrink: 1, minHeight: 0 },
  arrow: {
    position: 'absolute',
    alignSelf: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: WHITE,
    boxShadow: '0 2px 8px rgba(0, 0, 0, .25)',
    pointerEvents: 'none',
  },
});
