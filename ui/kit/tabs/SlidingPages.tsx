import { Component } from 'react';
import type { ReactNode } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { dismissKeyboard } from '@/core/platform/keyboard';
import { SwipeArea } from '@/core/platform/swipeArea';
import { WP100 } from '@/core/util/sizes';
import { isBrowser } from '@/core/util/system';

import { ReservedBottom } from '../screen/BottomInset';

import { dampedOffset, pageAfterSwipe } from './pageSwipe';

interface Props {
  /** Index of the visible page, starting at 0. */
  index: number;
  count: number;
  renderPage: (index: number) => ReactNode;
  /**
   * Called when the member swipes to another page. The parent must then update `index`. Without `onIndexChange`, the member
   * can't swipe.
   */
  onIndexChange?: (index: number) => void;
  /** Called after the animation to another page has finished. */
  onPageSettled?: (index: number) => void;
  /** Mounts all pages at once. By default, a page is mounted when it is first shown. */
  isEager?: boolean;
  /**
   * If true, this component is as high as the content of the visible page. Use it if the whole screen scrolls, including the
   * parts above the pages. By default, each page scrolls separately.
   */
  fitsPage?: boolean;
}

/** The position of a page that is visible, at least partly. */
interface PagePosition {
  page: number;
  /** Horizontal position, measured in page widths from the page that was shown first. */
  column: number;
}

interface State {
  current: PagePosition;
  /** The pages that are sliding out of view, or that the member is swiping into view. */
  adjacentPages: readonly PagePosition[];
  mountedPages: readonly number[];
}

const MOVE = { duration: 300, easing: Easing.out(Easing.cubic), useNativeDriver: !isBrowser };

const withPage = (mountedPages: readonly number[], page: number) =>
  mountedPages.includes(page) ? mountedPages : [...mountedPages, page];

/**
 * Shows one of several pages, each as wide as the window. Pages slide in and out, and keep their state while they are
 * hidden. Hidden pages have `display: 'none'`, so that they can't be focused and screen readers ignore them.
 *
 * Each page is moved separately. Don't move a common parent instead: most pages would be outside the parent's area, and
 * Android couldn't scroll their content.
 */
export class SlidingPages extends Component<Props, State> {
  static getDerivedStateFromProps({ index }: Props, { current, adjacentPages, mountedPages }: State): State | null {
    if (index === current.page) return null;
    // A page that isn't a neighbour also slides in directly, without showing the pages in between.
    const column = adjacentPages.find(({ page }) => page === index)?.column ?? current.column + Math.sign(index - current.page);
    return {
      current: { page: index, column },
      adjacentPages: [...adjacentPages, current].filter((position) => position.column !== column),
      mountedPages: withPage(mountedPages, index),
    };
  }

  state: State = {
    current: { page: this.props.index, column: 0 },
    adjacentPages: [],
    mountedPages: this.props.isEager ? Array.from({ length: this.props.count }, (_, page) => page) : [this.props.index],
  };

  /** The `column` of the visible page. While pages slide, the value is between two columns. */
  _position = new Animated.Value(0);
  _currentPosition = 0;
  _swipedFrom = 0;

  componentDidMount() {
    // On phones, the animation runs in native code, so only a listener can find out its current value.
    this._position.addListener(({ value }) => {
      this._currentPosition = value;
    });
  }

  componentDidUpdate(_props: Props, { current }: State) {
    if (current.page === this.state.current.page) return;
    dismissKeyboard();
    this._snapToPage(() => this.props.onPageSettled?.(this.props.index));
  }

  componentWillUnmount() {
    this._position.stopAnimation();
    this._position.removeAllListeners();
  }

  _snapToPage(onPageSettled?: () => void) {
    Animated.timing(this._position, { toValue: this.state.current.column, ...MOVE }).start(({ finished }) => {
      if (!finished) return;
      this.setState({ adjacentPages: [] });
      onPageSettled?.();
    });
  }

  _onSwipeStart = () => {
    this._position.stopAnimation();
    this._swipedFrom = (this.state.current.column - this._currentPosition) * WP100;
  };

  _onSwipe = (offset: number) => {
    const { current } = this.state;
    const moved = dampedOffset(this._swipedFrom + offset, this.props);
    this._mountPage(current.page - Math.sign(moved), current.column - Math.sign(moved));
    this._position.setValue(current.column - moved / WP100);
  };

  _mountPage(page: number, column: number) {
    if (page < 0 || page >= this.props.count || page === this.props.index) return;
    if (this.state.adjacentPages.some((position) => position.page === page && position.column === column)) return;
    this.setState(({ adjacentPages, mountedPages }) => ({
      adjacentPages: [
        ...adjacentPages.filter((position) => position.page !== page && position.column !== column),
        { page, column },
      ],
      mountedPages: withPage(mountedPages, page),
    }));
  }

  _onSwipeEnd = (offset: number, speed: number) => {
    const { index, onIndexChange } = this.props;
    const next = pageAfterSwipe(offset && this._swipedFrom + offset, speed, WP100, this.props);
    // Slide the current page back to its place. If `onIndexChange` opens another page, that page slides in instead.
    this._snapToPage();
    if (next !== index) onIndexChange?.(next);
  };

  _renderPage(page: number, space: number) {
    const { fitsPage, renderPage } = this.props;
    const { current, adjacentPages } = this.state;
    const isFront = page === current.page;
    const column = (isFront ? current : adjacentPages.find((position) => position.page === page))?.column;
    const frame = fitsPage && isFront ? styles.own : [styles.over, !fitsPage && [styles.whole, { paddingBottom: space }]];
    return (
      <Animated.View
        key={page}
        aria-hidden={!isFront}
        style={[styles.page, frame, column === undefined ? styles.away : { transform: [{ translateX: this._leftOf(column) }] }]}
      >
        {renderPage(page)}
      </Animated.View>
    );
  }

  _leftOf = (column: number) =>
    this._position.interpolate({ inputRange: [column - 1, column + 1], outputRange: [WP100, -WP100] });

  render() {
    const { fitsPage, onIndexChange } = this.props;
    const { adjacentPages, mountedPages } = this.state;
    return (
      <ReservedBottom.Consumer>
        {(space = 0) => (
          <SwipeArea
            isEnabled={!!onIndexChange}
            onSwipeStart={this._onSwipeStart}
            onSwipe={this._onSwipe}
            onSwipeEnd={this._onSwipeEnd}
            style={[styles.pages, !fitsPage && [styles.full, { marginBottom: -space }]]}
          >
            {mountedPages.map((page) => this._renderPage(page, space))}
            {adjacentPages.length > 0 && <View style={styles.shield} />}
          </SwipeArea>
        )}
      </ReservedBottom.Consumer>
    );
  }
}

const styles = StyleSheet.create({
  pages: { overflow: 'hidden' },
  full: { flex: 1 },
  page: { width: WP100 },
  own: { position: 'relative' },
  over: { position: 'absolute', top: 0, left: 0 },
  whole: { bottom: 0 },
  away: { display: 'none' },
  // Covers the pages while they move, so that the member can't press anything on them.
  shield: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
});
