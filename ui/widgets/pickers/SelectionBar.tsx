import type { StyleProp, ViewStyle } from 'react-native';

import { Segments } from './Segments';
import type { Segment } from './Segments';

interface SelectionBarProps {
  /** Keys are written in lower case. */
  options?: readonly Segment[];
  selectedValue?: unknown;
  onPress?: (key: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** A row of options of which one is chosen, in whatever case its value is written. */
export const SelectionBar = ({ options = [], selectedValue, ...rest }: SelectionBarProps) => (
  <Segments {...rest} options={options} chosen={String(selectedValue ?? '').toLowerCase()} />
);
