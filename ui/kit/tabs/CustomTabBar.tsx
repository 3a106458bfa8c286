import { Component, createRef } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import type { LayoutRectangle, StyleProp, ViewStyle } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import {
  GREY_LABEL,
  GREY_WARM,
  GUN_METAL,
  ORANGE_BRIGHT,
  PALE_BLUE,
  PALE_BLUE_TWO,
  REDDISH,
  SHIP_GREY_CALM,
  WHITE,
} from '@/core/util/colors';
import { WP05, WP1, WP100, WP3, WP305, WP4, WP45, WP5 } from '@/core/util/sizes';
import type { FontSize } from '@/core/util/sizes';

import { Touchable } from '../buttons/Touchable';
import { HeaderShadow } from '../headers/HeaderShadow';
import { Image } from '../pictures/Image';
import { Text } from '../texts/Text';

export interface Tab {
  title?: string;
  text?: string;
  /** Shown before the title. */
  image?: PictureSource;
  /** Relative width of the tab. By default, each tab has the value 1. */
  share?: number;
}

interface Props {
  routes: readonly Tab[];
  /** -1 if no tab is selected. */
  activeIndex: number;
  onPress: (index: number) => void;
  variant?: TabBarVariant;
}

interface VariantStyle {
  color: string;
  activeColor: string;
  /** Height of the line that marks the active tab. */
  line: number;
  size: FontSize;
  weight: number;
  bar?: StyleProp<ViewStyle>;
  tab: StyleProp<ViewStyle>;
  /** If true, the member can scroll the tabs horizontally when they don't all fit on the screen. */
  scrolls?: boolean;
  hasShadow?: boolean;
  /** Space between the sides of the active tab and the ends of the line that marks it. */
  inset?: number;
  /** How long the line that marks the active tab takes to move to another tab, in milliseconds. */
  duration?: number;
}

const variantStyles = StyleSheet.create({
  equal: { flex: 1, paddingVertical: WP305 },
  strip: { width: WP45, paddingVertical: WP305 },
  byText: { height: 48 },
  spread: { flexGrow: 1, height: 48, paddingHorizontal: WP3 },
  underlined: { borderBottomWidth: 1, borderBottomColor: PALE_BLUE },
  card: {
    backgroundColor: WHITE,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    borderBottomWidth: 1,
    borderBottomColor: PALE_BLUE_TWO,
  },
  white: { backgroundColor: WHITE },
  // Aligns the title of the first tab with the left edge of the texts on the page.
  edged: { backgroundColor: WHITE, paddingHorizontal: WP1 },
  gaps: { gap: WP5 },
});

const PLAIN = {
  color: SHIP_GREY_CALM,
  activeColor: REDDISH,
  line: 2,
  size: 'xmini',
  weight: 600,
  tab: variantStyles.equal,
} as const;

const VARIANTS = {
  /** For tabs above the lists of a screen. */
  plain: { ...PLAIN, tab: [variantStyles.equal, variantStyles.underlined], hasShadow: true },
  /** For tabs that cover the bottom of an image at the top of a page. */
  card: { ...PLAIN, bar: variantStyles.card },
  orange: {
    ...PLAIN,
    color: GREY_WARM,
    activeColor: ORANGE_BRIGHT,
    tab: [variantStyles.equal, variantStyles.underlined],
    hasShadow: true,
  },
  /** For more tabs than fit on the screen. */
  strip: {
    ...PLAIN,
    activeColor: GUN_METAL,
    tab: variantStyles.strip,
    bar: [variantStyles.white, variantStyles.underlined],
    scrolls: true,
  },
  /** For tab bars whose titles have very different lengths. */
  profile: {
    ...PLAIN,
    line: WP1 - 1,
    inset: WP3,
    duration: 0,
    size: 'tiny',
    tab: variantStyles.spread,
    bar: variantStyles.edged,
    scrolls: true,
    hasShadow: true,
  },
  /** For tabs under a search field. It is possible that no tab is selected. */
  search: { ...PLAIN, size: 'tiny', line: WP05, inset: 5, duration: 300 },
  /** Like `search`, but one tab is always selected. */
  labels: { ...PLAIN, activeColor: GREY_LABEL, size: 'tiny', line: 3 },
  /** For tabs inside a header that also contains other elements. */
  header: {
    ...PLAIN,
    color: GREY_WARM,
    line: 1.5,
    duration: 0,
    size: 'mini',
    weight: 500,
    tab: variantStyles.byText,
    bar: variantStyles.gaps,
  },
} as const satisfies Record<string, VariantStyle>;

