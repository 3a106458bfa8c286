import { StyleSheet, View } from 'react-native';

import type { ProfileProgress } from '@/core/api/records/profileDetail';
import { GUN_METAL, PALE_BLUE, PALE_GREY, REDDISH, REDDISH_LIGHT, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP1, WP105, WP2, WP3, WP4, WP8 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Text } from '@/ui/kit/texts/Text';

import { completionPercent } from './completionPercent';

interface Props {
  profileProgress: ProfileProgress;
  editProfile: () => void;
}

/** Shows the member which information is still missing in their own profile. */
export const ProfileCompletionCard = ({ profileProgress, editProfile }: Props) => {
  const { completed, total_progress: total, type, label } = profileProgress;
  return (
    <View style={styles.strip}>
      <Touchable isLarge opacity={0.8} onPress={editProfile} style={[styles.card, SHADOW_STYLE.shadowSoft]}>
        <View style={styles.row}>
          <Icon
            centered
            type="MaterialCommunityIcons"
            name="account-edit"
            size={WP8}
            color={REDDISH}
            background="pale-light-circle"
            backgroundColor={REDDISH_LIGHT}
          />
          <View style={styles.texts}>
            <Text size="mini" weight={500} color={GUN_METAL}>
              Lengkapi profilemu
              <Text size="mini" weight={500} color={REDDISH}>{`  ${completed} / ${total}`}</Text>
            </Text>
            <View style={styles.track}>
              <View style={[styles.done, { width: `${completionPercent(profileProgress)}%` }]} />
            </View>
            <Text size="xmini" color={SHIP_GREY}>
              Tuliskan
              <Text size="xmini" color={REDDISH}>{` ${type} `}</Text>
              di edit profile
            </Text>
          </View>
          <Icon centered type="Entypo" name="chevron-right" size="large" color={REDDISH} />
        </View>
        {label ? (
          <Text size="tiny" color={SHIP_GREY}>
            {label}
          </Text>
        ) : null}
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  strip: { backgroundColor: PALE_GREY, padding: WP4 },
  card: { gap: WP2, padding: WP4, borderRadius: 12, backgroundColor: WHITE },
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3 },
  texts: { flex: 1, gap: WP1 },
  track: { height: WP105, borderRadius: 6, backgroundColor: PALE_BLUE, overflow: 'hidden' },
  done: { height: '100%', backgroundColor: REDDISH },
});
