import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP2, WP3, WP4 } from '@/core/util/sizes';

import { Touchable } from '../buttons/Touchable';
import { SearchBar } from '../fields/SearchBar';
import { Icon } from '../pictures/Icon';
import { Text } from '../texts/Text';

import { HeaderShadow } from './HeaderShadow';

interface Props {
  value: string;
  onChangeText: (text: string) => void;
  placeholder: string;
  onBack: () => void;
  /** Called by the button "Cancel", which is shown while the field contains text or `canCancel` is true. */
  onCancel: () => void;
  /** True if there is something besides the text to cancel, for example a selected tab. */
  canCancel?: boolean;
  isSearching?: boolean;
  /** Shown under the search field, for example tabs or a filter. */
  children?: ReactNode;
}

/** The header of a search screen. The search field is focused when the screen opens. */
export const SearchHeader = ({
  value,
  onChangeText,
  placeholder,
  onBack,
  onCancel,
  canCancel = false,
  isSearching,
  children,
}: Props) => (
  <View style={styles.header}>
    <View style={styles.row}>
      <Icon centered type="Entypo" name="chevron-left" size="large" color={WHITE} background="dark-circle" onPress={onBack} />
      <SearchBar
        autoFocus
        value={value}
        onChangeText={onChangeText}
        onClear={() => onChangeText('')}
        placeholder={placeholder}
        isBusy={isSearching}
        style={styles.field}
      />
      {value || canCancel ? (
        <Touchable onPress={onCancel}>
          <Text size="mini" weight={400} color={SHIP_GREY}>
            Cancel
          </Text>
        </Touchable>
      ) : null}
    </View>
    {children}
    <HeaderShadow />
  </View>
);

const styles = StyleSheet.create({
  header: { zIndex: 1, backgroundColor: WHITE },
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, paddingHorizontal: WP4, paddingVertical: WP2 },
  field: { flex: 1 },
});
