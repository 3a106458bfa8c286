import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { PureComponent, useContext } from 'react';
import type { ContextType, ReactElement, ReactNode } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import type {
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
  ScrollViewProps,
  StatusBarProps,
  StyleProp,
  ViewStyle,
} from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { attempt } from '@/core/platform/attempt';
import { RefreshControl } from '@/core/platform/refreshControl';
import type { RefreshControlProps } from '@/core/platform/refreshControl';
import { PALE_WHITE, WHITE, WHITE50 } from '@/core/util/colors';
import { sendRetrySignal } from '@/core/util/retrySignal';
import { LOADER_SIZE } from '@/core/util/sizes';

import { HeaderNormal } from '../headers/HeaderNormal';
import { BORDER_COLOR, BORDER_WIDTH, LINEAR_TYPE, scroller } from '../layout/sharedStyles';
import { LinearGradient } from '../pictures/LinearGradient';
import { Loader } from '../states/Loader';
import { Network } from '../states/Network';

import { ReservedBottom } from './BottomInset';
import { PageScroll } from './PageScroll';
import { TabBarSpacer } from './TabBarSpacer';
import { useIsScreenFocused } from './useIsScreenFocused';

export interface ContainerProps {
  /** Colours of the gradient behind the whole screen. */
  colors?: readonly [string, string, ...string[]];
  type?: keyof typeof LINEAR_TYPE;
  style?: StyleProp<ViewStyle>;
  /** The content starts behind the status bar. */
  noStatusBarPadding?: boolean;
  noStatusBar?: boolean;
  statusBarBackground?: string;
  theme?: 'dark' | 'light';
  /** Shows the standard header with this title. `right` is shown on its right side, and `onBack` adds a back button. */
  title?: string;
  right?: ReactElement | null;
  onBack?: () => void;
  /** Replaces the standard header. */
  renderHeader?: () => ReactNode;
  headerBackground?: string;
  borderedHeader?: boolean;
  /** Shows the header in front of everything that floats over the content. */
  isTimeline?: boolean;
  children?: ReactNode;

  scrollable?: boolean;
  /** Keeps the focused field above the keyboard. */
  isAvoidingView?: boolean;
  scrollBackgroundColor?: string;
  scrollContentContainerStyle?: StyleProp<ViewStyle>;
  keyboardShouldPersistTaps?: ScrollViewProps['keyboardShouldPersistTaps'];
  bounces?: boolean;
  scrollEventThrottle?: number;
  onScroll?: (event: NativeScrollEvent) => void;
  onScrollViewRef?: (scrollView: ScrollView) => void;
  onPullDownToRefresh?: () => unknown;
  /** Colour and position of the refresh spinner. */
  refreshControlProps?: Partial<RefreshControlProps>;
  onPullUpToLoad?: () => unknown;
  scrollBottomPadding?: number;
  /** Adds space for the tab bar at the end of the content. */
  hasBottomNavbar?: boolean;
  outsideScrollContentTop?: () => ReactNode;
  outsideScrollContent?: () => ReactNode;
  outsideContent?: () => ReactNode;

  isReady?: boolean;
  loadingContent?: () => ReactNode;
  isLoading?: boolean;
  /**
   * Called when the screen opens and each time the member comes back to it. At present, no screen uses this. To load data
   * again, use the prop `onRefocus` of the screen.
   */
  onRefocusScreen?: () => void;
  /**
   * Called when the phone is online again, to reload content that may be outdated. Failed loads are retried without this.
   */
  onBackOnline?: () => void;
}

interface FrameProps extends ContainerProps {
  navigation: ContextType<typeof NavigationContext>;
  routeName: string | undefined;
  statusBarHeight: number;
  bottomInset: number;
}

interface FrameState {
  isRefreshing: boolean;
  isLoadMore: boolean;
}

/** The next page is loaded when the distance to the end of the content is smaller than this. */
const NEAR_END = 20;
const LOAD_MORE_INTERVAL_MS = 1000;

/**
 * Renders a `StatusBar` only on the screen in front. Otherwise, React Native would apply the `StatusBar` that was mounted
 * last, even if it belongs to another screen.
 */
const FocusedStatusBar = (statusBar: StatusBarProps) => useIsScreenFocused() && <StatusBar {...statusBar} />;

class ContainerFrame extends PureComponent<FrameProps, FrameState> {
  state: FrameState = { isRefreshing: false, isLoadMore: false };

  _unsubscribeFocus?: () => void;
  _loadMoreTimer?: ReturnType<typeof setTimeout>;

  componentDidMount() {
    this._unsubscribeFocus = this.props.navigation?.addListener('focus', () => {
      const { onRefocusScreen, theme = 'dark' } = this.props;
      onRefocusScreen?.();
      // Also make this the default style. So if the next screen has no `StatusBar`, the status bar keeps this style.
      StatusBar.setBarStyle(`${theme}-content`);
    });
  }

  componentWillUnmount() {
    this._unsubscribeFocus?.();
    clearTimeout(this._loadMoreTimer);
  }

  _onRefresh = () => {
    sendRetrySignal();
    this.setState({ isRefreshing: true }, async () => {
      await attempt(() => this.props.onPullDownToRefresh?.());
      this.setState({ isRefreshing: false });
    });
  };

