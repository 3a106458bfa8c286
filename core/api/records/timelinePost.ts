import {
  isFields, listOf, optional, readFields, readFlag, readId, readJson, readList, readNumber, readText, recordOf,
} from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

import { readAdRecord } from './adRecord';
import type { AdRecord } from './adRecord';
import { readJourney } from './journey';
import type { Journey } from './journey';
import { readPersonSummary } from './personSummary';
import type { PersonSummary } from './personSummary';

interface PostAttachment {
  /** Only "photo" is shown. */
  attachment_type: string;
  attachment_file: string;
}

/** What a post shares; only the ids of the shared thing are there. */
interface PostShareData {
  /** "share" for a shared thing */
  type_post?: string;
  id_ads?: Id;
  id_episode?: Id;
  id_journey?: Id;
  id_user?: Id;
  id_schedule?: Id;
}

export interface TimelinePost extends PersonSummary {
  /** "post" for a post; lists of the timeline carry other kinds too. */
  type: string;
  id_timeline: Id;
  id_journey: Id;
  id_user: Id;
  created_at: string;
  /** Plain text */
  description: string;
  is_trending: boolean;
  attachment: readonly PostAttachment[];
  additional_data: PostShareData;
  /** The post embeds another one, which is `data_journey`. */
  multiple_post: boolean;
  /** "ads" or "journey": which of the next two is the shared record. */
  source: string;
  data_ads?: AdRecord;
  data_journey?: TimelinePost | Journey;
  /** Set on a shared record that was deleted since. */
  deleted_at: string;
  /** The names of its topics, and their ids in the same order. */
  topics: readonly string[];
  id_topic: readonly Id[];
  is_liked: boolean;
  total_like: number;
  total_comment: number;
  is_followed_by_viewer: boolean;
}

export const isTimelinePost = (record: TimelinePost | Journey): record is TimelinePost => 'total_comment' in record;

const readSharedId = optional(readId);

const readShareData = recordOf<PostShareData>({
  type_post: optional(readText),
  id_ads: readSharedId,
  id_episode: readSharedId,
  id_journey: readSharedId,
  id_user: readSharedId,
  id_schedule: readSharedId,
});

const readAttachments = listOf(
  recordOf<PostAttachment>({ attachment_type: readText, attachment_file: readText }),
);

/** A list, or its text, which the service writes with single quotes. */
const readTopicIds = (value: unknown): Id[] =>
  readList(typeof value === 'string' ? readJson(value.replace(/'/g, '"')) : value, readId);

const readSharedJourney = (fields: Fields, isPost: boolean): TimelinePost | Journey =>
  isPost || readText(fields.type) === 'post' ? readTimelinePost(fields) : readJourney(fields);

export function readTimelinePost(value: unknown): TimelinePost {
  const fields = readFields(value);
  const isMultiple = readFlag(fields.multiple_post);
  return {
    ...readPersonSummary(fields),
    type: readText(fields.type),
    id_timeline: readId(fields.id_timeline),
    id_journey: readId(fields.id_journey),
    id_user: readId(fields.id_user),
    created_at: readText(fields.created_at),
    description: readText(fields.description),
    is_trending: !['', '0'].includes(readId(fields.id_trending)) || readFlag(fields.is_trending),
    attachment: readAttachments(fields.attachment),
    additional_data: readShareData(fields.additional_data),
    multiple_post: isMultiple,
    source: readText(fields.source),
    data_ads: isFields(fields.data_ads) ? readAdRecord(fields.data_ads) : undefined,
    data_journey: isFields(fields.data_journey) ? readSharedJourney(fields.data_journey, isMultiple) : undefined,
    deleted_at: readText(fields.deleted_at),
    topics: readText(fields.topic_name).split(',').map((name) => name.trim()).filter(Boolean),
    id_topic: readTopicIds(fields.id_topic),
    is_liked: readFlag(fields.is_liked) || readFlag(fields.is_liked_by_viewer),
    total_like: readNumber(fields.total_like),
    total_comment: readNumber(fields.total_comment),
    is_followed_by_viewer: readFlag(fields.is_followed_by_viewer),
  };
}

export const readTimelinePosts = (value: unknown): readonly TimelinePost[] => readList(value, readTimelinePost);
