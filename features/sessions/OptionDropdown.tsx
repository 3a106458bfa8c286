import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

import { GREY, PALE_BLUE_TWO, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { WP1, WP3 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Dropdown } from '@/ui/kit/fields/Dropdown';
import { ListItem } from '@/ui/kit/lists/ListItem';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

import type { Option } from './createSessionConstants';

interface Props {
  options?: readonly Option[];
  value?: string;
  onChange?: (value: string) => void;
  /** Called when the list of options has opened and its size is known. */
  onOpened: () => void;
  accessibilityLabel: string;
  style?: StyleProp<ViewStyle>;
}

/** A dropdown for a few options. The open list covers the content below it. */
export function OptionDropdown({ options = [], value: chosen = '', onChange, onOpened, accessibilityLabel, style }: Props) {
  const [isOpen, setOpen] = useState(false);
  const label = options.find(({ value }) => value === chosen)?.label ?? '';
  return (
    <View style={[styles.place, style]}>
      <Touchable
        accessibilityLabel={[accessibilityLabel, label].filter(Boolean).join(', ')}
        onPress={() => setOpen(!isOpen)}
        style={styles.field}
      >
        <Text size="mini" color={GREY}>
          {label}
        </Text>
        <Icon centered type="MaterialCommunityIcons" name={isOpen ? 'chevron-up' : 'chevron-down'} color={SHIP_GREY_CALM} />
      </Touchable>
      {isOpen && (
        <Dropdown style={styles.list}>
          <View onLayout={onOpened} />
          {options.map(({ value, label: text }) => (
            <ListItem
              key={value}
              onPress={() => {
                setOpen(false);
                onChange?.(value);
              }}
            >
              <Text size="mini" weight={value === chosen ? 500 : 300}>
                {text}
              </Text>
            </ListItem>
          ))}
        </Dropdown>
      )}
    </View>
  );
}

const HEIGHT = 46;

const styles = StyleSheet.create({
  place: { zIndex: 1 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: HEIGHT,
    paddingHorizontal: WP3,
    borderWidth: 1,
    borderColor: PALE_BLUE_TWO,
    borderRadius: 6,
    backgroundColor: WHITE,
  },
  list: { position: 'absolute', top: HEIGHT + WP1, right: 0 },
});
