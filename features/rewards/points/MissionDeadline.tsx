import { GUN_METAL } from '@/core/util/colors';
import { readDate } from '@/core/util/dates';
import { Text } from '@/ui/kit/texts/Text';

import { remainingText } from './timeLeft';
import { useClock } from './useClock';

/** How long a category still runs; drawn anew each second, by itself. */
export const MissionDeadline = ({ endDate }: { endDate: string }) => (
  <>
    Berakhir dalam
    <Text size="mini" weight={500} color={GUN_METAL}>
      {remainingText(useClock(), readDate(endDate)?.valueOf() ?? 0)}
    </Text>
  </>
);
