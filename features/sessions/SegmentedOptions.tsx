import type { StyleProp, ViewStyle } from 'react-native';

import { Segments } from '@/ui/widgets/pickers/Segments';

import type { Option } from './createSessionConstants';

interface Props {
  options?: readonly Option[];
  value?: string;
  onChange?: (value: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** A few answers side by side, of which one is chosen. */
export const SegmentedOptions = ({ options = [], value = '', onChange, style }: Props) => (
  <Segments
    isTall
    options={options.map(({ value: key, label: text }) => ({ key, text }))}
    chosen={value}
    onPress={onChange}
    style={style}
  />
);
