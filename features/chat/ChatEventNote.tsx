import { StyleSheet, View } from 'react-native';

import { BABY_BLUE, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP2, WP3, WP4, WP75 } from '@/core/util/sizes';
import { Text } from '@/ui/kit/texts/Text';

/** Shows a notice about a change in a group, for example a new member. */
export const ChatEventNote = ({ text }: { text: string }) => (
  <View style={chatDateStyle.box}>
    <Text centered size="tiny" color={SHIP_GREY}>
      {text}
    </Text>
  </View>
);

export const chatDateStyle = StyleSheet.create({
  box: {
    alignSelf: 'center',
    maxWidth: WP75,
    marginVertical: WP2,
    paddingHorizontal: WP4,
    paddingVertical: WP2,
    borderWidth: 1,
    borderColor: BABY_BLUE,
    borderRadius: WP3,
    backgroundColor: WHITE,
  },
});
