import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { PickerChip } from '@/ui/widgets/pickers/PickerChip';

interface Props<T> {
  items: readonly T[];
  nameOf: (item: T) => string;
  color: string;
  onChange: (items: readonly T[]) => void;
  style?: StyleProp<ViewStyle>;
  /** A button that opens the picker to add another item. */
  children: ReactNode;
}

/** Shows a removable chip for each picked item. The list may contain the same item twice. */
export const PickedList = <T,>({ items, nameOf, color, onChange, style, children }: Props<T>) => (
  <View style={[styles.list, style]}>
    {items.map((item, index) => (
      <PickerChip
        key={index}
        isRemovable
        title={nameOf(item)}
        color={color}
        onPress={() => onChange(items.filter((_, other) => other !== index))}
      />
    ))}
    {children}
  </View>
);

const styles = StyleSheet.create({ list: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' } });
