import type { PerformanceSchedule } from '@/core/api/records/performanceSchedule';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import { isPremiumUser } from '@/core/util/validators';
import type { MemberOnlyScreenProps } from '@/ui/kit/screen/memberScreen';
import { LoadedView } from '@/ui/kit/states/LoadedView';

import { ProfileHistory } from './ProfileHistory';
import { ProfileOverview } from './ProfileOverview';
import type { ProfilePage } from './profilePage';
import { ProfileScheduleSection } from './ProfileScheduleSection';

export interface ProfileTabProps extends Pick<MemberOnlyScreenProps, 'userData' | 'navigateTo'> {
  page: ProfilePage;
  schedules: LoadedRecord<readonly PerformanceSchedule[]>;
  isMine: boolean;
  /** Loads only the member's details again, for example the number of followers. */
  refreshDetail: () => Promise<void>;
  refreshSchedules: () => unknown;
}

interface Props extends ProfileTabProps {
  index: number;
  onSubscribe: () => void;
  showTrialModal: () => void;
}

export const [OVERVIEW, POSTS, CONCERTS] = [0, 1, 2];

/**
 * The content of one tab of a profile. The tab with the posts has no content here, because `ProfileActivityFeed` shows the
 * posts below the tabs.
 */
export function ProfileTab({ index, schedules, refreshSchedules, onSubscribe, showTrialModal, ...overview }: Props) {
  const { profile } = overview.page;
  const shared = { profile, isMine: overview.isMine, navigateTo: overview.navigateTo };
  if (index === POSTS) return null;
  if (index === OVERVIEW) return <ProfileOverview {...overview} />;
  if (index > CONCERTS) return <ProfileHistory {...shared} />;
  // Only premium members can announce concerts. For other members, this tab doesn't request any when it opens.
  const record = schedules.record ?? (isPremiumUser(profile.account_type) ? undefined : []);
  return (
    <LoadedView small failure={schedules.failure} record={record} onRetry={refreshSchedules}>
      {(items) => <ProfileScheduleSection {...shared} items={items} onSubscribe={onSubscribe} showTrialModal={showTrialModal} />}
    </LoadedView>
  );
}
