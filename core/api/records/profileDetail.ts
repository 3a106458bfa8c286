import { isFields, readFields, readFlag, readId, readNumber, readPresence, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readMemberLocation } from './userRecord';
import type { MemberLocation } from './userRecord';

/** How much of their profile a member has filled in. */
export interface ProfileProgress {
  completed: number;
  /** The number of tasks that make a profile complete, such as adding a city. 0 if the service doesn't send the number. */
  total_progress: number;
  /** The part of the profile that the member should fill in next. */
  type: string;
  label: string;
}

/** The profile of a member. Some fields depend on the member who views it. */
export interface ProfileDetail {
  id_user: Id;
  full_name: string;
  profile_picture: string;
  cover_image: string;
  job_title: string;
  company: string;
  about_me: string;
  /** "verified" or "not verified" */
  verified_status: string;
  /** "user" for a free member, "premium" for a paying member. */
  account_type: string;
  /** True if the member can still start the free trial of the premium membership. */
  free_trial: boolean;
  profile_completed: boolean;
  profile_progress: ProfileProgress;
  total_followers: number;
  total_following: number;
  total_listener: number;
  followed_by_viewer: boolean;
  location?: MemberLocation;
  /**
   * The member's links and addresses, in the order in which they are shown. The keys are "instagram", "twitter", "youtube",
   * "facebook", "website" and "email". Empty ones are left out.
   */
  contact: Readonly<Record<string, string>>;
}

const readContact = (value: unknown): Record<string, string> =>
  Object.fromEntries(
    Object.entries(readFields(value))
      .map(([channel, address]) => [channel, readText(address).trim()] as const)
      .filter(([, address]) => address),
  );

export const readProfileDetail = recordOf<ProfileDetail>({
  id_user: readId,
  full_name: readText,
  profile_picture: readText,
  cover_image: readText,
  job_title: readText,
  company: readText,
  about_me: readText,
  verified_status: readText,
  account_type: readText,
  free_trial: readPresence,
  profile_completed: readFlag,
  profile_progress: recordOf<ProfileProgress>({
    completed: readNumber,
    total_progress: readNumber,
    type: readText,
    label: readText,
  }),
  total_followers: readNumber,
  total_following: readNumber,
  total_listener: readNumber,
  followed_by_viewer: readPresence,
  location: (value) => (isFields(value) ? readMemberLocation(value) : undefined),
  contact: readContact,
});
