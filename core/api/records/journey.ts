import { readDate, readMonth } from '@/core/util/dates';
import {
  isFields,
  listOf,
  optional,
  readDateText,
  readFields,
  readFlag,
  readId,
  readList,
  readNumber,
  readOneOrMore,
  readText,
  readTexts,
  recordOf,
} from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { youtubeThumbnail } from '../youtubeThumbnail';

/**
 * The fields of a work that depend on its type. A comment such as "Only for songs" applies to all fields below it, up to the
 * next comment of this kind.
 */
export interface JourneyData {
  // Only for songs
  /** True for an uploaded file, which the app plays itself. False for a song on another site. */
  in_app_player?: boolean;
  url_song?: string;
  /** "spotify", "joox", "soundcloud" or another site. */
  source_from?: string;
  /** The logo of the site that plays the song. It is shown on the song's cover, or instead of a missing cover. */
  icon?: string;
  artist_name?: string;
  id_song?: Id;
  year?: string;
  composer?: string;
  genre?: readonly string[];
  // Only for videos
  url_video?: string;
  // Only for songs and videos
  cover_image?: string;
  // Only for experiences
  role?: string;
  company?: string;
  media?: readonly string[];
  /** The format is "MM/YYYY". `until` is "Now" if the member still holds the role. */
  date_join?: { start: string; until: string };
  event_location?: string;
  /** Format: "MM/YYYY" or "DD/MM/YYYY" */
  event_date?: string;
}

/** A work in a member's portfolio: a song, a video, an artwork or an experience. */
export interface Journey {
  id_journey: Id;
  id_user: Id;
  /** "song", "video", "visual_art", "music_journey" or "performance_journey" */
  type: string;
  title: string;
  description: string;
  additional_data: JourneyData;
  created_at: string;
  /** The date of `created_at` as text, such as "3 Jan 2020". */
  created_id?: string;
  /** The month of `created_at` as text, such as "Jan 2020". */
  created_month?: string;
  /** The first day of the month in which a performance took place, such as "2021-03-01". */
  event_date?: string;
  /** The month of the performance as text, such as "Mar 2021". */
  event_date_id?: string;
  total_view: number;
  album_name: string;
  is_liked_by_viewer: boolean;
  is_followed_by_viewer: boolean;
  /**
   * The pictures of an artwork. In a list of artworks, each row contains only one picture, in `id_file_attachment` and
   * `attachment_file`. If the app requests a single artwork, `attachment` contains all its pictures.
   */
  id_file_attachment?: Id;
  attachment_file?: string;
  attachment?: readonly { attachment_file: string }[];
  /**
   * The time when the work was deleted. Empty if the work still exists. A post that shares a work still contains the
   * work's data after the work was deleted.
   */
  deleted_at: string;
}

const readGenre = (value: unknown): string => readText(isFields(value) ? value.name : value);
const readMonths = recordOf<{ start: string; until: string }>({ start: readText, until: readText });

const readData = recordOf<JourneyData>({
  in_app_player: optional(readFlag),
  url_song: optional(readText),
  source_from: optional(readText),
  icon: optional(readText),
  artist_name: optional(readText),
  id_song: optional(readId),
  year: optional(readText),
  composer: optional(readText),
  genre: optional(listOf(readGenre)),
  url_video: optional(readText),
  cover_image: optional(readText),
  role: optional(readText),
  company: optional(readText),
  media: optional((value) => readTexts(value)),
  date_join: optional(readMonths),
  event_location: optional(readText),
  event_date: optional(readText),
});

function readJourneyData(value: unknown): JourneyData {
  const data = readData(value);
  const thumbnail = youtubeThumbnail(data.url_video, 'medium');
  return thumbnail ? { ...data, cover_image: thumbnail } : data;
}

function readDates(createdAt: string, eventDate: string | undefined): Partial<Journey> {
  const created = readDate(createdAt);
  const event = eventDate ? readMonth(eventDate) : undefined;
  return {
    ...(created ? { created_id: created.format('D MMM YYYY'), created_month: created.format('MMM YYYY') } : undefined),
    ...(event ? { event_date: event.format('YYYY-MM-DD'), event_date_id: event.format('MMM YYYY') } : undefined),
  };
}

export function readJourney(value: unknown): Journey {
  const fields = readFields(value);
  const data = readJourneyData(fields.additional_data);
  const createdAt = readText(fields.created_at);
  return {
    id_journey: readId(fields.id_journey),
    id_user: readId(fields.id_user),
    type: readText(fields.type),
    title: readText(fields.title),
    description: readText(fields.description),
    additional_data: data,
    created_at: createdAt,
    total_view: Math.trunc(readNumber(fields.total_view)),
    album_name: readText(fields.album_name),
    is_liked_by_viewer: readFlag(fields.is_liked_by_viewer),
    is_followed_by_viewer: readFlag(fields.is_followed_by_viewer),
    id_file_attachment: optional(readId)(fields.id_file_attachment),
    attachment_file: optional(readText)(fields.attachment_file),
    attachment: Array.isArray(fields.attachment)
      ? readList(fields.attachment, (item) => ({ attachment_file: readText(readFields(item).attachment_file) }))
      : undefined,
    deleted_at: readDateText(fields.deleted_at),
    ...readDates(createdAt, data.event_date),
  };
}

export const readJourneys = (value: unknown): readonly Journey[] => readOneOrMore(value, readJourney);

/**
 * Reads the works that a member can choose for an audition. In this list, a YouTube video is shown with its own cover, if it
 * has one. Everywhere else, it is shown with its thumbnail from YouTube.
 */
export const readWorksToChoose = (value: unknown): readonly Journey[] =>
  readOneOrMore(value, (item) => {
    const work = readJourney(item);
    const { cover_image } = readData(readFields(item).additional_data);
    return cover_image ? { ...work, additional_data: { ...work.additional_data, cover_image } } : work;
  });

export interface ExperienceGroups {
  music: readonly Journey[];
  performance: readonly Journey[];
}

export function readExperienceGroups(value: unknown): ExperienceGroups {
  const fields = readFields(value);
  return { music: readList(fields.music, readJourney), performance: readList(fields.performance, readJourney) };
}
