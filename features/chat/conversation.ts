import { isAccepted } from '@/core/api/envelope';
import type { ChatComment, ChatCustomPayload, ChatRoom } from '@/core/api/records/chatRecords';
import type { SignedInMember } from '@/core/api/records/userRecord';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { confirmRetry } from '@/core/services/alerts/alertWithTwoButton';
import { initQiscus } from '@/core/services/chat/chat';
import { _constructListComments, getUniqueId, isOwn, isUnconfirmed } from '@/core/services/chat/chatComments';
import { imageBase64ToUrl } from '@/core/services/imageBase64ToUrl';
import { onMemberSwitch } from '@/core/services/switchMember';
import { getCommentList, setCommentList } from '@/core/storage/localStorage';
import { coalesceCalls } from '@/core/util/coalesceCalls';
import type { Id } from '@/core/util/read';
import { subscribe } from '@/core/util/subscribe';

import { notifyRecipients } from './notifyRecipients';

/** Number of messages that the chat service returns by default. */
const PAGE_SIZE = 20;

export interface ConversationState {
  readonly room: ChatRoom;
  /** The messages, newest first. Messages without an `id` are being sent, or couldn't be sent. */
  readonly comments: readonly ChatComment[];
  /** The `unique_id`s of the messages that are being sent. */
  readonly pendingIds: readonly string[];
  /** Number of photos that are being uploaded. */
  readonly pendingPhotoCount: number;
  /**
   * The status of the last load. "running" until the first load has ended, and while the messages are loaded again after a
   * failure.
   */
  readonly load: 'running' | 'failed' | 'done';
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
  /** Called after the recipients of a message were notified, for example to reload the chat list. */
  onRecipientsNotified: () => unknown = () => undefined;

  readonly _listeners = new Set<Listener>();
  _lastSend: Promise<unknown> = Promise.resolve();
  _lastUpload: Promise<unknown> = Promise.resolve();
  /** The id of the first message in the room. `undefined` until `loadOlder` has reached it. */
  _firstId?: number;

  private constructor(
    readonly _user: SignedInMember,
    room: ChatRoom,
    comments: readonly ChatComment[],
  ) {
    this.state = {
      room,
      comments,
      pendingIds: [],
      pendingPhotoCount: 0,
      load: 'running',
      isLoadingMore: false,
      hasNextPageFailed: false,
    };
  }

  /** Returns the conversation of a room. If it isn't in memory, creates it with the messages that are stored on the phone. */
  static async open(user: SignedInMember, room: ChatRoom): Promise<Conversation> {
    const stored = conversations.has(room.id) ? [] : await getCommentList(room.id);
    const conversation = conversations.get(room.id) ?? new Conversation(user, room, stored);
    conversations.set(room.id, conversation);
    return conversation;
  }

  /** Removes all messages of a room from the phone. Call this after the service has deleted the conversation. */
  static clear(idRoom: Id): Promise<void> {
    conversations.get(idRoom)?.setComments([]);
    return setCommentList(idRoom, []);
  }

  /** Calls the listener after each change of `state`. Returns a function that removes the listener. */
  listen = (listener: Listener): (() => void) => subscribe(this._listeners, listener);

  _update(change: Partial<ConversationState>): void {
    this.state = { ...this.state, ...change };
    this._listeners.forEach((listener) => listener(this.state));
  }

  /** Returns false after the member has signed out. The messages must not be stored or shown any more. */
  _isCurrent = (): boolean => conversations.get(this.state.room.id) === this;

  setComments(comments: readonly ChatComment[]): void {
    if (!this._isCurrent()) return;
    this._update({ comments });
    setCommentList(this.state.room.id, comments).catch(() => undefined);
  }

  /**
   * Adds messages from the service to the messages in `shown`. If some of them were still shown as unsent, they have arrived. So
   * notifies their recipients.
   */
  _add(received: readonly ChatComment[], shown = this.state.comments): void {
    const { id_user } = this._user;
    const arrived = received.filter((one) => isOwn(one, id_user) && this._isUnsent(one));
    this.setComments(_constructListComments([...shown, ...received], id_user));
    for (const comment of arrived) void notifyRecipients(comment, this._user, this.state.room, () => this.onRecipientsNotified());
  }

  _isUnsent = ({ unique_id }: ChatComment): boolean =>
    this.state.comments.some((one) => isUnconfirmed(one) && one.unique_id === unique_id);

