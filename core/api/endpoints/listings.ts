import { readTexts, recordOf } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { get, post } from '../endpoint';
import { readAdRecord, readAdRecords } from '../records/adRecord';
import type { AdRecord } from '../records/adRecord';
import { readCollabScreenData } from '../records/collabScreenData';
import type { CollabScreenData } from '../records/collabScreenData';
import { readEventAuditions } from '../records/eventAuditions';
import type { EventAuditions } from '../records/eventAuditions';
import { readExploreContent } from '../records/exploreContent';
import type { ExploreContent } from '../records/exploreContent';
import { readLearnHub } from '../records/learnHub';
import type { LearnHub } from '../records/learnHub';
import { readPlacedOrder } from '../records/paymentOrder';
import type { PlacedOrder } from '../records/paymentOrder';
import { readCreatedProjects, readJoinedProjects, readProjectRequests } from '../records/project';
import type { CreatedProjects, JoinedProject, ProjectRequests } from '../records/project';
import { readIfThere } from '../records/sharedListing';
import type { Asker, Page, Viewer } from './parameters';

const LIST = { list: true };

// Lists

export const getAllAds = get<Page, ExploreContent | undefined>('v2/ads', readExploreContent);

interface AdsList extends Viewer, Page {
  status?: string;
  category: string;
  session_type?: string;
  id_vc_album_category?: Id | readonly Id[];
  profession_name?: string;
  location_name?: string;
}
export const getAds = get<AdsList, readonly AdRecord[]>('/v1/ads', readAdRecords, LIST);
export const getAdsDetail = get<Asker & { id_ads: Id }, AdRecord>('/v1/ads/detail', readAdRecord);
/** The listing that the timeline promotes, if there is one. */
export const getTimelineAds = get<Record<string, never>, AdRecord | undefined>(
  '/v1/ads/artist_showcase',
  readIfThere(readAdRecord),
  LIST,
);

interface CollaborationList extends Asker, Page {
  show: 'all' | 'collaborator' | 'collaboration';
  sort_by?: string;
  filter?: string | readonly string[];
  search?: string;
  location_name?: string | readonly string[];
}
export const getAdsCollab = get<CollaborationList, CollabScreenData>('v2/ads/collaboration', readCollabScreenData, LIST);

interface AuditionList extends Page {
  status: 'active';
  location_name?: string | readonly string[];
}
export const getAdsSubmission = get<AuditionList, EventAuditions>('v2/ads/event_audition', readEventAuditions, LIST);
/** The cities that have any. */
export const getAdsSubmissionLocation = get<object, readonly string[]>('v2/ads/submission_location', (cities) => readTexts(cities), {
  withoutParameters: true,
  list: true,
});

interface News {
  latest_news: readonly AdRecord[];
  all_news: readonly AdRecord[];
}
const readNews = recordOf<News>({ latest_news: readAdRecords, all_news: readAdRecords });
export const getNews = get<Page, News>('v2/ads/news', readNews, LIST);
export const getAdsVLLearn = get<Asker, LearnHub>('v2/ads/velumo_learn', readLearnHub, LIST);
export const getStartupVideo = get<{ platform: '1000zidaroz' }, readonly AdRecord[]>('v2/ads/video', readAdRecords, LIST);

// Auditions and collaborations

interface AuditionEntry extends Asker {
  id_ads: Id;
  band_name: string;
  phone: string;
  instagram?: string;
  social_media?: readonly string[];
  category?: string;
  id_journey?: readonly Id[];
  id_file_attachment?: Id;
}
export const postAdsJobRegister = post<AuditionEntry>('/v1/ads/apply_job_collaboration');

interface CollaborationForm extends Asker {
  title: string;
  description: string;
  profession: readonly (string | { name: string; notes?: string })[];
  location_name: string;
  /** Base64 */
  banner_picture?: string;
  /** Spelt so on the wire. */
  spesification: string;
  post_duration?: string;
  collaboration_reference?: string;
  startDate?: string;
  phone?: string;
}
export const postCollabPost = post<CollaborationForm>('/v1/ads/apply_collaboration');
export const putCollabPost = post<CollaborationForm & { id_ads: Id }>('/v1/ads/edit_collaboration');

interface ArtistPage extends Asker {
  artist_picture: string;
  banner_picture: string;
  title: string;
  genre: readonly string[];
  members: readonly string[];
  location_name: string;
  phone: string;
  description: string;
  social_media: readonly object[];
  songs: readonly Id[];
}
export const postPromoteBand = post<ArtistPage>('/v1/ads/promote_band');

interface AuditionForm extends Asker {
  title: string;
  location_name: string;
  /** "DD/MM/YYYY", as `endDate`. */
  startDate: string;
  endDate: string;
  /** Base64 */
  image: string;
  genre: readonly string[];
  benefits: readonly (string | null)[];
  description: string;
  term_condition: string;
  submission_reference: string;
}
export const postAdsSubmission = post<AuditionForm>('v1/ads/create_ads', undefined, {
  query: { category: 'submission' },
});

// Live sessions

interface SessionProposal extends Asker {
  speaker_name: string;
  speaker_profession: string;
  about_speaker: string;
  speaker_photo: string;
  available_presentation: number;
  date_schedule: string;
  description: string;
  price: string;
  session_moderator: string;
  title: string;
  total_seats: number;
  /** Spelt so on the wire. */
  portofolio: readonly string[];
}
export const postCreateSession = post<SessionProposal>('/v1/ads/create_session');

interface SessionEntry extends Asker {
  id_ads: Id;
  whatsapp: string;
  token_voucher?: string;
  full_name: string;
  feature?: string;
  email: string;
  /** Null when a voucher pays it all. */
  payment_channel?: string | null;
}
export const postJoinSession = post<SessionEntry, PlacedOrder>('v2/ads/join_session', readPlacedOrder);
export const postDeleteAds = post<Asker & { id_ads: Id }>('/v2/ads/remove_ads');

// Comments

interface CommentForm extends Asker {
  related_to: 'id_ads' | 'id_comment';
  id_related_to: Id;
  comment: string;
}
export const postAdsComment = post<CommentForm>('/v2/ads/create_comment');
export const postDeleteAdsComment = post<{ id_comment: Id }>('/v2/ads/remove_comment');
/** Toggles the like. */
export const postLikeAdsComment = post<Asker & { related_to: 'id_comment'; id_related_to: Id }>('/v2/ads/send_like');

// Venues

interface BookingForm extends Asker {
  id_ads: Id;
  full_name?: string;
  email?: string;
  phone: string;
  event_name: string;
  event_description: string;
  visitor_estimation: string;
  /** "YYYY-MM-DD HH:mm:ss", as `end_date`. */
  start_date: string;
  end_date: string;
}
export const postBooking = post<BookingForm>('/v1/booking/send');

// Projects

export const getCreatedProject = get<Asker, CreatedProjects>('v1/project/created', readCreatedProjects);
export const getJoinedProject = get<Asker, readonly JoinedProject[]>('v1/project/joined', readJoinedProjects);
export const getCollaborationDetailProject = get<{ id_ads: Id }, ProjectRequests>(
  'v1/project/collaboration',
  readProjectRequests,
);
