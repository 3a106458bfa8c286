import { StyleSheet, View } from 'react-native';

import type { LuckyTovoHome } from '@/core/api/records/luckyTovo';
import { GUN_METAL, PALE_BLUE, SHIP_GREY, WHITE } from '@/core/util/colors';
import { daysRemaining } from '@/core/util/dates';
import { WP1, WP3, WP35, WP4, WP60 } from '@/core/util/sizes';
import { MainButton } from '@/ui/kit/buttons/MainButton';
import { SHADOW_STYLE } from '@/ui/kit/layout/sharedStyles';
import { Skeleton } from '@/ui/kit/states/Skeleton';
import { Text } from '@/ui/kit/texts/Text';

import { ProgrammeInfoCarousel } from './ProgrammeInfoCarousel';

interface Props {
  /** The data of the points programme. `undefined` until the first response. */
  overview?: LuckyTovoHome;
  /** True while the overview is being refreshed or a check-in is being sent. The button is then disabled. */
  isBusy: boolean;
  onCheckIn: () => void;
}

function nextRewardText({ daily_checkin: days }: LuckyTovoHome): string {
  // After the last day, the days start again from the first one.
  const next = days.find(({ checked_in: isChecked }) => !isChecked) ?? days[0];
  return next?.lucky_box ? `${next.point} poin tambahan & Lucky Box.` : `${next?.point ?? 0} poin.`;
}

function textsOf(overview: LuckyTovoHome) {
  const { checked_in: isChecked, is_expired: isExpired, endDate } = overview;
  if (isExpired || (isChecked && (daysRemaining(endDate, false) ?? 0) <= 0)) {
    return { first: 'Event Lucky Tovo telah berakhir ', second: 'terima kasih atas partisipasinya Tovo!', weight: 300 };
  }
  return {
    first: isChecked ? 'Check-In lagi besok untuk mendapat' : 'Check-In sekarang untuk mendapat',
    second: nextRewardText(overview),
    weight: 500,
  };
}

const SKELETON = [
  { width: WP60, height: WP4, marginBottom: WP1 },
  { width: WP35, height: WP4 },
];

function Invitation({ overview }: { overview: LuckyTovoHome }) {
  const { first, second, weight } = textsOf(overview);
  return (
    <View>
      <Text size="mini" color={SHIP_GREY}>
        {first}
      </Text>
      <Text size="mini" weight={weight} color={GUN_METAL}>
        {second}
      </Text>
    </View>
  );
}

/** Shows the reward for the next check-in, the check-in button, and tips about the points programme. */
export function CheckInCard({ overview, isBusy, onCheckIn }: Props) {
  const canCheckIn = overview && overview.is_started && !overview.is_expired && !overview.checked_in;
  return (
    <View style={[SHADOW_STYLE.shadowThin, styles.card]}>
      {overview ? <Invitation overview={overview} /> : <Skeleton layout={SKELETON} />}
      <MainButton text="Check-In" disabled={!canCheckIn || isBusy} onPress={onCheckIn} />
      {overview && (
        <>
          <View style={styles.line} />
          <ProgrammeInfoCarousel endDate={overview.endDate} isExpired={overview.is_expired} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: WP3, marginHorizontal: WP4, padding: WP4, borderRadius: 10, backgroundColor: WHITE },
  line: { height: 1, backgroundColor: PALE_BLUE },
});
