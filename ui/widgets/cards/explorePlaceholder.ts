import type { ViewStyle } from 'react-native';

import { WP05, WP100, WP2, WP20, WP25, WP3, WP30, WP35, WP4, WP40, WP44, WP5, WP50, WP6, WP60, WP70 } from '@/core/util/sizes';

/**
 * Returns a placeholder that is exactly as high as one line of text, so that the layout doesn't change when the text
 * appears. `above` is the space above the line.
 */
const line = (width: number, lineHeight: number, above = 0): ViewStyle => ({
  width,
  height: 0.7 * lineHeight,
  marginTop: above + 0.15 * lineHeight,
  marginBottom: 0.15 * lineHeight,
});
const picture = (width: number, aspectRatio = 1, borderRadius = 6): ViewStyle => ({ width, aspectRatio, borderRadius });

interface ItemSkeleton {
  layout: readonly ViewStyle[];
  wrapperStyle?: ViewStyle;
}

/** Returns the placeholders for a picture and for the two lines of the title below it. */
const card = (width: number, aspectRatio?: number) => [
  picture(width, aspectRatio),
  line(0.95 * width, WP5, WP2),
  line(0.8 * width, WP5),
];

const ITEMS = {
  band: {
    layout: [picture(WP40, 1, WP100), line(WP25, WP5, WP3), line(WP30, WP4, WP05)],
    wrapperStyle: { alignItems: 'center' },
  },
  event_audition: { layout: card(WP40) },
  news: { layout: [...card(WP44, 156 / 116), line(WP40, WP5), line(WP25, WP4, WP05)], wrapperStyle: { width: WP44 } },
  video: { layout: [...card(WP70, 16 / 9), line(WP40, WP4, WP05)], wrapperStyle: { width: WP70 } },
} satisfies Record<string, ItemSkeleton>;

const OTHER: ItemSkeleton = { layout: [...card(WP40), line(WP30, WP4, WP05)], wrapperStyle: { width: WP40 } };

const items: Readonly<Record<string, ItemSkeleton | undefined>> = ITEMS;

/** The skeletons of listing cards, and of the section headings above them. */
export const explorePlaceholder = {
  header: [line(WP35, WP6), line(WP50, WP4, WP05)],
  item: (kind: string): ItemSkeleton => items[kind] ?? OTHER,
  /** The skeleton for the card of a collaboration project, which has texts beside a picture. */
  layout: {
    owner: [line(WP35, WP5), line(WP50, WP4), line(WP50, WP4, WP05)],
    title: line(WP60, WP5),
    profesi: { width: WP20, height: WP6, borderRadius: 6 },
  },
} as const;
