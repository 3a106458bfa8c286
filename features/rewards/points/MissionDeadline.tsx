import { GUN_METAL } from '@/core/util/colors';
import { readDate } from '@/core/util/dates';
import { Text } from '@/ui/kit/texts/Text';

import { remainingText } from './timeLeft';
import { useClock } from './useClock';

/**
 * Shows how much time is left for a category of missions. This is a separate component, so that only this text is
 * re-rendered every second.
 */
export const MissionDeadline = ({ endDate }: { endDate: string }) => (
  <>
    Berakhir dalam
    <Text size="mini" weight={500} color={GUN_METAL}>
      {remainingText(useClock(), readDate(endDate)?.valueOf() ?? 0)}
    </Text>
  </>
);
