import { createContext, useContext, useState } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { DeferImages } from '@/core/util/DeferImages';

/** How far down the page the member may come soon. */
export const ImageLoadDistance = createContext(0);

/** A part of the page whose pictures are fetched only when the member may soon see them. */
export function LazyImages({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  const [top, setTop] = useState(Infinity);
  const isFarBelow = top > useContext(ImageLoadDistance);
  return (
    // What has come near stays so, also when something above it grows.
    <View onLayout={({ nativeEvent: { layout } }) => setTop((before) => Math.min(before, layout.y))} style={style}>
      <DeferImages value={isFarBelow}>{children}</DeferImages>
    </View>
  );
}
