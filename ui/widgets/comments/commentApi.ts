import type { Endpoint } from '@/core/api/endpoint';
import { postAdsComment, postDeleteAdsComment, postLikeAdsComment } from '@/core/api/endpoints/collaborations';
import { getAdsDetail } from '@/core/api/endpoints/listings';
import type { UserParams } from '@/core/api/endpoints/parameters';
import { deleteFeedComment, getFeedComments, postFeedComment, postFeedCommentLike } from '@/core/api/endpoints/timeline';
import { mapResult } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { FeedComment } from '@/core/api/records/feedComment';
import { sendRequest } from '@/core/api/sendRequest';
import { idempotentCreate } from '@/core/services/idempotentCreate';
import type { Paging } from '@/core/util/appConstants';
import { htmlToText } from '@/core/util/htmlToText';
import type { Id } from '@/core/util/read';

interface NewComment extends UserParams {
  idTarget: Id;
  /**
   * Returns the number of comments to load if the response is lost, to check whether the new comment was created. The newest
   * comment is the last one in the list, so the limit must be high enough for all comments.
   *
   * This is a function, because a different number would make a repeated comment look like a new one.
   */
  getLimit: () => number;
  /** The comment as HTML, which contains the mentions. */
  comment: string;
  /** Only set for replies: the id of the top-level comment, also if this is a reply to a reply. */
  idParent?: Id;
}

/**
 * Contains everything that differs between comments on posts and comments on listings: the requests, the maximum length, and
 * whether links can be pressed.
 */
export interface CommentApi {
  /** Resolves with one page of a post's comments, or with all comments of a listing. */
  load: (idTarget: Id, viewer: UserParams & Paging) => Promise<ApiResult<readonly FeedComment[]>>;
  write: Endpoint<NewComment, unknown>;
  /** Adds or removes the viewer's like. */
  like: (idComment: Id, viewer: UserParams) => Promise<ApiResult>;
  delete: (idComment: Id) => Promise<ApiResult>;
  maxLength?: number;
  /** Whether web and e-mail addresses in the comments can be pressed. */
  hasLinks?: boolean;
}

interface CommentRequest<Subject extends string> extends UserParams {
  related_to: Subject | 'id_comment';
  id_related_to: Id;
  comment: string;
}

/**
 * Returns the endpoint that creates comments and replies. If the response is lost, the endpoint checks whether there is
 * already a comment with the same text and `idParent`, so that a retry doesn't create it twice.
 */
function createCommentEndpoint<Subject extends string>(
  subject: Subject,
  endpoint: Endpoint<CommentRequest<Subject>, unknown>,
  load: CommentApi['load'],
) {
  const send: Endpoint<NewComment, unknown> = ({ idTarget, idParent, id_user, comment }, options) =>
    endpoint({ related_to: idParent ? 'id_comment' : subject, id_related_to: idParent || idTarget, id_user, comment }, options);
  return idempotentCreate(send, {
    fetchExisting: async ({ idTarget, getLimit, id_user }) =>
      mapResult(await load(idTarget, { id_user, start: 0, limit: getLimit() }), (comments) =>
        comments
          .flatMap((one) => [
            { ...one, idParent: '' },
            ...one.reply_comment.map((reply) => ({ ...reply, idParent: one.id_comment })),
          ])
          .filter((one) => one.id_user === id_user),
      ),
    sentFields: ({ idParent, comment }) => ({ idParent, comment }),
    createdAt: ({ created_at: time }) => time,
    displayName: ({ comment }) => htmlToText(comment),
    targetOf: ({ idTarget }) => idTarget,
  });
}

const loadPostComments: CommentApi['load'] = (id, viewer) => sendRequest(getFeedComments, { id_timeline: id, ...viewer });

export const postComments: CommentApi = {
  load: loadPostComments,
  write: createCommentEndpoint('id_timeline', postFeedComment, loadPostComments),
  like: (id, viewer) => sendRequest(postFeedCommentLike, { related_to: 'id_comment', id_related_to: Number(id), ...viewer }),
  delete: (id) => sendRequest(deleteFeedComment, { id_comment: id }),
  maxLength: 150,
};

const loadListingComments: CommentApi['load'] = async (id, { id_user }) =>
  mapResult(await sendRequest(getAdsDetail, { id_ads: id, id_user }), ({ comment }) => comment);

/** For collaboration projects and all other listings that have comments. */
export const listingComments: CommentApi = {
  load: loadListingComments,
  write: createCommentEndpoint('id_ads', postAdsComment, loadListingComments),
  like: (id, viewer) => sendRequest(postLikeAdsComment, { related_to: 'id_comment', id_related_to: id, ...viewer }),
  delete: (id) => sendRequest(postDeleteAdsComment, { id_comment: id }),
  hasLinks: true,
};
