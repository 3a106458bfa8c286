import { isAccepted, outcomeOf } from '@/core/api/envelope';
import type { ChatComment, ChatRoom } from '@/core/api/records/chatRecords';
import type { UserRecord } from '@/core/api/records/userRecord';
import type { PickedPhoto } from '@/core/platform/photos';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { confirmRetry } from '@/core/services/alerts/alertWithTwoButton';
import { ChatUnavailable, initQiscus } from '@/core/services/chat/chat';
import type { ChatClient } from '@/core/services/chat/chat';
import {
  _constructListComments,
  constructNewComment,
  getUniqueId,
  isOwn,
  isUnconfirmed,
} from '@/core/services/chat/chatComments';
import { CHAT_EVENT } from '@/core/services/chat/chatConfig';
import { imageBase64ToUrl } from '@/core/services/imageBase64ToUrl';
import { onMemberSwitch } from '@/core/services/switchMember';
import { getCommentList, setCommentList } from '@/core/storage/localStorage';
import { coalesceCalls } from '@/core/util/coalesceCalls';
import type { Id } from '@/core/util/read';

import { notifyRecipients } from './notifyRecipients';

/** Number of messages that the chat service returns by default. */
const PAGE_SIZE = 20;
/** Number of pages of new messages that are loaded one after the other. If there are more, only the latest page is loaded. */
const MAX_NEWER_PAGES = 3;

const isGroupEvent = ({ payload }: ChatComment): boolean => Object.values<string | undefined>(CHAT_EVENT).includes(payload?.type);

export interface ConversationState {
  readonly room: ChatRoom;
  /**
   * The messages, newest first. `undefined` until the first load has finished, or until there is a cached or new message.
   */
  readonly comments: readonly ChatComment[] | undefined;
  /**
   * The `unique_id`s of the messages that are shown as being sent. All other messages without an `id` are shown as failed,
   * with a retry button.
   */
  readonly idsShownAsSending: ReadonlySet<string>;
  /** Number of photos that are being uploaded and sent. */
  readonly pendingPhotoCount: number;
  /**
   * True if the first load has failed, and the cache contains no messages from an earlier load. `comments` then only
   * contains messages that the member has written.
   */
  readonly hasFailed: boolean;
  readonly isLoadingMore: boolean;
  readonly hasNextPageFailed: boolean;
  readonly isReachEnd: boolean;
}

type Listener = (state: ConversationState) => void;

/** The conversations that are open in a screen or still have requests running, by room id. */
const conversations = new Map<Id, Conversation>();

onMemberSwitch(() => {
  conversations.forEach((conversation) => conversation.dispose());
  conversations.clear();
});

/**
 * The messages of one chat room. All screens that show the room share one instance. After the screens are closed, the
 * instance stays in memory until everything is sent and the recipients are notified.
 */
export class Conversation {
  state: ConversationState;
  /** Called after the recipients of a message were notified, for example to reload the chat list. */
  onRefresh: () => unknown = () => undefined;

  readonly _listeners = new Set<Listener>();
  /**
   * Resolves when the last message of the send queue was sent or has failed. Each new message waits for this promise, so
   * that the messages arrive in the order in which they were written.
   */
  _lastSend: Promise<unknown> = Promise.resolve();
  _lastUpload: Promise<void> = Promise.resolve();
  /** True if a message couldn't be sent after the member had left the chat, and they don't know about it yet. */
  _hasUnseenFailure = false;
  _lastMarkRead: Promise<unknown> = Promise.resolve();
  /** The id of the newest message that was marked as read. */
  _lastReadId = 0;
  _cachePromise?: Promise<void>;
  /**
   * The `unique_id`s of the messages that are waiting to be sent, or whose request is running. `_performSend` notifies the
   * recipients of these messages. So `_merge` must not notify them, too.
   */
  readonly _idsInSendQueue = new Set<string>();
  /**
   * The React keys of messages that this instance has sent, by message id. A message keeps its first key, so that its bubble
   * isn't mounted again when the message gets its id.
   */
  readonly _listKeys = new Map<number, string>();
  /** The `unique_id`s of own messages that were deleted. A response that was already on its way may still contain them. */
  readonly _deletedIds = new Set<string>();
  /** The chosen photo that was loaded last. */
  _lastPhoto?: PickedPhoto;
  /** Number of running tasks. The conversation stays in memory until they have finished. */
  _pendingOperations = 0;
  /** True after a failed request, because messages may be missing that the service has stored. */
  _mayMissMessages = false;
  /** Increases when `loadNewer` removes the older messages. A running `loadOlder` must then start again. */
  _replacements = 0;
  /** True after the messages were loaded once, even if there were none. */
  _isHistoryLoaded = false;
  /** True after the member has signed out or another member has signed in. */
  _isDisposed = false;

