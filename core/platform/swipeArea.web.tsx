import { PureComponent } from 'react';
import { View } from 'react-native';

import { BrowserDrag, scrollsSideways } from './browserDrag';
import type { SwipeProps } from './swipeProps';

/** What moves to the side by itself, or marks its text. */
const takesSwipes = (element: Element): boolean => element.matches('input, textarea, [role="slider"]') || scrollsSideways(element);

/** Follows a finger or the mouse that goes to a side, and leaves every other way to what scrolls inside. */
export class SwipeArea extends PureComponent<SwipeProps> {
  _drag = new BrowserDrag({
    canStart: (element) => !takesSwipes(element),
    shouldCapture: ({ x, y }) => {
      const isSwipe = this.props.isEnabled && Math.abs(x) > Math.abs(y);
      if (isSwipe) this.props.onSwipeStart();
      return isSwipe;
    },
    onMove: ({ x }) => this.props.onSwipe(x),
    onEnd: ({ x }, speed) => this.props.onSwipeEnd(x, speed.x),
  });

  render() {
    return (
      <View ref={this._drag.watch} style={this.props.style}>
        {this.props.children}
      </View>
    );
  }
}
