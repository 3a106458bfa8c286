import { Component } from 'react';
import type { ReactNode } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { dismissKeyboard } from '@/core/platform/keyboard';
import { SwipeArea } from '@/core/platform/swipeArea';
import { WP100 } from '@/core/util/sizes';
import { isBrowser } from '@/core/util/system';

import { RoomBelow } from '../screen/BottomInset';
import { IsPageShown } from '../states/AutoRetry';
import { followed, turnedTo } from './pageTurn';

interface Props {
  /** The page in front, from 0. */
  index: number;
  count: number;
  renderPage: (index: number) => ReactNode;
  /** A swipe asks for another page in front. Without it nothing can be swiped. */
  onSwipe?: (index: number) => void;
  /** Another page has come to its place. */
  onArrive?: (index: number) => void;
  /** All pages exist from the beginning, not from when they are first shown. */
  isEager?: boolean;
  /** As high as the page in front, inside a screen that scrolls as a whole. Otherwise each page scrolls by itself. */
  fitsPage?: boolean;
}

/** A page in sight. */
interface Place {
  page: number;
  /** How many widths to the right of the first page that was shown. */
  column: number;
}

interface State {
  front: Place;
  /** Those that are on their way out, or that a finger draws in. */
  beside: readonly Place[];
  /** The pages that exist. */
  drawn: readonly number[];
}

const MOVE = { duration: 300, easing: Easing.out(Easing.cubic), useNativeDriver: !isBrowser };

const withPage = (drawn: readonly number[], page: number) => (drawn.includes(page) ? drawn : [...drawn, page]);

/**
 * Pages side by side, as wide as the window, of which one is in front. Each keeps what it holds; those out of sight aren't
 * laid out, which also keeps the focus and screen readers out of them. It is the pages that move, not a strip that holds
 * them: Android scrolls nothing that stands outside its parent.
 */
export class SlidingPages extends Component<Props, State> {
  static getDerivedStateFromProps({ index }: Props, { front, beside, drawn }: State): State | null {
    if (index === front.page) return null;
    // A page that is further away still comes in from the side, without those in between flying by.
    const column = beside.find(({ page }) => page === index)?.column ?? front.column + Math.sign(index - front.page);
    return {
      front: { page: index, column },
      beside: [...beside, front].filter((place) => place.column !== column),
      drawn: withPage(drawn, index),
    };
  }

  state: State = {
    front: { page: this.props.index, column: 0 },
    beside: [],
    drawn: this.props.isEager ? Array.from({ length: this.props.count }, (_, page) => page) : [this.props.index],
  };

  /** The column in the window. */
  _position = new Animated.Value(0);
  _now = 0;
  _swipedFrom = 0;

  componentDidMount() {
    // On phones only a value that is listened to is known while it moves.
    this._position.addListener(({ value }) => {
      this._now = value;
    });
  }

  componentDidUpdate(_props: Props, { front }: State) {
    if (front.page === this.state.front.page) return;
    dismissKeyboard();
    this._settle(() => this.props.onArrive?.(this.props.index));
  }

  componentWillUnmount() {
    this._position.stopAnimation();
    this._position.removeAllListeners();
  }

  _settle(onArrive?: () => void) {
    Animated.timing(this._position, { toValue: this.state.front.column, ...MOVE }).start(({ finished }) => {
      if (!finished) return;
      this.setState({ beside: [] });
      onArrive?.();
    });
  }

  _onSwipeStart = () => {
    this._position.stopAnimation();
    this._swipedFrom = (this.state.front.column - this._now) * WP100;
  };

  _onSwipe = (way: number) => {
    const { front } = this.state;
    const moved = followed(this._swipedFrom + way, this.props);
    this._bringIn(front.page - Math.sign(moved), front.column - Math.sign(moved));
    this._position.setValue(front.column - moved / WP100);
  };

  _bringIn(page: number, column: number) {
    if (page < 0 || page >= this.props.count || page === this.props.index) return;
    if (this.state.beside.some((place) => place.page === page && place.column === column)) return;
    this.setState(({ beside, drawn }) => ({
      beside: [...beside.filter((place) => place.page !== page && place.column !== column), { page, column }],
      drawn: withPage(drawn, page),
    }));
  }

  _onSwipeEnd = (way: number, speed: number) => {
    const { index, onSwipe } = this.props;
    const next = turnedTo(way && this._swipedFrom + way, speed, WP100, this.props);
    // Back to its place, unless another page comes to the front now.
    this._settle();
    if (next !== index) onSwipe?.(next);
  };

  _renderPage(page: number, room: number) {
    const { fitsPage, renderPage } = this.props;
    const { front, beside } = this.state;
    const isFront = page === front.page;
    const column = (isFront ? front : beside.find((place) => place.page === page))?.column;
    const frame = fitsPage && isFront ? styles.own : [styles.over, !fitsPage && [styles.whole, { paddingBottom: room }]];
    return (
      <Animated.View
        key={page}
        aria-hidden={!isFront}
        style={[styles.page, frame, column === undefined ? styles.away : { transform: [{ translateX: this._leftOf(column) }] }]}
      >
        <IsPageShown value={isFront}>{renderPage(page)}</IsPageShown>
      </Animated.View>
    );
  }

  _leftOf = (column: number) =>
    this._position.interpolate({ inputRange: [column - 1, column + 1], outputRange: [WP100, -WP100] });

  render() {
    const { fitsPage, onSwipe } = this.props;
    const { beside, drawn } = this.state;
    return (
      <RoomBelow.Consumer>
        {(room = 0) => (
          <SwipeArea
            isEnabled={!!onSwipe}
            onSwipeStart={this._onSwipeStart}
            onSwipe={this._onSwipe}
            onSwipeEnd={this._onSwipeEnd}
            style={[styles.pages, !fitsPage && [styles.full, { marginBottom: -room }]]}
          >
            {drawn.map((page) => this._renderPage(page, room))}
            {beside.length > 0 && <View style={styles.shield} />}
          </SwipeArea>
        )}
      </RoomBelow.Consumer>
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
  // Takes every touch while a page moves.
  shield: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
});
