import {
  isFields,
  listOf,
  optional,
  readFlag,
  readId,
  readNumber,
  readOptionalNumber,
  readText,
  readTexts,
  recordOf,
} from '@/core/util/read';
import type { Id } from '@/core/util/read';

/** A text and the link that it opens. */
export interface NamedLink {
  name: string;
  link: string;
}

/** The label and the target of a listing's button. */
interface AdRedirect extends NamedLink {
  /**
   * If this text is "false", `link` is a web address. Otherwise, `link` is a path inside the app, such as "session/2701".
   * Sessions are an exception: an empty text also means that their `link` is a web address.
   */
  internal_link: string;
}

export interface AdSong extends NamedLink {
  image: string;
  description: string;
  in_app_player: boolean;
}

/** The price of a venue or a session. */
export interface AdPrice {
  currency: string;
  // Only for venues
  value: number;
  /** The period that `value` pays for, such as "hari" (day). */
  time: string;
  // Only for sessions. A missing or invalid price is `undefined` and not 0, because 0 means that the session is free.
  normal_price?: number;
  /** The price that the member pays without a voucher. */
  discount_price?: number;
  /** The discount as text, such as "50%". */
  discount: string;
}

export interface AlbumEpisode {
  id_episode: Id;
  title: string;
  /** The URL of the audio file. */
  link: string;
  /** The length in minutes. */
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

/**
 * The fields of a listing that depend on its category. A comment such as "Only for venues" applies to all fields below it,
 * up to the next comment of this kind.
 */
export interface AdAdditionalData {
  redirect?: AdRedirect;
  location?: NamedLink;
  date?: { start: string; end: string };
  price?: AdPrice;
  /** HTML, but plain text for collaborations. */
  specification?: string;
  genre?: readonly string[];
  photos?: readonly NamedLink[];
  // Only for artist pages
  members?: readonly NamedLink[];
  song?: readonly AdSong[];
  video?: readonly AdSong[];
  social_media?: readonly NamedLink[];
  // Only for collaborations. `profession` is an exception: speakers also have it, as a list with one entry.
  profession?: readonly { name: string; notes?: string }[];
  post_duration?: string;
  collaboration_reference?: string;
  // Only for job requests
  requested_by?: NamedLink & { image: string };
  // Only for auditions and events
  benefit?: readonly string[];
  /** HTML */
  terms_condition?: string;
  submission_reference?: string;
  /** "song" or "visual" */
  submission_type?: string;
  // Only for venues
  address?: NamedLink;
  owner?: NamedLink;
  capacity?: number;
  // Only for news articles
  caption_image?: string;
  news_feedback?: { is_feedback: boolean };
  // Only for learning videos
  url_video?: string;
  url_video_teaser?: string;
  thumbnail?: string;
  /** The duration as text, such as "04:15". */
  video_duration?: string;
  category?: readonly string[];
  // Only for sessions
  /** The link to the webinar. It is only available shortly before the session starts. */
  url?: string;
  // Only for speakers
  works?: readonly SpeakerWork[];
  // Only for podcast albums
  id_vc_album_category?: Id;
  episodeList?: readonly AlbumEpisode[];
}

/** Converts a text to an object with this text as its `name`. For some records, the service only sends the name. */
const withName = (value: unknown): unknown => (isFields(value) ? value : { name: value });

const NAMED_LINK = { name: readText, link: readText };
const readLinkFields = recordOf<NamedLink>(NAMED_LINK);
const readNamedLink = (value: unknown): NamedLink => readLinkFields(withName(value));

const readRedirect = recordOf<AdRedirect>({
  ...NAMED_LINK,
  // This is the label of a button. "-" means that there is no label.
  name: (value) => readText(value).replace(/^-$/, ''),
  internal_link: (value) => (readId(value) === '0' ? 'false' : readText(typeof value === 'boolean' ? String(value) : value)),
});

const readSong = recordOf<AdSong>({ ...NAMED_LINK, image: readText, description: readText, in_app_player: readFlag });

const readPrice = recordOf<AdPrice>({
  currency: readText,
  value: readNumber,
  time: readText,
  normal_price: readOptionalNumber,
  discount_price: readOptionalNumber,
  discount: readText,
});

const readEpisode = recordOf<AlbumEpisode>({
  id_episode: readId,
  title: (value) => readText(value).trim(),
  link: readText,
  // Some lengths are texts such as "12 mins".
  length: (value) => Number.parseInt(readText(value), 10) || 0,
  is_premium: readFlag,
  speaker_name: readText,
});

const readWork = recordOf<SpeakerWork>({ link: readText, title: readText, created_at: readText, total_view: readNumber });

const readProfession = recordOf<{ name: string; notes?: string }>({ name: readText, notes: optional(readText) });
const readProfessions = listOf((value) => readProfession(withName(value)));

export const readAdAdditionalData = recordOf<AdAdditionalData>({
  redirect: optional(readRedirect),
  location: optional(readNamedLink),
  date: optional(recordOf<{ start: string; end: string }>({ start: readText, end: readText })),
  price: optional(readPrice),
  specification: optional(readText),
  genre: optional((value) => readTexts(value, 'name')),
  photos: optional(listOf(readNamedLink)),
  members: optional(listOf(readNamedLink)),
  song: optional(listOf(readSong)),
  video: optional(listOf(readSong)),
  social_media: optional(listOf(readNamedLink)),
  profession: optional((value) => readProfessions(typeof value === 'string' ? [value] : value)),
  post_duration: optional(readText),
  collaboration_reference: optional(readText),
  requested_by: optional(recordOf<NamedLink & { image: string }>({ ...NAMED_LINK, image: readText })),
  benefit: optional(readTexts),
  terms_condition: optional(readText),
  submission_reference: optional(readText),
  submission_type: optional(readText),
  address: optional(readNamedLink),
  owner: optional(readNamedLink),
  capacity: optional(readNumber),
  caption_image: optional(readText),
  // If `is_feedback` contains any text, even "0", the member has rated the article.
  news_feedback: optional(recordOf<{ is_feedback: boolean }>({ is_feedback: Boolean })),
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
