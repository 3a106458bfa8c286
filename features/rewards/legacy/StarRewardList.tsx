import { StyleSheet, View } from 'react-native';

import type { StarMember, StarReward } from '@/core/api/records/starRewards';
import { GUN_METAL, REDDISH, SHIP_GREY, WHITE } from '@/core/util/colors';
import type { Id } from '@/core/util/read';
import { WP100, WP12, WP2, WP3, WP4, WP6 } from '@/core/util/sizes';
import { ButtonV2 } from '@/ui/kit/buttons/ButtonV2';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Text } from '@/ui/kit/texts/Text';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { openRedirect } from './openRedirect';
import { RewardPicture } from './RewardPicture';
import { StarClaim } from './StarClaim';

interface Props {
  user: StarMember;
  rewards: readonly StarReward[];
  /** The id of the signed-in member. */
  idUser: Id;
  navigateTo: NavigateTo;
}

const WIDTH = WP100 - WP12;
const HEIGHT = WIDTH / 3.17;

/** Lists the rewards that members can claim with their stars. */
export const StarRewardList = ({ user, rewards, idUser, navigateTo }: Props) => (
  <View style={styles.section}>
    <SectionHeading title="Rewards" />
    {rewards.length === 0 && (
      <Text centered size="mini" color={SHIP_GREY}>
        Sorry, there are no reward available
      </Text>
    )}
    {rewards.map((reward, index) => (
      <View key={index} style={[SHADOW_STYLE.shadowThin, styles.card]}>
        <Touchable isLarge onPress={() => openRedirect(reward.redirect, navigateTo, { reward, userReward: user })}>
          <RewardPicture reward={reward} width={WIDTH} height={HEIGHT}>
            <View style={styles.label}>
              <Text numberOfLines={2} size="mini" weight={600} color={WHITE}>
                {reward.label}
              </Text>
            </View>
          </RewardPicture>
        </Touchable>
        <View style={styles.bottom}>
          <Text size="mini" weight={500} color={GUN_METAL}>
            {reward.type}
          </Text>
          <StarClaim userReward={user} reward={reward} idUser={idUser} navigateTo={navigateTo}>
            {(claim) => <ButtonV2 text="Claim" textColor={WHITE} color={REDDISH} onPress={claim} />}
          </StarClaim>
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: WP3, paddingVertical: WP3, paddingBottom: WP6 },
  card: { width: WIDTH, alignSelf: 'center', borderRadius: 10, backgroundColor: WHITE, overflow: 'hidden' },
  label: { padding: WP3 },
  bottom: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: WP2,
    paddingHorizontal: WP4,
  },
});
