import type { LeaderboardEntry } from '@/core/api/records/luckyTovo';
import { Touchable } from '@/ui/kit/buttons/Touchable';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { LeaderboardItem } from './LeaderboardItem';

interface Props {
  entry: LeaderboardEntry;
  navigateTo: NavigateTo;
}

/** A row of the ranking. A tap opens the member's profile. */
export const LeaderboardRow = ({ entry, navigateTo }: Props) => (
  <Touchable isLarge onPress={() => navigateTo('ProfileScreenNoTab', { idUser: entry.id_user })}>
    <LeaderboardItem
      image={entry.profile_picture}
      name={entry.full_name}
      point={entry.total_point}
      position={entry.position}
      latest_position={entry.latest_position}
    />
  </Touchable>
);
