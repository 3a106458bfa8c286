import { readFields, readId, readList, readPresence, readText, readTexts } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readPersonSummary } from './personSummary';
import type { PersonSummary } from './personSummary';

/** A member in a list of members, for example in a list of followers. */
export interface FollowEntry extends PersonSummary {
  /** The id of the listed member. */
  id_user: Id;
  /** The id of the member who follows. In a list of followers, this is the listed member. */
  followed_by?: Id;
  interest: readonly string[];
  interest_name: string;
  city_name: string;
  country_name: string;
  is_followed_by_viewer: boolean;
}

export function readFollowEntry(value: unknown): FollowEntry {
  const fields = readFields(value);
  return {
    ...readPersonSummary(fields),
    id_user: readId(fields.id_user),
    followed_by: fields.followed_by === undefined ? undefined : readId(fields.followed_by),
    interest: readTexts(fields.interest, 'interest_name'),
    interest_name: readText(fields.interest_name),
    city_name: readText(fields.city_name),
    country_name: readText(fields.country_name),
    // In some lists, this field is called `followed_by_viewer`.
    is_followed_by_viewer: readPresence(fields.is_followed_by_viewer) || readPresence(fields.followed_by_viewer),
  };
}

export const readFollowEntries = (value: unknown): readonly FollowEntry[] => readList(value, readFollowEntry);

/**
 * Reads a list of followers. In the response, `id_user` is the member who has these followers. So replace it with the id of the
 * follower.
 */
export const readFollowers = (value: unknown): readonly FollowEntry[] =>
  readFollowEntries(value).map((entry) => ({ ...entry, id_user: entry.followed_by || entry.id_user }));
