import { Component } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { GUN_METAL, REDDISH, RED_GOOGLE, WHITE } from '@/core/util/colors';
import { WP2, WP4 } from '@/core/util/sizes';
import { isBrowser } from '@/core/util/system';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import { ProgressLine } from '@/ui/kit/tabs/ProgressLine';
import { LiveRegion } from '@/ui/kit/texts/LiveRegion';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  /** Opens the published project. */
  onOpen: () => void;
  /** Called after the message has disappeared. */
  onEnd: () => void;
}

interface State {
  isFilling: boolean;
  isDone: boolean;
}

/**
 * The animation waits (`FILL_DELAY_MS`), fills the progress bar (`FILL_MS`), shows the success (`FADE_DELAY_MS`), fades out
 * (`FADE`), and waits again before it calls `onEnd` (`END_DELAY_MS`).
 */
const FILL_DELAY_MS = 500;
const FILL_MS = 350;
const FADE_DELAY_MS = 5000;
const END_DELAY_MS = 500;
const FADE = { toValue: 0, delay: 100, duration: 500, useNativeDriver: !isBrowser };

/** Tells the member that their new project has been published. The progress bar is only an animation. */
export class PublishProgress extends Component<Props, State> {
  state: State = { isFilling: false, isDone: false };

  _opacity = new Animated.Value(1);
  _timer?: ReturnType<typeof setTimeout>;

  componentDidMount() {
    this._schedule(FILL_DELAY_MS, () => {
      this.setState({ isFilling: true });
      this._schedule(FILL_MS, () => {
        this.setState({ isDone: true });
        this._schedule(FADE_DELAY_MS, this._fade);
      });
    });
  }

  componentWillUnmount() {
    clearTimeout(this._timer);
    this._opacity.stopAnimation();
  }

  _schedule(time: number, act: () => void) {
    clearTimeout(this._timer);
    this._timer = setTimeout(act, time);
  }

  _fade = () => {
    clearTimeout(this._timer);
    Animated.timing(this._opacity, FADE).start(({ finished }) => {
      if (finished) this._schedule(END_DELAY_MS, this.props.onEnd);
    });
  };

  _open = () => {
    this._fade();
    this.props.onOpen();
  };

  render() {
    const { isFilling, isDone } = this.state;
    return (
      <View style={styles.over}>
        <ProgressLine progress={isFilling ? 1 : 2 / 3} />
        <Animated.View style={[styles.strip, SHADOW_STYLE.shadowThin, { opacity: this._opacity }]}>
          {isDone && <Icon centered type="MaterialCommunityIcons" name="check" size="small" color={REDDISH} />}
          <LiveRegion role="status" style={styles.text}>
            <Text size="mini" weight={400} color={GUN_METAL}>
              {isDone ? 'Publish Berhasil' : 'Publish Project Kolaborasi...'}
            </Text>
          </LiveRegion>
          {isDone && (
            <Touchable onPress={this._open}>
              <Text size="mini" weight={500} color={RED_GOOGLE}>
                Lihat
              </Text>
            </Touchable>
          )}
        </Animated.View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  over: { position: 'absolute', top: 0, left: 0, right: 0 },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP2,
    paddingHorizontal: WP4,
    paddingVertical: WP2,
    backgroundColor: WHITE,
  },
  text: { flex: 1 },
});
