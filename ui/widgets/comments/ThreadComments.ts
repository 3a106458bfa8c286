import { isAccepted } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { FeedComment } from '@/core/api/records/feedComment';
import type { UserRecord } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { ListLoader, PagedRows } from '@/core/services/loading/listLoader';
import type { Paging } from '@/core/util/appConstants';
import { coalesceCalls } from '@/core/util/coalesceCalls';
import type { Id } from '@/core/util/read';
import { toggle } from '@/core/util/toggle';

import { limitToNewest } from './commentApi';
import type { CommentApi } from './commentApi';
import { withLike } from './withLike';

export interface CommentedContent {
  /** Either `postComments` or `listingComments`. */
  api: CommentApi;
  /** The id of the post or listing to which the comments belong. */
  idTarget: Id;
  total?: number;
  /** Only set if the comments are part of the listing's record. They are then not requested separately. */
  comments?: readonly FeedComment[];
  /**
   * Loads the post or listing again. Called when the viewer pulls the list down, and after changes that affect the post or
   * listing, for example its number of comments. Resolves with false if loading failed.
   */
  onRefresh: () => Promise<unknown>;
  userData: UserRecord;
}

export interface LoadedComments {
  page: PagedRows<FeedComment>;
  /**
   * True if the viewer's new comment was sent, but the comments couldn't be loaded again. So the new comment isn't shown
   * yet.
   */
  isNewCommentMissing: boolean;
}

const FIRST_PAGE_SIZE = 50;
export const NEXT_PAGE_SIZE = 10;

export const commentKey = ({ id_comment: id }: FeedComment): Id => id;

/** Loads the comments on a post or listing, and sends the viewer's comments, likes and deletions. */
export class ThreadComments {
  loaded: LoadedComments;
  readonly _list: ListLoader<FeedComment>;

  /**
   * The number of comments to request so that the response includes the viewer's new comment. 0 until the viewer adds a comment.
   */
  _minLimit = 0;

  /** `getContent` returns the current values, because they can change while the comments are open. */
  constructor(
    readonly _getContent: () => CommentedContent,
    readonly _onChange: (loaded: LoadedComments) => void,
  ) {
    this._list = createListLoader<FeedComment>({
      keyExtractor: commentKey,
      limit: FIRST_PAGE_SIZE,
      nextLimit: NEXT_PAGE_SIZE,
      endsOnEmptyPage: !_getContent().comments,
      onChange: (page) => this._update({ page }),
      load: async (paging) =>
        _getContent().comments?.slice(paging.start) ?? (paging.start ? this._load(paging) : this._loadFromStart()),
    });
    this.loaded = { page: this._list.page, isNewCommentMissing: false };
  }

  _update(change: Partial<LoadedComments>): void {
    this.loaded = { ...this.loaded, ...change };
    this._onChange(this.loaded);
  }

  /** Loads only the comments. To load the post or listing, too, use `reload`. */
  load = (): Promise<boolean> => this._list.reload();

  loadMore = (): Promise<void> => this._list.loadMore();

  async _load({ start, limit }: Paging): Promise<readonly FeedComment[] | undefined> {
    const { api, idTarget, userData } = this._getContent();
    const response = await api.load(idTarget, { id_user: userData.id_user, start, limit });
    return isAccepted(response) ? response.result : undefined;
  }

  /** Loads the first comments, or all comments that the list already shows. Also includes the viewer's new comment. */
  _loadFromStart(): Promise<readonly FeedComment[] | undefined> {
    const { rows } = this.loaded.page;
    const limit = rows ? limitToNewest(rows.length) : FIRST_PAGE_SIZE;
    return this._load({ start: 0, limit: Math.max(limit, this._minLimit) });
  }

  /**
   * Loads all comments that the list shows. After a lost connection, the app may check many likes at once. So all calls during a
   * running request share one further request.
   */
  _loadShown = coalesceCalls(() => this._loadFromStart());

  /**
   * Loads the current state of a comment or reply. Resolves with null if it was deleted, and with undefined if the request
   * failed.
   */
  async _find(id: Id): Promise<FeedComment | null | undefined> {
    const all = await this._loadShown();
    return all && (all.flatMap((one) => [one, ...one.reply_comment]).find((one) => one.id_comment === id) ?? null);
  }

  /**
   * Loads the comments again, and also the post or listing, because its record contains the number of comments. Set
   * `isOnlyLike` after a like, which doesn't change this number. The post or listing is then only loaded if its record also
   * contains the comments themselves.
   */
  reload = async (isOnlyLike = false): Promise<boolean> => {
    const { comments, onRefresh } = this._getContent();
    const loaded = await Promise.all([isOnlyLike && !comments ? true : onRefresh(), comments ? true : this._list.reload()]);
    const isLoaded = !loaded.includes(false);
    if (isLoaded) this._update({ isNewCommentMissing: false });
    return isLoaded;
  };

  loadNewComment = async (): Promise<void> => {
    this._update({ isNewCommentMissing: false });
    if (!(await this.reload())) this._update({ isNewCommentMissing: true });
  };

  like = async ({ id_comment: id, is_liked: isLiked }: FeedComment, idParent: Id): Promise<void> => {
    const { api, userData } = this._getContent();
    const isDone = await toggle(`comment ${id}`, {
      isOn: isLiked,
      show: (isOn) => this._list.update(idParent, (comment) => withLike(comment, id, isOn)),
      send: async () => isAccepted(await api.like(id, { id_user: userData.id_user })),
      fetchState: async () => (await this._find(id))?.is_liked,
    });
    if (isDone) void this.reload(true);
  };

  delete = async (idComment: Id): Promise<void> => {
    const response = await this._getContent().api.delete(idComment);
    // If an earlier attempt has deleted the comment, but its response was lost, the service refuses this request. So don't
    // show an error if the comment no longer exists.
    if (!isAccepted(response) && (await this._find(idComment)) !== null) return alertMessage(null, response.message);
    this._remove(idComment);
    void this.reload();
  };

  /** Removes the comment from the list at once, because loading the list again may fail. */
  _remove(id: Id): void {
    const without = (comments: readonly FeedComment[]) => comments.filter((one) => one.id_comment !== id);
    const parent = this.loaded.page.rows?.find(({ reply_comment }) => reply_comment.some((one) => one.id_comment === id));
    if (!parent) return this._list.remove(id);
    this._list.update(commentKey(parent), (comment) => ({ ...comment, reply_comment: without(comment.reply_comment) }));
  }

  /** Sends a comment, or a reply to the comment with the id `idParent`. */
  async write(comment: string, idParent?: Id): Promise<ApiResult> {
    const { api, idTarget, userData } = this._getContent();
    const response = await sendRequest(api.write, { idTarget, id_user: userData.id_user, comment, idParent });
    if (isAccepted(response) && !idParent) this._minLimit = limitToNewest(this._getContent().total);
    return response;
  }
}
