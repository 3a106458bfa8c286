import { Component, createRef } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import type { LayoutRectangle, StyleProp, ViewStyle } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import {
  GREY_LABEL, GREY_WARM, GUN_METAL, ORANGE_BRIGHT, PALE_BLUE, PALE_BLUE_TWO, REDDISH, SHIP_GREY_CALM, WHITE,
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
  /** Before the title. */
  image?: PictureSource;
  /** Of the width, where the others' is 1. */
  share?: number;
}

interface Props {
  routes: readonly Tab[];
  /** -1 while no tab is chosen. */
  activeIndex: number;
  onPress: (index: number) => void;
  variant?: TabBarVariant;
}

interface VariantStyle {
  color: string;
  activeColor: string;
  line: number;
  size: FontSize;
  weight: number;
  bar?: StyleProp<ViewStyle>;
  tab: StyleProp<ViewStyle>;
  /** Tabs that don't fit into the window scroll to the side. */
  scrolls?: boolean;
  hasShadow?: boolean;
  /** How much shorter than its tab the line is, on each side. */
  inset?: number;
  /** Of the line's way to another tab. */
  duration?: number;
}

const variantStyles = StyleSheet.create({
  equal: { flex: 1, paddingVertical: WP305 },
  strip: { width: WP45, paddingVertical: WP305 },
  byText: { height: 48 },
  spread: { flexGrow: 1, height: 48, paddingHorizontal: WP3 },
  underlined: { borderBottomWidth: 1, borderBottomColor: PALE_BLUE },
  card: { backgroundColor: WHITE, borderTopLeftRadius: 12, borderTopRightRadius: 12, borderBottomWidth: 1, borderBottomColor: PALE_BLUE_TWO },
  white: { backgroundColor: WHITE },
  // The first title stands under the edge of the page's texts.
  edged: { backgroundColor: WHITE, paddingHorizontal: WP1 },
  gaps: { gap: WP5 },
});

const PLAIN = { color: SHIP_GREY_CALM, activeColor: REDDISH, line: 2, size: 'xmini', weight: 600, tab: variantStyles.equal } as const;

const VARIANTS = {
  /** Over the lists of a screen. */
  plain: { ...PLAIN, tab: [variantStyles.equal, variantStyles.underlined], hasShadow: true },
  /** Over a picture's lower edge, where a page begins. */
  card: { ...PLAIN, bar: variantStyles.card },
  orange: { ...PLAIN, color: GREY_WARM, activeColor: ORANGE_BRIGHT, tab: [variantStyles.equal, variantStyles.underlined], hasShadow: true },
  /** More tabs than fit. */
  strip: { ...PLAIN, activeColor: GUN_METAL, tab: variantStyles.strip, bar: [variantStyles.white, variantStyles.underlined], scrolls: true },
  /** Titles of very different lengths. */
  profile: { ...PLAIN, line: WP1 - 1, inset: WP3, duration: 0, size: 'tiny', tab: variantStyles.spread, bar: variantStyles.edged, scrolls: true, hasShadow: true },
  /** Under a search field, where no tab may be chosen. */
  search: { ...PLAIN, size: 'tiny', line: WP05, inset: 5, duration: 300 },
  /** The same labels where one is always chosen. */
  labels: { ...PLAIN, activeColor: GREY_LABEL, size: 'tiny', line: 3 },
  /** Inside a header that holds other things, too. */
  header: { ...PLAIN, color: GREY_WARM, line: 1.5, duration: 0, size: 'mini', weight: 500, tab: variantStyles.byText, bar: variantStyles.gaps },
} as const satisfies Record<string, VariantStyle>;

export type TabBarVariant = keyof typeof VARIANTS;

/** Text tabs over a screen's lists. The screen owns the active index. */
export class CustomTabBar extends Component<Props> {
  _places: (LayoutRectangle | undefined)[] = [];
  _scroll = createRef<ScrollView>();
  _left = new Animated.Value(0);
  _width = new Animated.Value(0);

  componentDidUpdate({ activeIndex }: Props) {
    if (activeIndex !== this.props.activeIndex) this._moveLine(true);
  }

  _onLayout(index: number, layout: LayoutRectangle) {
    this._places[index] = layout;
    if (index === this.props.activeIndex) this._moveLine(false);
  }

  _variant(): VariantStyle {
    return VARIANTS[this.props.variant ?? 'plain'];
  }

  /** To the active tab, which also comes into sight. */
  _moveLine(isAnimated: boolean) {
    const { inset = 0, duration = 100 } = this._variant();
    const place = this._places[this.props.activeIndex];
    const [left, width] = place ? [place.x + inset, place.width - 2 * inset] : [0, 0];
    const move = { duration: place && isAnimated ? duration : 0, useNativeDriver: false };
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
            <Text centered maxFontSizeMultiplier={1.3} size={size} weight={weight} color={index === activeIndex ? activeColor : color}>
              {title || text}
            </Text>
          </Touchable>
        ))}
        <Animated.View style={[styles.line, { height: line, backgroundColor: activeColor, left: this._left, width: this._width }]} />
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
  // Above the list below it, where its shadow falls.
  bar: { zIndex: 1 },
  // A scroll view takes all the height that it can get.
  low: { flexGrow: 0 },
  scrolled: { flexGrow: 1 },
  row: { flexGrow: 1, flexDirection: 'row' },
  tab: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: WP1 },
  line: { position: 'absolute', left: 0, bottom: 0, pointerEvents: 'none' },
});
