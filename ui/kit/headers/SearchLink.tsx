import { StyleSheet } from 'react-native';

import { PALE_GREY, SHIP_GREY } from '@/core/util/colors';
import { WP2, WP3 } from '@/core/util/sizes';

import { Touchable } from '../buttons/Touchable';
import { Icon } from '../pictures/Icon';
import { Text } from '../texts/Text';

interface Props {
  text: string;
  onPress: () => void;
}

/** Looks like a search field, but a tap on it opens the search screen. */
export const SearchLink = ({ text, onPress }: Props) => (
  <Touchable onPress={onPress} style={styles.field}>
    <Icon centered name="magnify" type="MaterialCommunityIcons" size="large" color={SHIP_GREY} />
    <Text numberOfLines={1} size="mini" color={SHIP_GREY}>
      {text}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  field: {
    flex: 1,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP2,
    paddingHorizontal: WP3,
    borderRadius: 8,
    backgroundColor: PALE_GREY,
  },
});
