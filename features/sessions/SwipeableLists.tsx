import { createRef, PureComponent } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';

import { SwipeArea } from '@/core/platform/swipeArea';
import { WP100 } from '@/core/util/sizes';
import { isBrowser } from '@/core/util/system';
import { List } from '@/ui/kit/lists/List';
import type { ListProps } from '@/ui/kit/lists/List';
import { dampedOffset, pageAfterSwipe } from '@/ui/kit/tabs/pageSwipe';

interface Props<R> extends Pick<
  ListProps<R>,
  'keyExtractor' | 'onRefresh' | 'onScroll' | 'refreshControlProps' | 'scrollEventThrottle'
> {
  /** The index of the current page, starting at 0. */
  index: number;
  count: number;
  onIndexChange: (index: number) => void;
  rows: readonly R[];
  renderRow: (row: R) => ReactNode;
  header: ReactElement;
}

const MOVE = { duration: 300, easing: Easing.out(Easing.cubic), useNativeDriver: !isBrowser };

/**
 * Several pages of rows below one header, which scrolls with the rows. A swipe opens the next or the previous page.
 *
 * All pages share a single list, which contains only the rows of the current page.
 */
export class SwipeableLists<R> extends PureComponent<Props<R>> {
  _list = createRef<List<R>>();
  /** The horizontal offset of the rows. It isn't 0 while the rows are being swiped or animated. */
  _shift = new Animated.Value(0);
  /** How far the current swipe has moved the rows. When the next page opens, the animation starts from this position. */
  _swipeOffset = 0;

  componentDidUpdate({ index }: Props<R>) {
    if (index === this.props.index) return;
    // The new rows slide in from the side that the swipe has uncovered.
    this._shift.setValue(Math.sign(this.props.index - index) * WP100 + this._swipeOffset);
    this._snapBack();
    this._list.current?.scrollToOffset({ offset: 0 });
  }

  componentWillUnmount() {
    this._shift.stopAnimation();
  }

  _snapBack() {
    this._swipeOffset = 0;
    Animated.timing(this._shift, { toValue: 0, ...MOVE }).start();
  }

  _onSwipeStart = () => this._shift.stopAnimation();

  _onSwipe = (offset: number) => {
    this._swipeOffset = dampedOffset(offset, this.props);
    this._shift.setValue(this._swipeOffset);
  };

  _onSwipeEnd = (offset: number, speed: number) => {
    const next = pageAfterSwipe(offset, speed, WP100, this.props);
    if (next === this.props.index) this._snapBack();
    else this.props.onIndexChange(next);
  };

  _renderRow = (row: R) => (
    <Animated.View style={{ transform: [{ translateX: this._shift }] }}>{this.props.renderRow(row)}</Animated.View>
  );

  render() {
    const { index: _index, count: _count, onIndexChange: _onIndexChange, renderRow, ...list } = this.props;
    return (
      <SwipeArea
        isEnabled
        onSwipeStart={this._onSwipeStart}
        onSwipe={this._onSwipe}
        onSwipeEnd={this._onSwipeEnd}
        style={styles.full}
      >
        <List {...list} ref={this._list} extraData={renderRow} renderRow={this._renderRow} style={styles.full} />
      </SwipeArea>
    );
  }
}

const styles = StyleSheet.create({ full: { flex: 1 } });
