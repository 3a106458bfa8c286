import { StyleSheet, View } from 'react-native';

import type { PictureSource } from '@/core/platform/picture';
import { GUN_METAL, MAIZE, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP1, WP25, WP3, WP305, WP35, WP4, WP65 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Text } from '@/ui/kit/texts/Text';

import type { LayoutProps } from './sharedCardDefinition';

const BADGE: PictureSource = require('@/assets/icons/icPlaying.png');

/** White for the first 60% of the width, then fading to transparent. */
const FADE = [WHITE, 'rgba(255, 255, 255, 0)'] as const;
const FROM = { x: 0.6, y: 0 };
const TO = { x: 1, y: 0 };

/** The card that links to an artist page. The artist's picture is on the right. Its left part fades into the white card. */
export const ArtistLayout = ({ label, title, subtitle, image }: LayoutProps) => (
  <View style={styles.card}>
    <Image source={{ uri: image }} size={WP35} style={styles.picture} />
    <LinearGradient colors={FADE} start={FROM} end={TO} radius={0} style={styles.texts}>
      <View style={styles.label}>
        <Image source={BADGE} size={WP305} />
        <Text numberOfLines={1} size="tiny" color={SHIP_GREY}>
          {label}
        </Text>
      </View>
      <Text numberOfLines={2} size="mini" weight={500} color={GUN_METAL}>
        {upperFirst(title)}
      </Text>
      <Text numberOfLines={1} size="xmini" color={SHIP_GREY}>
        {subtitle}
      </Text>
    </LinearGradient>
  </View>
);

const styles = StyleSheet.create({
  card: {
    height: WP25 + 2 * WP1,
    borderRadius: 12,
    borderWidth: WP1,
    borderColor: MAIZE,
    backgroundColor: WHITE,
    overflow: 'hidden',
    justifyContent: 'center',
  },
  picture: { position: 'absolute', right: 0 },
  texts: { width: WP65, height: WP25, paddingLeft: WP4, paddingRight: WP3, justifyContent: 'center' },
  label: { flexDirection: 'row', alignItems: 'center', gap: WP1 },
});
