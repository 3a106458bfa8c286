import type { StyleProp, ViewStyle } from 'react-native';

import { SegmentedControl } from '@/ui/widgets/pickers/SegmentedControl';

import type { Option } from './createSessionConstants';

interface Props {
  options?: readonly Option[];
  value?: string;
  onChange?: (value: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows a few options side by side, of which one is selected. */
export const SegmentedOptions = ({ options = [], value = '', onChange, style }: Props) => (
  <SegmentedControl
    isTall
    options={options.map(({ value: key, label: text }) => ({ key, text }))}
    selectedKey={value}
    onPress={onChange}
    style={style}
  />
);
