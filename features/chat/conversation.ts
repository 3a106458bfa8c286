import type { ChatComment, ChatRoom } from '@/core/api/records/chatRecords';
import type { SignedInMember } from '@/core/api/records/userRecord';
import { ChatUnavailable, initQiscus } from '@/core/services/chat/chat';
import type { ChatClient } from '@/core/services/chat/chat';
import { _constructListComments } from '@/core/services/chat/chatComments';
import { onMemberSwitch } from '@/core/services/switchMember';
import { getCommentList, setCommentList } from '@/core/storage/localStorage';
import { coalesceCalls } from '@/core/util/coalesceCalls';
import type { Id } from '@/core/util/read';
import { subscribe } from '@/core/util/subscribe';

import { findConfirmed, newestLoadedId } from './messageList';
import { MessageLoader } from './messageLoader';
import { MessageSender } from './messageSender';
import { notifyRecipients } from './notifyRecipients';
import { PhotoSender } from './photoSender';

export interface ConversationState {
  readonly room: ChatRoom;
  /** The messages, newest first. The first ones may have no `id` yet: they are being sent, or couldn't be sent. */
  readonly comments: readonly ChatComment[];
  /**
   * The `unique_id`s of the messages that are shown as being sent. All other messages without an `id` are shown as failed,
   * with a retry button.
   */
  readonly pendingIds: ReadonlySet<string>;
  /** Number of photos that are being uploaded. */
  readonly pendingPhotoCount: number;
  /**
   * "done" if the messages were loaded at least once. Cached messages count, too. Before that, `comments` only contains messages
   * that the member has written.
   */
  readonly firstLoad: 'running' | 'failed' | 'done';
  readonly isLoadingMore: boolean;
  readonly hasNextPageFailed: boolean;
}

type Listener = (state: ConversationState) => void;

/** The conversations that the signed-in member has opened, by room id. */
const conversations = new Map<Id, Conversation>();
onMemberSwitch(() => conversations.clear());

/**
 * The messages of one chat room. All screens that show the room share one instance. It stays in memory until the member signs
 * out, so that it can continue to send messages after the screens are closed.
 */
export class Conversation {
  state: ConversationState;
  /** The signed-in member. */
  user: SignedInMember;
  /** Called after the recipients of a message were notified, for example to reload the chat list. */
  onRecipientsNotified: () => unknown = () => undefined;
  /** The ids of messages that the member has deleted. The response to an earlier request may still contain them. */
  readonly deletedIds = new Set<number>();
  /** Resolves when `comments` contains the cached messages. Wait for it before you load or store messages. */
  readonly whenCacheRead: Promise<void>;

  readonly _listeners = new Set<Listener>();
  /**
   * The React keys of messages that were sent from this phone, by message id. A message keeps its first key, so that its
   * bubble isn't mounted again when the message gets its id.
   */
  readonly _listKeys = new Map<number, string>();
  /** The id of the newest message that was marked as read. */
  _lastReadId = 0;
  _lastMarkRead: Promise<unknown> = Promise.resolve();

  readonly _loader = new MessageLoader(this);
  readonly refresh = this._loader.refresh;
  readonly loadNewer = this._loader.loadNewer;
  readonly loadMissed = this._loader.loadMissed;
  readonly loadOlder = this._loader.loadOlder;

  readonly _sender = new MessageSender(this, this._loader);
  readonly send = this._sender.send;
  readonly retry = this._sender.retry;
  readonly delete = this._sender.delete;

  readonly _photoSender = new PhotoSender(this, this._sender);
  readonly sendPhoto = this._photoSender.sendPhoto;

  private constructor(user: SignedInMember, room: ChatRoom, comments: readonly ChatComment[]) {
    this.user = user;
    this.state = {
      room,
      comments,
      pendingIds: new Set(),
      pendingPhotoCount: 0,
      firstLoad: newestLoadedId(comments) ? 'done' : 'running',
      isLoadingMore: false,
      hasNextPageFailed: false,
    };
    this.whenCacheRead = comments.length ? Promise.resolve() : this._readCache();
  }

  /** Returns the conversation of a room. If it isn't in memory, creates it with `comments`, the cached messages. */
  static getOrCreate(user: SignedInMember, room: ChatRoom, comments: readonly ChatComment[] = []): Conversation {
    const known = conversations.get(room.id);
    if (known) {
      // The member or the group may have got another name since the conversation was opened for the first time.
      known.user = user;
      known.update({ room });
      // An empty chat may have got its first message since then. So show a spinner until it is loaded again.
      if (!known.state.comments.length) known.update({ firstLoad: 'running' });
      return known;
    }
    const own = new Conversation(user, room, comments);
    conversations.set(room.id, own);
    return own;
  }

