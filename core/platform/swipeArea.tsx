import { PureComponent } from 'react';
import { PanResponder, View } from 'react-native';

import type { SwipeProps } from './swipeProps';

/** More than what makes a list or a row of pictures scroll: those come first. */
const STARTS_AFTER = 14;

/** Follows a finger that goes to a side, and leaves every other way to what scrolls inside. */
export class SwipeArea extends PureComponent<SwipeProps> {
  _responder = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy, numberActiveTouches }) =>
      this.props.isEnabled && numberActiveTouches === 1 && Math.abs(dx) > STARTS_AFTER && Math.abs(dx) > 2 * Math.abs(dy),
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => this.props.onSwipeStart(),
    onPanResponderMove: (_event, { dx }) => this.props.onSwipe(dx),
    onPanResponderRelease: (_event, { dx, vx }) => this.props.onSwipeEnd(dx, vx),
    onPanResponderTerminate: () => this.props.onSwipeEnd(0, 0),
  });

  render() {
    return (
      <View {...this._responder.panHandlers} style={this.props.style}>
        {this.props.children}
      </View>
    );
  }
}
