import type { ViewStyle } from 'react-native';

import { IMAGE_SIZE, WP105, WP25, WP35, WP5, WP50, WP6, WP60, WP75 } from '@/core/util/sizes';
import type { ImageSize } from '@/core/util/sizes';

import { SHADOW_STYLE } from '../layout/sharedStyles';

/** Grey boxes for a `Skeleton`, shown in place of a member's profile picture, name and other details. */
export const skeletonLayout = {
  style: {},
  layout: {
    avatar: (size: ImageSize): ViewStyle => {
      const side = IMAGE_SIZE[size];
      return { width: side, height: side, borderRadius: side / 2, ...SHADOW_STYLE.shadowThin };
    },
    name: { width: WP25, height: WP6 },
    job: { width: WP75, height: WP5, marginBottom: WP105 },
    location: { width: WP50, height: WP5, marginBottom: WP105 },
    about: { width: WP60, height: WP5, marginBottom: WP105 },
    moreInfo: { width: WP35, height: WP5 },
  },
} as const;
