import { getJourneyV2 } from '@/core/api/endpoints/portfolio';
import { getProfileDetailV2 } from '@/core/api/endpoints/profile';
import { isAccepted, mapResult, NO_RESPONSE, outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { Journey } from '@/core/api/records/journey';
import type { ProfileDetail } from '@/core/api/records/profileDetail';
import { sendRequest } from '@/core/api/sendRequest';
import { fetchAccountType } from '@/core/services/fetchAccountType';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import type { Id } from '@/core/util/read';
import { isPremiumUser } from '@/core/util/validators';

/** The kinds of works on a profile, and how many of each kind are loaded at most. */
const LIMITS = { song: 100, video: 50, performance_journey: 50, visual_art: 200 } as const;

type WorkType = keyof typeof LIMITS;
type Works = Readonly<Record<WorkType, readonly Journey[] | undefined>>;

/** The ids of the profile's owner and of the member who has opened it. */
export interface ProfileIds {
  idOwner: Id;
  idViewer: Id;
}

export interface ProfilePage {
  profile: ProfileDetail;
  /** A list is `undefined` if it couldn't be loaded. */
  works: Works;
  /** True for each list whose last request failed. */
  isStale: Readonly<Record<WorkType, boolean>>;
  /** The owner's subscription package: "free", "basic", "pro" or "maestro". Empty if a paying member's package is unknown. */
  accountType: string;
}

/**
 * Returns true if the last reload failed for the profile itself or for more than one list of works. The page then reports
 * the failure once at the top, instead of in each section.
 */
export const isPageStale = ({ record, failure }: LoadedRecord<ProfilePage>): boolean =>
  !!failure || Object.values(record?.isStale ?? {}).filter(Boolean).length > 1;

const RETRY_DELAYS_MS = [1000, 3000];

const delay = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Loads a profile. If the response doesn't contain one, resolves with `NO_RESPONSE`, so that the screen offers a retry. */
export async function fetchProfile({ idOwner, idViewer }: ProfileIds): Promise<ApiResult<ProfileDetail>> {
  const ids = idOwner === idViewer ? { id_user: idViewer } : { id_user: idOwner, id_viewer: idViewer };
  const response = await sendRequest(getProfileDetailV2, ids);
  return isAccepted(response) && !response.result.id_user ? NO_RESPONSE : response;
}

async function fetchProfileWithRetries(ids: ProfileIds): Promise<ApiResult<ProfileDetail>> {
  let response = await fetchProfile(ids);
  for (const pause of RETRY_DELAYS_MS) {
    if (outcomeOf(response) !== 'none') break;
    await delay(pause);
    response = await fetchProfile(ids);
  }
  return response;
}

export async function fetchWorks(type: WorkType, { idOwner, idViewer }: ProfileIds): Promise<readonly Journey[] | undefined> {
  const response = await sendRequest(getJourneyV2, {
    type,
    id_user: idOwner,
    id_viewer: idViewer,
    start: 0,
    limit: LIMITS[type],
  });
  return isAccepted(response) ? response.result : undefined;
}

interface Options {
  /** The page that is already shown. If a list can't be loaded, its previous content is kept. */
  before?: ProfilePage;
  /** True if the page needs the owner's subscription package. If false, the package isn't requested. */
  needsAccountType: boolean;
}

/**
 * Loads the profile, the works and the subscription package at the same time, so that the whole page changes at once. Only
 * fails if the profile itself can't be loaded.
 */
export async function fetchProfilePage(ids: ProfileIds, { before, needsAccountType }: Options): Promise<ApiResult<ProfilePage>> {
  const [profile, accountType, song, video, experience, artwork] = await Promise.all([
    fetchProfileWithRetries(ids),
    needsAccountType ? fetchAccountType(ids.idOwner) : undefined,
    fetchWorks('song', ids),
    fetchWorks('video', ids),
    fetchWorks('performance_journey', ids),
    fetchWorks('visual_art', ids),
  ]);
  return mapResult(profile, (record) => ({
    profile: record,
    works: {
      song: song ?? before?.works.song,
      video: video ?? before?.works.video,
      performance_journey: experience ?? before?.works.performance_journey,
      visual_art: artwork ?? before?.works.visual_art,
    },
    isStale: { song: !song, video: !video, performance_journey: !experience, visual_art: !artwork },
    accountType: accountType ?? (isPremiumUser(record.account_type) ? '' : 'free'),
  }));
}