  _onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { onScroll, onPullUpToLoad, scrollBottomPadding = 0 } = this.props;
    onScroll?.(nativeEvent);
    const { layoutMeasurement, contentOffset, contentSize } = nativeEvent;
    const isNearEnd = layoutMeasurement.height + contentOffset.y >= contentSize.height - NEAR_END + scrollBottomPadding;
    // Loads only one page at a time, even if the member continues to scroll near the end.
    if (onPullUpToLoad && isNearEnd && !this.state.isLoadMore) this._loadMore(onPullUpToLoad);
  };

  _loadMore(load: () => unknown) {
    this.setState({ isLoadMore: true }, async () => {
      await attempt(load);
      this._loadMoreTimer = setTimeout(() => this.setState({ isLoadMore: false }), LOAD_MORE_INTERVAL_MS);
    });
  }

  _renderHeader() {
    const { title, right, onBack, renderHeader } = this.props;
    if (renderHeader) return renderHeader();
    if (title === undefined) return null;
    return (
      <HeaderNormal
        centered
        shadow
        text={title}
        iconLeft={onBack ? undefined : ''}
        iconLeftOnPress={onBack}
        rightComponent={right}
      />
    );
  }

  _renderLoading() {
    return this.props.loadingContent?.() ?? <Loader isLoading />;
  }

  _renderScrollView() {
    const { onPullDownToRefresh, onScrollViewRef, scrollBackgroundColor = PALE_WHITE } = this.props;
    const background = { backgroundColor: scrollBackgroundColor };
    return (
      <View style={[styles.full, background]}>
        {this.props.outsideScrollContentTop?.()}
        <PageScroll
          ref={(scrollView) => {
            if (scrollView) onScrollViewRef?.(scrollView);
          }}
          style={[scroller, background]}
          contentContainerStyle={[background, this.props.scrollContentContainerStyle]}
          showsVerticalScrollIndicator={false}
          automaticallyAdjustKeyboardInsets={this.props.isAvoidingView}
          keyboardShouldPersistTaps={this.props.keyboardShouldPersistTaps ?? 'handled'}
          bounces={this.props.bounces ?? true}
          scrollEventThrottle={this.props.scrollEventThrottle ?? 0}
          onScroll={this._onScroll}
          refreshControl={
            onPullDownToRefresh && (
              <RefreshControl
                refreshing={this.state.isRefreshing}
                onRefresh={this._onRefresh}
                {...this.props.refreshControlProps}
              />
            )
          }
        >
          {this.props.children}
          {this.state.isLoadMore && (
            <View style={styles.loadMore}>
              <Loader isLoading size="mini" />
            </View>
          )}
          {this.props.hasBottomNavbar && <TabBarSpacer />}
        </PageScroll>
        {this.props.outsideScrollContent?.()}
      </View>
    );
  }

  _renderBody() {
    const { isReady = true, scrollable, loadingContent, children } = this.props;
    if (isReady) return scrollable ? this._renderScrollView() : children;
    return loadingContent ? loadingContent() : <View style={[styles.full, styles.white]}>{this._renderLoading()}</View>;
  }

  render() {
    const {
      colors = [WHITE, WHITE],
      type = 'vertical',
      theme = 'dark',
      isReady = true,
      isLoading,
      noStatusBarPadding,
    } = this.props;
    const isPlain = colors.every((color) => color === colors[0]);
    return (
      <View
        testID={this.props.routeName}
        style={[
          styles.full,
          { paddingBottom: this.props.bottomInset },
          isPlain && { backgroundColor: colors[0] },
          this.props.style,
        ]}
      >
        {!isPlain && <LinearGradient colors={colors} {...LINEAR_TYPE[type]} radius={0} style={StyleSheet.absoluteFill} />}
        <FocusedStatusBar
          animated
          translucent
          hidden={this.props.noStatusBar}
          backgroundColor={this.props.statusBarBackground ?? 'transparent'}
          barStyle={`${theme}-content`}
        />
        <View
          style={[
            // The background continues behind the status bar.
            { backgroundColor: this.props.headerBackground ?? 'transparent' },
            !noStatusBarPadding && { paddingTop: this.props.statusBarHeight },
            this.props.borderedHeader && styles.borderedHeader,
            this.props.isTimeline ? styles.topmostHeader : styles.header,
          ]}
        >
          {this._renderHeader()}
        </View>
        <View style={styles.full}>
          <Network onBackOnline={this.props.onBackOnline}>
            {this._renderBody()}
            {this.props.outsideContent?.()}
          </Network>
        </View>
        {isLoading && isReady && <View style={[StyleSheet.absoluteFill, styles.overlay]}>{this._renderLoading()}</View>}
      </View>
    );
  }
}

/** The frame of every screen. It gets the navigation object from the context, and its `testID` is the name of the route. */
export function Container(props: ContainerProps) {
  const { top = 0, bottom = 0 } = useContext(SafeAreaInsetsContext) ?? {};
  const reservedAround = useContext(ReservedBottom);
  return (
    <ReservedBottom value={reservedAround ?? bottom}>
      <ContainerFrame
        {...props}
        navigation={useContext(NavigationContext)}
        routeName={useContext(NavigationRouteContext)?.name}
        statusBarHeight={top}
        bottomInset={reservedAround === undefined ? bottom : 0}
      />
    </ReservedBottom>
  );
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  white: { backgroundColor: WHITE },
  header: { zIndex: 1 },
  topmostHeader: { zIndex: 9990 },
  borderedHeader: { borderBottomWidth: BORDER_WIDTH, borderBottomColor: BORDER_COLOR },
  loadMore: { height: LOADER_SIZE.mini * 1.5 },
  overlay: { backgroundColor: WHITE50, zIndex: 9991 },
});
