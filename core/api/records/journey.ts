import { dayjs } from '@/core/util/dayjs';
import { readMonth } from '@/core/util/dates';
import { getYoutubeId } from '@/core/util/getYoutubeId';
import {
  isFields, readFields, readFlag, readId, readJsonFields, readKnown, readList, readNumber, readText, readTexts,
} from '@/core/util/read';
import type { Fields, Id, Readers } from '@/core/util/read';
import { youtubeThumbnail } from '@/core/util/youtubeThumbnail';

/** The own fields of a work; each kind has some of them. */
export interface JourneyData {
  // songs
  /** An uploaded file, which the app plays itself; otherwise a page on another site. */
  in_app_player?: boolean;
  url_song?: string;
  /** "spotify", "joox", "soundcloud" or another site. */
  source_from?: string;
  /** Picture used when there is no cover. */
  icon?: string;
  artist_name?: string;
  id_song?: Id;
  year?: string;
  composer?: string;
  genre?: readonly string[];
  // videos
  url_video?: string;
  // songs and videos
  cover_image?: string;
  // experiences
  role?: string;
  company?: string;
  media?: readonly string[];
  /** "MM/YYYY"; `until` is "Now" while the member still holds the role. */
  date_join?: { start: string; until: string };
  event_location?: string;
  /** "MM/YYYY" or "DD/MM/YYYY" */
  event_date?: string;
  readonly [more: string]: unknown;
}

/** One work of a member's portfolio. */
export interface Journey {
  id_journey: Id;
  id_user: Id;
  /** "song", "video", "visual_art", "music_journey" or "performance_journey" */
  type: string;
  title: string;
  description: string;
  additional_data: JourneyData;
  created_at: string;
  /** "3 Jan 2020" */
  created_id?: string;
  /** "Jan 2020" */
  created_month?: string;
  /** The first day of a performance's month, "2021-03-01". */
  event_date?: string;
  /** "Mar 2021" */
  event_date_id?: string;
  total_view: number;
  album_name: string;
  is_liked_by_viewer: boolean;
  is_followed_by_viewer: boolean;
  /** One row of an artwork list is one picture; an artwork's own record lists them all under `attachment`. */
  id_file_attachment?: Id;
  attachment_file?: string;
  attachment?: readonly { attachment_file: string }[];
  readonly [more: string]: unknown;
}

const DATA_READERS: Readers<JourneyData> = {
  in_app_player: readFlag,
  url_song: readText,
  source_from: readText,
  icon: readText,
  artist_name: readText,
  id_song: readId,
  year: readText,
  composer: readText,
  genre: (value) => readList(value, (genre) => readText(isFields(genre) ? genre.name : genre)),
  url_video: readText,
  cover_image: readText,
  role: readText,
  company: readText,
  media: (value) => readTexts(value),
  date_join: (value) => ({ start: readText(readFields(value).start), until: readText(readFields(value).until) }),
  event_location: readText,
  event_date: readText,
};

function readJourneyData(value: unknown): JourneyData {
  const fields = readJsonFields(value);
  const data: JourneyData = readKnown(fields, DATA_READERS);
  const video = getYoutubeId(readText(fields.url_video));
  return video ? { ...data, cover_image: youtubeThumbnail(video, 'medium') } : data;
}

function readDates(createdAt: string, eventDate: string | undefined): Partial<Journey> {
  const created = createdAt ? dayjs(createdAt) : undefined;
  const event = eventDate ? readMonth(eventDate) : undefined;
  return {
    ...(created?.isValid()
      ? { created_id: created.format('D MMM YYYY'), created_month: created.format('MMM YYYY') }
      : undefined),
    ...(event ? { event_date: event.format('YYYY-MM-DD'), event_date_id: event.format('MMM YYYY') } : undefined),
  };
}

export function readJourney(value: unknown): Journey {
  const fields: Fields = readFields(value);
  const data = readJourneyData(fields.additional_data);
  const createdAt = readText(fields.created_at);
  return {
    ...fields,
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
    id_file_attachment: fields.id_file_attachment === undefined ? undefined : readId(fields.id_file_attachment),
    attachment_file: fields.attachment_file === undefined ? undefined : readText(fields.attachment_file),
    attachment: Array.isArray(fields.attachment)
      ? readList(fields.attachment, (item) => ({
          ...readFields(item),
          attachment_file: readText(readFields(item).attachment_file),
        }))
      : undefined,
    ...readDates(createdAt, data.event_date),
  };
}

/** A list; the answer to a question for one work, which is a record, becomes a list of one. */
export const readJourneys = (value: unknown): readonly Journey[] =>
  isFields(value) ? [readJourney(value)] : readList(value, readJourney);

export interface ExperienceGroups {
  music: readonly Journey[];
  performance: readonly Journey[];
}

export function readExperienceGroups(value: unknown): ExperienceGroups {
  const fields = readFields(value);
  return { music: readList(fields.music, readJourney), performance: readList(fields.performance, readJourney) };
}
