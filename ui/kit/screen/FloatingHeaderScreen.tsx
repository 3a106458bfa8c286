import { Component, useContext, useMemo } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import type { RefreshControlProps } from '@/core/platform/refreshControl';
import type { RootState } from '@/core/store/rootReducer';
import { NETWORK_ONLINE } from '@/core/store/setting';
import { BLACK50, NO_COLOR, WHITE } from '@/core/util/colors';
import { WP10, WP15, WP20, WP5 } from '@/core/util/sizes';
import { isBrowser } from '@/core/util/system';

import { HeaderNormal } from '../headers/HeaderNormal';
import { HeaderShadow } from '../headers/HeaderShadow';
import { HEADER, LINEAR_TYPE } from '../layout/sharedStyles';
import { LinearGradient } from '../pictures/LinearGradient';
import { TintContext } from '../pictures/Tinted';
import type { TintProgress } from '../pictures/Tinted';

import { Container } from './Container';
import type { ContainerProps } from './Container';
import { TopInset } from './TopInset';

/** Props for a list inside this screen, if the screen itself doesn't scroll. */
interface Scrolling {
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  scrollEventThrottle: number;
  refreshControlProps: Partial<RefreshControlProps>;
}

interface Props extends Omit<ContainerProps, 'renderHeader' | 'noStatusBarPadding' | 'theme' | 'onScroll' | 'children'> {
  /** Without `onBack`, the header contains no back button and no title. */
  onBack?: () => void;
  /** Element on the right of the header. With `HeaderIcon` or `Tinted`, its colour changes together with the header. */
  right?: ReactElement | null;
  /** Shown instead of the standard header row. */
  row?: ReactNode;
  /** Content below the header row. It fades in and out together with the header's background. */
  below?: ReactNode;
  variant?: keyof typeof VARIANTS;
  /** Always shows a white header, for a page that has no image at the top. */
  isSolid?: boolean;
  children?: ReactNode | ((scrolling: Scrolling) => ReactNode);
}

interface Surroundings {
  /** True while the header must be white, because there is no image behind it. */
  isSolid: boolean;
  refreshControlProps: Partial<RefreshControlProps>;
}

/**
 * Returns the settings for `interpolate` that convert the scroll position into an opacity. At the top of the page, the
 * opacity is 0. It rises to 1 between the positions `from` and `to`, and also when the member pulls the page down.
 */
const fadeBetween = (from: number, to: number) => ({
  inputRange: [-10, 0, from, to],
  outputRange: [1, 0, 0, 1],
  extrapolate: 'clamp' as const,
});

const VARIANTS = {
  /** The header fades in as soon as the member scrolls. */
  fading: { titleColor: NO_COLOR, curves: undefined },
  /** The colours of the header change gradually with the scroll position. */
  following: {
    titleColor: WHITE,
    curves: { background: fadeBetween(WP5, WP15), icons: fadeBetween(WP5, WP20), title: fadeBetween(WP5, WP20) },
  },
  /** Like `following`, but the title is hidden while the page is at its top. */
  untitled: {
    titleColor: NO_COLOR,
    curves: { background: fadeBetween(WP5, WP15), icons: fadeBetween(WP5, WP20), title: fadeBetween(0, WP5) },
  },
} as const;

/** Keeps the white title readable on any image. After scrolling, the header's white background covers this gradient. */
const TITLE_GRADIENT = [BLACK50, 'rgba(0, 0, 0, 0)'];

const FADE_POSITION = 15;
const FADE = { duration: 250, useNativeDriver: !isBrowser, isInteraction: false };
const FRAME_MS = 16;

/**
 * A screen whose content starts behind its header, usually with a `HeaderImage`. Scrolling only re-renders the screen when
 * the text in the status bar changes its colour.
 */
class FloatingHeader extends Component<Props & Surroundings, { isScrolled: boolean }> {
  /** True while the header's background is mostly white. The status bar then shows dark text. */
  state = { isScrolled: false };

  _scrolled = new Animated.Value(0);
  _opacity = new Animated.Value(0);

  componentWillUnmount() {
    this._opacity.stopAnimation();
  }

