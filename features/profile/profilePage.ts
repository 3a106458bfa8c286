import type { Endpoint } from '@/core/api/endpoint';
import { getJourneyV2 } from '@/core/api/endpoints/portfolio';
import { getProfileDetailV2 } from '@/core/api/endpoints/profile';
import { isAccepted, NO_RESPONSE, outcomeOf, replaceRefusal } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { Journey } from '@/core/api/records/journey';
import type { ProfileDetail } from '@/core/api/records/profileDetail';
import { sendRequest } from '@/core/api/sendRequest';
import { fetchAccountType } from '@/core/services/fetchAccountType';
import type { Id } from '@/core/util/read';
import { isPremiumUser } from '@/core/util/validators';

/** The kinds of works on a profile, and how many of each kind are loaded at most. */
const LIMITS = { song: 100, video: 50, performance_journey: 50, visual_art: 200 } as const;

type WorkType = keyof typeof LIMITS;

/** The ids of the profile's owner and of the member who has opened it. */
export interface ProfileIds {
  idOwner: Id;
  idViewer: Id;
}

export interface ProfilePage {
  profile: ProfileDetail;
  works: Readonly<Record<WorkType, readonly Journey[]>>;
  /** The owner's subscription package: "free", "basic", "pro" or "maestro". Empty if a paying member's package is unknown. */
  accountType: string;
}

/** A profile needs many requests. So if one of them gets no response, sends it again before the whole page fails. */
async function sendWithRetry<P, R>(endpoint: Endpoint<P, R>, parameters: P): Promise<ApiResult<R>> {
  const response = await sendRequest(endpoint, parameters);
  return outcomeOf(response) === 'none' ? sendRequest(endpoint, parameters) : response;
}

/** Loads a profile. If the response doesn't contain one, resolves with `NO_RESPONSE`, so that the screen offers a retry. */
export async function fetchProfile({ idOwner, idViewer }: ProfileIds): Promise<ApiResult<ProfileDetail>> {
  const ids = idOwner === idViewer ? { id_user: idViewer } : { id_user: idOwner, id_viewer: idViewer };
  const response = await sendWithRetry(getProfileDetailV2, ids);
  return isAccepted(response) && !response.result.id_user ? NO_RESPONSE : response;
}

export async function fetchWorks(type: WorkType, { idOwner, idViewer }: ProfileIds): Promise<readonly Journey[] | undefined> {
  const parameters = { type, id_user: idOwner, id_viewer: idViewer, start: 0, limit: LIMITS[type] };
  // If there are no works of this kind, the service may refuse the request.
  const response = replaceRefusal(await sendWithRetry(getJourneyV2, parameters), []);
  return isAccepted(response) ? response.result : undefined;
}

/**
 * Loads the profile, the works and the subscription package at the same time, so that the whole page changes at once. Fails if
 * the profile or one of the lists can't be loaded. If `hasContent` is false, the subscription package isn't requested.
 */
export async function fetchProfilePage(ids: ProfileIds, hasContent: boolean): Promise<ApiResult<ProfilePage>> {
  const [profile, accountType, song, video, performance_journey, visual_art] = await Promise.all([
    fetchProfile(ids),
    hasContent ? fetchAccountType(ids.idOwner) : '',
    fetchWorks('song', ids),
    fetchWorks('video', ids),
    fetchWorks('performance_journey', ids),
    fetchWorks('visual_art', ids),
  ]);
  if (!isAccepted(profile)) return profile;
  if (!song || !video || !performance_journey || !visual_art) return NO_RESPONSE;
  return {
    ...profile,
    result: {
      profile: profile.result,
      works: { song, video, performance_journey, visual_art },
      accountType: accountType ?? (isPremiumUser(profile.result.account_type) ? '' : 'free'),
    },
  };
}
