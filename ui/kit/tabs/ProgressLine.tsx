import { PureComponent } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { PALE_BLUE, REDDISH } from '@/core/util/colors';
import { WP05, WP100 } from '@/core/util/sizes';

interface Props {
  /** From 0 to 1. */
  progress: number;
  /** Changes the width without an animation. This is for uploads, which report their progress very often. */
  jumps?: boolean;
}

/** A progress bar as wide as the screen. */
export class ProgressLine extends PureComponent<Props> {
  _progress = new Animated.Value(this.props.progress);

  componentDidUpdate() {
    const { progress, jumps } = this.props;
    if (jumps) this._progress.setValue(progress);
    else
      Animated.timing(this._progress, { toValue: progress, duration: 350, easing: Easing.ease, useNativeDriver: false }).start();
  }

  componentWillUnmount() {
    this._progress.stopAnimation();
  }

  render() {
    const { progress } = this.props;
    const width = this._progress.interpolate({ inputRange: [0, 1], outputRange: [0, WP100], extrapolate: 'clamp' });
    return (
      <View
        role="progressbar"
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(progress * 100)}
        style={styles.line}
      >
        <Animated.View style={[styles.filled, { width }]} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  line: { height: WP05, backgroundColor: PALE_BLUE },
  filled: { height: '100%', backgroundColor: REDDISH },
});
