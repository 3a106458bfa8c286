import { PureComponent } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent } from 'react-native';

interface Props {
  isOpen: boolean;
  /** Visible height while closed. */
  collapsedHeight?: number;
  children?: ReactNode;
}

interface State {
  /** Stays true until the closing animation has finished. */
  isRendered: boolean;
  height: number;
}

const DURATION_MS = 200;

/**
 * Expands and collapses its content with an animation. While closed, it is as high as `collapsedHeight`, which is 0 by
 * default.
 */
export class Collapsible extends PureComponent<Props, State> {
  static getDerivedStateFromProps({ collapsedHeight, isOpen }: Props, { isRendered }: State): Partial<State> | null {
    return (isOpen || collapsedHeight) && !isRendered ? { isRendered: true } : null;
  }

  state: State = { isRendered: this.props.isOpen, height: 0 };

  _openness = new Animated.Value(this.props.isOpen ? 1 : 0);

  componentDidUpdate({ isOpen: wasOpen }: Props) {
    const { isOpen } = this.props;
    if (isOpen === wasOpen) return;
    // The native driver can't animate heights.
    Animated.timing(this._openness, { toValue: isOpen ? 1 : 0, duration: DURATION_MS, useNativeDriver: false }).start(
      ({ finished }) => finished && !isOpen && this.setState({ isRendered: false }),
    );
  }

  componentWillUnmount() {
    this._openness.stopAnimation();
  }

  _onLayout = ({ nativeEvent }: LayoutChangeEvent) => this.setState({ height: nativeEvent.layout.height });

  render() {
    const { isRendered, height } = this.state;
    const { collapsedHeight = 0, children } = this.props;
    if (!isRendered) return null;
    // Use `maxHeight` until the height of the content is measured. With `height`, there would at first be an empty space
    // below short content. This space would then disappear, and the views below it would jump up.
    const isMeasured = height > 0 || !collapsedHeight;
    const shown = this._openness.interpolate({
      inputRange: [0, 1],
      outputRange: [Math.min(collapsedHeight, height), height],
    });
    return (
      <Animated.View style={[styles.window, isMeasured ? { height: shown } : { maxHeight: collapsedHeight }]}>
        <View style={isMeasured && styles.content} onLayout={this._onLayout}>
          {children}
        </View>
      </Animated.View>
    );
  }
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  // Absolutely positioned, so that the animated height of the parent doesn't change the height of the content.
  content: { position: 'absolute', left: 0, right: 0, top: 0 },
});
