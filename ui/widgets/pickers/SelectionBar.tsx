import type { StyleProp, ViewStyle } from 'react-native';

import { SegmentedControl } from './SegmentedControl';
import type { SegmentOption } from './SegmentedControl';

interface SelectionBarProps {
  /** The `key` of each option must be in lower case, because `selectedValue` is converted to lower case. */
  options?: readonly SegmentOption[];
  selectedValue?: unknown;
  onPress?: (key: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** A row of options of which one is selected. Upper and lower case in `selectedValue` make no difference. */
export const SelectionBar = ({ options = [], selectedValue, ...rest }: SelectionBarProps) => (
  <SegmentedControl {...rest} options={options} selectedKey={String(selectedValue ?? '').toLowerCase()} />
);
