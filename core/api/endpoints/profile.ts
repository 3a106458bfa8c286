import { listOf, readFields } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { EXPECTS_REFUSAL, get, LIST, LONG_TIMEOUT, post } from '../endpoint';
import { readFollowEntries, readFollowers } from '../records/followEntry';
import type { FollowEntry } from '../records/followEntry';
import { readMemberAccounts } from '../records/memberAccount';
import type { MemberAccount } from '../records/memberAccount';
import { readMentionSuggestion } from '../records/mentionSuggestion';
import type { MentionSuggestion } from '../records/mentionSuggestion';
import { readPerformanceSchedules } from '../records/performanceSchedule';
import type { PerformanceSchedule } from '../records/performanceSchedule';
import { readProfileDetail } from '../records/profileDetail';
import type { ProfileDetail } from '../records/profileDetail';

import type { UserParams, Page, ViewerParams } from './parameters';

export { getProfileDetail } from './memberRecord';
export const getProfileDetailV2 = get<UserParams & ViewerParams, ProfileDetail>('/v2/profile', readProfileDetail);
export const getAccountTypeById = get<{ id_user: Id | readonly Id[] }, readonly MemberAccount[]>(
  'v1/users/account_type',
  readMemberAccounts,
);

interface HeadlineForm extends UserParams {
  full_name: string;
  job_title: string;
  another_job_title: readonly string[];
  company_name: string;
  another_company_name: readonly string[];
  id_city: Id | null;
  id_country: Id | null;
  profile_picture?: string;
  cover_image?: string;
  profile_name?: string;
  social_media: object;
  private_gender: number;
  about_me: string;
  gender: string;
}
export const postProfileUpdate = post<HeadlineForm>('/v1/users/change_headline');
export const postProfileUpdateAbout = post<UserParams & { about_me: string }>('/v1/users/update_user', undefined, {
  query: { update_type: 'about_me' },
});

interface BasicForm extends UserParams {
  gender?: string;
  birthdate?: string;
  website?: string;
}
export const postProfileUpdateBasic = post<BasicForm>('/v1/users/update_user', undefined, {
  query: { update_type: 'basic_info' },
});

interface PasswordForm extends UserParams {
  current_password: string;
  new_password: string;
  confirm_new_password: string;
}
export const postProfileUpdatePassword = post<PasswordForm>('/v1/users/change_password', undefined, EXPECTS_REFUSAL);

interface ProfileForm extends UserParams {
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
export const postUploadCoverImage = post<UserParams & { cover_image: string }>('/v2/profile/change_cover_image');

// Following other members

type People = readonly FollowEntry[];

/** Loads the followers of `id_user`. */
export const getProfileFollowers = get<ViewerParams & Page & { id_user: Id; name?: string }, People>(
  '/v1/connection/followers',
  readFollowers,
  LIST,
);
/** Loads the members whom `followed_by` follows. */
export const getProfileFollowing = get<ViewerParams & Page & { followed_by: Id; name?: string }, People>(
  '/v1/connection/following',
  readFollowEntries,
  LIST,
);
export const getProfileFollowStatus = get<{ id_user: Id; followed_by?: Id }, { isFollowed: boolean }>(
  '/v1/connection/status_followed',
  (result) => ({ isFollowed: readFields(result).status === 'followed' }),
);
/** `id_user` is the member to follow. `followed_by` is the signed-in member. */
export const postProfileFollow = post<{ id_user: Id; followed_by?: Id }>('/v1/connection/follow_action');
/** Here `id_user` is the signed-in member, unlike in `postProfileFollow`. */
export const postProfileUnfollow = post<UserParams & { id_user_following: Id }>('/v1/connection/unfollow_action');

// Lists of other members

export const getFriendSuggestion = get<UserParams & Page, People>('/v1/search/suggestion', readFollowEntries, LIST);

export const getMentionSuggestions = get<Page & { full_name: string }, readonly MentionSuggestion[]>(
  '/v1/users/suggestion',
  listOf(readMentionSuggestion),
);
export const getVisitedProfile = get<UserParams & Page & { id_notif?: Id }, readonly FollowEntry[]>(
  'v1/notification/visited_profile',
  readFollowEntries,
  LIST,
);

// Concert schedule

interface ScheduleForm extends UserParams {
  event_name: string;
  event_location: string;
  /** Format: "YYYY-MM-DD HH:mm" */
  event_date: string;
  /** 1 sends a notification to all followers. 0 sends none. */
  broadcast_notif: number;
}
export const getSchedule = get<UserParams, readonly PerformanceSchedule[]>('v1/schedule', readPerformanceSchedules, LIST);
export const postSchedule = post<ScheduleForm>('/v1/schedule/create_schedule', undefined, LONG_TIMEOUT);
export const putSchedule = post<ScheduleForm & { id_schedule: Id }>('/v1/schedule/edit_schedule');
export const deleteSchedule = post<UserParams & { id_schedule: Id }>('/v1/schedule/remove_schedule');
