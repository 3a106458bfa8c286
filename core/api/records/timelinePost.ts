import {
  isFields,
  listOf,
  optional,
  readDateText,
  readFields,
  readFlag,
  readId,
  readJson,
  readList,
  readNumber,
  readPresence,
  readText,
  recordOf,
} from '@/core/util/read';
import type { Fields, Id } from '@/core/util/read';

import { readAdRecord } from './adRecord';
import type { AdRecord } from './adRecord';
import { readJourney } from './journey';
import type { Journey } from './journey';
import { readPersonSummary } from './personSummary';
import type { PersonSummary } from './personSummary';

interface PostAttachment {
  /** The app shows only attachments of the type "photo". */
  attachment_type: string;
  attachment_file: string;
}

/** The ids of the listing, work, profile or concert that a post shares. */
interface PostShareData {
  /** "share" if the post shares something from the app, such as a listing or a profile. */
  type_post?: string;
  id_ads?: Id;
  id_episode?: Id;
  id_journey?: Id;
  id_user?: Id;
  id_schedule?: Id;
}

export interface TimelinePost extends PersonSummary {
  /** "post" for a post. The lists of the timeline can also contain other types. */
  type: string;
  id_timeline: Id;
  id_journey: Id;
  id_user: Id;
  created_at: string;
  /** Plain text, not HTML. */
  description: string;
  is_trending: boolean;
  attachment: readonly PostAttachment[];
  additional_data: PostShareData;
  /** True if the post shares another post, which is in `data_journey`. */
  multiple_post: boolean;
  /** The field that contains the shared content: "ads" means `data_ads`, and "journey" means `data_journey`. */
  source: string;
  data_ads?: AdRecord;
  data_journey?: TimelinePost | Journey;
  /** The time when the post was deleted. Empty if the post still exists. */
  deleted_at: string;
  /** The names of the post's topics. `id_topic` contains their ids in the same order. */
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

const readAttachments = listOf(recordOf<PostAttachment>({ attachment_type: readText, attachment_file: readText }));

/** Reads a list of ids. For some posts, the service sends the list as text with single quotes (invalid JSON): "['8','6']". */
const readTopicIds = (value: unknown): Id[] =>
  readList(typeof value === 'string' ? readJson(value.replace(/'/g, '"')) : value, readId);

const readSharedJourney = (fields: Fields, isPost: boolean): TimelinePost | Journey =>
  isPost || readText(fields.type) === 'post' ? readTimelinePost(fields) : readJourney(fields);

export function readTimelinePost(value: unknown): TimelinePost {
  const fields = readFields(value);
  const isMultiple = readPresence(fields.multiple_post);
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
    deleted_at: readDateText(fields.deleted_at),
    topics: readText(fields.topic_name)
      .split(',')
      .map((name) => name.trim())
      .filter(Boolean),
    id_topic: readTopicIds(fields.id_topic),
    is_liked: readFlag(fields.is_liked) || readFlag(fields.is_liked_by_viewer),
    total_like: readNumber(fields.total_like),
    total_comment: readNumber(fields.total_comment),
    is_followed_by_viewer: readPresence(fields.is_followed_by_viewer),
  };
}

export const readTimelinePosts = (value: unknown): readonly TimelinePost[] => readList(value, readTimelinePost);
