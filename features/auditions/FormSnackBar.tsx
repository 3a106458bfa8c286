import { PureComponent } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { PALE_SALMON20, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP2, WP3, WP4, WP7 } from '@/core/util/sizes';
import { isBrowser } from '@/core/util/system';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import { LiveRegion } from '@/ui/kit/texts/LiveRegion';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  label?: string;
  iconName?: string;
  rightComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** How long the message is visible, in milliseconds. 0 keeps it visible until the form is closed. */
  showDuration?: number;
}

const LiveBar = Animated.createAnimatedComponent(LiveRegion);

const FADE = { delay: 100, duration: 500, useNativeDriver: !isBrowser, isInteraction: false };

/**
 * Shows a message at the top of a form for a few seconds. The message appears when the parent component calls `_fadeIn`.
 */
export class FormSnackBar extends PureComponent<Props, { isVisible: boolean }> {
  state = { isVisible: false };

  _opacity = new Animated.Value(0);
  _timer?: ReturnType<typeof setTimeout>;

  componentWillUnmount() {
    clearTimeout(this._timer);
    this._opacity.stopAnimation();
  }

  _fadeIn = () => {
    const { showDuration = 5000 } = this.props;
    this.setState({ isVisible: true });
    Animated.timing(this._opacity, { toValue: 1, ...FADE }).start(({ finished }) => {
      if (finished && showDuration) this._timer = setTimeout(this._fadeOut, showDuration);
    });
  };

  _fadeOut = () =>
    Animated.timing(this._opacity, { toValue: 0, ...FADE }).start(
      ({ finished }) => finished && this.setState({ isVisible: false }),
    );

  render() {
    const { label = '', iconName, rightComponent, style } = this.props;
    if (!this.state.isVisible) return null;
    return (
      <LiveBar role="status" style={[styles.bar, style, { opacity: this._opacity }]}>
        <Text size="mini" color={SHIP_GREY}>
          {label}
        </Text>
        {iconName && (
          <View style={styles.icon}>
            <Icon centered type="MaterialCommunityIcons" name={iconName} size="mini" color={REDDISH} />
          </View>
        )}
        {rightComponent}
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