  _variant() {
    return VARIANTS[this.props.variant ?? 'fading'];
  }

  _updateHeader = ({ contentOffset: { y } }: NativeScrollEvent) => {
    const { curves } = this._variant();
    if (curves) this._scrolled.setValue(y);
    // With `curves`, the header gets its colours from `_scrolled`, and `isScrolled` is only used for the status bar. The text
    // in the status bar changes its colour when the header's background is half transparent. Browsers have no status bar, so
    // `isScrolled` stays false there.
    const isScrolled = curves ? !isBrowser && (y > WP10 || y < -5) : y > FADE_POSITION;
    if (isScrolled === this.state.isScrolled) return;
    this.setState({ isScrolled });
    if (!curves) Animated.timing(this._opacity, { toValue: isScrolled ? 1 : 0, ...FADE }).start();
  };

  _onScroll: Scrolling['onScroll'] = ({ nativeEvent }) => this._updateHeader(nativeEvent);

  _progress(): { background: TintProgress; icons: TintProgress; title: TintProgress } {
    const { curves } = this._variant();
    if (!curves) return { background: this._opacity, icons: this._opacity, title: this._opacity };
    return {
      background: this._scrolled.interpolate(curves.background),
      icons: this._scrolled.interpolate(curves.icons),
      title: this._scrolled.interpolate(curves.title),
    };
  }

  _renderHeader() {
    const { title: text, onBack, right, row, below, isSolid } = this.props;
    const { background, icons, title } = this._progress();
    const opacity = isSolid ? 1 : background;
    return (
      <View style={styles.header}>
        {this._variant().titleColor === WHITE && (
          <LinearGradient colors={TITLE_GRADIENT} {...LINEAR_TYPE.vertical} radius={0} style={styles.shade} />
        )}
        <Animated.View style={[StyleSheet.absoluteFill, styles.background, { opacity }]}>
          <HeaderShadow />
        </Animated.View>
        <TopInset />
        <TintContext.Provider value={isSolid ? undefined : { icons, title, titleColor: this._variant().titleColor }}>
          {row ?? (onBack && <HeaderNormal centered text={text} iconLeftOnPress={onBack} rightComponent={right} />)}
        </TintContext.Provider>
        <Animated.View style={{ opacity }}>{below}</Animated.View>
      </View>
    );
  }

  render() {
    const { children, variant, title, onBack, right, row, below, isSolid, ...container } = this.props;
    return (
      <Container
        {...container}
        noStatusBarPadding
        theme={this.state.isScrolled || isSolid ? 'dark' : 'light'}
        // This must be a new function in every render. Otherwise, `Container` wouldn't re-render the header.
        renderHeader={() => this._renderHeader()}
        onScroll={this._updateHeader}
        scrollEventThrottle={FRAME_MS}
      >
        {typeof children === 'function'
          ? children({
              onScroll: this._onScroll,
              scrollEventThrottle: FRAME_MS,
              refreshControlProps: container.refreshControlProps,
            })
          : children}
      </Container>
    );
  }
}

export function FloatingHeaderScreen(props: Props) {
  const isOnline = useSelector(({ setting }: RootState) => setting.network === NETWORK_ONLINE);
  const { top = 0 } = useContext(SafeAreaInsetsContext) ?? {};
  // While the screen is loading or the service can't be reached, a white page covers the content. So the header must be
  // white, too.
  const isSolid = props.isSolid || props.isReady === false || !isOnline;
  // Shows the refresh spinner below the header. Without `style` and `tintColor`, iPhones would show it behind the page and
  // in grey.
  const refreshControlProps = useMemo(
    () => ({
      progressViewOffset: top + HEADER.height,
      ...(!isBrowser && { style: styles.refreshControl, ...(!isSolid && { tintColor: WHITE }) }),
    }),
    [isSolid, top],
  );
  return <FloatingHeader {...props} isSolid={isSolid} refreshControlProps={refreshControlProps} />;
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, right: 0, left: 0 },
  shade: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
  background: { backgroundColor: WHITE, pointerEvents: 'none' },
  refreshControl: { zIndex: 1 },
});
