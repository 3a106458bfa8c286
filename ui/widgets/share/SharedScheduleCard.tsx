import type { SharedPortfolioItem } from '@/core/api/records/sharedPortfolioItem';

import { ScheduleDetails } from '../cards/ScheduleDetails';
import { ShareCardRow } from './ShareCardRow';

/** A performance of a member's schedule; a tap shows when and where. */
export const SharedScheduleCard = ({ schedule }: { schedule: SharedPortfolioItem }) => (
  <ScheduleDetails schedule={schedule}>
    <ShareCardRow
      imageRound
      label="See Schedule"
      title={schedule.event_name}
      subtitle={`${schedule.full_name}’s Performance`}
      image={schedule.profile_picture}
    />
  </ScheduleDetails>
);
