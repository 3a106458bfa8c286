import { cloneElement, Component, isValidElement } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { ColorValue, RefreshControlProps, StyleProp, ViewStyle } from 'react-native';

import { REDDISH, WHITE } from '@/core/util/colors';

import { BrowserDrag } from './browserDrag';

export type { RefreshControlProps } from 'react-native';

const SIZE = 40;
/** How far the spinner must be pulled down to refresh the list, in pixels. */
const REFRESH_DISTANCE = 64;
const MAX_PULL = 96;

/**
 * Styles that position the list in its parent. They are applied to the frame around the list, and all other styles to
 * the list itself.
 */
const LAYOUT_STYLES = [
  'alignSelf',
  'bottom',
  'flex',
  'flexBasis',
  'flexGrow',
  'flexShrink',
  'height',
  'left',
  'margin',
  'marginBottom',
  'marginHorizontal',
  'marginLeft',
  'marginRight',
  'marginTop',
  'marginVertical',
  'maxHeight',
  'maxWidth',
  'minHeight',
  'minWidth',
  'position',
  'right',
  'top',
  'width',
  'zIndex',
] as const;

function splitStyle(style: StyleProp<ViewStyle>): { frame: ViewStyle; list: ViewStyle } {
  const list: ViewStyle = { ...StyleSheet.flatten(style) };
  const frame: ViewStyle = {};
  for (const name of LAYOUT_STYLES) {
    if (list[name] === undefined) continue;
    Object.assign(frame, { [name]: list[name] });
    delete list[name];
  }
  return { frame, list };
}

interface State {
  /** How far the spinner has been pulled down, in pixels. */
  pulled: number;
}

/** Pull to refresh for lists in browsers, with a finger or the mouse. */
export class RefreshControl extends Component<RefreshControlProps, State> {
  state: State = { pulled: 0 };

  _drag = new BrowserDrag({
    // Called for the touched element and each of its parents. The spinner can only be pulled down if all of them,
    // including inner lists, are scrolled to their top.
    canStart: ({ scrollTop }) => scrollTop <= 0,
    shouldCapture: ({ x, y }) => y > Math.abs(x) && this._isReady(),
    onMove: ({ y }) => this.setState({ pulled: Math.min(MAX_PULL, Math.max(0, y / 2)) }),
    onEnd: ({ y }) => {
      this.setState({ pulled: 0 });
      if (y / 2 >= REFRESH_DISTANCE) this.props.onRefresh?.();
    },
  });

  _isReady(): boolean {
    const { enabled = true, refreshing, onRefresh } = this.props;
    return enabled && !refreshing && !!onRefresh;
  }

  render() {
    const { children, colors, progressViewOffset = 0, refreshing, tintColor } = this.props;
    const { frame, list } = splitStyle(this.props.style);
    const { pulled } = this.state;
    const isShown = refreshing || pulled > 0;
    const color: ColorValue = colors?.[0] ?? tintColor ?? REDDISH;
    return (
      <View ref={this._drag.watch} style={[frame, styles.frame]}>
        {isValidElement<{ style?: StyleProp<ViewStyle> }>(children) && cloneElement(children, { style: [styles.list, list] })}
        {isShown && (
          <View
            accessibilityLabel="Memuat ulang"
            style={[
              styles.spinner,
              { top: progressViewOffset, transform: [{ translateY: refreshing ? SIZE / 2 : pulled - SIZE / 2 }] },
              !refreshing && { opacity: Math.min(1, pulled / REFRESH_DISTANCE) },
            ]}
          >
            <ActivityIndicator animating={refreshing || pulled >= REFRESH_DISTANCE} color={color} hidesWhenStopped={false} />
          </View>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', display: 'flex', flexDirection: 'column' },
  list: { flexGrow: 1, flexShrink: 1, minHeight: 0 },
  spinner: {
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
