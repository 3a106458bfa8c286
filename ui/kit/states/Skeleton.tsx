import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { SKELETON_COLOR } from '@/core/util/colors';
import { WP1 } from '@/core/util/sizes';

import { Shimmer } from './Shimmer';

interface Props {
  isLoading?: boolean;
  /** The size and position of each box. */
  layout: readonly ViewStyle[];
  /** The style of the view around the boxes. After loading, this view contains the children instead. */
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Shows grey boxes in place of content that is still loading. */
export function Skeleton({ isLoading = true, layout, containerStyle, children }: Props) {
  if (!isLoading) return <View style={containerStyle}>{children}</View>;
  return (
    <View style={containerStyle} aria-busy aria-hidden>
      {layout.map((shape, index) => (
        <View key={index} style={[{ backgroundColor: SKELETON_COLOR, borderRadius: WP1, overflow: 'hidden' }, shape]}>
          <Shimmer />
        </View>
      ))}
    </View>
  );
}
