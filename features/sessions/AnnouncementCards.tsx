import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { WHITE, WHITE_MILK } from '@/core/util/colors';
import { WP10, WP3, WP4, WP40, WP6, WP80 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Carousel } from '@/ui/kit/lists/Carousel';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  /** `undefined` while loading. */
  announcements: readonly AdRecord[] | undefined;
  onPress: (announcement: AdRecord) => void;
}

const PLACEHOLDERS: readonly undefined[] = Array(4).fill(undefined);
const ICON = require('@/assets/images/VLSimple.png');

/** A carousel with news about live sessions. */
export const AnnouncementCards = ({ announcements, onPress }: Props) => (
  <Carousel<AdRecord | undefined>
    items={announcements ?? PLACEHOLDERS}
    keyExtractor={(ads, index) => ads?.id_ads ?? `${index}`}
    itemWidth={WP80}
    gap={WP6}
    inset={WP6}
    dots="blue"
    dotsStyle={styles.dots}
    isLoading={!announcements}
    renderItem={(ads) => (
      <Touchable isLarge disabled={!ads} onPress={ads && (() => onPress(ads))} style={[styles.card, SHADOW_STYLE.shadowThin]}>
        {ads && (
          <View style={styles.clipped}>
            <Image source={{ uri: ads.image }} size={WP80} aspectRatio={2} />
            <View style={styles.foot}>
              <Text numberOfLines={2} size="mini" weight={500} color={WHITE} style={styles.title}>
                {ads.title}
              </Text>
              <Image source={ICON} size={WP10} imageStyle={styles.icon} />
            </View>
          </View>
        )}
      </Touchable>
    )}
  />
);

const styles = StyleSheet.create({
  card: { width: WP80, height: WP40, borderRadius: 12, backgroundColor: WHITE_MILK },
  clipped: { flex: 1, borderRadius: 12, overflow: 'hidden' },
  foot: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: WP3,
    padding: WP3,
  },
  title: { flex: 1, textShadowColor: 'rgba(0, 0, 0, .7)', textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 4 },
  icon: { borderRadius: 8, backgroundColor: WHITE },
  dots: { marginTop: WP4 },
});
