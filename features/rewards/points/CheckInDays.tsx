import { StyleSheet, View } from 'react-native';

import type { LuckyTovoHome } from '@/core/api/records/luckyTovo';
import { SHIP_GREY } from '@/core/util/colors';
import { WP2, WP3, WP4, WP6 } from '@/core/util/sizes';
import { Text } from '@/ui/kit/texts/Text';
import { SectionHeading } from '@/ui/widgets/SectionHeading';

import { CheckInCountdown } from './CheckInCountdown';
import { CheckInDayTile } from './CheckInDayTile';

interface Props {
  /** The data of the points programme. `undefined` until the first response. */
  overview?: LuckyTovoHome;
  /** Called at midnight in Jakarta if the member hasn't checked in yet. */
  onNewDay: () => Promise<unknown>;
}

const PLACEHOLDERS: readonly undefined[] = Array(7).fill(undefined);

/** Shows on which days the member has checked in, and the time until the next day. */
export function CheckInDays({ overview, onNewDay }: Props) {
  const isChecked = !overview || overview.checked_in;
  const days = overview?.daily_checkin.slice(0, PLACEHOLDERS.length) ?? PLACEHOLDERS;
  return (
    <View style={styles.days}>
      <SectionHeading title="Check In Harian" />
      <View style={styles.countdown}>
        {!isChecked && (
          <>
            <Text size="mini" color={SHIP_GREY}>
              Check In sekarang
            </Text>
            <CheckInCountdown onFinish={onNewDay} />
          </>
        )}
      </View>
      <View style={styles.strip}>
        {days.map((day, index) => (
          <CheckInDayTile key={index} day={day} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  days: { gap: WP3, paddingVertical: WP6 },
  countdown: { flexDirection: 'row', alignItems: 'center', gap: WP2, paddingHorizontal: WP4 },
  strip: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: WP4 },
});
