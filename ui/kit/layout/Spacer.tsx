import { memo } from 'react';
import { View } from 'react-native';

interface Props {
  size: number;
  /** A gap between neighbours in a row. */
  horizontal?: boolean;
  color?: string;
}

export const Spacer = memo(({ size, horizontal = false, color = 'transparent' }: Props) => (
  <View style={{ [horizontal ? 'width' : 'height']: size, backgroundColor: color }} />
));
