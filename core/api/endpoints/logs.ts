import type { Id } from '@/core/util/read';

import { get, post } from '../endpoint';
import { readArtistSearches } from '../records/artistSearch';
import type { ArtistSearch } from '../records/artistSearch';
import type { Asker, Page, Viewer } from './parameters';

/** What the member did, told to the service. */
const activity = <P extends object>(path: string, type: string) => post<P>(path, undefined, { query: { type } });

export const postLogActivity = activity<Asker & { value: string }>('v1/log/activity', 'view_menu');
export const postLogMenuVideo = activity<Asker & { value: 'video' }>('/v1/Log/activity', 'view_menu');
export const postAdsFeedback = activity<Asker & { value: { id_ads: Id; feedback: string } }>(
  '/v1/Log/activity',
  'news_feedback',
);
export const postLogMessaging = activity<Asker & { id_target: Id }>('v1/log/activity', 'messaging');
export const postLogArtistSpotlight = activity<Viewer & { id_user: Id }>('v1/log/activity', 'search_artist');
export const postLogViewJourney = activity<Asker & { id_journey: Id }>('v1/log/activity', 'view_journey');
export const postLogRequestSession = activity<Asker & { id_ads: Id }>('v1/log/activity', 'session_request');
export const postLogCreateCollab = activity<Asker>('v1/log/activity', 'view_create_collab');
export const postLogCollab = post<Asker & { id_ads: Id }>('/v1/Log/collaboration');
export const postLogPremium = post<Asker & { previous_screen: string; id_ads?: Id | null }>('/v1/log/premium_screen');
export const postLogVelomuPlayEpisode = activity<Asker & { id_ads: Id; id_episode: Id }>(
  'v1/log/velumo_play',
  'messaging',
);

export const getLogActivity = get<Viewer & Page & { type: 'search_artist' }, readonly ArtistSearch[]>(
  'v1/log/log_activity',
  readArtistSearches,
);
export const postDeleteLogActivity = post<{ id_log_activity: Id }>('v1/log/remove_activity');

interface Feedback extends Asker {
  id_ads?: Id;
  stars?: number;
  feedback?: 'report';
  description: string | null;
  /** Base64 */
  attachment?: string;
}
export const postFeedbackAlbum = post<Feedback>('v1/feedback/send_feedback');