  /** Loads the room and its latest messages. Resolves with false if this fails. */
  refresh = coalesceCalls(async (): Promise<boolean> => {
    const before = this.state.comments;
    if (this.state.load === 'failed') this._update({ load: 'running' });
    try {
      const client = await initQiscus(this._user);
      const { comments: latest = [], ...room } = await client.getRoom(this.state.room.id);
      this._update({ room, load: 'done' });
      const isLatest = ({ id }: ChatComment) => latest.some((one) => one.id === id);
      // A message that was just sent from this phone doesn't count, because earlier messages of others may be missing.
      const wasLoaded = (one: ChatComment) => !one.isSent && isLatest(one);
      // If none of the latest messages was loaded before, there may be a gap. Then only show the latest ones, and let `loadOlder`
      // load the others again.
      const hasGap = !before.some(wasLoaded);
      const isOlder = ({ id = 0 }: ChatComment) => id < (latest.at(-1)?.id ?? 0);
      const wasJustSent = (one: ChatComment) => one.isSent && !before.includes(one);
      // All messages that don't meet these conditions were deleted.
      const kept = this.state.comments.filter(
        (one) => isUnconfirmed(one) || wasJustSent(one) || wasLoaded(one) || (!hasGap && isOlder(one)),
      );
      this._add(latest, kept);
      return true;
    } catch {
      this._update({ load: 'failed' });
      return false;
    }
  });

  loadOlder = async (): Promise<void> => {
    const { comments, isLoadingMore, room } = this.state;
    const oldestId = comments.at(-1)?.id;
    if (isLoadingMore || !oldestId || oldestId === this._firstId || comments.length < PAGE_SIZE) return;
    this._update({ isLoadingMore: true, hasNextPageFailed: false });
    try {
      const client = await initQiscus(this._user);
      const page = await client.loadComments(room.id, oldestId);
      if (!page.length) this._firstId = oldestId;
      // Ignore this page if `refresh` has replaced the messages in the meantime. Otherwise, some messages between them and this
      // page could be missing.
      if (this.state.comments.at(-1)?.id === oldestId) this._add(page);
      this._update({ isLoadingMore: false });
    } catch {
      this._update({ isLoadingMore: false, hasNextPageFailed: true });
    }
  };

  /** Shows a message, and sends it after all earlier ones. A photo has no text, and its URL is in `payload`. */
  send = (message: string, payload?: ChatCustomPayload): void => {
    const comment = { unique_id: getUniqueId(this._user.id_user), ownComment: true, message, payload };
    this.setComments([comment, ...this.state.comments]);
    this._enqueue(comment, () => this._send(comment));
  };

  /** Sends a failed message again. First loads the latest messages, because the service may already have this one. */
  retry = (comment: ChatComment): void =>
    this._enqueue(comment, async () => {
      if (await this.refresh()) await this._send(comment);
    });

  _enqueue({ unique_id }: ChatComment, task: () => Promise<unknown>): void {
    this._update({ pendingIds: [...this.state.pendingIds, unique_id] });
    this._lastSend = this._lastSend
      .then(task)
      .then(() => this._update({ pendingIds: this.state.pendingIds.filter((id) => id !== unique_id) }));
  }

  async _send(comment: ChatComment): Promise<void> {
    // The member may have deleted the message in the meantime.
    if (!this._isUnsent(comment)) return;
    const { room } = this.state;
    try {
      const client = await initQiscus(this._user);
      const sent = await client.send(room.id, comment.message, comment.unique_id, comment.payload);
      this._add([{ ...sent, isSent: true }]);
    } catch {
      // In the chat, the message now has a retry button. Outside of the chat, nothing else shows that it wasn't sent.
      if (!this._listeners.size && this._isCurrent())
        alertMessage('Pesan belum terkirim', `Buka chat dengan ${room.name} untuk mengirimnya lagi.`);
    }
  }

  /** Uploads and sends a photo. Several photos are uploaded one after the other, so that they arrive in the right order. */
  sendPhoto = (base64: string): void => {
    this._changePhotoCount(1);
    this._lastUpload = this._lastUpload.then(async () => {
      const url = await this._upload(base64);
      if (url) this.send('', { type: 'image', content: { url } });
      this._changePhotoCount(-1);
    });
  };

  _changePhotoCount = (by: number): void => this._update({ pendingPhotoCount: this.state.pendingPhotoCount + by });

  /** If the upload fails, offers a retry, because the phone doesn't save photos that were taken in the chat. */
  async _upload(base64: string): Promise<string | undefined> {
    const response = await imageBase64ToUrl(this._user.id_user, base64);
    if (isAccepted(response)) return response.result;
    return (await confirmRetry('Foto belum terkirim', response.message)) ? this._upload(base64) : undefined;
  }

  /** Deletes a message. Rejects if the service doesn't delete it. */
  delete = async ({ id, unique_id }: ChatComment): Promise<void> => {
    const { room } = this.state;
    const client = id ? await initQiscus(this._user) : undefined;
    await client?.deleteComments(room.unique_id, [unique_id]);
    this.setComments(this.state.comments.filter((one) => one.unique_id !== unique_id));
    // If this was the last message, also delete the conversation. First check whether the service has messages that aren't loaded
    // yet.
    if (client && !this.state.comments.length && !(await client.loadComments(room.id)).length)
      await client.clearRooms([room.unique_id]);
  };
}
