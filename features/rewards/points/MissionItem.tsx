import { StyleSheet, View } from 'react-native';

import type { LuckyTovoMission } from '@/core/api/records/luckyTovoMission';
import { GREEN_DARK, GUN_METAL, PALE_BLUE_TWO, RED_GOOGLE, SHIP_GREY, WHITE } from '@/core/util/colors';
import { WP1, WP2, WP3, WP35, WP4, WP40, WP6 } from '@/core/util/sizes';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Icon } from '@/ui/kit/pictures/Icon';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

import { isMissionComplete } from './isMissionComplete';
import { PointValue } from './PointValue';

interface Props {
  /** `undefined` while loading. */
  item?: LuckyTovoMission;
  isExpired?: boolean;
  withPoint?: boolean;
  onPress?: (item: LuckyTovoMission) => void;
}

const SKELETON = [
  { width: WP40, height: WP4, marginBottom: WP2 },
  { width: WP35, height: WP3 },
];

/** Shows a mission and the member's progress. */
export function MissionItem({ item, isExpired = false, withPoint = true, onPress }: Props) {
  if (!item) {
    return (
      <View style={[SHADOW_STYLE.shadowThin, styles.row]}>
        <View style={styles.ring} />
        <Skeleton layout={SKELETON} containerStyle={styles.texts} />
      </View>
    );
  }
  const { mission_name: name, quantity, completed_quantity: done, label_type: label, total_point: points } = item;
  const isDone = isMissionComplete(item);
  return (
    <Touchable isLarge disabled={isExpired} onPress={() => onPress?.(item)} style={[SHADOW_STYLE.shadowThin, styles.row]}>
      {isDone ? (
        <View accessibilityLabel="Selesai">
          <Icon centered name="check-all" type="MaterialCommunityIcons" size={WP6} color={GREEN_DARK} />
        </View>
      ) : (
        <View style={styles.ring} />
      )}
      <View style={styles.texts}>
        <Text numberOfLines={1} size="mini" weight={500} color={GUN_METAL}>
          {name}
        </Text>
        <View style={styles.details}>
          <Text numberOfLines={1} size="xmini" color={SHIP_GREY}>
            {`${done}/${quantity} ${label}`}
          </Text>
          {withPoint && points !== 0 && (
            <>
              <View style={styles.dot} />
              <PointValue value={`+${points} poin`} />
            </>
          )}
        </View>
      </View>
      {!isDone && !isExpired && (
        <View style={styles.action}>
          <Text size="xmini" weight={500} color={RED_GOOGLE}>
            {item.action_label}
          </Text>
          <Icon centered name="chevron-right" type="MaterialCommunityIcons" size="small" color={RED_GOOGLE} />
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: WP3,
    minHeight: 44,
    paddingVertical: WP3,
    paddingHorizontal: WP3,
    borderRadius: 10,
    backgroundColor: WHITE,
  },
  ring: { width: WP6, height: WP6, borderRadius: WP6, borderWidth: 2, borderColor: PALE_BLUE_TWO },
  texts: { flex: 1, gap: WP1 },
  details: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: WP2 },
  dot: { width: 3, height: 3, borderRadius: 3, backgroundColor: SHIP_GREY },
  action: { flexDirection: 'row', alignItems: 'center' },
});