  private constructor(
    readonly _user: UserRecord,
    room: ChatRoom,
    comments: readonly ChatComment[],
  ) {
    this.state = {
      room,
      comments: comments.length ? comments : undefined,
      idsShownAsSending: new Set(),
      pendingPhotoCount: 0,
      hasFailed: false,
      isLoadingMore: false,
      hasNextPageFailed: false,
      isReachEnd: false,
    };
  }

  /** Returns the conversation of a room. If it isn't in memory, creates it with `comments`, the cached messages. */
  static getOrCreate(user: UserRecord, room: ChatRoom, comments: readonly ChatComment[] = []): Conversation {
    const known = conversations.get(room.id);
    if (known) return known;
    const own = new Conversation(user, room, comments);
    conversations.set(room.id, own);
    return own;
  }

  /** Returns the conversation of a room if it is in memory. */
  static find = (idRoom: Id): Conversation | undefined => conversations.get(idRoom);

  /** Removes all messages of a room from the phone. Call this after the service has deleted the conversation. */
  static async clearMessages(idRoom: Id): Promise<void> {
    conversations.get(idRoom)?.clear();
    await setCommentList(idRoom, []);
  }

  clear(): void {
    this._setComments([]);
  }

  /**
   * Calls the listener after each change of `state`. Returns a function that removes the listener. Without listeners, the
   * conversation is removed from memory as soon as nothing is being sent.
   */
  listen(listener: Listener): () => void {
    this._listeners.add(listener);
    return () => {
      this._listeners.delete(listener);
      this._releaseIfIdle();
    };
  }

  /**
   * Returns the React key of a message. This is the `unique_id` for messages that this instance sends, and the `id` for all
   * others, because several older messages may have the same `unique_id`.
   */
  keyExtractor = ({ id, unique_id }: ChatComment): string =>
    id === undefined ? unique_id : (this._listKeys.get(id) ?? `id ${id}`);

  dispose(): void {
    this._isDisposed = true;
    this._listeners.clear();
  }

  async _track<R>(task: Promise<R>): Promise<R> {
    this._pendingOperations += 1;
    try {
      return await task;
    } finally {
      this._pendingOperations -= 1;
      this._releaseIfIdle();
    }
  }

  /** Returns false after this instance was removed from `conversations`. */
  _isCurrentInstance = (): boolean => conversations.get(this.state.room.id) === this;

  _releaseIfIdle(): void {
    const isNeeded = () => this._listeners.size > 0 || this._pendingOperations > 0 || !this._isCurrentInstance();
    if (isNeeded()) return;
    void this._save().then(() => {
      if (!isNeeded()) conversations.delete(this.state.room.id);
    });
  }

  /**
   * Returns the client for the chat service. Rejects if the member has signed out of the app, because `initQiscus` would
   * sign them in to the chat service again.
   */
  _getClient = (): Promise<ChatClient> => (this._isDisposed ? Promise.reject(new ChatUnavailable()) : initQiscus(this._user));

  _updateState(change: Partial<ConversationState>): void {
    if (this._isDisposed) return;
    this.state = { ...this.state, ...change };
    this._listeners.forEach((listener) => listener(this.state));
  }

  _save = coalesceCalls(async () => {
    const { comments, room } = this.state;
    // If another instance has replaced this one, that instance has saved newer messages. Don't overwrite them.
    if (comments && this._isCurrentInstance()) await setCommentList(room.id, comments).catch(() => undefined);
  });

