import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DailyCheckIn } from '@/core/api/records/luckyTovo';
import {
  GREEN_DARK,
  LIPSTICK_TWO,
  MELON,
  ORANGE_YELLOW,
  PALE_GREY_THREE,
  PALE_LIGHT_BLUE_TWO,
  PALE_SALMON,
  REDDISH,
  SHIP_GREY,
  WHITE,
} from '@/core/util/colors';
import { WP05, WP1, WP10, WP11, WP3, WP4 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Image } from '@/ui/kit/pictures/Image';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

const CHECKED = { ring: [MELON, ORANGE_YELLOW], disc: [REDDISH, LIPSTICK_TWO], text: PALE_SALMON };
const OPEN = { ring: [PALE_GREY_THREE], disc: [PALE_GREY_THREE], text: PALE_LIGHT_BLUE_TWO };

const BOX_WON = require('@/assets/images/luckyBoxActive.png');
const BOX = require('@/assets/images/luckyBoxInactive.png');

const SKELETON = [
  { width: WP11, height: WP11, borderRadius: WP11 },
  { width: WP10, height: WP3, marginTop: WP1 },
];

interface Props {
  /** `undefined` while loading. */
  day?: DailyCheckIn;
}

/** Shows the reward for one day of check-ins, and whether the member has checked in on that day. */
export const CheckInDayTile = memo(function CheckInDayTile({ day }: Props) {
  if (!day) return <Skeleton layout={SKELETON} />;
  const { checked_in: isChecked, lucky_box: isLucky, point } = day;
  const { ring, disc, text } = isChecked ? CHECKED : OPEN;
  return (
    <View style={styles.tile}>
      {isLucky ? (
        <Image source={isChecked ? BOX_WON : BOX} size={WP11} accessibilityLabel="Lucky Box" />
      ) : (
        <LinearGradient rounded colors={ring} style={styles.ring}>
          <LinearGradient rounded colors={disc} style={styles.disc}>
            <Text centered size="xmini" weight={600} color={text}>
              {`${point}`}
            </Text>
          </LinearGradient>
        </LinearGradient>
      )}
      {isChecked && (
        <View accessibilityLabel="Sudah check in" style={styles.tick}>
          <Icon centered name="check-circle" type="MaterialCommunityIcons" size={WP4} color={GREEN_DARK} />
        </View>
      )}
      <Text centered maxFontSizeMultiplier={1.3} size="tiny" color={SHIP_GREY} style={styles.label}>
        {`Hari ${day.day}`}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  tile: { alignItems: 'center' },
  ring: { width: WP11, height: WP11, padding: WP05 },
  disc: { flex: 1, justifyContent: 'center' },
  tick: { position: 'absolute', top: WP11 - WP4, right: 0, borderRadius: WP4, backgroundColor: WHITE },
  label: { marginTop: WP1 },
});
