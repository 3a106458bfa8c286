import { StyleSheet, View } from 'react-native';

import type { ExploreArtist } from '@/core/api/records/exploreContent';
import { GUN_METAL, PALE_GREY, SHIP_GREY, WHITE } from '@/core/util/colors';
import { isRecent } from '@/core/util/dates';
import { WP05, WP100, WP2, WP205, WP3, WP4, WP40, WP5 } from '@/core/util/sizes';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Text } from '@/ui/kit/texts/Text';

interface Props {
  /** The artists in the artist spotlight have no `created_at`, so the badge "NEW" is never shown for them. */
  ads: Omit<ExploreArtist, 'created_at'> & Partial<ExploreArtist>;
}

export const ExploreArtistItem = ({ ads }: Props) => (
  <View style={styles.card}>
    <View>
      <Image isPerson source={{ uri: ads.profile_picture }} size={WP40} imageStyle={styles.picture} />
      {isRecent(ads.created_at) && (
        <View style={styles.edge}>
          <LinearGradient rounded style={styles.badge}>
            <Text size="tiny" weight={500} color={WHITE}>
              NEW
            </Text>
          </LinearGradient>
        </View>
      )}
    </View>
    <Text centered numberOfLines={1} size="mini" weight={400} lineHeight={WP5} color={GUN_METAL} style={styles.name}>
      {ads.full_name}
    </Text>
    <Text centered numberOfLines={1} size="tiny" lineHeight={WP4} color={SHIP_GREY} style={styles.interest}>
      {ads.interest.join(', ')}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { width: WP40 },
  picture: { borderRadius: WP100, backgroundColor: PALE_GREY },
  edge: { position: 'absolute', left: 0, right: 0, bottom: -WP2, alignItems: 'center' },
  badge: { paddingHorizontal: WP205, paddingVertical: WP05, borderWidth: 2, borderColor: WHITE },
  name: { marginTop: WP3 },
  interest: { marginTop: WP05 },
});