  _setComments(comments: readonly ChatComment[]): void {
    this._updateState({ comments });
    void this._save();
  }

  get _comments(): readonly ChatComment[] {
    return this.state.comments ?? [];
  }

  _combineComments = (...comments: readonly ChatComment[]): ChatComment[] => _constructListComments(comments, this._user.id_user);

  /**
   * Returns a function that checks whether a message is the same as `comment`. The function also compares the senders,
   * because another member's message may have the same `unique_id`.
   */
  _isSameAs =
    (comment: ChatComment) =>
    (one: ChatComment): boolean =>
      one.unique_id === comment.unique_id && isOwn(one, this._user.id_user) === isOwn(comment, this._user.id_user);

  /**
   * Reads the cached messages. Call this before loading messages. `loadNewer` then continues after the newest cached
   * message, so that no message between the cached and the loaded ones is missing.
   */
  _readCache = (): Promise<void> => {
    this._cachePromise ??= this.state.comments
      ? Promise.resolve()
      : getCommentList(this.state.room.id).then((cached) => {
          if (cached.length) this._setComments(this._combineComments(...this._comments, ...cached));
        });
    return this._cachePromise;
  };

  /** Loads the current state of the room, and the messages that have arrived since the last load. */
  refresh = coalesceCalls(async (): Promise<void> => {
    this._updateState({ hasFailed: false });
    await this._readCache();
    const before = this._comments.filter((one) => !isUnconfirmed(one));
    const isFirst = !before.length;
    // If the member writes a message during the first load, the screen shows this message in place of the large spinner. So
    // show a small spinner above the message, because older messages are still being loaded.
    if (isFirst) this._updateState({ isLoadingMore: true });
    try {
      const { comments: latest = [], ...room } = await (await this._getClient()).getRoom(this.state.room.id);
      this._updateState({ room });
      // Remove messages that were deleted on another phone. `latest` only contains the newest messages of the service, so keep
      // those that are older than all of them.
      const ids = latest.flatMap(({ id }) => id ?? []);
      const isDeleted = (one: ChatComment) =>
        before.includes(one) && (one.id ?? 0) > Math.min(...ids) && !ids.includes(one.id ?? 0);
      if (this._comments.some(isDeleted)) this._setComments(this._comments.filter((one) => !isDeleted(one)));
      // Fewer than `PAGE_SIZE` messages may be left now, and `loadOlder` would then do nothing. So add the older messages that
      // `latest` contains in place of the deleted ones.
      const older = latest.filter(({ id = 0 }) => id < (before.at(-1)?.id ?? 0));
      if (older.length) this._merge(older);
      // If the service has no messages, the member has deleted the conversation on another phone. So remove its messages from
      // this phone, too. Only keep messages that weren't sent yet when this request began.
      if (!room.last_comment_id && before.length) this._setComments(this._comments.filter((one) => !before.includes(one)));
      if (!this.state.comments || this._newestLoadedId() !== room.last_comment_id) await this.loadNewer();
    } catch {
      this._handleFailedLoad();
    }
    if (isFirst) this._updateState({ isLoadingMore: false });
  });

  _handleFailedLoad(): void {
    this._mayMissMessages = true;
    if (!this._isHistoryLoaded && !this._newestLoadedId()) this._updateState({ hasFailed: true });
  }

  /**
   * Returns the id of the newest message that was loaded, or 0. Ignores messages that were sent from this phone, because
   * messages that other members wrote just before them may not be loaded yet.
   */
  _newestLoadedId = (): number => this._comments.find(({ id, isSent }) => id && !isSent)?.id ?? 0;

  /**
   * Loads all messages that are newer than the loaded ones, or the latest messages if none are loaded yet. Resolves with
   * false if this fails.
   */
  loadNewer = coalesceCalls(async (): Promise<boolean> => {
    await this._readCache();
    try {
      const client = await this._getClient();
      if (!(await this._appendNewer(client))) await this._replaceWithLatest(client);
      this._mayMissMessages = false;
      this._isHistoryLoaded = true;
      if (this.state.hasFailed) this._updateState({ hasFailed: false });
      return true;
    } catch {
      this._handleFailedLoad();
      return false;
    }
  });

