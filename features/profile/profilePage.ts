import { sendRequest } from '@/core/api/sendRequest';
import { getProfileDetailV2 } from '@/core/api/endpoints/members';
import { getSubscriptionDetail } from '@/core/api/endpoints/membership';
import { getJourneyV2 } from '@/core/api/endpoints/portfolio';
import { isAccepted, mapResult, outcomeOf } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { Journey } from '@/core/api/records/journey';
import type { ProfileDetail } from '@/core/api/records/profileDetail';
import type { LoadedRecord } from '@/core/services/loading/recordLoader';
import type { Id } from '@/core/util/read';

/** The works that a profile shows, and how many of each kind it asks for. */
const LIMITS = { song: 100, video: 50, performance_journey: 50, visual_art: 200 } as const;

type ShownWork = keyof typeof LIMITS;
type Works = Readonly<Record<ShownWork, readonly Journey[] | undefined>>;

/** Who looks at whose profile. */
export interface ProfileIds {
  idOwner: Id;
  idViewer: Id;
}

export interface ProfilePage {
  profile: ProfileDetail;
  /** A list that couldn't be loaded is missing. */
  works: Works;
  /** Lists that couldn't be loaded the last time. */
  isStale: Readonly<Record<ShownWork, boolean>>;
  /** The owner's package: "free", "basic", "pro" or "maestro". */
  accountType: string;
}

/** Several parts, or all, couldn't be loaded the last time: that is said once, at the head of the page. */
export const isPageStale = ({ record, failure }: LoadedRecord<ProfilePage>): boolean =>
  !!failure || Object.values(record?.isStale ?? {}).filter(Boolean).length > 1;

/** Before each further try to get the profile itself. */
const RETRY_DELAYS_MS = [1000, 3000];

const delay = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

export const fetchProfile = ({ idOwner, idViewer }: ProfileIds): Promise<ApiResult<ProfileDetail>> =>
  sendRequest(getProfileDetailV2, idOwner === idViewer ? { id_user: idViewer } : { id_user: idOwner, id_viewer: idViewer });

async function fetchProfileWithRetries(ids: ProfileIds): Promise<ApiResult<ProfileDetail>> {
  let response = await fetchProfile(ids);
  for (const pause of RETRY_DELAYS_MS) {
    if (outcomeOf(response) !== 'none') break;
    await delay(pause);
    response = await fetchProfile(ids);
  }
  return response;
}

export async function fetchWorks(type: ShownWork, { idOwner, idViewer }: ProfileIds): Promise<readonly Journey[] | undefined> {
  const response = await sendRequest(getJourneyV2, {
    type,
    id_user: idOwner,
    id_viewer: idViewer,
    start: 0,
    limit: LIMITS[type],
  });
  return isAccepted(response) ? response.result : undefined;
}

async function fetchAccountType(id_user: Id): Promise<string | undefined> {
  const response = await sendRequest(getSubscriptionDetail, { id_user });
  return isAccepted(response) ? response.result.package_type : undefined;
}

interface Options {
  /** What is shown already; a list that fails keeps it. */
  before?: ProfilePage;
  /** Whether the page says anything about the owner's package. */
  hasAccountType: boolean;
}

/** Everything at once: the page changes in one step, and only the profile itself decides whether there is one. */
export async function fetchProfilePage(ids: ProfileIds, { before, hasAccountType }: Options): Promise<ApiResult<ProfilePage>> {
  const [profile, accountType, song, video, experience, artwork] = await Promise.all([
    fetchProfileWithRetries(ids),
    hasAccountType ? fetchAccountType(ids.idOwner) : undefined,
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
    accountType: accountType ?? before?.accountType ?? 'free',
  }));
}
