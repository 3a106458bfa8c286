import { StyleSheet, View } from 'react-native';

import type { LuckyTovoHome } from '@/core/api/records/luckyTovo';
import { PALE_BLUE, REDDISH, SHIP_GREY, TOMATO, WHITE } from '@/core/util/colors';
import { WP10, WP2, WP4 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import { HeaderImage } from '@/ui/kit/screen/HeaderImage';
import { Text } from '@/ui/kit/texts/Text';

import { LeaderboardItem } from './LeaderboardItem';

const BANNER = require('@/assets/images/bannerLuckyTovo.png');
const BANNER_RATIO = 30 / 13;

interface Props {
  /** The data of the points programme. `undefined` until the first response. */
  overview?: LuckyTovoHome;
  loading: boolean;
  /** Hides the row with the member's points and rank, because guests have none. */
  isGuest: boolean;
  onGiftBox: () => void;
  onMorePoints: () => void;
}

interface ButtonProps {
  text: string;
  icon: string;
  hasNews?: boolean;
  onPress: () => void;
}

const CardButton = ({ text, icon, hasNews, onPress }: ButtonProps) => (
  <Touchable onPress={onPress} style={styles.button}>
    {hasNews && <View accessibilityLabel="Ada yang baru" style={styles.news} />}
    <Icon centered name={icon} type="MaterialCommunityIcons" size="large" color={REDDISH} />
    <Text size="xmini" weight={500} color={SHIP_GREY}>
      {text}
    </Text>
  </Touchable>
);

/** The banner of the points programme. A card with the member's points and rank overlaps its lower edge. */
export const PointsCard = ({ overview, loading, isGuest, onGiftBox, onMorePoints }: Props) => (
  <View>
    <HeaderImage source={BANNER} aspectRatio={BANNER_RATIO} />
    <View style={[SHADOW_STYLE.shadowThin, styles.card]}>
      {!isGuest && (
        <View style={styles.standing}>
          <LeaderboardItem
            isList={false}
            loading={loading}
            image={overview?.profile_picture}
            name={overview?.full_name}
            point={overview?.total_point}
            position={overview?.leaderboard_position}
          />
        </View>
      )}
      <View style={styles.buttons}>
        <CardButton text="Kotak Hadiah" icon="gift-outline" hasNews={overview?.lucky_box} onPress={onGiftBox} />
        <View style={styles.between} />
        <CardButton text="Tambah Poin" icon="music-circle-outline" onPress={onMorePoints} />
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { marginTop: -WP10, marginHorizontal: WP4, borderRadius: 10, backgroundColor: WHITE },
  standing: { paddingTop: WP2, borderBottomWidth: 1, borderBottomColor: PALE_BLUE },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: WP2 },
  between: { width: 1, backgroundColor: PALE_BLUE },
  news: { width: 8, height: 8, borderRadius: 8, backgroundColor: TOMATO },
});
