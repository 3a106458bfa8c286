import { getSpeaker } from '@/core/util/lists';
import { isFields, readFields, readId, readList, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readAdAdditionalData } from './adAdditionalData';
import type { AdAdditionalData } from './adAdditionalData';

/** A listing that a member shares in a post. Contains only the details that the post shows. */
export interface SharedListing {
  id: Id;
  category: string;
  title: string;
  image: string;
  isExpired: boolean;
  additional_data: AdAdditionalData;
  mins_read: string;
  /** The names of all speakers as one text. */
  speaker: string;
  /** The fields are empty, unless the post shares a single episode of a podcast album. */
  episode: { id_episode: Id; speaker_name: string; length: string };
  topics: readonly string[];
}

export const readSharedTopics = (value: unknown): readonly string[] =>
  (typeof value === 'string' ? value.split(',') : readList(value, (topic) => readText(topic)))
    .map((topic) => topic.trim())
    .filter(Boolean);

/** Converts the result of `getExploreDataShare`, or the record of a listing that is already loaded. */
export function readSharedListing(value: unknown): SharedListing {
  const fields = readFields(value);
  const { id_episode, speaker_name, length } = readFields(fields.episode);
  const speaker = isFields(fields.speaker) ? fields.speaker.title : fields.speaker;
  return {
    id: readId(fields.id) || readId(fields.id_ads),
    category: readText(fields.category) || readText(fields.type),
    title: readText(fields.title),
    image: readText(fields.image),
    isExpired: readText(fields.ads_status) === 'expired',
    additional_data: readAdAdditionalData(fields.additional_data),
    mins_read: readText(fields.mins_read),
    speaker: getSpeaker(speaker),
    episode: { id_episode: readId(id_episode), speaker_name: readText(speaker_name), length: readText(length) },
    topics: readSharedTopics(fields.topic_name),
  };
}

/** Wraps a reader for a record that may no longer exist. The result is `undefined` if the service sends no record. */
export const readOptionalRecord =
  <R>(read: (value: unknown) => R) =>
  (result: unknown): R | undefined =>
    isFields(result) && Object.keys(result).length ? read(result) : undefined;
