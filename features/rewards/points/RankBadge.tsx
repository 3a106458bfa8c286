import { memo } from 'react';
import { StyleSheet } from 'react-native';

import {
  BRIGHT_LIGHT_BLUE,
  IRIS,
  LAVENDER_BLUE,
  MELON,
  MELON_TWO,
  ORANGE_YELLOW,
  PALE_GREY_THREE,
  SHIP_GREY_CALM,
  SOFT_BLUE_TWO,
  WARM_PINK,
  WHITE,
} from '@/core/util/colors';
import { WP05, WP1, WP2 } from '@/core/util/sizes';
import { Icon } from '@/ui/kit/pictures/Icon';
import { LinearGradient } from '@/ui/kit/pictures/LinearGradient';
import { Text } from '@/ui/kit/texts/Text';

/** The colours of the badge, from left to right, for ranks up to `upTo`. */
const RANGES: readonly { upTo: number; colors: readonly [string, string] }[] = [
  { upTo: 3, colors: [ORANGE_YELLOW, MELON] },
  { upTo: 10, colors: [WARM_PINK, MELON_TWO] },
  { upTo: 20, colors: [LAVENDER_BLUE, IRIS] },
  { upTo: 30, colors: [BRIGHT_LIGHT_BLUE, SOFT_BLUE_TWO] },
];

/** Shows a member's position in the ranking. Renders nothing if the member has no position yet. */
export const RankBadge = memo(function RankBadge({ position }: { position: number }) {
  if (position < 1) return null;
  const range = RANGES.find(({ upTo }) => position <= upTo);
  const color = range ? WHITE : SHIP_GREY_CALM;
  return (
    <LinearGradient rounded colors={range?.colors ?? [PALE_GREY_THREE]} style={styles.badge}>
      <Icon centered name="trophy" type="MaterialCommunityIcons" size="mini" color={color} />
      <Text size="xmini" weight={500} color={color}>
        {`#${position}`}
      </Text>
    </LinearGradient>
  );
});

const styles = StyleSheet.create({
  badge: { flexDirection: 'row', alignItems: 'center', gap: WP1, paddingVertical: WP05, paddingHorizontal: WP2 },
});
