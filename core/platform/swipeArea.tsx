import { PureComponent } from 'react';
import { PanResponder, View } from 'react-native';

import type { SwipeProps } from './swipeProps';

/**
 * The distance in points after which a swipe starts. Lists and picture rows start to scroll after a shorter distance, so
 * they receive the gesture first.
 */
const MIN_SWIPE_DISTANCE = 14;

/** Handles horizontal swipes. All other gestures are left to the content. */
export class SwipeArea extends PureComponent<SwipeProps> {
  _responder = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy, numberActiveTouches }) =>
      this.props.isEnabled && numberActiveTouches === 1 && Math.abs(dx) > MIN_SWIPE_DISTANCE && Math.abs(dx) > 2 * Math.abs(dy),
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
