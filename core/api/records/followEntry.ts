import { isFields, readFields, readFlag, readId, readList, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

/** One person in a list of people. */
export interface FollowEntry {
  /** The person to show; in a list of followers, the member whom they follow. */
  id_user: Id;
  /** In a list of followers, the person to show. */
  followed_by?: Id;
  full_name: string;
  profile_picture: string;
  verified_status: string;
  account_type: string;
  job_title: string;
  company_name: string;
  interest: readonly string[];
  interest_name: string;
  is_followed_by_viewer: boolean;
  readonly [more: string]: unknown;
}

export function readFollowEntry(value: unknown): FollowEntry {
  const fields = readFields(value);
  return {
    ...fields,
    id_user: readId(fields.id_user),
    followed_by: fields.followed_by === undefined ? undefined : readId(fields.followed_by),
    full_name: readText(fields.full_name),
    profile_picture: readText(fields.profile_picture),
    verified_status: readText(fields.verified_status),
    account_type: readText(fields.account_type),
    job_title: readText(fields.job_title),
    company_name: readText(fields.company_name),
    interest: readList(fields.interest, (item) => readText(isFields(item) ? item.interest_name : item)).filter(Boolean),
    interest_name: readText(fields.interest_name),
    // Each list has its own name for it.
    is_followed_by_viewer: readFlag(fields.is_followed_by_viewer) || readFlag(fields.followed_by_viewer),
  };
}

export const readFollowEntries = (value: unknown): readonly FollowEntry[] => readList(value, readFollowEntry);
