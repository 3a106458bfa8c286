import type { ViewStyle } from 'react-native';

import {
  WP100, WP2, WP20, WP205, WP25, WP3, WP30, WP35, WP4, WP40, WP44, WP5, WP50, WP505, WP60, WP70,
} from '@/core/util/sizes';

const bar = (width: number, height = WP4): ViewStyle => ({ width, height, marginTop: WP2 });
const picture = (width: number, aspectRatio = 1, borderRadius = 6): ViewStyle => ({ width, aspectRatio, borderRadius });

interface ItemBones {
  layout: readonly ViewStyle[];
  wrapperStyle?: ViewStyle;
}

const ITEMS = {
  band: {
    layout: [picture(WP40, 1, WP100), bar(WP25), bar(WP30, WP205)],
    wrapperStyle: { alignItems: 'center' },
  },
  submission: { layout: [picture(WP40), bar(WP40), bar(WP35)] },
  news: {
    layout: [picture(WP44, 156 / 116), bar(WP40), bar(WP40), bar(WP40), bar(WP25, WP205)],
    wrapperStyle: { width: WP44 },
  },
  video: { layout: [picture(WP70, 16 / 9), bar(WP60), bar(WP40, WP205)], wrapperStyle: { width: WP70 } },
} satisfies Record<string, ItemBones>;

const OTHER: ItemBones = {
  layout: [picture(WP40), bar(WP40), bar(WP35), bar(WP30, WP205)],
  wrapperStyle: { width: WP40 },
};

const items: Readonly<Record<string, ItemBones | undefined>> = ITEMS;

/** The bones of listings' cards and of the heads above them. */
export const explorePlaceholder = {
  header: [{ width: WP35, height: WP5 }, bar(WP50, WP3)],
  item: (kind: string): ItemBones => items[kind] ?? OTHER,
  /** Of a project's card, which is text beside a picture. */
  layout: {
    title: { width: WP35, height: WP4 },
    subtitle: bar(WP50, WP3),
    textContent: (width = WP60) => bar(width),
    profesi: { width: WP20, height: WP505, borderRadius: 6 },
  },
} as const;
