import { isAccepted } from '@/core/api/envelope';
import type { ChatComment, ChatRoom } from '@/core/api/records/chatRecords';
import type { UserRecord } from '@/core/api/records/userRecord';
import { alertMessage } from '@/core/services/alerts/alertMessage';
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
const PAGE = 20;

const isGroupEvent = ({ payload }: ChatComment): boolean => Object.values<string | undefined>(CHAT_EVENT).includes(payload?.type);

export interface ConversationState {
  readonly room: ChatRoom;
  /** The messages, newest first. `undefined` until they have been loaded or read from the cache. */
  readonly comments: readonly ChatComment[] | undefined;
  /** The `unique_id`s of the messages that are being sent. Any other message without an `id` has failed. */
  readonly sending: ReadonlySet<string>;
  /** Number of photos that are being uploaded and sent. */
  readonly photos: number;
  /** The first load failed. Only messages that the member has written since then are known. */
  readonly isFailed: boolean;
  readonly isLoadingMore: boolean;
  readonly isMoreFailed: boolean;
  readonly isReachEnd: boolean;
}

type Listener = (state: ConversationState) => void;

/** The conversations that are open in a screen or still have requests running. */
const conversations = new Map<Id, Conversation>();

onMemberSwitch(() => {
  conversations.forEach((conversation) => conversation.end());
  conversations.clear();
});

/**
 * The messages of one chat room. All screens that show the room share one instance. It stays in memory after the screens are
 * closed until everything is sent and the recipients are notified.
 */
export class Conversation {
  state: ConversationState;
  /** Reloads the chat list after a message was sent. The room may already be closed then. */
  onRefresh: () => unknown = () => undefined;

  private readonly listeners = new Set<Listener>();
  /** Messages are sent one after the other, so that they arrive in the order in which they were written. */
  private lastSend: Promise<unknown> = Promise.resolve();
  private lastRead: Promise<unknown> = Promise.resolve();
  private readUpTo = 0;
  private cacheRead?: Promise<void>;
  /** The `unique_id`s of the messages whose request is running or waiting. It isn't known yet whether they will arrive. */
  private readonly posting = new Set<string>();
  /**
   * The React keys of messages that were written here, by message id. A message keeps its first key, so that its bubble
   * isn't mounted again when the message gets its id.
   */
  private readonly listKeys = new Map<number, string>();
  /** Number of running tasks. The conversation stays in memory until they have finished. */
  private pendingOperations = 0;
  /** True after a failed load: messages from others may be missing. */
  private mayMissMessages = false;
  /** True after the messages were loaded once, even if there were none. */
  private isHistoryLoaded = false;
  /** True after the member has signed out or another member has signed in. */
  private isDisposed = false;

  private constructor(
    private readonly user: UserRecord,
    room: ChatRoom,
    comments: readonly ChatComment[],
  ) {
    this.state = {
      room,
      comments: comments.length ? comments : undefined,
      sending: new Set(),
      photos: 0,
      isFailed: false,
      isLoadingMore: false,
      isMoreFailed: false,
      isReachEnd: false,
    };
  }

  /** Returns the conversation of a room, and creates it if necessary. `comments` are the cached messages. */
  static of(user: UserRecord, room: ChatRoom, comments: readonly ChatComment[] = []): Conversation {
    const known = conversations.get(room.id);
    if (known) return known;
    const own = new Conversation(user, room, comments);
    conversations.set(room.id, own);
    return own;
  }

  static isOpen = (idRoom: Id): boolean => conversations.has(idRoom);

  /** Removes all messages of a room after the member has deleted the conversation. */
  static async empty(idRoom: Id): Promise<void> {
    conversations.get(idRoom)?.change([]);
    await setCommentList(idRoom, []);
  }

