import { isAccepted } from '@/core/api/envelope';
import type { ChatComment, ChatRoom } from '@/core/api/records/chatRecords';
import type { UserRecord } from '@/core/api/records/userRecord';
import { alertMessage } from '@/core/services/alerts/alertMessage';
import { onMemberSwitch } from '@/core/services/switchMember';
import { ChatUnavailable, initQiscus } from '@/core/services/chat/chat';
import type { ChatClient } from '@/core/services/chat/chat';
import { _constructListComments, constructNewComment, getUniqueId, isOwn, isUnconfirmed } from '@/core/services/chat/chatComments';
import { CHAT_EVENT } from '@/core/services/chat/chatConfig';
import { imageBase64ToUrl } from '@/core/services/imageBase64ToUrl';
import { getCommentList, setCommentList } from '@/core/storage/localStorage';
import { coalesceCalls } from '@/core/util/coalesceCalls';
import type { Id } from '@/core/util/read';

import { notifyRecipients } from './notifyRecipients';

/** The service gives so many comments at once. */
const PAGE = 20;

const isGroupEvent = ({ payload }: ChatComment): boolean => Object.values<string | undefined>(CHAT_EVENT).includes(payload?.type);

export interface ConversationState {
  readonly room: ChatRoom;
  /** Newest first; missing until it is known what there is. */
  readonly comments: readonly ChatComment[] | undefined;
  /** By their `unique_id`: on their way. Others that the service hasn't confirmed have failed. */
  readonly sending: ReadonlySet<string>;
  /** Photos that are being uploaded and sent. */
  readonly photos: number;
  /** The first load failed: nothing is known but what the member has written since. */
  readonly isFailed: boolean;
  readonly isLoadingMore: boolean;
  readonly isMoreFailed: boolean;
  readonly isReachEnd: boolean;
}

type Listener = (state: ConversationState) => void;

/** Those that are open, or have something on its way. */
const conversations = new Map<Id, Conversation>();

onMemberSwitch(() => {
  conversations.forEach((conversation) => conversation.end());
  conversations.clear();
});

/**
 * What is said in a room. All screens of the room share it, and what they sent goes on after the last one was left, so
 * that nothing is lost and everybody is told.
 */
export class Conversation {
  state: ConversationState;
  /** The chat list's reload: also after the room was left, its last line is to be the member's own. */
  onRefresh: () => unknown = () => undefined;

  private readonly listeners = new Set<Listener>();
  /** Sent one after the other, so that they arrive in the order in which they were written. */
  private lastSend: Promise<unknown> = Promise.resolve();
  private lastRead: Promise<unknown> = Promise.resolve();
  private readUpTo = 0;
  private cacheRead?: Promise<void>;
  /** On their way to the service at this moment: whether they arrive is not decided yet. */
  private readonly posting = new Set<string>();
  /** What was written here keeps its first key, so that its bubble isn't drawn anew once the service has it. */
  private readonly listKeys = new Map<number, string>();
  /** How much is going on that has to end before the conversation is let go. */
  private pendingOperations = 0;
  /** The last load failed, so that others may have written what isn't shown. */
  private mayMissMessages = false;
  /** What others wrote was loaded once, if there is any. */
  private isHistoryLoaded = false;
  /** Of a former member. */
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

  /** `comments` are the cached ones. */
  static of(user: UserRecord, room: ChatRoom, comments: readonly ChatComment[] = []): Conversation {
    const known = conversations.get(room.id);
    if (known) return known;
    const own = new Conversation(user, room, comments);
    conversations.set(room.id, own);
    return own;
  }

  static isOpen = (idRoom: Id): boolean => conversations.has(idRoom);

  /** The member has deleted all that was said. */
  static async empty(idRoom: Id): Promise<void> {
    conversations.get(idRoom)?.change([]);
    await setCommentList(idRoom, []);
  }

