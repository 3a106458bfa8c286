import { NavigationContext } from '@react-navigation/native';
import { createRef, PureComponent, useContext } from 'react';
import type { ContextType, ReactNode } from 'react';
import { AppState, ScrollView, StyleSheet, View } from 'react-native';
import type { NativeScrollEvent, NativeSyntheticEvent, StyleProp, ViewStyle } from 'react-native';

import { BRIGHT_LIGHT_BLUE, PALE_BLUE, PALE_LIGHT_BLUE_TWO, REDDISH, TOMATO, WHITE } from '@/core/util/colors';
import { WP100, WP105 } from '@/core/util/sizes';
import { isBrowser } from '@/core/util/system';

import { IsolateErrors } from '../states/IsolateErrors';

interface Props<R> {
  items: readonly R[];
  keyExtractor: (item: R, index: number) => string;
  renderItem: (item: R, index: number) => ReactNode;
  itemWidth: number;
  /** Between two items. */
  gap?: number;
  /** What the item in front keeps from the left edge; on its own it stands in the middle. */
  inset?: number;
  /** The item that is in front at first. */
  firstIndex?: number;
  /** Another item has come to the front. */
  onIndexChange?: (index: number) => void;
  dots?: keyof typeof DOTS;
  dotsStyle?: StyleProp<ViewStyle>;
  /** Placeholders: no dot stands out, and nothing moves by itself. */
  isLoading?: boolean;
  /** Moves on by itself after so many milliseconds, unless it is touched or its screen isn't in front. */
  autoplay?: number;
}

const round = (size: number, backgroundColor: string) => ({ width: size, height: size, borderRadius: size, backgroundColor });

const DOTS = {
  /** The one in front is a bar. */
  bar: { dot: round(6, PALE_LIGHT_BLUE_TWO), active: { width: 18, backgroundColor: REDDISH } },
  red: { dot: round(8, PALE_BLUE), active: { backgroundColor: TOMATO } },
  blue: { dot: round(8, WHITE), active: { backgroundColor: BRIGHT_LIGHT_BLUE } },
  /** On a dark ground. */
  white: { dot: { ...round(8, WHITE), opacity: 0.4, transform: [{ scale: 0.6 }] }, active: { opacity: 1, transform: [{ scale: 1 }] } },
} as const;

interface SlidesProps<R> extends Props<R> {
  navigation: ContextType<typeof NavigationContext>;
}

class Slides<R> extends PureComponent<SlidesProps<R>, { index: number }> {
  state = { index: this.props.firstIndex ?? 0 };

  _scroll = createRef<ScrollView>();
  _timer?: ReturnType<typeof setInterval>;
  _isTouched = false;

  componentDidMount() {
    this._play();
  }

  componentDidUpdate({ autoplay }: Props<R>) {
    if (autoplay !== this.props.autoplay) this._play();
  }

  componentWillUnmount() {
    clearInterval(this._timer);
  }

  _play() {
    clearInterval(this._timer);
    if (this.props.autoplay) this._timer = setInterval(this._next, this.props.autoplay);
  }

  _next = () => {
    const { items, isLoading, navigation } = this.props;
    const isInFront = navigation?.isFocused() !== false && AppState.currentState === 'active';
    if (isInFront && !isLoading && !this._isTouched) this._scrollTo((this.state.index + 1) % items.length, true);
  };

  _step(): number {
    const { itemWidth, gap = 0 } = this.props;
    return itemWidth + gap;
  }

  _scrollTo(index: number, animated: boolean) {
    this._scroll.current?.scrollTo({ x: index * this._step(), animated });
  }

  /** A row has no place to scroll to before it is laid out. */
  _onLayout = () => this._scrollTo(this.state.index, false);

  _onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const last = this.props.items.length - 1;
    const index = Math.min(Math.max(Math.round(nativeEvent.contentOffset.x / this._step()), 0), last);
    if (index === this.state.index) return;
    this.setState({ index });
    this.props.onIndexChange?.(index);
  };

  _pauseAutoplay = () => {
    this._isTouched = true;
  };

  _resumeAutoplay = () => {
    this._isTouched = false;
    // A whole time from now on, not what was left of it.
    this._play();
  };

  render() {
    const { items, keyExtractor, renderItem, itemWidth, gap, inset = (WP100 - itemWidth) / 2, dots, dotsStyle, isLoading } = this.props;
    if (!items.length) return null;
    const step = this._step();
    const dotStyle = dots && DOTS[dots];
    return (
      <View>
        <ScrollView
          ref={this._scroll}
          horizontal
          // Browsers snap to children, phones to the interval.
          pagingEnabled
          snapToInterval={step}
          decelerationRate="fast"
          scrollEventThrottle={32}
          onLayout={this._onLayout}
          onScroll={this._onScroll}
          onTouchStart={this._pauseAutoplay}
          onTouchEnd={this._resumeAutoplay}
          onTouchCancel={this._resumeAutoplay}
          showsHorizontalScrollIndicator={false}
          // In a browser what snaps to the left edge would lose its inset.
          style={{ flexGrow: 0, flexShrink: 0, ...{ scrollPaddingLeft: inset } }}
          // Room for the last item to come to the front.
          contentContainerStyle={{ paddingLeft: inset, paddingRight: Math.max(0, WP100 - step - inset) }}
        >
          {items.map((item, index) => (
            <View key={keyExtractor(item, index)} style={[{ width: step, paddingRight: gap }, isBrowser && styles.tall]}>
              <IsolateErrors>{renderItem(item, index)}</IsolateErrors>
            </View>
          ))}
        </ScrollView>
        {dotStyle && (
          <View style={[styles.dots, dotsStyle]}>
            {items.map((_item, index) => (
              <View key={index} style={[dotStyle.dot, !isLoading && index === this.state.index && dotStyle.active]} />
            ))}
          </View>
        )}
      </View>
    );
  }
}

/** Items in a row of which one at a time is in front, and a dot for each below it. */
export const Carousel = <R,>(props: Props<R>) => <Slides {...props} navigation={useContext(NavigationContext)} />;

const styles = StyleSheet.create({
  // Browsers put a box of their own round each item; all items are as high as the highest.
  tall: { flexGrow: 1 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: WP105 },
});