  /**
   * Returns a function that removes the listener. Without listeners, the conversation is removed from memory as soon as
   * nothing is being sent.
   */
  listen(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
      this.releaseIfIdle();
    };
  }

  /**
   * Returns the React key of a message. `unique_id` is only used for messages without an `id`, because several older
   * messages may share one.
   */
  keyExtractor = ({ id, unique_id }: ChatComment): string =>
    id === undefined ? unique_id : (this.listKeys.get(id) ?? `id ${id}`);

  end(): void {
    this.isDisposed = true;
    this.listeners.clear();
  }

  private async track<R>(task: Promise<R>): Promise<R> {
    this.pendingOperations += 1;
    try {
      return await task;
    } finally {
      this.pendingOperations -= 1;
      this.releaseIfIdle();
    }
  }

  private isRegistered = (): boolean => conversations.get(this.state.room.id) === this;

  private releaseIfIdle(): void {
    const isNeeded = () => this.listeners.size > 0 || this.pendingOperations > 0 || !this.isRegistered();
    if (isNeeded()) return;
    void this.save().then(() => {
      if (!isNeeded()) conversations.delete(this.state.room.id);
    });
  }

  /**
   * Rejects if this conversation belongs to a former member. Otherwise that member would be signed in to the chat service
   * again.
   */
  private client = (): Promise<ChatClient> => (this.isDisposed ? Promise.reject(new ChatUnavailable()) : initQiscus(this.user));

  private show(change: Partial<ConversationState>): void {
    if (this.isDisposed) return;
    this.state = { ...this.state, ...change };
    this.listeners.forEach((listener) => listener(this.state));
  }

  private save = coalesceCalls(async () => {
    const { comments, room } = this.state;
    // If the room was opened again since, its new conversation has saved newer messages. Don't overwrite them.
    if (comments && this.isRegistered()) await setCommentList(room.id, comments).catch(() => undefined);
  });

  private change(comments: readonly ChatComment[]): void {
    this.show({ comments });
    void this.save();
  }

  private get comments(): readonly ChatComment[] {
    return this.state.comments ?? [];
  }

  private listOf = (...comments: readonly ChatComment[]): ChatComment[] => _constructListComments(comments, this.user.id_user);

  /** Also compares the senders, because another member's message may have the same `unique_id`. */
  private isSame =
    (comment: ChatComment) =>
    (one: ChatComment): boolean =>
      one.unique_id === comment.unique_id && isOwn(one, this.user.id_user) === isOwn(comment, this.user.id_user);

  /**
   * Reads the cached messages. This must happen before new ones are loaded. Otherwise messages between the cached and the
   * new ones could be missing without anybody noticing.
   */
  private fromCache = (): Promise<void> => {
    this.cacheRead ??= this.state.comments
      ? Promise.resolve()
      : getCommentList(this.state.room.id).then((cached) => {
          if (cached.length) this.change(this.listOf(...this.comments, ...cached));
        });
    return this.cacheRead;
  };

  /** Loads the current state of the room and the messages that are new since the last load. */
  refresh = coalesceCalls(async (): Promise<void> => {
    this.show({ isFailed: false });
    await this.fromCache();
    const before = this.comments.filter((one) => !isUnconfirmed(one));
    const isFirst = !before.length;
    // The member may already write a message. Show that the older ones are still being loaded.
    if (isFirst) this.show({ isLoadingMore: true });
    try {
      const room = await (await this.client()).getRoom(this.state.room.id);
      this.show({ room });
      // The conversation was deleted on another phone. Only keep messages that were written since the request.
      if (!room.last_comment_id && before.length) this.change(this.comments.filter((one) => !before.includes(one)));
      if (!this.state.comments || this.newestLoaded() !== room.last_comment_id) await this.loadNewer();
    } catch {
      this.fail();
    }
    if (isFirst) this.show({ isLoadingMore: false });
  });

  private fail(): void {
    this.mayMissMessages = true;
    if (!this.isHistoryLoaded && !this.newestLoaded()) this.show({ isFailed: true });
  }

  /**
   * Returns the id of the newest message that was loaded, or 0. Messages that were sent from here don't count: others may
   * have written before them, and those messages aren't loaded yet.
   */
  private newestLoaded = (): number => this.comments.find(({ id, isSent }) => id && !isSent)?.id ?? 0;

  /** Loads all messages that are newer than the loaded ones. Resolves with false if this fails. */
  loadNewer = coalesceCalls(async (): Promise<boolean> => {
    await this.fromCache();
    try {
      const client = await this.client();
      for (;;) {
        const from = this.newestLoaded();
        const page = from
          ? await client.loadComments(this.state.room.id, { last_comment_id: from, after: true })
          : await this.loadLatest(client);
        // Messages from others may be missing between this page and older messages that were sent from here. So remove those
        // older messages. They are loaded again with the older pages.
        const oldest = from ? 0 : (page.at(-1)?.id ?? 0);
        if (!from && this.state.isReachEnd) this.show({ isReachEnd: false });
        this.merge(
          page,
          this.comments.filter((one) => isUnconfirmed(one) || (one.id ?? 0) > oldest),
        );
        // The members, the name or the picture of the group may have changed.
        if (from && page.some(isGroupEvent)) void this.refresh();
        if (!from || page.length < PAGE || this.newestLoaded() === from) break;
      }
      this.mayMissMessages = false;
      this.isHistoryLoaded = true;
      if (this.state.isFailed) this.show({ isFailed: false });
      return true;
    } catch {
      this.fail();
      return false;
    }
  });

  /**
   * Loads the latest messages, at least as many as are shown. With fewer, messages that the member has just written could
   * disappear.
   */
  private async loadLatest(client: ChatClient): Promise<readonly ChatComment[]> {
    const shown = this.comments.filter((one) => !isUnconfirmed(one)).length;
    const latest = [...(await client.loadComments(this.state.room.id))];
    for (let size = latest.length; size === PAGE && latest.length < shown;) {
      const page = await this.loadBefore(client, latest.at(-1)?.id);
      latest.push(...page);
      size = page.length;
    }
    return latest;
  }

  private loadBefore = (client: ChatClient, id: number | undefined): Promise<readonly ChatComment[]> =>
    client.loadComments(this.state.room.id, { last_comment_id: id, after: false, limit: PAGE });

  loadOlder = async (): Promise<void> => {
    const { isLoadingMore, isReachEnd } = this.state;
    const oldest = this.comments.findLast(({ id }) => id)?.id;
    if (isLoadingMore || isReachEnd || !oldest || this.comments.length < PAGE) return;
    this.show({ isLoadingMore: true, isMoreFailed: false });
    try {
      const page = await this.loadBefore(await this.client(), oldest);
      this.merge(page);
      this.show({ isLoadingMore: false, isReachEnd: !page.length });
    } catch {
      this.show({ isLoadingMore: false, isMoreFailed: true });
    }
  };

  private merge(loaded: readonly ChatComment[], known = this.comments): void {
    if (!loaded.length && this.state.comments) return;
    const arrived = known
      .filter(isUnconfirmed)
      .flatMap((one) => (this.posting.has(one.unique_id) ? [] : loaded.filter(this.isSame(one))));
    this.change(this.listOf(...loaded, ...known));
    // These messages had arrived, and only the responses were lost. So the recipients haven't been notified yet.
    arrived.forEach((comment) => void this.track(this.afterSend(comment)));
  }

  /** Marks all loaded messages as read. */
  read(): void {
    const newest = this.comments.find(({ id }) => id)?.id ?? 0;
    if (newest <= this.readUpTo) return;
    const before = this.readUpTo;
    this.readUpTo = newest;
    this.lastRead = this.client()
      .then((client) => client.markRead(this.state.room.id, newest))
      .catch(() => {
        // The next call of `read` tries again.
        this.readUpTo = before;
      });
  }

  /** Resolves when the messages are marked as read. Before that, the chat list would still count them as unread. */
  whenRead = (): Promise<unknown> => this.lastRead;

  send(message: string): void {
    this.add({ unique_id: getUniqueId(this.user.id_user ?? ''), ownComment: true, message });
  }

  /**
   * Uploads and sends a photo. If the upload fails, the photo is discarded and an alert is shown, even on another screen.
   */
  sendPhoto = (base64: string): Promise<void> => this.track(this.uploadAndSend(base64));

  private async uploadAndSend(base64: string): Promise<void> {
    this.show({ photos: this.state.photos + 1 });
    const response = await imageBase64ToUrl(this.user.id_user, base64);
    if (isAccepted(response)) {
      const payload = { type: 'image', content: { url: response.result } };
      await this.add({ unique_id: getUniqueId(this.user.id_user ?? ''), ownComment: true, message: '', payload });
    } else if (!this.isDisposed) {
      alertMessage('Foto belum terkirim', response.message);
    }
    this.show({ photos: this.state.photos - 1 });
  }

  private add(comment: ChatComment): Promise<void> {
    const sent = this.post(comment);
    this.change([comment, ...this.comments]);
    return sent;
  }

  /** Sends a failed message again, unless it had arrived after all. */
  retry = async ({ unique_id }: ChatComment): Promise<void> => {
    if (!this.state.sending.has(unique_id)) await this.track(this.sendAgain(unique_id));
  };

  private async sendAgain(unique_id: string): Promise<void> {
    this.setSending(unique_id, true);
    const isUpToDate = await this.loadNewer();
    const unsent = this.comments.find((one) => isUnconfirmed(one) && one.unique_id === unique_id);
    if (isUpToDate && unsent) await this.post(unsent);
    else this.setSending(unique_id, false);
  }

  private setSending(uniqueId: string, isSending: boolean): void {
    const sending = new Set(this.state.sending);
    if (isSending) sending.add(uniqueId);
    else sending.delete(uniqueId);
    this.show({ sending });
  }

  private post(comment: ChatComment): Promise<void> {
    this.posting.add(comment.unique_id);
    this.setSending(comment.unique_id, true);
    const own = this.track(this.lastSend.then(() => this.performSend(comment)));
    this.lastSend = own;
    return own;
  }

  private async performSend(comment: ChatComment): Promise<void> {
    if (this.isDisposed) return;
    const { message, payload, unique_id } = comment;
    const isSameComment = this.isSame(comment);
    let response: ChatComment | undefined;
    try {
      // While the message was waiting, the member may have deleted it, or a load may have shown that it had already arrived.
      if (this.comments.some((one) => isUnconfirmed(one) && isSameComment(one))) {
        const client = await this.client();
        const { id } = this.state.room;
        response = await (payload ? client.sendCustom(id, message, unique_id, payload) : client.send(id, message, unique_id));
        const confirmed = constructNewComment(response);
        if (confirmed.id) this.listKeys.set(confirmed.id, unique_id);
        const isListed = this.comments.some(({ id: known }) => known === confirmed.id);
        const others = this.comments.filter((one) => !(isUnconfirmed(one) && isSameComment(one)));
        this.change(isListed ? others : this.listOf(confirmed, ...others));
      }
    } catch {
      // The message stays in the list, and the member can send it again.
    }
    // If only the response was lost, the message may have been loaded in the meantime.
    response ??= this.comments.find((one) => !isUnconfirmed(one) && isSameComment(one));
    this.posting.delete(unique_id);
    this.setSending(unique_id, false);
    if (!response) return;
    void this.track(this.afterSend(response));
    if (this.mayMissMessages) void this.loadNewer();
  }

  private afterSend = (comment: ChatComment): Promise<void> =>
    notifyRecipients(comment, {
      user: this.user,
      room: this.state.room,
      onRefresh: () => this.onRefresh(),
      isCancelled: () => this.isDisposed,
    });

  /** Deletes a message. Resolves with false if the service didn't delete it. */
  delete = (comment: ChatComment): Promise<boolean> => this.track(this.performDelete(comment));

  private async performDelete(comment: ChatComment): Promise<boolean> {
    const { room } = this.state;
    const { unique_id } = comment;
    const isSameComment = this.isSame(comment);
    const isListed = () => this.comments.some(isSameComment);
    const drop = () => this.change(this.comments.filter((one) => !isSameComment(one)));
    if (isUnconfirmed(comment)) {
      drop();
      // The request for this message may already be running. Wait for its result.
      await this.lastSend;
      if (!isListed()) return true;
    }
    try {
      const client = await this.client();
      await client.deleteComments(room.unique_id, [unique_id]).catch(async (failure: unknown) => {
        // The message may have been deleted although the request failed. So check whether it still exists.
        const id = this.comments.find((one) => one.unique_id === unique_id)?.id;
        const [found] = id ? await client.loadComments(room.id, { last_comment_id: id + 1, after: false, limit: 1 }) : [];
        if (!id || found?.id === id) throw failure;
      });
      // `loadOlder` does nothing if fewer messages than a page are shown. So call it before removing this one.
      if (this.comments.length === PAGE) void this.loadOlder();
      drop();
      // After a failed load, the room may contain more messages than are shown. So only clear it if a new load finds none.
      if (!this.comments.length && (await this.loadNewer()) && !this.comments.length) await client.clearRooms([room.unique_id]);
      return true;
    } catch {
      return !isListed();
    }
  }
}
