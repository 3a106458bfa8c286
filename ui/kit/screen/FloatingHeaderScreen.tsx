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
import type { Progress } from '../pictures/Tinted';
import { Container } from './Container';
import type { ContainerProps } from './Container';
import { TopInset } from './TopInset';

/** For the list of a screen that doesn't scroll by itself. */
interface Scrolling {
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  scrollEventThrottle: number;
  refreshControlProps: Partial<RefreshControlProps>;
}

interface Props extends Omit<ContainerProps, 'renderHeader' | 'noStatusBarPadding' | 'theme' | 'onScroll' | 'children'> {
  /** Without a way back there is no row, only the strip behind the status bar. */
  onBack?: () => void;
  /** `HeaderIcon` and `Tinted` take the header's colours. */
  right?: ReactElement | null;
  /** In place of the usual row. */
  row?: ReactNode;
  /** Under the row, and seen as much as the header's ground is. */
  below?: ReactNode;
  variant?: keyof typeof VARIANTS;
  /** There is no picture below the header yet, or none at all. */
  isSolid?: boolean;
  children?: ReactNode | ((scrolling: Scrolling) => ReactNode);
}

interface Surroundings {
  /** The page is white from its top on: nothing is there yet, or nothing can be shown. */
  isSolid: boolean;
  refreshControlProps: Partial<RefreshControlProps>;
}

/** Clear from the top of the page to the first distance, white from the second one on, and when the page is pulled down. */
const between = (from: number, to: number) => ({
  inputRange: [-10, 0, from, to],
  outputRange: [1, 0, 0, 1],
  extrapolate: 'clamp' as const,
});

const VARIANTS = {
  /** Fades in once the page has left its top. */
  fading: { titleColor: NO_COLOR, curves: undefined },
  /** Takes its colours from how far the page is scrolled. */
  following: { titleColor: WHITE, curves: { background: between(WP5, WP15), icons: between(WP5, WP20), title: between(WP5, WP20) } },
  /** The same, but there is no title over the picture. */
  untitled: { titleColor: NO_COLOR, curves: { background: between(WP5, WP15), icons: between(WP5, WP20), title: between(0, WP5) } },
} as const;

/** Keeps a title readable on any picture; the ground covers it. */
const TITLE_GRADIENT = [BLACK50, 'rgba(0, 0, 0, 0)'];

const TOP = 15;
const FADE = { duration: 250, useNativeDriver: !isBrowser, isInteraction: false };
const EVERY_FRAME = 16;

/**
 * A screen whose content begins behind its header, mostly with a `HeaderImage`. Scrolling draws it anew only where clock and
 * battery change their colour.
 */
class FloatingHeader extends Component<Props & Surroundings, { isScrolled: boolean }> {
  /** The header's ground is white, or nearly so. */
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
    // In looks with curves the ground is half white at these points. Browsers have no clock to colour.
    const isScrolled = curves ? !isBrowser && (y > WP10 || y < -5) : y > TOP;
    if (isScrolled === this.state.isScrolled) return;
    this.setState({ isScrolled });
    if (!curves) Animated.timing(this._opacity, { toValue: isScrolled ? 1 : 0, ...FADE }).start();
  };

  _onScroll: Scrolling['onScroll'] = ({ nativeEvent }) => this._updateHeader(nativeEvent);

  _progress(): { background: Progress; icons: Progress; title: Progress } {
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
        // Not the same function each time: the container would keep the header as it was.
        renderHeader={() => this._renderHeader()}
        onScroll={this._updateHeader}
        scrollEventThrottle={EVERY_FRAME}
      >
        {typeof children === 'function'
          ? children({ onScroll: this._onScroll, scrollEventThrottle: EVERY_FRAME, refreshControlProps: container.refreshControlProps })
          : children}
      </Container>
    );
  }
}

export function FloatingHeaderScreen(props: Props) {
  const isOnline = useSelector(({ setting }: RootState) => setting.network === NETWORK_ONLINE);
  const { top = 0 } = useContext(SafeAreaInsetsContext) ?? {};
  // What covers the page then is white.
  const isSolid = props.isSolid || props.isReady === false || !isOnline;
  // The sign of a refresh stands below the header. iPhones would draw it there behind the page, and grey.
  const refreshControlProps = useMemo(
    () => ({ progressViewOffset: top + HEADER.height, ...(!isBrowser && { style: styles.sign, ...(!isSolid && { tintColor: WHITE }) }) }),
    [isSolid, top],
  );
  return <FloatingHeader {...props} isSolid={isSolid} refreshControlProps={refreshControlProps} />;
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, right: 0, left: 0 },
  shade: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
  background: { backgroundColor: WHITE, pointerEvents: 'none' },
  sign: { zIndex: 1 },
});
