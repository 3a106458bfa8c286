import { ask } from '@/core/api/ask';
import { postLogMessaging } from '@/core/api/endpoints/logs';
import { postMessageNotification, postSendNotifGroup, postTriggerPusher } from '@/core/api/endpoints/messaging';
import { isAccepted } from '@/core/api/envelope';
import type { UserRecord } from '@/core/api/records/userRecord';
import { onMemberChange } from '@/core/services/changeMember';
import { initQiscus } from '@/core/services/chat/chat';
import {
  _constructListComments, constructNewComment, getTextMessage, getUniqueId, isUnconfirmed,
} from '@/core/services/chat/chatComments';
import type { ChatComment, ChatParticipant, ChatRoom } from '@/core/services/chat/chatRecords';
import { getCommentList, setCommentList } from '@/core/storage/localStorage';
import { alertMessage } from '@/core/util/alertMessage';
import { imageBase64ToUrl } from '@/core/util/imageBase64ToUrl';
import { onceMore } from '@/core/util/onceMore';
import type { Id } from '@/core/util/read';

/** The service gives so many comments at once. */
const PAGE = 20;

/** Whom a room is with; in a group, one of the others. */
export const otherIn = ({ participants }: ChatRoom, idUser: Id | undefined): ChatParticipant | undefined =>
  participants.find(({ email }) => email !== idUser);

export interface ConversationState {
  readonly room: ChatRoom;
  /** Newest first; missing until it is known what there is. */
  readonly comments: readonly ChatComment[] | undefined;
  /** By their `unique_id`: on their way. Others that the service hasn't confirmed have failed. */
  readonly sending: ReadonlySet<string>;
  /** Photos that are being uploaded and sent. */
  readonly photos: number;
  /** The first load failed. */
  readonly isFailed: boolean;
  readonly isLoadingMore: boolean;
  readonly isMoreFailed: boolean;
  readonly isReachEnd: boolean;
}

type Listener = (state: ConversationState) => void;

/** Those that are open, or have something on its way. */
const conversations = new Map<Id, Conversation>();

