import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { RootState } from '@/core/store/rootReducer';
import { SHIP_GREY } from '@/core/util/colors';
import { WP20, WP4 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

const MAGNIFIER = require('@/assets/images/emptyMagnifier.png');

/** Tells the member that the search found nothing. */
export function SearchEmpty() {
  const query = useSelector(({ search }: RootState) => search.query);
  return (
    <View style={styles.column}>
      <Image source={MAGNIFIER} size="extraMassive" />
      <Text centered size="mini" color={SHIP_GREY}>
        {query
          ? `Maaf, kami tidak menemukan pencarian untuk “${query}”`
          : 'Maaf, kami tidak menemukan hasil untuk pencarian terkait'}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: WP4, paddingTop: WP20, paddingHorizontal: WP20 } });
