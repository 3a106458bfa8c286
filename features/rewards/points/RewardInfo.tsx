import { useRef } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LuckyTovoMission } from '@/core/api/records/luckyTovoMission';
import type { LuckyTovoRewardDetail } from '@/core/api/records/luckyTovoReward';
import { GUN_METAL, RED_GOOGLE, SHIP_GREY, TOMATO, WHITE } from '@/core/util/colors';
import { WP1, WP2, WP3, WP4, WP5 } from '@/core/util/sizes';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { BulletLines } from '@/ui/kit/texts/BulletLines';
import { Text } from '@/ui/kit/texts/Text';
import { FollowItem } from '@/ui/widgets/people/FollowItem';

import { MissionItem } from './MissionItem';
import { openMission } from './openMission';
import { PointValue } from './PointValue';
import { VIDEO_CREATIVE_CONTENT } from './rewardConstants';
import { TextListModal } from './TextListModal';

interface Props {
  reward: LuckyTovoRewardDetail;
  isExpired: boolean;
  navigateTo: NavigateTo;
}

const VIDEO_CREATIVE = 'video_creative';

const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.part}>
    <Text role="heading" weight={500} color={GUN_METAL}>
      {title}
    </Text>
    {children}
  </View>
);

const Stock = ({ stock }: { stock: number }) => (
  <>
    <View style={styles.dot} />
    <Text size="xmini" color={stock > 0 ? SHIP_GREY : RED_GOOGLE}>
      {stock > 0 ? `Tersisa ${stock} lagi` : 'Stock telah habis'}
    </Text>
  </>
);

const Winners = ({ reward: { detail, user } }: Pick<Props, 'reward'>) => (
  <Part title="Pemenang Hadiah">
    <View style={[SHADOW_STYLE.shadowThin, styles.winners]}>
      <View style={styles.row}>
        <Icon centered name="gift-outline" type="MaterialCommunityIcons" size="large" color={TOMATO} />
        <Text size="mini" weight={500} color={GUN_METAL}>
          Daftar Pemenang
        </Text>
      </View>
      {detail.winner.map((winner) => (
        <FollowItem key={winner.id_user} user={winner} imageSize="xsmall" />
      ))}
      {user.claimed && (
        <Text centered size="mini" color={SHIP_GREY} style={styles.congratulation}>
          Selamat kamu telah mendapatkan hadiah ini
        </Text>
      )}
    </View>
  </Part>
);

/** The texts about a reward: its price, the missions that members need to complete for it, its description and its winners. */
export function RewardInfo({ reward, isExpired, navigateTo }: Props) {
  const { detail } = reward;
  const { description, specification, reward_by: provider } = detail.additional_data;
  const instructions = useRef<TextListModal>(null);
  const onPressMission = ({ link }: LuckyTovoMission) => {
    if (link === VIDEO_CREATIVE) instructions.current?.openModal();
    else void openMission(link, navigateTo);
  };
  return (
    <View style={styles.texts}>
      <View style={styles.part}>
        <Text role="heading" size="large" weight={600} color={GUN_METAL}>
          {detail.reward_name}
        </Text>
        <View style={styles.row}>
          <PointValue value={`${detail.total_point}`} />
          {!isExpired && <Stock stock={detail.available_stock} />}
        </View>
      </View>
      {detail.mission_target && (
        <Part title="Ikuti langkah ini & dapatkan hadiahmu">
          {detail.mission_target.map((item) => (
            <MissionItem key={item.id_mission} item={item} withPoint={false} isExpired={isExpired} onPress={onPressMission} />
          ))}
        </Part>
      )}
      <Part title="Informasi Hadiah">
        <Text size="mini" color={SHIP_GREY}>
          {description}
        </Text>
      </Part>
      <Part title="Spesifikasi Barang">
        <BulletLines lines={specification} />
      </Part>
      <Part title="Penyedia Hadiah">
        <Text size="mini" color={SHIP_GREY}>
          {provider}
        </Text>
      </Part>
      {detail.winner.length > 0 && <Winners reward={reward} />}
      <TextListModal ref={instructions} title="Video Creative" content={VIDEO_CREATIVE_CONTENT} />
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { gap: WP5, padding: WP4 },
  part: { gap: WP2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: WP2 },
  dot: { width: 3, height: 3, borderRadius: 3, backgroundColor: SHIP_GREY },
  winners: { padding: WP3, borderRadius: 10, backgroundColor: WHITE },
  congratulation: { paddingTop: WP3, paddingBottom: WP1 },
});
