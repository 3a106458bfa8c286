import type { PerformanceSchedule } from '@/core/api/records/performanceSchedule';
import type { UserRecord } from '@/core/api/records/userRecord';
import { isPremiumUser } from '@/core/util/validators';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';
import { LoadedView } from '@/ui/kit/states/LoadedView';
import { LoadFailed } from '@/ui/kit/states/LoadFailed';

import type { LoadedProfile, ProfileData } from './profileData';
import { ProfileHistory } from './ProfileHistory';
import { ProfileOverview } from './ProfileOverview';
import { isPageStale } from './profilePage';
import type { ProfilePage } from './profilePage';
import { ProfileScheduleSection } from './ProfileScheduleSection';

interface Props {
  index: number;
  page: ProfilePage;
  data: ProfileData;
  loaded: LoadedProfile;
  isMine: boolean;
  userData: UserRecord;
  navigateTo: NavigateTo;
  refreshProfile: () => unknown;
  onSubscribe: () => void;
  showTrialModal: () => void;
}

export const [OVERVIEW, POSTS, CONCERTS] = [0, 1, 2];
const NO_CONCERTS: readonly PerformanceSchedule[] = [];

/**
 * The content of one tab of a profile. The tab with the posts has no content here, because `ProfileActivityFeed` shows the
 * posts below the tabs.
 */
export function ProfileTab({
  index,
  page,
  data,
  loaded,
  userData,
  refreshProfile,
  onSubscribe,
  showTrialModal,
  ...shared
}: Props) {
  const { profile } = page;
  if (index === POSTS) return null;
  if (index === OVERVIEW) {
    return (
      <ProfileOverview
        {...shared}
        page={page}
        isPageStale={isPageStale(loaded.page)}
        userData={userData}
        refreshProfile={refreshProfile}
        refreshFollow={data.refreshDetail}
        getArtwork={data.getArtwork}
      />
    );
  }
  if (index > CONCERTS) return <ProfileHistory {...shared} profile={profile} />;
  // Only premium members can announce concerts. For other members, this tab doesn't load any concerts when it opens. So show
  // an empty list, unless a refresh of the profile has loaded the concerts.
  const isRequested = isPremiumUser(profile.account_type) || loaded.schedules.record;
  const { record, failure } = isRequested ? loaded.schedules : { record: NO_CONCERTS };
  // If the last request failed and the list is empty, the member may still have concerts. So show an error instead of an
  // empty list.
  const concerts = failure && !record?.length ? undefined : record;
  const hasErrorAbove = isPageStale(loaded.page);
  if (hasErrorAbove && !concerts && failure) return null;
  return (
    <LoadedView small record={concerts} failure={failure} onRetry={data.schedules.load}>
      {(items) => (
        <>
          {failure && !hasErrorAbove && <LoadFailed small onRetry={() => void data.schedules.load()} />}
          <ProfileScheduleSection
            {...shared}
            items={items}
            profile={profile}
            onDeleted={data.removeSchedule}
            onSubscribe={onSubscribe}
            showTrialModal={showTrialModal}
          />
        </>
      )}
    </LoadedView>
  );
}
