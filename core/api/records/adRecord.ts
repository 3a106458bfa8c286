import {
  isFields, listOf, optional, readFields, readFlag, readId, readJson, readList, readNumber, readPresence, readText, readTexts, recordOf,
} from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { readAdAdditionalData } from './adAdditionalData';
import type { AdAdditionalData } from './adAdditionalData';
import { readFeedComments } from './feedComment';
import type { FeedComment } from './feedComment';
import { readJourney } from './journey';
import type { Journey } from './journey';

/** Who speaks in a session or an album. */
export interface SpeakerSummary {
  /** Of the speaker's own listing. */
  id_ads: Id;
  title: string;
  image: string;
  job_title: string;
}

/** What the asking member sent in for an audition. */
interface UserSubmission {
  band_name: string;
  phone: string;
  social_media: readonly string[];
  /** Songs and videos, or single pictures of artworks. */
  journey: readonly Journey[];
}

/** One listing: an audition, a project, a session, an album, an article and all the other categories. */
export interface AdRecord {
  id_ads: Id;
  id_user: Id;
  category: string;
  title: string;
  /** HTML; a collaboration's is plain text. */
  description: string;
  image: string;
  additional_data: AdAdditionalData;
  /** "active" or "expired" */
  status: string;
  /** Below 0 once it is closed; missing where the service doesn't count them. */
  day_left?: number;
  is_premium: boolean;
  created_by: string;
  updated_by: string;
  created_at: string;
  updated_at: string;
  /** Set once it was taken down. */
  deleted_at: string;
  total_view: number;
  // who posted it
  profile_picture: string;
  job_title: string;
  company: string;
  city_name: string;
  /** Of a collaboration its author's city, of an audition where it takes place. */
  location?: { city_name: string };
  /** As it is shown, such as "3 hari lalu". */
  time_ago: string;
  // news
  mins_read: string;
  other_news: readonly AdRecord[];
  // collaborations
  total_comment: number;
  comment: readonly FeedComment[];
  // auditions and sessions
  /** The asking member has registered. */
  user_joined: boolean;
  user_submission?: UserSubmission;
  // sessions and albums
  speaker: readonly SpeakerSummary[];
  // sessions
  /** Missing where the service doesn't count them. */
  available_seats?: number;
  /** The asking member wants it to be held again. */
  is_session_request: boolean;
  available_podcast: boolean;
  /** The recording: an album, or one episode of it. */
  podcast?: { id_ads: Id; id_episode?: Id };
  // speakers
  profession: string;
  /** One of the speaker's sessions takes registrations. */
  available_session: boolean;
  data_session: readonly AdRecord[];
  // albums
  /** The asking member has rated it. */
  feedback: boolean;
}

const readSpeaker = recordOf<SpeakerSummary>({ id_ads: readId, title: readText, image: readText, job_title: readText });

/** A list, one speaker, or only the names. */
function readSpeakers(value: unknown): readonly SpeakerSummary[] {
  if (isFields(value)) return [readSpeaker(value)];
  return typeof value === 'string' && value ? [readSpeaker({ title: value })] : readList(value, (item) => readSpeaker(item));
}

/** A picture that was sent in for an audition may have its address under another name. */
const readSentWork = (value: unknown): Journey => {
  const fields = readFields(value);
  return readJourney({ ...fields, attachment_file: fields.attachment_file ?? fields.url });
};

const readSubmission = recordOf<UserSubmission>({
  band_name: readText,
  phone: readText,
  social_media: (value) => readTexts(readJson(value)),
  journey: listOf(readSentWork),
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
  day_left: optional(readNumber),
  is_premium: readFlag,
  created_by: readText,
  updated_by: readText,
  created_at: readText,
  updated_at: readText,
  deleted_at: readText,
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
  // Inside posts and in the answers for shared cards, three fields go by other names.
  const { id, type, ads_status, id_ads = id, category = type, status = ads_status } = fields;
  const record = readFieldsOfAd({ ...fields, id_ads, category, status });
  // A video that doesn't say whom it is for isn't given away.
  const isUnsaid = record.category === 'video' && (fields.is_premium ?? '') === '';
  return isUnsaid ? { ...record, is_premium: true } : record;
}

export const readAdRecords = listOf(readAdRecord);
