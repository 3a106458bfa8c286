import { StyleSheet, View } from 'react-native';

import { GREEN_DARK, GUN_METAL, RED_GOOGLE, WHITE } from '@/core/util/colors';
import { WP1, WP2, WP3, WP35, WP4, WP40 } from '@/core/util/sizes';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Avatar } from '@/ui/kit/pictures/Avatar';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

import { PointValue } from './PointValue';
import { RankBadge } from './RankBadge';

interface Props {
  loading?: boolean;
  /** By default, the row is a card, as in the ranking list. Set this to false if the row is inside another card. */
  isList?: boolean;
  image?: string;
  name?: string;
  point?: number;
  position?: number;
  /** How the member's rank has changed: "up" means a better rank. The other values are "down" and "constant". */
  latest_position?: string;
}

const SKELETON = [
  { width: WP40, height: WP4, marginBottom: WP1 },
  { width: WP35, height: WP3 },
];

const ARROWS: Readonly<Record<string, { name: string; color: string; label: string } | undefined>> = {
  up: { name: 'menu-up', color: GREEN_DARK, label: 'Naik' },
  down: { name: 'menu-down', color: RED_GOOGLE, label: 'Turun' },
};

/** Shows a member's points and rank. */
export function LeaderboardItem({
  loading = false,
  isList = true,
  image,
  name = '',
  point = 0,
  position = 0,
  latest_position: movement = 'constant',
}: Props) {
  const arrow = ARROWS[movement];
  return (
    <View style={[styles.row, isList ? [SHADOW_STYLE.shadowThin, styles.card] : styles.top]}>
      <Avatar image={image} size="xsmall" isLoading={loading} />
      <Skeleton isLoading={loading} layout={SKELETON} containerStyle={styles.texts}>
        {name ? (
          <Text numberOfLines={1} size="mini" weight={500} color={GUN_METAL}>
            {name}
          </Text>
        ) : null}
        <View style={styles.points}>
          <PointValue value={`${point} points`} />
          {arrow && (
            <View accessibilityLabel={arrow.label}>
              <Icon centered name={arrow.name} type="MaterialCommunityIcons" size="large" color={arrow.color} />
            </View>
          )}
        </View>
      </Skeleton>
      {!loading && <RankBadge position={position} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP3, paddingHorizontal: WP3, backgroundColor: WHITE },
  card: { paddingVertical: WP3, borderRadius: 10 },
  top: { paddingVertical: WP2, borderTopLeftRadius: 10, borderTopRightRadius: 10 },
  texts: { flex: 1 },
  points: { flexDirection: 'row', alignItems: 'center', gap: WP1 },
});
