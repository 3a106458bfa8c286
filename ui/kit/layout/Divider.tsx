import { memo } from 'react';
import { View } from 'react-native';

import { PALE_BLUE } from '@/core/util/colors';

interface Props {
  size?: number;
  color?: string;
}

/** A horizontal line as wide as its parent. */
export const Divider = memo(({ size = 1, color = PALE_BLUE }: Props) => (
  <View style={{ height: size, backgroundColor: color }} />
));
