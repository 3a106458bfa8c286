import { isFields, readFields, readFlag, readId, readNumber, readText, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readMemberLocation } from './userRecord';
import type { MemberLocation } from './userRecord';

/** How far a member has filled in their profile. */
export interface ProfileProgress {
  completed: number;
  /** 0 when the service doesn't count. */
  total_progress: number;
  /** The next thing to fill in. */
  type: string;
  label: string;
}

/** A member as their profile shows them, seen by whoever asked. */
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
  /** "user" is a free member, "premium" a paying one. */
  account_type: string;
  /** The free trial of the artist profile is on offer. */
  free_trial: boolean;
  profile_completed: boolean;
  profile_progress: ProfileProgress;
  total_followers: number;
  total_following: number;
  total_listener: number;
  followed_by_viewer: boolean;
  location?: MemberLocation;
  /**
   * Addresses by channel, in the order to show them: "instagram", "twitter", "youtube", "facebook", "website" and
   * "email". Only those that the member has given.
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
  free_trial: readFlag,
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
  followed_by_viewer: readFlag,
  location: (value) => (isFields(value) ? readMemberLocation(value) : undefined),
  contact: readContact,
});
