import { readFields } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import { get, LIST, LONG_TIMEOUT, post } from '../endpoint';
import { readFeedComments } from '../records/feedComment';
import type { FeedComment } from '../records/feedComment';
import { readFollowEntries } from '../records/followEntry';
import type { FollowEntry } from '../records/followEntry';
import { readOptionalRecord, readSharedListing } from '../records/sharedListing';
import type { SharedListing } from '../records/sharedListing';
import { readSharedPortfolioItem } from '../records/sharedPortfolioItem';
import type { SharedPortfolioItem } from '../records/sharedPortfolioItem';
import { readTimelinePost, readTimelinePosts } from '../records/timelinePost';
import type { TimelinePost } from '../records/timelinePost';
import { readTimelineTopics } from '../records/timelineTopic';
import type { TimelineTopic } from '../records/timelineTopic';

import type { UserParams, Page, ViewerParams } from './parameters';

type Posts = readonly TimelinePost[];

export const getFeeds = get<UserParams & Page & { role: 'circle' }, Posts>('/v1/timeline', readTimelinePosts, LIST);
export const getFeedsByTopic = get<UserParams & Page & { id_topic?: Id; role: 'community' }, Posts>(
  '/v1/timeline/topic',
  readTimelinePosts,
  LIST,
);
export const getTrending = get<UserParams & Page, Posts>('v1/timeline/trending', readTimelinePosts, LIST);
export const getListTopics = get<UserParams & { show?: boolean }, readonly TimelineTopic[]>(
  '/v1/timeline/list_topic',
  readTimelineTopics,
);
export const getFeedDetail = get<UserParams & { id_timeline: Id }, TimelinePost>('/v1/timeline/detail', readTimelinePost);
export const getFeedLikes = get<ViewerParams & Page & { id_timeline: Id }, { user_like: readonly FollowEntry[] }>(
  '/v1/timeline/get_liked',
  (result) => ({ user_like: readFollowEntries(readFields(result).user_like) }),
  LIST,
);
export const getFeedComments = get<UserParams & Page & { id_timeline: Id }, readonly FeedComment[]>(
  '/v1/timeline/detail_comment',
  readFeedComments,
  LIST,
);
export const getUserFeed = get<UserParams & Page & { timeline_from: Id }, Posts>('/v1/users/timeline', readTimelinePosts, LIST);

interface PostForm extends UserParams {
  description: string;
  /** The photos as Base64, the newest one first. */
  image: readonly string[];
  image_name: readonly string[];
  id_topic: readonly Id[];
  role: string;
}
export const postJourney = post<PostForm>('/v1/journey/create_journey/post', undefined, LONG_TIMEOUT);

interface CommentForm extends UserParams {
  related_to: 'id_timeline' | 'id_comment';
  id_related_to: Id;
  comment: string;
}
export const postFeedComment = post<CommentForm>('/v1/timeline/create_comment', undefined, LONG_TIMEOUT);
export const deleteFeedComment = post<{ id_comment: Id }>('/v1/timeline/remove_comment');

/** `postFeedCommentLike` and `postFeedLike` add a like, or remove the existing one. */
export const postFeedCommentLike = post<UserParams & { related_to: 'id_comment'; id_related_to: number }>(
  '/v1/timeline/send_like',
);
export const postFeedLike = post<UserParams & { related_to: 'id_timeline' | 'id_journey'; id_related_to: number }>(
  '/v1/timeline/send_like',
);

// Sharing

interface ShareLookup extends UserParams {
  id: Id;
  type?: string;
  related_to?: string;
  id_episode?: Id;
}
export const getProfileDataShare = get<ShareLookup, SharedPortfolioItem | undefined>(
  '/v1/share/dataShare',
  readOptionalRecord(readSharedPortfolioItem),
  { defaults: { type: 'profile' } },
);
export const getExploreDataShare = get<ShareLookup, SharedListing | undefined>(
  '/v1/share/dataShare',
  readOptionalRecord(readSharedListing),
  { defaults: { type: 'explore' } },
);

interface ShareForm extends UserParams {
  id: Id;
  related_to: string;
  description: string;
  title?: string;
  readonly [more: string]: unknown;
}
export const postShareTimeline = post<ShareForm>('v1/share/timeline', undefined, LONG_TIMEOUT);