  /** Returns the conversation of a room if it is in memory. */
  static find = (idRoom: Id): Conversation | undefined => conversations.get(idRoom);

  /** Removes all messages of a room from the phone. Call this after the service has deleted the conversation. */
  static async clearMessages(idRoom: Id): Promise<void> {
    conversations.get(idRoom)?.setComments([]);
    await setCommentList(idRoom, []);
  }

  /** Calls the listener after each change of `state`. Returns a function that removes the listener. */
  listen = (listener: Listener): (() => void) => subscribe(this._listeners, listener);

  isOpen = (): boolean => this._listeners.size > 0;

  /**
   * Returns the React key of a message. This is the `unique_id` for messages that were sent from this phone, and the `id` for
   * all others, because several older messages may have the same `unique_id`.
   */
  keyExtractor = ({ id, unique_id }: ChatComment): string =>
    id === undefined ? unique_id : (this._listKeys.get(id) ?? `id ${id}`);

  /** Returns true after the member has signed out or another member has signed in. */
  isDisposed = (): boolean => conversations.get(this.state.room.id) !== this;

  /**
   * Returns the client for the chat service. Rejects if the member has signed out of the app, because `initQiscus` would
   * sign them in to the chat service again.
   */
  getClient = (): Promise<ChatClient> => (this.isDisposed() ? Promise.reject(new ChatUnavailable()) : initQiscus(this.user));

  update(change: Partial<ConversationState>): void {
    if (this.isDisposed()) return;
    this.state = { ...this.state, ...change };
    this._listeners.forEach((listener) => listener(this.state));
  }

  async _readCache(): Promise<void> {
    const cached = await getCommentList(this.state.room.id);
    if (!cached.length) return;
    const comments = _constructListComments([...this.state.comments, ...cached], this.user.id_user);
    this.update({ comments, firstLoad: newestLoadedId(comments) ? 'done' : 'running' });
  }

  _save = coalesceCalls(async (): Promise<void> => {
    await this.whenCacheRead;
    if (!this.isDisposed()) await setCommentList(this.state.room.id, this.state.comments).catch(() => undefined);
  });

  setComments(comments: readonly ChatComment[]): void {
    this.update({ comments });
    void this._save();
  }

  remove(isRemoved: (comment: ChatComment) => boolean): void {
    const { comments } = this.state;
    if (comments.some(isRemoved)) this.setComments(comments.filter((one) => !isRemoved(one)));
  }

  /**
   * Adds messages from the service. Some of them may still be shown as unsent: the service has just accepted them, or the
   * response to an earlier request was lost. In both cases, notifies their recipients.
   */
  add(received: readonly ChatComment[]): void {
    const { comments } = this.state;
    const { id_user } = this.user;
    const existing = received.filter(({ id = 0 }) => !this.deletedIds.has(id));
    if (!existing.length) return;
    const confirmed = findConfirmed(comments, existing, id_user);
    confirmed.forEach(({ id = 0, unique_id }) => this._listKeys.set(id, unique_id));
    this.setComments(_constructListComments([...existing, ...comments], id_user));
    confirmed.forEach((comment) => void this._notifyRecipientsOf(comment));
  }

  _notifyRecipientsOf = (comment: ChatComment): Promise<void> =>
    notifyRecipients(comment, {
      user: this.user,
      room: this.state.room,
      onNotified: () => this.onRecipientsNotified(),
      isCancelled: this.isDisposed,
    });

  /** Marks all loaded messages as read. */
  markRead(): void {
    const newest = this.state.comments.find(({ id }) => id)?.id ?? 0;
    if (newest <= this._lastReadId) return;
    const before = this._lastReadId;
    this._lastReadId = newest;
    this._lastMarkRead = this.getClient()
      .then((client) => client.markRead(this.state.room.id, newest))
      .catch(() => {
        // Restore the earlier id, so that the next call of `markRead` sends the request again.
        this._lastReadId = before;
      });
  }

  /**
   * Resolves when the last request of `markRead` has finished. Before that, the chat list would still count the messages as
   * unread.
   */
  whenRead = (): Promise<unknown> => this._lastMarkRead;
}
