import { StyleSheet, View } from 'react-native';

import type { AdRecord } from '@/core/api/records/adRecord';
import { GREY_CALM, GUN_METAL, PALE_BLUE, REDDISH, SHIP_GREY, SHIP_GREY_CALM, WHITE } from '@/core/util/colors';
import { WP05, WP1, WP100, WP16, WP2, WP3, WP4, WP5 } from '@/core/util/sizes';
import { isIos } from '@/core/util/system';
import { upperFirst } from '@/core/util/upperFirst';
import { Badge } from '@/ui/kit/layout/Badge';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { Text } from '@/ui/kit/texts/Text';

import { registrationLine } from './auditionState';

const BANNER_RATIO = 15 / 7;

/** Shows the audition for which the member is registering, at the top of the registration form. */
export function RegisteredAudition({ ads }: { ads: AdRecord }) {
  const line = registrationLine(ads);
  return (
    <View>
      <Image source={require('@/assets/images/bgSubmission.png')} size={WP100} aspectRatio={BANNER_RATIO} />
      <View style={styles.card}>
        <View style={styles.row}>
          <Image source={{ uri: ads.image }} size={WP16} imageStyle={styles.picture} />
          <View style={styles.texts}>
            <Text numberOfLines={2} size="mini" weight={500} color={GUN_METAL}>
              {upperFirst(ads.title)}
            </Text>
            {ads.is_premium && !isIos && (
              <Badge color={WHITE} textColor={SHIP_GREY} textSize="tiny" padding={[WP05, WP2]} style={styles.pill}>
                Audition for user premium
              </Badge>
            )}
            {line ? (
              <View style={styles.line}>
                <Icon type="MaterialCommunityIcons" name="calendar-blank" size="mini" color={SHIP_GREY_CALM} />
                <Text size="xmini" color={SHIP_GREY} style={styles.lineText}>
                  {line}
                </Text>
              </View>
            ) : null}
          </View>
        </View>
        {ads.is_premium && (
          <View style={styles.premium}>
            <Badge color={GREY_CALM} textColor={GUN_METAL} textSize="tiny" padding={[WP05, WP2]}>
              Premium User
            </Badge>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Moves the card over the lower half of the banner.
  card: {
    ...StyleSheet.flatten(SHADOW_STYLE.shadowSoft),
    marginTop: -WP100 / BANNER_RATIO / 2,
    marginHorizontal: WP5,
    marginBottom: WP2,
    padding: WP3,
    borderRadius: 9,
    backgroundColor: WHITE,
  },
  row: { flexDirection: 'row', gap: WP3 },
  picture: { borderRadius: 6 },
  texts: { flex: 1, gap: WP1 },
  pill: { alignSelf: 'flex-start', borderWidth: 1, borderColor: REDDISH },
  line: { flexDirection: 'row', gap: WP1 },
  lineText: { flexShrink: 1 },
  premium: {
    flexDirection: 'row',
    marginTop: WP3,
    paddingTop: WP3,
    borderTopWidth: 1,
    borderTopColor: PALE_BLUE,
    paddingBottom: WP4 - WP3,
  },
});
