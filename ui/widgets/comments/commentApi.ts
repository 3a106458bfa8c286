import type { Endpoint } from '@/core/api/endpoint';
import { postAdsComment, postDeleteAdsComment, postLikeAdsComment } from '@/core/api/endpoints/collaborations';
import { getAdsDetail } from '@/core/api/endpoints/listings';
import type { UserParams } from '@/core/api/endpoints/parameters';
import { deleteFeedComment, getFeedComments, postFeedComment, postFeedCommentLike } from '@/core/api/endpoints/timeline';
import { mapResult } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { FeedComment } from '@/core/api/records/feedComment';
import { sendRequest } from '@/core/api/sendRequest';
import { idempotentCreate } from '@/core/services/changes/idempotentCreate';
import { appStore } from '@/core/store/store';
import type { Paging } from '@/core/util/appConstants';
import { htmlToText } from '@/core/util/htmlToText';
import type { Id } from '@/core/util/read';

interface NewComment extends UserParams {
  idTarget: Id;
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

/** Returns the endpoint that creates comments and replies. */
function createCommentEndpoint<Subject extends string>(
  subject: Subject,
  endpoint: Endpoint<CommentRequest<Subject>, unknown>,
  loadAll: (idTarget: Id, viewer: UserParams) => Promise<ApiResult<readonly FeedComment[]>>,
) {
  const send: Endpoint<NewComment, unknown> = ({ idTarget, idParent, id_user, comment }, options) =>
    endpoint({ related_to: idParent ? 'id_comment' : subject, id_related_to: idParent || idTarget, id_user, comment }, options);
  return idempotentCreate(
    send,
    ({ comment }) => comment,
    async ({ idTarget, id_user }) =>
      mapResult(await loadAll(idTarget, { id_user }), (comments) =>
        comments
          .flatMap((one) => [one, ...one.reply_comment])
          .filter((one) => one.id_user === id_user)
          .map(({ comment }) => htmlToText(comment)),
      ),
  );
}

/**
 * Returns how many comments to request so that the response includes the newest one, which is the last in the list. This is more
 * than `knownCount`, because other members may have added comments since this number was loaded. It is at least 100, because the
 * number may not be loaded yet.
 */
export const limitToNewest = (knownCount = 0): number => Math.max(100, knownCount + 10);

const loadPostComments: CommentApi['load'] = (id, viewer) => sendRequest(getFeedComments, { id_timeline: id, ...viewer });

/** Loads all comments of a post. The Redux store usually contains their number if the viewer has opened the post. */
const loadAllPostComments = (id: Id, viewer: UserParams) =>
  loadPostComments(id, { ...viewer, start: 0, limit: limitToNewest(appStore.getState().posts[id]?.total_comment) });

export const postComments: CommentApi = {
  load: loadPostComments,
  write: createCommentEndpoint('id_timeline', postFeedComment, loadAllPostComments),
  like: (id, viewer) => sendRequest(postFeedCommentLike, { related_to: 'id_comment', id_related_to: Number(id), ...viewer }),
  delete: (id) => sendRequest(deleteFeedComment, { id_comment: id }),
  maxLength: 150,
};

const loadListingComments = async (id: Id, { id_user }: UserParams) =>
  mapResult(await sendRequest(getAdsDetail, { id_ads: id, id_user }), ({ comment }) => comment);

/** For collaboration projects and all other listings that have comments. */
export const listingComments: CommentApi = {
  load: loadListingComments,
  write: createCommentEndpoint('id_ads', postAdsComment, loadListingComments),
  like: (id, viewer) => sendRequest(postLikeAdsComment, { related_to: 'id_comment', id_related_to: id, ...viewer }),
  delete: (id) => sendRequest(postDeleteAdsComment, { id_comment: id }),
  hasLinks: true,
};