export type TabBarVariant = keyof typeof VARIANTS;

/** A row of tabs above the lists of a screen. The screen stores which tab is active. */
export class CustomTabBar extends Component<Props> {
  _layouts: (LayoutRectangle | undefined)[] = [];
  _scroll = createRef<ScrollView>();
  _left = new Animated.Value(0);
  _width = new Animated.Value(0);

  componentDidUpdate({ activeIndex }: Props) {
    if (activeIndex !== this.props.activeIndex) this._moveLine(true);
  }

  _onLayout(index: number, layout: LayoutRectangle) {
    this._layouts[index] = layout;
    if (index === this.props.activeIndex) this._moveLine(false);
  }

  _variant(): VariantStyle {
    return VARIANTS[this.props.variant ?? 'plain'];
  }

  /** Moves the line below the tabs to the active tab, and scrolls this tab into view. */
  _moveLine(isAnimated: boolean) {
    const { inset = 0, duration = 100 } = this._variant();
    const layout = this._layouts[this.props.activeIndex];
    const [left, width] = layout ? [layout.x + inset, layout.width - 2 * inset] : [0, 0];
    const move = { duration: layout && isAnimated ? duration : 0, useNativeDriver: false };
    Animated.timing(this._left, { toValue: left, ...move }).start();
    Animated.timing(this._width, { toValue: width, ...move }).start();
    this._scroll.current?.scrollTo({ x: Math.max(0, left + (width - WP100) / 2), animated: isAnimated });
  }

  _renderTabs({ color, activeColor, line, size, weight, tab, bar }: VariantStyle) {
    const { routes, activeIndex, onPress } = this.props;
    return (
      <View style={[styles.row, bar]} role="tablist">
        {routes.map(({ title, text, image, share }, index) => (
          <Touchable
            key={`custom-tab-bar-${index}`}
            role="tab"
            selected={index === activeIndex}
            onPress={() => onPress(index)}
            onLayout={({ nativeEvent }) => this._onLayout(index, nativeEvent.layout)}
            style={[styles.tab, tab, share !== undefined && { flex: share }]}
          >
            {image && <Image source={image} size={WP4} />}
            <Text
              centered
              maxFontSizeMultiplier={1.3}
              size={size}
              weight={weight}
              color={index === activeIndex ? activeColor : color}
            >
              {title || text}
            </Text>
          </Touchable>
        ))}
        <Animated.View
          style={[styles.line, { height: line, backgroundColor: activeColor, left: this._left, width: this._width }]}
        />
      </View>
    );
  }

  render() {
    const variant = this._variant();
    return (
      <View style={styles.bar}>
        {variant.scrolls ? (
          <ScrollView
            ref={this._scroll}
            horizontal
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.scrolled}
            style={styles.low}
          >
            {this._renderTabs(variant)}
          </ScrollView>
        ) : (
          this._renderTabs(variant)
        )}
        {variant.hasShadow && <HeaderShadow />}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  // Without `zIndex`, the list below the tab bar would cover the shadow of the tab bar.
  bar: { zIndex: 1 },
  // Makes the scroll view only as high as the tabs. By default, a scroll view takes all the available height.
  low: { flexGrow: 0 },
  scrolled: { flexGrow: 1 },
  row: { flexGrow: 1, flexDirection: 'row' },
  tab: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: WP1 },
  line: { position: 'absolute', left: 0, bottom: 0, pointerEvents: 'none' },
});
