import { PureComponent } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { PALE_SALMON20, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP2, WP3, WP4, WP7 } from '@/core/util/sizes';
import { isBrowser } from '@/core/util/system';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import { LiveRegion } from '@/ui/kit/texts/LiveRegion';
import { Text } from '@/ui/kit/texts/Text';

const SHOW_DURATION_MS = 5000;
const LiveBar = Animated.createAnimatedComponent(LiveRegion);

const FADE = { delay: 100, duration: 500, useNativeDriver: !isBrowser, isInteraction: false };

/** Says for a few seconds that an audition was sent. Appears when the parent component calls `_fadeIn`. */
export class FormSnackBar extends PureComponent<object, { isVisible: boolean }> {
  state = { isVisible: false };

  _opacity = new Animated.Value(0);
  _timer?: ReturnType<typeof setTimeout>;

  componentWillUnmount() {
    clearTimeout(this._timer);
    this._opacity.stopAnimation();
  }

  _fadeIn = () => {
    this.setState({ isVisible: true });
    Animated.timing(this._opacity, { toValue: 1, ...FADE }).start(({ finished }) => {
      if (finished) this._timer = setTimeout(this._fadeOut, SHOW_DURATION_MS);
    });
  };

  _fadeOut = () =>
    Animated.timing(this._opacity, { toValue: 0, ...FADE }).start(
      ({ finished }) => finished && this.setState({ isVisible: false }),
    );

  render() {
    if (!this.state.isVisible) return null;
    return (
      <LiveBar role="status" style={[styles.bar, { opacity: this._opacity }]}>
        <Text size="mini" color={SHIP_GREY}>
          Draft Audition terkirim
        </Text>
        <View style={styles.icon}>
          <Icon centered type="MaterialCommunityIcons" name="check-bold" size="mini" color={REDDISH} />
        </View>
      </LiveBar>
    );
  }
}

const styles = StyleSheet.create({
  bar: {
    ...StyleSheet.flatten(SHADOW_STYLE.shadowSoft),
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    zIndex: 999,
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP2,
    paddingHorizontal: WP4,
    paddingVertical: WP3,
    backgroundColor: WHITE,
  },
  icon: {
    width: WP7,
    height: WP7,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: WP7 / 2,
    backgroundColor: PALE_SALMON20,
  },
});
