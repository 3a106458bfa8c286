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

interface State {
  index: number;
  /** True while a page slides, or while the member swipes. The neighbours of the current page are then visible, too. */
  isMoving: boolean;
  mountedPages: readonly number[];
}

const SLIDE_MS = 300;

const withPage = (mountedPages: readonly number[], page: number) =>
  mountedPages.includes(page) ? mountedPages : [...mountedPages, page];

/**
 * Shows one of several pages, each as wide as the window. Neighbouring pages slide in and out, other pages change at once. Pages
 * keep their state while they are hidden. Hidden pages have `display: 'none'`, so that they can't be focused and screen readers
 * ignore them.
 *
 * Each page is moved separately. Don't move a common parent instead: most pages would be outside the parent's area, and
 * Android couldn't scroll their content.
 */
export class SlidingPages extends Component<Props, State> {
  static getDerivedStateFromProps({ index }: Props, { index: previousIndex, mountedPages }: State): State | null {
    return index === previousIndex ? null : { index, isMoving: true, mountedPages: withPage(mountedPages, index) };
  }

  state: State = {
    index: this.props.index,
    isMoving: false,
    mountedPages: this.props.isEager ? Array.from({ length: this.props.count }, (_, page) => page) : [this.props.index],
  };

  /** The index of the visible page. While pages slide, the value is between two indexes. */
  _position = new Animated.Value(this.props.index);

  componentDidUpdate({ index: previousIndex }: Props) {
    const { index } = this.props;
    if (index === previousIndex) return;
    dismissKeyboard();
    this._slide(Math.abs(index - previousIndex) > 1 ? 0 : SLIDE_MS, () => this.props.onPageSettled?.(this.props.index));
  }

  componentWillUnmount() {
    this._position.stopAnimation();
  }

  _slide(duration: number, onPageSettled?: () => void) {
    Animated.timing(this._position, {
      toValue: this.props.index,
      duration,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: !isBrowser,
    }).start(({ finished }) => {
      if (!finished) return;
      this.setState({ isMoving: false });
      onPageSettled?.();
    });
  }

  _onSwipeStart = () => this.setState({ isMoving: true });

  _onSwipe = (offset: number) => {
    const { index, count } = this.props;
    const neighbour = index - Math.sign(offset);
    if (neighbour >= 0 && neighbour < count && !this.state.mountedPages.includes(neighbour))
      this.setState(({ mountedPages }) => ({ mountedPages: withPage(mountedPages, neighbour) }));
    this._position.setValue(index - dampedOffset(offset, this.props) / WP100);
  };

  _onSwipeEnd = (offset: number, speed: number) => {
    const next = pageAfterSwipe(offset, speed, WP100, this.props);
    // Slide the current page back to its place. If `onIndexChange` opens another page, that page slides in instead.
    this._slide(SLIDE_MS);
    if (next !== this.props.index) this.props.onIndexChange?.(next);
  };

  _renderPage(page: number, space: number) {
    const { index, fitsPage, renderPage } = this.props;
    const isFront = page === index;
    const isVisible = isFront || (this.state.isMoving && Math.abs(page - index) === 1);
    const frame = fitsPage && isFront ? styles.own : [styles.over, !fitsPage && [styles.whole, { paddingBottom: space }]];
    const translateX = this._position.interpolate({ inputRange: [page - 1, page + 1], outputRange: [WP100, -WP100] });
    return (
      <Animated.View
        key={page}
        aria-hidden={!isFront}
        style={[styles.page, frame, isVisible ? { transform: [{ translateX }] } : styles.away]}
      >
        {renderPage(page)}
      </Animated.View>
    );
  }

  render() {
    const { fitsPage, onIndexChange } = this.props;
    const { isMoving, mountedPages } = this.state;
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
            {isMoving && <View style={styles.shield} />}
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
