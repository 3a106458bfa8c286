import { createContext, useContext, useState } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { DeferImages } from '@/core/util/DeferImages';

/** The distance from the top of the page within which pictures are loaded. It grows while the member scrolls. */
export const ImageLoadDistance = createContext(0);

/** A part of the page whose pictures are only loaded when the member has scrolled close to it. */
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
