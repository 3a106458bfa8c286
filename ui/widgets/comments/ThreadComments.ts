import { isAccepted } from '@/core/api/envelope';
import type { ApiResult } from '@/core/api/envelope';
import type { FeedComment } from '@/core/api/records/feedComment';
import type { UserRecord } from '@/core/api/records/userRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { ListLoader, PagedRows } from '@/core/services/loading/listLoader';
import type { Paging } from '@/core/util/appConstants';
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

const FIRST_PAGE_SIZE = 50;
export const NEXT_PAGE_SIZE = 10;

export const commentKey = ({ id_comment: id }: FeedComment): Id => id;

/** Loads the comments on a post or listing, and sends the viewer's comments, likes and deletions. */
export class ThreadComments {
  readonly list: ListLoader<FeedComment>;

  /** `getContent` returns the current values, because they can change while the comments are open. */
  constructor(
    readonly _getContent: () => CommentedContent,
    onChange: (page: PagedRows<FeedComment>) => void,
  ) {
    this.list = createListLoader<FeedComment>({
      keyExtractor: commentKey,
      limit: FIRST_PAGE_SIZE,
      nextLimit: NEXT_PAGE_SIZE,
      endsOnEmptyPage: !_getContent().comments,
      onChange,
      load: async (paging) => _getContent().comments?.slice(paging.start) ?? this._load(paging),
    });
  }

  async _load({ start, limit }: Paging): Promise<readonly FeedComment[] | undefined> {
    const { api, idTarget, userData, total } = this._getContent();
    // A reload must include all comments that are shown, and also the viewer's new comment, which is the last one.
    const isReload = !start && this.list.page.rows;
    const paging = { start, limit: isReload ? limitToNewest(total) : limit };
    const response = await api.load(idTarget, { id_user: userData.id_user, ...paging });
    return isAccepted(response) ? response.result : undefined;
  }

  /** Loads the current state of a comment or reply. Resolves with `undefined` if it was deleted or if the request failed. */
  async _find(id: Id): Promise<FeedComment | undefined> {
    const all = await this._load({ start: 0, limit: FIRST_PAGE_SIZE });
    return all?.flatMap((one) => [one, ...one.reply_comment]).find((one) => one.id_comment === id);
  }

  /** Loads the comments again, and also the post or listing, because its record contains the number of comments. */
  reload = async (): Promise<boolean> => {
    const { comments, onRefresh } = this._getContent();
    const loaded = await Promise.all([onRefresh(), comments ? true : this.list.reload()]);
    return !loaded.includes(false);
  };

  like = async ({ id_comment: id, is_liked: isLiked }: FeedComment, idParent: Id): Promise<void> => {
    const { api, userData } = this._getContent();
    const isDone = await toggle(`comment ${id}`, {
      isOn: isLiked,
      show: (isOn) => this.list.update(idParent, (comment) => withLike(comment, id, isOn)),
      send: async () => isAccepted(await api.like(id, { id_user: userData.id_user })),
      fetchState: async () => (await this._find(id))?.is_liked,
    });
    if (isDone) void this.reload();
  };

  delete = async (idComment: Id): Promise<void> => {
    const response = await this._getContent().api.delete(idComment);
    if (!isAccepted(response)) alertMessage(null, response.message);
    void this.reload();
  };

  /** Sends a comment, or a reply to the comment with the id `idParent`. */
  write(comment: string, idParent?: Id): Promise<ApiResult> {
    const { api, idTarget, userData } = this._getContent();
    return sendRequest(api.write, { idTarget, id_user: userData.id_user, comment, idParent });
  }
}
