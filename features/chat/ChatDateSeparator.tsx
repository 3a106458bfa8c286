import { StyleSheet, View } from 'react-native';

import { PALE_GREY, SHIP_GREY } from '@/core/util/colors';
import { toDateHistory } from '@/core/util/dates';
import { WP1, WP3, WP4 } from '@/core/util/sizes';
import { Text } from '@/ui/kit/texts/Text';

/**
 * Shows the date above the first message of a day. A message that is still being sent has no date, so today's date is shown.
 */
export const ChatDateSeparator = ({ date }: { date: string }) => (
  <View style={chatDateStyle.box}>
    <Text centered size="tiny" weight={400} color={PALE_GREY}>
      {toDateHistory(date || new Date())}
    </Text>
  </View>
);

export const chatDateStyle = StyleSheet.create({
  box: {
    alignSelf: 'center',
    marginVertical: WP3,
    paddingHorizontal: WP4,
    paddingVertical: WP1,
    borderRadius: WP3,
    backgroundColor: SHIP_GREY,
  },
});
