import { StyleSheet } from 'react-native';
import type { ViewStyle } from 'react-native';

import { colors, GREY, SILVER } from '@/core/util/colors';
import { WP100, WP12, WP20, WP3, WP4 } from '@/core/util/sizes';
import { isAndroid, isBrowser } from '@/core/util/system';

/** Opacity of touchable elements while they are pressed. */
export const TOUCH_OPACITY = 0.8;

/** Makes an element practically invisible. iPhones send no touches to elements with an opacity below 0.01. */
export const INVISIBLE_BUT_TOUCHABLE = 0.02;

/**
 * Style for invisible elements. Without this style, members could still focus these elements with the keyboard in browsers.
 */
export const UNFOCUSABLE = isBrowser ? { visibility: 'hidden' } : {};

export const BORDER_WIDTH = 1;
export const BORDER_COLOR = SILVER;
export const BORDER_COLOR_ACTIVE = GREY;

export const BORDER_STYLE = StyleSheet.create({
  top: { borderColor: BORDER_COLOR, borderTopWidth: BORDER_WIDTH },
  bottom: { borderColor: BORDER_COLOR, borderBottomWidth: BORDER_WIDTH },
  rounded: { borderColor: BORDER_COLOR, borderWidth: BORDER_WIDTH },
});

/** Start and end points of gradients. 0 is the left or top edge of the element, and 1 the right or bottom edge. */
export const LINEAR_TYPE = {
  horizontal: { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } },
  vertical: { start: { x: 0, y: 0 }, end: { x: 0, y: 1 } },
  diagonal: { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } },
} as const;

export const MODAL_STYLE = StyleSheet.create({
  center: {},
  bottom: { margin: 0, justifyContent: 'flex-end' },
});

const HEADER_PARTS = StyleSheet.create({
  /** The place of the shadow, directly below a header. `HeaderShadow` fills it with a gradient. */
  shadow: { position: 'absolute', left: 0, right: 0, bottom: -WP3, width: WP100, height: WP3, zIndex: 999 },
  rightIcon: { paddingVertical: WP3, paddingRight: WP4, paddingLeft: WP3 },
});
export const HEADER = { ...HEADER_PARTS, height: WP12 } as const;

interface ShadowPreset {
  y: number;
  opacity: number;
  radius: number;
  elevation: number;
}

/** Returns the style for a shadow. Android calculates the shadow from `elevation`. iOS and browsers use the other values. */
function shadow({ y, opacity, radius, elevation }: ShadowPreset): ViewStyle {
  if (isAndroid && !isBrowser) return { shadowColor: '#000', elevation };
  return { boxShadow: `0px ${y}px ${radius}px rgba(0, 0, 0, ${opacity})` };
}

export const SHADOW_STYLE = StyleSheet.create({
  none: {},
  shadowThin: shadow({ y: 1, opacity: 0.22, radius: 2.22, elevation: 3 }),
  shadow: shadow({ y: 2, opacity: 0.25, radius: 3.84, elevation: 5 }),
  shadowBold: shadow({ y: 6, opacity: 0.39, radius: 8.3, elevation: 13 }),
  shadowSoft: shadow({ y: 2, opacity: 0.075, radius: 5, elevation: 10 }),
});
export type Shadow = keyof typeof SHADOW_STYLE;

/** Browsers scroll a focused element into view. The padding keeps the element above the tab bar. */
const focusScrollPadding = isBrowser ? { scrollPaddingBottom: WP20 } : {};

const root = StyleSheet.create({
  container: { flex: 1, backgroundColor: colors.white },
  scroller: { flexGrow: 1, ...focusScrollPadding },
});
export const { container, scroller } = root;
