import { StyleSheet, View } from 'react-native';

import { SHIP_GREY } from '@/core/util/colors';
import { toNormalDate } from '@/core/util/dates';
import { WP100, WP2, WP4 } from '@/core/util/sizes';
import { Carousel } from '@/ui/kit/lists/Carousel';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  endDate: string;
  isExpired: boolean;
}

/** The inner width of the card that contains the carousel. */
const WIDTH = WP100 - 2 * WP4 - 2 * WP4;
const PAGE_INTERVAL_MS = 5000;

const keyExtractor = (text: string) => text;

/** A carousel with tips about the points programme. The next tip appears automatically. */
export function ProgrammeInfoCarousel({ endDate, isExpired }: Props) {
  const texts = [
    `Event ini berlangsung s/d ${toNormalDate(endDate)}`,
    'Check in terlebih dahulu untuk memulai misi',
    'Kumpulkan poinmu dan tukarkan dengan hadiahnya',
  ];
  return (
    <View style={styles.tips}>
      <Carousel
        items={isExpired ? texts.slice(0, 1) : texts}
        keyExtractor={keyExtractor}
        renderItem={(text) => (
          <Text size="tiny" color={SHIP_GREY}>
            {text}
          </Text>
        )}
        itemWidth={WIDTH}
        inset={0}
        autoplay={PAGE_INTERVAL_MS}
        dots="red"
        dotsStyle={styles.dots}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tips: { width: WIDTH, overflow: 'hidden' },
  dots: { justifyContent: 'flex-end', marginTop: WP2, height: WP2 },
});
