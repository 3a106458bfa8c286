import { ask } from '@/core/api/ask';
import type { Endpoint } from '@/core/api/endpoint';
import { postAdsComment, postDeleteAdsComment, postLikeAdsComment } from '@/core/api/endpoints/collaborations';
import { getAdsDetail } from '@/core/api/endpoints/listings';
import type { Asker } from '@/core/api/endpoints/parameters';
import {
  deleteFeedComment, getFeedComments, postFeedComment, postFeedCommentLike,
} from '@/core/api/endpoints/timeline';
import { mapResult } from '@/core/api/envelope';
import type { Answer } from '@/core/api/envelope';
import type { FeedComment } from '@/core/api/records/feedComment';
import { sendOnce } from '@/core/services/sendOnce';
import type { Paging } from '@/core/util/appConstants';
import type { Id } from '@/core/util/read';
import { wordsOfHtml } from '@/core/util/wordsOfHtml';

interface Written extends Asker {
  idSubject: Id;
  /** How many comments there may be by now. */
  limit: number;
  /** HTML with its mentions. */
  comment: string;
  /** The comment that a reply stands under; replies to a reply stand under the same one. */
  idParent?: Id;
}

/** How the comments under one kind of thing are asked for and changed, and what may be in them. */
export interface CommentCalls {
  /** One page, or all, where they come with the record that they stand under. */
  load: (idSubject: Id, asker: Asker & Paging) => Promise<Answer<readonly FeedComment[]>>;
  write: Endpoint<Written, unknown>;
  /** Likes, or takes the like back. */
  like: (idComment: Id, asker: Asker) => Promise<Answer>;
  remove: (idComment: Id) => Promise<Answer>;
  maxLength?: number;
  /** Web and e-mail addresses in the comments can be tapped. */
  hasLinks?: boolean;
}

interface Sent<Subject extends string> extends Asker {
  related_to: Subject | 'id_comment';
  id_related_to: Id;
  comment: string;
}

/** Comments and replies, known again by their words and by what they stand under. */
function writeOnce<Subject extends string>(subject: Subject, endpoint: Endpoint<Sent<Subject>, unknown>, load: CommentCalls['load']) {
  const send: Endpoint<Written, unknown> = ({ idSubject, idParent, id_user, comment }, options) =>
    endpoint({ related_to: idParent ? 'id_comment' : subject, id_related_to: idParent || idSubject, id_user, comment }, options);
  return sendOnce(send, {
    look: async ({ idSubject, limit, id_user }) =>
      mapResult(await load(idSubject, { id_user, start: 0, limit }), (comments) =>
        comments
          .flatMap((one) => [{ ...one, idParent: '' }, ...one.reply_comment.map((reply) => ({ ...reply, idParent: one.id_comment }))])
          .filter((one) => one.id_user === id_user),
      ),
    sentAs: ({ idParent, comment }) => ({ idParent, comment }),
    madeAt: ({ created_at: time }) => time,
    nameOf: ({ comment }) => wordsOfHtml(comment),
    placeOf: ({ idSubject }) => idSubject,
  });
}

const loadOfPost: CommentCalls['load'] = (id, asker) => ask(getFeedComments, { id_timeline: id, ...asker });

export const postComments: CommentCalls = {
  load: loadOfPost,
  write: writeOnce('id_timeline', postFeedComment, loadOfPost),
  like: (id, asker) => ask(postFeedCommentLike, { related_to: 'id_comment', id_related_to: Number(id), ...asker }),
  remove: (id) => ask(deleteFeedComment, { id_comment: id }),
  maxLength: 150,
};

const loadOfListing: CommentCalls['load'] = async (id, { id_user }) =>
  mapResult(await ask(getAdsDetail, { id_ads: id, id_user }), ({ comment }) => comment);

/** Of a project, and of every other listing that can be discussed. */
export const listingComments: CommentCalls = {
  load: loadOfListing,
  write: writeOnce('id_ads', postAdsComment, loadOfListing),
  like: (id, asker) => ask(postLikeAdsComment, { related_to: 'id_comment', id_related_to: id, ...asker }),
  remove: (id) => ask(postDeleteAdsComment, { id_comment: id }),
  hasLinks: true,
};
