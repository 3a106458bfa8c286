import {
  isFields,
  listOf,
  optional,
  readDateText,
  readFields,
  readFlag,
  readId,
  readJson,
  readNumber,
  readOneOrMore,
  readOptionalNumber,
  readPresence,
  readText,
  readTexts,
  recordOf,
} from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readAdAdditionalData } from './adAdditionalData';
import type { AdAdditionalData } from './adAdditionalData';
import { readFeedComments } from './feedComment';
import type { FeedComment } from './feedComment';
import { readJourney } from './journey';
import type { Journey } from './journey';

/** A speaker of a session or a podcast album. */
export interface SpeakerSummary {
  /** The id of the speaker's own listing. */
  id_ads: Id;
  title: string;
  image: string;
  job_title: string;
}

/** The works and contact details that the signed-in member has submitted to an audition. */
interface UserSubmission {
  band_name: string;
  phone: string;
  social_media: readonly string[];
  /** The submitted songs and videos, or a single picture of an artwork. */
  journey: readonly Journey[];
}

/**
 * A listing of any category, for example an audition, a collaboration, a session, a podcast album or a news article. A
 * comment such as "Only for speakers" applies to all fields below it, up to the next comment of this kind.
 */
export interface AdRecord {
  id_ads: Id;
  id_user: Id;
  category: string;
  title: string;
  /** HTML. Only collaborations have plain text here. */
  description: string;
  image: string;
  additional_data: AdAdditionalData;
  /** "active" or "expired" */
  status: string;
  /** Only set if the listing is shared in a post. The value is "expired" if the listing has ended. */
  ads_status: string;
  /**
   * The number of days until the listing closes. The number is negative after that, and `undefined` if the service doesn't
   * send it.
   */
  day_left?: number;
  is_premium: boolean;
  created_by: string;
  updated_by: string;
  created_at: string;
  updated_at: string;
  /** The time when the listing was deleted. Empty if the listing still exists. */
  deleted_at: string;
  total_view: number;
  // The next three fields describe the member who posted the listing.
  profile_picture: string;
  job_title: string;
  company: string;
  /** The city of the listing. If the listing has none, the city of the member who posted it. */
  city_name: string;
  /** The city of the author for a collaboration, and the city of the event for an audition. */
  location?: { city_name: string };
  /** The age of the listing as text, such as "3 hari lalu" (3 days ago). */
  time_ago: string;
  // Only for news articles
  mins_read: string;
  other_news: readonly AdRecord[];
  // Only for collaborations
  total_comment: number;
  comment: readonly FeedComment[];
  // Only for auditions and sessions
  /** True if the signed-in member has registered for this audition or session. */
  user_joined: boolean;
  user_submission?: UserSubmission;
  // Only for sessions and podcast albums
  speaker: readonly SpeakerSummary[];
  // Only for sessions
  /** `undefined` if the service doesn't send the number. */
  available_seats?: number;
  /** True if the signed-in member has asked for the session to be held again. */
  is_session_request: boolean;
  available_podcast: boolean;
  /** The recording of the session: a podcast album, or one episode of an album. */
  podcast?: { id_ads: Id; id_episode?: Id };
  // Only for speakers
  profession: string;
  /** True if members can register for at least one of the speaker's sessions. */
  available_session: boolean;
  data_session: readonly AdRecord[];
  // Only for podcast albums
  /** True if the signed-in member has rated the album. */
  feedback: boolean;
}

const readSpeaker = recordOf<SpeakerSummary>({ id_ads: readId, title: readText, image: readText, job_title: readText });

/** Reads the speakers. The service sends a list, a single speaker, or only the names as text. */
function readSpeakers(value: unknown): readonly SpeakerSummary[] {
  return typeof value === 'string' && value ? [readSpeaker({ title: value })] : readOneOrMore(value, readSpeaker);
}

/** Reads a work that was submitted to an audition. The URL of a picture can be in `url` instead of `attachment_file`. */
const readSubmittedWork = (value: unknown): Journey => {
  const fields = readFields(value);
  return readJourney({ ...fields, attachment_file: fields.attachment_file ?? fields.url });
};

const readSubmission = recordOf<UserSubmission>({
  band_name: readText,
  phone: readText,
  social_media: (value) => readTexts(readJson(value)),
  journey: listOf(readSubmittedWork),
});

const readLocation = recordOf<{ city_name: string }>({ city_name: readText });
const readPodcast = recordOf<{ id_ads: Id; id_episode?: Id }>({ id_ads: readId, id_episode: optional(readId) });

const readFieldsOfAd = recordOf<AdRecord>({
  id_ads: readId,
  id_user: readId,
  category: readText,
  title: readText,
  description: readText,
  image: readText,
  additional_data: readAdAdditionalData,
  status: readText,
  ads_status: readText,
  day_left: readOptionalNumber,
  is_premium: readFlag,
  created_by: readText,
  updated_by: readText,
  created_at: readText,
  updated_at: readText,
  deleted_at: readDateText,
  total_view: readNumber,
  profile_picture: readText,
  job_title: readText,
  company: readText,
  city_name: readText,
  location: optional((value) => readLocation(isFields(value) ? value : { city_name: value })),
  time_ago: readText,
  mins_read: readText,
  other_news: (value) => readAdRecords(value),
  total_comment: readNumber,
  comment: readFeedComments,
  user_joined: readPresence,
  user_submission: (value) => (isFields(value) ? readSubmission(value) : undefined),
  speaker: readSpeakers,
  available_seats: optional(readNumber),
  is_session_request: readPresence,
  available_podcast: readPresence,
  podcast: (value) => (readId(readFields(value).id_ads) ? readPodcast(value) : undefined),
  profession: readText,
  available_session: readPresence,
  data_session: (value) => readAdRecords(value),
  feedback: readPresence,
});

export function readAdRecord(value: unknown): AdRecord {
  const fields = readFields(value);
  // In posts, a shared listing has `id` and `type` instead of `id_ads` and `category`.
  const { id, type, id_ads = id, category = type } = fields;
  const record = readFieldsOfAd({ ...fields, id_ads, category });
  // A video is only free if `is_premium` is 0. If the field is missing or has another value, the video counts as premium.
  // Otherwise, members without a paid package could watch a paid video.
  return record.category === 'video' ? { ...record, is_premium: readNumber(fields.is_premium, 1) !== 0 } : record;
}

export const readAdRecords = listOf(readAdRecord);
