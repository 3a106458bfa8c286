import { PureComponent } from 'react';
import { View } from 'react-native';

import { BrowserDrag, scrollsSideways } from './browserDrag';
import type { SwipeProps } from './swipeProps';

/** Returns true for elements that use horizontal movements themselves: sliders, text fields and horizontal lists. */
const takesSwipes = (element: Element): boolean =>
  element.matches('input, textarea, [role="slider"]') || scrollsSideways(element);

/** Handles horizontal swipes with a finger or the mouse. All other gestures are left to the content. */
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
