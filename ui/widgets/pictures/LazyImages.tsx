import { createContext, useContext, useState } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { DeferImages } from '@/core/util/DeferImages';
import { HP100 } from '@/core/util/sizes';

/**
 * The distance from the top of the page within which pictures are loaded. It grows while the member scrolls. On pages that
 * don't set it, all pictures are loaded.
 */
export const ImageLoadDistance = createContext(Infinity);

/**
 * Returns the `ImageLoadDistance` for this scroll position. It always ends at least half a screen height below the visible
 * part. The scroll position is rounded up to a multiple of the screen height, so that scrolling rarely changes the result.
 */
export const getImageLoadDistance = (scrollTop: number): number => (Math.ceil(scrollTop / HP100) + 1.5) * HP100;

/**
 * A part of the page whose pictures are only loaded when the member has scrolled close to it. Its position is measured from the
 * top of the view around it. If this view isn't at the top of the page, the pictures are loaded a little earlier.
 */
export function LazyImages({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  const [top, setTop] = useState(Infinity);
  const isFarBelow = top > useContext(ImageLoadDistance);
  return (
    // `top` never increases. Otherwise, loaded pictures would disappear when the content above them grows and moves them
    // down.
    <View onLayout={({ nativeEvent: { layout } }) => setTop((before) => Math.min(before, layout.y))} style={style}>
      <DeferImages value={isFarBelow}>{children}</DeferImages>
    </View>
  );
}
