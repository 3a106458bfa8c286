import { memo } from 'react';
import { StyleSheet } from 'react-native';

import type { LuckyTovoReward } from '@/core/api/records/luckyTovoReward';
import { GUN_METAL, PALE_GREY, TOMATO, WHITE } from '@/core/util/colors';
import { WP1, WP2, WP40 } from '@/core/util/sizes';
import { upperFirst } from '@/core/util/upperFirst';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { Badge } from '@/ui/kit/layout/Badge';
import { Image } from '@/ui/kit/pictures/Image';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

import { PointValue } from './PointValue';

interface Props {
  /** `undefined` while loading. */
  reward?: LuckyTovoReward;
  isExpired: boolean;
  navigateTo: NavigateTo;
}

function tagOf(stock: number, isExpired: boolean): string {
  if (isExpired) return 'Telah Berakhir';
  return stock > 0 ? `Tersisa ${stock} lagi` : 'Stok habis';
}

const SKELETON = [
  { width: WP40, height: WP40, marginBottom: WP2 },
  { width: WP40 * 0.8, height: WP40 / 10, marginBottom: WP1 },
  { width: WP40 * 0.4, height: WP40 / 10 },
];

/** A reward that members can get for their points. A tap opens its details. */
export const LuckyTovoRewardCard = memo(function LuckyTovoRewardCard({ reward, isExpired, navigateTo }: Props) {
  if (!reward) return <Skeleton layout={SKELETON} />;
  const { id_reward, reward_name: name, image, total_point: price, available_stock: stock } = reward;
  return (
    <Touchable isLarge onPress={() => navigateTo('RewardDetailScreen', { id_reward, isExpired })} style={styles.card}>
      <Image source={{ uri: image }} size={WP40} imageStyle={styles.picture} />
      <Badge color={TOMATO} textColor={WHITE} textSize="tiny" radius={0} style={styles.tag}>
        {tagOf(stock, isExpired)}
      </Badge>
      <Text numberOfLines={2} size="mini" weight={500} color={GUN_METAL}>
        {upperFirst(name)}
      </Text>
      <PointValue value={`${price}`} />
    </Touchable>
  );
});

const styles = StyleSheet.create({
  card: { width: WP40, gap: WP1 },
  picture: { borderRadius: 8, backgroundColor: PALE_GREY },
  tag: { position: 'absolute', top: 0, left: 0, borderTopLeftRadius: 8, borderBottomRightRadius: 8 },
});
