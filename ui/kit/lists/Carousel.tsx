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
  gap?: number;
  /** Distance of the current item from the left edge. By default, the item is centred. */
  inset?: number;
  /** Index of the item that is shown first. */
  firstIndex?: number;
  onIndexChange?: (index: number) => void;
  dots?: keyof typeof DOTS;
  dotsStyle?: StyleProp<ViewStyle>;
  /** True while the items are placeholders: no dot is highlighted, and autoplay is off. */
  isLoading?: boolean;
  /**
   * Time in milliseconds until the next item is shown automatically. Autoplay pauses while the member touches the carousel,
   * and while another screen or app is in front.
   */
  autoplay?: number;
}

const circle = (size: number, backgroundColor: string) => ({ width: size, height: size, borderRadius: size, backgroundColor });

const DOTS = {
  /** The dot of the current item is a short bar. */
  bar: { dot: circle(6, PALE_LIGHT_BLUE_TWO), active: { width: 18, backgroundColor: REDDISH } },
  red: { dot: circle(8, PALE_BLUE), active: { backgroundColor: TOMATO } },
  blue: { dot: circle(8, WHITE), active: { backgroundColor: BRIGHT_LIGHT_BLUE } },
  /** For a dark background. */
  white: {
    dot: { ...circle(8, WHITE), opacity: 0.4, transform: [{ scale: 0.6 }] },
    active: { opacity: 1, transform: [{ scale: 1 }] },
  },
} as const;

interface SlidesProps<R> extends Props<R> {
  navigation: ContextType<typeof NavigationContext>;
}

class Slides<R> extends PureComponent<SlidesProps<R>, { index: number }> {
  state = { index: this.props.firstIndex ?? 0 };

  _scroll = createRef<ScrollView>();
  _timer?: ReturnType<typeof setInterval>;

  componentDidMount() {
    this._play();
  }

  componentDidUpdate({ autoplay }: Props<R>) {
    if (autoplay !== this.props.autoplay) this._play();
  }

  componentWillUnmount() {
    this._pause();
  }

  /** Starts or restarts the autoplay. The current item stays visible for a full interval. */
  _play = () => {
    this._pause();
    if (this.props.autoplay) this._timer = setInterval(this._next, this.props.autoplay);
  };

  _pause = () => clearInterval(this._timer);

  _next = () => {
    const { items, isLoading, navigation } = this.props;
    const isInFront = navigation?.isFocused() !== false && AppState.currentState === 'active';
    if (isInFront && !isLoading) this._scrollTo((this.state.index + 1) % items.length, true);
  };

  _step(): number {
    const { itemWidth, gap = 0 } = this.props;
    return itemWidth + gap;
  }

  _scrollTo(index: number, animated: boolean) {
    this._scroll.current?.scrollTo({ x: index * this._step(), animated });
  }

  /** Scrolls to the current item. The scroll view can't do this before its first layout. */
  _onLayout = () => this._scrollTo(this.state.index, false);

  _onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const last = this.props.items.length - 1;
    const index = Math.min(Math.max(Math.round(nativeEvent.contentOffset.x / this._step()), 0), last);
    if (index === this.state.index) return;
    this.setState({ index });
    this.props.onIndexChange?.(index);
  };

  render() {
    const {
      items,
      keyExtractor,
      renderItem,
      itemWidth,
      gap,
      inset = (WP100 - itemWidth) / 2,
      dots,
      dotsStyle,
      isLoading,
    } = this.props;
    if (!items.length) return null;
    const step = this._step();
    const dotStyle = dots && DOTS[dots];
    return (
      <View>
        <ScrollView
          ref={this._scroll}
          horizontal
          // In browsers, `pagingEnabled` makes the carousel stop at each item. On phones, `snapToInterval` does this.
          pagingEnabled
          snapToInterval={step}
          decelerationRate="fast"
          scrollEventThrottle={32}
          onLayout={this._onLayout}
          onScroll={this._onScroll}
          onTouchStart={this._pause}
          onTouchEnd={this._play}
          onTouchCancel={this._play}
          showsHorizontalScrollIndicator={false}
          // Without `scrollPaddingLeft`, browsers would align the current item with the left edge and ignore the inset.
          style={{ flexGrow: 0, flexShrink: 0, ...{ scrollPaddingLeft: inset } }}
          // Space after the last item, so that it can be scrolled to the same position as the other ones.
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

/** A row of items that the member swipes through one by one, with an optional row of dots below. */
export const Carousel = <R,>(props: Props<R>) => <Slides {...props} navigation={useContext(NavigationContext)} />;

const styles = StyleSheet.create({
  // Makes all items as high as the highest one. Only browsers need this, because there `pagingEnabled` puts each item into an
  // extra element.
  tall: { flexGrow: 1 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: WP105 },
});
