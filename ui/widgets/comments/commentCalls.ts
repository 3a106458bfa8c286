import { ask } from '@/core/api/ask';
import { postAdsComment, postDeleteAdsComment, postLikeAdsComment } from '@/core/api/endpoints/collaborations';
import { getAdsDetail } from '@/core/api/endpoints/listings';
import type { Asker } from '@/core/api/endpoints/parameters';
import {
  deleteFeedComment, getFeedComments, postFeedComment, postFeedCommentLike,
} from '@/core/api/endpoints/timeline';
import { mapResult } from '@/core/api/envelope';
import type { Answer } from '@/core/api/envelope';
import type { FeedComment } from '@/core/api/records/feedComment';
import type { Paging } from '@/core/util/appConstants';
import type { Id } from '@/core/util/read';

interface Written extends Asker {
  /** HTML with its mentions. */
  comment: string;
}

/** How the comments under one kind of thing are asked for and changed, and what may be in them. */
export interface CommentCalls {
  /** One page, or all, where they come with the record that they stand under. */
  load: (idSubject: Id, asker: Asker & Paging) => Promise<Answer<readonly FeedComment[]>>;
  comment: (idSubject: Id, written: Written) => Promise<Answer>;
  /** Replies to a reply stand under the same comment. */
  reply: (idParent: Id, written: Written) => Promise<Answer>;
  /** Likes, or takes the like back. */
  like: (idComment: Id, asker: Asker) => Promise<Answer>;
  remove: (idComment: Id) => Promise<Answer>;
  maxLength?: number;
  /** Web and e-mail addresses in the comments can be tapped. */
  hasLinks?: boolean;
}

export const postComments: CommentCalls = {
  load: (id, asker) => ask(getFeedComments, { id_timeline: id, ...asker }),
  comment: (id, written) => ask(postFeedComment, { related_to: 'id_timeline', id_related_to: id, ...written }),
  reply: (id, written) => ask(postFeedComment, { related_to: 'id_comment', id_related_to: id, ...written }),
  like: (id, asker) => ask(postFeedCommentLike, { related_to: 'id_comment', id_related_to: Number(id), ...asker }),
  remove: (id) => ask(deleteFeedComment, { id_comment: id }),
  maxLength: 150,
};

/** Of a project, and of every other listing that can be discussed. */
export const listingComments: CommentCalls = {
  load: async (id, { id_user }) => mapResult(await ask(getAdsDetail, { id_ads: id, id_user }), ({ comment }) => comment),
  comment: (id, written) => ask(postAdsComment, { related_to: 'id_ads', id_related_to: id, ...written }),
  reply: (id, written) => ask(postAdsComment, { related_to: 'id_comment', id_related_to: id, ...written }),
  like: (id, asker) => ask(postLikeAdsComment, { related_to: 'id_comment', id_related_to: id, ...asker }),
  remove: (id) => ask(postDeleteAdsComment, { id_comment: id }),
  hasLinks: true,
};
