import { memo } from 'react';
import { View } from 'react-native';

interface Props {
  size: number;
  /** Adds space between elements in a row. By default, adds space between elements in a column. */
  horizontal?: boolean;
  color?: string;
}

export const Spacer = memo(({ size, horizontal = false, color = 'transparent' }: Props) => (
  <View style={{ [horizontal ? 'width' : 'height']: size, backgroundColor: color }} />
));
