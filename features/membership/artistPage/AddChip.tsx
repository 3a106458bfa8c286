import { StyleSheet, View } from 'react-native';

import { ORANGE_BRIGHT_DARK } from '@/core/util/colors';
import { WP105, WP2, WP3 } from '@/core/util/sizes';
import { Text } from '@/ui/kit/texts/Text';

/** A label that looks like a button. It has no `onPress`: the component around it handles the tap. */
export const AddChip = ({ text }: { text: string }) => (
  <View style={styles.chip}>
    <Text size="xmini" weight={500} color={ORANGE_BRIGHT_DARK}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    marginBottom: WP2,
    paddingVertical: WP105,
    paddingHorizontal: WP3,
    borderWidth: 1,
    borderColor: ORANGE_BRIGHT_DARK,
    borderRadius: 6,
  },
});