  /**
   * Adds the messages that are newer than the loaded ones. Resolves with false if none are loaded yet, or if too many are
   * missing.
   */
  async _appendNewer(client: ChatClient): Promise<boolean> {
    for (let pages = 0; pages < MAX_NEWER_PAGES; pages += 1) {
      const from = this._newestLoadedId();
      if (!from) return false;
      const page = await client.loadComments(this.state.room.id, { last_comment_id: from, after: true });
      this._merge(page);
      // After a group event, load the room again, because its members, name or picture may have changed.
      if (page.some(isGroupEvent)) void this.refresh();
      if (page.length < PAGE_SIZE || this._newestLoadedId() === from) return true;
    }
    return false;
  }

  /** Replaces all confirmed messages that are older than the latest page. `loadOlder` loads them again, without gaps. */
  async _replaceWithLatest(client: ChatClient): Promise<void> {
    const page = await (this._newestLoadedId() ? client.loadComments(this.state.room.id) : this._loadLatest(client));
    const oldest = page.at(-1)?.id ?? 0;
    this._replacements += 1;
    if (this.state.isReachEnd) this._updateState({ isReachEnd: false });
    this._merge(
      page,
      this._comments.filter((one) => isUnconfirmed(one) || (one.id ?? 0) > oldest),
    );
  }

  /** Loads the latest messages if an earlier request has failed. */
  loadMissed = (): void => {
    if (this._mayMissMessages) void this.loadNewer();
  };

  /**
   * Loads the latest messages, at least as many as are shown. `loadNewer` then removes all messages that are older than the
   * loaded ones. So if fewer were loaded, shown messages would disappear from the screen.
   */
  async _loadLatest(client: ChatClient): Promise<readonly ChatComment[]> {
    const shownCount = this._comments.filter((one) => !isUnconfirmed(one)).length;
    const latest = [...(await client.loadComments(this.state.room.id))];
    for (let size = latest.length; size === PAGE_SIZE && latest.length < shownCount;) {
      const page = await this._loadBefore(client, latest.at(-1)?.id);
      latest.push(...page);
      size = page.length;
    }
    return latest;
  }

  _loadBefore = (client: ChatClient, id: number | undefined): Promise<readonly ChatComment[]> =>
    client.loadComments(this.state.room.id, { last_comment_id: id, after: false, limit: PAGE_SIZE });

  loadOlder = async (): Promise<void> => {
    const { isLoadingMore, isReachEnd } = this.state;
    const oldest = this._comments.findLast(({ id }) => id)?.id;
    // If the list has fewer than `PAGE_SIZE` messages, there are no older ones, unless the member has deleted some messages.
    const isComplete = this._comments.length < PAGE_SIZE && !this._deletedIds.size;
    if (isLoadingMore || isReachEnd || !oldest || isComplete) return;
    this._updateState({ isLoadingMore: true, hasNextPageFailed: false });
    try {
      const replacements = this._replacements;
      const page = await this._loadBefore(await this._getClient(), oldest);
      if (replacements !== this._replacements) {
        this._updateState({ isLoadingMore: false });
        return await this.loadOlder();
      }
      this._merge(page);
      this._updateState({ isLoadingMore: false, isReachEnd: !page.length });
    } catch {
      this._updateState({ isLoadingMore: false, hasNextPageFailed: true });
    }
  };

  _merge(received: readonly ChatComment[], known = this._comments): void {
    const loaded = received.filter((one) => !(this._deletedIds.has(one.unique_id) && isOwn(one, this._user.id_user)));
    if (!loaded.length && this.state.comments) return;
    const arrived = known
      .filter(isUnconfirmed)
      .flatMap((one) => (this._idsInSendQueue.has(one.unique_id) ? [] : loaded.filter(this._isSameAs(one))));
    this._setComments(this._combineComments(...loaded, ...known));
    // The app notifies the recipients of a message when the service confirms it. For these messages, the confirmation was
    // lost, although the service has stored them. So notify the recipients now.
    if (this._isCurrentInstance()) arrived.forEach((comment) => void this._track(this._notifyRecipientsOf(comment)));
  }

