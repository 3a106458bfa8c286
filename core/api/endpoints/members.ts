/*
 * Loads and changes member profiles, manages follows, and finds people. No call here passes
 * `LIST`, so an empty-list refusal stays a refusal. The readers run only for accepted responses,
 * which means that `result` may not have its declared type after a refusal. Callers must check the
 * envelope first. Calls without a reader return `unknown`, so their callers have to convert the
 * result themselves.
 */
import type { Id } from '@/core/util/read';

import { get, post } from '../endpoint';
import { readFollowEntries } from '../records/followEntry';
import type { FollowEntry } from '../records/followEntry';
import { readUserRecord } from '../records/userRecord';
import type { UserRecord } from '../records/userRecord';
import type { Asker, Page, Viewer } from './parameters';

export const getProfileDetail = get<Asker & Page & { show?: 'all' }, UserRecord>('/v1/users', readUserRecord);
export const getProfileDetailV2 = get<Asker & Viewer>('/v2/profile');
/**
 * Accepts one id or a list of ids, so several members can be looked up with one request.
 */
export const getAccountTypeById = get<{ id_user: Id | readonly Id[] }>('v1/users/account_type');

/**
 * Nearly the whole headline is required, so a caller that changes one field must send the current
 * values of the others too. `postEditProfile` takes a form whose own fields are all optional.
 */
interface HeadlineForm extends Asker {
  full_name: string;
  job_title: string;
  another_job_title: readonly string[];
  company_name: string;
  another_company_name: readonly string[];
  id_city: Id;
  id_country: Id;
  profile_picture?: string;
  cover_image?: string;
  profile_name?: string;
  social_media: object;
  private_gender: number;
  about_me: string;
  gender: string;
}
export const postProfileUpdate = post<HeadlineForm>('/v1/users/change_headline');
/**
 * Shares its path with `postProfileUpdateBasic`. The `update_type` in the query string tells the
 * two apart: `about_me` here, `basic_info` there. A new kind of update on this path needs its own
 * value.
 */
export const postProfileUpdateAbout = post<Asker & { about_me: string }>('/v1/users/update_user', undefined, {
  query: { update_type: 'about_me' },
});

interface BasicForm extends Asker {
  gender?: string;
  birthdate?: string;
  website?: string;
}
export const postProfileUpdateBasic = post<BasicForm>('/v1/users/update_user', undefined, {
  query: { update_type: 'basic_info' },
});

interface PasswordForm extends Asker {
  current_password: string;
  new_password: string;
  confirm_new_password: string;
}
export const postProfileUpdatePassword = post<PasswordForm>('/v1/users/change_password');

/**
 * A caller can send just the fields that it has, for example only `about_me` along with those of
 * `Asker`.
 */
interface ProfileForm extends Asker {
  full_name?: string;
  id_city?: Id;
  about_me?: string;
  company_name?: string;
  job_title?: string;
  profile_picture?: string;
  social_media?: object;
  interest_name?: readonly string[];
  gender?: string;
  birthdate?: string;
}
export const postEditProfile = post<ProfileForm>('v2/profile/edit');
export const postUploadCoverImage = post<Asker & { cover_image: string }>('/v2/profile/change_cover_image');

// Follows

type People = readonly FollowEntry[];

/** In a row of the answer, `followed_by` is the person to show. */
export const getProfileFollowers = get<Viewer & Page & { id_user: Id; name?: string }, People>(
  '/v1/connection/followers',
  readFollowEntries,
);
/** In a row of the answer, `id_user` is the person to show. */
export const getProfileFollowing = get<Viewer & Page & { followed_by: Id; name?: string }, People>(
  '/v1/connection/following',
  readFollowEntries,
);
/**
 * Has the same parameters as `postProfileFollow`, but only asks for the status with a GET request.
 * The result has no reader and stays `unknown`.
 */
export const getProfileFollowStatus = get<{ id_user: Id; followed_by?: Id }>('/v1/connection/status_followed');
/** `id_user` is the member to follow, `followed_by` the one who asks. */
export const postProfileFollow = post<{ id_user: Id; followed_by?: Id }>('/v1/connection/follow_action');
/** The other way round than a follow: here `id_user` is the one who asks. */
export const postProfileUnfollow = post<Asker & { id_user_following: Id }>('/v1/connection/unfollow_action');

// Finding people

export const getFriendSuggestion = get<Asker & Page, People>('/v1/search/suggestion', readFollowEntries);

interface FriendSearch extends Viewer, Page {
  show: 'people' | 'artist';
  /**
   * Because of this index signature, additional filters of any name and type compile, even
   * misspelled ones. Only `show` and the inherited fields are checked.
   */
  readonly [filter: string]: unknown;
}
export const getFindFriends = get<FriendSearch>('/v2/artist/find_friend');

interface SpotlightSearch extends Viewer, Page {
  show: 'all' | 'popular_artist' | 'new_music' | 'new_artist' | 'search_artist' | 'search_suggestion';
  search?: string;
}
/**
 * The parameter type limits `show` to six values, but nothing describes the response. Its `result`
 * has to be narrowed before use.
 */
export const getArtistSpotlight = get<SpotlightSearch>('v2/artist');
export const getDetailReferralCode = get<{ referral_code: string }>('v1/referral/detail');
