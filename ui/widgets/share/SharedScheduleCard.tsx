import type { SharedPortfolioItem } from '@/core/api/records/sharedPortfolioItem';

import { ScheduleDetailsTrigger } from '../cards/ScheduleDetailsTrigger';

import { ShareCardRow } from './ShareCardRow';

/** A concert that a member has announced. A press shows its date, time and place. */
export const SharedScheduleCard = ({ schedule }: { schedule: SharedPortfolioItem }) => (
  <ScheduleDetailsTrigger schedule={schedule}>
    <ShareCardRow
      imageRound
      label="See Schedule"
      title={schedule.event_name}
      subtitle={`${schedule.full_name}’s Performance`}
      image={schedule.profile_picture}
    />
  </ScheduleDetailsTrigger>
);