  /** Gives the function that takes the listener away, and lets the conversation go once nothing is on its way. */
  listen(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
      this.releaseIfIdle();
    };
  }

  /** Not by `unique_id` alone: older messages may share one. */
  keyExtractor = ({ id, unique_id }: ChatComment): string => (id === undefined ? unique_id : (this.listKeys.get(id) ?? `id ${id}`));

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

  /** A former member isn't signed in again. */
  private client = (): Promise<ChatClient> =>
    this.isDisposed ? Promise.reject(new ChatUnavailable()) : initQiscus(this.user);

  private show(change: Partial<ConversationState>): void {
    if (this.isDisposed) return;
    this.state = { ...this.state, ...change };
    this.listeners.forEach((listener) => listener(this.state));
  }

  private save = coalesceCalls(async () => {
    const { comments, room } = this.state;
    // A late answer must not write over what the room's next opening has kept.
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

  /** Another member's message may have the same `unique_id`. */
  private isSame = (comment: ChatComment) => (one: ChatComment): boolean =>
    one.unique_id === comment.unique_id && isOwn(one, this.user.id_user) === isOwn(comment, this.user.id_user);

  /** Read before anything is loaded: what comes in between would leave a gap that nobody sees. */
  private fromCache = (): Promise<void> => {
    this.cacheRead ??= this.state.comments
      ? Promise.resolve()
      : getCommentList(this.state.room.id).then((cached) => {
          if (cached.length) this.change(this.listOf(...this.comments, ...cached));
        });
    return this.cacheRead;
  };

  /** The room as it is now, and what came since the last time. */
  refresh = coalesceCalls(async (): Promise<void> => {
    this.show({ isFailed: false });
    await this.fromCache();
    const before = this.comments.filter((one) => !isUnconfirmed(one));
    const isFirst = !before.length;
    // Whoever writes at once sees that more is to come.
    if (isFirst) this.show({ isLoadingMore: true });
    try {
      const room = await (await this.client()).getRoom(this.state.room.id);
      this.show({ room });
      // Emptied on another phone. What was sent since the question is there all the same.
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

  /** What the member sent is confirmed by itself; others may have written before it. */
  private newestLoaded = (): number => this.comments.find(({ id, isSent }) => id && !isSent)?.id ?? 0;

  /** False when it failed. */
  loadNewer = coalesceCalls(async (): Promise<boolean> => {
    await this.fromCache();
    try {
      const client = await this.client();
      for (;;) {
        const from = this.newestLoaded();
        const page = from
          ? await client.loadComments(this.state.room.id, { last_comment_id: from, after: true })
          : await this.loadLatest(client);
        // Between the latest ones and what was sent before them others may lie, which come with the older pages.
        const oldest = from ? 0 : (page.at(-1)?.id ?? 0);
        if (!from && this.state.isReachEnd) this.show({ isReachEnd: false });
        this.merge(page, this.comments.filter((one) => isUnconfirmed(one) || (one.id ?? 0) > oldest));
        // Others are in the group now, or it looks different.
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

  /** At least as many as are shown, so that what the member wrote before the first answer stays. */
  private async loadLatest(client: ChatClient): Promise<readonly ChatComment[]> {
    const shown = this.comments.filter((one) => !isUnconfirmed(one)).length;
    const latest = [...(await client.loadComments(this.state.room.id))];
    for (let size = latest.length; size === PAGE && latest.length < shown; ) {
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
    const arrived = known.filter(isUnconfirmed).flatMap((one) =>
      this.posting.has(one.unique_id) ? [] : loaded.filter(this.isSame(one)),
    );
    this.change(this.listOf(...loaded, ...known));
    // Only the answer had been lost, and with it the word to the others.
    arrived.forEach((comment) => void this.track(this.afterSend(comment)));
  }

  /** The member sees what is there. */
  read(): void {
    const newest = this.comments.find(({ id }) => id)?.id ?? 0;
    if (newest <= this.readUpTo) return;
    const before = this.readUpTo;
    this.readUpTo = newest;
    this.lastRead = this.client()
      .then((client) => client.markRead(this.state.room.id, newest))
      .catch(() => {
        // The next look tries again.
        this.readUpTo = before;
      });
  }

  /** Before that the chat list would still count them. */
  whenRead = (): Promise<unknown> => this.lastRead;

  send(message: string): void {
    this.add({ unique_id: getUniqueId(this.user.id_user ?? ''), ownComment: true, message });
  }

  /** One that can't be uploaded isn't kept, but the member is told, wherever they are by now. */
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

  /** Sends once more what has failed, unless it had arrived. */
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
    const isIt = this.isSame(comment);
    let response: ChatComment | undefined;
    try {
      // It may have been deleted, or found to have arrived, before its turn came.
      if (this.comments.some((one) => isUnconfirmed(one) && isIt(one))) {
        const client = await this.client();
        const { id } = this.state.room;
        response = await (payload ? client.sendCustom(id, message, unique_id, payload) : client.send(id, message, unique_id));
        const confirmed = constructNewComment(response);
        if (confirmed.id) this.listKeys.set(confirmed.id, unique_id);
        const isThere = this.comments.some(({ id: known }) => known === confirmed.id);
        const others = this.comments.filter((one) => !(isUnconfirmed(one) && isIt(one)));
        this.change(isThere ? others : this.listOf(confirmed, ...others));
      }
    } catch {
      // It waits for another try.
    }
    // A live event may have brought it before the answer was lost.
    response ??= this.comments.find((one) => !isUnconfirmed(one) && isIt(one));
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

  /** False when the service didn't do it. */
  delete = (comment: ChatComment): Promise<boolean> => this.track(this.performDelete(comment));

  private async performDelete(comment: ChatComment): Promise<boolean> {
    const { room } = this.state;
    const { unique_id } = comment;
    const isIt = this.isSame(comment);
    const isThere = () => this.comments.some(isIt);
    const drop = () => this.change(this.comments.filter((one) => !isIt(one)));
    if (isUnconfirmed(comment)) {
      drop();
      // It may be arriving at this moment.
      await this.lastSend;
      if (!isThere()) return true;
    }
    try {
      const client = await this.client();
      await client.deleteComments(room.unique_id, [unique_id]).catch(async (failure: unknown) => {
        // Only the answer may have been lost.
        const id = this.comments.find((one) => one.unique_id === unique_id)?.id;
        const [found] = id ? await client.loadComments(room.id, { last_comment_id: id + 1, after: false, limit: 1 }) : [];
        if (!id || found?.id === id) throw failure;
      });
      // With fewer than a page nothing older is asked for any more.
      if (this.comments.length === PAGE) void this.loadOlder();
      drop();
      // What is shown may be less than what there is, after a load that failed.
      if (!this.comments.length && (await this.loadNewer()) && !this.comments.length) await client.clearRooms([room.unique_id]);
      return true;
    } catch {
      return !isThere();
    }
  }
}
