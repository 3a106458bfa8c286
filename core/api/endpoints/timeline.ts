import type { Id } from '@/core/util/read';

import { get, post } from '../endpoint';
import type { Asker, Page, Viewer } from './parameters';

export const getFeeds = get<Asker & Page & { role: 'circle' }>('/v1/timeline');
export const getFeedsByTopic = get<Asker & Page & { id_topic?: Id; role: 'community' }>('/v1/timeline/topic');
export const getTrending = get<Asker & Page>('v1/timeline/trending');
export const getListTopics = get<Asker & { show?: boolean }>('/v1/timeline/list_topic');
export const getFeedDetail = get<Asker & { id_timeline: Id }>('/v1/timeline/detail');
export const getFeedLikes = get<Viewer & Page & { id_timeline: Id }>('/v1/timeline/get_liked');
export const getFeedComments = get<Asker & Page & { id_timeline: Id }>('/v1/timeline/detail_comment');
export const getUserFeed = get<Asker & Page & { timeline_from: Id }>('/v1/users/timeline');

interface PostForm extends Asker {
  description: string;
  /** Base64, the newest photo first. */
  image: readonly string[];
  image_name: readonly string[];
  id_topic: readonly Id[];
  role: string;
}
export const postJourney = post<PostForm>('/v1/journey/create_journey/post');

interface CommentForm extends Asker {
  related_to: 'id_timeline' | 'id_comment';
  id_related_to: Id;
  comment: string;
}
export const postFeedComment = post<CommentForm>('/v1/timeline/create_comment');
export const deleteFeedComment = post<{ id_comment: Id }>('/v1/timeline/remove_comment');

/** Both toggle the like. */
export const postFeedCommentLike = post<Asker & { related_to: 'id_comment'; id_related_to: Id }>('/v1/timeline/send_like');
export const postFeedLike = post<Asker & { related_to: 'id_timeline' | 'id_journey'; id_related_to: Id }>(
  '/v1/timeline/send_like',
);

export const getMentionSuggestions = get<Page & { full_name: string }>('/v1/users/suggestion');

// Sharing

interface ShareLookup extends Asker {
  id: Id;
  type?: string;
  related_to?: string;
  id_episode?: Id;
}
export const getProfileDataShare = get<ShareLookup>('/v1/share/dataShare', undefined, { defaults: { type: 'profile' } });
export const getExploreDataShare = get<ShareLookup>('/v1/share/dataShare', undefined, { defaults: { type: 'explore' } });

interface ShareForm extends Asker {
  id: Id;
  related_to: string;
  description: string;
  title?: string;
  readonly [more: string]: unknown;
}
export const postShareTimeline = post<ShareForm>('v1/share/timeline');
