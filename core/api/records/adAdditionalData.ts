import { isFields, listOf, optional, readFlag, readId, readNumber, readText, readTexts, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

/** Something shown by its name that opens its link. */
export interface NamedLink {
  name: string;
  link: string;
}

/** Where a listing's action leads. */
interface AdRedirect extends NamedLink {
  /**
   * "false" marks `link` as an outside address; anything else as a path inside the app. Members register for a
   * session in the app unless this is "false" or empty.
   */
  internal_link: string;
}

export interface AdSong extends NamedLink {
  image: string;
  description: string;
  in_app_player: boolean;
}

/** What a venue or a session costs. */
export interface AdPrice {
  currency: string;
  // venues
  value: number;
  /** What `value` pays for, such as "hari". */
  time: string;
  // sessions; a price that can't be read is missing, for 0 means that it costs nothing
  normal_price?: number;
  /** What is asked for before any voucher. */
  discount_price?: number;
  /** As it is shown, such as "50%". */
  discount: string;
}

export interface AlbumEpisode {
  id_episode: Id;
  title: string;
  /** The sound. */
  link: string;
  /** In minutes. */
  length: number;
  is_premium: boolean;
  speaker_name: string;
}

export interface SpeakerWork {
  link: string;
  title: string;
  created_at: string;
  total_view: number;
}

/** The own fields of a listing; each category has some of them. */
export interface AdAdditionalData {
  redirect?: AdRedirect;
  location?: NamedLink;
  date?: { start: string; end: string };
  price?: AdPrice;
  /** HTML; a collaboration's is plain text. */
  specification?: string;
  genre?: readonly string[];
  photos?: readonly NamedLink[];
  // artist pages
  members?: readonly NamedLink[];
  song?: readonly AdSong[];
  video?: readonly AdSong[];
  social_media?: readonly NamedLink[];
  // collaborations; a speaker's profession comes as a list of one
  profession?: readonly { name: string; notes: string }[];
  post_duration?: string;
  collaboration_reference?: string;
  // job requests
  requested_by?: NamedLink & { image: string };
  // auditions and events
  benefit?: readonly string[];
  /** HTML */
  terms_condition?: string;
  submission_reference?: string;
  /** "song" or "visual" */
  submission_type?: string;
  // venues
  address?: NamedLink;
  owner?: NamedLink;
  capacity?: number;
  // news
  caption_image?: string;
  news_feedback?: { is_feedback: boolean };
  // learning videos
  url_video?: string;
  url_video_teaser?: string;
  thumbnail?: string;
  /** As it is shown, such as "04:15". */
  video_duration?: string;
  category?: readonly string[];
  // sessions
  /** The webinar's; missing until it is out. */
  url?: string;
  // speakers
  works?: readonly SpeakerWork[];
  // podcast albums
  id_vc_album_category?: Id;
  episodeList?: readonly AlbumEpisode[];
}

/** Some come as their name alone. */
const withName = (value: unknown): unknown => (isFields(value) ? value : { name: value });

const PLACE = { name: readText, link: readText };
const readNamedPlace = recordOf<NamedLink>(PLACE);
const readPlace = (value: unknown): NamedLink => readNamedPlace(withName(value));

const readRedirect = recordOf<AdRedirect>({
  ...PLACE,
  // The label of a button; "-" is none.
  name: (value) => readText(value).replace(/^-$/, ''),
  internal_link: (value) => (value === false || readId(value) === '0' ? 'false' : readText(value)),
});

const readSong = recordOf<AdSong>({ ...PLACE, image: readText, description: readText, in_app_player: readFlag });

const readAmount = (value: unknown): number | undefined => {
  const amount = readNumber(value, NaN);
  return Number.isNaN(amount) ? undefined : amount;
};

const readPrice = recordOf<AdPrice>({
  currency: readText,
  value: readNumber,
  time: readText,
  normal_price: readAmount,
  discount_price: readAmount,
  discount: readText,
});

const readEpisode = recordOf<AlbumEpisode>({
  id_episode: readId,
  title: (value) => readText(value).trim(),
  link: readText,
  // Some are texts like "12 mins".
  length: (value) => Number.parseInt(readText(value), 10) || 0,
  is_premium: readFlag,
  speaker_name: readText,
});

const readWork = recordOf<SpeakerWork>({ link: readText, title: readText, created_at: readText, total_view: readNumber });

const readProfession = recordOf<{ name: string; notes: string }>({ name: readText, notes: readText });
const readProfessions = listOf((value) => readProfession(withName(value)));

export const readAdAdditionalData = recordOf<AdAdditionalData>({
  redirect: optional(readRedirect),
  location: optional(readPlace),
  date: optional(recordOf<{ start: string; end: string }>({ start: readText, end: readText })),
  price: optional(readPrice),
  specification: optional(readText),
  genre: optional((value) => readTexts(value, 'name')),
  photos: optional(listOf(readPlace)),
  members: optional(listOf(readPlace)),
  song: optional(listOf(readSong)),
  video: optional(listOf(readSong)),
  social_media: optional(listOf(readPlace)),
  profession: optional((value) => readProfessions(typeof value === 'string' ? [value] : value)),
  post_duration: optional(readText),
  collaboration_reference: optional(readText),
  requested_by: optional(recordOf<NamedLink & { image: string }>({ ...PLACE, image: readText })),
  benefit: optional(readTexts),
  terms_condition: optional(readText),
  submission_reference: optional(readText),
  submission_type: optional(readText),
  address: optional(readPlace),
  owner: optional(readPlace),
  capacity: optional(readNumber),
  caption_image: optional(readText),
  news_feedback: optional(recordOf<{ is_feedback: boolean }>({ is_feedback: readFlag })),
  url_video: optional(readText),
  url_video_teaser: optional(readText),
  thumbnail: optional(readText),
  video_duration: optional(readText),
  category: optional(readTexts),
  url: optional(readText),
  works: optional(listOf(readWork)),
  id_vc_album_category: optional(readId),
  episodeList: optional(listOf(readEpisode)),
});
