import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { GUN_METAL, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP100, WP2, WP3, WP4, WP40 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

import { sessionStart } from './sessionStart';

const BANNER = require('@/assets/images/bgConnect.png');

/** The picture, title and start time of a session. */
export function SessionHead({ ads }: { ads: AdRecord }) {
  const { title, image } = ads;
  const start = sessionStart(ads, 'ddd, DD MMM YYYY | hh:mm A');
  return (
    <>
      <Image source={BANNER} size={WP100} aspectRatio={930 / 315} />
      {image ? (
        <View style={[styles.plate, SHADOW_STYLE.shadow]}>
          <Image source={{ uri: image }} size={WP40} imageStyle={styles.cover} />
        </View>
      ) : null}
      <View style={styles.texts}>
        <Text centered role="heading" size="huge" weight={500} color={GUN_METAL}>
          {upperFirst(title)}
        </Text>
        <Text centered size="mini" color={SHIP_GREY}>
          Promoted by Velumo
        </Text>
        {start ? (
          <View style={styles.date}>
            <Icon centered name="calendar-month" type="MaterialCommunityIcons" size="small" color={SHIP_GREY} />
            <Text size="mini" color={SHIP_GREY}>
              {start}
            </Text>
          </View>
        ) : null}
      </View>
    </>
  );
}

const PLATE = WP40 + 2 * WP2;

const styles = StyleSheet.create({
  plate: {
    alignSelf: 'center',
    width: PLATE,
    height: PLATE,
    marginTop: -PLATE / 2,
    padding: WP2,
    borderRadius: WP3,
    backgroundColor: WHITE,
  },
  cover: { borderRadius: WP2 },
  texts: { alignItems: 'center', gap: WP2, padding: WP4 },
  date: { flexDirection: 'row', alignItems: 'center', gap: WP2 },
});