  /** Marks all loaded messages as read. */
  markRead(): void {
    const newest = this._comments.find(({ id }) => id)?.id ?? 0;
    if (newest <= this._lastReadId) return;
    const before = this._lastReadId;
    this._lastReadId = newest;
    this._lastMarkRead = this._getClient()
      .then((client) => client.markRead(this.state.room.id, newest))
      .catch(() => {
        // Restore the earlier id, so that the next call of `markRead` sends the request again.
        this._lastReadId = before;
      });
  }

  /** Resolves when the messages are marked as read. Before that, the chat list would still count them as unread. */
  whenRead = (): Promise<unknown> => this._lastMarkRead;

  send(message: string): void {
    void this._showAndSend({ unique_id: getUniqueId(this._user.id_user ?? ''), ownComment: true, message });
  }

  /**
   * Lets the member choose a photo with `pick`. If the photo first has to be loaded from the cloud, the member may choose it
   * again in the meantime. It must only be sent once. So only the first of these calls resolves with the photo, and the
   * others resolve with null.
   */
  pickPhoto = async (pick: () => Promise<PickedPhoto | null>): Promise<PickedPhoto | null> => {
    const previous = this._lastPhoto;
    // The member may close the chat and open it again before the photo has loaded. `_track` keeps this instance in memory, so
    // that it still recognises the photo.
    const photo = await this._track(pick());
    const isSentMeanwhile = this._lastPhoto !== previous && this._lastPhoto?.base64 === photo?.base64;
    if (!photo || isSentMeanwhile) return null;
    this._lastPhoto = photo;
    return photo;
  };

  /**
   * Uploads and sends a photo. If the upload fails, an alert is shown, even on another screen. If there was no response, the
   * alert offers a retry, because the phone doesn't save photos that were taken in the chat.
   *
   * Several photos are uploaded one after the other, so that they arrive in the right order. Also, Android sends at most five
   * requests to a service at the same time, so all others would have to wait.
   */
  sendPhoto = (base64: string): Promise<void> => {
    this._updateState({ pendingPhotoCount: this.state.pendingPhotoCount + 1 });
    this._lastUpload = this._track(this._lastUpload.then(() => this._uploadAndSend(base64)));
    return this._lastUpload;
  };

  async _uploadAndSend(base64: string): Promise<void> {
    if (this._isDisposed) return;
    const response = await imageBase64ToUrl(this._user.id_user, base64);
    if (isAccepted(response)) {
      const payload = { type: 'image', content: { url: response.result } };
      await this._showAndSend({ unique_id: getUniqueId(this._user.id_user ?? ''), ownComment: true, message: '', payload });
    } else if (!this._isDisposed) {
      const title = 'Foto belum terkirim';
      if (outcomeOf(response) === 'refused') alertMessage(title, response.message);
      else if (await confirmRetry(title, response.message)) return this._uploadAndSend(base64);
    }
    this._updateState({ pendingPhotoCount: this.state.pendingPhotoCount - 1 });
  }

  _showAndSend(comment: ChatComment): Promise<void> {
    const sent = this._enqueueSend(comment);
    this._setComments([comment, ...this._comments]);
    return sent;
  }

  /** Sends a failed message again, unless a new load shows that the service had already stored it. */
  retry = async ({ unique_id }: ChatComment): Promise<void> => {
    if (!this.state.idsShownAsSending.has(unique_id)) await this._track(this._checkAndResend(unique_id));
  };

  async _checkAndResend(unique_id: string): Promise<void> {
    this._showAsSending(unique_id, true);
    const isUpToDate = await this.loadNewer();
    const unsent = this._comments.find((one) => isUnconfirmed(one) && one.unique_id === unique_id);
    if (isUpToDate && unsent) await this._enqueueSend(unsent);
    else this._showAsSending(unique_id, false);
  }

  _showAsSending(uniqueId: string, isSending: boolean): void {
    const sending = new Set(this.state.idsShownAsSending);
    if (isSending) sending.add(uniqueId);
    else sending.delete(uniqueId);
    this._updateState({ idsShownAsSending: sending });
  }

