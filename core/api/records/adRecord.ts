import {
  isFields, readFields, readFlag, readId, readJsonFields, readKnown, readList, readNumber, readText, readTexts,
} from '@/core/util/read';
import type { Fields, Id, Readers } from '@/core/util/read';

import { readFeedComments } from './feedComment';
import type { FeedComment } from './feedComment';

/** Something shown by its name that opens its link. */
export interface Place {
  name: string;
  link: string;
  readonly [more: string]: unknown;
}

/** Where a listing's action leads. */
export interface AdRedirect {
  /** "false" marks `link` as an outside address; anything else as a path inside the app. */
  internal_link: string;
  link: string;
  /** The button's label; empty when it has none of its own. */
  name: string;
  readonly [more: string]: unknown;
}

export interface AdSong extends Place {
  image: string;
  description: string;
  in_app_player: boolean;
}

/** The own fields of a listing; each category has some of them. */
export interface AdAdditionalData {
  redirect?: AdRedirect;
  /** Records with a `name` for a band, texts for an audition; `getGenre` writes both. */
  genre?: readonly unknown[];
  location?: Place;
  date?: { start: string; end: string };
  members?: readonly Place[];
  song?: readonly AdSong[];
  video?: readonly AdSong[];
  social_media?: readonly Place[];
  photos?: readonly Place[];
  profession?: readonly { name: string; notes: string }[];
  /** HTML */
  specification?: string;
  requested_by?: Place & { image: string };
  benefit?: readonly string[];
  /** HTML */
  terms_condition?: string;
  submission_reference?: string;
  /** "song" or "visual" */
  submission_type?: string;
  price?: { currency: string; value: number; time: string };
  address?: Place;
  owner?: Place;
  capacity?: number;
  caption_image?: string;
  /** Of a learning video. */
  url_video?: string;
  /** As it is shown, such as "04:15". */
  video_duration?: string;
  readonly [more: string]: unknown;
}

/** One listing: an audition, a project, a session, an album, an article and all the other categories. */
export interface AdRecord {
  id_ads: Id;
  id_user: Id;
  category: string;
  title: string;
  /** HTML */
  description: string;
  image: string;
  additional_data: AdAdditionalData;
  /** "active" or "expired" */
  status: string;
  /** Below 0 once it is closed; missing where the service doesn't count them. */
  day_left?: number;
  is_premium: boolean;
  created_by: string;
  profile_picture: string;
  job_title: string;
  created_at: string;
  updated_at: string;
  total_view: number;
  total_comment: number;
  comment: readonly FeedComment[];
  city_name: string;
  mins_read: string;
  /** As it is shown, such as "3 hari lalu". */
  time_ago: string;
  /** What the asking member sent in for an audition. */
  user_submission?: Fields;
  user_joined: boolean;
  other_news: readonly AdRecord[];
  readonly [more: string]: unknown;
}

export function readPlace(value: unknown): Place {
  const fields = readFields(value);
  return { ...fields, name: readText(isFields(value) ? fields.name : value), link: readText(fields.link) };
}

const readPlaces = (value: unknown): Place[] => readList(value, readPlace);

function readRedirect(value: unknown): AdRedirect {
  const fields = readFields(value);
  return { ...readPlace(value), internal_link: fields.internal_link === false ? 'false' : readText(fields.internal_link) };
}

const readSong = (value: unknown): AdSong => {
  const fields = readFields(value);
  return {
    ...readPlace(value),
    image: readText(fields.image),
    description: readText(fields.description),
    in_app_player: readFlag(fields.in_app_player),
  };
};

const READERS: Readers<AdAdditionalData> = {
  redirect: readRedirect,
  genre: (value) => readList(value, (genre) => genre),
  location: readPlace,
  date: (value) => ({ start: readText(readFields(value).start), end: readText(readFields(value).end) }),
  members: readPlaces,
  song: (value) => readList(value, readSong),
  video: (value) => readList(value, readSong),
  social_media: readPlaces,
  photos: readPlaces,
  // A speaker's is one text.
  profession: (value) =>
    readList(typeof value === 'string' && value ? [value] : value, (item) => ({
      ...readPlace(item),
      notes: readText(readFields(item).notes),
    })),
  specification: readText,
  requested_by: (value) => ({ ...readPlace(value), image: readText(readFields(value).image) }),
  benefit: (value) => readTexts(value),
  terms_condition: readText,
  submission_reference: readText,
  submission_type: readText,
  price: (value) => {
    const { currency, value: amount, time } = readFields(value);
    return { currency: readText(currency), value: readNumber(amount), time: readText(time) };
  },
  address: readPlace,
  owner: readPlace,
  capacity: readNumber,
  caption_image: readText,
  url_video: readText,
  video_duration: readText,
};

export function readAdAdditionalData(value: unknown): AdAdditionalData {
  // Absent and null both mean that the listing has no such thing.
  const given = Object.entries(readJsonFields(value)).filter(([, field]) => field !== null);
  return readKnown(Object.fromEntries(given), READERS);
}

export function readAdRecord(value: unknown): AdRecord {
  const fields = readFields(value);
  const hasDays = fields.day_left !== undefined && fields.day_left !== null && fields.day_left !== '';
  return {
    ...fields,
    id_ads: readId(fields.id_ads),
    id_user: readId(fields.id_user),
    category: readText(fields.category),
    title: readText(fields.title),
    description: readText(fields.description),
    image: readText(fields.image),
    additional_data: readAdAdditionalData(fields.additional_data),
    status: readText(fields.status),
    day_left: hasDays ? readNumber(fields.day_left) : undefined,
    is_premium: readFlag(fields.is_premium),
    created_by: readText(fields.created_by),
    profile_picture: readText(fields.profile_picture),
    job_title: readText(fields.job_title),
    created_at: readText(fields.created_at),
    updated_at: readText(fields.updated_at),
    total_view: readNumber(fields.total_view),
    total_comment: readNumber(fields.total_comment),
    comment: readFeedComments(fields.comment),
    city_name: readText(fields.city_name),
    mins_read: readText(fields.mins_read),
    time_ago: readText(fields.time_ago),
    user_submission: isFields(fields.user_submission) ? fields.user_submission : undefined,
    user_joined: isFields(fields.user_joined) || readFlag(fields.user_joined),
    other_news: readList(fields.other_news, readAdRecord),
  };
}

export const readAdRecords = (value: unknown): readonly AdRecord[] => readList(value, readAdRecord);
