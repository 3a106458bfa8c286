import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PALE_SALMON20, RED_GOOGLE } from '@/core/util/colors';
import { WP05, WP1, WP105 } from '@/core/util/sizes';
import { Text } from '@/ui/kit/texts/Text';

import { nextMidnight, timeLeft } from './timeLeft';
import { useClock } from './useClock';

interface Props {
  /** Called when a new day begins. The next countdown starts after the returned promise has resolved. */
  onFinish: () => Promise<unknown>;
}

/** Counts down to the next midnight in Jakarta, when a new day for check-ins begins. */
export const CheckInCountdown = memo(function CheckInCountdown({ onFinish }: Props) {
  const now = useClock();
  const [end, setEnd] = useState(() => nextMidnight(Date.now()));
  const isOver = now >= end;

  useEffect(() => {
    if (isOver) void onFinish().then(() => setEnd(nextMidnight(Date.now())));
  }, [isOver, onFinish]);

  const { hours, minutes, seconds } = timeLeft(now, end);
  return (
    <View accessible role="timer" style={styles.row}>
      {[hours, minutes, seconds].map((part, index) => (
        <View key={index} style={styles.row}>
          {index > 0 && (
            <Text size="xmini" weight={500} color={RED_GOOGLE}>
              :
            </Text>
          )}
          <View style={styles.box}>
            <Text size="xmini" weight={500} color={RED_GOOGLE}>
              {String(part).padStart(2, '0')}
            </Text>
          </View>
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: WP1 },
  box: { paddingVertical: WP05, paddingHorizontal: WP105, borderRadius: 4, backgroundColor: PALE_SALMON20 },
});