  _enqueueSend(comment: ChatComment): Promise<void> {
    this._idsInSendQueue.add(comment.unique_id);
    this._showAsSending(comment.unique_id, true);
    const own = this._track(this._lastSend.then(() => this._performSend(comment)));
    this._lastSend = own;
    return own;
  }

  async _performSend(comment: ChatComment): Promise<void> {
    if (this._isDisposed) return;
    const { message, payload, unique_id } = comment;
    const isSameComment = this._isSameAs(comment);
    let response: ChatComment | undefined;
    try {
      // While the message was waiting, the member may have deleted it, or a load may have shown that the service had already
      // stored it. In both cases, there is nothing to send.
      if (this._comments.some((one) => isUnconfirmed(one) && isSameComment(one))) {
        const client = await this._getClient();
        response = await client.send(this.state.room.id, message, unique_id, payload);
        const confirmed = constructNewComment(response);
        if (confirmed.id) this._listKeys.set(confirmed.id, unique_id);
        const isListed = this._comments.some(({ id: known }) => known === confirmed.id);
        const others = this._comments.filter((one) => !(isUnconfirmed(one) && isSameComment(one)));
        this._setComments(isListed ? others : this._combineComments(confirmed, ...others));
      }
    } catch {
      // The message stays in the list with a retry button. If only the response was lost, `loadMissed` finds the message.
      this._mayMissMessages = true;
    }
    // If only the response was lost, `loadNewer` may already have loaded the sent message. So look for it in the list.
    response ??= this._comments.find((one) => !isUnconfirmed(one) && isSameComment(one));
    this._idsInSendQueue.delete(unique_id);
    this._showAsSending(unique_id, false);
    // Outside of the chat, nothing shows that a message wasn't sent.
    const isUnsent = !response && this._comments.some((one) => isUnconfirmed(one) && isSameComment(one));
    this._hasUnseenFailure = !this._listeners.size && (this._hasUnseenFailure || isUnsent);
    if (this._hasUnseenFailure && !this._idsInSendQueue.size && !this._isDisposed) {
      this._hasUnseenFailure = false;
      alertMessage('Pesan belum terkirim', `Buka chat dengan ${this.state.room.name} untuk mengirimnya lagi.`);
    }
    if (!response) return;
    void this._track(this._notifyRecipientsOf(response));
    this.loadMissed();
  }

  _notifyRecipientsOf = (comment: ChatComment): Promise<void> =>
    notifyRecipients(comment, {
      user: this._user,
      room: this.state.room,
      onRefresh: () => this.onRefresh(),
      isCancelled: () => this._isDisposed,
    });

  /** Deletes a message. Resolves with false if the service didn't delete it. */
  delete = (comment: ChatComment): Promise<boolean> => this._track(this._performDelete(comment));

  async _performDelete(comment: ChatComment): Promise<boolean> {
    const { room } = this.state;
    const { unique_id } = comment;
    const isSameComment = this._isSameAs(comment);
    const isListed = () => this._comments.some(isSameComment);
    const drop = () => this._setComments(this._comments.filter((one) => !isSameComment(one)));
    if (isUnconfirmed(comment)) {
      drop();
      // The request that sends this message may already be running. Wait until it has finished.
      await this._lastSend;
      // If the response to this request was lost, the service may have stored the message. So load the newest messages, to
      // find this one and delete it from the service, too.
      if (!isListed()) await this.loadNewer();
      if (!isListed()) return true;
    }
    try {
      const client = await this._getClient();
      await client.deleteComments(room.unique_id, [unique_id]).catch(async (failure: unknown) => {
        // The message may have been deleted although the request failed. So check whether it still exists.
        const id = this._comments.find(isSameComment)?.id;
        const [found] = id ? await client.loadComments(room.id, { last_comment_id: id + 1, after: false, limit: 1 }) : [];
        if (!id || found?.id === id) throw failure;
      });
      this._deletedIds.add(unique_id);
      drop();
      // If this was the last message, delete the whole conversation, too. But if an earlier load has failed, the service may
      // have messages that aren't shown yet. So load them first.
      if (!this._comments.length && (await this.loadNewer()) && !this._comments.length) await client.clearRooms([room.unique_id]);
      return true;
    } catch {
      return !isListed();
    }
  }
}