onMemberChange(() => {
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
  private readonly keys = new Map<number, string>();
  /** Of a former member. */
  private isOver = false;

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

  /** Gives the function that takes the listener away, and lets the conversation go once nothing is on its way. */
  listen(listener: Listener): () => void {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
      this.letGo();
    };
  }

  /** Not by `unique_id` alone: older messages may share one. */
  keyOf = ({ id, unique_id }: ChatComment): string => (id === undefined ? unique_id : (this.keys.get(id) ?? `id ${id}`));

  end(): void {
    this.isOver = true;
    this.listeners.clear();
  }

  private letGo(): void {
    const { photos, room, sending } = this.state;
    if (this.listeners.size || sending.size || photos || conversations.get(room.id) !== this) return;
    void this.save().then(() => {
      if (!this.listeners.size && conversations.get(room.id) === this) conversations.delete(room.id);
    });
  }

  private show(change: Partial<ConversationState>): void {
    if (this.isOver) return;
    this.state = { ...this.state, ...change };
    this.listeners.forEach((listener) => listener(this.state));
  }

  private save = onceMore(async () => {
    const { comments, room } = this.state;
    if (comments && !this.isOver) await setCommentList(room.id, comments).catch(() => undefined);
  });

  private change(comments: readonly ChatComment[]): void {
    this.show({ comments, isFailed: false });
    void this.save();
  }

  private get comments(): readonly ChatComment[] {
    return this.state.comments ?? [];
  }

  /** Read before anything is loaded: what comes in between would leave a gap that nobody sees. */
  private fromCache = (): Promise<void> => {
    this.cacheRead ??= this.state.comments
      ? Promise.resolve()
      : getCommentList(this.state.room.id).then((cached) => {
          if (cached.length) this.change(_constructListComments([...this.comments, ...cached]));
        });
    return this.cacheRead;
  };

  /** The room as it is now, and what came since the last time. */
  refresh = onceMore(async (): Promise<void> => {
    await this.fromCache();
    try {
      const room = await (await initQiscus(this.user)).getRoom(this.state.room.id);
      this.show({ room });
      // Emptied on another phone.
      if (!room.last_comment_id && this.comments.some((one) => !isUnconfirmed(one))) {
        this.change(this.comments.filter(isUnconfirmed));
      }
      if (!this.state.comments || this.newestLoaded() !== room.last_comment_id) await this.loadNewer();
    } catch {
      if (!this.state.comments) this.show({ isFailed: true });
    }
  });

  /** What the member sent is confirmed by itself; others may have written before it. */
  private newestLoaded = (): number => this.comments.find(({ id, isSent }) => id && !isSent)?.id ?? 0;

  /** False when it failed. */
  loadNewer = onceMore(async (): Promise<boolean> => {
    await this.fromCache();
    try {
      const client = await initQiscus(this.user);
      for (;;) {
        const from = this.newestLoaded();
        const query = from ? { last_comment_id: from, after: true } : undefined;
        const page = await client.loadComments(this.state.room.id, query);
        this.merge(page);
        if (!from || page.length < PAGE || this.newestLoaded() === from) return true;
      }
    } catch {
      if (!this.state.comments) this.show({ isFailed: true });
      return false;
    }
  });

  loadOlder = async (): Promise<void> => {
    const { isLoadingMore, isReachEnd, room } = this.state;
    const oldest = this.comments.findLast(({ id }) => id)?.id;
    if (isLoadingMore || isReachEnd || !oldest || this.comments.length < PAGE) return;
    this.show({ isLoadingMore: true, isMoreFailed: false });
    try {
      const client = await initQiscus(this.user);
      const page = await client.loadComments(room.id, { last_comment_id: oldest, after: false, limit: PAGE });
      this.merge(page);
      this.show({ isLoadingMore: false, isReachEnd: !page.length });
    } catch {
      this.show({ isLoadingMore: false, isMoreFailed: true });
    }
  };

  private merge(loaded: readonly ChatComment[]): void {
    if (!loaded.length && this.state.comments) return;
    const arrived = this.comments.filter(isUnconfirmed).flatMap(({ unique_id }) =>
      this.posting.has(unique_id) ? [] : loaded.filter((one) => one.unique_id === unique_id),
    );
    this.change(_constructListComments([...loaded, ...this.comments]));
    // Only the answer had been lost, and with it the word to the others.
    arrived.forEach((comment) => void this.tell(comment));
  }

  /** The member sees what is there. */
  read(): void {
    const newest = this.comments.find(({ id }) => id)?.id ?? 0;
    if (newest <= this.readUpTo) return;
    const before = this.readUpTo;
    this.readUpTo = newest;
    this.lastRead = initQiscus(this.user)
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
  async sendPhoto(base64: string): Promise<void> {
    this.show({ photos: this.state.photos + 1 });
    const answer = await imageBase64ToUrl(this.user.id_user, base64);
    if (isAccepted(answer)) {
      const payload = { type: 'image', content: { url: answer.result } };
      await this.add({ unique_id: getUniqueId(this.user.id_user ?? ''), ownComment: true, message: '', payload });
    } else if (!this.isOver) {
      alertMessage('Foto belum terkirim', answer.message);
    }
    this.show({ photos: this.state.photos - 1 });
    this.letGo();
  }

  private add(comment: ChatComment): Promise<void> {
    const sent = this.post(comment);
    this.change([comment, ...this.comments]);
    return sent;
  }

  /** Sends once more what has failed, unless it had arrived. */
  retry = async ({ unique_id }: ChatComment): Promise<void> => {
    if (this.state.sending.has(unique_id)) return;
    this.setSending(unique_id, true);
    const isUpToDate = await this.loadNewer();
    const unsent = this.comments.find((one) => isUnconfirmed(one) && one.unique_id === unique_id);
    if (isUpToDate && unsent) await this.post(unsent);
    else this.setSending(unique_id, false);
    this.letGo();
  };

  private setSending(uniqueId: string, isSending: boolean): void {
    const sending = new Set(this.state.sending);
    if (isSending) sending.add(uniqueId);
    else sending.delete(uniqueId);
    this.show({ sending });
  }

  private post(comment: ChatComment): Promise<void> {
    this.posting.add(comment.unique_id);
    this.setSending(comment.unique_id, true);
    const own = this.lastSend.then(() => this.deliver(comment));
    this.lastSend = own;
    return own;
  }

  private async deliver({ message, payload, unique_id }: ChatComment): Promise<void> {
    if (this.isOver) return;
    let answer: ChatComment | undefined;
    try {
      const client = await initQiscus(this.user);
      const { id } = this.state.room;
      answer = await (payload ? client.sendCustom(id, message, unique_id, payload) : client.send(id, message, unique_id));
      const confirmed = constructNewComment(answer);
      if (confirmed.id) this.keys.set(confirmed.id, unique_id);
      const isThere = this.comments.some(({ id: known }) => known === confirmed.id);
      const others = this.comments.filter((one) => !(isUnconfirmed(one) && one.unique_id === unique_id));
      this.change(isThere ? others : _constructListComments([confirmed, ...others]));
    } catch {
      // A live event may have brought it before the answer was lost.
      answer = this.comments.find((one) => !isUnconfirmed(one) && one.unique_id === unique_id);
    }
    this.posting.delete(unique_id);
    this.setSending(unique_id, false);
    void this.save();
    if (answer) void this.tell(answer).finally(() => this.letGo());
    else this.letGo();
  }

  /** What follows a message that has arrived: none of it changes anything here. */
  private async tell(comment: ChatComment): Promise<void> {
    const { id_user = '', full_name = '' } = this.user;
    const { room } = this.state;
    const isGroup = room.room_type === 'group';
    const idOther = otherIn(room, id_user)?.email;
    const content = `New message from ${comment.room_name}`;
    const text = getTextMessage(comment);
    const steps = [
      idOther &&
        (() => ask(postTriggerPusher, { id_recipient: idOther, id_sender: id_user, event: 'new_message', url_mobile: 'new_message', content })),
      isGroup &&
        (() => ask(postSendNotifGroup, { id_sender: id_user, id_group: room.id, message: text, title: `${full_name} @ ${comment.room_name}` })),
      !isGroup && idOther && (() => ask(postMessageNotification, { id_recipient: idOther, id_sender: id_user, text })),
      () => void this.onRefresh(),
      comment.message && idOther && (() => ask(postLogMessaging, { id_user, id_target: idOther })),
    ];
    for (const step of steps) if (step && !this.isOver) await step();
  }

  /** False when the service didn't do it. */
  async delete({ id, unique_id }: ChatComment): Promise<boolean> {
    const { room } = this.state;
    try {
      const client = await initQiscus(this.user);
      if (id) await client.deleteComments(room.unique_id, [unique_id]);
      this.change(this.comments.filter((one) => one.unique_id !== unique_id));
      // What is shown may be less than what there is, after a load that failed.
      if (id && !this.comments.length && (await this.loadNewer()) && !this.comments.length) await client.clearRooms([room.unique_id]);
      return true;
    } catch {
      return !this.comments.some((one) => one.unique_id === unique_id);
    }
  }
}
